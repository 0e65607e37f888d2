using Server;

namespace Bench;

/// <summary>Whole frames of a real match while the player sees an enemy close by, without a graphics card.</summary>
sealed class MatchFrame : Measurement
{
    const float FightingDistance = 8;
    const double SecondsOfFight = 15;

    static readonly int[] Maps = [1, 2, 3];

    public override string[] Names => ["frame.match", "frame.match.worst"];

    public override void Take(Report report)
    {
        using var drawn = new DrawnFrames();
        using var play = new Playthrough();
        play.Step = seconds =>
        {
            // Frames without time are those in which the client waits for the servers, which only a measurement does.
            Gpu.SkipsFrames = seconds == 0 || !IsFighting();
            if (Gpu.SkipsFrames)
                Game.Step(seconds);
            else
                drawn.Step(seconds);
        };

        play.EnterLobby();
        foreach (var (index, map) in Maps.Index())
        {
            var wanted = SecondsOfFight / FrameTime * (index + 1);
            play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, map, [new Entrant(play.PlayerId)]));
            new Autopilot(play).PlayUntil(() => drawn.Milliseconds.Count >= wanted);
            Console.Error.WriteLine($"Map {map}: {drawn.Milliseconds.Count} frames, median {Median(drawn.Milliseconds):0.0}");
            play.AbandonBattle();
        }

        report.Figure("frame.match", Median(drawn.Milliseconds), "ms");
        report.Figure("frame.match.worst", drawn.Milliseconds.Order().ElementAt(drawn.Milliseconds.Count * 95 / 100), "ms");
    }

    static bool IsFighting() => GameSceneManager.Instance is { IsPlaying: true } && HeroManager.Instance.MyHero is { } me
        && HeroManager.Instance.FindNearCharacter(
            me.Node.WorldPosition, FightingDistance, isVibleCheck: true, HeroManager.eTarget.Enemy) is not null;
}
