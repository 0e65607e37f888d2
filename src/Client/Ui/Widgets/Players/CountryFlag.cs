namespace Client;

/// <summary>Shows a country's flag in the sprite on its node, or a neutral one where none is drawn.</summary>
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
