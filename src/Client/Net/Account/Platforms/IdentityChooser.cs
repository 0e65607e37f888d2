/*
 * Shows the known identities and hands the player's choice to the callback given to Show. Picking
 * a row, creating a name and cancelling all end in Finish, which removes the screen and then
 * reports.
 */
namespace Tolvan;

/// <summary>The stand-in platform's own screen, above all of the game's: pick an identity, name a new one, or cancel.</summary>
public sealed class IdentityChooser : Component
{
    public Label title = null!;
    public Grid identities = null!;
    public Label emptyHint = null!;
    public TextBox newName = null!;
    public Button create = null!;

    Action<string?>? chosen;

    /// <param name="onChosen">Gets null when the player cancels.</param>
    public void Show(string platform, List<string> names, Action<string?> onChosen)
    {
        chosen = onChosen;
        title.Text = GameTextManager.GetText(GameTextTag.identity_title, platform);
        emptyHint.Node.Active = names.Count == 0;
        Lists.Bind(identities, names, (Button row, string name) => row.Text = name);
        // Sets the create button's state before anything is typed.
        OnNameChanged();
    }

    public void OnNameChanged() => create.Usable = !string.IsNullOrWhiteSpace(newName.Text);

    public void OnClickIdentity(Button row) => Finish(row.Text);

    public void OnClickCreate()
    {
        // Trimming makes " Ann " the same as "Ann", so typing a known name signs in to that
        // identity.
        if (create.Usable)
            Finish(newName.Text.Trim());
    }

    public void OnClickCancel() => Finish(null);

    /// <summary>
    /// The back key cancels while the screen is shown; OnHide takes the listener off again.
    /// </summary>
    protected override void OnShow() => ThreadSafeDispatcher.Instance.PushSystemBackKeyListener(OnClickCancel);

    protected override void OnHide() => ThreadSafeDispatcher.Instance.PopSystemBackKeyListener();

    void Finish(string? name)
    {
        Node.Active = false;
        Node.Destroy();
        Dispatcher.Post(() => chosen?.Invoke(name));
    }
}
