/*
 * Builds the player's requests to the chat server and hands each to Send. Channel and private
 * messages carry the player's nickname and league, read from ModelCenter at the moment of sending,
 * while a world line carries only its text and link flag.
 */
namespace TolvanChat;

// One sender for each request. An empty text is never sent.
public sealed partial class Client
{
    /// <summary>
    /// Set by SendPing and run by Process(Pong). It is null until the first ping, and a later ping
    /// replaces it.
    /// </summary>
    Action? pingpongCallBack;

    static PlayerModel Me => ModelCenter.Player;

    static byte MyLeague => (byte)ModelCenter.League.League;

    public void SendChannelEnterQ(eChannelLanguageType languageType, byte channel) =>
        Send(new ChannelEnterQ { LanguageType = (byte)languageType, Channel = channel });

    public void SendChannelLeaveQ() => Send(new ChannelLeaveQ());

    public void SendChatRecvOptionQ(ushort chatRecvOption) => Send(new ChatRecvOptionQ { ChatRecvOption = chatRecvOption });

    /// <summary>Spends one of the player's world lines before the server has accepted it.</summary>
    public void SendChatToAllQ(string? text, bool isLink)
    {
        // The check for zero also keeps the count below from being lowered past it.
        if (string.IsNullOrEmpty(text) || Me.ChatAll == 0)
            return;

        Send(new ChatToAllQ { Text = text, IsLink = isLink });
        Me.ChatAll--;
    }

    public void SendChatToChannelQ(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            Send(new ChatToChannelQ { Text = text, Nickname = Me.Nickname, League = MyLeague });
    }

    public void SendChatToUserQ(long toPlayerId, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            Send(new ChatToUserQ { ToPlayerId = toPlayerId, Text = text, Nickname = Me.Nickname, League = MyLeague });
    }

    public void SendMsgToUserQ(long toPlayerId, string? message)
    {
        if (!string.IsNullOrEmpty(message))
            Send(new MsgToUserQ { ToPlayerId = toPlayerId, Msg = message, Nickname = Me.Nickname, League = MyLeague });
    }

    public void SendEchoQ() => Send(new EchoQ());

    public void SendPing(Action callback)
    {
        // Stored before the ping goes out, so that the answer finds it.
        pingpongCallBack = callback;
        Send(new Ping());
    }
}
