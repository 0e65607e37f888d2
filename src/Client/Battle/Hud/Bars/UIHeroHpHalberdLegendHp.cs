/// <summary>The blows that the legendary halberd's giant form can still take, in place of its bearer's health.</summary>
public sealed class UIHeroHpHalberdLegendHp : Component
{
    public Node ui = null!;
    public Sprite foregroundBar = null!;
    public BarSplits splitParents = null!;

    BattleHero? _owner;
    int beforeShieldMaxCount = -1;

    /// <summary>The notches of the bar, for whoever sets up its scene.</summary>
    public List<Node> splits { get; } = [];

    public bool IsTransformed => _owner is { IsTransformed: true };

    public void SetOwner(BattleHero hero) => _owner = hero;

    public void ExcuteSetBonusSplit() => splitParents.CollectInto(splits);

    protected override void LateFrame()
    {
        var shield = IsTransformed ? _owner!.BuffMgr.Buffs.FindLast(IsShield) : null;
        ui.Active = shield != null;
        if (shield == null)
            return;

        var cells = shield.ConditionData.DurationCount;
        foregroundBar.Fill = HudParts.Share(shield.Count, cells);
        if (cells == beforeShieldMaxCount)
            return;

        beforeShieldMaxCount = cells;
        splitParents.Cut(cells, 1);
    }

    static bool IsShield(Buff buff) => buff is { IsLive: true, ConditionType: eConditionType.HalberdLegendSkillTransform };
}
