// How much darker the corners of the picture are than its middle.
uniform float vignette;

// From an amount of light to the colour on the screen: highlights roll off, corners darken, contrast rises a little.
// The place in the picture runs from -1 to 1.
vec3 grade(vec3 light, vec2 at)
{
    vec3 shown = sqrt(1.0 - exp(-max(light, 0.0) * (1.35 - vignette * min(0.5 * dot(at, at), 1.2))));
    return shown * (0.65 + shown * (1.05 - 0.7 * shown));
}
