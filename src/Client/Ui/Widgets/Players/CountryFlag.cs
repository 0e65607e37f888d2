namespace Client;

/// <summary>Shows a country's flag in the sprite on its node: a neutral one where none is drawn, and none without a country.</summary>
public sealed class CountryFlag : Component
{
    const string Neutral = "flag_unknown";

    public static string SpriteOf(string countryCode) =>
        $"flag_{countryCode.ToLowerInvariant()}" is var name && countryCode.All(char.IsAsciiLetter) && SpriteAtlas.Has(name)
            ? name
            : Neutral;

    public void Show(string? countryCode)
    {
        Node.Active = !string.IsNullOrEmpty(countryCode);
        if (Node.Active)
            Node.Get<Sprite>()!.SpriteName = SpriteOf(countryCode!);
    }
}
