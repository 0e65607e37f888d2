using Tolvan;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Sets the mode of the match for which the caller is about to connect.</summary>
public sealed class HandlerMatchConnect : ProtocolHandler<MatchConnectRes>
{
    protected override bool HasResultGuard => false;

    protected override void Apply(MatchConnectRes answer, Protocol? request)
    {
        // TODO(BattleMatchManager): Challenge when its GMChallengeScheduleId != 0, else RankingTwo when its
        //   RankingTwoScheduleId != 0
        Battle.SetMatchMode(eMatchMode.Normal);
    }
}

/// <summary>Keeps the language and the address of the chat that the player was given.</summary>
public sealed class HandlerChatConnect : ProtocolHandler<ChatConnectRes>
{
    protected override void Apply(ChatConnectRes answer, Protocol? request)
    {
        Option.Instance.ChatLanguageType = (eChannelLanguageType)answer.LanguageType;
        // TODO(ChattingServerManager): when it is live, SetChatServerInfo(answer.ChatServer, ChatPort, ChatKey, LanguageType,
        //   Channel)
    }
}

/// <summary>The channels of the chat.</summary>
public sealed class HandlerChatChannelList : ProtocolHandler<ChatChannelListRes>;

/// <summary>How many players and battles there are now.</summary>
public sealed class HandlerBattleCurrent : ProtocolHandler<BattleCurrentRes>;
