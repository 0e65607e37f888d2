namespace Brimzel.Map;

/// <summary>Who it is that touches something on the map, and what he may do there.</summary>
public static class Visitors
{
    extension(Collider visitor)
    {
        public BattleHero? AsMyHero() => visitor.CompareTag(eMapObjectTag.MyHero) ? visitor.Node.Get<BattleHero>() : null;

        public BattleHero? AsHero() => visitor.AsFighter() as BattleHero;

        /// <summary>A hero or a monster; their weapons and sensors are neither.</summary>
        public Character.Character? AsFighter() =>
            (eMapObjectTag)visitor.Node.Tag is >= eMapObjectTag.MyHero and <= eMapObjectTag.Monster
                ? visitor.Node.Get<Character.Character>()
                : null;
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
