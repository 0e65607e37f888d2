/*
 * Stages finished battles one after another and shoots the result screen of each. A case begins a
 * staged battle, ends it with a reward or as a spectator, and may adjust the models afterwards.
 * Shoot then waits for the screen, takes the pictures and goes back to the lobby, where the next
 * case starts. The cases run from plain ranks through promotions and a ranked season to other
 * modes, rooms of friends and spectators.
 */
using Tolvan;

namespace Tour;

/// <summary>Each kind of result, once its reveal has ended.</summary>
sealed class ResultStop : LobbyStop
{
    protected override void Visit()
    {
        // The picture is named after the kind of result that the rank gives among the staged
        // heroes, not after the rank.
        foreach (var (rank, medals) in new[] { (1, 8), (2, 4), (6, 1), (12, 0) })
        {
            StagedResult.End(StagedResult.Begin(), StagedResult.Reward(rank, medals));
            Shoot($"{GameResultUIController.ResultOf(rank, StagedResult.Heroes)}");
        }

        EndSeries(eLeagueTwoState.ResultShow_PromotionSuccess, rank: 1);
        Shoot("promoted");
        EndSeries(eLeagueTwoState.ResultShow_PromotionFail, rank: 9);
        Shoot("not-promoted");
        EndRankedAtTheLimits();
        Shoot("ranked");

        ShootModes();
    }

    void ShootModes()
    {
        // Reward gives a result for the rank, and the prize of the mode is added to it before End
        // receives it. The duel below works the same way.
        var challenge = StagedResult.Reward(2);
        challenge.GMChallengeReward = new GoodsInfo { Type = eGoodsType.Gold, Cnt = 500 };
        StagedResult.End(StagedResult.Begin(), challenge);
        ModelCenter.Battle.SetMatchMode(eMatchMode.Challenge);
        Shoot("challenge");

        var duel = StagedResult.Reward(1);
        duel.ArenaReward = new GoodsInfo { Type = eGoodsType.EventCoin, Id = EventCoinData.Instance.Rows.First().Id, Cnt = 15 };
        StagedResult.End(StagedResult.Begin(eBattleMatchType.SingleRoundMatch), duel);
        Shoot("duel", thenQueue: true);
        StagedResult.End(StagedResult.Begin(eBattleMatchType.TeamDeathMatch), StagedResult.Reward(2));
        Shoot("ranking");
        StagedResult.End(StagedResult.Begin(eBattleMatchType.TeamDeathMatch, GameConfig.BattleModeId_TeamPlay),
            StagedResult.Reward(1));
        Shoot("team", thenOpen: "openButton");

        ShootRooms();

        foreach (var match in new[] { eBattleMatchType.BattleRoyal, eBattleMatchType.TeamDeathMatch })
        {
            StagedResult.EndAsSpectator(StagedResult.Begin(match));
            Shoot($"spectator-{match}");
        }
    }

    /// <summary>Battles among friends, which pay nothing, played and watched.</summary>
    void ShootRooms()
    {
        const int Friends = 5;
        StagedBattle Begin() => StagedResult.Begin(mode: GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple, heroes: Friends);

        StagedResult.End(Begin(), StagedResult.Unpaid(rank: 2, Friends));
        Shoot("room");
        StagedResult.EndAsSpectator(Begin());
        Shoot("room-watched");
        // Six heroes here, one more than in the rooms above, so that they divide evenly into
        // teams. The rank equals their number, which puts the player last.
        StagedResult.End(StagedResult.Begin(eBattleMatchType.TeamDeathMatch, GameConfig.BattleModeId_TogetherTeamPlay, Friends + 1),
            StagedResult.Unpaid(rank: Friends + 1, Friends + 1));
        Shoot("room-teams");
    }

    /// <summary>
    /// Takes one to three pictures of a result and ends in the lobby. With `thenQueue`, `duel` also
    /// gives `duel-queue`; with `thenOpen`, `team` also gives `team-scores`. The extras come after
    /// the main picture because they change what is on the screen.
    /// </summary>
    void Shoot(string name, string? thenOpen = null, bool thenQueue = false)
    {
        // The close button marks the end of the reveal; before it shows, the result would be
        // caught half revealed.
        play.Until(() => Scenes.FindOne<ResultPanel>()?.closeButton.Shown == true);
        play.Seconds(1);
        // This popup can come up over the result, so it gets its own picture and is put off before
        // the result is shot.
        if (Scenes.FindOne<ReviewPopup>() is { IsShown: true })
        {
            stage.Shoot("review");
            play.Tap("laterButton");
            play.Seconds(1);
        }

        stage.Shoot(name);
        if (thenQueue)
        {
            GameResultUIController.Instance!.resultWindow.OpenBattleReady(BattleReady.eReadyType.MatchWait);
            play.Seconds(1);
            stage.Shoot($"{name}-queue");
        }

        if (thenOpen is not null)
        {
            play.Tap(thenOpen);
            play.Seconds(1);
            stage.Shoot($"{name}-scores");
        }

        GameResultUIController.Instance!.LoadLobbyScene();
        play.ArriveInLobby();
    }

    /// <summary>
    /// Both outcomes share the league, battle count and points, so the two pictures differ by the
    /// state and the rank alone.
    /// </summary>
    static void EndSeries(eLeagueTwoState outcome, int rank)
    {
        var reward = StagedResult.Reward(rank);
        reward.LeagueTwoInfo = new() { League = (byte)eLeague.Junior2, State = outcome, PromotionBattleCnt = 3, PromotionPoint = 7 };
        StagedResult.End(StagedResult.Begin(), reward);
    }

    /// <summary>A battle for a season's points, with every boost, on a day whose gold and energy are used up.</summary>
    void EndRankedAtTheLimits()
    {
        var limits = FactorREFData.Instance.data;
        var reward = StagedResult.Reward(rank: 2);
        (reward.PeriodBoostBonusGold, reward.PeriodBoostBonusEnergy1, reward.AddRoyalRumblePoint) = (30, 5, 45);
        // Gold reaches its daily limit through the reward, while energy reaches its own through
        // the player's info further down.
        reward.BattleRewardGold = limits.DailyBattleresultGoldLimit;
        StagedResult.End(StagedResult.Begin(), reward);
        StagedResult.CountForSeason();

        var player = ModelCenter.Player;
        player.BoostInfos.Add(new BoostInfo { Id = 1, Category = (byte)eBoostCategory.BattleRewordGold, Cnt = 3 });
        player.PlayerInfo.BattleRewardEnergy1 = limits.DailyBattleresultEnergyLimit;
        // The points are changed in the server's account, unlike the boost and the energy, which
        // are set on the client's model. An account without a running ranking would fail here.
        play.Servers.Accounts.Change(play.PlayerId, account => account.RunningRanking()!.Info.Point = 1320);
    }
}
