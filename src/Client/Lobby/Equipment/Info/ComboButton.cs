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

    /// <param name="index">0 to 3 for the blows, 4 for the skill.</param>
    public void Set(int index, Skill? skill)
    {
        (Skill, Node.Active) = (skill, skill != null);
        background.SpriteName = index < Blows ? "CardDetail_Combo_Background" : "CardDetail_SpecialSkill_Background";
        icon.SpriteName = index < Blows ? $"CardDetail_Combo_{index + 1:D2}" : "CardDetail_SpecialSkill_01";
        comboCount.Text = index < Blows ? $"{index + 1}" : "";
    }
}
