/// <summary>The effects that a skin brings along into the lobby.</summary>
public sealed class LobbyCharacterEffect : Component
{
    public List<LobbyCharacterEffectInfo> Effects => Node.All<LobbyCharacterEffectInfo>();
}

/// <summary>Says where on the hero the effect on its node belongs.</summary>
public sealed class LobbyCharacterEffectInfo : Component
{
    public eEffectPos pos;
}
