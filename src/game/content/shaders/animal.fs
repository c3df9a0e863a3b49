#include "animal.glsl"
uniform float opacity;
out vec4 result;
#ifdef LOW
in vec3 lit; in vec3 litMark; in float mark;
void main() { result = vec4(mark > 0.0 ? litMark : lit, opacity); }
#else
in vec3 world; in vec3 normal; in vec4 tint; in vec2 look; in vec4 around;
void main()
{
    vec3 n = normalize(normal), v = toViewer(world);
    float w = fwidth(look.x) * 0.75 + 0.02, marked = smoothstep(-w, w, look.x), sunny = sunlight(world, n);
    vec3 coat = mix(tint.rgb, rot(markColor, 0.0), marked), c = light(coat, n, tint.a, sunny) + awake(coat) * 1.3 + coat * around.rgb;
    c = mix(c, markColor * 1.1, marked * markGlow);
    float rim = pow(1.0 - max(dot(n, v), 0.0), 3.0);
    c += rim * (0.25 + 0.75 * max(n.y, 0.0)) * mix(lights[1], lights[0], 0.5) * 0.38 * mix(0.5, 1.0, sunny);
    c += pow(max(dot(n, normalize(v + sun)), 0.0), 40.0) * look.y * 0.55 * sunny;
    result = vec4(dusk(grade(c + glow * (0.25 + rim)), around.a), opacity);
}
#endif
