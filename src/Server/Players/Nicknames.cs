using System.Text.RegularExpressions;
using G.Util;

namespace Server;

/// <summary>Which names can be had.</summary>
static partial class Nicknames
{
    const int PlainTries = 8;

    /// <summary>Controls, marks of direction, and all else that shows nothing: with it a name could look like another's.</summary>
    [GeneratedRegex(@"[\p{Cc}\p{Cf}\p{Zl}\p{Zp}\u034F\u115F\u1160\u17B4\u17B5\u180B-\u180F\u2065\u2800\u3164]"
        + @"|[\uFE00-\uFE0F\uFFA0\uFFF0-\uFFF8]|\uD82F[\uDCA0-\uDCA3]|\uD834[\uDD73-\uDD7A]|[\uDB40-\uDB43]")]
    private static partial Regex Unseen { get; }

    public static AccountRecord? Bearer(Transaction transaction, string? name)
    {
        var sought = Composed(name);
        return transaction.Residents.FirstOrDefault(account =>
            string.Equals(Composed(account.Info.Nickname), sought, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Some keyboards write an accent as part of its letter, others after it. Here it is always a part.</summary>
    public static string Composed(string? name)
    {
        // This one is no character, and has no composed form.
        return (name ?? "").Replace('\uFFFE', '\uFFFD').Normalize();
    }

    /// <summary>The client's own checks, and nothing that cannot be seen.</summary>
    public static bool IsDecent(DesignTables tables, string name) =>
        NicknameRules.IsWellFormed(name) && !NicknameRules.ContainsEmoji(name) && !Unseen.IsMatch(name)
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
