/// <summary>One emotion of a set, played at a tap.</summary>
public sealed class EmoticonImage : Component
{
    const float LockedAlpha = 0.4f;

    public Sprite frame = null!;
    public Sprite Icon = null!;
    public Node check = null!;

    /// <summary>
    /// Set reads this together with the id to find the sprite, so it must be in place beforehand.
    /// </summary>
    public eEmoticonType type;

    public short EmoticonId { get; private set; }

    public void Set(short emoticonId, bool isEquip, bool isHave)
    {
        EmoticonId = emoticonId;
        Icon.SpriteName = EmoticonBalloon.SpriteOf(emoticonId, type) ?? "";
        Icon.Alpha = isHave ? 1 : LockedAlpha;
        // Use is tested before ownership, so a set in use gets 0.7 whatever isHave says.
        frame.Alpha = isEquip ? 0.7f : isHave ? 0.5f : 0.1f;
        check.Active = isEquip;
    }
}
