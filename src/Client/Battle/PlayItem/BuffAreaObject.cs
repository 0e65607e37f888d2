using Tolvan;

namespace Brimzel.PlayItem;

/// <summary>The picture of an area that an item has left on the ground. What it does to hit points is the server's affair.</summary>
public abstract class BuffAreaObject : DungeonComponentBase
{
    public Node loopEffect = null!;
    public EffectSystem? endedEffect;

    public DateTime? ExpireTime { get; private set; }
    public eAreaBuffType AreaBuffType { get; private set; }
    public bool isPlaying { get; private set; }

    public override eType GetObjType() => eType.BuffArea;

    /// <summary>Readies it, before it is shown, for the item that left it and its user's team.</summary>
    public abstract void Prepare(Design.PlayItem item, sbyte ownerTeam);

    public void Set(eAreaBuffType type, DateTime expireTime)
    {
        loopEffect.Active = true;
        endedEffect?.Node.Active = false;
        (isPlaying, AreaBuffType, ExpireTime) = (true, type, expireTime);
    }

    public virtual void End()
    {
        (isPlaying, ExpireTime) = (false, null);
        loopEffect.Active = false;
        if (endedEffect is null)
            Hide();
        else
            endedEffect.Show(Hide);
    }

    protected override void Frame()
    {
        if (ExpireTime < GameConfig.NowTime)
            End();
    }
}
