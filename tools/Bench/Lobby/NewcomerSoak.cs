/*
 * Plays 24 runs, each in a fresh game, and counts those that end in a TimeoutException. Take picks
 * one of four stretches, brings the player to its start and hands its end condition to Stumble,
 * which repeats three steps: find the way, follow the tutorial's lead, make trouble. The fields
 * play, newcomer and random are replaced for each run, and newcomer also when trouble restarts the
 * client, so the delegates of the stretches read them only when called.
 */
using Brimzel.Design;

namespace Bench;

/// <summary>
/// Newcomers are led through the tutorials while all kinds of trouble befall them: none may get stuck. Each run plays one stretch
/// of their road, and draws its trouble from its own number.
/// </summary>
sealed class NewcomerSoak : Measurement
{
    const int Runs = 24;
    const int MostTroubles = 6;
    const double LongestRun = 3600;

    /// <summary>From one trouble to the next.</summary>
    const int LongestPeace = 25;

    static readonly Key[] WrongKeys = [Key.Q, Key.E, Key.Tab, Key.F, Key.M, Key.Digit2, Key.Enter, Key.Space, Key.Left, Key.W];

    Playthrough play = null!;
    Newcomer newcomer = null!;
    Random random = null!;
    bool isInMissions;

    public override string[] Names => ["newcomer.soak"];

    static PlayerModel Player => ModelCenter.Player;

    static FactorREF Factors => FactorREFData.Instance.data;

    static bool IsInLobby => Playthrough.IsSettledIn(eScene.Lobby) && LobbySceneUIController.Instance != null;

    public override void Take(Report report)
    {
        (string Name, Action Begin, Func<bool> IsOver)[] stretches =
        [
            ("first battle", () => newcomer.Arrive(), () => GameSceneManager.Instance is { IsPlaying: true } || IsInLobby),
            ("lobby", EnterLobbyAsNewcomer, HasSeenLobby),
            ("main tutorial", () => play.EnterLobby(), () => IsInLobby && newcomer.HasHeard(GameTextTag.t_finish_1)),
            ("mission", ForgetMissions, () => IsInLobby && Player.MissionModeInfos.Count > 0),
        ];

        Game.Reset();
        var stuck = 0;
        for (var run = 0; run < Runs; run++)
        {
            // The stretches take turns: run 5 plays stretch 5 % 4 = 1, the lobby, and 24 runs give
            // each stretch six.
            var (name, begin, isOver) = stretches[run % stretches.Length];
            using var game = new FreshGame();
            // The run's number seeds both the troubles and the playthrough, so the number in a
            // fault tells which draws to repeat.
            random = new Random(run);
            play = new Playthrough(seed: run, seasoned: name != "first battle");
            newcomer = new Newcomer(play);
            isInMissions = false;
            List<string> troubles = [];
            try
            {
                begin();
                Stumble(isOver, troubles);
            }
            catch (TimeoutException failure)
            {
                // Only a timeout counts as stuck, and the next run goes on; another exception ends
                // the whole measurement.
                stuck++;
                report.Fault($"Run {run} ({name}) stuck after {string.Join(", ", troubles)}: {failure.Message}");
            }
            finally
            {
                // The playthrough goes before the game it runs in, which is disposed at the end of
                // the loop's body.
                play.Dispose();
            }

            Console.Error.WriteLine($"{run,3} {name,-14} {string.Join(", ", troubles)}");
        }

        report.Figure("newcomer.soak", stuck, "runs that stuck");
    }

    /// <summary>Who has opened the free pack and then left its tour is not led to it again.</summary>
    static bool HasSeenTours => Player.CheckTutorial(Factors.EventTutorialCharacter)
        && (Player.CheckTutorial(Factors.EventTutorialFreerirer) || ModelCenter.Product.Free1Ticket == 0);

    static bool HasSeenLobby() => IsInLobby && !GameManager.Instance.isTutorial && HasSeenTours;

    /// <summary>
    /// Each round draws a peace of 1 to 24 seconds, as Next leaves out its upper bound. After six
    /// troubles the rounds go on undisturbed until the stretch is over or the time is up.
    /// </summary>
    void Stumble(Func<bool> isOver, List<string> troubles)
    {
        var end = Time.Real + LongestRun;
        while (!isOver())
        {
            // The peace is counted from before FindTheWay, so the seconds spent there are taken
            // from it.
            var peace = Time.Real + random.Next(1, LongestPeace);
            // Checked between rounds only; within a round FollowUntil has its own limit.
            if (Time.Real > end)
                throw new TimeoutException("The run does not end.");

            FindTheWay();
            newcomer.FollowUntil(() => isOver() || Time.Real > peace, seconds: LongestRun);
            if (troubles.Count < MostTroubles && !isOver())
                troubles.Add(MakeTrouble());
        }
    }

