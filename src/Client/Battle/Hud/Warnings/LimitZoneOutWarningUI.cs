/// <summary>Reddens the edges of the screen while the own hero is outside the safe zone.</summary>
public sealed class LimitZoneOutWarningUI : Component
{
    public Node effect = null!;

    bool isArmed;

    static bool IsHeroOutside =>
        GameSceneManager.Instance?.LimitZone is { Node.Shown: true } zone
        && HeroManager.Instance.MyHero is { IsDead: false } hero
        && !zone.IsInLimitZone(hero.Node.WorldPosition);

    public void Intialize() => isArmed = !BattleNetManager.Instance.IsSingleServer;

    public void Stop() => isArmed = effect.Active = false;

    protected override void LateFrame() => effect.Active = isArmed && IsHeroOutside;
}
