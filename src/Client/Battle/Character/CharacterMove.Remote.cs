namespace Brimzel.Character;

// A character that is driven elsewhere walks one straight stretch at a time, from where it is drawn to where it was last reported.
public partial class CharacterMove
{
    // One that is walking is sent on by one more received step, so that it does not halt between two reports.
    const float SYNC_ADD_MOVE_AMOUNT = 1;
    const float SYNC_ADD_MOVE_TIME = 0.1f;

    const float NearEnough = 0.1f;
    const float ShortestStretch = 0.001f;
    const float SameYaw = 0.001f;

    Vector3 _netStartPos;
    Vector3 _netTargetPos;
    float _netTargetAngle;
    float _netTargetAmoutTime;
    float _netTargetMaxDuration;
    DateTime? _beforeSyncTime;

    /// <summary>Puts it there at once, and keeps it from being drawn back to an earlier report.</summary>
    public void SetForcePosition(float posX, float posZ, float angleY)
    {
        SaveNetPosition(posX, posZ, angleY, isSameStartPos: true);
        Place(_netTargetPos, angleY);
    }

    /// <inheritdoc cref="SetForcePosition(float, float, float)"/>
    public void SetForcePosition(Tolvan.SyncInfoPos place) => SetForcePosition(place.PosX, place.PosZ, place.AngleY);

    public void SaveNetPosition(float posX, float posZ, float angleY, bool isSameStartPos)
    {
        _netTargetPos = new Vector3(posX, 0, posZ);
        _netTargetAngle = angleY;
        if (isSameStartPos)
            _netStartPos = _netTargetPos;
    }

    /// <summary>Takes a reported position, unless a newer one has been taken already.</summary>
    public void SetNetPosSync(float posX, float posZ, float angleY, float velocityX, float velocityZ, DateTime? syncTime)
    {
        if (_beforeSyncTime > syncTime)
            return;

        SaveNetPosition(posX, posZ, angleY, isSameStartPos: false);
        Velocity = new Vector3(velocityX, 0, velocityZ);
        _netStartPos = Node.WorldPosition;
        if (Vector3.Distance(_netStartPos, _netTargetPos) <= NearEnough)
            return;

        var lag = (float?)(syncTime - _beforeSyncTime)?.TotalSeconds - _netTargetAmoutTime;
        _netTargetMaxDuration = MathF.Max(GameConfig.SYNC_DELAY + (lag ?? 0), ShortestStretch);
        _netTargetAmoutTime = 0;
        _beforeSyncTime = syncTime;

        if (_owner.behaviourState == eBehaviourState.Move)
        {
            _netTargetMaxDuration += SYNC_ADD_MOVE_TIME;
            _netTargetPos += (_netTargetPos - _netStartPos) * SYNC_ADD_MOVE_AMOUNT;
        }
    }

    void FollowNetPositions()
    {
        _netTargetAmoutTime = MathF.Min(_netTargetAmoutTime + Time.Step, _netTargetMaxDuration);
        var share = _netTargetMaxDuration == 0 ? 0 : _netTargetAmoutTime / _netTargetMaxDuration;
        Place(Maths.Lerp(_netStartPos, _netTargetPos, share).Flat(), _netTargetAngle);
    }

    void SaveOwnPosition() => SaveNetPosition(Node.WorldPosition.X, Node.WorldPosition.Z, Node.Yaw, isSameStartPos: true);

    void ForgetNetPositions()
    {
        _beforeSyncTime = null;
        _netTargetAmoutTime = _netTargetMaxDuration = 0;
        SaveOwnPosition();
    }

    /// <summary>
    /// Leaves the node untouched when it stands there already, so that nothing that hangs on it is worked out anew.
    /// </summary>
    void Place(Vector3 position, float yaw)
    {
        if (!Maths.Same(Node.WorldPosition, position))
            Node.WorldPosition = position;

        if (MathF.Abs(Maths.DeltaAngle(Node.Yaw, yaw)) > SameYaw)
            Node.Yaw = yaw;
    }
}
