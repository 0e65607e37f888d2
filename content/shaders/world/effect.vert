layout(location = 0) in vec3 place;
layout(location = 1) in vec4 tint;

uniform mat4 worldToClip;
uniform float opacity;

out vec4 colour;

void main()
{
    colour = tint * opacity;
    gl_Position = worldToClip * vec4(place, 1.0);
}
