using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Drone"/> rows.</summary>
public sealed class DroneData : Table<Drone>;

/// <summary>The table of <see cref="DroneAbilityGroup"/> rows.</summary>
public sealed class DroneAbilityGroupData : Table<DroneAbilityGroup>;

/// <summary>The table of <see cref="DroneAbility"/> rows.</summary>
public sealed class DroneAbilityData : Table<DroneAbility>;
