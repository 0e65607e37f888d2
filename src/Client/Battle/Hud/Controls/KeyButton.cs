namespace Client;

/// <summary>Lets a key tap the plain button on its node.</summary>
public sealed class KeyButton : PressFireButton
{
    protected override void OnKeyDown() => Node.Get<Button>()!.Click();
}
