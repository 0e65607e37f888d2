/*
 * Ends staged battles in the running game and checks the result screen, from the rank's verdict to
 * the way back to the lobby. Tests that need the screen enter the lobby first, end a battle
 * through StagedResult and wait for the panel to show before reading it. EndBattle turns a kind
 * into the matching battle and ending.
 */
using Staging;
using Tolvan;

namespace Client.Tests;

public sealed class ResultTests : WholeGameTest
{
    /// <summary>
    /// Looked up afresh at each use, since every battle brings its own panel and there is none
    /// before the result scene.
    /// </summary>
    static ResultPanel? Panel => Scenes.FindOne<ResultPanel>();

    /// <summary>
    /// Last place is a defeat whatever its number: second of two loses, while third of twelve is
    /// still Excellent.
    /// </summary>
    [Theory]
    [InlineData(1, 12, eResult.Champion)]
    [InlineData(3, 12, eResult.Excellent)]
    [InlineData(4, 12, eResult.Good)]
    [InlineData(12, 12, eResult.Defeat)]
    [InlineData(2, 2, eResult.Defeat)]
    public void The_rank_decides_the_result(int rank, int heroes, eResult result) =>
        Assert.Equal(result, GameResultUIController.ResultOf(rank, heroes));

    [Theory]
    [InlineData("solo")]
    [InlineData("duel")]
    [InlineData("team")]
    [InlineData("spectator")]
    public void A_result_ends_alike_whenever_it_is_skipped_and_leads_to_the_lobby(string kind)
    {
        Play.EnterLobby();
        // NaN stands for a run that is not skipped. Both runs return to the lobby before the next
        // begins, and ToList makes them happen here, ahead of the assertions.
        var endings = new[] { float.NaN, .2f }.Select(skipAfter =>
        {
            EndBattle(kind);
            Play.Until(() => Panel?.skipEventTrigger.Shown == true);
            if (!float.IsNaN(skipAfter))
            {
                Play.Seconds(skipAfter);
                Inject.Tap(Key.Escape);
                Play.Seconds(.1);
                Assert.True(Panel!.closeButton.Shown);
            }

            Play.Until(() => Panel!.closeButton.Shown);
            Play.Seconds(2);
            // Labels under a LeagueStateUI are left out of the comparison; the other visible texts
            // must be the same in both runs.
            var figures = Panel!.Node.All<Label>(hidden: false).Where(label => label.Node.Up<LeagueStateUI>() is null).Select(label => label.Text);
            var ending = string.Join('|', figures);

            Play.Tap("closeButton");
            Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
            return ending;
        }).ToList();

        Assert.Single(endings.Distinct());
        Assert.Contains(kind == "spectator" ? "Hero 12" : "|245", endings[0]);
    }

    [Fact]
    public void A_medal_without_a_row_is_left_out_but_its_gold_counts()
    {
        Play.EnterLobby();
        var reward = StagedResult.Reward(rank: 5, medals: 2);
        reward.GoldFromAchieves![9999] = 7;
        StagedResult.End(StagedResult.Begin(), reward);
        Play.Until(() => Panel?.closeButton.Shown == true);

        var panel = (ResultNormalMode)Panel!;
        // Slots without a medal give a null id, which OfType drops, so only the two known medals
        // remain.
        Assert.Equal([2, 1], panel.Node.All<ResultAchievementElement>().Select(slot => slot.battleAchievement?.Id).OfType<int>());
        // The 7 gold of the unknown medal are part of the 27, which leaves 20 for the two that are
        // shown.
        Assert.Equal(27, panel.creditResults[(int)ResultNormalMode.CreditType.Medal].credit.targetScore);
    }

    [Fact]
    public void A_team_result_without_a_reward_leads_to_the_lobby()
    {
        Play.EnterLobby();
        StagedResult.End(StagedResult.Begin(eBattleMatchType.TeamDeathMatch, GameConfig.BattleModeId_TeamPlay), reward: null);

        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
        // Reaching the lobby is not enough: the previous scene shows that the way led through the
        // result screen.
        Assert.Equal(eScene.GameResult, SceneControlManager.Instance.PreScene);
    }

    [Fact]
    public void The_rematch_question_is_answered_once_at_every_opening()
    {
        Play.EnterLobby();
        EndBattle("solo");
        Play.Until(() => Panel?.closeButton.Shown == true);
        var window = GameResultUIController.Instance!.resultWindow;
        var answers = new List<bool>();
        window.receiveRematchPopup.onResult = answers.Add;

        window.OpenReceiveRematchPopup(new PlayerIconInfo { Nickname = "Dorn" });
        Play.Seconds(1);
        Play.Tap("yesButton");
        Play.Seconds(1);
        window.OpenReceiveRematchPopup(new PlayerIconInfo { Nickname = "Dorn" });
        // The second question is left unanswered until it counts as a no. The callback was set
        // once, so exactly two entries show that neither opening answers twice or not at all.
        Play.Seconds(32);

        Assert.Equal([true, false], answers);
    }

    static void EndBattle(string kind)
    {
        // Solo and spectator share the default battle and differ only in how it is ended below.
        var battle = kind switch
        {
            "duel" => StagedResult.Begin(eBattleMatchType.SingleRoundMatch),
            "team" => StagedResult.Begin(eBattleMatchType.TeamDeathMatch, GameConfig.BattleModeId_TeamPlay),
            _ => StagedResult.Begin(),
        };

        if (kind == "spectator")
            StagedResult.EndAsSpectator(battle);
        else
            StagedResult.End(battle, StagedResult.Reward(rank: 1, medals: 7));
    }
}
