#include "scenery.glsl"
#ifdef LOW
out vec3 lit; out float open;
#else
out vec3 world; out vec3 normal; out vec4 tint; out vec2 look; out vec4 around;
#endif
void main()
{
    vec3 p = (model * vec4(position, 1.0)).xyz, n = mat3(model) * upright;
#ifdef LOW
    n = normalize(n);
    vec3 own = tone(color, extra.x, n);
    lit = finish(extra.x > 2.5 ? own : light(own, n, color.a, 1.0) + own * lamplight(p.xz), p.xz);
    open = gap(p, extra.y);
#else
    world = p; normal = n; tint = color; look = extra; around = vec4(lamplight(p.xz), seenAt(p.xz));
#endif
    gl_Position = toPicture * vec4(p, 1.0);
}
