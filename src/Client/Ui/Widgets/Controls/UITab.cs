/// <summary>One tab of a tab bar: on, off, or not available, each with a look of its own.</summary>
public class UITab : Component
{
    public bool _isAvailable = true;
    public bool _isStart;
    public Node? enableGroup;
    public Node? disableGroup;
    public Node? unUsedGroup;

    /// <summary>What else is shown while the tab is on, such as its page.</summary>
    public Node[] enableList = [];
    public Node[] disableList = [];
    public Sprite[] iconList = [];

    UITabController? _tabController;
    bool _isState;

    public bool IsStart => _isStart;
    public bool IsAvailable => _isAvailable;

    /// <summary>
    /// Ignores the call while the tab is unavailable, so SetAvailable has to write _isAvailable
    /// before it calls this.
    /// </summary>
    public void Set(bool isState)
    {
        if (!_isAvailable)
            return;

        _isState = isState;
        SetTab(isState);
        ShowLists(on: isState, off: !isState);
    }

    /// <summary>
    /// Switches the look alone; the remembered state and the two lists stay with Set. Turning on a
    /// tab that is already on plays its tweens again.
    /// </summary>
    public void SetTab(bool isState)
    {
        enableGroup?.Active = isState;
        disableGroup?.Active = !isState;
        if (isState)
            PlayTweeners();
    }

    public void SetAvailable(bool isAvailable)
    {
        _isAvailable = isAvailable;
        if (!isAvailable)
        {
            // Forgets that the tab was on, so it comes back switched off when it is made available
            // again.
            _isState = false;
            SetTab(false);
        }

        if (unUsedGroup == null)
            return;

        unUsedGroup.Active = !isAvailable;
        // SetTab(false) may just have shown the off look, which would stand beside the unavailable
        // one. For an available tab, Set brings back whichever look _isState asks for.
        disableGroup?.Active = false;
        if (isAvailable)
            Set(_isState);
        else
            ShowLists(on: false, off: false);
    }

    public void SetTabName(string text)
    {
        foreach (var look in (ReadOnlySpan<Node?>)[enableGroup, disableGroup, unUsedGroup])
            look?.All<Label>().ForEach(label => label.Text = text);
    }

    public void SetIconSprite(string spriteName) => Array.ForEach(iconList, icon => icon.SpriteName = spriteName);

    public void SetActiveIconSprite(bool state) => Array.ForEach(iconList, icon => icon.Node.Active = state);

    public void PlayTweeners() => Tween.PlayAll(Node);

    public void SetParentController(UITabController controller) => _tabController = controller;

    public void RemoveObject()
    {
        Node.Active = false;
        ShowLists(on: false, off: false);
    }

    protected override void OnCreate() => Node.Ensure<Widget>().Touchable = true;

    protected override void OnShow() => Listen(Node.Ensure<Widget>().Clicked, _ => OnClick());

    void OnClick()
    {
        // The controller turns the other tabs off first and then calls Set(true) here, so a tab in
        // a bar does not switch itself.
        if (_tabController != null)
            _tabController.SetTab(this, notify: true);
        else
            Set(!_isStart);
    }

    /// <summary>
    /// Two flags, because an unavailable or removed tab shows neither list. A node in both lists
    /// follows off, which is written last.
    /// </summary>
    void ShowLists(bool on, bool off)
    {
        Array.ForEach(enableList, node => node.Active = on);
        Array.ForEach(disableList, node => node.Active = off);
    }
}
