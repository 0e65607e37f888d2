/*
 * Ends one battle after another and checks after which of them the review question appears. Each
 * call of IsAskedAfter starts and ends in the lobby and leaves its mark on the player's record, so
 * the calls in a test build on each other and cannot be reordered.
 */
namespace Client.Tests;

/// <summary>The question for a review after a victory, with the real servers keeping the answer.</summary>
public sealed class ReviewTests : WholeGameTest
{
    static PlayerModel Player => ModelCenter.Player;

    [Fact]
    public void AWinnerIsAskedOnceADayAndNeverAgainAfterAnAnswer()
    {
        Play.EnterLobby();
        var device = (RecordingDevice)Device.Current;
        // Without a store even a victory raises no question, and the day is not used up: the later
        // victory still gets one.
        device.Facts = device.Facts with { HasStore = false };
        Assert.False(IsAskedAfter(rank: 1));
        device.Facts = device.Facts with { HasStore = true };
        Assert.False(IsAskedAfter(rank: 2));
        // Skipping the result and dismissing the question with Escape still counts as asked for
        // that day.
        Assert.True(IsAskedAfter(rank: 1, skips: true, answer: null));
        Assert.False(IsAskedAfter(rank: 1));

        Play.Skip(TimeSpan.FromDays(1));
        Play.RestartClient();
        Play.EnterLobby();
        Assert.True(IsAskedAfter(rank: 1, answer: "reviewButton"));
        Assert.Single(((RecordingDevice)Device.Current).StorePages);

        Play.Skip(TimeSpan.FromDays(1));
        Play.RestartClient();
        Play.EnterLobby();
        Assert.False(IsAskedAfter(rank: 1));
    }

    [Fact]
    public void TheTickKeepsTheQuestionAwayAndOnlyTheLeaguesOwnModeRaisesIt()
    {
        Play.EnterLobby();
        var otherMode = BattleModeData.Instance.Rows.First(mode => mode.Id != ModelCenter.League.MatchingModeId).Id;
        Assert.False(IsAskedAfter(rank: 1, mode: otherMode));
        Assert.True(IsAskedAfter(rank: 1, answer: "doNotShowAgain"));
        Assert.Equal(byte.MaxValue, Player.PlayerInfo.ReviewDone);
        // Clears the time of the last question, so that only the tick, kept as ReviewDone 255, can
        // hold it back.
        Player.PlayerInfo.ReviewPopupTime = default;
        Assert.False(IsAskedAfter(rank: 1));
    }

    /// <summary>Ends a battle, answers the question if there is one, and goes back to the lobby.</summary>
    /// <param name="answer">The button to press; null for Escape.</param>
    bool IsAskedAfter(int rank, bool skips = false, int? mode = null, string? answer = "laterButton")
    {
        StagedResult.End(StagedResult.Begin(mode: mode ?? ModelCenter.League.MatchingModeId), StagedResult.Reward(rank));
        Play.Until(() => Scenes.FindOne<ResultPanel>() is { } panel && (skips ? panel.skipEventTrigger : panel.closeButton).Shown);
        if (skips)
            Inject.Tap(Key.Escape);

        // The question gets half a second to open; one that came later would be reported as not
        // asked.
        Play.Seconds(0.5);
        var isAsked = Hand.Sees("reviewPopup");
        if (isAsked)
        {
            if (answer == null)
                Inject.Tap(Key.Escape);
            else
                Play.Tap(answer);

            Play.Until(() => !Hand.Sees("reviewPopup"));
        }

        Play.LeaveResult();
        return isAsked;
    }
}
