using Tolvan;

namespace Staging;

// The frames: how client and servers keep in step.
public sealed partial class Playthrough
{
    const int FramesPerBattleStep = 6;
    const int LongestRealWaitMilliseconds = 60_000;

    long answeredFrames;
    int framesInBattle;

    /// <summary>The gate's client is a root of its own; that of the web API lives with its manager.</summary>
    static bool IsWaitingForAnswer() =>
        WebManager.Instance?.webClient is { IsIdle: false } || Node.Roots.Any(root => root.Get<WebClient>() is { IsIdle: false })
        || BattleMatchManager.Instance is { IsWaitingForAnswer: true } || BattleNetManager.Instance is { IsWaitingForAnswer: true }
        || ChattingServerManager.Instance is { IsWaitingForAnswer: true }
        || TolvanBattle.ServerLocationCheckPing.Latest is { IsWaitingForAnswer: true };

    /// <summary>One frame, and then frames without time until every request has its answer.</summary>
    void Frame()
    {
        Step(FrameTime);

        // The match server looks at its clock in real time, and a queue's frames would outrun it.
        if (BattleMatchManager.Instance is { IsConnected: true })
            Thread.Sleep(1);

        if (BattleNetManager.Instance?.Line is TolvanBattle.Client { IsSendable: true } line)
            KeepInStep(line);
        else
            clock.Release();

        for (var end = Environment.TickCount64 + LongestRealWaitMilliseconds; IsWaitingForAnswer(); Thread.Sleep(1))
        {
            if (Environment.TickCount64 > end)
                throw new TimeoutException("A request was never answered.");

            Step(0);
        }
    }

    /// <summary>
    /// Client and battle server take turns, so that no race between them decides a battle: the frame's requests are answered
    /// first, and only then does the server's clock move on.
    /// </summary>
    void KeepInStep(TolvanBattle.Client line)
    {
        if (line.SentFrames != answeredFrames)
            Exchange(line);

        if (++framesInBattle % FramesPerBattleStep != 0)
            return;

        clock.HoldAtThisFrame();
        Exchange(line);
    }

    /// <summary>The server answers a check only after all that was due before it. Its answers may set off further requests.</summary>
    void Exchange(TolvanBattle.Client line)
    {
        var end = Environment.TickCount64 + LongestRealWaitMilliseconds;
        do
        {
            line.Send(new TolvanBattle.CheckPing());
            answeredFrames = line.SentFrames;
            for (var wait = new SpinWait(); line.HasOpenQuestion && line.SentFrames == answeredFrames; wait.SpinOnce())
            {
                if (Environment.TickCount64 > end)
                    throw new TimeoutException("The battle server keeps silent.");

                line.ProcessUpdate();
            }
        }
        while (line.IsSendable && line.SentFrames != answeredFrames);
    }

    /// <summary>The servers' calendar, which runs with the game's frames.</summary>
    sealed class GameClock : TimeProvider
    {
        double heldAt = double.MaxValue;

        public DateTimeOffset Start { get; set; }

        public void HoldAtThisFrame() => heldAt = Time.Real;

        public void Release() => heldAt = double.MaxValue;

        public override DateTimeOffset GetUtcNow() => Start.AddSeconds(Math.Min(Time.Real, heldAt));
    }
}
