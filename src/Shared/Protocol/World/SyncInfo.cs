using MessagePack;

namespace Tolvan;

/// <summary>A place on the ground with a heading in degrees.</summary>
[MessagePackObject]
public sealed class InfoPos
{
    [Key(0)] public float PosX;
    [Key(1)] public float PosZ;
    [Key(2)] public float AngleY;
}

/// <summary>
/// Where a character was at an instant. A member of this type carries these six values only, whatever it holds.
/// </summary>
[MessagePackObject]
public class SyncInfoPos
{
    [Key(0)] public float PosX;
    [Key(1)] public float PosZ;

    /// <summary>The heading in degrees, from 0 up to 360.</summary>
    [Key(2)] public float AngleY;

    [Key(3)] public float VelocityX;
    [Key(4)] public float VelocityZ;

    /// <summary>On the server's clock.</summary>
    [Key(5)] public DateTime SyncTime;

    /// <summary>Takes over what the source has in common with this record; the other members keep their values.</summary>
    public virtual void CopyFrom(SyncInfoPos? source)
    {
        if (source is null)
            return;

        PosX = source.PosX;
        PosZ = source.PosZ;
        AngleY = source.AngleY;
        VelocityX = source.VelocityX;
        VelocityZ = source.VelocityZ;
        SyncTime = source.SyncTime;
    }
}

/// <summary>A hero's position with its hit points, stamina and special-skill charge.</summary>
[MessagePackObject]
public sealed class SyncInfoHero : SyncInfoPos
{
    [Key(6)] public float HitPoint;
    [Key(7)] public float Stamina;

    /// <summary>Seconds of charge; each full charge time in it is one stored use.</summary>
    [Key(8)] public float SpecialSkillChargeTime;

    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoHero same)
            return;

        HitPoint = same.HitPoint;
        Stamina = same.Stamina;
        SpecialSkillChargeTime = same.SpecialSkillChargeTime;
    }
}

/// <summary>A monster's position with its hit points.</summary>
[MessagePackObject]
public sealed class SyncInfoMonster : SyncInfoPos
{
    [Key(6)] public float HitPoint;

    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoMonster same)
            return;

        HitPoint = same.HitPoint;
    }
}

/// <summary>A hero's posture.</summary>
public enum eActionState
{
    Normal = 0,
    Combat = 1,
    Guard = 2,
    Groggy = 3,
}

/// <summary>A character's position at the moment its behaviour changes.</summary>
[MessagePackObject]
public sealed class SyncInfoBState : SyncInfoPos
{
    [Key(6)] public short BehaviourState;

    /// <summary>The character that it is after; 0 for none.</summary>
    [Key(7)] public short TargetIdx;

    [Key(8)] public eActionState ActionState;

    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoBState same)
            return;

        BehaviourState = same.BehaviourState;
        TargetIdx = same.TargetIdx;
        ActionState = same.ActionState;
    }
}

/// <summary>One use of a play item: from where, and aimed at what.</summary>
[MessagePackObject]
public sealed class SyncInfoPlayItem : SyncInfoPos
{
    /// <summary>The item's row in the play-item table.</summary>
    [Key(6)] public int PlayItemIndex;

    [Key(7)] public float TargetX;
    [Key(8)] public float TargetZ;
    [Key(9)] public float TargetAngle;

    /// <summary>The targeted character; -1 for none.</summary>
    [Key(10)] public short TargetIdx;

    /// <summary>0 the dash, 1 and 2 the item slots.</summary>
    [Key(11)] public sbyte PlayItemSlot;

    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoPlayItem same)
            return;

        PlayItemIndex = same.PlayItemIndex;
        TargetX = same.TargetX;
        TargetZ = same.TargetZ;
        TargetAngle = same.TargetAngle;
        TargetIdx = same.TargetIdx;
        PlayItemSlot = same.PlayItemSlot;
    }
}

/// <summary>One use or firing of a special skill: from where, and aimed at what.</summary>
[MessagePackObject]
public sealed class SyncInfoSpecialSkill : SyncInfoPos
{
    [Key(6)] public int SpecialSkillId;
    [Key(7)] public float TargetX;
    [Key(8)] public float TargetZ;
    [Key(9)] public float TargetAngle;
    [Key(10)] public short TargetIdx;

    /// <summary>How long the gauge was held.</summary>
    [Key(11)] public float GageTimeSec;

    /// <summary>The combo step that the hero goes on with afterwards; -1 for the normal stance.</summary>
    [Key(12)] public sbyte CombatStanceStateNo;

    /// <summary>Which of the weapon's two special skills, 0 or 1.</summary>
    [Key(13)] public byte SkillNo;

    public override void CopyFrom(SyncInfoPos? source)
    {
        base.CopyFrom(source);
        if (source is not SyncInfoSpecialSkill same)
            return;

        SpecialSkillId = same.SpecialSkillId;
        TargetX = same.TargetX;
        TargetZ = same.TargetZ;
        TargetAngle = same.TargetAngle;
        TargetIdx = same.TargetIdx;
        GageTimeSec = same.GageTimeSec;
        CombatStanceStateNo = same.CombatStanceStateNo;
        SkillNo = same.SkillNo;
    }
}
