using Brimzel.Character;
using Server;
using Tolvan;

namespace Staging;

/// <summary>Opens every screen that the lobby leads to, with a rich player, and leaves it again as a player does.</summary>
/// <remarks>
/// A new screen is visited as soon as <see cref="LobbyLinks"/> has its row. If it needs more, it says so in
/// <see cref="Special"/>.
/// </remarks>
public sealed class LobbyVisits
{
    const byte RichLeague = 10;
    const byte RichLevel = 30;
    const int Battles = 40;
    const int Plenty = 100_000;
    const int Mails = 120;

    static readonly Dictionary<LobbyTarget, Needs> Special = new()
    {
        [LobbyTarget.BattleReady] = new() { StartsBattle = true },
        [LobbyTarget.Banner] = new()
        {
            Begin = _ => ConfigManager.Instance.BannerPopupInfos =
                [new(1, "", "", "", PlainServer.OfPictures.Address, 1, eBannerGoToType.Menu, "Shop")],
            Arguments = () => [0],
        },
        [LobbyTarget.Chatting] = new() { Begin = _ => FillChat() },

        // A new season explains itself first, in a popup that would lie over the track.
        [LobbyTarget.BattleStarEvent] = new() { Begin = _ => ModelCenter.Player.BattleStarEventInfo!.SetNewPopup() },
        [LobbyTarget.DroneGift] = new() { Begin = TakeGiftBack, Leave = play => play.Tap("takeGiftButton") },
        [LobbyTarget.DroneInfo] = new() { Arguments = () => [DroneData.Instance.Rows[0]] },
        [LobbyTarget.CheckLeague] = new() { Begin = _ => EndSeason() },
        [LobbyTarget.EquipmentUpgrade] = new()
        {
            Arguments = () => [EquipmentUpgradePopup.ePopupMode.Normal, ModelCenter.Player.CurrentHero!.EquippedGear!],
        },
        [LobbyTarget.GearInfo] = new() { Arguments = () => Explaining(hero => hero.EquippedGear) },
        [LobbyTarget.ArmorInfo] = new() { Arguments = () => Explaining(hero => hero.EquippedHead) },
        [LobbyTarget.InviteFriends] = new() { Arguments = () => [eInviteType.TogetherPlay, "12345"] },
        [LobbyTarget.MiniRanking] = new() { Begin = _ => MoveInRanking() },
        [LobbyTarget.PartyRoom] = new()
        {
            Begin = play => Enter(play, () => BattleMatchManager.Instance.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0)),
            Leave = play =>
            {
                Inject.Tap(Key.Escape);
                play.Tap("yesButton");
            },
        },
        [LobbyTarget.Arena] = new()
        {
            Begin = play => Enter(play, () => BattleMatchManager.Instance.CreateArenaRoomConnect(isSingle: true, 0)),
            Leave = play => play.Tap("homeButton"),
        },
        [LobbyTarget.ProvideEquipment] = new() { Leave = play => play.Tap("receiveButton") },
        [LobbyTarget.ProductPromotion] = new() { Arguments = () => [ModelCenter.Product.GetPromotionProduct()] },
        [LobbyTarget.SelectableReward] = new() { Arguments = () => [SelectableRewardData.Instance.Rows[0].Id, 5] },
        [LobbyTarget.WBZ] = new() { Begin = WaitForSaturday, Leave = GoHome },
        [LobbyTarget.UserInfo] = new() { Arguments = () => [ModelCenter.Player.PlayerId] },
    };

    readonly Playthrough play;

    /// <summary>Enters the lobby, makes the player rich, and enters it again.</summary>
    public LobbyVisits(Playthrough play)
    {
        this.play = play;
        play.EnterLobbyAs(Enrich);
    }

    /// <summary>All but those that only a battle opens, or that the lobby does not host.</summary>
    public static IReadOnlyList<LobbyTarget> Targets =>
    [
        .. new LobbyLinks().Rows.Where(row => row.Value.Prefab.Length > 0).Select(row => row.Key)
            .Where(target => target != LobbyTarget.Home && !NeedsOf(target).StartsBattle),
    ];

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    static bool IsAtHome => Lobby is { CurrentPage: LobbyTarget.Home, commonWindow.childrenWindows.Count: 0 }
        && !DialogManager.IsShowIndicator;

    /// <summary>Whether the target fills the lobby. Its class, which is named like its layout, tells.</summary>
    public static bool IsPage(LobbyTarget target)
    {
        var name = Path.GetFileName(new LobbyLinks().Rows[target].Prefab);
        return typeof(LobbyPage).Assembly.GetTypes().Any(type => type.Name == name && type.IsSubclassOf(typeof(LobbyPage)));
    }

    /// <summary>Opens the page or popup and waits until it takes taps.</summary>
    public Window Open(LobbyTarget target)
    {
        var needs = NeedsOf(target);
        needs.Begin(play);
        bool? isOpen = null;
        if (IsPage(target))
            Lobby.Go(target, shown => isOpen = shown, needs.Arguments());
        else
            Lobby.Open(target, shown => isOpen = shown, null, needs.Arguments());

        play.Until(() => isOpen != null && !DialogManager.IsShowIndicator, what: $"{target} to open");
        return Lobby.Links.Find<Window>(target) is { IsShown: true } screen
            ? screen
            : throw new InvalidOperationException($"{target} did not open.");
    }

    /// <summary>Presses Escape once, unless the screen has another way out, and waits for the bare home page.</summary>
    public void Leave(LobbyTarget target)
    {
        // The first Escape only leaves a text box.
        if (Input.IsTyping)
        {
            Inject.Tap(Key.Escape);
            play.Seconds(0.1);
        }

        NeedsOf(target).Leave(play);
        play.Until(() => IsAtHome, seconds: 5, what: $"{target} to leave nothing over the home page");
    }

    static Needs NeedsOf(LobbyTarget target) => Special.GetValueOrDefault(target) ?? new();

    /// <summary>The match server's answer opens the room's page.</summary>
    static void Enter(Playthrough play, Action ask)
    {
        ask();
        play.Until(() => Lobby.CurrentFrameWindow is SearchPage && !DialogManager.IsShowIndicator, what: "the room");
    }

    static object[] Explaining(Func<Hero, EquipmentModel?> item) =>
        [item(ModelCenter.Player.CurrentHero!)!, true, true, ItemInfoPopup.eDefaultView.Right];

    static void TakeGiftBack(Playthrough play)
    {
        var gift = FactorREFData.Instance.data.AllUserGiftEventDroneIndex;
        ModelCenter.Player.DroneList!.Drones!.RemoveAll(drone => drone.Id == gift);
        play.Servers.Accounts.Change(play.PlayerId, player => player.Account.Drones.RemoveAll(drone => drone.Id == gift));
    }

    /// <summary>As if a ranked battle had brought the player from last to first. A device's first such battle shows nothing.</summary>
    static void MoveInRanking()
    {
        var league = ModelCenter.League;
        ModelCenter.Battle.SetMatchMode(eMatchMode.RankingTwo);
        for (var battle = 0; battle < 2; battle++)
        {
            league.SavePrevRankingTwoList();
            league.rankingTwoListRes!.RankingTwoInfoPoints!.Reverse();
            league.SetRankingTwoList(league.rankingTwoListRes);
        }
    }

    static void EndSeason() =>
        ModelCenter.League.SetRankingTwoReward(new() { RankingTwoPrevInfo = new() { League = RichLeague, Rank = 12 } });

    static void WaitForSaturday(Playthrough play)
    {
        play.Skip(TimeSpan.FromDays((DayOfWeek.Saturday - GameConfig.NowTime.DayOfWeek + 7) % 7));
        play.AnswerPopups();
    }

    /// <summary>The new day has its gifts, which wait on the home page.</summary>
    static void GoHome(Playthrough play)
    {
        play.Tap("homeButton");
        play.Seconds(1);
        play.ArriveInLobby();
    }

    static void Enrich(Player player)
    {
        var (account, tables) = (player.Account, player.Tables);
        (player.Info.Lv, player.Info.League, player.Info.HighLeague) = (RichLevel, RichLeague, RichLeague);
        player.Info.BattleCnt = Battles;
        player.CountQuest(eQuestCategory.PlayNormalGame, Battles);
        (account.League.League, account.League.HighLeague) = (RichLeague, RichLeague);
        foreach (var money in (eGoodsType[])[eGoodsType.Gold, eGoodsType.Cash, eGoodsType.XCoin, eGoodsType.DroneBattery])
            player.Credit(money, 0, Plenty);

        foreach (var item in tables.Equipment.Rows)
            player.Credit(eGoodsType.Equip, item.Id, 50);
        foreach (var drone in tables.Drone.Rows)
            player.Credit(eGoodsType.Drone, drone.Id, 1);
        foreach (var skin in tables.Skin.Rows)
            player.Credit(eGoodsType.Skin, skin.Id, 1);
        foreach (var boost in tables.Boost.Rows)
            player.Credit(eGoodsType.Boost, boost.Id, 1);
        for (var mail = 1; mail <= Mails; mail++)
            player.Mail(eMailType.CouponReward, [new GoodsInfo { Type = eGoodsType.Gold, Cnt = mail }]);
        foreach (var robot in tables.Robot.Rows)
            account.Friends[robot.Id] = player.Now;
    }

    static void FillChat()
    {
        for (var line = 1; line <= ChattingServerManager.LOG_MAX_CNT; line++)
        {
            ChattingServerManager.Instance.ReceiveLog(
                ChattingServerManager.CHANNEL_TYPE, string.Concat(Enumerable.Repeat("a long line ", line % 9 + 1)), "Somebody", line);
        }
    }

    /// <summary>How a screen that is not simply opened and left by Escape is reached.</summary>
    sealed record Needs
    {
        public bool StartsBattle { get; init; }

        /// <summary>Brings about the state in which the lobby offers the screen.</summary>
        public Action<Playthrough> Begin { get; init; } = _ => { };

        public Func<object[]> Arguments { get; init; } = () => [];

        public Action<Playthrough> Leave { get; init; } = _ => Inject.Tap(Key.Escape);
    }
}
