in vec3 inShade;
in vec3 inSun;
out vec4 pixel;

#ifdef PROPSHADOWS
uniform sampler2DShadow propShadows;
in vec3 inProps;
#endif

#ifdef ACTORSHADOWS
uniform sampler2DShadow actorShadows;
in vec3 inActors;
#endif

#ifdef VEILED
uniform vec2 veil;
in vec3 atRest;
in float opacity;

const float cubeSide = 0.15;
const float litShare = 0.14;
const vec3 ember = vec3(1.0, 0.75, 0.42);
#endif

void main()
{
    float sunlit = 1.0;
#ifdef PROPSHADOWS
    sunlit = texture(propShadows, inProps);
#endif
#ifdef ACTORSHADOWS
    // Nothing casts a shadow beyond the map's far end.
    sunlit = min(sunlit, texture(actorShadows, vec3(inActors.xy, min(inActors.z, 1.0))));
#endif
    vec3 colour = mix(inShade, inSun, sunlit);

#ifdef VEILED
    // Each cube of the model has its own moment to go, and is lit just before.
    float moment = fract(43758.5453 * sin(dot(floor(atRest / cubeSide + 0.37), vec3(12.9898, 78.233, 37.719))));
    float gone = veil.x * (1.0 + litShare);
    if (moment < gone - litShare)
        discard;

    pixel = vec4(moment < gone ? ember : colour, 1.0) * opacity;
#else
    pixel = vec4(colour, 1.0);
#endif
}
