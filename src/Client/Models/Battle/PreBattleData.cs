using Tolvan;

/// <summary>The player's totals before a battle, from which the lobby counts up to what the battle has earned.</summary>
public sealed class PreBattleData
{
    /// <summary>The lobby has shown the gains since these totals.</summary>
    public bool didHomeUpdateUI;

    public long playerGold;
    public int rirerEnergy1;
    public int winPoint;
    public int promotionPoint;
    public short playerLv = 1;
    public int playerExp;
    public eBattleVariation battleVeriation;

    /// <summary>Null in a snapshot that an earlier version has stored, as is the state.</summary>
    public eLeague? league;

    public eLeagueTwoState? leagueState;
}
