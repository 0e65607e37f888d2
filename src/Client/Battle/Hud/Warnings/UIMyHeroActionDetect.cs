using Brimzel.String.Notification;

/// <summary>Warns a player who gives no command, and at last takes them out of the battle.</summary>
public sealed class UIMyHeroActionDetect : Component
{
    public const float WARNING_TIME = 20;
    public const float ERROR_TIME = 10;

    public Node root = null!;

    /// <summary>Null while the check is off. Commands come every frame, so a reset only writes this.</summary>
    float? idleTime;

    public void DetectReset()
    {
        root.Active = false;
        idleTime = 0;
    }

    public void DetectClear()
    {
        root.Active = false;
        idleTime = null;
    }

    protected override void OnStart()
    {
        NotificationCenter.Instance.AddObserver(this, GameMessage.BattleStart, Arm);
        NotificationCenter.Instance.AddObserver(this, GameMessage.RoundStart, Arm);
        NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, DeadHero);
    }

    protected override void Frame()
    {
        // Whoever is down can do nothing but wait for a mate.
        if (idleTime is not null && HeroManager.Instance.MyHero is { IsGroggy: true })
            DetectReset();

        idleTime += Time.Delta;
        if (idleTime is not >= WARNING_TIME)
            return;

        if (HeroManager.Instance.MyHero is not { IsDead: false })
            DetectClear();
        else if (idleTime < WARNING_TIME + ERROR_TIME)
            root.Active = true;
        else
            Error();
    }

    void Arm()
    {
        if (GameManager.Instance.IsBattleMode)
            DetectReset();
    }

    void DeadHero(NotificationCenter.Notification death)
    {
        if (death.bValue)
            DetectClear();
    }

    void Error()
    {
        DetectClear();
        BattleNetManager.Instance.SendActionDetectedTimeOut();
        GameSceneManager.Instance.BattleLeave(isDisconnect: true);
        Popups.Inform(GameTextTag.error_inactive_unconnect, GameManager.Instance.RestartGame);
    }
}
