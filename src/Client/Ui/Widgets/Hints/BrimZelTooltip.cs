/// <summary>A tooltip whose title and text are keys of the text tables, shown above everything by the dialog service.</summary>
public sealed class BrimZelTooltip : GameTooltip
{
    public void SetTitleKey(GameTextTag tag, params string[]? args) => SetTitleKey(tag.ToString(), args);

    public void SetTextKey(GameTextTag tag, params string[]? args) => SetTextKey(tag.ToString(), args);

    protected override string TextOf(string key, string[] args) => GameTextManager.GetText(key, args);

    protected override GameUITooltip? GetGameUITooltip() => DialogManager.IsLive() ? DialogManager.Instance.GetTooltip() : null;
}
