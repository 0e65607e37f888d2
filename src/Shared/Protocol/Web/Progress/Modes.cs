using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Reports a step of the main tutorial, or finished event tutorials.</summary>
[MessagePackObject]
public sealed class TutorialDoReq : Protocol<TutorialDoRes>
{
    [Key(1)] public byte TutorialStep;

    /// <summary>Bit t - 1 stands for event tutorial t.</summary>
    [Key(2)] public uint TutorialDoneBit;
}

/// <summary>The progress that was recorded, and any reward.</summary>
[MessagePackObject]
public sealed class TutorialDoRes : ProtocolRes
{
    [Key(2)] public byte TutorialStep;

    /// <summary>Bit t - 1 stands for event tutorial t.</summary>
    [Key(3)] public uint TutorialDoneBit;

    [Key(4)] public GoodsInfo? RewardGoodsInfo;
}

/// <summary>Reports a won opening mission.</summary>
[MessagePackObject]
public sealed class MissionModeCompleteReq : Protocol<MissionModeCompleteRes>
{
    [Key(1)] public short Id;
}

/// <summary>The mission and its reward.</summary>
[MessagePackObject]
public sealed class MissionModeCompleteRes : ProtocolRes
{
    [Key(2)] public short Id;
    [Key(3)] public GoodsInfo? Reward;
}

/// <summary>Claims the box for a whole group of opening missions.</summary>
[MessagePackObject]
public sealed class MissionModeFinishGroupReq : Protocol<MissionModeFinishGroupRes>
{
    [Key(1)] public byte FinishGroup;
}

/// <summary>What the group's box held.</summary>
[MessagePackObject]
public sealed class MissionModeFinishGroupRes : ProtocolRes
{
    [Key(2)] public byte FinishGroup;
    [Key(3)] public List<GoodsInfo>? GoodsInfos;
}

/// <summary>The three special challenges of the weekend mode.</summary>
public enum eWBZSpecialChallengeType
{
    BattleCnt = 1,
    Top3Cnt = 2,
    Bet3Cnt = 3,
}

/// <summary>Claims the reward of a weekend challenge.</summary>
[MessagePackObject]
public sealed class WeekendBZSpecialChallengeCompleteReq : Protocol<WeekendBZSpecialChallengeCompleteRes>
{
    [Key(1)] public eWBZSpecialChallengeType WBZSpecialChallengeType;
}

/// <summary>The weekend challenge and its reward.</summary>
[MessagePackObject]
public sealed class WeekendBZSpecialChallengeCompleteRes : ProtocolRes
{
    [Key(2)] public eWBZSpecialChallengeType WBZSpecialChallengeType;
    [Key(3)] public GoodsInfo? Reward;
}
