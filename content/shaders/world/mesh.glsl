// The fields of MeshVertex.
layout(location = 0) in vec3 place;
layout(location = 1) in vec4 facing;    // the normal around 127, the bone
layout(location = 2) in vec4 paint;     // the colour as on the screen, the shade
layout(location = 3) in vec4 surface;   // metal, glow, sway
layout(location = 4) in vec4 lamps;

uniform mat4 worldToClip;

// The mesh's own node, then its bones.
uniform mat4 bones[41];
