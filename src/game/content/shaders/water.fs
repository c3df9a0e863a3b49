#include "savannah.glsl"
in vec3 world; in vec3 normal;
out vec4 result;

#ifdef SKY
// Open sky below an island: haze at the cliffs, stars further down.
float star(vec2 p)
{
    vec2 cell = floor(p), at = fract(sin(vec2(dot(cell, vec2(127.1, 311.7)), dot(cell, vec2(269.5, 183.3)))) * 43758.5) * 0.7 + 0.15;
    return smoothstep(0.09, 0.02, length(p - cell - at)) * (0.6 + 0.4 * sin(time * 2.0 + at.x * 40.0)) * step(0.55, fract(at.x * 7.3 + at.y * 3.1));
}
void main()
{
    vec2 p = world.xz;
    float d = -fields(p).b;
    if (d < 0.02) discard;
    float drift = sin(p.x * 0.35 + time * 0.12) * sin(p.y * 0.5 - time * 0.09) * 0.5 + 0.5;
    vec3 c = mix(waterColors[0], waterColors[1], smoothstep(0.1, 1.3, d + drift * 0.4));
    c += waterColors[2] * star(p * 1.6) * smoothstep(0.6, 1.0, d);
    result = vec4(dusk(c, seenAt(p)), 1.0);
}
#else
void main()
{
    vec2 p = world.xz;
    float d = -fields(p).b;                                            // metres from the bank
#ifdef FLAT
    if (d < 0.27) discard;                                                                                // seen from above there is no bank to hide the edge
#else
    if (d < 0.02) discard;
#endif
    vec2 q = p + 0.12 * vec2(sin(p.y * 2.1 + time), sin(p.x * 1.7 - time * 0.8));
    vec3 c = mix(waterColors[0], waterColors[1], smoothstep(0.3, 1.0, d));
    float line = sin(q.x * 2.6 + q.y * 1.3 + time * 0.7) * sin(q.y * 3.1 - q.x * 1.2 - time * 0.5);
    c += smoothstep(0.80, 0.90, line) * 0.16;                                                             // drifting glints
    float wave = d + 0.05 * sin(p.x * 3.0 + p.y * 2.0 + time * 1.6);
    c = mix(c, waterColors[2], 1.0 - smoothstep(0.36, 0.40, wave));                                       // foam at the shore
    c = mix(c, mix(waterColors[0], waterColors[2], 0.7), (smoothstep(0.50, 0.53, wave) - smoothstep(0.57, 0.60, wave)) * 0.7);
    c *= mix(vec3(0.62, 0.66, 0.86), vec3(1.0), sunlight(world, vec3(0.0, 1.0, 0.0)));
    result = vec4(dusk(c, seenAt(p)), 1.0);
}
#endif
