/// <summary>One tab of the shop's tab bar, with the page that belongs to it.</summary>
public sealed class CustomToggleTab : Component
{
    public Node tabMain = null!;
    public Node enableTab = null!;
    public Node disableTab = null!;
    public Node? guideMark;

    // TODO(CustomToggleController): Controller (Node.Up unless SetController gave one); a tap calls Controller.SetTab(this)
    public void SetEnable(bool isEnable) => (disableTab.Active, enableTab.Active, tabMain.Active) = (!isEnable, isEnable, isEnable);

    public void ShowGuide(bool isEnable) => guideMark?.Active = isEnable;
}
