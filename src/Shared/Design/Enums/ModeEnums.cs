/// <summary>Who runs a battle: the battle server for <see cref="Battle"/>, the client itself for the others.</summary>
public enum eGameMode
{
    Battle = 0,
    MainTutorial = 1,
    Practice = 2,
    OpeningMission = 3,
}

/// <summary>The steps of the main tutorial.</summary>
public enum eMainTutorialStep : byte
{
    MoveToPosition = 1,
    AttackKey = 2,
    MonsterBattle = 3,
    ChestOpen = 4,
    UsePlayItem = 5,
    BuyCreditShopItem = 6,
    OpenFinalStage = 7,
    AIBattle = 8,
}

/// <summary>The matchmaking through which a battle was entered.</summary>
public enum eMatchMode
{
    None = 0,
    Normal = 1,
    Challenge = 2,
    RankingTwo = 3,
    WeekendBrimZel = 4,
}

/// <summary>The kind of a battle mode.</summary>
public enum eBattleVariation
{
    None = 0,
    BeginnerMode = 1,
    NormalMode = 2,
    WeekendBattleRoyal = 3,
    TogetherSinglePlay = 4,
    TogetherTeamPlay = 5,
    Arena = 6,
    TeamMode = 30,
}

/// <summary>The rule by which a battle is won.</summary>
public enum eBattleMatchType
{
    None = 0,
    BattleRoyal = 1,
    TeamDeathMatch = 2,
    TeamBattleRoyal = 3,
    SingleRoundMatch = 4,
    TeamRoundMatch = 5,
}

/// <summary>The set of options with which a mode plays one of its maps.</summary>
public enum eBattleOption
{
    None = 0,
    Normal_Common = 1,
    Normal_DeathMatch = 2,
    TrainningAndFriends = 3,
    Friends_DeathMatch = 4,
    StreetMap_GoldBonus = 5,
}

/// <summary>The entries of the mode selection.</summary>
public enum eBattleSelect
{
    None = -1,
    RankBattleRoyal = 0,
    NormalBattleRoyal = 1,
    TeamBatttleRoyal = 2,
    TogetherPlay = 3,
    Development = 4,
    Challenge = 5,
    Arena = 6,
    ArenaTeam = 7,
}

/// <summary>The entry fee level of the weekend mode.</summary>
public enum eBettingType : sbyte
{
    None = 0,
    Level_1 = 1,
    Level_2 = 2,
    Level_3 = 3,
}

/// <summary>The groups of missions that share a finishing reward.</summary>
public enum eMissionFinishGroup
{
    OpeningMission = 1,
}

/// <summary>The features that a map advertises while it loads.</summary>
[Flags]
public enum eMapLoadingIcon
{
    StartingPosition = 1 << 0,
    WideAreaNerfDevice = 1 << 1,
    FinalStage = 1 << 2,
    Warp = 1 << 3,
    GiantMoster = 1 << 4,
    TeamPosition = 1 << 5,
    CreditShop = 1 << 6,
    Gate = 1 << 7,
    HealDevice = 1 << 8,
}

/// <summary>The map slots of a mode that the player has already seen.</summary>
[Flags]
public enum eNewMap
{
    None = 0,
    MapIndex1 = 1 << 0,
    MapIndex2 = 1 << 1,
    MapIndex3 = 1 << 2,
    MapIndex4 = 1 << 3,
    MapIndex5 = 1 << 4,
    MapIndex6 = 1 << 5,
}
