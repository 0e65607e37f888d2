using Brimzel.Design;

/// <summary>A list of the picker, which begins at its start whenever the picker opens.</summary>
public abstract class EmojiGroup : Component
{
    public Scroll scrollView = null!;
    public Grid grid = null!;

    public EmojiPopup.OnSubmit? onSubmit { get; set; }

    public abstract void Initialize();

    protected override void OnShow()
    {
        Initialize();
        scrollView.ResetPosition();
    }
}

/// <summary>The emoticons of the picker.</summary>
public sealed class EmoticonGroup : EmojiGroup
{
    public override void Initialize() =>
        Lists.Bind(grid, ChatMacroData.Instance.GetAllEmoticonData(), (EmoticonElement element, ChatMacro row) => element.SetData(row));

    public void OnClickEmoticon(EmoticonElement element) => onSubmit?.Invoke(element.Emoticon, true);
}

/// <summary>One emoticon of the picker.</summary>
public sealed class EmoticonElement : Component
{
    public Sprite emoticonSprite = null!;

    public string Emoticon => emoticonSprite.SpriteName;

    public void SetData(ChatMacro row) => emoticonSprite.SpriteName = row.ReferenceValue;
}

/// <summary>The ready-made lines of the picker.</summary>
public sealed class QuickMessageGroup : EmojiGroup
{
    public override void Initialize() => Lists.Bind(grid, ChatMacroData.Instance.GetAllQuickMessageData(),
        (QuickMessageElement element, ChatMacro row) => element.SetData(row));

    public void OnClickSendButton(QuickMessageElement element) => onSubmit?.Invoke(element.Message, false);
}

/// <summary>One ready-made line of the picker, in the player's language.</summary>
public sealed class QuickMessageElement : Component
{
    public Label quickMessageLabel = null!;

    public string Message => quickMessageLabel.Text;

    public void SetData(ChatMacro row) => quickMessageLabel.Text = GameTextManager.GetText(row.ReferenceValue);
}
