namespace Engine;

/// <summary>The game's one source of chance, which a test can seed. Keys and passes never come from it.</summary>
public static class Rand
{
    const int FloatSteps = 1 << 24;

    /// <summary>For rules that are handed their source.</summary>
    public static Random Source { get; private set; } = new();

    /// <summary>0 to 1, both ends included.</summary>
    public static float Value => Source.Next(FloatSteps + 1) / (float)FloatSteps;

    /// <summary>A point in the disc of radius 1.</summary>
    public static Vector2 InDisc
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
            return new Vector2(cos, sin) * MathF.Sqrt(Value);
        }
    }

    public static void Seed(int seed) => Source = new Random(seed);

    /// <summary>A whole number from the first up to, but without, the second; an empty range gives the first.</summary>
    public static int Range(int from, int below) => below > from ? Source.Next(from, below) : from;

    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => float.Lerp(from, to, Value);

    internal static void Reset() => Source = new Random();
}
