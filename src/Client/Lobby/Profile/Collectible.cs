namespace Client;

/// <summary>An icon or a frame that the player wears, owns, or could earn.</summary>
/// <param name="Earned">When it became the player's; null for what needs no earning.</param>
/// <param name="PhotoUrl">Where the player's own photo is, for the icon that shows it.</param>
public sealed record Collectible(
    int Id, string Sprite, string Name, string Description, bool IsHave, DateTime? Earned, string? PhotoUrl = null);
