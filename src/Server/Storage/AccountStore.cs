using MessagePack;

namespace Server;

/// <summary>All accounts, in memory and on disk. They are read and changed only inside a transaction, one at a time.</summary>
/// <remarks>No record may be kept past its transaction: take a <see cref="Codec.Copy{T}"/>.</remarks>
public sealed class AccountStore
{
    readonly Lock turn = new();
    readonly Database database;
    readonly ServerTables tables;
    readonly TimeProvider clock;
    readonly Random random;
    readonly Dictionary<long, AccountRecord> accounts = [];

    /// <summary>Each account as the file holds it: what a change is noticed against, and what a failure goes back to.</summary>
    readonly Dictionary<long, byte[]> saved = [];

    readonly Dictionary<long, Queue<StoredAnswer>> answers = [];

    /// <exception cref="IOException">An account cannot be read.</exception>
    internal AccountStore(Database database, ServerTables tables, TimeProvider clock, Random random)
    {
        (this.database, this.tables, this.clock, this.random) = (database, tables, clock, random);
        database.Answers().ForEach(Remember);
        try
        {
            database.Accounts().ForEach(Load);
        }
        catch (Exception failure) when (failure is MessagePackSerializationException or InvalidDataException)
        {
            throw database.Damaged(failure);
        }
    }

    /// <summary>Raised outside the lock, once the transaction that brought the feat is saved.</summary>
    public event Action<Feat>? Achieved;

    /// <summary>Saves whatever the work changes in the players that it opens; if it throws, nothing has changed.</summary>
    public T Change<T>(Func<Transaction, T> work)
    {
        Transaction transaction;
        T result;
        lock (turn)
        {
            transaction = new Transaction(accounts, tables, clock.GetUtcNow().UtcDateTime, random);
            try
            {
                result = work(transaction);
                Commit(transaction);
                transaction.Saved?.Invoke();
            }
            catch
            {
                RollBack(transaction);
                throw;
            }
        }

        transaction.Feats.ForEach(feat => Achieved?.Invoke(feat));
        return result;
    }

    public void Change(Action<Transaction> work) => Change(transaction =>
    {
        work(transaction);
        return true;
    });

    /// <exception cref="RefusedException">There is no such player, or the work refuses.</exception>
    public T Change<T>(long playerId, Func<Player, T> work) => Change(transaction => work(transaction.Open(playerId)));

    /// <inheritdoc cref="Change{T}(long, Func{Player, T})"/>
    public void Change(long playerId, Action<Player> work) => Change(transaction => work(transaction.Open(playerId)));

    /// <summary>Whether the pass is one of that player's, as the socket listeners ask of whoever connects.</summary>
    public bool Admits(long playerId, string? pass) =>
        Change(transaction => transaction.Find(playerId)?.Access.Passes.Contains(Secrets.Digest(pass)) == true);

    /// <summary>Does the work and undoes it.</summary>
    internal void Try(Action<Transaction> work)
    {
        lock (turn)
        {
            var transaction = new Transaction(accounts, tables, clock.GetUtcNow().UtcDateTime, random);
            try
            {
                work(transaction);
            }
            finally
            {
                RollBack(transaction);
            }
        }
    }

    /// <summary>Only inside a transaction.</summary>
    internal byte[]? AnswerGiven(long playerId, long stamp) =>
        answers.GetValueOrDefault(playerId)?.FirstOrDefault(answer => answer.Stamp == stamp)?.Body;

    void Commit(Transaction transaction)
    {
        var changed = transaction.OpenedIds
            .Select(id => (Id: id, Record: Codec.Encode(accounts[id])))
            .Where(account => !account.Record.AsSpan().SequenceEqual(saved.GetValueOrDefault(account.Id)))
            .ToList();
        if (changed.Count == 0)
            return;

        database.Save(changed, transaction.Answer);
        foreach (var (id, record) in changed)
            saved[id] = record;

        if (transaction.Answer is { } answer)
            Remember(answer);
    }

    void RollBack(Transaction transaction)
    {
        foreach (var id in transaction.OpenedIds)
        {
            if (saved.TryGetValue(id, out var record))
                Load(record);
            else
                accounts.Remove(id);
        }
    }

    void Load(byte[] record)
    {
        var account = Codec.Decode<AccountRecord>(record) ?? throw new InvalidDataException("A stored account is empty.");
        accounts[account.Id] = account;
        saved[account.Id] = record;
    }

    void Remember(StoredAnswer answer)
    {
        if (!answers.TryGetValue(answer.PlayerId, out var recent))
            answers[answer.PlayerId] = recent = [];

        recent.Enqueue(answer);
        if (recent.Count > Database.AnswersKept)
            recent.Dequeue();
    }
}
