/// <summary>
/// The circle under a downed hero: a team-mate who stays in it rescues the hero, who otherwise dies when the time is up.
/// </summary>
public sealed class GroggyAwakeGage : Component, IContact
{
    public Renderer radialGage = null!;

    readonly List<BattleHero> _targetList = [];
    BattleHero? _owner;

    /// <summary>When the owner dies unless it is rescued.</summary>
    public DateTime? GroggyAwakeLimitTime { get; set; }

    static Brimzel.Design.FactorREF Factors => FactorREFData.Instance.data;

    public void Set(BattleHero owner) => _owner = owner;

    public void SetRadialGage(float amount) => radialGage.Set(ShaderPropertyToID.Instance.RadialGage, amount);

    /// <summary>The time of an opponent, whose circle does not show here, is forgotten as well.</summary>
    public void PutAway()
    {
        Node.Active = false;
        GroggyAwakeLimitTime = null;
    }

    /// <summary>Asked again and again, since a team-mate may have been busy with somebody else when he came.</summary>
    public void Stay(Collider mine, Collider other)
    {
        if (TeamMateOf(other) is not { IsLive: true, IsGroggy: false, DuringRebirthMyTeamHero: null } rescuer)
            return;

        rescuer.SetMyTeamHeroGroggyAwake(isStart: true, _owner!);
        _targetList.Add(rescuer);
    }

    public void Exit(Collider mine, Collider other)
    {
        if (TeamMateOf(other) is not { } rescuer)
            return;

        rescuer.SetMyTeamHeroGroggyAwake(isStart: false, _owner!);
        _targetList.Remove(rescuer);
        if (rescuer.IsMe)
            SetRadialGage(0);
    }

    protected override void OnShow()
    {
        SetRadialGage(0);
        GroggyAwakeLimitTime ??= GameConfig.NowTime.AddSeconds(Factors.TeamBattleroyalGroggyAwakeWaitTime);
    }

    protected override void OnHide()
    {
        foreach (var rescuer in _targetList)
            rescuer.SetMyTeamHeroGroggyAwake(isStart: false, _owner!);

        _targetList.Clear();
        GroggyAwakeLimitTime = null;
    }

    protected override void LateFrame()
    {
        if (_owner is null)
            return;

        if (HeroManager.Instance.MyHero is { MyTeamHeroGroggyAwakeStartTime: { } begun } own && own.DuringRebirthMyTeamHero == _owner)
            SetRadialGage((float)(GameConfig.NowTime - begun).TotalSeconds / Factors.TeamBattleroyalGroggyAwakeTime);

        if (_owner.IsControlMe() && GroggyAwakeLimitTime <= GameConfig.NowTime)
            _owner.ChangeDeadState(isImmediate: true);
    }

    BattleHero? TeamMateOf(Collider other) =>
        other.Node.Get<BattleHero>() is { } hero && hero != _owner && hero.IsMyTeam(_owner) ? hero : null;
}
