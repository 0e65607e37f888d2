using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A way to play: its kind, its number of players and its maps.</summary>
[MessagePackObject]
public sealed class BattleMode : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eBattleVariation"/>.</summary>
    [Key(1)] public int BattleVariation { get; set; }
    [Key(2)] public byte UseAi { get; set; }
    [Key(3)] public byte IsTest { get; set; }
    [Key(4)] public int MaxPlayer { get; set; }

    /// <summary>An empty slot holds -1, since 0 is the practice map.</summary>
    [Key(5)] public int MapIndex1 { get; set; }
    [Key(6)] public int MapIndex1BattleOptionIndex { get; set; }
    [Key(7)] public int MapIndex2 { get; set; }
    [Key(8)] public int MapIndex2BattleOptionIndex { get; set; }
    [Key(9)] public int MapIndex3 { get; set; }
    [Key(10)] public int MapIndex3BattleOptionIndex { get; set; }
    [Key(11)] public int MapIndex4 { get; set; }
    [Key(12)] public int MapIndex4BattleOptionIndex { get; set; }
    [Key(13)] public int MapIndex5 { get; set; }
    [Key(14)] public int MapIndex5BattleOptionIndex { get; set; }
    [Key(15)] public int MapIndex6 { get; set; }
    [Key(16)] public int MapIndex6BattleOptionIndex { get; set; }
    [Key(17)] public int MapIndex7 { get; set; }
    [Key(18)] public int MapIndex7BattleOptionIndex { get; set; }
}

/// <summary>A battlefield: its scenes, zone grid, object pools, match rules and presentation.</summary>
[MessagePackObject]
public sealed class Map : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>1: bots roam the safe zone; 0: they walk depth by depth to the final stage.</summary>
    [Key(1)] public byte IsDetectRandomNavPoint { get; set; }

    /// <summary>Its middle is walled off, and whoever would fight there needs a pass.</summary>
    [IgnoreMember] public bool HasFinalStage => IsDetectRandomNavPoint == 0;

    [Key(2)] public float VisibilityModification { get; set; }
    [Key(3)] public int WarpCreditCost { get; set; }
    [Key(4)] public int OrbDeviceFirstDelayTime { get; set; }
    [Key(5)] public float DetectAiheroStartDelay { get; set; }

    /// <summary>Seconds; 0 is no limit.</summary>
    [Key(6)] public int TeamMatchTimeLimit { get; set; }
    [Key(7)] public int TeamMatchFeverUivalue { get; set; }
    [Key(8)] public int TeamMatchWinScore { get; set; }

    /// <summary>Seconds until a fallen hero returns; 0 is never.</summary>
    [Key(9)] public float TeamMatchRebirthDelayTime { get; set; }
    [Key(10)] public byte TeamMatchCreditShopGroupId { get; set; }
    [Key(11)] public int RoundMax { get; set; }
    [Key(12)] public int RoundWin { get; set; }
    [Key(13)] public int RoundTime { get; set; }
    [Key(14)] public int RoundStartWaitTime { get; set; }
    [Key(15)] public byte RoundMatchCreditShopGroupId { get; set; }
    [Key(16)] public int ZoneCountX { get; set; }
    [Key(17)] public int ZoneCountZ { get; set; }

    /// <summary>Metres; the grid of zones is centred on the origin.</summary>
    [Key(18)] public int ZoneSideLength { get; set; }
    [Key(19)] public int SceneCount { get; set; }
    [Key(20)] public int MonsterPoolCountExcubitorMachina { get; set; }
    [Key(21)] public int MonsterPoolCountIntercessor { get; set; }
    [Key(22)] public int MonsterPoolCountIntercessorSpecial { get; set; }
    [Key(23)] public int MonsterPoolCountExcubitorMachinaDesert { get; set; }
    [Key(24)] public int ChestPoolCount { get; set; }
    [Key(25)] public int RelicPoolCount { get; set; }
    [Key(26)] public int CreditShopPoolCount { get; set; }
    [Key(27)] public int BreakObjectPoolCount { get; set; }
    [Key(28)] public int FieldCreditPoolCount { get; set; }
    [Key(29)] public int OrbDevicePoolCount { get; set; }
    [Key(30)] public int CreditDevicePoolCount { get; set; }
    [Key(31)] public int FootMarkPoolCount { get; set; }
    [Key(32)] public byte IsRoof { get; set; }

    /// <summary>Minimap units per metre.</summary>
    [Key(33)] public float MinimapRatio { get; set; }
    [Key(34)] public string SceneName { get; set; } = "";
    [Key(35)] public string MinimapResourceName { get; set; } = "";
    [Key(36)] public string ThumbnailName { get; set; } = "";
    [Key(37)] public string FlagName { get; set; } = "";
    [Key(38)] public string MapNameKey { get; set; } = "";
    [Key(39)] public string MapexplanationKey { get; set; } = "";
    [Key(40)] public string BGm1Key { get; set; } = "";
    [Key(41)] public string BGm2Key { get; set; } = "";

    /// <summary>Stars, like the three ratings that follow; 99 hides a rating.</summary>
    [Key(42)] public int MapDifficultyInfo { get; set; }
    [Key(43)] public int MapObjectInfo { get; set; }
    [Key(44)] public int MapMonsterInfo { get; set; }
    [Key(45)] public int MapSizeInfo { get; set; }

    /// <summary>Flags of <see cref="eMapLoadingIcon"/>.</summary>
    [Key(46)] public int MapLoadingIcon { get; set; }
}

