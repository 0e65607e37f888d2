namespace Client;

/// <summary>Lets only so many chat lines through within so many seconds of the server clock.</summary>
sealed class FloodGate(int windowSeconds, int mostLines)
{
    readonly Queue<DateTime> sendTimes = [];
    DateTime refusedAt = DateTime.MinValue;

    public float SecondsSinceRefusal => (float)(GameConfig.NowTime - refusedAt).TotalSeconds;

    public bool TryPass()
    {
        var now = GameConfig.NowTime;
        if (sendTimes.Count >= mostLines && sendTimes.Dequeue() > now.AddSeconds(-windowSeconds))
        {
            Refuse();
            return false;
        }

        sendTimes.Enqueue(now);
        return true;
    }

    public void Refuse()
    {
        sendTimes.Clear();
        refusedAt = GameConfig.NowTime;
    }
}
