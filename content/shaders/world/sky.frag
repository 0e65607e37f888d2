#include "world/grade.glsl"

uniform vec3 fog, high;

in vec3 ray;
in vec2 inPicture;
out vec4 pixel;

void main()
{
    pixel = vec4(grade(mix(fog, high, smoothstep(0.0, 0.35, normalize(ray).y)), inPicture), 1.0);
}
