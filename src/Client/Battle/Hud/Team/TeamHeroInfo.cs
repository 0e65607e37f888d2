/// <summary>A team mate's row: health or the time until he is back, his score, and what he calls or shows.</summary>
public sealed class TeamHeroInfo : Component
{
    public UserIconInfo userIconInfo = null!;

    /// <summary>Darkens the portrait of a mate who is down.</summary>
    public Node background = null!;
    public Node speicalSkill = null!;
    public NumberLabel rebirthTime = null!;
    public Bar hp = null!;
    public UIKillDeath killDeathUI = null!;
    public PinNotification pinNotification = null!;
    public TeamEmoticon emoticon = null!;

    public BattleHero? Target { get; private set; }

    static bool IsDeathMatch => ModelCenter.Battle.MatchType == eBattleMatchType.TeamDeathMatch;

    public void Set(BattleHero target)
    {
        Node.Active = true;
        Target = target;
        userIconInfo.Set(target.HeroInfo);
        emoticon.preview.Voice = target.Sex;
        killDeathUI.Show(target, IsDeathMatch
            ? UIKillDeath.eViewFlag.Kill | UIKillDeath.eViewFlag.Death
            : UIKillDeath.eViewFlag.Kill);
        // Draws at once, so that the row does not appear with the values of the mate it held
        // before.
        LateFrame();
    }

    public void Pin(ePinType pinType)
    {
        // Pin and emoticon take turns: each hides the other before it starts, so only the latest
        // call is seen.
        emoticon.Hide();
        pinNotification.UpdateData(pinType);
    }

    public void ShowEmoticon(short emoticonId, eEmoticonType type)
    {
        pinNotification.Hide();
        emoticon.Show(emoticonId, type);
    }

    protected override void LateFrame()
    {
        if (Target is not { IsAlive: true } mate)
            return;

        hp.Value = HudParts.Share(mate.SyncInfo.HitPoint, mate.Stat.HitPointMax);
        speicalSkill.Active = mate.SpecialSkill?.IsSpecialSkillOn == true;
        // A groggy mate counts as down although he lives: his health bar gives way to the darkened
        // portrait and the time.
        ChangeLiveState(mate is { IsLive: true, IsGroggy: false });
        // A death match counts to the rebirth. In other modes a groggy mate's limit is counted,
        // and a dead one gets null, which leaves the time empty.
        SetRebirthTime(IsDeathMatch ? mate.RebirthTime : mate.IsDead ? null : mate.groggyAwakeGage.GroggyAwakeLimitTime);
    }

    void ChangeLiveState(bool live)
    {
        hp.Node.Active = live;
        background.Active = rebirthTime.Node.Active = !live;
    }

    void SetRebirthTime(DateTime? dt)
    {
        // A null time stays null through the whole sum. The cast comes before the addition, so 4.3
        // seconds left give 4 + 1 = 5, and 0.2 give 1. Past the moment, -1.5 still gives 0, while
        // -2 gives -1 and is turned into null below.
        var seconds = (int?)(dt - GameConfig.NowTime)?.TotalSeconds + 1;
        rebirthTime.Value = seconds >= 0 ? seconds : null;
    }
}
