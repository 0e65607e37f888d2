namespace Client;

/// <summary>What a <see cref="ChatLogElement"/> shows on one side: the writer, and a balloon or an emoticon.</summary>
public sealed class ChatLogSide : Component
{
    public Sprite background = null!;
    public Label text = null!;
    public Sprite emoticon = null!;

    public void Clear()
    {
        text.Text = "";
        Node.Active = text.Node.Active = background.Node.Active = emoticon.Node.Active = false;
    }
}
