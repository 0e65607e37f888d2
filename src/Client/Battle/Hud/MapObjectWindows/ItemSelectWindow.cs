namespace Client;

/// <summary>A window of goods of which the player picks one at a time: those of a chest, a jar or a shop.</summary>
public abstract class ItemSelectWindow : MapObjectWindow
{
    public enum eState
    {
        Opening,
        Opened,
        Closing,
        Close,
    }

    const float OpenSeconds = 0.3f;
    const float CloseSeconds = 0.2f;
    const float SmallestScale = 0.1f;
    const string Transition = nameof(Transition);

    public Node mainGroup = null!;
    public Label description = null!;
    public PlayItemSlotChooser selectPlayItems = null!;
    public List<ItemSelectButton> productItems = [];

    /// <summary>The play item that waits for the player to name its slot.</summary>
    ItemSelectButton? waiting;

    public eState CurrentState { get; private set; } = eState.Close;

    public override bool IsOpen => CurrentState != eState.Close;

    protected bool TakesChoices => CurrentState is eState.Opening or eState.Opened;

    /// <summary>What the description says while nothing is pointed at.</summary>
    protected virtual GameTextTag Hint => GameTextTag.item_window_hint;

    /// <summary>What the hero is doing while it is open, if anything.</summary>
    protected virtual eBehaviourState? LootingState => null;

    public void OnPressItem(ItemSelectButton button, bool isPressed)
    {
        if (isPressed && waiting != button)
            StopWaiting();

        OnPointAtItem(button, isPressed);
    }

    public void OnPointAtItem(ItemSelectButton button, bool isOver)
    {
        button.SelectUI(isOver || waiting == button);
        if (isOver)
            description.Text = button.Description;
    }

    public void OnClickItem(ItemSelectButton button)
    {
        if (!TakesChoices || !button.Confirm())
            return;

        StopWaiting();
        if (PlayItemSlotChooser.SlotFor(button.PlayItem) is { } slot)
        {
            Choice(button, slot);
            return;
        }

        waiting = button;
        button.SelectUI(true);
        selectPlayItems.Ask(chosen => Choice(button, chosen));
    }

    public override void Close()
    {
        if (CurrentState != eState.Opened)
            return;

        CurrentState = eState.Closing;
        OnClosing();
        if (MyHero is { } hero && hero.behaviourState == LootingState)
            hero.SetAnimationState(eHeroAnimationState.LootingEnd);

        Run(Shrink(), Transition);
    }

    public override void Closed()
    {
        if (TakesChoices)
            OnClosing();

        Stop(Transition);
        CurrentState = eState.Close;
        ui.Active = false;
        Scene.ClearFunction();
    }

    protected abstract void Draw(ItemSelectButton button, int index);

    /// <summary>Asks the server for the goods at that place, which leave the window at once.</summary>
    protected abstract void Take(int index, ePlayItemPos slot);

    protected virtual void OnOpened()
    {
    }

    protected virtual void OnClosing()
    {
        StopWaiting();
        Scene.FunctionStateChange.Remove(FunctionStateChanged);
    }

    protected void Open()
    {
        // The hero may have been driven away while the goods were still on their way.
        if (Scene.FunctionState == eFunctionState.None)
        {
            Closed();
            return;
        }

        CurrentState = eState.Opening;
        ui.Active = true;
        StopWaiting();
        Redraw();
        Run(Grow(), Transition);
    }

    protected void Redraw()
    {
        if (!TakesChoices)
            return;

        foreach (var (index, button) in productItems.Index())
            Draw(button, index);

        // Another hero may have taken it.
        if (waiting is { IsCanSelect: false })
            StopWaiting();

        waiting?.SelectUI(true);
        if (waiting == null)
            description.SetText(Hint);
    }

    protected void CloseWhenNothingIsLeft()
    {
        if (productItems.Exists(static button => button.IsCanSelect))
            return;

        // The last thing may be taken while it is still growing.
        if (CurrentState == eState.Opening)
            CurrentState = eState.Opened;

        Close();
    }

    protected void StopWaiting()
    {
        waiting?.SelectUI(false);
        waiting = null;
        selectPlayItems.Node.Active = false;
    }

    void Choice(ItemSelectButton button, ePlayItemPos slot)
    {
        StopWaiting();
        MyHero?.MyHeroActionDetect();
        Take(productItems.IndexOf(button), slot);
        CloseWhenNothingIsLeft();
    }

    IEnumerator<Wait> Grow()
    {
        mainGroup.Scale = new Vector3(SmallestScale);
        yield return Tween.Scale(mainGroup, Vector3.One, OpenSeconds, Ease.OutBack).Done;

        CurrentState = eState.Opened;
        Scene.FunctionStateChange.Add(FunctionStateChanged);
        OnOpened();
        FunctionStateChanged();
    }

    IEnumerator<Wait> Shrink()
    {
        yield return Tween.Scale(mainGroup, new Vector3(SmallestScale), CloseSeconds, Ease.InCubic).Done;

        Closed();
    }
}
