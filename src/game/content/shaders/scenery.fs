#include "scenery.glsl"
out vec4 result;
#ifdef LOW
in vec3 lit; in float open;
void main()
{
    if (dissolved(open)) discard;
    result = vec4(lit, 1.0);
}
#else
in vec3 world; in vec3 normal; in vec4 tint; in vec2 look; in vec4 around;
void main()
{
    if (dissolved(gap(world, look.y))) discard;
    if (look.x > 2.5) { result = vec4(dusk(grade(tint.rgb), around.a), 1.0); return; }
    vec3 n = normalize(normal);
    vec3 own = tone(tint, look.x, n), c = light(own, n, tint.a, sunlight(world, n)) + own * around.rgb;
    c += pow(1.0 - max(dot(n, toViewer(world)), 0.0), 3.0) * max(n.y, 0.0) * lights[0] * 0.16;
    result = vec4(dusk(grade(c), around.a), 1.0);
}
#endif
