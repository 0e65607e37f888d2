/*
 * Lists the abilities in the drone's InherenceAbilityGroupId, one row each, and returns the scroll
 * to its start, so that another drone's list is not met halfway down.
 */
using Brimzel.Design;

/// <summary>What a drone can do, line by line; its strongest abilities are blue.</summary>
public sealed class DroneAbilityController : Component
{
    public Scroll scrollView = null!;
    public Table table = null!;

    public void SetData(Drone drone)
    {
        Lists.Bind(
            table,
            DroneAbilityGroupData.Instance.GetAbilityList(drone.InherenceAbilityGroupId),
            (DroneAbilityElement element, DroneAbility ability) => element.Set(TextOf(drone, ability), ability.TextColorEmphasis != 0));
        scrollView.ResetPosition();
    }

    /// <summary>
    /// The first value is written times 100, so 0.15 reads 15. TickAddCredit on the DRONEID_ZEPHYR
    /// drone is the exception: its text takes two values, both unscaled.
    /// </summary>
    static string TextOf(Drone drone, DroneAbility ability) =>
        drone.Id == GameConfig.DRONEID_ZEPHYR && ability.AbliltyType == (int)eDroneAbility.TickAddCredit
            ? GameTextManager.GetText(ability.DescriptionKey, ability.VariableValue1, ability.VariableValue2)
            : GameTextManager.GetText(ability.DescriptionKey, ability.VariableValue1 * 100);
}
