/*
 * Runs the lobby page on which a battle mode is picked from a row of cards that snaps to the
 * centre. OnCreate has to come first: it settles which cards are visible, gathers those into
 * _sectionList and subscribes to their clicks. StartProcess then lays them out and jumps to the
 * card of the last mode. A tap goes through Go, which moves an off-centre card to the middle or
 * passes the mode of a centred one to OnClickSelectBattle. The snap list reports back through
 * ShowCentre and OnCenter, and of these OnCenter alone changes the static current.
 */
using TolvanGame;

/// <summary>The mode page: a row of cards, of which a tap on the centred one leads into battle.</summary>
public sealed partial class BattleRoomWindow : LobbyPage
{
    /// <summary>
    /// Bounds of the random number that RequestBattleCurrent adds to the reported battles, so that
    /// the normal card shows a few even when the server reports none.
    /// </summary>
    const int FAKE_BATTLECOUNT_MIN = 3;
    const int FAKE_BATTLECOUNT_MAX = 5;

    public RankModeElement rankModeElement = null!;
    public NormalModeElement normalModeElement = null!;
    public TeamModeElement teamModeElement = null!;
    public BattleModeElement friendlyElement = null!;
    public BattleModeElement developmentModeElement = null!;
    public ChallengeModeElement challengeModeElement = null!;
    public ArenaModeElement arenaModeElement = null!;
    public SnapList centerOnChild = null!;
    public Grid sectionGrid = null!;
    public Button nextButton = null!;
    public Button prevButton = null!;
    public Label serverName = null!;
    public CheckDroneBatteryPopup checkDroneBatteryPopup = null!;
    public TeamMapInfoPopup teamMapInfoPopup = null!;
    public ChallengeModeInfoWindow challengeModeWindow = null!;

    /// <summary>
    /// Filled in OnCreate with the cards active at that moment; a card activated later has no click
    /// handler here and no part in the arrow logic. ShowCentre reads the first and last entry, so
    /// the list must not be empty.
    /// </summary>
    List<BattleModeElement> _sectionList = [];

    /// <summary>
    /// The static current outlives the page, so without this hook the mode chosen before a game
    /// reset would still be set after it.
    /// </summary>
    static BattleRoomWindow() => Game.OnReset(() => current = eBattleSelect.None);

    /// <summary>The mode whose card came to rest in the centre last.</summary>
    public static eBattleSelect current { get; private set; } = eBattleSelect.None;

    static PlayerModel Player => ModelCenter.Player;

    /// <summary>The match server has queued the player, who may have asked from any page of the lobby.</summary>
    public static void OnRoomEnter()
    {
        // With a battle-ready prompt already up nothing is opened, so a repeated message does not
        // stack a second one.
        if (LobbySceneUIController.Instance is { ShownBattleReady: null } lobby)
            lobby.commonWindow.OpenBattleReady(BattleReady.eReadyType.MatchWait);
    }

    public override void StartProcess()
    {
        sectionGrid.Reposition();
        // Each card starts from 0; RequestBattleCurrent later puts a figure on the normal card
        // alone.
        _sectionList.ForEach(element => element.UpdatePlayingCountUI(0));
        ResetSectionPosition();
        SetSelectServer();
        Listen(Option.Instance.changeOption, SetSelectServer);
        ListenToFriendRooms();
    }

    /// <summary>A player on the way into the very first battle has no page to go back to.</summary>
    public override bool BackPress()
    {
        if (!base.BackPress())
            return false;

        if (!ModelCenter.Battle.IsFirstTourDue)
            return true;

        // The page stays while the question is open, hence the false below; the game quits only on
        // a yes.
        Popups.Confirm(GameTextManager.GetText(GameTextTag.close_game_1), Device.Current.Quit);
        return false;
    }

    public void QuickBattle() => QuickEnter(normalModeElement);

    public void QuickEnterArena() => QuickEnter(arenaModeElement);

    /// <summary>
    /// Unlike QuickBattle this only brings the card to the centre and enters nothing.
    /// </summary>
    public void QuickBattle_RankMode() => centerOnChild.CenterOn(rankModeElement.Node);

    public void OnClickStep(int places) => centerOnChild.Step(places);

    public void OnClickServerInfo() => Lobby.OpenServerPopup();

    public void OnClickEnterTeamRoom()
    {
        teamModeElement.TakeCentre();
        AskBefore(OpenTeamPlayEnterRoomPopup);
    }

    /// <summary>
    /// The callback gets true once the new count is on the card, and false when the request fails,
    /// in which case the card keeps its former count.
    /// </summary>
    public void RequestBattleCurrent(Action<bool>? onFinished) => this.Send(new BattleCurrentReq(), answer =>
    {
        var own = ModelCenter.League.MyLeagueTwoData?.MatchingGroupBattleModeIndex;
        // Adds up the entries that share the mode of the player's own league group. With entries
        // of 10 and 7 and a random 4 the card shows 21; a missing list leaves null, which counts
        // as 0 below.
        var running = answer.BattleModeCurrentInfos?.Where(mode => mode.BattleModeId == own).Sum(mode => mode.BattleCount);
        normalModeElement.UpdatePlayingCountUI(Rand.Range(FAKE_BATTLECOUNT_MIN, FAKE_BATTLECOUNT_MAX) + (running ?? 0));
        onFinished?.Invoke(true);
    }, () => onFinished?.Invoke(false));

