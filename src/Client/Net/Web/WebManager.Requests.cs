using Tolvan;
using TolvanGame;

// The requests that many screens send.
public partial class WebManager
{
    public void ReqMatchConnect(Action<MatchConnectRes>? callback) => RequestBusy(new MatchConnectReq(), callback);

    public void RequestProductList(Action<bool>? callback) => RequestBusy(new ProductListReq(), (ProductListRes answer) =>
    {
        // TODO(LobbySceneUIController): on success in the lobby: EnableProductTimer, EnableDailyRefreshTimer, an active
        //   ShopWindow.UpdateUI
        callback?.Invoke(answer.Result == Result.OK);
    });

    /// <summary>Asks for the mails since the newest one held, or with <paramref name="isReset"/> for all.</summary>
    public void RequestMailList(Action<bool>? callback, bool isReset = false)
    {
        // TODO(PlayerModel): unless isReset, LastRecvDate = RecvDate of the first of ModelCenter.Player.MailInfos, when there is one
        var request = new MailListReq { LastRecvDate = DateTime.MinValue };
        Request(request, answer => callback?.Invoke(answer.Result == Result.OK));
    }

    public void RequestBattleStarEventInfo(Action<bool>? callback) =>
        RequestBusy(new BattleStarEventInfoReq(), (BattleStarEventInfoRes answer) => callback?.Invoke(answer.Result == Result.OK));

    public void RequestChallengeList(Action<bool>? callback) => RequestBusy(new ChallengeListReq(), (ChallengeListRes answer) =>
    {
        // TODO(GuideModel): on success ModelCenter.Guide.CheckChallengeList(true)
        callback?.Invoke(answer.Result == Result.OK);
    });

    public void RequestOtherPlayerInfo(long playerId, Action<OtherPlayerInfoRes>? callback) =>
        RequestBusy(new OtherPlayerInfoReq { OtherPlayerId = playerId }, callback);

    public void RequestOtherPlayerInfo(string nickname, Action<OtherPlayerInfoRes>? callback) =>
        RequestBusy(new OtherPlayerInfoReq { OtherPlayerNickName = nickname }, callback);

    /// <summary>Opens the notice page, or only finds out whether it has changed.</summary>
    public void RequestNotice(bool isOpenPopup) => RequestBusy(
        new NoticeReq { Lang = Option.Instance.Language.ToString() },
        (NoticeRes answer) =>
        {
            // TODO(EtcModel): on success: isOpenPopup clears IsNewNotice, else it is set when NoticeUpdateTime !=
            //   answer.UpdateTime; store UpdateTime
            if (answer.Result == Result.OK && isOpenPopup)
                DialogManager.Instance.ShowWebViewPopup(GameTextManager.GetText(GameTextTag.popup_title_notice), answer.Url ?? "");
        },
        visibly: false);

    /// <summary>Counts one step of the player's way into the game on the server.</summary>
    public void RequestKeyCount(string key) =>
        Request(new KeyCountReq { Key = key, Language = Utils.GetSystemLanguageToISOCode(SystemLanguages.OfDevice) });

    /// <summary>Sends a request and blocks the screen until it is answered.</summary>
    void RequestBusy<TAnswer>(Protocol message, Action<TAnswer>? callback, bool visibly = true) where TAnswer : ProtocolRes
    {
        var hold = visibly ? DialogManager.ShowIndicator() : DialogManager.ShowIndicator(alpha: 0, showSprite: false);
        var isSent = Request(message, (TAnswer answer) =>
        {
            hold.Dispose();
            callback?.Invoke(answer);
        });
        if (!isSent)
            hold.Dispose();
    }
}
