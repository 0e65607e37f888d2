/*
 * Shows and hides the pieces of the battle screen as the match moves on. OnCreate starts from the
 * hidden state and subscribes to the battle's messages; the start and round handlers then switch
 * between HideGameUI and ShowGameUI, while an observer gets ObserverGameUI. ShowGameUI adds the
 * hero's controls to ShowSurroundings, which GoSpectatorMode calls alone for a player who has no
 * use for those controls. ShowScores picks the score display by match type. The match type, heroes
 * and match data are read from shared managers at each use and not kept here.
 */
using Brimzel.String.Notification;
using Notification = NotificationCenter.Notification;

/// <summary>The window of a real battle: it decides which pieces of the screen show for the match type and the hero's fate.</summary>
public sealed partial class BattleWindow : FrameWindow
{
    const int OptionLayer = 22;

    public GameOptionWindow optionWindow = null!;
    public MinimapUI minimapUI = null!;
    public Node topUI = null!;
    public Node topRightUI = null!;
    public Button optionButton = null!;
    public Node optionKey = null!;
    public Node infoButton = null!;
    public Node infoScreen = null!;
    public MapObjDescription mapObjDescription = null!;
    public HeroDistanceUI heroDistanceUI = null!;
    public Table topLeftInfoTable = null!;
    public UITeamPin teamPin = null!;

    public LimitZoneOutWarningUI limitZoneOutWarningUI = null!;
    public KillCountUI killCountUI = null!;
    public UIPing pingUI = null!;
    public NetworkWarnigUI networkWarning = null!;
    public UIEmoticons emoticons = null!;
    public UIMyHeroActionDetect myHeroActionDetect = null!;
    public SeasonQuestUI seasonQuestUI = null!;
    public RebirthCounter rebirthCounter = null!;
    public UIKillDeath killDeathUI = null!;

    public SpectatorMode spectatorMode = null!;
    public TeamHeroBoard teamHeroBoard = null!;
    public TeamDeathMatchScoreBoard teamDeathMatchScoreBoard = null!;
    public RoundMatchScoreBoard roundMathScoreBoard = null!;
    public RoundMatchResult roundMatchResult = null!;

    public UISpecialCreditShopItemSelect specialCreditShop = null!;

    /// <summary>The menu leaves the warning for idle players above it.</summary>
    public override int DepthBelowPopups => minDepth;

    static eBattleMatchType MatchType => ModelCenter.Battle.MatchType;

    static HeroManager Heroes => HeroManager.Instance;

    /// <summary>
    /// May be null when no match data is there, so its readers have to allow for that.
    /// </summary>
    static MatchInfo? Match => GameSceneManager.Instance.MatchInfo;

    static GameSceneUIController Controller => GameSceneUIController.Instance;

    public void BattleEnd()
    {
        roundMatchResult.Hide();
        spectatorMode.ExitSpectatorMode(isCameraTargetNull: true);
        HideGameUI();
        teamDeathMatchScoreBoard.StopTimer();
        // A death routine still in its pause would otherwise bring up its notice, and then the
        // spectator's view, after the battle has ended.
        Stop(nameof(ProcBattleRoyalMyHeroDeath));
    }

    public void ShowInfoScreen(bool show) => infoScreen.Active = show;

    public void OnClickOption() => OpenOptionWindow(null);

    public GameOptionWindow OpenOptionWindow(Action? finished)
    {
        // The window's result is dropped and only the end is reported. The argument 0 opens it on
        // its first main tab.
        optionWindow.Open(_ => finished?.Invoke(), this, args: 0);
        return optionWindow;
    }

    protected override void OnCreate()
    {
        optionWindow.Node.SetLayers(OptionLayer);
        // Keeps these pieces out of sight until BattleStart decides what to show.
        HideGameUI();

        var center = NotificationCenter.Instance;
        center.AddObserver(this, GameMessage.BattleStart, BattleStart);
        center.AddObserver(this, GameMessage.RoundReady, RoundReady);
        center.AddObserver(this, GameMessage.RoundStart, RoundStart);
        center.AddObserver(this, GameMessage.RoundEnd, RoundEnd);
        // The handler stands with the other death logic of this class; it gets the message for the
        // player's hero and for others alike.
        center.AddObserver(this, GameMessage.DeadHero, DeadHero);
    }

