namespace Tolvan;

/// <summary>The maker's mark, shown for a moment while the game starts.</summary>
public sealed class TolvanSplash : Component
{
    public const float Seconds = 2.5f;
    public const string Template = "Splash/TolvanSplash";

    /// <summary>The width of the mark's layout with its margins, in units.</summary>
    const float WidthNeeded = 720;

    public Node mark = null!;

    public delegate void OnSpalshClosed();

    /// <summary>How the screen is held.</summary>
    public enum Orientations
    {
        Portrait,
        Landscape,
    }

    public static void ShowTolvanSplash(Orientations orientation, OnSpalshClosed callback) =>
        Node.Spawn(Template).Get<TolvanSplash>()!.Setting(orientation, callback);

    public void Setting(Orientations orientation, OnSpalshClosed callback) => Run(ShowTolvanSplashSub(orientation, callback));

    IEnumerator<Wait> ShowTolvanSplashSub(Orientations orientation, OnSpalshClosed callback)
    {
        if (orientation == Orientations.Portrait)
            mark.Scale = new Vector3(Ui.Size.X / WidthNeeded);

        yield return Wait.Seconds(Seconds);
        callback();
        Node.Destroy();
    }
}
