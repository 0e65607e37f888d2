namespace Brimzel.Map;

/// <summary>Who it is that touches something on the map, and what he may do there.</summary>
public static class Visitors
{
    extension(Collider visitor)
    {
        public BattleHero? AsMyHero() => visitor.CompareTag(eMapObjectTag.MyHero) ? visitor.Node.Get<BattleHero>() : null;

        public BattleHero? AsHero() => Character.Character.On(visitor) as BattleHero;
    }

    extension(BattleHero hero)
    {
        /// <summary>Neither dead nor down.</summary>
        public bool IsOnFeet => hero.IsLive && !hero.IsGroggy;

        public bool HasDroneAbility(eDroneAbility ability) => hero.HeroInfo.Build.HasDroneAbility(ability);

        /// <summary>The first value of that ability; null when his drone lacks it.</summary>
        public float? DroneValue(eDroneAbility ability) =>
            hero.HasDroneAbility(ability) ? hero.HeroInfo.Build.DroneBonus(ability) : null;
    }
}
