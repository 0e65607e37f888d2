using Brimzel.String.Notification;
using Tolvan;
using TolvanBattle;

/// <summary>Lets an observer, or a player whose hero is out, follow the other heroes with the camera.</summary>
public sealed class SpectatorMode : Component
{
    const float AnswerSeconds = 5;
    const float SideMargin = 56;

    /// <summary>A fallen player may still call to his team: the row of heroes then stands beside those buttons.</summary>
    const float BesideTeamPins = 88;

    public Node uiRoot = null!;
    public Button exitSpectatorModeButton = null!;
    public Node exitKey = null!;
    public Table table = null!;
    public List<SpectatorUserItem> userButtons = [];

    SpectatorUserItem? _selectedUserItem;
    BattleHero? heroBeforeSwitch;
    bool isSwitching;

    /// <summary>The hero who is followed; he is remembered while the panel is hidden.</summary>
    public BattleHero? PrevSelectHero { get; private set; }

    public bool IsShow => uiRoot.Shown;

    /// <summary>There is a battle, and its spectator's panel is up.</summary>
    public static bool IsWatching => GameSceneUIController.Instance?.battleWindow?.spectatorMode?.IsShow == true;

    static HeroManager Heroes => HeroManager.Instance;

    static HeroCameraController? Rig => HeroCameraController.Current;

    static BattleNetManager Net => BattleNetManager.Instance;

    static BattleModel Battle => ModelCenter.Battle;

    public void ShowSpectatorMode()
    {
        // After a return the server has to be asked anew, even for the hero who was followed until then.
        var followed = PrevSelectHero is { IsLive: true } hero ? hero : null;
        PrevSelectHero = null;
        try
        {
            Rig?.ResetFov();
            if (Battle.IsObserverUser)
                OpenForObserver();
            else if (Battle.MatchType == eBattleMatchType.BattleRoyal)
                OpenOnKiller(followed);
            else if (Battle.MatchType == eBattleMatchType.TeamBattleRoyal)
                OpenOnTeam(followed);
        }
        catch (Exception failure)
        {
            Log.Error($"The spectator's view did not open: {failure}");
            ExitSpectatorMode(isCameraTargetNull: true);
        }
    }

    /// <summary>Takes the buttons that the table holds, for whoever sets up its scene.</summary>
    public void SetUserButtonList() => userButtons = table.Node.All<SpectatorUserItem>();

    public void ExitSpectatorMode(bool isCameraTargetNull)
    {
        EndSwitch();
        uiRoot.Active = false;
        if (isCameraTargetNull)
            Rig?.SetTarget(null);
    }

    /// <summary>Asks the server for another hero's view, and covers the screen until it answers.</summary>
    public void SendTarget(short index)
    {
        if (PrevSelectHero?.Index == index || !Net.CheckTcpSendableState())
            return;

        if (!isSwitching)
        {
            (isSwitching, heroBeforeSwitch) = (true, Rig?.Target);
            DialogManager.Instance.FadeIn();
            Rig?.SetTarget(null);
        }

        Cancel(EndSwitch);
        After(AnswerSeconds, EndSwitch, realTime: true);
        Net.BeginWaiting();
        Net.SendObserveHero(index);
    }

    /// <summary>Follows the first living hero of the row, or closes when there is none.</summary>
    public void SendActiveTarget()
    {
        if (userButtons.Find(static button => button.Node.Active && button.Target is { IsLive: true }) is { } first)
            OnClick(first);
        else
            ExitSpectatorMode(isCameraTargetNull: true);
    }

    public void OnClick(SpectatorUserItem item)
    {
        if (item.Target is { IsLive: true } hero)
            SendTarget(hero.Index);
    }

    public void ObserveHero(ObserveHeroA answer)
    {
        EndSwitch();
        if (answer is { Result: Result.OK, SyncInfoHero: { } place }
            && Heroes.FindHero(answer.ObserveHeroIndex) is { IsLive: true } hero)
        {
            RecvSetTarget(hero, place);
        }
        else if (IsShow)
        {
            SendActiveTarget();
        }
    }

    public void UpdatePlayItemInfo(List<HeroObservePlayItem>? itemInfos) => _selectedUserItem?.UpdatePlayItemInfo(itemInfos);

    /// <summary>
    /// While his team still fights a player has no reward yet: the server settles it when he asks to leave, for the lowest open place.
    /// </summary>
    public void OnClickExitSpectatorModeButton()
    {
        if (Heroes.MyHero != null && Battle.BattleReward == null)
            Popups.Confirm(GameTextTag.battle_leave_team, Leave);
        else
            Leave();
    }

