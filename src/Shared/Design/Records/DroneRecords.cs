using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A companion that brings the abilities of up to three groups into battle.</summary>
[MessagePackObject]
public sealed class Drone : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string DescriptionKey { get; set; } = "";

    /// <summary>An <see cref="eDroneType"/>.</summary>
    [Key(3)] public int DroneType { get; set; }

    /// <summary>Batteries for one battle.</summary>
    [Key(4)] public int BatteryConsumtion { get; set; }

    /// <summary>The only group that the drone page shows.</summary>
    [Key(5)] public int InherenceAbilityGroupId { get; set; }
    [Key(6)] public int PassiveAbilityGroupId { get; set; }
    [Key(7)] public int ActiveAbilityGroupId { get; set; }
    [Key(8)] public string ResourceName { get; set; } = "";

    /// <summary>1 lists the drone only for those who own it.</summary>
    [Key(9)] public int ShowConditionOwned { get; set; }
    [Key(10)] public int Available { get; set; }
}

/// <summary>One ability's membership in a group.</summary>
[MessagePackObject]
public sealed class DroneAbilityGroup : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int DroneAbilityGroupId { get; set; }
    [Key(2)] public int AbilityId { get; set; }
}

/// <summary>One thing that a drone does for its hero.</summary>
[MessagePackObject]
public sealed class DroneAbility : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string DescriptionKey { get; set; } = "";
    [Key(2)] public int AbilityCategory { get; set; }

    /// <summary>An <see cref="eDroneAbility"/>, which gives the values their meaning.</summary>
    [Key(3)] public int AbliltyType { get; set; }
    [Key(4)] public float VariableValue1 { get; set; }
    [Key(5)] public float VariableValue2 { get; set; }
    [Key(6)] public float VariableValue3 { get; set; }
    [Key(7)] public byte TextColorEmphasis { get; set; }
}
