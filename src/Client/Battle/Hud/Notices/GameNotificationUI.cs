/*
 * Sends each notice of a battle down one of three ways. Text puts lines into textQueue, and the
 * ProcessText routine, started by OnShow, hands them in order to the plain line or to the stack of
 * their type. Panels that derive from AppointedNotification mostly get a closure that fills them
 * in when their own queue reaches it. Round, win, death-banner and hit effects use neither queue.
 * An instant text stops ProcessText and restarts it when its time is up, so queued lines wait but
 * are not lost.
 */
using Brimzel.Design;
using Character = Brimzel.Character.Character;

/// <summary>The battle's one notice service: lines of text, the panels of the richer notices, and the banners.</summary>
public sealed class GameNotificationUI : SingletonBehaviour<GameNotificationUI>
{
    /// <summary>Even the lightest blow flashes this strongly.</summary>
    const float LeastHitAlpha = 0.2f;

    /// <summary>A supply of this side helps its taker, and is nobody else's business.</summary>
    const int HelpfulSupply = 1;

    public NotificationTextUI infoNotificationUI = null!;
    public NotificationTextUI warningNotificationUI = null!;
    public NotificationTextUI deathNotificationUI = null!;
    public NotificationTextUI sideNotificationUI = null!;
    public Node normalObject = null!;
    public Label normalText = null!;

    /// <summary>
    /// Each AppointedNotification panel works through its own queue, so a backlog in one does not
    /// hold up another.
    /// </summary>
    public GameFlowNotification gameFlowNotification = null!;
    public DeathNotification deathNotification = null!;
    public SupplyGetNotification supplyGetNotification = null!;
    public StaminaNotification staminaNotification = null!;
    public RelicGetNotification relicGetNotification = null!;
    public KillTeamRewardMonsterNotification killTeamRewardMonsterNotification = null!;
    public TeamMatchKillNotification teamMatchDeathNotification = null!;
    public GameTPOtherHeroGetNotification gameTPOtherHeroGetNotification = null!;

    public RoundFightNotification roundFightNotification = null!;
    public RoundKONotification roundKONotification = null!;
    public Node myDeathNotification = null!;
    public Node winNotification = null!;
    public TeamResultEffect teamResultNotification = null!;
    public Node suddenDeathEffect = null!;
    public FadeTween hitFilter = null!;

    /// <summary>
    /// Emptied only by ProcessText; it goes on filling while an instant text holds that routine.
    /// </summary>
    readonly Queue<NotificationText> textQueue = [];

    /// <summary>Who has won a battle of all against all in which the player has fallen, or only watches.</summary>
    static BattleHero? OtherWinner =>
        ModelCenter.Battle.MatchType == eBattleMatchType.BattleRoyal && HeroManager.Instance.MyHero is not { IsLive: true }
            ? HeroManager.Instance.OtherHeros.Values.FirstOrDefault(static hero => hero.IsLive)
            : null;

    /// <param name="time">How long an instant text stays; a queued one keeps the time of its line.</param>
    /// <param name="instant">It shows at once on the plain line, and the queue waits for it.</param>
    public void Text(string text, float time, eGameNotificationUIType type, bool instant = false)
    {
        if (!instant)
        {
            // The type counts only here; an instant text goes to the plain line whatever its type.
            textQueue.Enqueue(new NotificationText(type, text));
            return;
        }

        // Stopped first, or the routine could overwrite or hide the plain line while the instant
        // text is due to stay.
        Stop(nameof(ProcessText));
        ShowPlainLine(text);
        // Drops the end still pending from an earlier instant text. Otherwise a 3-second text
        // followed 2 seconds later by another would take the second one away after 1 second.
        Cancel();
        After(time, IntantTextEndWait);
    }

    /// <summary>Queues a line below the clock.</summary>
    public void Info(GameTextTag tag, params object[] args) =>
        Text(GameTextManager.GetText(tag, args), 1, eGameNotificationUIType.Info);

    /// <param name="monsterID">The row of a killer who is a monster out of view; else -1.</param>
    public void ShowDeathNotification(BattleHero? deadUser, Character? killer, int monsterID)
    {
        // The team panel is filled at once. The other waits its turn, and its UpdateData reads the
        // kill score and the number of survivors at that moment, not at the time of this call.
        if (ModelCenter.Battle.MatchType == eBattleMatchType.TeamDeathMatch)
            teamMatchDeathNotification.UpdateData(deadUser, killer, monsterID);
        else
            deathNotification.ShowNotification(() => deathNotification.UpdateData(deadUser, killer, monsterID));
    }

    public void ShowGameFlowNotification(string text) =>
        gameFlowNotification.ShowNotification(() => gameFlowNotification.UpdateData(text));

    public void ShowStaminaNotification()
    {
        // A held attack asks at every frame: one notice that waits is enough.
        if (!staminaNotification.IsPlaying && staminaNotification.ActionQueue.Count == 0)
            staminaNotification.ShowNotification(staminaNotification.UpdateData);
    }

