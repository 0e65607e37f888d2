using Tolvan;
using TolvanGame;

// The requests that many screens send.
public partial class WebManager
{
    public void ReqMatchConnect(Action<MatchConnectRes>? callback) => RequestBusy(new MatchConnectReq(), callback);

    public void RequestProductList(Action<bool>? callback) => RequestBusy(new ProductListReq(), (ProductListRes answer) =>
    {
        if (answer.Succeeded && LobbySceneUIController.Instance is { } lobby)
        {
            lobby.EnableProductTimer();
            lobby.EnableDailyRefreshTimer();
            // TODO(ShopWindow): UpdateUI() when it is shown
        }

        callback?.Invoke(answer.Result == Result.OK);
    });

    /// <summary>Asks for the mails since the newest one held, or with <paramref name="isReset"/> for all.</summary>
    public void RequestMailList(Action<bool>? callback, bool isReset = false)
    {
        var newest = isReset ? null : ModelCenter.Player.MailInfos.FirstOrDefault();
        var request = new MailListReq { LastRecvDate = newest?.RecvDate ?? DateTime.MinValue };
        Request(request, answer => callback?.Invoke(answer.Result == Result.OK));
    }

    public void RequestBattleStarEventInfo(Action<bool>? callback) =>
        RequestBusy(new BattleStarEventInfoReq(), (BattleStarEventInfoRes answer) => callback?.Invoke(answer.Result == Result.OK));

    public void RequestChallengeList(Action<bool>? callback) => RequestBusy(new ChallengeListReq(), (ChallengeListRes answer) =>
    {
        if (answer.Succeeded)
            ModelCenter.Guide.CheckChallengeList(notify: true);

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
            if (!answer.Succeeded)
                return;

            var etc = ModelCenter.Etc;
            etc.IsNewNotice = !isOpenPopup && (etc.IsNewNotice || etc.NoticeUpdateTime != answer.UpdateTime);
            etc.NoticeUpdateTime = answer.UpdateTime;
            if (isOpenPopup)
                DialogManager.Instance.ShowWebViewPopup(GameTextManager.GetText(GameTextTag.popup_title_notice), answer.Url ?? "");
        },
        visibly: false);

    /// <summary>Counts one step of the player's way into the game on the server.</summary>
    public void RequestKeyCount(string key) =>
        Request(new KeyCountReq { Key = key, Language = Utils.GetSystemLanguageToISOCode(SystemLanguages.OfDevice) });

    /// <summary>Sends a request and blocks the screen until it is answered.</summary>
    internal static void RequestBusy<TAnswer>(Protocol message, Action<TAnswer>? callback, bool visibly = true)
        where TAnswer : ProtocolRes =>
        ModelRequest.Send(message, visibly ? Waiting.Spinner : Waiting.Unseen, (TAnswer answer) => callback?.Invoke(answer));
}
