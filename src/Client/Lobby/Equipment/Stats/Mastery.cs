namespace Client;

/// <summary>How the screens name and colour the four steps of a hero's skill with a weapon, which grows with its level.</summary>
static class Mastery
{
    static readonly (GameTextTag Name, Color Color)[] Steps =
    [
        (GameTextTag.expertness_novice, Color.Red),
        (GameTextTag.expertness_practician, GameConfig.ORANGECOLOR),
        (GameTextTag.expertness_expert, new Color(0, 0.8f, 1)),
        (GameTextTag.expertness_master, Color.Green),
    ];

    /// <param name="expertness">From 1 to 4; any other stands for the nearest of them.</param>
    public static (string Name, Color Color) Of(int expertness)
    {
        var (name, color) = Steps[Math.Clamp(expertness, 1, Steps.Length) - 1];
        return (GameTextManager.GetText(name), color);
    }
}
