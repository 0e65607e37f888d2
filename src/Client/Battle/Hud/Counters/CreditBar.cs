/*
 * Shows the hero's credits and follows their changes only while open: ShowUI registers for the
 * credit message and HideUI removes that registration.
 */
using Brimzel.String.Notification;

/// <summary>The credits that the own hero carries.</summary>
public sealed class CreditBar : Component
{
    public Node ui = null!;
    public ScaleTween creditIconScale = null!;
    public Label creditText = null!;

    public void ShowUI()
    {
        ui.Active = true;
        NotificationCenter.Instance.AddObserver(this, GameMessage.UpdateGameCredit, UpdateGameCredit);
        // The message tells only of later changes, so the present amount is drawn at once.
        UpdateGameCredit();
    }

    public void HideUI()
    {
        NotificationCenter.Instance.RemoveObserver(this, GameMessage.UpdateGameCredit);
        ui.Active = false;
    }

    public void Close() => HideUI();

    void UpdateGameCredit()
    {
        creditText.Node.Ensure<RollingNumber>().SetNumber(GameSceneManager.Instance.Credit);
        creditIconScale.Play();
    }
}
