in vec2 at;
uniform sampler2D picture;
uniform vec2 raster;
out vec4 result;
void main() { result = texture(picture, (floor(at * raster) + 0.5) / raster); }
