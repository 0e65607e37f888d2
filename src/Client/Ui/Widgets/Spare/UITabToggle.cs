/// <summary>Gives the toggle on its node the look of a tab.</summary>
public sealed class UITabToggle : Component
{
    public Node onGroup = null!;
    public Color onTitleColor = Color.White;
    public Color offTitleColor = Color.Black;
    public Node[] activate = [];
    public Node[] deactivate = [];

    /// <summary>
    /// Needs a Toggle on this same node; the state is read from it at each use and not stored here.
    /// </summary>
    Toggle Switch => Node.Get<Toggle>()!;

    public void OnChangeState()
    {
        // Active in both states: off is alpha 0, and the tweens are then played the other way.
        onGroup.Active = true;
        SetOnGroupAlpha(Switch.IsOn ? 1 : 0);
        SetLabelsColor(Switch.IsOn ? onTitleColor : offTitleColor);
        onGroup.All<Tween>().ForEach(tween => tween.PlayTowards(Switch.IsOn));
    }

    public void Toggle()
    {
        Array.ForEach(activate, node => node.Active = Switch.IsOn);
        // Runs last, so a node listed in both arrays ends up inactive when on and active when off.
        Array.ForEach(deactivate, node => node.Active = !Switch.IsOn);
    }

    public void SetOnGroupAlpha(float value) => onGroup.Ensure<Widget>().Alpha = value;

    public void SetLabelsColor(Color color) => Node.All<Label>().ForEach(label => label.Color = color);

    protected override void OnShow()
    {
        Listen(Switch.Changed, _ => Redraw());
        // Draws the present state at each show, without waiting for a change.
        Redraw();
    }

    void Redraw()
    {
        OnChangeState();
        Toggle();
    }
}
