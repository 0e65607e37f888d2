/*
 * Checks drones, the groups of abilities they name and the texts of those abilities. CheckDrones
 * goes from each drone to its groups, and CheckAbilities from each group to its abilities, so
 * together they follow the whole chain.
 */
namespace Content;

/// <summary>Drones and their groups of abilities.</summary>
sealed class DroneRules : Rules
{
    const int TutorialDrone = 999;

    /// <summary>The page that explains the grades of drone quotes the values of these.</summary>
    static readonly int[] QuotedAbilities = [5, 6, 7, 9, 16];

    protected override void Check()
    {
        CheckDrones();
        CheckAbilities();
    }

    void CheckDrones()
    {
        RequireIds(Tables.Drone, GameConstants.DRONEID_BASIC, GameConstants.DRONEID_ZEPHYR, TutorialDrone);
        Texts(Tables.Drone, drone => drone.NameKey, drone => drone.DescriptionKey);
        Sprites(Tables.Drone, drone => drone.ResourceName);
        Resources(ResourceKind.Model, Tables.Drone, drone => drone.ResourceName);
        foreach (var drone in Tables.Drone.Rows)
        {
            // Columns are found by the end of their name, so a further group column is covered
            // once it is named alike. A group of 0 or below means that the drone has none there.
            foreach (var (field, group) in Columns<int>(drone, name => name.EndsWith("AbilityGroupId")))
            {
                if (group > 0 && Tables.DroneAbilityGroup.GetAbilityList(group).Count == 0)
                    Fail(drone, field, $"the group {group} has no ability");
            }
        }
    }

    void CheckAbilities()
    {
        ReferIfSet(Tables.DroneAbilityGroup, member => member.AbilityId, Tables.DroneAbility);
        RequireIds(Tables.DroneAbility, QuotedAbilities);
        RequireMember<DroneAbility, eDroneAbility>(Tables.DroneAbility, ability => ability.AbliltyType);

        // The window that hands out the gift drone fills no values into its lines.
        var ofGift = Tables.Drone.GetAbilityList(Tables.Factors.AllUserGiftEventDroneIndex);
        foreach (var ability in Tables.DroneAbility.Rows)
        {
            // An ability's line takes one value, or two for TickAddCredit. An ability of the gift
            // drone is held to none, even if another drone has it too, so its text must read well
            // without figures.
            var values = ability.AbliltyType == (int)eDroneAbility.TickAddCredit ? 2 : 1;
            Text(ability, nameof(ability.DescriptionKey), ability.DescriptionKey, ofGift.Contains(ability) ? 0 : values);
        }
    }
}
