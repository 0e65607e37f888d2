namespace Client;

/// <summary>Colours the body on which its effect hangs, for as long as the effect is shown.</summary>
public sealed class BodyTint : Component
{
    public Color color = Color.White;

    Brimzel.Character.Character? bearer;

    protected override void OnShow() => bearer = Node.Parent?.Up<Brimzel.Character.Character>();

    protected override void OnHide()
    {
        bearer?.SetTint(Color.White);
        bearer = null;
    }

    // Again in each frame: a hit clears a monster's colours, armour changes, and of two conditions the other may have ended.
    protected override void Frame() => bearer?.SetTint(color);
}
