#include "world/grade.glsl"

uniform vec3 fog, high;

in vec3 ray;
out vec4 pixel;

void main()
{
    pixel = vec4(grade(mix(fog, high, smoothstep(0.0, 0.35, normalize(ray).y))), 1.0);
}
