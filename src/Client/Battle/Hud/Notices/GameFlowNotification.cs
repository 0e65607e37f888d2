/// <summary>Announces a turn of the battle: supplies, the safe zone, the final stage.</summary>
public sealed class GameFlowNotification : AppointedNotification
{
    public Label noticeMessage = null!;

    public void UpdateData(string text) => noticeMessage.Text = text;
}
