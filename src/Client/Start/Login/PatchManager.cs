/// <summary>
/// The first step before sign-in. There is nothing to download, so it only loads the tables that every scene needs.
/// </summary>
public sealed class PatchManager : SingletonBehaviour<PatchManager>
{
    public Label progresstext = null!;
    public LoadingBar loadingBar = null!;

    /// <summary>Where the gate says that patches lie.</summary>
    public string? PatchURL { get; set; }

    /// <summary>True until the step has ended, and also before it begins.</summary>
    public bool IsPatching { get; private set; } = true;

    public void Patch(Action<bool> onFinished) => Run(Finish(onFinished));

    IEnumerator<Wait> Finish(Action<bool> onFinished)
    {
        loadingBar.Node.Active = false;
        progresstext.Text = "";

        var tables = DesignDataManager.Instance;
        yield return Wait.For(tables.Load(eDesigDataType.Common));
        IsPatching = false;

        if (tables.Failure != null)
            DialogManager.Instance.ShowErrorRestartPopup();

        onFinished(tables.Failure == null);
    }
}
