namespace Server;

/// <summary>The places of one listener. When all are taken, whoever uses his least gives way to a newcomer.</summary>
/// <param name="patience">So long a place must have been idle before its guest gives way.</param>
/// <param name="turn">Guards the places, and is held while the server is asked about a guest.</param>
/// <param name="isBusy">Whether the guest must not be touched.</param>
/// <param name="sendAway">Ends the guest's connection at once, so that he soon leaves.</param>
sealed class Places<TGuest>(TimeProvider clock, TimeSpan patience, Lock turn, Predicate<TGuest> isBusy, Action<TGuest> sendAway)
    where TGuest : class
{
    static readonly TimeSpan LookInterval = TimeSpan.FromMilliseconds(50);

    readonly SemaphoreSlim free = new(LocalServers.MostConnections);
    readonly Dictionary<TGuest, (bool HasBeenUsed, DateTimeOffset IdleSince)> guests = [];

    /// <summary>Waits for a place. The next in the line are not even accepted meanwhile.</summary>
    public async Task EnterAsync(TGuest newcomer, CancellationToken stop)
    {
        do
        {
            if (free.CurrentCount == 0)
                MakeRoom();
        }
        while (!await free.WaitAsync(LookInterval, stop).ConfigureAwait(false));

        lock (turn)
            guests[newcomer] = (false, clock.GetUtcNow());
    }

    /// <summary>The guest has been busy until now.</summary>
    public void NoteUse(TGuest guest)
    {
        lock (turn)
        {
            if (guests.ContainsKey(guest))
                guests[guest] = (true, clock.GetUtcNow());
        }
    }

    public void Leave(TGuest guest)
    {
        lock (turn)
            guests.Remove(guest);

        free.Release();
    }

    void MakeRoom()
    {
        lock (turn)
        {
            var latest = clock.GetUtcNow() - patience;
            var idlest = guests.Keys.Where(guest => guests[guest].IdleSince <= latest && !isBusy(guest)).MinBy(guest => guests[guest]);
            if (idlest is null)
                return;

            guests.Remove(idlest);
            sendAway(idlest);
        }
    }
}
