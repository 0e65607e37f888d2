namespace Tolvan;

/// <summary>The stand-in platform's own screen, above all of the game's: pick an identity, name a new one, or cancel.</summary>
public sealed class IdentityChooser : PlatformSheet
{
    public Label title = null!;
    public Grid identities = null!;
    public Label emptyHint = null!;
    public TextBox newName = null!;
    public Button create = null!;

    Action<string?>? chosen;
    string? chosenName;

    /// <param name="onChosen">Gets null when the player cancels, or the sheet goes with its scene.</param>
    public void Show(string platform, List<LocalProfile> profiles, Action<string?> onChosen)
    {
        chosen = onChosen;
        title.Text = GameTextManager.GetText(GameTextTag.identity_title, platform);
        emptyHint.Node.Active = profiles.Count == 0;
        Lists.Bind(identities, profiles, (IdentityRow row, LocalProfile profile) =>
            (row.portrait.SpriteName, row.caption.Text) = (profile.Portrait, profile.Name));
        OnNameChanged();
    }

    public void OnNameChanged() => create.Usable = !string.IsNullOrWhiteSpace(newName.Text);

    public void OnClickIdentity(IdentityRow row) => Choose(row.caption.Text);

    public void OnClickCreate()
    {
        if (create.Usable)
            Choose(newName.Text.Trim());
    }

    protected override void OnDestroy() => Dispatcher.Post(() => chosen?.Invoke(chosenName));

    void Choose(string name)
    {
        chosenName = name;
        Close();
    }
}

/// <summary>One identity in the <see cref="IdentityChooser"/>.</summary>
public sealed class IdentityRow : Component
{
    public Sprite portrait = null!;
    public Label caption = null!;
}