/// <summary>A feat that can be earned within one battle.</summary>
[MessagePackObject]
public sealed class BattleAchievement : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string ExplanationKey { get; set; } = "";

    /// <summary>An <see cref="eAchievementGrade"/>.</summary>
    [Key(3)] public int Grade { get; set; }
    [Key(4)] public int ConditionValue1 { get; set; }
    [Key(5)] public string ResourceName { get; set; } = "";
}

/// <summary>An opening mission, which teaches one weapon.</summary>
[MessagePackObject]
public sealed class MissionMode : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public byte FinishGroup { get; set; }

    /// <summary>The weapon.</summary>
    [Key(2)] public int ConditionValue1 { get; set; }

    /// <summary>The play item.</summary>
    [Key(3)] public int ConditionValue2 { get; set; }

    /// <summary>The head piece of the opponent's armour set.</summary>
    [Key(4)] public int ConditionValue3 { get; set; }
    [Key(5)] public int RewardId { get; set; }
    [Key(6)] public string NameKey { get; set; } = "";
    [Key(7)] public string ExplanationKey { get; set; } = "";
    [Key(8)] public string ResourceName { get; set; } = "";

    int IRow.Id => Id;
}

/// <summary>The reward for finishing a whole group of missions.</summary>
[MessagePackObject]
public sealed class MissionModeFinishGroup : IRow
{
    [Key(0)] public byte Id { get; set; }
    [Key(1)] public byte FinishGroup { get; set; }
    [Key(2)] public int MissionCount { get; set; }
    [Key(3)] public int RewardId { get; set; }
    [Key(4)] public string NameKey { get; set; } = "";

    int IRow.Id => Id;
}

/// <summary>The fees, challenges and offers of the weekend mode.</summary>
[MessagePackObject]
public sealed class WeekendBrimzel : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public int EntryFee1Level { get; set; }
    [Key(3)] public int EntryFee2Level { get; set; }
    [Key(4)] public int EntryFee3Level { get; set; }
    [Key(5)] public string SpecialChallenge1NameKey { get; set; } = "";
    [Key(6)] public int SpecialChallenge1RewardIndex { get; set; }
    [Key(7)] public string SpecialChallenge2NameKey { get; set; } = "";
    [Key(8)] public int SpecialChallenge2RewardIndex { get; set; }
    [Key(9)] public string SpecialChallenge3NameKey { get; set; } = "";
    [Key(10)] public int SpecialChallenge3RewardIndex { get; set; }
    [Key(11)] public int SpecialOffer1ProductIndex { get; set; }
    [Key(12)] public int SpecialOffer2ProductIndex { get; set; }
    [Key(13)] public int SpecialOffer3ProductIndex { get; set; }
    [Key(14)] public int PopupOffer1ProductIndex { get; set; }
    [Key(15)] public int PopupOffer2ProductIndex { get; set; }
    [Key(16)] public int PopupOffer3ProductIndex { get; set; }
    [Key(17)] public int PopupOffer4ProductIndex { get; set; }
    [Key(18)] public int PopupOffer5ProductIndex { get; set; }
}

/// <summary>A tip for a loading or waiting screen.</summary>
[MessagePackObject]
public sealed class PlayHint : IRow
{
    [Key(0)] public short Id { get; set; }

    /// <summary>An <see cref="ePlayHintCategory"/>.</summary>
    [Key(1)] public byte Category { get; set; }
    [Key(2)] public string HintNameKey { get; set; } = "";
    [Key(3)] public int Available { get; set; }

    int IRow.Id => Id;
}
