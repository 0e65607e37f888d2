#include "world/mesh.glsl"

void main()
{
    gl_Position = worldToClip * (bones[int(facing.w)] * vec4(place, 1.0));
}
