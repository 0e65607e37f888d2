using System.Collections.Immutable;

namespace Engine;

/// <summary>What is chosen when a model is made: its rarity and its three dyes.</summary>
public sealed record ModelStyle
{
    public const int LowestTier = 1;
    public const int HighestTier = 5;

    public static ModelStyle Plain { get; } = new();

    /// <summary>The rarity, from 1 to 5: it colours <c>trim</c> and <c>gem</c> and adds parts.</summary>
    public int Tier { get; init; } = LowestTier;

    public string Dye1 { get; init; } = "dye1";

    public string Dye2 { get; init; } = "dye2";

    public string Dye3 { get; init; } = "dye3";

    /// <summary>Colours that stand in for others, as a map paints all its props for its own climate.</summary>
    ImmutableDictionary<string, string> Recolours { get; init; } = ImmutableDictionary<string, string>.Empty;

    /// <summary>The palette's colour for a colour word of a model.</summary>
    internal Swatch Resolve(string colour) => Palette.Find(colour switch
    {
        "trim" or "gem" => colour + Tier,
        "dye1" => Local(Dye1),
        "dye2" => Local(Dye2),
        "dye3" => Local(Dye3),
        _ => Local(colour),
    });

    internal static bool IsColour(string word) => word is "trim" or "gem" || Palette.TryFind(word, out _);

    /// <summary>This style changed by the option <c>tier n</c> or <c>dye a b c</c>, whose first word was just taken.</summary>
    internal ModelStyle With(string option, WordLine line) => option switch
    {
        "tier" => this with { Tier = line.Whole(LowestTier, HighestTier) },
        "dye" => this with { Dye1 = Dye(line), Dye2 = Dye(line), Dye3 = Dye(line) },
        _ => throw line.Unknown(option),
    };

    /// <summary>This style with the pairs of colours that follow on the line, the second of each in place of the first.</summary>
    internal ModelStyle Recoloured(WordLine line) =>
        line.HasMore ? (this with { Recolours = Recolours.SetItem(Dye(line), Dye(line)) }).Recoloured(line) : this;

    /// <summary>Takes the next word of a line as a colour, as this style paints it.</summary>
    internal Swatch Colour(WordLine line) => Resolve(Dye(line));

    string Local(string colour) => Recolours.GetValueOrDefault(colour, colour);

    static string Dye(WordLine line)
    {
        var name = line.Peek;
        line.Colour();
        return name;
    }
}
