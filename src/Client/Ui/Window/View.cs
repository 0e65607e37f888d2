namespace Client;

/// <summary>A part of the screen that shows what the models hold: a window, a card, a row.</summary>
/// <remarks>It names the signals that change its content and draws it in <see cref="Redraw"/>; the rest happens by itself.</remarks>
public abstract class View : Component
{
    /// <summary>While it is shown, each of these has it drawn afresh.</summary>
    protected virtual ISignal[] Signals => [];

    /// <summary>
    /// What else it does each time it is shown, after it is drawn: go to the start of a list, ask the server, begin a routine.
    /// </summary>
    public virtual void StartProcess()
    {
    }

    /// <summary>Draws it afresh, for a neighbour that knows of a change and has no signal to raise.</summary>
    public void UpdateUI() => Redraw();

    /// <summary>Draws the whole content from the models: each time it is shown, and at each of its <see cref="Signals"/>.</summary>
    protected virtual void Redraw()
    {
    }

    protected sealed override void OnShow()
    {
        Redraw();
        foreach (var signal in Signals)
            Listen(signal, Redraw);

        Enter();
    }

    /// <summary>For the bases of windows, which add steps of their own around <see cref="StartProcess"/>.</summary>
    private protected virtual void Enter() => StartProcess();
}
