namespace Client;

/// <summary>What a player says, on the player's side of the log: league and nickname over a balloon, or an emoticon.</summary>
public sealed class ChattingBalloon : Component
{
    /// <summary>Of the row's width, what stays free beside a long line.</summary>
    const float FreeWidth = 200;
    const float WidestText = 560;
    const float NicknameHeight = 26;

    static readonly Vector2 TextPadding = new(36, 16);

    /// <summary>What the button of a link adds to its balloon.</summary>
    static readonly Vector2 LinkRoom = new(108, 20);

    public Table nicknameGroup = null!;
    public Sprite leagueIcon = null!;
    public Label nicknameLabel = null!;
    public Node body = null!;
    public Sprite background = null!;
    public Label text = null!;
    public Button linkButton = null!;
    public Sprite emoticon = null!;
    public Tween slide = null!;

    /// <summary>What a tap on the nickname offers; the player's own side has none.</summary>
    public MenuBox? Menu => nicknameGroup.Node.Get<MenuBox>();

    /// <param name="nickname">Null below another line of the same player.</param>
    /// <param name="emoticonName">Shown in place of the text.</param>
    public void Show(string? nickname, string emblem, string line, string? emoticonName, bool isLink, string? language)
    {
        nicknameGroup.Node.Active = nickname != null;
        leagueIcon.SpriteName = emblem;
        (nicknameLabel.Text, nicknameLabel.Language) = (nickname ?? "", language);
        nicknameGroup.Reposition();
        body.Position = body.Position with { Y = nickname != null ? -NicknameHeight : 0 };

        (emoticon.Node.Active, background.Node.Active) = (emoticonName != null, emoticonName == null);
        if (emoticonName != null)
        {
            emoticon.SpriteName = emoticonName;
            return;
        }

        linkButton.Node.Active = isLink;
        text.MaxWidth = Math.Min(WidestText, Node.Get<Widget>()!.Width - FreeWidth);
        (text.Text, text.Language) = (line, language);
        background.Size = text.TextSize + TextPadding + (isLink ? LinkRoom : Vector2.Zero);
    }
}
