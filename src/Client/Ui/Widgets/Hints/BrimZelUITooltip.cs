/// <summary>The dialog service's tooltip box, which lies above every popup and message.</summary>
public sealed class BrimZelUITooltip : GameUITooltip
{
    const int TopDepth = 1050;

    protected override void OnShow() => Node.Ensure<Panel>().Depth = TopDepth;

    protected override void OnHide() => Node.Get<Panel>()?.Depth = 0;
}
