/// <summary>Shows on the own hero what another's special relic has done to them.</summary>
public sealed class SpecialRelicEffectController : Component
{
    public Node? fx_SpecialRelic_PoolOther;
    public Node? fx_SpecialRelic_DullOther;
    public Node? fx_SpecialRelic_MisfortuneOther;
    public Node? fx_SpecialRelic_SightCurse;

    public void ShowEffect(eConditionType conditionType)
    {
        // Other conditions yield a null node and so end at the check below.
        var (effect, sound) = conditionType switch
        {
            eConditionType.CreditGetRate => (fx_SpecialRelic_PoolOther, eSound.SpecialRelic2),
            eConditionType.RelicDebufRateAdd => (fx_SpecialRelic_MisfortuneOther, eSound.SpecialRelic9),
            eConditionType.SightLenAbsolute => (fx_SpecialRelic_SightCurse, eSound.SpecialRelic11),
            _ => default,
        };

        // A node left unset in the layout also silences its sound, since both are skipped
        // together.
        if (effect == null)
            return;

        effect.Restart();
        UiSound.Play(sound);
    }

    /// <summary>
    /// Called directly because no condition type in the switch leads to this effect; it plays no
    /// sound.
    /// </summary>
    public void ShowEffectChangeGearLevel() => fx_SpecialRelic_DullOther?.Restart();
}
