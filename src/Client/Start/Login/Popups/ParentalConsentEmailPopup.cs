/// <summary>Asks a young player for the address to which the consent code is sent.</summary>
public sealed class ParentalConsentEmailPopup : ParentalConsentPopup
{
    Action<bool, string?>? _onParentalConsentEmailDialogClosed;

    /// <param name="onParentalConsentEmailDialogClosed">Told once: whether the player cancelled, and else the address.</param>
    public void Set(int age, Action<bool, string?> onParentalConsentEmailDialogClosed)
    {
        _onParentalConsentEmailDialogClosed = onParentalConsentEmailDialogClosed;
        Explain(StringTag.ParentalConsentDesc, age, StringTag.Email);
    }

    public void OnClickYes()
    {
        if (!Utils.IsMailAddress(input.Text))
        {
            Refuse();
            return;
        }

        Report(input.Text);
        Close();
    }

    public void OnClickNo() => Close();

    public override void Close()
    {
        Report(null);
        base.Close();
    }

    void Report(string? address)
    {
        var asker = _onParentalConsentEmailDialogClosed;
        _onParentalConsentEmailDialogClosed = null;
        asker?.Invoke(address == null, address);
    }
}
