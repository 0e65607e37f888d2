using Brimzel.Design;

namespace Server;

/// <summary>All that players must have in common to meet in one battle.</summary>
sealed record MatchKind(BattleMode Mode, int HeroCount, int ChallengeScheduleId, int RankingScheduleId)
{
    /// <summary>The first battle is played alone, since it waits until its player has seen the map's tour.</summary>
    public int MostPlayers => Mode.Id == GameConstants.BattleModeId_Tutorial_AncientTemple ? 1 : HeroCount;
}

/// <summary>The players who wait for one battle.</summary>
sealed class MatchQueue(MatchKind kind, DateTime due)
{
    public MatchKind Kind => kind;

    /// <summary>When the battle is made, however few have come.</summary>
    public DateTime Due => due;

    public List<Entry> Waiting { get; } = [];

    public bool IsFull => Waiting.Count >= kind.MostPlayers;

    public BattleOrder Order(Random random) =>
        new(kind.Mode.Id, DrawMap(random), Waiting.ConvertAll(entry => entry.Admission.Entrant), kind.HeroCount);

    /// <summary>While a newcomer is among the players, only the second slot's map is open.</summary>
    int DrawMap(Random random)
    {
        var mode = kind.Mode;
        if (mode.MapIndex2 >= 0 && Waiting.Exists(entry => entry.Admission.IsNewcomer))
            return mode.MapIndex2;

        return random.Pick(BattleModeData.MapsOf(mode));
    }

    public sealed record Entry(Connection<TolvanMatch.Protocol> Connection, Admission Admission);
}
