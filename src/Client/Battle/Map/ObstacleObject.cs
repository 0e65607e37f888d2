using Brimzel.Character;
using Tolvan;

/// <summary>What an item or a skill sets on the map for a while, such as an ice wall or a snare.</summary>
public class ObstacleObject : DungeonComponentBase
{
    const float PushOutReach = 10;
    const float PushOutStep = 0.25f;
    const int PushOutTurn = 30;
    const int MostTouched = 32;

    public DateTime? ExpireTime { get; set; }

    public int Hp { get; set; }

    public Character? Owner { get; set; }

    public eObstacleType ObstacleType { get; set; }

    /// <summary>A row that each kind of obstacle reads in its own way.</summary>
    public int ReferenceId { get; set; }

    public override eType GetObjType() => eType.ObstacleObject;

    public virtual void Set(eObstacleType obstacleType, Character? owner, DateTime expireTime, int hp, int referenceId)
    {
        ObstacleType = obstacleType;
        Owner = owner;
        ExpireTime = expireTime;
        Hp = hp;
        ReferenceId = referenceId;
        foreach (var part in ParticleSystemColorChange.Below(Node))
            part.ChangeColor(HeroManager.Instance.IsMyTeam(owner));
    }

    /// <summary>The server says that a character has struck it, and what life it has left.</summary>
    public virtual void Hit(short targetCharacter, int Hp, int damage)
    {
    }

    /// <summary>The server says that a character has destroyed or sprung it.</summary>
    public virtual void Destroy(short targetCharacter)
    {
    }

    public virtual void End()
    {
        ExpireTime = null;
        Hide();
    }

    /// <summary>The character of that volume, if it is this client's to move out of a new obstacle.</summary>
    protected static Character? ToPushOut(Collider volume) =>
        Character.On(volume) is { IsLive: true } character && character.IsControlMe() ? character : null;

    /// <summary>Sets a character down, a frame later, on the free ground nearest to a node.</summary>
    protected static IEnumerator<Wait> PushOut(Character character, Node near)
    {
        var areas = Utils.GroundAllowedTo(character);
        yield return Wait.Frame;

        if (FreeGroundNear(near.WorldPosition, character, areas) is { } free)
            character.MoveController.SetForcePosition(free.X, free.Z, character.Node.Yaw);
    }

    protected override void Frame()
    {
        if (ExpireTime < GameConfig.NowTime)
            End();
    }

    // The ground knows neither of obstacles nor of other characters, so the search steps outwards and looks for them.
    static Vector3? FreeGroundNear(Vector3 centre, Character character, int areas)
    {
        var touched = new Collider[MostTouched];
        for (var distance = 0f; distance <= PushOutReach; distance += PushOutStep)
        {
            for (var turn = 0; turn < 360; turn += PushOutTurn)
            {
                var place = centre + Maths.Heading(turn) * distance;
                var count = Physics.Round(place, character.ColliderRadius, Physics.AllLayers, touched);
                if (Ground.Holds(place, areas) && !touched.Take(count).Any(volume => volume.Solid && volume.Node != character.Node))
                    return place;
            }
        }

        return null;
    }
}
