#include "world/whole.glsl"

uniform vec3 ahead, right, up;

out vec3 ray;

void main()
{
    vec2 corner = wholeCorner();
    ray = ahead + right * corner.x + up * corner.y;
    gl_Position = vec4(corner, 1.0, 1.0);
}
