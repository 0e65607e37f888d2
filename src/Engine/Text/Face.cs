namespace Engine;

/// <summary>The cuts of the one type family that all text is set in.</summary>
public enum Face
{
    /// <summary>Condensed extra bold: banners, titles and buttons.</summary>
    ExtraBold,

    /// <summary>Condensed bold: names and numbers.</summary>
    Bold,

    /// <summary>Condensed semi-bold: captions and notes.</summary>
    SemiBold,

    /// <summary>Semi-bold of normal width with open lines: chat, news and help.</summary>
    Body,

    /// <summary>Bold of normal width: what is stressed in a long text.</summary>
    Strong,
}

/// <summary>How a face is derived from the bold font, which is the only cut that every machine has.</summary>
/// <param name="Width">Horizontal scale of the letters.</param>
/// <param name="Weight">What is added to the upright stems, as a share of the font size.</param>
/// <param name="Leading">Distance of the lines, as a multiple of the font size.</param>
readonly record struct Cut(float Width, float Weight, float Leading)
{
    public static Cut Of(Face face) => face switch
    {
        Face.ExtraBold => new(0.85f, 0.008f, 1.2f),
        Face.Bold => new(0.84f, 0, 1.2f),
        Face.SemiBold => new(0.82f, -0.016f, 1.25f),
        Face.Body => new(0.975f, -0.034f, 1.5f),
        _ => new(1, 0, 1.5f),
    };
}
