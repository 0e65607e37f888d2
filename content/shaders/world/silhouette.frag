uniform vec3 tint;

out vec4 pixel;

// What hides the body can still be read.
const float opacity = 0.45;

void main()
{
    pixel = vec4(tint, 1.0) * opacity;
}
