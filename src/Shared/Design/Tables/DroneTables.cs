using Brimzel.Design;
using Shared;

/// <summary>The drones.</summary>
public sealed class DroneData : Table<Drone>
{
    /// <summary>The inherent, passive and active abilities of a drone, in this order.</summary>
    public List<DroneAbility> GetAbilityList(int id)
    {
        if (GetData(id) is not { } drone)
            return [];

        int[] groups = [drone.InherenceAbilityGroupId, drone.PassiveAbilityGroupId, drone.ActiveAbilityGroupId];
        return [.. groups.Where(group => group > 0).SelectMany(Tables.DroneAbilityGroup.GetAbilityList)];
    }

    /// <summary>The level at which a weapon goes into battle beside that drone, by its inherent abilities.</summary>
    public short RaiseWeapon(int id, short level)
    {
        var levels = Tables.DroneAbilityGroup.GetAbilityList(GetData(id)?.InherenceAbilityGroupId ?? 0)
            .Where(ability => ability.AbliltyType == (int)eDroneAbility.GearLvUp)
            .Sum(ability => (int)ability.VariableValue1);
        return levels > 0 ? (short)Math.Min(level + levels, Tables.Factors.MaxGearLevelup) : level;
    }

    public List<Drone> GetValidData() => FindAll(drone => drone.Available == 1);
}

/// <summary>Which abilities each group holds.</summary>
public sealed class DroneAbilityGroupData : Table<DroneAbilityGroup>
{
    public List<DroneAbility> GetAbilityList(int abilityGroupId) => [.. Rows
        .Where(member => member.DroneAbilityGroupId == abilityGroupId && member.AbilityId > 0)
        .Select(member => Tables.DroneAbility.GetData(member.AbilityId))
        .OfType<DroneAbility>()];
}

/// <summary>What drones can do, each ability with its values.</summary>
public sealed class DroneAbilityData : Table<DroneAbility>;
