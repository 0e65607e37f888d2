uniform vec4 tint;
uniform float flow, filled, clock;

in vec3 colour;
in vec3 local;
out vec4 pixel;

const float tau = 6.2831853;

// 1 on one side of an edge and 0 on the other, over the width of a pixel.
float beyond(float distanceOver)
{
    return clamp(distanceOver / max(fwidth(distanceOver), 1e-6) + 0.5, 0.0, 1.0);
}

void main()
{
    pixel = vec4(colour * tint.rgb, 1.0);

#ifdef GAUGE
    float reach = length(local.xz);
    float turns = fract(atan(local.x, local.z) / tau + 1.0);
    float band = beyond(reach - 0.38) * beyond(0.49 - reach);
    pixel = (turns < filled ? pixel * (0.92 + 0.08 * sin(4.0 * clock - tau * turns)) : vec4(0.02, 0.03, 0.04, 0.45)) * band;
#else
    pixel *= 1.0 - 0.5 * step(0.5, fract(local.y + local.z - flow)) * sign(abs(flow));
#endif

    pixel *= tint.a;
}
