out vec2 at; out vec4 tint; out vec2 edge;
void main() { at = extra; tint = color; edge = upright.xy; gl_Position = toPicture * vec4(position, 1.0); }
