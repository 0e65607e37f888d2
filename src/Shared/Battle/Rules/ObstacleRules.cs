/*
 * Keeps the obstacles that stand in a battle and settles what clients report about them. Place
 * puts an obstacle into Standing and leaves its telling to the caller. Hit and Spring look it up
 * there by index, and each sends an answer even when nothing is found. A gate is not held here:
 * HitGate is given its life and returns what is left, so the caller has to store the result.
 */
using System.Numerics;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>What stands in a fighter's way: ice walls and gates that can be beaten down, and mines that catch.</summary>
public sealed class ObstacleRules(BattleRules battle)
{
    public SpawnedObjects<MapObstacleInfo> Standing { get; } = new(obstacle => obstacle.ExpireTime);

    /// <summary>A blow on anything but an ice wall is answered with zeros.</summary>
    public void Hit(ObstacleHitQ request)
    {
        var answer = new ObstacleHitA { ObstacleIndex = request.ObstacleIndex, CharactrerIndex = request.CharactrerIndex };
        if (Standing.Find(request.ObstacleIndex) is { ObstacleType: eObstacleType.IceWall } wall
            && battle.FindHero(request.CharactrerIndex) is { } hero)
        {
            // The fraction counts against the wall's life but is cut from the reported damage: a
            // blow of 30.5 on a life of 100 reports 30 and leaves 69.
            var damage = battle.Damage.AgainstObject(hero, request.HitReferenceId);
            answer.Damage = (int)damage;
            answer.ObstacleLife = wall.Life = LifeAfter(wall.Life, damage);
            if (wall.Life < 1)
                Standing.Remove(wall.Index);
        }

        battle.Deliver(answer);
    }

    /// <returns>The life that the gate has left.</returns>
    public int HitGate(ObstructGateHitQ request, int life)
    {
        // Without a known hero the life comes back unchanged and nobody is told anything.
        if (battle.FindHero(request.DoHeroIndex) is not { } hero)
            return life;

        life = LifeAfter(life, battle.Damage.AgainstObject(hero, request.HitReferenceId));
        var state = life < 1 ? eMapObstructGateState.Destroy : eMapObstructGateState.Active;

        battle.Deliver(new ObstructGateHitA
        {
            CharacterIndex = hero.Index,
            ObstructGateInfo = new MapObstructGateInfo { Index = request.ObstructGateIndex, Life = life, State = state },
        });
        return life;
    }

    /// <summary>A mine catches whoever steps on it, its owner too. One that meets an immunity stays armed.</summary>
    public void Spring(ObstacleTrappedQ request)
    {
        var answer = new ObstacleTrappedA { ObstacleIndex = request.ObstacleIndex, CharactrerIndex = request.CharactrerIndex };
        if (Standing.Find(request.ObstacleIndex) is { ObstacleType: eObstacleType.Snare } mine)
        {
            // A victim that cannot be found is answered like an immune one, and the mine stays in
            // Standing.
            if (battle.Host.Find(request.CharactrerIndex) is { } victim && !victim.Has(eAbnormal.SnareImmune))
                Catch(mine, victim);
            else
                answer.Immune = true;
        }

        battle.Deliver(answer);
    }

    /// <summary>
    /// The second coordinate of the place becomes PosZ. Life, owner and reference id are not set
    /// here, so a caller that needs them must fill them in on the returned object before it
    /// delivers it.
    /// </summary>
    internal MapObstacleInfo Place(eObstacleType type, Vector2 place, float angle, float length, float seconds) =>
        Standing.Add(index => new MapObstacleInfo
        {
            Index = index,
            ObstacleType = type,
            PosX = place.X,
            PosZ = place.Y,
            Angle = angle,
            AreaLength = length,
            ExpireTime = battle.Now.AddSeconds(seconds),
        });

    /// <summary>
    /// The result is cut to a whole number and never falls below zero, so a remainder of 0.6
    /// becomes 0 and counts as destroyed.
    /// </summary>
    static int LifeAfter(int life, float damage) => (int)Math.Max(life - damage, 0);

    void Catch(MapObstacleInfo mine, IFighter victim)
    {
        // The mine goes first, so that a further report on the same index finds nothing to spring.
        Standing.Remove(mine.Index);
        battle.Passives.Disturb(victim);

        if (battle.Tables.PlayItem.GetData(mine.ReferenceId) is { } item)
            battle.Conditions.SendCharacterBuffAdd([victim], (int)item.Variable2);
    }
}
