namespace Client;

/// <summary>How many items are new, in red; if none is, how many can be improved, in jade.</summary>
public sealed class CountBadge : Component
{
    const int HighestCount = 99;

    public Label count = null!;

    public void Show(int fresh, int improvable)
    {
        Node.Active = fresh + improvable > 0;
        Node.Get<Sprite>()!.SpriteName = fresh > 0 ? "Badge_Count" : "Badge_Ready";
        count.Text = Math.Min(fresh > 0 ? fresh : improvable, HighestCount).ToString();
        count.Color = fresh > 0 ? UiColors.Bone : UiColors.Ink;
    }
}
