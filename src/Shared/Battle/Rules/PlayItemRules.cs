/*
 * Checks a reported use of a play item and carries out the part that its row describes. Use finds
 * the user and the row, then hands both with the aim to a PlayItemUse that lives for this one use.
 * That object picks the effect by item type and passes it on: walls and mines to the obstacle
 * rules, lasting fields to the area rules, buffs to the condition rules and healing to the health
 * rules.
 */
using System.Numerics;
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>What a used play item places and grants. Dashing, blinking and curing are done by the client that uses them.</summary>
public sealed class PlayItemRules(BattleRules battle)
{
    public void Use(PlayItemUseQ request)
    {
        // A missing hero, missing details or an unknown row ends the use silently. A dash ends
        // here too, so it does not restart the user's waits for healing and hiding.
        if (battle.FindHero(request.DoHeroIndex) is not { } user || request.InfoPlayItem is not { } info
            || battle.Tables.PlayItem.GetData(info.PlayItemIndex) is not { ItemType: not (int)ePlayItemType.Dash } item)
        {
            return;
        }

        // This precedes the effect and holds for every accepted item, even one whose type and
        // level have no case below.
        battle.Passives.Disturb(user);
        new PlayItemUse(battle, user, item, new Vector2(info.TargetX, info.TargetZ), info.TargetAngle).TakeEffect();
    }
}

