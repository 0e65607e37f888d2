using G.Util;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>An answer that changed an account, kept for the case that its request arrives again.</summary>
sealed record StoredAnswer(long PlayerId, long Stamp, byte[] Body);

/// <summary>The servers' one file. It belongs to one process, and to one thread at a time.</summary>
sealed class Database : IDisposable
{
    public const string FileName = "accounts.db";

    /// <summary>A client has one request under way, so only its newest ones can arrive again.</summary>
    public const int AnswersKept = 16;

    // The codes of SQLite that the player can do something about.
    const int Busy = 5;
    const int ReadOnly = 8;
    const int Corrupt = 11;
    const int NotADatabase = 26;

    /// <summary>The lock is never given back: a second process would work on a stale copy of the accounts.</summary>
    const string KeepLock = "PRAGMA locking_mode = EXCLUSIVE";

    // One by one, since a batch hides the failures that follow a statement with a result.
    static readonly string[] Setup =
    [
        "PRAGMA journal_mode = WAL",
        "PRAGMA synchronous = NORMAL",
        "CREATE TABLE IF NOT EXISTS settings (name TEXT PRIMARY KEY, value TEXT NOT NULL)",
        "CREATE TABLE IF NOT EXISTS accounts (id INTEGER PRIMARY KEY, record BLOB NOT NULL)",
        "CREATE TABLE IF NOT EXISTS answers (number INTEGER PRIMARY KEY, player INTEGER, stamp INTEGER, body BLOB)",
        "CREATE INDEX IF NOT EXISTS answers_by_player ON answers (player)",
    ];

    const string DropOldAnswers = """
        DELETE FROM answers
        WHERE number IN (SELECT number FROM answers WHERE player = @0 ORDER BY number DESC LIMIT -1 OFFSET @1)
        """;

    readonly string path;
    readonly SqliteConnection connection;

    /// <exception cref="IOException">The file is damaged, or another process has it. The message is written for the player.</exception>
    public Database(string folder)
    {
        path = Path.Combine(Directory.CreateDirectory(folder).FullName, FileName);
        CreateForOwnerOnly(path);
        connection = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ConnectionString);
        try
        {
            connection.Open();
            Run(KeepLock);

            // Before anything is written: a damaged file stays as it is.
            if (Read("PRAGMA quick_check", row => row.GetString(0)) is not ["ok"])
                throw new SqliteException("quick_check", Corrupt);

            foreach (var statement in Setup)
                Run(statement);
        }
        catch (SqliteException failure)
        {
            connection.Dispose();
            throw failure.SqliteErrorCode switch
            {
                Corrupt or NotADatabase => Damaged(failure),
                Busy => new IOException(
                    $"Another game is running with the accounts in {folder}. Close it, or name another folder with --data.", failure),
                ReadOnly => new IOException($"{path} cannot be written to. Allow that, or name another folder with --data.", failure),
                _ => new IOException($"{path} cannot be opened: {failure.Message}", failure),
            };
        }
    }

    public IOException Damaged(Exception cause) =>
        new($"{path} is damaged. It is left as it is: put a good copy in its place, or move it away to begin anew.", cause);

    public uint[] HandshakeKey()
    {
        Run("INSERT OR IGNORE INTO settings VALUES ('handshake', @0)", ConvertEx.ToBase62(Secrets.NewKey()));
        return ConvertEx.ToKey(Read("SELECT value FROM settings WHERE name = 'handshake'", row => row.GetString(0)).Single());
    }

    public List<byte[]> Accounts() => Read("SELECT record FROM accounts ORDER BY id", row => (byte[])row[0]);

    public List<StoredAnswer> Answers() => Read(
        "SELECT player, stamp, body FROM answers ORDER BY number",
        row => new StoredAnswer(row.GetInt64(0), row.GetInt64(1), (byte[])row[2]));

    /// <summary>Writes all of it or nothing.</summary>
    public void Save(IEnumerable<(long Id, byte[] Record)> accounts, StoredAnswer? answer)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var (id, record) in accounts)
            Run("INSERT OR REPLACE INTO accounts VALUES (@0, @1)", id, record);

        if (answer is not null)
        {
            Run("INSERT INTO answers (player, stamp, body) VALUES (@0, @1, @2)", answer.PlayerId, answer.Stamp, answer.Body);
            Run(DropOldAnswers, answer.PlayerId, AnswersKept);
        }

        transaction.Commit();
    }

    public void Dispose() => connection.Dispose();

    /// <summary>The journal takes its rights from the main file.</summary>
    static void CreateForOwnerOnly(string path)
    {
        if (OperatingSystem.IsWindows() || File.Exists(path))
            return;

        var options = new FileStreamOptions
        {
            Mode = FileMode.CreateNew,
            Access = FileAccess.Write,
            UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
        };
        File.Open(path, options).Dispose();
    }

    void Run(string sql, params ReadOnlySpan<object> values)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var index = 0; index < values.Length; index++)
            command.Parameters.AddWithValue($"@{index}", values[index]);

        command.ExecuteNonQuery();
    }

    List<T> Read<T>(string sql, Func<SqliteDataReader, T> readRow)
    {
        using var command = new SqliteCommand(sql, connection);
        using var reader = command.ExecuteReader();
        List<T> rows = [];
        while (reader.Read())
            rows.Add(readRow(reader));

        return rows;
    }
}
