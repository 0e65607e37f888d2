/// <summary>One country of the list.</summary>
public sealed class OptionCountryElement : Component
{
    public Sprite flagSprite = null!;
    public Label nameLabel = null!;
    public Node select = null!;
    public Node current = null!;

    public string CountryCode { get; private set; } = "";

    /// <summary>
    /// The two marks are independent: the player's own country, when it is also the chosen one,
    /// shows both at once.
    /// </summary>
    public void SetData(string countryCode, string countryName, bool isCurrent, bool isSelected)
    {
        // Kept so that the holder can read which country this element shows.
        CountryCode = countryCode;
        flagSprite.SpriteName = OptionCountry.FlagOf(countryCode);
        nameLabel.Text = countryName.Trim();
        (current.Active, select.Active) = (isCurrent, isSelected);
    }
}
