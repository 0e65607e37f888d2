namespace Client;

/// <summary>Lets only so many chat lines through within so many seconds of the server clock.</summary>
sealed class FloodGate(int windowSeconds, int mostLines)
{
    readonly Queue<DateTime> sendTimes = [];
    DateTime refusedAt = DateTime.MinValue;

    public float SecondsSinceRefusal => (float)(GameConfig.NowTime - refusedAt).TotalSeconds;

    /// <summary>Asking is part of a send: it uses up the oldest place in the window, and a no counts as a refusal.</summary>
    public bool IsReady()
    {
        if (sendTimes.Count < mostLines || sendTimes.Dequeue() <= GameConfig.NowTime.AddSeconds(-windowSeconds))
            return true;

        Refuse();
        return false;
    }

    public void NoteSend() => sendTimes.Enqueue(GameConfig.NowTime);

    public void Refuse()
    {
        sendTimes.Clear();
        refusedAt = GameConfig.NowTime;
    }
}
