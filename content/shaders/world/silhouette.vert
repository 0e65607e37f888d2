#include "world/mesh.glsl"

uniform vec3 eye;
uniform float nearer;   // Metres towards the camera.
uniform float growth;   // Metres outward.

void main()
{
    vec3 outward = (facing.xyz - 127.0) / 127.0;
    vec3 world = (bones[int(facing.w)] * vec4(place + growth * outward, 1.0)).xyz;
    gl_Position = worldToClip * vec4(world, 1.0);

    vec4 moved = worldToClip * vec4(world + nearer * normalize(eye - world), 1.0);
    gl_Position.z = moved.z / moved.w * gl_Position.w;
}
