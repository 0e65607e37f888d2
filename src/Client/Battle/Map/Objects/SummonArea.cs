/*
 * Picks random standing places for monsters and creates the monsters once the server has answered.
 * SetSummonArea reads the size and the counts from a data row; CreateMonster, called by the
 * trigger, only sends proposed places. The answer comes in through ActiveArea, which stores the
 * time, raises OnChangedState so that the trigger goes dark, and then creates the monsters.
 */
using Tolvan;

namespace Brimzel.Map;

/// <summary>A rectangle, along the world's axes, in which monsters appear when a hero sets off its trigger.</summary>
public sealed class SummonArea : MapObject
{
    const float GroundSearchRadius = 100;

    public Node runes = null!;

    Vector2 size = Vector2.One;
    int count_min = 1;
    int count_max = 1;

    /// <summary>The server has called its monsters.</summary>
    public Signal OnChangedState { get; } = new();

    public DateTime? ActiveTime { get; private set; }

    public override eType GetObjType() => eType.SummonArea;

    public void SetSummonArea(int dataId)
    {
        if (SummonAreaData.Instance.GetData(dataId) is not { } row)
            return;

        size = new Vector2(row.SummonAreaWidth, row.SummonAreaHeight);
        count_min = Math.Max(row.MinimumCount, 0);
        // Never below the minimum, so the range stays valid: a row with 3 and 1 gives exactly 3.
        count_max = Math.Max(row.MaxmumCount, count_min);

        // Half the shorter side, so the round runes fit inside: an area of 6 by 4 gets a radius of
        // 2.
        var radius = MathF.Min(size.X, size.Y) / 2;
        runes.Scale = new Vector3(radius, 1, radius);
    }

    /// <summary>Proposes to the server where the monsters stand, each facing the one who woke them.</summary>
    public void CreateMonster(Character.Character target)
    {
        List<InfoPos> places = [];
        for (var tries = Rand.Range(count_min, count_max + 1); tries > 0; tries--)
        {
            // Even over the rectangle about the node: a width of 6 gives offsets from -3 to 3.
            var offset = (new Vector2(Rand.Value, Rand.Value) - new Vector2(0.5f)) * size;
            // A try that finds no open ground is dropped, not repeated, so fewer monsters than
            // drawn may be proposed.
            if (Ground.Near(Node.WorldPosition + offset.OnGround(), GroundSearchRadius, GroundAreas.Open, out var place))
                places.Add(new InfoPos { PosX = place.X, PosZ = place.Z, AngleY = Maths.YawOf(target.Node.WorldPosition - place) });
        }

        if (places.Count > 0)
            Net.SendSummonAreaQ(target.Index, Index, places);
    }

    public void ActiveArea(DateTime activeTime, List<MonsterInfo>? monsterInfos)
    {
        SetActiveTime(activeTime);
        OnChangedState.Raise();
        foreach (var monster in monsterInfos ?? [])
        {
            var isInView = DungeonComponentManager.Instance.IsContainsZone(monster.SyncInfo.PosX, monster.SyncInfo.PosZ);
            // In battle mode, monsters outside the zones in view are skipped here; in other modes
            // all are created.
            if (isInView || !GameManager.Instance.IsBattleMode)
                HeroManager.Instance.CreateMonster(monster, isNewCreate: true);
        }
    }

    public void SetActiveTime(DateTime activeTime) => ActiveTime = activeTime;
}
