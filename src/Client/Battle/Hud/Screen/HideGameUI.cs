/// <summary>For scenes that are filmed: it swaps the battle's screen for other things, and offers a way out.</summary>
public sealed class HideGameUI : SingletonBehaviour<HideGameUI>
{
    public List<Node> showObject = [];
    public List<Node> hideObjects = [];

    public void HideUI(bool isHide)
    {
        showObject.ForEach(node => node.Active = isHide);
        hideObjects.ForEach(node => node.Active = !isHide);
    }

    public void OnClickOption() => Popups.Confirm("게임 종료", () => BattleNetManager.Instance.SendBattleLeaveQ());
}
