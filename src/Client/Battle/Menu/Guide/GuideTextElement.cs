/// <summary>An entry of the guide that needs no sign.</summary>
public sealed class GuideTextElement : Component
{
    public Label nameLabel = null!;
    public Label descLabel = null!;

    public void SetText(string name, string desc) => (nameLabel.Text, descLabel.Text) = (name, desc);
}
