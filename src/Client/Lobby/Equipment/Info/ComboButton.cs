using Brimzel.Design;

/// <summary>One blow of a weapon's chain, or its skill.</summary>
public sealed class ComboButton : Component
{
    /// <summary>In the chain of a weapon.</summary>
    public const int Blows = 4;

    public Sprite background = null!;
    public Sprite icon = null!;
    public Label comboCount = null!;
    public Node selectSprite = null!;

    public Skill? Skill { get; private set; }

    /// <param name="blow">0 to 3; any other stands for the skill.</param>
    public static void ShowSign(int blow, Sprite ground, Sprite sign, Label number) =>
        (ground.SpriteName, sign.SpriteName, number.Text) = blow is >= 0 and < Blows
            ? ("CardDetail_Combo_Background", $"CardDetail_Combo_{blow + 1:D2}", $"{blow + 1}")
            : ("CardDetail_SpecialSkill_Background", "CardDetail_SpecialSkill_01", "");

    /// <inheritdoc cref="ShowSign"/>
    public void Set(int blow, Skill? skill)
    {
        (Skill, Node.Active) = (skill, skill != null);
        ShowSign(blow, background, icon, comboCount);
    }
}
