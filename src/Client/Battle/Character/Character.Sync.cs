using Tolvan;

namespace Brimzel.Character;

public abstract partial class Character
{
    readonly SyncInfoPos _syncInfoPos = new();

    /// <summary>It goes where its driver on another client says.</summary>
    bool FollowsMessages => IsLive && !IsControlMe();

    /// <summary>Where it is now. The record is reused: whoever keeps it copies it.</summary>
    public SyncInfoPos GetSyncInfoPos()
    {
        var velocity = characterType == eCharacterType.Hero ? MoveController.Velocity : Vector3.Zero;
        return FillSyncInfoPos(Node.WorldPosition, Node.Yaw, velocity, GameConfig.NowTime);
    }

    public void ResetSyncInfoPos() => FillSyncInfoPos(Vector3.Zero, 0, Vector3.Zero, default);

    public void RecvPosSync(SyncInfoPos info) =>
        RecvPosSync(info.PosX, info.PosZ, info.AngleY, info.VelocityX, info.VelocityZ, info.SyncTime);

    public void RecvPosSync(float posX, float posZ, float angleY, float velocityX, float velocityZ, DateTime? syncTime)
    {
        if (FollowsMessages)
            MoveController.SetNetPosSync(posX, posZ, angleY, velocityX, velocityZ, syncTime);
    }

    /// <summary>Takes the target and the place that came with a state; hero and monster then enter that state.</summary>
    public virtual void RecvBStateSync(SyncInfoBState info)
    {
        if (!FollowsMessages)
            return;

        if (info.TargetIdx > 0)
            SyncInfoTarget = HeroManager.Instance.FindCharacter(info.TargetIdx);

        RecvPosSync(info);
        if (IsDontSyncMove((eBehaviourState)info.BehaviourState))
            MoveController.SetForcePosition(info.PosX, info.PosZ, info.AngleY);
    }

    public abstract void RecvAStateSync(short animationState);

    /// <summary>
    /// Whether received positions are passed over in that state. The rare sword's whirl is steered, so it is followed.
    /// </summary>
    public bool IsDontSyncMove(eBehaviourState state) =>
        state.MovesByItself && !(state == eBehaviourState.SpecialSkill1 && Wields(eWeaponCategory.Sword, eEquipmentRarity.Rare));

    SyncInfoPos FillSyncInfoPos(Vector3 position, float yaw, Vector3 velocity, DateTime time)
    {
        (_syncInfoPos.PosX, _syncInfoPos.PosZ) = (position.X, position.Z);
        (_syncInfoPos.VelocityX, _syncInfoPos.VelocityZ) = (velocity.X, velocity.Z);
        _syncInfoPos.AngleY = yaw;
        _syncInfoPos.SyncTime = time;
        return _syncInfoPos;
    }
}
