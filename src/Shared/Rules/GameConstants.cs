namespace Shared;

/// <summary>The ids and numbers that client and servers build on; the client names them through its <c>GameConfig</c>.</summary>
public abstract class GameConstants
{
    // Rows of the battle-mode table.
    public const int BattleModeId_Training = 0;
    public const int BattleModeId_BeginnerBattleRoyal = 1;
    public const int BattleModeId_NormalBattleRoyal = 2;
    public const int BattleModeId_WeekendBattleRoyal = 3;
    public const int BattleModeId_NormalBattleRoyal2 = 4;
    public const int BattleModeId_TeamPlay = 30;
    public const int BattleModeId_Arena = 200;

    public const int BattleModeId_TogetherSinglePlay = 6;
    public const int BattleModeId_TogetherTeamPlay = 7;
    public const int BattleModeId_TogetherSinglePlay_OverField = 8;
    public const int BattleModeId_TogetherSinglePlay_OverField_AI = 9;
    public const int BattleModeId_TogetherSinglePlay_AncientTemple = 10;
    public const int BattleModeId_TogetherSinglePlay_AncientTemple_AI = 11;
    public const int BattleModeId_TogetherSinglePlay_Nanjeon = 12;
    public const int BattleModeId_TogetherSinglePlay_Nanjeon_AI = 13;
    public const int BattleModeId_TogetherSinglePlay_Warp = 14;
    public const int BattleModeId_TogetherSinglePlay_Warp_AI = 15;
    public const int BattleModeId_TogetherSinglePlay_Orc = 16;
    public const int BattleModeId_TogetherSinglePlay_Orc_AI = 17;
    public const int BattleModeId_TogetherSinglePlay_Original = 18;
    public const int BattleModeId_TogetherSinglePlay_Original_AI = 19;
    public const int BattleModeId_TogetherSinglePlay_Street = 20;
    public const int BattleModeId_TogetherSinglePlay_Street_AI = 21;
    public const int BattleModeId_TogetherSinglePlay_Lego = 22;
    public const int BattleModeId_TogetherSinglePlay_Lego_AI = 23;

    public const int BattleModeId_Tutorial_AncientTemple = 50;
    public const int BattleModeId_Tutorial_Overfield = 51;
    public const int BattleModeId_Tutorial_Wbz = 52;
    public const int BattleModeId_Tutorial_Orc = 53;
    public const int BattleModeId_Tutorial_Prison = 54;

    public const int BattleModeId_TestBeginnerBattleRoyal = 100;
    public const int BattleModeId_TestNormalBattleRoyal_OverField = 101;
    public const int BattleModeId_TestNormalBattleRoyal_AncientTemple = 102;
    public const int BattleModeId_TestNormalBattleRoyal_Warp = 104;
    public const int BattleModeId_TestNormalBattleRoyal_Forest = 105;
    public const int BattleModeId_TestNormalBattleRoyal_Orc = 106;
    public const int BattleModeId_TestNormalBattleRoyal_Street = 107;
    public const int BattleModeId_TestNormalBattleRoyal_TeamNanjeon = 108;
    public const int BattleModeId_TestNormalBattleRoyal_Acade = 109;
    public const int BattleModeId_TestTeamDeathMatch_5vs5 = 150;
    public const int BattleModeId_TestTeamDeathMatch_4vs4 = 151;
    public const int BattleModeId_TestTeamDeathMatch_3vs3 = 152;
    public const int BattleModeId_TestTeamDeathMatch_2vs2 = 153;
    public const int BattleModeId_TestTeamDeathMatch_1vs1 = 154;
    public const int BattleModeId_TestTeamDeathMatch_Solo = 155;

    public const int BattleModeId_AI_AncientTemple = 201;
    public const int BattleModeId_AI_NanJeon = 202;
    public const int BattleModeId_AI_Warp = 203;
    public const int BattleModeId_AI_Forest = 204;

    public const int WEEKENDBRIMZEL_ID = 1;

    /// <summary>The period to which every weekend boost is bound, since weekends have no rows of their own.</summary>
    public const short WeekendPeriodId = 25;
    public const int PracticeMapId = 0;
    public const int MainTutorialMapId = 1000;
    public const int MainTutorialHeroMaleId = 101;
    public const int MainTutorialHeroFeMaleId = 102;

    /// <summary>Seconds between two position messages of a battle.</summary>
    public const float SYNC_DELAY = 0.1f;

    /// <summary>The own player's id while there is no web client.</summary>
    public const long SinglePlayUserSuid = 99;
    public const long BotHeroSuid = 0;

    /// <summary>No hero controls the character.</summary>
    public const short EMPTY_CONTROL_HERO_INDEX = -1;

    public const int MaxPlayItemLevel = 3;

    public const int BurnConditionID = 101;
    public const int FrostBiteConditionID = 201;
    public const int BleedingConditionID = 301;
    public const int ElectricShockCondtionID = 401;
    public const int ExhaustionConditionID = 501;

    // Personal buffs that the combat rules and the dash add.
    public const int AttackSuccessShowInBushID = 100001;
    public const int MinHpAttackDamageRateID = 100002;
    public const int GiantHammerLegendNormalStanceDashBuffID = 100003;
    public const int BloodSuckBuffID = 100004;
    public const int QuarterStaffLegendDashBuffID = 100005;

    // Between these an emoticon's sprite is named in a line of chat.
    public const string EMOTICON_START = "<emoticon_start_>";
    public const string EMOTICON_END = "</emoticon_end_>";

    // What a new hero wears.
    public const int DefaultWeaponId = 10820;
    public const int DefaultHeadId = 20411;
    public const int DefaultBodyId = 20412;
    public const int DefaultCapeId = 20413;

    public const int DRONEID_BASIC = 101;
    public const int DRONEID_ZEPHYR = 209;

    /// <summary>Stands for the player's own photo.</summary>
    public const int PLAYERICON_PHOTO = 1;
    public const int PLAYERICON_DEFUALT_1 = 101;
    public const int PLAYERICON_DEFUALT_2 = 102;
    public const int PLAYERICON_DEFUALT_3 = 103;
    public const int PLAYERICON_MONSTER_0 = 400;
    public const int PLAYERICON_MONSTER_1 = 401;
    public const int PLAYERICON_MONSTER_2 = 402;
    public const int PLAYERICON_MONSTER_3 = 403;
    public const int PLAYERICON_MONSTER_4 = 404;

    public const int ARENACOIN1 = 1001;
    public const int ARENACOIN2 = 1002;
    public const int ARENACOIN3 = 1003;

    /// <summary>Whether the mode is that of a private room. The two Lego modes do not count.</summary>
    public static bool IsTogehterPlayMode(int battleModeId) =>
        battleModeId is >= BattleModeId_TogetherSinglePlay and <= BattleModeId_TogetherSinglePlay_Street_AI;

    public static bool IsWeekend(DateTime now) => now.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    /// <summary>Saturday 00:00 of the running weekend, else of the coming one.</summary>
    public static DateTime WeekendStart(DateTime now) =>
        now.Date.AddDays(now.DayOfWeek == DayOfWeek.Sunday ? -1 : DayOfWeek.Saturday - now.DayOfWeek);

    /// <summary>Monday 00:00 after the running weekend, else after the coming one.</summary>
    public static DateTime WeekendEnd(DateTime now) => WeekendStart(now).AddDays(2);
}
