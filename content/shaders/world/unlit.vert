#include "world/mesh.glsl"

out vec3 colour;
out vec3 local;

void main()
{
    colour = paint.rgb;
    local = place;
    gl_Position = worldToClip * (bones[int(facing.w)] * vec4(place, 1.0));
}
