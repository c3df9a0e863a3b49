// extra: the pattern shows where x is positive, y is the gloss. LOW lights the corners, and coat and pattern apart.
#include "animal.glsl"
uniform float nearer;         // hidden friends are drawn nearer, so that grass does not cut them up
#ifdef LOW
out vec3 lit; out vec3 litMark; out float mark;
#else
out vec3 world; out vec3 normal; out vec4 tint; out vec2 look; out vec4 around;
#endif
void main()
{
    float blotch = smoothstep(0.25, 0.45, sin(position.x * 15.0 + position.y * 9.0) * sin(position.z * 13.0 - position.y * 7.0));
    vec3 p = (model * posed(vec4(position, 1.0))).xyz, n = mat3(model) * posed(vec4(upright, 0.0)).xyz;
#ifdef LOW
    n = normalize(n);
    float rim = pow(1.0 - max(dot(n, toViewer(p)), 0.0), 3.0), seen = seenAt(p.xz);
    vec3 add = rim * max(n.y, 0.1) * lights[0] * 0.35 + glow * (0.25 + rim);
    lit = dusk(grade(light(rot(color.rgb, blotch), n, color.a, 1.0) + awake(color.rgb) * 1.3 + color.rgb * lamplight(p.xz) + add), seen);
    litMark = dusk(grade(mix(light(rot(markColor, 0.0), n, color.a, 1.0), markColor, markGlow) + add), seen);
    mark = extra.x;
#else
    world = p; normal = n; tint = vec4(rot(color.rgb, blotch), color.a); look = extra; around = vec4(lamplight(p.xz), seenAt(p.xz));
#endif
    gl_Position = toPicture * vec4(p + toViewer(p) * nearer, 1.0);
}
