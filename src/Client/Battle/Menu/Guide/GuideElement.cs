/// <summary>The sign of one entry on a page of the guide. An entry with levels steps to the next one at each further tap.</summary>
public sealed class GuideElement : Component
{
    public Sprite frame = null!;
    public Sprite icon = null!;
    public Node highlight = null!;

    bool _isSelect;

    public int ReferenceId { get; private set; }
    public int MaxLevel { get; private set; } = 1;
    public int CurrentLevel { get; private set; } = 1;

    public void Set(int referenceId, int maxLevel, string spriteName, string frameSpriteName)
    {
        (ReferenceId, MaxLevel) = (referenceId, maxLevel);
        SetSprite(spriteName, frameSpriteName);
    }

    public void SetSprite(string spriteName, string frameSpriteName)
    {
        icon.SpriteName = spriteName;
        frame.Node.Active = frameSpriteName != "";
        if (frame.Node.Active)
            frame.SpriteName = frameSpriteName;
    }

    public void SetSelect(bool isSelect)
    {
        if (isSelect && _isSelect)
            NextLevel();

        highlight.Active = _isSelect = isSelect;
    }

    public void NextLevel() => SetLevel(CurrentLevel + 1);

    /// <summary>A level beyond the last is the first.</summary>
    public void SetLevel(int level) => CurrentLevel = level > MaxLevel ? 1 : level;
}
