namespace Shared;

/// <summary>What each second does to a character by itself: stamina grows back, and a burn eats hit points.</summary>
public static class Vitals
{
    public static float StaminaAfterSecond(float stamina, HeroStats stats, eStance stance, bool isGuarding)
    {
        var inCombat = isGuarding ? stats.StaminaIncreaseGuard : stats.StaminaIncreaseCombat;
        var regrowth = stance == eStance.NormalStance ? stats.StaminaIncreaseNormal : inCombat;
        return Math.Min(stamina + regrowth, stats.StaminaMax);
    }

    /// <summary>The change of hit points in one second of burning. Armour can cancel a burn, but never makes it heal.</summary>
    public static float BurnChange(BuffStat buffs, HeroStats? hero) =>
        Math.Min((hero?.BurningDamageSub ?? 0) - buffs.BurnDamagePerSec, 0);
}
