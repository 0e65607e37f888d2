using Shared;

namespace Tolvan;

/// <summary>The strength of an awakening ability, which travels in 16 bits with four decimal places.</summary>
public static class AwakeningValue
{
    const float Step = 0.0001f;
    const float StepsInOne = 10_000f;

    public static float FromWire(short steps) => steps * Step;

    public static short ToWire(float value) => WireNumber.Truncate(value * StepsInOne);
}
