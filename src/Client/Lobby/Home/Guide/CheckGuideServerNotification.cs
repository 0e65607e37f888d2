/// <summary>The dot that says the notice has changed since it was last read.</summary>
public sealed class CheckGuideServerNotification : Component
{
    public Node guideSpriteGroup = null!;

    public void Check() => guideSpriteGroup.Active = ModelCenter.Etc.IsNewNotice;

    protected override void OnShow()
    {
        Listen(ModelCenter.Etc.OnNewServerNotice, isNew => guideSpriteGroup.Active = isNew);
        Check();
    }
}