/// <summary>One play item as it takes effect. Each kind gives the four variables of its row a meaning of its own.</summary>
file sealed class PlayItemUse(BattleRules battle, IFighter user, PlayItem item, Vector2 target, float angle)
{
    const float WallSpread = 0.25f;
    const float WallReach = 1;

    bool IsSpecial => item.ItemLevel == GameConstants.MaxPlayItemLevel;
    /// <summary>
    /// The row gives the width of the circle, while the searches take a radius.
    /// </summary>
    float Radius => item.GuideUiPointerLength / 2;

    public void TakeEffect()
    {
        // Buff ids are stored as floats and are cut to whole numbers here. Shares of health are
        // read from the row directly, since cutting would turn 0.3 into 0.
        var (first, second) = ((int)item.Variable1, (int)item.Variable2);

        // Types without a matching case have no effect here. The level guards work the same way: a
        // Cure or Blink below the top level falls through.
        switch ((ePlayItemType)item.ItemType)
        {
            case ePlayItemType.Cure when IsSpecial:
                battle.Conditions.SendCharacterBuffAdd([user], second);
                break;
            case ePlayItemType.Obstacle or ePlayItemType.TeamTeamObstacle:
                RaiseWalls(hurts: item.ItemType == (int)ePlayItemType.Obstacle);
                break;
            case ePlayItemType.Snare:
                LayMines();
                break;
            case ePlayItemType.Cloudkill:
                battle.Areas.Lay(user, item, eAreaBuffType.Cloudkill, target);
                break;
            case ePlayItemType.Blink when IsSpecial:
                battle.Areas.Lay(user, item, eAreaBuffType.Heal, target);
                break;
            case ePlayItemType.Blackhole:
                battle.Areas.Lay(user, item, eAreaBuffType.Blackhole, target);
                break;
            case ePlayItemType.Heal:
                Heal();
                break;
            case ePlayItemType.Mark:
                Mark();
                break;
            case ePlayItemType.Confuse:
                Confuse();
                break;
            // The top level is tested first and grants two buffs, level 1 grants one. A Silence of
            // any other level matches neither guard and does nothing.
            case ePlayItemType.Silence when IsSpecial:
                battle.Conditions.SendCharacterBuffAdd(EnemyHeroes(), first, second);
                break;
            case ePlayItemType.Silence when item.ItemLevel == 1:
            case ePlayItemType.TeamRangeSilence:
                battle.Conditions.SendCharacterBuffAdd(EnemyHeroes(), first);
                break;
            case ePlayItemType.TeamConfuse:
                battle.Conditions.SendCharacterBuffAdd(EnemyHeroes(), second);
                break;
            case ePlayItemType.TeamRangeSpeedAttackUp:
                battle.Conditions.SendCharacterBuffAdd(Team(), first, second);
                break;
            case ePlayItemType.TeamRangeDefenseUp:
                battle.Conditions.SendCharacterBuffAdd(Team(), first);
                break;
            case ePlayItemType.TeamRangeHeal:
                Team().ForEach(hero => battle.Health.HealShare(hero, item.Variable1, eHpChangeType.PlayItemHeal));
                break;
        }
    }

    List<IFighter> Team() => battle.TeamWithin(user, target, Radius);

    List<IFighter> EnemyHeroes() => battle.EnemiesWithin(user, target, Radius).FindAll(enemy => enemy.IsHero);

    /// <summary>One unit in a direction that is measured from the aim.</summary>
    Vector2 Towards(float degrees)
    {
        // Sine goes to X and cosine to Z, so an angle of 0 points along Z. With an aim of 0,
        // Towards(90) gives (1, 0), which is sideways to the aim.
        var (sin, cos) = float.SinCos(float.DegreesToRadians(angle + degrees));
        return new Vector2(sin, cos);
    }

    void GrantIfSet(IReadOnlyList<IFighter> targets, float buffId)
    {
        // An id of zero or less in the row means that there is no buff to give.
        if (buffId > 0)
            battle.Conditions.SendCharacterBuffAdd(targets, (int)buffId);
    }

    /// <param name="hurts">Whether it does more than bar the way: what touching it does is read off the item that it names.</param>
    MapObstacleInfo Place(eObstacleType type, Vector2 place, bool hurts)
    {
        // The obstacle is already in Standing when owner and item are written onto it. Callers
        // deliver it only after this, so that clients get the finished data.
        var obstacle = battle.Obstacles.Place(type, place, angle, item.GuideUiPointerLength, item.DurationTime);
        (obstacle.UseCharacterIndex, obstacle.ReferenceId) = (user.Index, hurts ? item.Id : 0);
        return obstacle;
    }

    void RaiseWalls(bool hurts)
    {
        var count = (int)item.Variable3;
        // The step aside grows with the count: two walls stand 0.5 to either side of the target,
        // three stand 0.75 apart with one on the target itself.
        var aside = Towards(90) * WallSpread * count;
        // Any other count puts all the walls on the target. The lower limit of zero is needed
        // because Enumerable.Repeat throws on a negative count.
        Vector2[] places = count switch
        {
            2 => [target - aside, target + aside],
            3 => [target - aside, target, target + aside],
            _ => [.. Enumerable.Repeat(target, Math.Max(count, 0))],
        };

        List<MapObstacleInfo> walls = [];
        // Each wall has a life of its own and looks for enemies around itself, so an enemy close
        // to two walls is granted the buff by both. These grants go out before the message that
        // shows the walls.
        foreach (var place in places)
        {
            var wall = Place(eObstacleType.IceWall, place, hurts);
            wall.Life = (int)item.Variable1;
            walls.Add(wall);

            if (hurts)
                GrantIfSet(battle.EnemiesWithin(user, place, WallReach), item.Variable2);
        }

        battle.Deliver(new ObstacleAdd { Obstacles = walls });
    }

    void LayMines()
    {
        // Each mine lies one unit from the target: a pair to the left and right of the aim, three
        // at equal angles of 120 degrees. A single one lies on the target, and other counts lay
        // none.
        List<Vector2> offsets = (int)item.Variable3 switch
        {
            1 => [Vector2.Zero],
            2 => [Towards(-90), Towards(90)],
            3 => [Towards(180), Towards(60), Towards(300)],
            _ => [],
        };
        var mines = offsets.ConvertAll(offset => Place(eObstacleType.Snare, target + offset, hurts: true));

        // Only a full set of three at the top level rewards the user, and only if the row names a
        // buff.
        if (IsSpecial && mines.Count == 3)
            GrantIfSet([user], item.Variable1);

        battle.Deliver(new ObstacleAdd { Obstacles = mines });
    }

    void Heal()
    {
        // First the cleansing, since nothing heals the bleeding.
        if (IsSpecial)
            battle.Conditions.SendCharacterBuffAdd([user], (int)item.Variable2, (int)item.Variable3);

        battle.Health.HealShare(user, item.Variable1, eHpChangeType.PlayItemHeal);
    }

    void Mark()
    {
        // The marked are all living enemy heroes, wherever they stand: neither the aim nor the
        // radius plays a part.
        var others = battle.Living(fighter => fighter.IsHero && fighter.IsEnemyOf(user));

        GrantIfSet([user], item.Variable2);
        GrantIfSet(others, item.Variable1);
        GrantIfSet(others, item.Variable3);
        GrantIfSet([user], item.Variable4);
    }

    void Confuse()
    {
        GrantIfSet([user], item.Variable1);

        // The waits of an immune enemy start again as well, because the immunity is tested only
        // after the disturbance and holds off nothing but the buff.
        foreach (var enemy in battle.EnemiesTouching(user, target, Radius))
        {
            battle.Passives.Disturb(enemy);
            if (!enemy.Has(eAbnormal.ConfuseImmune))
                battle.Conditions.SendCharacterBuffAdd([enemy], (int)item.Variable2);
        }
    }
}