    /// <summary>Where nobody leads him, he goes back to where he was going.</summary>
    void FindTheWay()
    {
        if (!IsInLobby || GameManager.Instance.isTutorial)
            return;

        // A tutorial may begin during these waits, which is why the same condition is asked again
        // below.
        play.Seconds(3);

        // Whatever he has opened by mistake, he closes; only what cannot be closed is answered.
        for (var popup = 0; popup < MostTroubles && Playthrough.IsPopupOpen; popup++)
        {
            // At most six presses, so a popup that ignores Escape cannot hold him here;
            // AnswerPopups deals with what is left.
            Inject.Tap(Key.Escape);
            play.Seconds(1);
        }

        play.AnswerPopups();
        play.Seconds(3);
        if (GameManager.Instance.isTutorial || !IsInLobby)
            return;

        var lobby = LobbySceneUIController.Instance;
        // The mission stretch comes first, since its player may have seen the tours too and would
        // otherwise be sent to the main tutorial.
        if (isInMissions)
        {
            lobby.GoOpeningMissionWindow();
            play.Seconds(3);
            newcomer.BeginMission(1);
        }
        else if (HasSeenTours)
        {
            lobby.GoHomewWindow();
            play.Seconds(3);
            play.AnswerPopups();
            newcomer.StartMainTutorial();
        }
        else if (lobby.CurrentFrameWindow is not HomeWindow)
        {
            // This only brings him home. If still nobody leads him in the next round, the branch
            // below starts the home page's process.
            lobby.GoHomewWindow();
        }
        else
        {
            lobby.homeWindow.StartProcess();
        }
    }

    /// <summary>
    /// Draws one of nine cases and returns its name for the log. In a tutorial 0 is Escape;
    /// elsewhere its guard fails and 0 joins 1, so a wrong key comes up twice in nine draws. The 8
    /// lands in the default.
    /// </summary>
    string MakeTrouble()
    {
        switch (random.Next(9))
        {
            case 0 when GameManager.Instance is { isTutorial: true }:
                Inject.Tap(Key.Escape);
                return "Escape";
            case 0 or 1:
                var wrong = WrongKeys[random.Next(WrongKeys.Length)];
                Inject.Tap(wrong);
                return $"the key {wrong}";
            case 2:
                var held = WrongKeys[random.Next(WrongKeys.Length)];
                Inject.KeyDown(held);
                play.Seconds(3);
                Inject.KeyUp(held);
                return $"the key {held} held";
            case 3:
                var place = new Vector2(random.Next(200, 1000), random.Next(150, 600));
                Inject.Click(place);
                Inject.Click(place);
                return $"a double click at {place}";
            case 4:
                Inject.LoseFocus();
                return "another window";
            case 5:
                play.Seconds(600);
                return "ten minutes of nothing";
            case 6:
                BattleNetManager.Instance?.ForceReconnect();
                return "a lost connection";
            case 7:
                play.KillServers();
                Restart();
                return "dead servers";
            default:
                Restart();
                return "a restart";
        }
    }

    /// <summary>No key is held any more.</summary>
    void Restart()
    {
        play.RestartClient();
        // The end conditions reach the newcomer through this field, so from here on they ask the
        // new one.
        newcomer = new Newcomer(play);
    }

    void EnterLobbyAsNewcomer()
    {
        play.EnterLobby();
        uint[] tours = [Factors.EventTutorialFreerirer, Factors.EventTutorialCharacter];
        // Tour n has bit n - 1: tours 3 and 5 would give 4 | 16 = 20, and clearing those bits
        // below marks just these two as not done.
        var open = tours.Aggregate(0u, (bits, tour) => bits | (1u << (int)(tour - 1)));
        play.Servers.Accounts.Change(play.PlayerId, player =>
        {
            player.Info.TutorialDone &= ~open;
            // With a ticket left, HasSeenTours stays false until the pack's tour is done or the
            // ticket is spent.
            player.Account.Shop.Free1Ticket = 1;
        });
        play.RestartClient();
    }

    /// <summary>
    /// Empties the mission groups in the account and restarts the client, so that the stretch
    /// begins without missions and ends once there are some. The flag makes FindTheWay lead to the
    /// missions.
    /// </summary>
    void ForgetMissions()
    {
        play.EnterLobby();
        play.Servers.Accounts.Change(play.PlayerId, player => player.Account.MissionGroups.Clear());
        play.RestartClient();
        isInMissions = true;
    }
}
