using Brimzel.Design;
using Character = Brimzel.Character.Character;

/// <summary>What a skill throws: it flies straight on until its time is over or the server ends it.</summary>
public class ProjectileObject : DungeonComponentBase
{
    List<ParticleSystemColorChange>? praticleColorChanges;

    /// <summary>How many more targets it can hit.</summary>
    public int HpCnt { get; set; }

    public float HitRadius { get; set; }

    public DateTime? ExpireTime { get; set; }

    public Character? Owner { get; set; }

    public HitReference? HitRefData { get; set; }

    /// <summary>In metres a second.</summary>
    protected float Speed { get; set; }

    public override eType GetObjType() => eType.Projectile;

    public virtual void Set(Character? owner, Projectile data, DateTime expireTime, int hpCnt)
    {
        Owner = owner;
        Speed = data.Speed;
        HitRadius = data.DestroyHitRadius;
        ExpireTime = expireTime;
        HpCnt = hpCnt;
        HitRefData = HitReferenceData.Instance.GetData(data.HitReference);
        ChangeColor();
    }

    public void ChangeColor()
    {
        foreach (var part in praticleColorChanges ??= ParticleSystemColorChange.Below(Node))
            part.ChangeColor(HeroManager.Instance.IsMyTeam(Owner));
    }

    /// <summary>Looks for its coloured parts anew.</summary>
    public void Excute() => praticleColorChanges = ParticleSystemColorChange.Below(Node);

    public virtual void Move() => Node.WorldPosition += Node.Forward * Speed * Time.Delta;

    /// <summary>It has flown its whole way, and is about to end.</summary>
    public virtual void ExpireTimeOut()
    {
    }

    public virtual void End()
    {
        ExpireTime = null;
        Hide();
    }

    // A battle server finds the hits itself.
    protected override void OnShow() => Node.Get<Collider>()?.Enabled = BattleNetManager.Instance.IsSingleServer;

    protected override void Frame()
    {
        if (ExpireTime is null || ExpireTime >= GameConfig.NowTime)
            return;

        ExpireTimeOut();

        // The answer to its last strike may have ended it already.
        if (ExpireTime is not null)
            End();
    }

    protected override void LateFrame() => Move();
}
