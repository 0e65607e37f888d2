/*
 * Takes a connection from its introduction to a seat in the battle, one answer at a time.
 * Introduction builds the AuthQ, a good AuthA leads on to SendMatchEnterQ, and a good MatchEnterA
 * sets HasEntered, which IsAdmitted hands to the base class. AnswerTo tells which answer type
 * belongs to which request, and the ping keeps one callback for its Pong.
 */
using G.Util;
using Tolvan;

namespace TolvanBattle;

// Getting into the battle over a socket, and the pings.
public sealed partial class Client
{
    Action? pingpongCallBack;

    /// <summary>The server has given this connection its seat, and it still stands.</summary>
    public bool HasEntered { get => field && IsSendable; private set; }

    protected override bool IsAdmitted => HasEntered;

    /// <param name="ping">The last round trip, in milliseconds.</param>
    public void SendPing(int ping, Action callback)
    {
        // Only one callback is held, so a second ping before the Pong replaces the first one's.
        pingpongCallBack = callback;
        Send(new Ping { pingMillisecond = ping });
    }

    public void Process(Pong message) => pingpongCallBack?.Invoke();

    public void Process(AuthA message)
    {
        // Without authentication no seat is asked for, and MyRemoteID stays as it was.
        if (!Authenticate(message.RemoteKey))
            return;

        Net.MyRemoteID = message.RemoteId;
        this.SendMatchEnterQ();
    }

    public void Process(MatchEnterA message)
    {
        if (message.result != Result.OK)
        {
            MatchNews.Failed.Raise();
            if (Scene is { IsPlaying: true })
                Scene.BattleLeave(isDisconnect: true);

            GameManager.Instance.BattleEndToLobby(SceneControlManager.Instance.CurrentScene != eScene.Login);
            return;
        }

        HasEntered = true;
        KeyChain.Set(KeyIndex.Group1, message.RoomKey);
        // Coming back into a running game skips the MatchEnter state and reports the end of
        // loading.
        if (Net.ReconnectType == eReconnectType.Reconnect_In_Game)
            Net.SendLoadingEnd();
        else
            Net.SetProcessState(BattleNetManager.eProcessState.MatchEnter);
    }

    protected override Protocol Introduction(string accountPass) =>
        new AuthQ { AccountPass = accountPass, Suid = ModelCenter.Player.PlayerId };

    protected override Type? AnswerTo(Protocol request) => request switch
    {
        AuthQ => typeof(AuthA),
        MatchEnterQ => typeof(MatchEnterA),
        LoadingEndQ => typeof(LoadingEndA),
        Ping => typeof(Pong),
        CheckPing => typeof(CheckPong),
        BattleLeaveQ => typeof(BattleLeaveA),
        _ => null,
    };
}
