// xy: one over the picture's size, z: its middle. All zero for a picture without dark corners.
uniform vec3 vignette;

// From an amount of light to the colour on the screen: highlights roll off, corners darken, contrast rises a little.
vec3 grade(vec3 light)
{
    vec2 fromMiddle = gl_FragCoord.xy * vignette.xy - vignette.z;
    vec3 shown = sqrt(1.0 - exp(-max(light, 0.0) * (1.35 - 1.1 * dot(fromMiddle, fromMiddle))));
    return shown * (0.65 + shown * (1.05 - 0.7 * shown));
}
