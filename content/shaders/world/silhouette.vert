#include "world/mesh.glsl"

uniform vec3 eye;

// Metres by which something must hide a body, so that feet on the ground and blades in the grass stay as they are.
const float slack = 0.5;

void main()
{
    vec3 world = (bones[int(facing.w)] * vec4(place, 1.0)).xyz;
    gl_Position = worldToClip * vec4(world, 1.0);

    vec4 nearer = worldToClip * vec4(world + slack * normalize(eye - world), 1.0);
    gl_Position.z = nearer.z / nearer.w * gl_Position.w;
}
