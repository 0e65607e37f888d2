using MessagePack;

namespace Server;

/// <summary>What a game of a battle took from a player when it let him in. It stands until that game is booked.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class OpenEntry
{
    public long BattleIdx;
    public List<GoodsInfo> Fee = [];

    /// <summary>The day of which it used up a challenge play, if it did.</summary>
    public DateTime? ChallengeDay;

    /// <summary>Gives back what is still open when the servers start: those battles went down with them.</summary>
    internal static void RepayAll(Transaction transaction)
    {
        var payers = transaction.Accounts.Where(account => account.OpenEntries.Count > 0).Select(account => account.Id).ToList();
        foreach (var player in payers.Select(transaction.Open))
        {
            player.Account.OpenEntries.ForEach(entry => entry.Repay(player));
            player.Account.OpenEntries.Clear();
        }
    }

    internal void Repay(Player player)
    {
        Fee.ForEach(player.Credit);
        if (ChallengeDay == player.Account.Day)
            player.Info.GMChallengeCnt--;
    }
}
