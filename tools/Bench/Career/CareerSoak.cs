/*
 * Lives through the days one by one in a single Playthrough and reports for each goal the day on
 * which it was first met. SteadyPlayer does the playing; after each of his days the goals are
 * tested, the client is restarted, and a picture of the models from before is compared with what
 * they hold after logging in again. The clock then moves on to the next morning. Troubles reach
 * the report as faults through the log, which is hooked up before the play begins.
 */
namespace Bench;

/// <summary>
/// Thirty days of a steady player who never pays: the day on which he first reaches each thing, and whether every screen lets him go,
/// nothing warns, and the models hold what his account does.
/// </summary>
sealed class CareerSoak : Measurement
{
    const int Days = 30;
    const int FirstWeek = 7;
    const int MorningHour = 10;

    /// <summary>A battle pass begins on this day, so that he has the whole of one.</summary>
    static readonly DateTimeOffset FirstDay = new(2026, 3, 23, MorningHour, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// In the order of the goals in Take, which finds the name of a goal by its index.
    /// </summary>
    public override string[] Names =>
        ["career.soak.weapon", "career.soak.drone", "career.soak.awakening", "career.soak.arena", "career.soak.ranked", "career.soak.pass"];

    public override void Take(Report report)
    {
        Log.Sink = (level, text) =>
        {
            // A refusal by the server counts as a fault at whatever level it is logged.
            if (level >= LogLevel.Warning || text.StartsWith("Server: Refused"))
                report.Fault(text);
        };
        using var play = new Playthrough(FirstDay);
        var player = new SteadyPlayer(play);
        (string Thing, Func<bool> IsReached)[] goals =
        [
            ("a second weapon", () => ModelCenter.Inventory.GearList.Count(weapon => weapon.Level > 0) > 1),
            ("a drone from the shop", () => SteadyPlayer.HasBoughtDrone),
            ("an awakening", () => ModelCenter.Inventory.AllEquipment.Any(item => item.Awakening != eEquipmentAwakening.None)),
            ("the arena", () => player.HasSeenArena),
            ("a ranked battle", () => ModelCenter.League.rankingTwoListRes?.RankingTwoInfoMy?.BattleCnt > 0),
            ("the pass's last step", HasFinishedPass),
        ];
        // Zero stands for not reached, which is unambiguous because the days count from 1.
        var reached = new int[goals.Length];

        play.EnterLobby();
        for (var day = 1; day <= Days; day++)
        {
            player.LiveADay();
            Console.Error.WriteLine($"Day {day}: {ModelCenter.League.League}, level {ModelCenter.Player.Level}, "
                + $"{ModelCenter.Inventory.Gold} gold, {ModelCenter.Inventory.Cash} gems, {ModelCenter.Inventory.XCoin} X coins, "
                + $"{ModelCenter.Player.BattleStarEventInfo?.WinPoint} stars");
            foreach (var (index, (thing, isReached)) in goals.Index())
            {
                // A goal that has been met is not tested again, so its first day stays even if the
                // condition ceases to hold.
                if (reached[index] > 0 || !isReached())
                    continue;

                reached[index] = day;
                Console.Error.WriteLine($"  {thing}");
            }

            // Has to be taken before the restart, as it is the client's own state that the fresh
            // login is measured against.
            var picture = ModelPicture.Take();
            play.RestartClient();
            play.EnterLobby();
            ModelPicture.AssertStill(picture, $"On day {day}");
            // From 10:40 on one day this skips 23 hours and 20 minutes, to 10:00 on the next.
            play.Skip(GameConfig.NowTime.Date.AddDays(1).AddHours(MorningHour) - GameConfig.NowTime);
            play.Seconds(1.1);
        }

        foreach (var (index, (thing, _)) in goals.Index())
        {
            report.Figure(Names[index], reached[index], reached[index] > 0 ? $"days to {thing}" : $"({thing}: not within {Days} days)");
            // Day 7 still passes, day 8 or never is a fault. The last goal, the pass, is exempt
            // and only reported.
            if (index < goals.Length - 1 && reached[index] is 0 or > FirstWeek)
                report.Fault($"A steady player does not reach {thing} within his first week.");
        }
    }

    /// <summary>
    /// The highest threshold among the steps of the running pass decides; without a pass it is not
    /// finished.
    /// </summary>
    static bool HasFinishedPass() => ModelCenter.Player.BattleStarEventInfo is { } pass
        && pass.WinPoint >= BattleStarEventRewardData.Instance.Rows
            .Where(step => step.BattleStarEventId == pass.ScheduleId).Max(step => step.RewardBattleStarCondition);
}
