/*
 * Fills one row of the language list with the language's own name and a sample letter, for the
 * popup that binds the rows.
 */
namespace Client;

/// <summary>A language to choose: its own name, below a letter of its script.</summary>
public class LanguageElement : ChoiceElement
{
    /// <summary>
    /// A language without an entry gets an empty letter and no error.
    /// </summary>
    static readonly Dictionary<SystemLanguage, string> Letters = new()
    {
        [SystemLanguage.English] = "A",
        [SystemLanguage.Korean] = "한",
        [SystemLanguage.Chinese] = "中",
        [SystemLanguage.ChineseTraditional] = "繁",
        [SystemLanguage.ChineseSimplified] = "简",
        [SystemLanguage.Japanese] = "あ",
        [SystemLanguage.Indonesian] = "B",
        [SystemLanguage.Thai] = "ก",
        [SystemLanguage.Vietnamese] = "Đ",
        [SystemLanguage.Spanish] = "Ñ",
        [SystemLanguage.French] = "Ç",
    };

    public Label letter = null!;

    public void Set(SystemLanguage language, string ownName)
    {
        (name.Text, letter.Text) = (ownName, Letters.GetValueOrDefault(language, ""));
        // Each row shows its own script, whatever language the game runs in, so both labels need
        // that language's font.
        Utils.ChangeUILabelFont(name, language);
        Utils.ChangeUILabelFont(letter, language);
    }
}
