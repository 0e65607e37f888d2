namespace Tolvan;

/// <summary>What a client finds when it has loaded: a battle yet to start, running or over.</summary>
public enum eLoadingGameState : sbyte
{
    Common = 0,
    Gaming = 1,
    GameEnd = 2,
}

/// <summary>What can be announced to everybody in a battle.</summary>
public enum eBattleNoticeType : byte
{
    SuddenDeath = 1,
}

/// <summary>The developers' commands that change a running battle.</summary>
public enum eBattleCheatType
{
    None = 0,
    HeroCheatInit = 1,
    SpecialSkillInfinite = 2,
    StaminaInfinite = 3,
    FreeFinalPassGet = 4,
    HpRecover = 5,
    OrbTakeAttack = 6,
    OrbTakeHpMax = 7,
    OrbTakeHp = 8,
    PlayItemTake = 9,
    CoolTime = 10,
    ParryTime = 11,
    Invincibility = 12,
    AllHeroExposure = 13,
    CharacterKill = 14,
    BuffAdd = 15,
    DashTimeRatio = 16,
    ReBirth = 17,
    SetDeathMatchPoint = 18,
    FeverAttack = 19,
    OtherHerosKill = 50,
    BotAiSpecialSkillStop = 51,
}
