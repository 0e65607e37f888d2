/*
 * Lets the player pick a country from rows of two and change to it, for nothing while a free
 * change is left and at a cost after that. The picked country is kept in _countryCode and the one
 * in force is read through Mine; StartProcess makes them equal, and a tap on an element moves only
 * the pick. Redraw derives the flag, texts and buttons from both. OnChangeButton asks first, then
 * sends the request and redraws on the answer.
 */
using TolvanGame;
using static GameTextTag;

/// <summary>The choice of the player's country: once for free, then for gems.</summary>
public sealed class OptionCountry : View
{
    const float SpringStrength = 8;

    /// <summary>
    /// Keeps the mapping's order; an odd count leaves one country in the last row, so 5 make rows
    /// of 2, 2 and 1.
    /// </summary>
    static readonly KeyValuePair<string, string>[][] Rows = [.. GameConfig.countryCodes_NamesMapping.Chunk(2)];

    public Scroll scrollView = null!;
    public Wrap wrapContent = null!;
    public Sprite flagSprite = null!;
    public Label countryNameLabel = null!;
    public Label countryDescLabel = null!;
    public Node changeButton = null!;
    public Node costGroup = null!;
    public Label changeCostLabel = null!;
    public Node changeInformationLabel = null!;

    string _countryCode = "";

    protected override ISignal[] Signals => [Player.ChangeCountry];

    static PlayerModel Player => ModelCenter.Player;

    static bool IsFree => Player.PlayerInfo.CountryChange > 0;

    static int Cost => FactorREFData.Instance.data.CountryChangeCost;

    /// <summary>
    /// Empty while the player has no country.
    /// </summary>
    static string Mine => Player.Country ?? "";

    public static string FlagOf(string countryCode)
    {
        // Sprite names hold the code in lower case, so KR becomes flag_kr; a code without a sprite
        // falls back to the unknown flag.
        var flag = $"flag_{countryCode.ToLowerInvariant()}";
        return SpriteAtlas.Has(flag) ? flag : "flag_unknown";
    }

    public override void StartProcess()
    {
        _countryCode = Mine;
        Redraw();
        // Needs the rows that Redraw has just bound, since it measures their places.
        MoveMyCountry();
    }

    public void SelectElement(OptionCountryElement country)
    {
        _countryCode = country.CountryCode;
        Redraw();
    }

    public void OnChangeButton()
    {
        // The list moves on under the question, so what is asked for is settled now.
        var country = _countryCode;
        var question = GameTextManager.GetText(IsFree ? icon_change_text_3 : icon_change_text_5, GameTextManager.GetText(country_text));
        Popups.Confirm(question, () => this.Send(
            new CountryChangeReq { Country = country, UseCash = IsFree ? 0 : Cost },
            _ =>
            {
                // The free change was spent after the country had been announced.
                Redraw();
                Popups.Inform(GameTextManager.GetText(icon_change_text_1, GameTextManager.GetText(country_text)));
            }));
    }

    protected override void Redraw()
    {
        wrapContent.Bind(Rows, (OptionCountryRow row, KeyValuePair<string, string>[] pair) => row.SetData(pair, Mine, _countryCode));
        scrollView.Refresh();

        flagSprite.SpriteName = FlagOf(_countryCode);
        countryNameLabel.Text = GameConfig.countryCodes_NamesMapping.GetValueOrDefault(_countryCode, "").Trim();
        countryDescLabel.Text = IsFree
            ? GameTextManager.GetText(icon_change_text_4, GameTextManager.GetText(country_text))
            : GameTextManager.GetText(icon_change_text_2, GameTextManager.GetText(country_text), Cost);

        // The pick must differ from the player's country for the button to show, and the cost
        // shows only with the button and once no free change is left.
        changeButton.Active = _countryCode != Mine;
        changeInformationLabel.Active = !changeButton.Active;
        costGroup.Active = changeButton.Active && !IsFree;
        changeCostLabel.Text = $"{Cost}";
    }

    /// <summary>Lets the list spring to the player's country, which stands below another row where there is one.</summary>
    void MoveMyCountry()
    {
        var row = Array.FindIndex(Rows, pair => pair.Any(country => country.Key == Mine));
        if (row < 0)
            return;

        // Aims one row above the player's, but no further than the last full view. With 100 rows
        // of which 6.5 fit, the cast gives 6 and the limit is 94: row 10 starts at 9, row 0 at 0
        // and row 98 at 94.
        var first = Math.Clamp(row - 1, 0, Rows.Length - (int)(scrollView.Size.Y / wrapContent.Cell.Y));
        // Brings the row's rectangle into the scroll view's space, so that the two edges below can
        // be compared.
        var place = Ui.Carry(wrapContent.PlaceOf(first), wrapContent.Node, scrollView.Node);
        // Shifts by the gap between the two upper bounds: 300 for the view and 120 for the row
        // move it by 180, and the edges meet.
        scrollView.SpringTo(scrollView.Node.Position.XY() + new Vector2(0, scrollView.Rect.Max.Y - place.Max.Y), SpringStrength);
    }
}
