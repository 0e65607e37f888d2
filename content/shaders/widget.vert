layout(location = 0) in vec2 position; // pixels from the lower left
layout(location = 1) in vec2 textureAt;
layout(location = 2) in vec4 color;    // premultiplied

uniform mat4 toClip;

out vec2 uv;
out vec4 tint;

#ifdef MATERIAL
uniform mat4 toCentred;
out vec2 local; // units from the widget's centre
#endif

void main()
{
    uv = textureAt;
    tint = color;
#ifdef MATERIAL
    local = (toCentred * vec4(position, 0.0, 1.0)).xy;
#endif
    gl_Position = toClip * vec4(position, 0.0, 1.0);
}
