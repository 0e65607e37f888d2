/// <summary>The balloon beside a team mate's row in which his emoticon plays.</summary>
public sealed class TeamEmoticon : Component
{
    const short TestEmoticon = 2;

    public Node root = null!;
    public OptionEmoticonPreview preview = null!;

    public void Show(short emoticonId, eEmoticonType type, Action? onFnished = null)
    {
        root.Restart();
        preview.Show(emoticonId, type, () =>
        {
            Hide();
            onFnished?.Invoke();
        });
    }

    public void Hide()
    {
        preview.Hide();
        root.Active = false;
    }

    public void TestPlay() => Show(TestEmoticon, eEmoticonType.Emoticon_Happy);
}
