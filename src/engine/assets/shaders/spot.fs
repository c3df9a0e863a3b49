// A soft disc, or a ring that grows stronger from its hole to its rim.
in vec2 at; in vec4 tint; in vec2 edge;      // edge: where the colour begins, how softly it ends
out vec4 result;
void main()
{
    float d = length(at), inside = edge.x > 0.0 ? clamp((d - edge.x) / (1.0 - edge.x - edge.y), 0.0, 1.0) : 1.0;
    result = vec4(tint.rgb, tint.a * inside * inside * clamp((1.0 - d) / edge.y, 0.0, 1.0));
}