    void BattleStart(Notification isReconnect)
    {
        Controller.specialNotificationUI.Intialize(isReconnect.bValue);
        // Clears what an earlier state left behind. Outside battle mode the method stops after
        // this, and the pieces stay hidden.
        HideGameUI();
        if (!GameManager.Instance.IsBattleMode)
            return;

        if (ModelCenter.Battle.IsObserverUser)
            ObserverGameUI();
        else
            ShowGameUI();
    }

    void RoundReady()
    {
        // The messages about rounds matter only to round matches; the other types got their screen
        // from BattleStart.
        if (!MatchInfo.IsRoundMatch)
            return;

        ShowGameUI();
        // The shop stands open between RoundReady and RoundStart, which closes it again.
        specialCreditShop.OpenBuyCreditShop();
    }

    void RoundStart()
    {
        if (!MatchInfo.IsRoundMatch)
            return;

        ShowGameUI();
        specialCreditShop.Close();
    }

    void RoundEnd()
    {
        if (MatchInfo.IsRoundMatch)
            HideGameUI();
    }

    /// <summary>
    /// Leaves topUI, the score boards and the kill displays alone. Code that needs those gone has
    /// to hide them itself, as MyHeroDied does with topUI.
    /// </summary>
    void HideGameUI()
    {
        // Closed through its own method and not just switched off, so the menu can end its work
        // properly.
        if (optionWindow.Node.Shown)
            optionWindow.Close();

        rebirthCounter.Hide();
        teamPin.Hide();
        specialCreditShop.Close();
        topRightUI.Active = false;
        teamHeroBoard.Hide();
        minimapUI.HideUI();
        infoButton.Active = optionButton.Node.Active = false;
        heroDistanceUI.Hide();
        seasonQuestUI.Node.Active = false;
        infoScreen.Active = false;
    }

    void ShowGameUI()
    {
        topUI.Active = true;
        // Set before ShowSurroundings, because ShowScores switches the button off again for a
        // single round match. The other way round it would stay on there.
        infoButton.Active = GameManager.Instance.IsBattleMode;
        Controller.ShowGameUI();
        ShowSurroundings();
    }

    /// <summary>What does not belong to the player's own hero, and stays when he has fallen.</summary>
    void ShowSurroundings()
    {
        ShowMap();
        optionButton.Node.Active = GameManager.Instance.IsBattleMode;
        if (MatchInfo.IsTeamMatch)
        {
            teamHeroBoard.Show();
            teamPin.Show();
        }

        ShowScores();
        // Comes last, since the pieces switched on or off above change which places in the table
        // are taken.
        topLeftInfoTable.Reposition();
    }

    void ShowScores()
    {
        switch (MatchType)
        {
            case eBattleMatchType.TeamDeathMatch:
                teamDeathMatchScoreBoard.Show();
                killCountUI.Hide();
                killDeathUI.Show(Heroes.MyHero, UIKillDeath.eViewFlag.Kill | UIKillDeath.eViewFlag.Death);
                break;

            case eBattleMatchType.SingleRoundMatch:
                roundMathScoreBoard.Show();
                teamDeathMatchScoreBoard.Hide();
                killCountUI.Hide();
                killDeathUI.Hide();
                infoButton.Active = false;
                break;

            // A team round match changes none of these displays; they stay as they were.
            case eBattleMatchType.TeamRoundMatch:
                break;

            default:
                killCountUI.Show();
                killDeathUI.Hide();
                // The "or" belongs to the pattern, so either of the two variations will do, while
                // the season and the quest must both fit as well. Without quest data the
                // comparison with 1 is false and the piece stays hidden.
                seasonQuestUI.Node.Active = BattleRewards.IsSeasonQuestOpen && ModelCenter.SeasonQuest.QuestData?.IsBattle == 1
                    && ModelCenter.Battle.BattleModeVariation is eBattleVariation.BeginnerMode or eBattleVariation.NormalMode;
                break;
        }
    }

    void ObserverGameUI()
    {
        ShowMap();
        // ShowMap has already switched topRightUI on, so GoSpectatorMode takes the surroundings as
        // shown and skips them. That is why the score boards are shown here, and why an observer
        // gets no team board from this path.
        GoSpectatorMode();
        if (MatchType == eBattleMatchType.TeamDeathMatch)
            teamDeathMatchScoreBoard.Show();
        else if (MatchInfo.IsRoundMatch)
            roundMathScoreBoard.Show();
    }

    void ShowMap()
    {
        // This is also the sign by which GoSpectatorMode knows that the surroundings are up.
        topRightUI.Active = true;
        limitZoneOutWarningUI.Intialize();
        // The map is prepared before it is shown.
        minimapUI.Initialize();
        minimapUI.ShowUI();
    }
}
