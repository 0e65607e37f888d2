// The passes that make one whole picture from another.
uniform sampler2D picture;
uniform vec2 stride;
uniform vec4 tint;

// The near plane's distance over the far one's.
uniform float nearShare;

in vec2 at;
out vec4 pixel;

vec3 pair(vec2 offset)
{
    return texture(picture, at + offset).rgb + texture(picture, at - offset).rgb;
}

float lightOf(vec3 colour)
{
    return dot(colour, vec3(0.3, 0.59, 0.11));
}

float lightAt(float right, float up)
{
    return lightOf(texture(picture, at + vec2(right, up) * stride).rgb);
}

// The pixel as it is or, where an edge runs through it, the mean of what lies along the edge.
vec3 smoothed()
{
    vec3 own = texture(picture, at).rgb;
    float middle = lightOf(own);
    float a = lightAt(-0.5, -0.5), b = lightAt(0.5, -0.5), c = lightAt(-0.5, 0.5), d = lightAt(0.5, 0.5);
    float darkest = min(middle, min(min(a, b), min(c, d)));
    float brightest = max(middle, max(max(a, b), max(c, d)));
    if (brightest - darkest < max(0.05, brightest / 8.0))
        return own;

    // An edge that is nearly level or upright has long steps, so it is followed further, unless that leads to something else.
    vec2 along = normalize(vec2(a + b - c - d, b + d - a - c) + 1e-5);
    vec2 further = clamp(along / max(4.0 * min(abs(along.x), abs(along.y)), 1e-3), -4.0, 4.0);
    vec3 near = 0.5 * pair(0.5 * along * stride);
    vec3 wide = 0.5 * near + 0.25 * pair(further * stride);
    return clamp(lightOf(wide), darkest, brightest) == lightOf(wide) ? wide : near;
}

void main()
{
#if defined(BRIGHT)
    vec3 mean = (pair(stride) + pair(vec2(stride.x, -stride.y))) * 0.25;
    pixel = vec4(mean * smoothstep(0.86, 1.0, max(mean.r, max(mean.g, mean.b))), 0.0);
#elif defined(BLUR)
    pixel = vec4(texture(picture, at).rgb * 0.2 + pair(stride * 1.5) * 0.25 + pair(stride * 3.5) * 0.15, 0.0);
#elif defined(HAZE)
    float depth = texture(picture, at).r;
    pixel = vec4(tint.rgb, 1.0) * tint.a * depth * nearShare / (1.0 - depth * (1.0 - nearShare));
#elif defined(SMOOTH)
    pixel = vec4(smoothed(), 1.0);
#else
    pixel = texture(picture, at) * tint;
#endif
}
