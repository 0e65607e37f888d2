/*
 * Shows the day's challenges in states that Set writes straight into the data, and collects
 * rewards by tapping as a player would. After each collection, bare shots at short intervals catch
 * the animation that Look would wait out.
 */
using Tolvan;

namespace Tour;

/// <summary>The day's challenges: new, with rewards due and second steps, a step being paid, and the prize for all six.</summary>
sealed class ChallengeStop : LobbyStop
{
    protected override double Pause => 1.5;

    protected override void Visit()
    {
        play.Tap("challengeButton");
        Look("new");

        // Open with a count of 99 makes a reward due, while Open with 1 is a step still under way.
        Set((1, 99, eChallengeState.Open), (2, 0, eChallengeState.Complite), (12, 1, eChallengeState.Open), (3, 0, eChallengeState.Complite),
            (13, 99, eChallengeState.Open));
        Look("due");

        play.Tap("receiveButton");
        play.Until(() => DialogManager.Instance.IsShowPopup);
        play.Tap("OkayButton");
        // The two shots fall 0.35 and 0.95 seconds after the tap.
        play.Seconds(0.35);
        stage.Shoot("changes");
        play.Seconds(0.6);
        stage.Shoot("steps-up");

        // All six slots are finished at once, which makes the prize for the whole set due.
        Set([.. new[] { 1, 2, 3, 11, 12, 13 }.Select(slot => (slot, 99, eChallengeState.Complite))]);
        Look("all");

        play.Tap("receiveButton");
        play.Until(() => DialogManager.Instance.IsShowPopup);
        play.Tap("OkayButton");
        play.Seconds(0.7);
        stage.Shoot("flight");
        play.Seconds(2);
        stage.Shoot("taken");

        // Changes the server's account and the client's list through the same Fill, so that they
        // agree when a reward is claimed. Changing the data does not redraw the window, hence
        // UpdateUI.
        void Set(params (int Slot, int Count, eChallengeState State)[] challenges)
        {
            play.Servers.Accounts.Change(play.PlayerId, player => Fill(player.Account.Challenges));
            Fill(ModelCenter.Player.ChallengeList!.DailyInfos!);
            Scenes.FindOne<ChallengeWindow>()!.UpdateUI();

            void Fill(List<ChallengeDailyInfo> infos)
            {
                foreach (var (slot, count, state) in challenges)
                {
                    // The slot must be in the list already; Find gives null for an unknown one and
                    // the next line would throw.
                    var challenge = infos.Find(info => info.Slot == slot)!;
                    (challenge.Cnt, challenge.State) = (count, state);
                }
            }
        }
    }
}
