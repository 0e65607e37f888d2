using System.Globalization;
using Tolvan;

/// <summary>Collects the player's agreement to the terms, and a parent's address from one who is too young.</summary>
public sealed class EULAPopup : PopupWindow
{
    public Grid contentsGrid = null!;

    /// <summary>The terms of service, the use of personal data, and the optional consent to advertising.</summary>
    public TermRow[] terms = [];
    public Node overAgeElement = null!;
    public Toggle toggleOverAge = null!;
    public Label overAgeTitle = null!;
    public TwinButton secondButton = null!;
    public Widget mainGroup = null!;

    /// <summary>The popup's height without any row.</summary>
    public float frameHeight;

    EULA.OnConfirmEULA? onConfirm;
    int age;

    public delegate void OnOpenEULADetailDialog(string title, string content);

    public void SetData(
        string[] titles, string[] contents, bool[] isChecked, bool checkAge, int age, OnOpenEULADetailDialog onOpenDetail,
        EULA.OnConfirmEULA onConfirm)
    {
        (this.age, this.onConfirm) = (age, onConfirm);
        foreach (var (i, term) in terms.Index())
            term.Show(titles.ElementAtOrDefault(i), contents.ElementAtOrDefault(i), isChecked.ElementAtOrDefault(i), onOpenDetail);

        overAgeElement.Active = checkAge;
        toggleOverAge.IsOn = false;
        overAgeTitle.Text = string.Format(CultureInfo.CurrentCulture, TextManager.GetString(StringTag.OverYearsOld), age);

        mainGroup.Height = frameHeight + contentsGrid.Cell.Y * contentsGrid.Node.Children.Count(row => row.Active);
        contentsGrid.Reposition();
        OnTicked();
    }

    public void OnTicked() => secondButton.Usable = terms[0].IsSettled && terms[1].IsSettled;

    public void OnClickAgreeToAll()
    {
        foreach (var term in terms)
            term.tick.IsOn = term.Node.Active;

        toggleOverAge.IsOn = overAgeElement.Active;
        Confirm(null);
    }

    public void OnClickAgree()
    {
        if (overAgeElement.Active && !toggleOverAge.IsOn)
            Node.Up<LoginWindow>()!.AskForParentsAddress(age, Confirm);
        else
            Confirm(null);
    }

    public void OnClickAgreeTooEarly() => Popups.Toast(GameTextTag.terms_tick_first);

    /// <summary>Signing in waits for the answer, so the popup stays until it has one.</summary>
    public override void Close()
    {
        if (onConfirm == null)
            base.Close();
    }

    void Confirm(string? parentsAddress)
    {
        var confirm = onConfirm;
        onConfirm = null;
        Close();
        confirm?.Invoke(terms[0].tick.IsOn, terms[1].tick.IsOn, terms[2].tick.IsOn, toggleOverAge.IsOn, parentsAddress);
    }
}
