/// <summary>One button of the shared menu.</summary>
public sealed class MenuButton : Component
{
    public int Index { get; private set; }

    public void Set(int index, string buttonName)
    {
        Index = index;
        Node.Get<Button>()!.Text = buttonName.Length > 0 ? GameTextManager.GetText(buttonName) : "";
    }
}
