#include "world/whole.glsl"

out vec2 at;

void main()
{
    vec2 corner = wholeCorner();
    at = corner * 0.5 + 0.5;
    gl_Position = vec4(corner, 0.0, 1.0);
}
