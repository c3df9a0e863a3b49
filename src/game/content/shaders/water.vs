out vec3 world; out vec3 normal;
void main() { world = position; normal = upright; gl_Position = toPicture * vec4(position, 1.0); }
