// Every widget is drawn with this. All colours carry premultiplied alpha.
in vec2 uv;
in vec4 tint;

uniform sampler2D picture;

out vec4 pixel;

#ifdef SOFT
uniform vec4 clip;     // left, bottom, right, top in pixels
uniform vec2 softness; // pixels over which the clip fades
#endif

#ifdef MATERIAL
in vec2 local;

uniform vec2 size;
uniform float time;
uniform float _RadialGage;
uniform float _Radial_A_Size, _MoveA_X, _MoveA_Y;
uniform float _Radial_B_Size, _MoveB_X, _MoveB_Y;

const float TURN = 6.2831853;

// Pixels by which this point lies outside a circle of the zone; far inside when there is no circle.
float outside(float radius, float moveX, float moveY)
{
    float units = distance(local, vec2(moveY, -moveX) * 100.0) - radius * size.x;
    float unitsAPixel = length(dFdx(local));
    return radius > 0.0 ? units / unitsAPixel : -1000.0;
}

float line(float pixels)
{
    return clamp(1.4 - abs(pixels), 0.0, 1.0);
}

vec4 shade(vec4 color)
{
#if defined(GREY)
    return vec4(vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), color.a);
#elif defined(ADDITIVE)
    return vec4(color.rgb, 0.0);
#elif defined(SWEEP)
    float across = (local.x - 0.5 * local.y) / (size.x + 0.5 * size.y);
    float band = mod(time, 3.0) * 2.0 - 0.7;
    float light = clamp((0.09 - abs(across - band)) * size.x, 0.0, 1.0);
    return vec4(mix(color.rgb, vec3(color.a), 0.6 * light), color.a);
#elif defined(GAUGE)
    float turns = fract(atan(local.x, local.y) / TURN);
    float beforeHand = (_RadialGage - turns) * TURN * length(local) / length(dFdx(local));
    return color * (_RadialGage >= 1.0 ? 1.0 : clamp(beforeHand, 0.0, 1.0));
#elif defined(ZONES)
    const vec4 danger = vec4(0.9, 0.33, 0.25, 1.0);
    const vec4 next = vec4(0.95, 0.93, 0.89, 1.0);
    float a = outside(_Radial_A_Size, _MoveA_X, _MoveA_Y);
    float b = outside(_Radial_B_Size, _MoveB_X, _MoveB_Y);
    vec4 beyond = vec4(0.05, 0.03, 0.06, 1.0) * 0.66 * clamp(a, 0.0, 1.0);
    return mix(mix(beyond, danger, line(a)), next, line(b)) * color.a;
#endif
}
#endif

void main()
{
    vec4 color = texture(picture, uv);
#ifdef STRAIGHT_ALPHA
    color.rgb *= color.a;
#endif
    color *= tint;
#ifdef MATERIAL
    color = shade(color);
#endif
#ifdef SOFT
    vec2 inside = min(gl_FragCoord.xy - clip.xy, clip.zw - gl_FragCoord.xy) / max(softness, 0.001);
    color *= clamp(min(inside.x, inside.y), 0.0, 1.0);
#endif
    pixel = color;
}
