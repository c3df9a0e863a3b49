#include "savannah.glsl"
uniform vec3 markColor; uniform float markGlow;  // the coat's pattern
uniform vec3 glow;                               // added light: hits, hiding
uniform float zombie;

// Zombies: the coat turns a sickly green, with blotches.
vec3 rot(vec3 c, float blotch) { return mix(c, mix(vec3(0.55, 0.85, 0.38), vec3(0.62, 0.42, 0.72), blotch) * (0.25 + 0.75 * dot(c, vec3(0.33))), zombie * 0.75); }
