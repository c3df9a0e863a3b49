in vec2 place; in vec3 shade;
uniform sampler2D ground;
out vec4 result;
void main() { result = vec4(texture(ground, place).rgb * shade, 1.0); }
