using System.Diagnostics.CodeAnalysis;
using System.Text;
using static Server.Refusals;

namespace Server;

/// <summary>What players say to each other on one server, and how often.</summary>
sealed class Speech(LocalServers servers)
{
    /// <summary>A line that stood still lets go of all that was said meanwhile.</summary>
    const int LongestLag = 10;

    /// <summary>By player, and longer than his connection.</summary>
    readonly Dictionary<long, Allowance> allowances = [];

    /// <exception cref="RefusedException">The text is empty, or too long to be shown to others.</exception>
    public static void Check([NotNull] string? text, int mostBytes)
    {
        Require(!string.IsNullOrEmpty(text), Result.ChatTextIsNullOrEmpty);
        Require(Encoding.UTF8.GetByteCount(text) <= mostBytes, Result.ChatTextByteLimit);
    }

    /// <returns>The text as one line, which may be shown to others.</returns>
    public string Read(string? text)
    {
        Check(text, servers.Tables.Factors.ChatByteLimit);
        return string.Concat(text.Select(letter => char.IsControl(letter) ? ' ' : letter));
    }

    /// <summary>The same for what costs nothing. Each client keeps to the limit, so only a changed one meets it here.</summary>
    public string Hear(long speakerId, string? text)
    {
        if (!allowances.TryGetValue(speakerId, out var allowance))
        {
            var (seconds, lines) = (servers.Tables.Factors.ChatSendingWaitingtime[0], servers.Tables.Factors.ChatSendingWaitingtime[1]);
            var perSecond = (double)lines / seconds;
            allowance = allowances[speakerId] = new Allowance(servers.Clock, perSecond, lines + LongestLag * perSecond);
        }

        allowance.Refill();
        Require(allowance.TryTake(1), Result.ChatToChannelCountTime);
        return Read(text);
    }
}
