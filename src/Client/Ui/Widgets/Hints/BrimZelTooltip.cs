/// <summary>A tooltip whose title and text are keys of the text tables, shown above everything by the dialog service.</summary>
public sealed class BrimZelTooltip : GameTooltip
{
    // What the keys stand for, to be looked at while a scene is set up.
    public string titleSample { get; private set; } = "";
    public string textSample { get; private set; } = "";

    public void SetTitleKey(GameTextTag tag, params string[]? args) => SetTitleKey(tag.ToString(), args);

    public void SetTextKey(GameTextTag tag, params string[]? args) => SetTextKey(tag.ToString(), args);

    public void UpdateSample()
    {
        titleSample = TitleKey == "" ? titleSample : GameTextManager.GetText(TitleKey);
        textSample = TextKey == "" ? textSample : GameTextManager.GetText(TextKey);
    }

    protected override string TextOf(string key, string[] args) => GameTextManager.GetText(key, args);

    protected override GameUITooltip? GetGameUITooltip() => DialogManager.IsLive() ? DialogManager.Instance.GetTooltip() : null;
}