    protected override void OnCreate() => NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, DeadHero);

    protected override void LateFrame()
    {
        if (IsShow)
            table.Node.Scale = new Vector3(MathF.Min(1, (Ui.Size.X - (2 * SideMargin)) / table.Width));
    }

    void Leave()
    {
        if (!IsAlive)
            return;

        // The reward may have come while he was asked.
        if (Heroes.MyHero != null && Battle.BattleReward != null)
            GameSceneManager.Instance.End();
        else
            Net.SendBattleLeaveQ();
    }

    void OpenForObserver()
    {
        var heroes = Heroes.OtherHeros.Values.ToList();
        var firstTeam = MatchInfo.IsTeamMatch ? heroes.FindAll(hero => hero.IsMyTeam(heroes[0])) : heroes;
        InitButtons(firstTeam, heroes.Except(firstTeam));
        if (Rig?.Target is { } named)
            SetTarget(named, isResetZone: false);
    }

    void OpenOnKiller(BattleHero? followed)
    {
        if (Heroes.GetCurrentLiveHeroCount() < 1)
        {
            ExitSpectatorMode(isCameraTargetNull: true);
            return;
        }

        InitButtons([.. Heroes.OtherHeros.Values], []);
        if (followed is null)
            FollowKillerOf(Heroes.MyHero);
        else
            SendTarget(followed.Index);
    }

    void OpenOnTeam(BattleHero? followed)
    {
        var mates = Heroes.OtherHeros.Values.Where(hero => Heroes.IsMyTeam(hero)).ToList();
        if (!BattleWindow.IsMyTeamAlive || mates.Count == 0)
        {
            ExitSpectatorMode(isCameraTargetNull: true);
            return;
        }

        InitButtons(mates, []);
        table.Node.Parent!.Position = new Vector3(BesideTeamPins, 0, 0);
        SendTarget((followed ?? mates[0]).Index);
    }

    void InitButtons(List<BattleHero> firstTeam, IEnumerable<BattleHero> others)
    {
        List<BattleHero> heroes = [.. firstTeam, .. others];
        foreach (var hero in heroes)
            hero.HpUI?.staminaBar?.Node.Active = true;

        uiRoot.Active = true;
        foreach (var (slot, button) in userButtons.Index())
        {
            button.Node.Active = slot < heroes.Count;
            button.SetTarget(heroes.ElementAtOrDefault(slot), isRedTeam: slot >= firstTeam.Count);
        }

        table.Reposition();
    }

    void FollowKillerOf(BattleHero? victim)
    {
        if (victim is { KillingHeroSlot: >= 0 } && Heroes.FindHero(victim.KillingHeroSlot) is { IsLive: true } killer)
            SendTarget(killer.Index);
        else
            SendActiveTarget();
    }

    /// <summary>Lifts hold and cover, and gives the camera back to whom it followed, however the wait has ended.</summary>
    void EndSwitch()
    {
        if (!isSwitching)
            return;

        isSwitching = false;
        Cancel(EndSwitch);
        Net.EndWaiting();
        DialogManager.Instance.FadeOut();
        Rig?.SetTarget(heroBeforeSwitch);
    }

    void RecvSetTarget(BattleHero hero, SyncInfoHero place)
    {
        hero.MoveController.SetForcePosition(place.PosX, place.PosZ, place.AngleY);
        SetTarget(hero, isResetZone: true);
        if (Heroes.GetCurrentLiveHeroCount() == 1)
            ExitSpectatorMode(isCameraTargetNull: false);
    }

    void SetTarget(BattleHero hero, bool isResetZone)
    {
        if (PrevSelectHero?.Index == hero.Index)
            return;

        PrevSelectHero = hero;
        Rig?.SetTarget(hero);

        // After the camera: a zone takes along everybody in it but the hero whom the camera follows.
        if (isResetZone)
            DungeonComponentManager.Instance.ResetZone();

        MinimapUI.Shown?.Initialize();
        MinimapUI.Shown?.SetTarget(hero);

        _selectedUserItem = userButtons.Find(button => button.Target?.Index == hero.Index);
        foreach (var button in userButtons)
            button.SelectHero(button == _selectedUserItem);

        table.Reposition();
    }

    void DeadHero()
    {
        if (!IsShow)
            return;

        foreach (var button in userButtons)
            button.UpdateUI();

        if (Battle.MatchType == eBattleMatchType.BattleRoyal)
            GoOnInRoyal();
        else if (Battle.MatchType == eBattleMatchType.TeamBattleRoyal && Heroes.MyHero != null)
            GoOnInTeam();
    }

    void GoOnInRoyal()
    {
        var living = Heroes.GetCurrentLiveHeroCount();
        if (living == 0)
            ExitSpectatorMode(isCameraTargetNull: true);
        else if (PrevSelectHero is { IsDead: true })
            FollowKillerOf(PrevSelectHero);
        else if (PrevSelectHero != null && living == 1)
            ExitSpectatorMode(isCameraTargetNull: false);
    }

    void GoOnInTeam()
    {
        if (!BattleWindow.IsMyTeamAlive)
            ExitSpectatorMode(isCameraTargetNull: true);
        else if (PrevSelectHero is { IsDead: true })
            SendActiveTarget();
    }
}
