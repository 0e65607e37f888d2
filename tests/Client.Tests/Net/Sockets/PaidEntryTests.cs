/*
 * Plays battles that cost or earn something and compares the client's models with those of a fresh
 * sign-in. The client works out its gold, gems and counts during play; a picture of the models is
 * taken in the lobby and must still hold once the server's account has been loaded anew. Drops,
 * client restarts and a server crash come in between, to show that an entry is charged once, or
 * not at all if the servers went down with it.
 */
using Tolvan;
using static ModelCenter;

namespace Client.Tests;

/// <summary>Ranked and challenge battles, from their cards to the lobby after them.</summary>
[Trait(Lane.Name, Lane.Online)]
public sealed class PaidEntryTests : WholeGameTest
{
    static BattleNetManager Net => BattleNetManager.Instance;

    [Theory]
    [InlineData(eMatchMode.RankingTwo, false, false)]
    [InlineData(eMatchMode.RankingTwo, false, true)]
    [InlineData(eMatchMode.Challenge, false, true)]
    [InlineData(eMatchMode.Challenge, true, false)]
    public void AnEntryIsPaidOnceAndTheModelsEqualThoseOfAFreshSignIn(eMatchMode mode, bool isRetry, bool restarts)
    {
        Play.EnterLobby();
        var (day, isRanked) = (Player.GameModeChallengeSchedule!, mode == eMatchMode.RankingTwo);
        // A retry starts with the free games used up, so that the next one costs gems; otherwise
        // the day starts at zero.
        var played = isRetry ? day.PlayCountFree : 0;
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Account.League.HighLeague = player.Account.League.League =
                (byte)player.Tables.Factors.BattleclashAvailableLeague;
            player.Info.GMChallengeCnt = (byte)played;
            player.Credit(eGoodsType.Gold, 0, 1000);
        });
        // The account was changed behind the client's back, so a new sign-in is needed before its
        // models can serve as the starting point.
        SignInAfresh();
        // Worked out before entering. Ranked takes only the gold fee; a challenge adds one to the
        // count, and a retry takes gems as well, ending at PlayCountFree + 1.
        var paid = (
            Gold: Inventory.Gold - (isRanked ? League.rankingTwoSchedule!.EnterGoldFee : 0),
            Gems: Inventory.Cash - (isRetry ? day.RetryCostAmount : 0),
            Challenges: played + (isRanked ? 0 : 1));

        EnterByCard(isRanked, isRetry);
        LeaveAndComeBack(restarts);
        Assert.Equal(paid, (Inventory.Gold, Inventory.Cash, Player.PlayerInfo.GMChallengeCnt));
        Assert.Equal(mode, ModelCenter.Battle.MatchMode);

        Net.SendBattleLeaveQ();
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));
        // Read while the result is at hand, because the reward has to be taken off the gold again
        // in the comparison after the sign-in.
        var earned = ModelCenter.Battle.BattleReward!.GoldAll;
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.ArriveInLobby();
        WebManager.Instance.RequestMailList(null);
        Play.Seconds(0.1);
        var workedOut = ModelPicture.Take();

        SignInAfresh();
        ModelPicture.AssertStill(workedOut, "After the battle");
        Assert.Equal(paid, (Inventory.Gold - earned, Inventory.Cash, Player.PlayerInfo.GMChallengeCnt));
        // A player without a ranking row counts as having fought no ranked battle.
        Assert.Equal(isRanked ? 1 : 0, League.rankingTwoListRes!.RankingTwoInfoMy?.BattleCnt ?? 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnEntryThatWentDownWithTheServersIsBackAtTheNextStartAndOneThatWasGivenUpIsNot(bool isCrash)
    {
        Play.EnterLobby();
        EnterByCard(isRanked: false, isRetry: false);
        // The servers go down in mid-battle. After that neither the challenge nor the battle is
        // counted, whereas an entry ended by a plain sign-out counts as one of each.
        if (isCrash)
            Play.KillServers();

        SignInAfresh();
        Assert.Equal(isCrash ? (0, 0) : (1, 1), (Player.PlayerInfo.GMChallengeCnt, Player.PlayerInfo.BattleCnt));
    }

    /// <summary>Friends play for nothing, a party for the team's gold and energy, and duellists for coins.</summary>
    [Theory]
    [InlineData(GameConfig.BattleModeId_TogetherSinglePlay_OverField_AI, 2)]
    [InlineData(GameConfig.BattleModeId_TogetherTeamPlay, 4)]
    [InlineData(GameConfig.BattleModeId_TeamPlay, 4)]
    [InlineData(GameConfig.BattleModeId_Arena, 11)]
    public void AfterARoomsBattleTheModelsEqualThoseOfAFreshSignIn(int mode, int map)
    {
        Play.EnterLobby();
        var gold = Inventory.Gold;
        Play.EnterBattle(new Server.BattleOrder(mode, map, [new Server.Entrant(Play.PlayerId)]));
        Play.Seconds(12);
        // Modes that bring no other hero simply skip the kill.
        if (HeroManager.Instance.OtherHeros.Values.FirstOrDefault() is { } rival)
            new Stagehand(Play).Kill(rival.Index);

        Play.Seconds(1);
        Net.SendBattleLeaveQ();
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.ArriveInLobby();
        WebManager.Instance.RequestMailList(null);
        Play.Seconds(0.1);
        // Both sides must agree: in a Together mode the gold stays as it was, and in the team and
        // arena modes it must have changed.
        Assert.Equal(GameConfig.IsTogehterPlayMode(mode), Inventory.Gold == gold);
        var workedOut = ModelPicture.Take();

        SignInAfresh();
        ModelPicture.AssertStill(workedOut, "After the battle");
    }

    void LeaveAndComeBack(bool restarts)
    {
        if (restarts)
        {
            Play.RestartClient();
            Play.Tap("okButton");
        }
        else
        {
            Net.ForceReconnect();
            // The drop has to be seen first, or the wait below would be met at once by the battle
            // that is still running.
            Play.Until(() => Net.IsReconnecting);
        }

        Play.Until(() => GameSceneManager.Instance is { IsPlaying: true } && !Net.IsReconnecting);
        Play.Seconds(1);
    }

    void SignInAfresh()
    {
        EndRun();
        Play.EnterLobby();
    }

    void EnterByCard(bool isRanked, bool isRetry)
    {
        var page = Play.OpenModePage();
        BattleModeElement card = isRanked ? page.rankModeElement : page.challengeModeElement;
        // The card is tapped first and given a second to settle before its play button is used.
        // Only a retry asks for a yes before it spends gems.
        Hand.Tap(card);
        Play.Seconds(1);
        Hand.Tap(card.playButton);
        if (isRetry)
            Play.Tap("yesButton");

        Play.Until(() => GameSceneManager.Instance is { IsPlaying: true });
    }
}
