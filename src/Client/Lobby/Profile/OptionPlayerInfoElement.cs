/// <summary>A figure of the player with its name, for pages that list some.</summary>
public sealed class OptionPlayerInfoElement : Component
{
    public Label name = null!;
    public Label value = null!;

    public void Set(string name, string value) => (this.name.Text, this.value.Text) = (name, value);
}
