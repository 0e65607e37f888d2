#include "world/whole.glsl"

uniform vec3 ahead, right, up;

out vec3 ray;
out vec2 inPicture;

void main()
{
    vec2 corner = wholeCorner();
    ray = ahead + right * corner.x + up * corner.y;
    inPicture = corner;
    gl_Position = vec4(corner, 1.0, 1.0);
}
