// All light is worked out here, by vertex: a pixel only picks between the colour in the sun and that in the shade.
#include "world/grade.glsl"
#include "world/mesh.glsl"

uniform vec3 eye, toSun, sun, sky, earth, fog;
uniform vec2 pool, fogRange;
uniform float clock;

out vec3 inShade;
out vec3 inSun;

#ifdef PROPSHADOWS
uniform mat4 worldToProps;
uniform float propOffset;
out vec3 inProps;
#endif

#ifdef ACTORSHADOWS
uniform mat4 worldToActors;
uniform float actorOffset;
out vec3 inActors;
#endif

#ifndef ACTOR
uniform vec3 dusk;          // The middle and the radius of the circle beyond which the map lies in the dark.

const vec3 inDusk = vec3(0.62, 0.48, 0.60);
#endif

#ifdef ACTOR
uniform vec3 right, up, rim, tint;
uniform vec4 edge;          // _Rim_Color, _Rim_Range
uniform vec4 glowColour;
uniform vec2 flow;
uniform float fill, flash, shine, matRimShare, halo;
uniform sampler2D matRim;

// The range of an enemy's edge light. Beyond it the colour floods the whole body, as when it is hit.
const float enemyRange = 0.65;
#endif

#ifdef VEILED
uniform vec2 veil;          // _Disappear, _Cloaking
uniform vec4 side;          // _Hidden_Color
out vec3 atRest;
out float opacity;

// Metres towards the camera within which the grass that somebody hides in does not cover him.
const float grass = 2.5;
#endif

const float tau = 6.2831853;
const float brightestLamps = 4.0;

float facingShare(vec3 a, vec3 b)
{
    return max(dot(a, b), 0.0);
}

void main()
{
    vec3 world = place;
    vec3 normal = facing.xyz - 127.0;
    vec3 colour = paint.rgb * paint.rgb;
    float shade = paint.a, metal = surface.x, glow = surface.y;

#ifdef ACTOR
    mat4 bone = bones[int(facing.w)];
    world = (bone * vec4(place, 1.0)).xyz;
    normal = mat3(bone) * normal;

    // Bands of light run up the glowing parts and round them, once something has set them going.
    vec2 bands = sin(tau * (vec2(place.y, atan(place.x, place.z + 1e-5) / tau) - flow)) * sign(abs(flow));
    colour = mix(colour, glowColour.rgb * glowColour.rgb, step(0.01, glow) * glowColour.a) * tint * tint;
    glow *= shine * (1.0 - 0.25 * max(bands.x, 0.0) - 0.25 * max(bands.y, 0.0));
#endif

    normal = normalize(normal);
    world.x += 0.16 * surface.z * sin(1.3 * clock + world.x + world.z);

    vec3 toEye = normalize(eye - world);
    vec3 mirrored = reflect(-toEye, normal);
    float sheen = mix(1.0, 0.5 + 1.8 * smoothstep(-0.3, 0.6, mirrored.y), metal);
    vec3 around = mix(earth, sky, normal.y * 0.5 + 0.5) * sheen + lamps.rgb * lamps.rgb * brightestLamps;
    vec3 ambient = colour * (around * shade + 1.8 * glow);

    float sunShare = facingShare(normal, toSun) * (1.0 - 0.4 * metal) + 1.5 * metal * pow(facingShare(mirrored, toSun), 8.0);
    vec3 direct = colour * sun * shade * (1.0 - glow) * sunShare * (1.0 - 0.85 * smoothstep(pool.x, pool.y, length(world.xz)));

#ifdef ACTOR
    float frontal = facingShare(normal, toEye);
    float grazing = (1.0 - frontal) * (1.0 - frontal);
    vec3 edgeColour = edge.rgb * edge.rgb;
    float struck = smoothstep(enemyRange, 1.0, edge.a);
    vec3 edgeLight = rim * facingShare(normal, right) + edgeColour * mix(3.6, 1.0, struck) * min(edge.a / enemyRange, 1.0) + halo;
    ambient += colour * shade * fill * frontal + (colour + 0.08) * shade * grazing * edgeLight;
    ambient += flash + edgeColour * 0.12 * struck;

    vec3 styled = texture(matRim, vec2(dot(normal, right), dot(normal, up)) * 0.5 + 0.5).rgb;
    ambient += styled * styled * max(matRimShare, 0.0);
#endif

#ifndef ACTOR
    // Over a wall that the sun only grazes, each texel of a shadow is drawn out into a long tooth: there it fades.
    direct *= smoothstep(0.06, 0.34, dot(normal, toSun));

    vec3 remains = mix(vec3(1.0), inDusk, smoothstep(0.0, 2.5, distance(world.xz, dusk.xy) - dusk.z));
    ambient *= remains;
    direct *= remains * remains;
#endif

#ifdef VEILED
    // Cloaked, only an edge light is left, in the colour of the side.
    vec3 ghost = mix(vec3(0.2, 0.65, 0.85), side.rgb * side.rgb, side.a) * (0.8 + 1.8 * grazing);
    ambient = mix(ambient, ghost, veil.y);
    direct *= 1.0 - veil.y;
    opacity = mix(1.0, 0.5 + 0.45 * grazing, veil.y);
    atRest = place;
#endif

    float fogShare = smoothstep(fogRange.x, fogRange.y, distance(eye, world));
    ambient = mix(ambient, fog, fogShare);
    direct *= 1.0 - fogShare;

    // Cloth that hangs along the sun's rays would be shaded in teeth by its own folds and by its pole: it looks beyond them.
    vec3 lit = world + toSun * 2.0 * surface.z;
#ifdef PROPSHADOWS
    inProps = (worldToProps * vec4(lit + normal * propOffset, 1.0)).xyz;
#endif
#ifdef ACTORSHADOWS
    inActors = (worldToActors * vec4(lit + normal * actorOffset, 1.0)).xyz;
#endif
    gl_Position = worldToClip * vec4(world, 1.0);
#ifdef VEILED
    vec4 nearer = worldToClip * vec4(world + grass * veil.y * toEye, 1.0);
    gl_Position.z = nearer.z / nearer.w * gl_Position.w;
#endif

    vec2 inPicture = gl_Position.xy / max(gl_Position.w, 1e-3);
    inShade = grade(ambient, inPicture);
    inSun = grade(ambient + direct, inPicture);
}
