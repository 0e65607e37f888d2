/*
 * Shows the current hero's hit points, damage and weight, each capped at the maximum from the
 * factor table, then what the weight does to movement. Redraw takes the WeightAlterationData row
 * for the weight's percentage of its maximum; the row gives the label its name and colour and the
 * tooltip its lines, which Describe writes. A change of worn equipment is the signal it lists for
 * redrawing.
 */
using Brimzel.Design;
using static GameTextTag;

/// <summary>The hero's hit points, attack and weight, and what that weight does to the way they move.</summary>
public sealed class EquipmentSimpleStats : View
{
    /// <summary>In the order of <see cref="eStatus"/>.</summary>
    public Label[] values = null!;
    public Label currentWeight = null!;

    public enum eStatus
    {
        HitPoint,
        Damage,
        Weight,
    }

    public BrimZelTooltip weightTooltip => currentWeight.Node.Ensure<BrimZelTooltip>();

    protected override ISignal[] Signals => Hero is { } hero ? [hero.ChangeEquippedEquipment] : [];

    static Hero? Hero => ModelCenter.Player.CurrentHero;

    static FactorREF Factors => FactorREFData.Instance.data;

    protected override void Redraw()
    {
        if (Hero is not { } hero)
            return;

        Show(eStatus.HitPoint, Math.Min(MathF.Truncate(hero.HitPoint), Factors.CharacterHitpointMax));
        Show(eStatus.Damage, Math.Min(hero.Damage, Factors.CharacterDamageMax));
        Show(eStatus.Weight, Math.Min(hero.Weight, Factors.CharacterWeightMax));
        // The weight goes in uncapped, as a percentage: 30 of a maximum of 120 asks for 25.
        // Without a row, the label and tooltip keep what they had.
        if (WeightAlterationData.Instance.GetData2Weight(hero.Weight / Factors.CharacterWeightMax * 100) is not { } weight)
            return;

        currentWeight.Text = GameTextManager.GetText(weight.NameKey);
        currentWeight.Color = (int)weight.WightType switch
        {
            < 2 => Color.Green,
            2 => Color.White,
            _ => GameConfig.ORANGECOLOR,
        };
        Node.Get<Table>()!.Reposition();
        weightTooltip.text = string.Join('\n',
            Describe(staminaRecovery_text, weight.StaminaAlteration),
            Describe(speed_text, weight.SpeedNormalAlteration),
            Describe(dashSpeed_text, weight.DashDistanceAlteration),
            Describe(dashCoolTime_text, weight.DashCoolTimeAlteration, lessIsBetter: true),
            Describe(damage_reduce_text, weight.DamageAlteration, lessIsBetter: true));
    }

    /// <param name="factor">1 changes nothing.</param>
    static string Describe(GameTextTag what, float factor, bool lessIsBetter = false)
    {
        // Rounding comes before the test for zero, so a factor of 1.00001 reads as no change,
        // while 0.9 gives -10.
        var percent = MathF.Round((factor - 1) * 100, 2);
        var label = GameTextManager.GetText(what);
        if (percent == 0)
            return $"{label} {GameTextManager.GetText(change_none)}";

        // Green marks a gain for the hero: -10 is red for speed but green for the dash cooldown,
        // where lessIsBetter turns the test round.
        var color = percent > 0 != lessIsBetter ? "00FF00" : "FF0000";
        var change = GameTextManager.GetText(percent < 0 ? change_decrease : change_increase, Math.Abs(percent).ToString("0.##"));
        return $"{label}[{color}] {change}[-]";
    }

    void Show(eStatus status, float value) => values[(int)status].Text = value.ToString("n0");
}
