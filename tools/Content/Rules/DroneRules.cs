namespace Content;

/// <summary>Drones and their groups of abilities.</summary>
sealed class DroneRules : Rules
{
    protected override void Check()
    {
        RequireIds(Tables.Drone, 101, 209, 999);
        Texts(Tables.Drone, drone => drone.NameKey, drone => drone.DescriptionKey);
        Sprites(Tables.Drone, drone => drone.ResourceName);
        Resources(ResourceKind.Model, Tables.Drone, drone => drone.ResourceName);
        foreach (var drone in Tables.Drone.Rows)
        {
            foreach (var (field, group) in Columns<int>(drone, name => name.EndsWith("AbilityGroupId")))
            {
                if (group > 0 && Tables.DroneAbilityGroup.GetAbilityList(group).Count == 0)
                    Fail(drone, field, $"the group {group} has no ability");
            }
        }

        ReferIfSet(Tables.DroneAbilityGroup, member => member.AbilityId, Tables.DroneAbility);

        RequireIds(Tables.DroneAbility, 5, 6, 7, 9, 16);
        RequireMember<DroneAbility, eDroneAbility>(Tables.DroneAbility, ability => ability.AbliltyType);
        Texts(Tables.DroneAbility, ability => ability.DescriptionKey);
    }
}
