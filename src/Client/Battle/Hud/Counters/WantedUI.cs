/// <summary>The poster of the wanted hero: who it is, the bounty, and the time left to earn it.</summary>
public sealed class WantedUI : Component
{
    const float OpenDelay = 0.3f;
    const float DeleteTime = 1;

    public Node baseUI = null!;
    public UserIconInfo userIconInfo = null!;
    public Label nickName = null!;
    public Label creditValue = null!;
    public Label timeLabel = null!;
    public Node openEffect = null!;
    public Node alarmEffect = null!;
    public Node deleteEffect = null!;
    public Node arrestEffectImage = null!;
    public Tween arrestMove = null!;

    static GameSceneManager Scene => GameSceneManager.Instance;

    public void ChangeWantedState(eWantedState state)
    {
        // A stage that is cut short never reaches its own end, so what it switched on is put out
        // here. The opening effect has no other end at all.
        openEffect.Active = false;
        deleteEffect.Active = false;

        switch (state)
        {
            case eWantedState.Open:
                Play(OpenEffect());
                break;
            case eWantedState.Arrest:
                Play(ArrestEffect());
                break;
            case eWantedState.Delete:
                Play(DeleteEffect());
                break;
            // The alarm is no stage of its own: it bypasses Play, so the clock that Open started
            // goes on ticking.
            case eWantedState.EndTimeAlarm:
                alarmEffect.Active = true;
                break;
        }
    }

    /// <summary>For a hunt that was already on when the player heard of it.</summary>
    public void SetOpened(bool isAlarm)
    {
        // A closing stage still under way would otherwise hide the poster a moment after it is
        // opened here.
        StopRoutines();
        SetWantedInfo();
        Open();
        alarmEffect.Active = isAlarm;
    }

    public void SetWantedInfo()
    {
        // Needs both the hero and the hunt; if either is missing, the poster keeps its former
        // content.
        if (Scene is not { WantedHero.HeroInfo: { } hero, WantedInfo: { } hunt })
            return;

        userIconInfo.Set(hero);
        nickName.Text = hero.Nickname;
        creditValue.Text = hunt.WantedCredit.ToString("n0");
        UpdateTime();
    }

    public void UpdateTime()
    {
        if (Scene.WantedInfo is { } hunt)
            timeLabel.Text = MatchClock.Format(hunt.WantedEndTime - GameConfig.NowTime);
    }

    /// <summary>What the hunt came to while the screen's corner was away.</summary>
    protected override void OnShow()
    {
        // The state is a set of flags: None hides the poster, anything else opens it without sound
        // or delay, and the Alarm bit adds the alarm.
        if (Scene is not { WantedTimeState: not eWantedTimeState.None and var turns })
            baseUI.Active = false;
        else
            SetOpened((turns & eWantedTimeState.Alarm) != 0);
    }

    /// <summary>Each stage of the hunt ends the one before it, and the clock.</summary>
    void Play(IEnumerator<Wait> stage)
    {
        Cancel();
        Run(stage, nameof(Play));
    }

    void Open()
    {
        arrestEffectImage.Active = false;
        baseUI.Active = true;
        // Ends a clock that is already running, so that reopening never leaves two of them.
        // SetWantedInfo has written the time before, which covers the second until the first tick.
        Cancel();
        Every(1, 1, UpdateTime);
    }

    IEnumerator<Wait> OpenEffect()
    {
        UiSound.Play(eSound.UI10);
        // Filled in while the poster is still waiting to open, so it never appears with the last
        // hunt's hero.
        SetWantedInfo();
        alarmEffect.Active = false;
        openEffect.Active = true;
        yield return Wait.Seconds(OpenDelay);

        GameSceneManager.PlayVoice(eSound.V_Wanted, isPref: true);
        Open();
    }

    IEnumerator<Wait> ArrestEffect()
    {
        UiSound.Play(eSound.UI11);
        arrestEffectImage.Restart();
        yield return Wait.Seconds(arrestMove.Duration);
        // An arrest ends as a deletion does, and so hides the poster one second after the image
        // has finished its move.
        yield return Wait.For(DeleteEffect());
    }

    IEnumerator<Wait> DeleteEffect()
    {
        alarmEffect.Active = false;
        deleteEffect.Active = true;
        yield return Wait.Seconds(DeleteTime);
        baseUI.Active = false;
    }
}
