namespace Server;

/// <summary>Something that everybody hears of: an epic or legend item found, or a great awakening.</summary>
/// <param name="FoundBy">Null for an awakening.</param>
public sealed record Feat(long PlayerId, string Nickname, int EquipmentId, eEquipTpGetType? FoundBy);

/// <summary>One turn at the accounts, at one moment of the server's clock.</summary>
public sealed class Transaction
{
    readonly Dictionary<long, AccountRecord> accounts;
    readonly Dictionary<long, Player> opened = [];

    internal Transaction(Dictionary<long, AccountRecord> accounts, ServerTables tables, DateTime now, Random random) =>
        (this.accounts, Tables, Now, Random) = (accounts, tables, now, random);

    public ServerTables Tables { get; }

    public DateTime Now { get; }

    public Random Random { get; }

    /// <summary>Every account there has ever been, to be read only.</summary>
    public IEnumerable<AccountRecord> Accounts => accounts.Values;

    /// <summary>The players and robots whom others can meet, to be read only.</summary>
    public IEnumerable<AccountRecord> Residents => Accounts.Where(account => account.Hero is not null && !account.IsWithdrawn(Now));

    internal IEnumerable<long> OpenedIds => opened.Keys;

    internal List<Feat> Feats { get; } = [];

    /// <summary>Is stored together with the changes, if there are any.</summary>
    internal StoredAnswer? Answer { get; set; }

    /// <summary>Runs in the same turn, once all is saved.</summary>
    internal Action? Saved { get; set; }

    /// <summary>An account that is not withdrawn, to be read only.</summary>
    public AccountRecord? Find(long playerId) =>
        accounts.TryGetValue(playerId, out var account) && !account.IsWithdrawn(Now) ? account : null;

    /// <summary>The player, brought up to date and ready to be changed.</summary>
    public Player Open(long playerId)
    {
        if (opened.TryGetValue(playerId, out var player))
            return player;

        player = opened[playerId] = new Player(accounts.GetValueOrDefault(playerId).OrRefuse(Result.PlayerInfoNull), this);
        player.Roll();
        return player;
    }

    internal AccountRecord? FindEvenWithdrawn(long playerId) => accounts.GetValueOrDefault(playerId);

    internal Player Create(long playerId)
    {
        accounts.Add(playerId, new AccountRecord { Info = { PlayerId = playerId } });
        return Open(playerId);
    }
}
