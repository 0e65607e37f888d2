using Brimzel.Character;

/// <summary>A hero's movement: its speed goes by its stance, and it keeps facing its target.</summary>
public sealed class HeroMove : CharacterMove
{
    BattleHero Hero => field ??= Node.Get<BattleHero>()!;

    public override float GetSpeed() =>
        Hero.IsGuarding ? Hero.Stat.SpeedGuard
        : Hero.Stance == eStance.NormalStance ? Hero.Stat.SpeedNormal
        : Hero.Stat.SpeedCombat;

    public override float RotateSpeed() =>
        Hero.Stance == eStance.NormalStance ? Hero.HeroInfo.GearDataInfo?.NomalStanceRotateSpeed ?? 0 : 0;

    protected override void Frame() => Target = Hero.FindTarget.Target?.Node;
}
