/// <summary>Tells what a relic has given the own hero.</summary>
public sealed class RelicGetNotification : AppointedNotification
{
    public Label titleText = null!;
    public Label descText = null!;

    public void UpdateData(string title, string desc) => (titleText.Text, descText.Text) = (title, desc);
}
