using System.Diagnostics.CodeAnalysis;
using System.Text;
using static Server.Refusals;

namespace Server;

/// <summary>What players say to each other on one server, and how often.</summary>
sealed class Speech
{
    readonly int mostBytes;
    readonly Allowances lines;

    public Speech(LocalServers servers)
    {
        var factors = servers.Tables.Factors;
        var (window, linesInWindow) = (factors.ChatSendingWaitingtime[0], factors.ChatSendingWaitingtime[1]);
        var perSecond = (double)linesInWindow / window;
        mostBytes = factors.ChatByteLimit;
        lines = new Allowances(servers.Clock, perSecond, reserve: linesInWindow + Allowance.LongestLag * perSecond);
    }

    /// <exception cref="RefusedException">The text is empty, or too long to be shown to others.</exception>
    public static void Check([NotNull] string? text, int mostBytes)
    {
        Require(!string.IsNullOrEmpty(text), Result.ChatTextIsNullOrEmpty);
        Require(Encoding.UTF8.GetByteCount(text) <= mostBytes, Result.ChatTextByteLimit);
    }

    /// <returns>The text as one line, which may be shown to others.</returns>
    public string Read(string? text)
    {
        Check(text, mostBytes);
        return string.Concat(text.Select(letter => char.IsControl(letter) ? ' ' : letter));
    }

    /// <summary>The same for what costs nothing. Each client keeps to the limit, so only a changed one meets it here.</summary>
    public string Hear(long speakerId, string? text)
    {
        Require(lines.Of(speakerId).TryTake(1), Result.ChatToChannelCountTime);
        return Read(text);
    }
}
