using System.Globalization;
using Tolvan;

namespace Client;

/// <summary>What the two popups of a parent's consent share: an explanation, and one line to fill in.</summary>
public abstract class ParentalConsentPopup : PopupWindow
{
    public Label title = null!;
    public Label desc = null!;
    public TextBox input = null!;

    public override void Close()
    {
        input.Text = "";
        base.Close();
    }

    protected static void Refuse() => Popups.Toast(GameTextTag.chat_word_ban);

    protected void Explain(StringTag text, int age, StringTag placeholder)
    {
        title.Text = TextManager.GetString(StringTag.ParentalConsent);
        desc.Text = string.Format(CultureInfo.CurrentCulture, TextManager.GetString(text), age);
        input.Placeholder = TextManager.GetString(placeholder);
    }
}
