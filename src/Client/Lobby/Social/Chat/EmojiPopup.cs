/// <summary>Offers emoticons and ready-made lines beside the input of a chat; what the player picks is up to its owner.</summary>
public sealed class EmojiPopup : Component
{
    public EmoticonGroup emoticonGroup = null!;
    public QuickMessageGroup quickMessageGroup = null!;

    /// <summary>Takes an emoticon's sprite, or the text of a quick message.</summary>
    public delegate void OnSubmit(string text, bool isEmoticon);

    public OnSubmit? onSubmit { get; set; }

    public void Open() => Node.Active = true;

    public void Close() => Node.Active = false;

    public void Submit(string text, bool isEmoticon) => onSubmit?.Invoke(text, isEmoticon);

    protected override void OnCreate() => emoticonGroup.onSubmit = quickMessageGroup.onSubmit = Submit;
}
