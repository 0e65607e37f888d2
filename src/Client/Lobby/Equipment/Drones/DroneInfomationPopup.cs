/*
 * Fills five labels with figures from the drone ability table, looked up by the constant ids, and
 * lights up one kind. OpenReady sets the highlights from its argument; Redraw writes the figures,
 * which don't depend on the kind.
 */
using System.Globalization;

/// <summary>What common and deluxe drones are good for. The kind that the player was looking at stands out.</summary>
public sealed class DroneInfomationPopup : LobbyPopup
{
    const int COMMON_SUPPLY_TIME_DONW_ID = 6;
    const int DELUXE_SUPPLY_TIME_DONW_ID = 5;
    const int DELUXE_INCREASE_LUCK_ID = 7;
    const int DELUXE_CREDITSHOP_ADDGOODS_ID = 9;
    const int DELUXE_DECREASE_LIMITDAMAGE_ID = 16;

    public Label commonLabel_1 = null!;
    public Label deluxeLabel_1 = null!;
    public Label deluxeLabel_2 = null!;
    public Label deluxeLabel_3 = null!;
    public Label deluxeLabel_4 = null!;
    public Node higtlight_Common = null!;
    public Node higtlight_Deluxe = null!;

    /// <param name="args">The kind that stands out, if either does.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // A kind other than these two turns both highlights off. If the first argument is no kind,
        // they stay as they were.
        if (args is [eDroneType kind, ..])
            (higtlight_Common.Active, higtlight_Deluxe.Active) = (kind == eDroneType.Common, kind == eDroneType.Deluxe);

        onFinished?.Invoke(args.Length > 0);
    }

    protected override void Redraw()
    {
        commonLabel_1.Text = Percent(COMMON_SUPPLY_TIME_DONW_ID);
        deluxeLabel_1.Text = Percent(DELUXE_SUPPLY_TIME_DONW_ID);
        deluxeLabel_2.Text = Percent(DELUXE_INCREASE_LUCK_ID);
        deluxeLabel_3.Text = Number(ValueOf(DELUXE_CREDITSHOP_ADDGOODS_ID));
        deluxeLabel_4.Text = Percent(DELUXE_DECREASE_LIMITDAMAGE_ID);
    }

    /// <summary>
    /// An ability without a row counts as 0, so its label still gets a number.
    /// </summary>
    static float ValueOf(int ability) => DroneAbilityData.Instance.GetData(ability)?.VariableValue1 ?? 0;

    static string Percent(int ability) => Number(ValueOf(ability) * 100) + "%";

    /// <summary>
    /// Seven digits hide float noise: 0.15 * 100 gives about 15.000001, which is written as 15.
    /// </summary>
    static string Number(float value) => value.ToString("G7", CultureInfo.InvariantCulture);
}
