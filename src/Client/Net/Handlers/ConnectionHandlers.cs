using static ModelCenter;

namespace TolvanGame;

/// <summary>Sets the mode of the match for which the caller is about to connect.</summary>
public sealed class HandlerMatchConnect : ProtocolHandler<MatchConnectRes>
{
    protected override bool HasResultGuard => false;

    protected override void Apply(MatchConnectRes answer, Protocol? request) =>
        Battle.SetMatchMode(BattleMatchManager.Instance?.MatchMode ?? eMatchMode.Normal);
}

/// <summary>Keeps the language and the address of the chat that the player was given.</summary>
public sealed class HandlerChatConnect : ProtocolHandler<ChatConnectRes>
{
    protected override void Apply(ChatConnectRes answer, Protocol? request)
    {
        Option.Instance.ChatLanguageType = (eChannelLanguageType)answer.LanguageType;
        ChattingServerManager.Instance?.SetChatServerInfo(
            answer.ChatServer ?? "", answer.ChatPort, answer.ChatKey ?? "", Option.Instance.ChatLanguageType, answer.Channel);
    }
}

/// <summary>The channels of the chat.</summary>
public sealed class HandlerChatChannelList : ProtocolHandler<ChatChannelListRes>;

/// <summary>How many players and battles there are now.</summary>
public sealed class HandlerBattleCurrent : ProtocolHandler<BattleCurrentRes>;
