using TolvanBattle;

namespace Server;

/// <summary>How one game has ended for one player, with the account and the message into which that is written.</summary>
sealed class Outcome(Battle battle, Seat seat, Contender hero, Player player)
{
    /// <summary>Of several teams, a place counts as the best rank of that many heroes.</summary>
    const int RanksPerTeamPlace = 3;

    /// <summary>What it counts to lose against a single team or hero.</summary>
    const int LosersRank = 8;

    public Battle Battle => battle;
    public Seat Seat => seat;
    public Contender Hero => hero;
    public Player Player => player;
    public BattleReward Reward { get; } = new();

    public bool HasWon => hero.Rank == 1;
    public bool IsMvp => battle.Contest.Mvp == hero;
    public bool IsTeamMode => battle.Mode.BattleVariation == (int)eBattleVariation.TeamMode;
    public RoundMatch? Duel => battle.Contest as RoundMatch;

    /// <summary>The rank among twelve by which the tables are read.</summary>
    public int Rank => HasWon ? 1
        : battle.Contest is not BattleRoyal ? LosersRank
        : battle.HasTeams ? 1 + (hero.Rank - 1) * RanksPerTeamPlace
        : hero.Rank;

    /// <summary>
    /// The rank that the player is told: where the lists of prizes name one for each of twelve, the one that he is paid for.
    /// Of two teams of friends the beaten one is last, not a good second among so many heroes.
    /// </summary>
    public int ShownRank => battle.Contest is BattleRoyal ? Rank
        : battle.IsAmongFriends && !HasWon ? battle.Heroes.Count
        : hero.Rank;
}