    protected override void OnCreate()
    {
        // Visibility is settled before the cards are gathered, because FindAll keeps just the
        // active ones: the development card is left out, and the team card gets in only while its
        // mode is open.
        teamModeElement.Node.Active = ModelCenter.League.IsOpenTeamMode();
        developmentModeElement.Node.Active = false;
        _sectionList = sectionGrid.Node.All<BattleModeElement>().FindAll(element => element.Node.Active);
        foreach (var element in _sectionList)
            element.OnClickEvent.Add(() => Go(element));

        normalModeElement.OnClickMapInfoBtn.Add(() => Lobby.OpenMapInfoPopup());
        teamModeElement.OnClickMapInfoBtn.Add(() => teamMapInfoPopup.Open(null, this));
        challengeModeElement.onClickInfoButton.Add(() => challengeModeWindow.Open(null, this));
        centerOnChild.Centring.Add(ShowCentre);
        centerOnChild.Centred.Add(OnCenter);
        CheckNotifyChallegeMode();
        ListenForLife(Ui.Resized, _ => MakeSpaceForHero());
        // The signal reports later changes of size, so the present size needs this one direct
        // call.
        MakeSpaceForHero();
    }

    static void CheckNotifyChallegeMode()
    {
        if (ModelCenter.Etc.IsNotifyOpenChallengeMode || ModelCenter.League.League != eLeague.Bigenner
            || !Player.IsFinishedMapTutorial())
        {
            return;
        }

        // Set before the message opens, so that the next check returns early and the news is not
        // repeated.
        ModelCenter.Etc.IsNotifyOpenChallengeMode = true;
        Popups.Outcome(GameTextTag.gamemode_challege_info, isGood: true);
    }

    void SetSelectServer()
    {
        var chosen = Option.Instance.ServerLocation;
        serverName.Text = GameTextManager.GetOptional(chosen?.NameKey);
        // Without a chosen server the whole row around the label is hidden, not just its text.
        serverName.Node.Parent!.Active = chosen != null;
        serverName.Node.Parent.Deaf = !Lobby.Links.Has(LobbyTarget.Server);
    }

    /// <summary>After the cards' own show steps, which decide whether they are available.</summary>
    void ResetSectionPosition() => After(0, () =>
    {
        var last = _sectionList.Find(element => element.battleSelect == Player.lastSelectBattle);
        // Rank and arena cards are returned to even when locked, the others only when available. A
        // last mode without an active card gives null, which fails the pattern and leads to the
        // normal card.
        var start = last is { IsAvailable: true } or RankModeElement or ArenaModeElement ? last : normalModeElement;
        centerOnChild.JumpTo(start.Node);
        // Called directly, so that current and the arrows are right without relying on the jump to
        // raise Centred.
        OnCenter(start.Node);
    });

    void OnCenter(Node card)
    {
        // A node that carries no mode card leaves current as it was.
        current = card.Get<BattleModeElement>()?.battleSelect ?? current;
        ShowCentre(card);
    }

    void ShowCentre(Node card)
    {
        _sectionList.ForEach(element => element.SetCentred(element.Node == card));
        // On the first card the back arrow goes, on the last the forward one; with a single card
        // both do.
        prevButton.Node.Active = card != _sectionList[0].Node;
        nextButton.Node.Active = card != _sectionList[^1].Node;
    }

    void QuickEnter(BattleModeElement element)
    {
        // Enters directly instead of through Go, which would stop after centring a card that is
        // not yet in the middle. A locked card is still centred, but without a toast.
        centerOnChild.CenterOn(element.Node);
        if (element.IsAvailable)
            OnClickSelectBattle(element.battleSelect);
    }

    /// <summary>A challenge is chosen before its conditions are asked, so that the page opens on it again.</summary>
    void Go(BattleModeElement element)
    {
        // When nothing is centred, Current is null and the tap counts as one on the centred card.
        if (centerOnChild.Current is { } centred && centred != element.Node)
        {
            // The second click would fall on the card that moves in under it.
            Ui.EndDoubleClick();
            centerOnChild.CenterOn(element.Node);
            return;
        }

        // A challenge card passes even when unavailable, so its refusal is not toasted here. A
        // locked rank card opens the ranking if it leads there and the lobby has that link; the
        // rest say why they refuse.
        if (element.IsAvailable || element is ChallengeModeElement)
            OnClickSelectBattle(element.battleSelect);
        else if (element is RankModeElement { LeadsToRanking: true } && Lobby.Links.Has(LobbyTarget.Ranking))
            Lobby.OpenRankingPopupWindow();
        else
            Popups.Toast(element.Refusal);
    }
}
