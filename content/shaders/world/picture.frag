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
#else
    pixel = texture(picture, at) * tint;
#endif
}
