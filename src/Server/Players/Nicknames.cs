using G.Util;

namespace Server;

/// <summary>Which names can be had.</summary>
static class Nicknames
{
    const int PlainTries = 8;

    public static AccountRecord? Bearer(Transaction transaction, string? name) =>
        transaction.Residents.FirstOrDefault(account =>
            string.Equals(account.Info.Nickname, name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The client's own checks, and no control characters, which no text box can produce.</summary>
    public static bool IsDecent(DesignTables tables, string name) =>
        NicknameRules.IsWellFormed(name) && !NicknameRules.ContainsEmoji(name) && !name.Any(char.IsControl)
        && !CurseNode.Of(tables.CurseName.GetWords() ?? []).IsFoundIn(name);

    /// <summary>Free names without end; a number is added once the plain ones run short.</summary>
    public static IEnumerable<string> Suggestions(Transaction transaction)
    {
        var (house, random) = (transaction.Tables.House, transaction.Random);
        for (var tries = 0; ; tries++)
        {
            var name = random.Pick(house.NameStarts) + random.Pick(house.NameEndings);
            if (tries >= PlainTries)
                name += random.Next(10, 10_000);

            if (Bearer(transaction, name) is null && IsDecent(transaction.Tables, name))
                yield return name;
        }
    }
}
