/// <summary>The dot that says the notice has changed since it was last read.</summary>
public sealed class CheckGuideServerNotification : View
{
    public Node guideSpriteGroup = null!;

    protected override ISignal[] Signals => [ModelCenter.Etc.OnNewServerNotice];

    public void Check() => guideSpriteGroup.Active = ModelCenter.Etc.IsNewNotice;

    protected override void Redraw() => Check();
}
