/// <summary>A skull over a hero's name for each kill of their present life.</summary>
public sealed class UIHeroHpKillCount : Component
{
    public Node[] killImages = [];
    public Grid marks = null!;

    int _killCount;

    public void UpdateKillCount(int count)
    {
        if (count == _killCount)
            return;

        _killCount = count;
        killImages.ShowFirst(count);
        marks.Reposition();
    }
}
