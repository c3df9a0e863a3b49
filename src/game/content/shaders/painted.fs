#include "savannah.glsl"
in vec2 place; in vec2 xz;
uniform sampler2D ground;
out vec4 result;
void main() { result = vec4(dusk(texture(ground, place).rgb, seenAt(xz)), 1.0); }
