uniform vec4 tint;
uniform float flow, filled, clock;

// Middle and radius, in sides of the square; a radius of 0 is no circle.
uniform vec3 zone, nextZone;

in vec3 colour;
in vec3 local;
out vec4 pixel;

const float tau = 6.2831853;

// 1 on one side of an edge and 0 on the other, over the width of a pixel.
float beyond(float distanceOver)
{
    return clamp(distanceOver / max(fwidth(distanceOver), 1e-6) + 0.5, 0.0, 1.0);
}

float outline(float distanceOver)
{
    return clamp(1.5 - abs(distanceOver) / max(fwidth(distanceOver), 1e-6), 0.0, 1.0);
}

void main()
{
    pixel = vec4(colour * tint.rgb, 1.0);

#if defined(GAUGE)
    float reach = length(local.xz);
    float turns = fract(atan(local.x, local.z) / tau + 1.0);
    float band = beyond(reach - 0.38) * beyond(0.49 - reach);
    pixel = (turns < filled ? pixel : vec4(0.02, 0.03, 0.04, 0.45)) * band;
#elif defined(ZONES)
    float outside = length(local.xz - zone.xy) - zone.z;
    float danger = 0.32 + 0.05 * sin(3.0 * clock);
    pixel *= max(beyond(outside) * danger, outline(outside)) * sign(zone.z);
    pixel = mix(pixel, vec4(1.0), outline(length(local.xz - nextZone.xy) - nextZone.z) * sign(nextZone.z));
#else
    pixel *= 1.0 - 0.5 * step(0.5, fract(local.y + local.z - flow)) * sign(abs(flow));
#endif

    pixel *= tint.a;
}
