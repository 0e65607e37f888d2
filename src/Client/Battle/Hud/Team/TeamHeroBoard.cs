/// <summary>The player's team mates down the left edge, a row each.</summary>
public sealed class TeamHeroBoard : Component
{
    public Node root = null!;
    public List<TeamHeroInfo> teamHeros = [];

    public void Show()
    {
        var heroes = HeroManager.Instance;
        root.Active = true;
        // All rows go dark first because Set lights only those that get a mate. Zip stops at the
        // shorter side: with four rows and two mates two rows stay hidden, and mates beyond the
        // last row are left out.
        foreach (var row in teamHeros)
            row.Node.Active = false;

        foreach (var (row, mate) in teamHeros.Zip(heroes.OtherHeros.Values.Where(hero => heroes.IsMyTeam(hero))))
            row.Set(mate);
    }

    public void Hide() => root.Active = false;

    public void RecvPin(short doHeroIndex, ePinType pinType) => RowOf(doHeroIndex)?.Pin(pinType);

    public void ShowTeamEmoticon(BattleHero target, eEmoticonType type)
    {
        if (root.Shown)
            RowOf(target.Index)?.ShowEmoticon(target.HeroInfo.EmoticonId, type);
    }

    /// <summary>
    /// Null when no row holds this hero; the callers then do nothing.
    /// </summary>
    TeamHeroInfo? RowOf(short heroIndex) => teamHeros.Find(row => row.Target?.Index == heroIndex);
}
