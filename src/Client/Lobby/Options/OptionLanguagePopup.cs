/// <summary>The choice of the game's language, each named in itself. The game starts again in the new one.</summary>
public sealed class OptionLanguagePopup : ChoicePopup
{
    const float FadeSeconds = 0.5f;

    static readonly SystemLanguage[] Languages =
    [
        SystemLanguage.English, SystemLanguage.Korean, SystemLanguage.ChineseTraditional, SystemLanguage.ChineseSimplified,
        SystemLanguage.Japanese, SystemLanguage.Indonesian, SystemLanguage.Thai, SystemLanguage.Vietnamese, SystemLanguage.Spanish,
        SystemLanguage.French,
    ];

    protected override int Current => Array.IndexOf(Languages, Option.Instance.Language);

    public override void OnClickApplyButton()
    {
        var language = Languages[Chosen];
        Node.Up<OptionWindow>()!.Close();
        DialogManager.Instance.FadeIn(FadeSeconds);

        // By then this popup is hidden, but the lobby is still there.
        Lobby.After(FadeSeconds, () =>
        {
            Option.Instance.Language = language;
            GameManager.Instance.RestartGame();
        });
    }

    protected override List<ChoiceElement> DrawRows() =>
    [
        .. Lists.Bind(grid, Languages, (LanguageElement card, SystemLanguage language) =>
            card.Set(language, Utils.GetLanguageUIName(language))),
    ];
}
