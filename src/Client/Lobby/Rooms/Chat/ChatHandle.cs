namespace Client;

/// <summary>The handle of a room's chat, which glows when a line has come in behind it.</summary>
public sealed class ChatHandle : Component
{
    public Sprite icon = null!;
    public Node fx_ChattingNotice = null!;
    public Node fx_ChattingDrag = null!;
    public SpeechBubble speechBubble = null!;

    /// <summary>Whether something has come in that the player has yet to look at.</summary>
    public bool HasNews
    {
        get => fx_ChattingNotice.Active;
        set
        {
            fx_ChattingNotice.Active = value;
            icon.SpriteName = value ? "Btn_TeamChatting_02" : "Btn_TeamChatting";
            if (!value)
                speechBubble.Hush();
        }
    }

    public void OnPress(bool isDown) => fx_ChattingDrag.Active = isDown;

    protected override void OnShow() => HasNews = fx_ChattingDrag.Active = false;
}
