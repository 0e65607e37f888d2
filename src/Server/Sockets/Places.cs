namespace Server;

/// <summary>The places of one listener. When all are taken, whoever uses his least gives way to a newcomer.</summary>
/// <param name="turn">Guards the places, and is held while the server is asked about a guest.</param>
/// <param name="isBusy">Whether the guest must not be touched.</param>
/// <param name="sendAway">Ends the guest's connection at once, so that he soon leaves.</param>
sealed class Places<TGuest>(TimeProvider clock, Lock turn, Predicate<TGuest> isBusy, Action<TGuest> sendAway) where TGuest : class
{
    /// <summary>
    /// So long a place must have been idle before its guest is sent away, and so long a turn lasts. It is well below the time that
    /// a client gives each attempt, since a newcomer may have to wait for more than one guest to go.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    static readonly TimeSpan LookInterval = TimeSpan.FromMilliseconds(50);

    readonly SemaphoreSlim free = new(LocalServers.MostConnections);
    readonly Dictionary<TGuest, Stay> guests = [];

    /// <summary>Those who have been sent away and are still on their way out.</summary>
    int leaving;

    /// <summary>Somebody waits, and most guests use their places, so that few are sent away.</summary>
    bool areTurnsTaken;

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
        {
            var now = clock.GetUtcNow();
            guests[newcomer] = new Stay(now, HasBeenUsed: false, IdleSince: now);
            areTurnsTaken = false;
        }
    }

    /// <summary>Whether the guest should go once he has what he came for, since others wait for his place.</summary>
    public bool HasHadHisTurn(TGuest guest)
    {
        lock (turn)
            return areTurnsTaken && guests.TryGetValue(guest, out var stay) && clock.GetUtcNow() - stay.Begin >= Patience;
    }

    /// <summary>The guest has been busy until now.</summary>
    public void NoteUse(TGuest guest)
    {
        lock (turn)
        {
            if (guests.TryGetValue(guest, out var stay))
                guests[guest] = stay with { HasBeenUsed = true, IdleSince = clock.GetUtcNow() };
        }
    }

    public void Leave(TGuest guest)
    {
        lock (turn)
        {
            if (!guests.Remove(guest))
                leaving--;
        }

        free.Release();
    }

    void MakeRoom()
    {
        lock (turn)
        {
            areTurnsTaken = guests.Values.Count(stay => stay.HasBeenUsed) > LocalServers.MostConnections / 2;
            var latest = clock.GetUtcNow() - Patience;
            var idlest = guests.Keys.Where(guest => guests[guest].IdleSince <= latest && !isBusy(guest))
                .MinBy(guest => (guests[guest].HasBeenUsed, guests[guest].IdleSince));
            if (idlest is null || leaving > 0)
                return;

            leaving++;
            guests.Remove(idlest);
            sendAway(idlest);
        }
    }

    readonly record struct Stay(DateTimeOffset Begin, bool HasBeenUsed, DateTimeOffset IdleSince);
}
