namespace Client;

/// <summary>One caller's claim on the busy indicator: while any is out, touches and the back key are dead.</summary>
/// <remarks>Releasing it twice, or after all holds were voided, does nothing.</remarks>
public sealed class BusyHold : IDisposable
{
    const float Veil = 0.1f;

    static readonly List<BusyHold> holds = [];

    static BusyHold() => Game.OnReset(holds.Clear);

    BusyHold()
    {
    }

    public static bool IsAny => holds.Count > 0;

    /// <summary>Blocks the screen until the hold is disposed. The look of the first holder stays until the last has let go.</summary>
    public static BusyHold Take(string text = "", float alpha = 0.5f, bool showSprite = true)
    {
        var hold = new BusyHold();
        holds.Add(hold);
        IDialogs.Current?.ShowBusy(text, alpha, showSprite);
        return hold;
    }

    /// <returns>Null when the player may go on.</returns>
    public static BusyHold? Take(Waiting waiting) => waiting switch
    {
        Waiting.Unseen => Take(alpha: 0, showSprite: false),
        Waiting.Dimmed => Take(alpha: Veil, showSprite: false),
        Waiting.Spinner => Take(),
        _ => null,
    };

    /// <summary>Frees the screen, whoever holds it.</summary>
    public static void VoidAll()
    {
        holds.Clear();
        IDialogs.Current?.HideBusy();
    }

    public void Dispose()
    {
        if (!holds.Remove(this) || IsAny)
            return;

        IDialogs.Current?.HideBusy();
        Ui.EndDoubleClick();
    }
}
