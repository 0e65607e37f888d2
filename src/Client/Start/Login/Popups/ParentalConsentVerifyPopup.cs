using Tolvan;

/// <summary>Asks for the code that a parent was sent, or has it sent again.</summary>
public sealed class ParentalConsentVerifyPopup : ParentalConsentPopup
{
    public Button resendButton = null!;

    Action<string>? _onParentalConsentVerifyCodeEntered;

    /// <summary>False when it was closed with neither a code nor an address.</summary>
    public bool IsAnswered { get; private set; }

    public void Set(int age, Action<string> onParentalConsentVerifyCodeEntered)
    {
        _onParentalConsentVerifyCodeEntered = onParentalConsentVerifyCodeEntered;
        IsAnswered = false;
        Explain(StringTag.ParentalConsentVerifyDesc, age, StringTag.TolvanIDCode);
        resendButton.Text = TextManager.GetString(StringTag.ResendEmail);
    }

    public void OnClickYes()
    {
        if (input.Text.Length == 0)
        {
            Refuse();
            return;
        }

        IsAnswered = true;
        _onParentalConsentVerifyCodeEntered?.Invoke(input.Text);
        Close();
    }

    public void OnClickResend() => Node.Up<LoginWindow>()!.AskForParentsAddress(EULA.ageYears, address =>
    {
        IsAnswered = true;
        Close();
        WebManager.Instance.webClient?.RequestResendParentalConsentEmail(address, _ => GameManager.Instance.RestartGame());
    });
}
