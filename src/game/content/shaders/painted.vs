// The ground for slow machines: a picture on a net, darkened at its corners where the team does not see.
#include "savannah.glsl"
uniform vec4 area;            // of the picture
out vec2 place; out vec3 shade;
void main()
{
    vec2 p = (model * vec4(position, 1.0)).xz;
    place = (p - area.xy) / area.zw;
    shade = mix(vec3(0.44, 0.41, 0.58), vec3(1.0), seenAt(p));
    gl_Position = toPicture * vec4(p.x, 0.0, p.y, 1.0);
}
