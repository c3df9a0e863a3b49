// Other looks for what the team does not see, painted over the finished picture. FLAT: one colour with a hard edge. GREY, BLURRED and HATCHED speak for themselves.
in vec2 at;
uniform sampler2D picture, sightMap;
uniform vec4 sightArea, floorArea;
out vec4 result;

void main()
{
    vec3 c = texture(picture, at).rgb, veiled = c;
    vec2 xz = floorArea.xy + at * floorArea.zw;
    float seen = sightArea.z > 0.0 ? texture(sightMap, (xz - sightArea.xy) / sightArea.zw).r : 1.0;
#ifdef FLAT
    veiled = mix(c, vec3(0.30, 0.26, 0.42), 0.7);
    seen = step(0.5, seen);
#endif
#ifdef GREY
    veiled = vec3(dot(c, vec3(0.35, 0.5, 0.15)) * 0.72);
#endif
#ifdef BLURRED
    veiled = vec3(0.0);
    for (int i = 0; i < 24; i++)
        veiled += texture(picture, at + vec2(cos(float(i) * 2.4), sin(float(i) * 2.4) * 0.5625) * 0.018 * sqrt((float(i) + 0.5) / 24.0)).rgb;
    veiled *= vec3(0.68, 0.74, 0.88) / 24.0;
#endif
#ifdef HATCHED
    float line = abs(fract((xz.x + xz.y) * 0.9) - 0.5) * 2.0;
    veiled = c * mix(vec3(0.36, 0.40, 0.56), vec3(0.62, 0.64, 0.78), smoothstep(0.42, 0.58, line));
#endif
    result = vec4(mix(veiled, c, seen), 1.0);
}
