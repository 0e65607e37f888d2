/*
 * Runs the menu of a battle, with its tabs, the map's name and picture, and the way to give up.
 * OpenReady stores the first tab and must run before StartProcess, which fills the window and,
 * early in a battle, starts a check each second until the exit button unlocks. A click on that
 * button asks for confirmation, and GiveUp then sends the leave request. DeadHero removes the
 * button once the battle is decided, and OnHide stops the check.
 */
using Brimzel.String.Notification;

/// <summary>The popup of a battle with its options and guides, and in a free-for-all the button to give up.</summary>
public sealed class GameOptionWindow : PopupWindow
{
    /// <summary>Seconds of a battle before anyone may give it up.</summary>
    public const int CAN_EXIT_GAME_TIME = 30;

    static readonly Color LockedCaption = new(0.5f, 0.5f, 0.5f);

    public UITabController mainTapController = null!;
    public UITabController? optionSubTabController;
    public UITabController? guideTabController;
    public Picture? mapPicture;
    public Label? mapName;
    public Grid buttons = null!;
    public Button gameExitButton = null!;

    public enum eMainTab_GameRoom
    {
        Option = 0,
        Guide = 1,
    }

    public int currentMainTabIndex { get; private set; }

    public Label gameExitText => gameExitButton.Label!;

    static BattleModel Battle => ModelCenter.Battle;

    /// <summary>
    /// A missing hero counts as not alive, just like a dead one.
    /// </summary>
    static bool IsMyHeroAlive => HeroManager.Instance.MyHero is { IsDead: false };

    static bool IsDecided => !IsMyHeroAlive || HeroManager.Instance.GetCurrentLiveHeroCount() <= 1;

    static double ElapsedSeconds => (GameConfig.NowTime - GameSceneManager.Instance.startServerTime).TotalSeconds;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // Only a whole number in first place is taken as the tab; with no arguments, or another
        // type there, tab 0 opens.
        currentMainTabIndex = args is [int tab, ..] ? tab : 0;
        onFinished?.Invoke(true);
    }

    public override void StartProcess()
    {
        SetTab(currentMainTabIndex);
        // Giving up is offered only to a living hero in a free-for-all, and not in the tutorial's
        // temple.
        gameExitButton.Node.Active = Battle.MatchType == eBattleMatchType.BattleRoyal && IsMyHeroAlive
            && Battle.BattleModeData?.Id != GameConfig.BattleModeId_Tutorial_AncientTemple;
        buttons.Reposition();
        ShowMap();
        CheckExitButtonEanble();
        // The check is needed only while the button is still locked. Opened at 12 seconds, the
        // window counts down the remaining 18.
        if (gameExitButton.Node.Active && !IsDecided && ElapsedSeconds < CAN_EXIT_GAME_TIME)
            Every(0, 1, CheckCanExitGameTime);
    }

    public void SetTab(int mainTab)
    {
        currentMainTabIndex = mainTab;
        mainTapController.SetTab(mainTab);
    }

    public void SetSubTab(int mainTabIndex, bool notify)
    {
        // A change of the main tab puts the sub tabs that are visible back on their first page;
        // hidden or missing ones are passed over.
        foreach (var tabs in (UITabController?[])[optionSubTabController, guideTabController])
        {
            if (tabs is { Node.Active: true })
                tabs.SetTab(0);
        }
    }

    public void OnClickExitButton()
    {
        // Asked again at the click, since the hero may have died after the button was drawn.
        if (IsMyHeroAlive)
            Popups.Confirm(Cost(), GiveUp);
    }

    protected override void OnCreate()
    {
        mainTapController.OnChange += SetSubTab;
        NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, DeadHero);
    }

    protected override void OnHide()
    {
        // A hidden window must not go on checking; StartProcess starts the check anew if it is
        // still needed.
        Cancel(CheckCanExitGameTime);
        SoundManager.Instance?.SetSoundRatio(1);
    }

    /// <summary>What giving up costs in the player's league, as the question words it.</summary>
    static string Cost()
    {
        var league = ModelCenter.League;
        // Among friends, or without a row for the league, the question says that nothing is
        // deducted.
        if (Battle.IsAmongFriends || LeagueTwoData.Instance.GetData((int)league.League) is not { } row)
            return GameTextManager.GetText(GameTextTag.battle_giveup_noneDeduction);

        var stars = row.GiveupBattleStarDeductionAmount;
        if (Battle.MatchMode != eMatchMode.RankingTwo)
        {
            var isPromotion = league.LeagueTwoInfo?.State == Tolvan.eLeagueTwoState.Promotion;
            return GameTextManager.GetText(isPromotion
                ? GameTextTag.battle_giveup_promotion
                : GameTextTag.battle_giveup_deduction, stars);
        }

        // A league ranked by points names two losses, stars and points; otherwise only the stars
        // are named.
        return league.IsRankedByPoints
            ? GameTextManager.GetText(GameTextTag.battle_giveup_royalrumble_category2, stars,
                row.GiveupRoyalRumblePointDeductionAmount)
            : GameTextManager.GetText(GameTextTag.battle_giveup_royalrumble, stars);
    }

    void ShowMap()
    {
        if (MapManager.Instance.CurrentMapData is not { } map)
            return;

        // Picture and name are optional: where one is missing, its assignment is skipped and its
        // right side is not evaluated.
        mapPicture?.Texture = MapPictures.Thumbnail(map);
        mapName?.Text = GameTextManager.GetText(map.MapNameKey);
    }

    void GiveUp()
    {
        // The answer comes later than the question, and this window may be gone by then.
        if (!IsAlive)
            return;

        BattleNetManager.Instance.SendBattleLeaveQ();
        Close();
    }

    void CheckCanExitGameTime()
    {
        // The check ends itself at the limit, but still refreshes once below, and that refresh
        // unlocks the button.
        if (ElapsedSeconds >= CAN_EXIT_GAME_TIME)
            Cancel(CheckCanExitGameTime);

        CheckExitButtonEanble();
    }

    void CheckExitButtonEanble()
    {
        var elapsed = ElapsedSeconds;
        // TogetherSinglePlay has no waiting time, but the hero must be alive there too.
        var isEnabled = IsMyHeroAlive
            && (Battle.BattleModeVariation == eBattleVariation.TogetherSinglePlay || elapsed >= CAN_EXIT_GAME_TIME);
        var caption = GameTextManager.GetText(GameTextTag.option_btn_exit);

        gameExitButton.Usable = isEnabled;
        // Floor makes the count go down in whole seconds: at 12.4 elapsed it shows 30 - 12 = 18.
        // Max holds it at 0 when the button is locked for a dead hero after the limit, say at 45
        // seconds.
        gameExitText.Text = isEnabled ? caption : $"{caption} ({Math.Max(0, CAN_EXIT_GAME_TIME - Math.Floor(elapsed))}s)";
        gameExitText.Color = isEnabled ? Color.White : LockedCaption;
    }

    void DeadHero()
    {
        // While the player lives and at least two heroes are left, a death changes nothing here.
        if (Battle.MatchType != eBattleMatchType.BattleRoyal || !IsDecided)
            return;

        Cancel(CheckCanExitGameTime);
        gameExitButton.Node.Active = false;
        // Closes the gap that the hidden button leaves in the grid.
        buttons.Reposition();
    }
}
