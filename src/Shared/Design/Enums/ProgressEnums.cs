/// <summary>The classes of league.</summary>
public enum eLeagueType
{
    Bigenner = 0,
    Junior = 1,
    Senior = 2,
    Master = 3,
    Challenger = 4,
}

/// <summary>The leagues, from the lowest up.</summary>
public enum eLeague
{
    None = 0,
    Bigenner = 1,
    Junior1 = 2,
    Junior2 = 3,
    Junior3 = 4,
    Senior1 = 5,
    Senior2 = 6,
    Senior3 = 7,
    Master1 = 8,
    Master2 = 9,
    Master3 = 10,
    Challenger1 = 11,
    Challenger2 = 12,
    Challenger3 = 13,
}

/// <summary>The state of a player's ranking group.</summary>
public enum eGroupState
{
    Unknown = 0,
    Common = 1,
    LackUserCnt = 2,
    TopLeague = 3,
}

/// <summary>Where a place in the ranking leads at the season's end.</summary>
public enum eLeagueState
{
    Promotion = 0,
    Remain = 1,
    Demotion = 2,
}

/// <summary>What a ranking counts.</summary>
public enum eRankCategory
{
    None = 0,
    KillCnt = 1,
    WinBattleCnt = 2,
    HighBattlCnt = 3,
    BattleStar = 4,
    Gold = 5,
}

/// <summary>What a ranking season counts.</summary>
public enum eRankingTwoScheduleRankCategory
{
    BattleStar = 1,
    RoyalRumble = 2,
}

/// <summary>What a line of quests counts.</summary>
public enum eQuestCategory
{
    PlayNormalGame = 1,
    WinNormalGame = 2,
    KillPlayerOnUseCategoryWeapon = 3,
    KillMonsterFromNormalGame = 4,
    UseGold = 5,
    UseGem = 6,
    UpgradeWeapon = 7,
    KillPlayerOnUseWeapon = 8,
    FirstBuyProduct = 9,
    TeamMatchPlay = 10,
    TeamMatchMPV = 11,
    FirstWinByWeapon = 12,
}

/// <summary>How far a quest is; <see cref="Active"/> means that its reward waits.</summary>
public enum eQuestState
{
    Active = 0,
    Progressing = 1,
    Complet = 2,
}

/// <summary>Whether a season quest is done in the lobby or in battle.</summary>
public enum eSeasonQuestIsBattle : byte
{
    Lobby = 0,
    InGame = 1,
}

/// <summary>The grade of a feat in battle.</summary>
public enum eAchievementGrade
{
    Gold = 1,
    Silver = 2,
    Bronze = 3,
}
