/*
 * Plays one ranked season from end to end in a single fact, so each step leans on what the step
 * before left behind. EnterAsRankedPlayer prepares the account, and Fight runs three times, each
 * time with a different way to end the battle, and stores the reward. CheckRecords, ClaimFirstStep
 * and EndSeason then read what those three battles have left. They cannot be reordered freely: the
 * records are compared with the stored rewards, the claimed step needs three battles, and the
 * season may end only after both.
 */
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>A ranked season as a player lives through it: the invitation, three battles, the records, the track and the prize.</summary>
[Trait(Lane.Name, Lane.Road)]
public sealed class RankedSeasonTests : LobbyTest
{
    const byte RankedLeague = 5;
    const int EarlierBattles = 20;

    /// <summary>
    /// Newest first, because Fight inserts at the front. CheckRecords compares it with the rows of
    /// the profile in that same order.
    /// </summary>
    readonly List<BattleReward> results = [];

    static LeagueModel League => ModelCenter.League;

    Stagehand Stage => new(Play);

    [Fact]
    public void ThreeBattlesMakeARankARewardAndTrueRecordsAndTheSeasonsEndMailsThePrize()
    {
        EnterAsRankedPlayer();
        Play.Tap("rankingTwoButton");
        Play.Tap("goToBattle");

        // Fallen early, then the last one standing, and at last given up.
        Fight(() => Stage.Fell(HeroManager.Instance.MyHero!));
        Assert.False(Scenes.FindOne<MiniRankingPopup>() is { IsShown: true });
        Play.ArriveInLobby();
        // The rank after the lost battle is the mark to beat. The win must lead to a strictly
        // smaller number: from 40, anything from 1 to 39 passes.
        var firstRank = League.MyRank;
        ChooseRankedBattle();
        Fight(FellAllOthers);
        Play.Until(() => Scenes.FindOne<MiniRankingPopup>() is { IsShown: true }, what: "the mini ranking");
        Assert.InRange(League.MyRank, 1, firstRank - 1);
        Play.ArriveInLobby();
        ChooseRankedBattle();
        Fight(GiveUp);
        Play.ArriveInLobby();

        CheckRecords();
        ClaimFirstStep();
        EndSeason();
    }

    void EnterAsRankedPlayer()
    {
        Play.EnterLobbyAs(player =>
        {
            (player.Info.League, player.Account.League.League) = (RankedLeague, RankedLeague);
            player.Info.BattleCnt = EarlierBattles;
            player.Credit(eGoodsType.Gold, 0, 10_000);
        });
    }

    void ChooseRankedBattle()
    {
        Play.Tap("rankingTwoButton");
        Play.Tap("goToBattleBuutton");
    }

    /// <summary>From the mode page, which shows the ranked mode, through a battle and its result to the lobby.</summary>
    void Fight(Action end)
    {
        // The cast below needs the battle room window in place, and a tap is of use only once the
        // indicator is gone.
        Play.Until(() => Lobby.CurrentFrameWindow is BattleRoomWindow && !DialogManager.IsShowIndicator);
        Play.Seconds(1);
        Play.Tap(((BattleRoomWindow)Lobby.CurrentFrameWindow!).rankModeElement.playButton.Node);
        Play.AwaitBattle();
        Play.Until(() => HeroManager.Instance.MyHero!.IsCanAction);
        end();
        Play.ReachResult();
        Play.Tap("skipEventTrigger");
        Play.Seconds(1);
        // Read while the result is still open, before popups and the close button lead back to the
        // lobby.
        results.Insert(0, ModelCenter.Battle.BattleReward!);
        Play.AnswerPopups();
        Play.Tap("closeButton");
        Play.Until(() => Utils.IsScene(eScene.Lobby));
    }

    void FellAllOthers()
    {
        // ToList fixes the victims first, so that the kills cannot disturb the sequence being
        // walked.
        foreach (var hero in HeroManager.Instance.AllHeros.Where(hero => !hero.IsMe).ToList())
            Stage.Kill(hero.Index);
    }

    void GiveUp()
    {
        var start = Time.Now;
        // The condition does work of its own: each check heals the hero, so he lives until giving
        // up is allowed, one second past CAN_EXIT_GAME_TIME.
        new Autopilot(Play).PlayUntil(() =>
        {
            Stage.Heal();
            return Time.Now > start + GameOptionWindow.CAN_EXIT_GAME_TIME + 1;
        });
        Play.GiveUpBattle();
    }

    void CheckRecords()
    {
        Lobby.OpenProfilePopupWindow();
        Play.Seconds(1);
        // Three and not 23: the battles set in EnterAsRankedPlayer do not enter into this label.
        Assert.Equal("3", Scenes.FindOne<OptionPlayerInfo>()!.playCountLabel.Text);
        Play.Tap("records");
        Play.Seconds(0.5);
        var rows = Scenes.FindAll<OptionRecordElement>().Where(row => row.IsShown).ToList();
        Assert.Equal(
            results.ConvertAll(result => ($"{result.KillCount}", $"{result.GoldAll}")),
            rows.ConvertAll(row => (row.kill.Text, row.gold.Text)));
        // With the newest on top, row 0 is the battle given up, row 1 the one won and row 2 the
        // early fall.
        Assert.Equal("RankIcon_04", rows[1].rankIcon.SpriteName);
        Inject.Tap(Key.Escape);
        Play.Seconds(0.5);
    }

    void ClaimFirstStep()
    {
        Play.Tap("rankingTwoButton");
        Play.Tap("receiveButton");
        Play.AnswerNextDialog();
        Assert.Equal(3, League.rankingTwoListRes!.RankingTwoInfoMy!.BattleCntReward);
    }

    /// <summary>The season ends while the player looks at its ranking, and tells its result when he leaves it.</summary>
    void EndSeason()
    {
        // Kept before the clock moves, since the model holds another schedule afterwards and the
        // ids are compared.
        var (season, rank) = (League.rankingTwoSchedule!, League.MyRank);
        Play.Skip(season.ScheduledEndTime - GameConfig.NowTime + TimeSpan.FromMinutes(1));
        Play.Seconds(1);
        // The season is over by now, but its result must wait until Escape leaves the ranking
        // page.
        Assert.Null(Scenes.FindOne<CheckLeaguePopup>());
        Inject.Tap(Key.Escape);
        Play.Until(() => Scenes.FindOne<CheckLeaguePopup>() is { IsShown: true }, what: "the season's result");
        Assert.NotEqual(season.Id, League.rankingTwoSchedule!.Id);
        Assert.False(League.IsHaveRankingTwoRecord);
        Assert.Contains(ModelCenter.Player.MailInfos, mail => mail.HoldsBox);
    }
}
