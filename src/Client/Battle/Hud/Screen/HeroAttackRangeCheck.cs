using Brimzel.Character;
using Tolvan;

/// <summary>Measures the reach of an attack: it stands the hero at a distance from a monster and has him strike.</summary>
public sealed class HeroAttackRangeCheck : Component
{
    const float MonsterRadius = 0.33f;

    public eAttackCombo combo;
    public float distance;
    public Monster? monster;

    /// <summary>The attack to try.</summary>
    public enum eAttackCombo
    {
        Attack1,
        Attack2,
        Attack3,
        Attack4,
        Attack5,
        Attack6,
        Attack7,
        Attack8,
    }

    public bool isSetting { get; private set; }

    public void Setting()
    {
        isSetting = true;
        if (monster is null && HeroManager.Instance.Monsters.Values.LastOrDefault() is { } last)
        {
            monster = last;
            monster.SetSize(1);
            monster.Node.Get<Walker>()?.Radius = MonsterRadius;
        }

        monster?.MoveController.SetForcePosition(0, 0, 0);
    }

    public void Run()
    {
        if (HeroManager.Instance.MyHero is not { } hero)
            return;

        monster?.MoveController.SetForcePosition(0, 0, 0);
        hero.MoveController.SetForcePosition(0, -distance, 0);
        hero.IsGrabAttackSucces = true;

        // Within the first chain the hero is told the attack before the one to try.
        hero.AttackNum = (eAttackNum)(combo <= eAttackCombo.Attack4 ? (int)combo : (int)combo + 1);
        hero.FireAttack();
    }
}
