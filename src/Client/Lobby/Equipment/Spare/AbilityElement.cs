/// <summary>A raw value of the worn item, and that of another if it differs: red when lower, blue when higher.</summary>
public sealed class AbilityElement : Component
{
    public Label abilityName = null!;
    public Label valueA = null!;
    public Label valueDiff = null!;
    public Label valueB = null!;

    /// <summary>Shows a row for each of the named values.</summary>
    /// <param name="worn">None when the shown item is the worn one, or nothing is worn.</param>
    public static void Show<TAbility>(AbilityElement[] rows, Func<TAbility, float> shown, Func<TAbility, float>? worn)
        where TAbility : struct, Enum
    {
        var abilities = Enum.GetValues<TAbility>();
        for (var i = 0; i < rows.Length && i < abilities.Length; i++)
        {
            var name = abilities[i].ToString();
            if (worn is null)
                rows[i].SetAbilityData(name, shown(abilities[i]));
            else
                rows[i].SetAbilityData(name, worn(abilities[i]), shown(abilities[i]));
        }
    }

    public void Clear() => SetTexts("", "", "", "");

    public void SetAbilityData(string name, float value) => SetTexts(name, "", "", $"{value}");

    public void SetAbilityData(string name, float a, float b)
    {
        var (mark, color) = b < a ? (">", "FF0000FF") : ("<", "00FFFFFF");
        if (a == b)
            SetTexts(name, $"{a}", "", "");
        else
            SetTexts(name, $"{a}", $"[{color}]{mark}[-]", $"[{color}]{b}[-]");
    }

    void SetTexts(string name, string a, string difference, string b) =>
        (abilityName.Text, valueA.Text, valueDiff.Text, valueB.Text) = (name, a, difference, b);
}
