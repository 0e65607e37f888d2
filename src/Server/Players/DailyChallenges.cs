namespace Server;

/// <summary>Deals the day's challenges: three first steps, and behind each a locked second one.</summary>
static class DailyChallenges
{
    public const int Columns = 3;

    /// <summary>Added to a slot, the slot of its second step.</summary>
    public const int SecondStep = 10;

    public static List<ChallengeDailyInfo> Deal(Player player)
    {
        List<ChallengeDailyInfo> dealt = [];
        foreach (var slot in Enumerable.Range(1, Columns).Concat(Enumerable.Range(1 + SecondStep, Columns)))
        {
            var state = slot > SecondStep ? eChallengeState.Lock : eChallengeState.Open;
            dealt.Add(new ChallengeDailyInfo { Slot = (sbyte)slot, Id = Draw(player, slot, dealt), State = state });
        }

        return dealt;
    }

    /// <summary>A challenge for the slot's step that no slot holds yet.</summary>
    public static int Draw(Player player, int slot, List<ChallengeDailyInfo> held)
    {
        var step = slot > SecondStep ? 2 : 1;
        var fresh =
            player.Tables.ChallengeDaily.Rows.Where(row => row.ChallengeType == step && !held.Exists(other => other.Id == row.Id));
        return player.Random.Pick([.. fresh]).Id;
    }
}
