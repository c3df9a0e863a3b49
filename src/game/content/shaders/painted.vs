// The ground for slow machines: a picture.
#include "savannah.glsl"
uniform vec4 area;            // of the picture
out vec2 place; out vec2 xz;
void main()
{
    xz = (model * vec4(position, 1.0)).xz;
    place = (xz - area.xy) / area.zw;
    gl_Position = toPicture * vec4(xz.x, 0.0, xz.y, 1.0);
}
