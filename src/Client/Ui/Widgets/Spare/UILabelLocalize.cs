/// <summary>Shows a text of the tables, with its arguments, in the label on its node, and follows the language.</summary>
public sealed class UILabelLocalize : Component
{
    /// <summary>Draws only when code sets a key.</summary>
    public bool ignoreUpdate;
    public string _key = "";
    public string[] _args = [];

    /// <summary>What the key stands for, to be looked at while a scene is set up.</summary>
    public string textSample { get; private set; } = "";

    public Label uiLabel => Node.Ensure<Label>();

    public void SetTextKey(GameTextTag tag, params string[] args) => SetTextKey(tag.ToString(), args);

    public void SetTextKey(string key, params string[] args)
    {
        (_key, _args) = (key, args);
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (_key.Length > 0)
            uiLabel.Text = Formatted(GameTextManager.GetText(_key)) is { Length: > 0 } text ? text : $"ERROR[{_key}]";
    }

    /// <summary>Shows the bare text, unless the tables lack it.</summary>
    public void UpdateSample()
    {
        if (_key == "")
            return;

        textSample = GameTextManager.GetText(_key);
        if (!textSample.Contains("Unknown:"))
            uiLabel.Text = textSample;
    }

    public void ExcuteSample()
    {
        UpdateSample();
        UpdateUI();
    }

    public void OnChangeLanguage() => UpdateUI();

    protected override void OnShow()
    {
        if (ignoreUpdate)
            return;

        Listen(GameTextManager.Instance.ChangeLanguage, _ => OnChangeLanguage());
        UpdateUI();
    }

    string? Formatted(string text)
    {
        try
        {
            return _args.Length > 0 ? string.Format(text, _args) : text;
        }
        catch (FormatException)
        {
            Log.Once($"The text {_key} does not fit its {_args.Length} arguments.");
            return null;
        }
    }
}
