using Microsoft.Data.Sqlite;

namespace Server.Tests;

/// <summary>A disk on which no account can be saved.</summary>
static class FullDisk
{
    /// <summary>To be called while no servers hold the accounts.</summary>
    /// <param name="playerId">The only one who cannot be saved; null for everybody.</param>
    public static void Begin(string folder, long? playerId = null)
    {
        using var file = new SqliteConnection($"Data Source={Path.Combine(folder, "accounts.db")};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        var condition = playerId is null ? "" : $"WHEN NEW.id = {playerId}";
        command.CommandText = $"CREATE TRIGGER full BEFORE INSERT ON accounts {condition} BEGIN SELECT RAISE(ABORT, 'No room'); END";
        command.ExecuteNonQuery();
    }
}
