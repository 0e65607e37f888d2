namespace Client;

/// <summary>One term with its box to tick and the button that shows its text.</summary>
public sealed class TermRow : Component
{
    public Toggle tick = null!;
    public Label termTitle = null!;
    public Button detail = null!;

    /// <summary>Ticked, or not asked for at all.</summary>
    public bool IsSettled => tick.IsOn || !Node.Active;

    public void Show(string? title, string? address, bool isChecked, EULAPopup.OnOpenEULADetailDialog openDetail)
    {
        Node.Active = !string.IsNullOrEmpty(title);
        termTitle.Text = title ?? "";
        tick.IsOn = isChecked;
        detail.Clicked.Set(_ => openDetail(termTitle.Text, address ?? ""));
    }
}