    public void ShowSupplyGetNotification(BattleHero? user, SupplySkill supplySkill)
    {
        // The player's own supply is told whatever its side, another hero's only if its Side is
        // not 1. A null user gives no notice.
        if (user != null && (user.IsMe || supplySkill.Side != HelpfulSupply))
            supplyGetNotification.ShowNotification(() => supplyGetNotification.UpdateData(user, supplySkill));
    }

    public void ShowRelicGetNotification(string title, string desc) =>
        relicGetNotification.ShowNotification(() => relicGetNotification.UpdateData(title, desc));

    /// <summary>
    /// Goes ahead of the notices that wait in this panel, but does not cut short the reOpenTime of
    /// the one just shown.
    /// </summary>
    public void ShowKillTeamRewardMonsterNotification(bool isKillMyTeam, short killerCharacterIndex) =>
        killTeamRewardMonsterNotification.ShowForeceFirstNoticiation(() =>
            killTeamRewardMonsterNotification.UpdateData(isKillMyTeam, killerCharacterIndex));

    public void ShowGameTPOtherHeroGetNotification(BattleHero? user, int equipmentId) =>
        gameTPOtherHeroGetNotification.SetTP(user, equipmentId);

    public void ShowRoundFight() => roundFightNotification.Play();

    public void ShowRoundKO() => roundKONotification.Play();

    public void ShowMyDeathNotification()
    {
        UiSound.Play(eSound.UI25);
        myDeathNotification.Active = true;
    }

    public void HideMyDeathNotification() => myDeathNotification.Active = false;

    public void ShowWinNotification()
    {
        UiSound.Play(eSound.UI24);
        // A fallen player who sees another hero win may still have the death banner up.
        HideMyDeathNotification();
        // Without such a winner the label keeps the text it has.
        if (OtherWinner is { } winner)
            winNotification.Find("banner/word")!.Get<Label>()!.SetText(GameTextTag.hud_winner, winner.HeroInfo.Nickname);

        winNotification.Active = true;
        GameSceneManager.PlayVoice(eSound.V_Victory, isPref: true);
        // A missing hero gives null and one who does not pose gives false; both end here, so
        // StopLimitZone and BattleEnd run only when the own hero takes the pose.
        if (HeroManager.Instance.MyHero?.PoseForVictory() != true)
            return;

        GameSceneManager.Instance.LimitZone?.StopLimitZone();
        GameSceneUIController.Instance.BattleEnd();
    }

    public void ShowTeamWinNotification(bool isTimeOut, bool isWin, Action? onEnd) =>
        teamResultNotification.Show(isTimeOut, isWin, onEnd);

    public void HideTeamWinNotification() => teamResultNotification.Hide();

    /// <param name="to">The share of the own hero's health that the blow took.</param>
    public void ShowHitFilter(float to)
    {
        // Needed at each blow, because OnHitFilterFaded switches the node off.
        hitFilter.Node.Active = true;
        // A share of 0.3 flashes at 0.5; a share of 0.9 would give 1.1 and is capped at 1.
        hitFilter.To = MathF.Min(to + LeastHitAlpha, 1);
        hitFilter.Play();
    }

    public void OnHitFilterFaded() => hitFilter.Node.Active = false;

    public void ShowSuddenDeathEffec() => suddenDeathEffect.Active = true;

    /// <summary>
    /// Run under a name so that Text can stop the routine by that name.
    /// </summary>
    protected override void OnShow() => Run(ProcessText(), nameof(ProcessText));

    void IntantTextEndWait()
    {
        // Cleared here because the resumed routine hides the plain line only after it has taken an
        // entry of its own.
        normalObject.Active = false;
        Run(ProcessText(), nameof(ProcessText));
    }

    /// <summary>
    /// Queued and instant texts share this one line, so a new text replaces the one on show.
    /// </summary>
    void ShowPlainLine(string text) => (normalText.Text, normalObject.Active) = (text, true);

    /// <summary>
    /// An entry takes two frame waits, so lines queued together go out on separate passes, in
    /// order. The wait outside the condition lets an empty queue idle; without it the endless loop
    /// would never give control back.
    /// </summary>
    IEnumerator<Wait> ProcessText()
    {
        while (true)
        {
            if (textQueue.TryDequeue(out var entry))
            {
                if (entry.Type == eGameNotificationUIType.Text)
                    ShowPlainLine(entry.Text);
                else
                    StackOf(entry.Type)?.ShowNotification(entry.Text);

                yield return Wait.Frame;
                normalObject.Active = false;
            }

            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Text has no stack because ProcessText handles it before asking. Any other type that gets
    /// null is dropped silently.
    /// </summary>
    NotificationTextUI? StackOf(eGameNotificationUIType type) => type switch
    {
        eGameNotificationUIType.Warning => warningNotificationUI,
        eGameNotificationUIType.Death => deathNotificationUI,
        eGameNotificationUIType.Side => sideNotificationUI,
        eGameNotificationUIType.Info => infoNotificationUI,
        _ => null,
    };

    readonly record struct NotificationText(eGameNotificationUIType Type, string Text);
}
