/*
 * Builds the requests and decides how each outcome is reported. Methods that use Ask take a bool
 * callback, some adding a step for the models or timers, while those that use Send receive the
 * answer object. Those that call Request directly depend on the gate: while there is no web client
 * the request is dropped and its callback never runs.
 */
using TolvanGame;
using static Client.ModelRequest;

// The requests that many screens send.
public partial class WebManager
{
    public void ReqMatchConnect(Action<MatchConnectRes>? callback) =>
        Send(new MatchConnectReq(), Waiting.Spinner, answer => callback?.Invoke(answer));

    public void RequestProductList(Action<bool>? callback) => Ask(new ProductListReq(), Waiting.Spinner, callback, () =>
    {
        LobbyTimers.Instance?.EnableProductTimer();
        LobbyTimers.Instance?.EnableDailyRefreshTimer();
    });

    /// <summary>Asks for the mails since the newest one held, or with <paramref name="isReset"/> for all.</summary>
    public void RequestMailList(Action<bool>? callback, bool isReset = false)
    {
        // The first mail held is taken as the newest, so MailInfos must stay ordered newest first.
        // With an empty list or isReset this is null, and the date sent falls back to
        // DateTime.MinValue.
        var newest = isReset ? null : ModelCenter.Player.MailInfos.FirstOrDefault();
        var request = new MailListReq { LastRecvDate = newest?.RecvDate ?? DateTime.MinValue };
        Request(request, answer => callback?.Invoke(answer.Succeeded));
    }

    public void RequestBattleStarEventInfo(Action<bool>? callback) =>
        Ask(new BattleStarEventInfoReq(), Waiting.Spinner, callback);

    public void RequestChallengeList(Action<bool>? callback) =>
        Ask(new ChallengeListReq(), Waiting.Spinner, callback, () => ModelCenter.Guide.CheckChallengeList(notify: true));

    public void RequestOtherPlayerInfo(long playerId, Action<OtherPlayerInfoRes>? callback) =>
        RequestOtherPlayerInfo(new OtherPlayerInfoReq { OtherPlayerId = playerId }, callback);

    public void RequestOtherPlayerInfo(string nickname, Action<OtherPlayerInfoRes>? callback) =>
        RequestOtherPlayerInfo(new OtherPlayerInfoReq { OtherPlayerNickName = nickname }, callback);

    /// <summary>Opens the notice page, or only finds out whether it has changed.</summary>
    public void RequestNotice(bool isOpenPopup)
    {
        var request = new NoticeReq { Lang = Option.Instance.Language.ToString() };
        Send(request, Waiting.Unseen, answer =>
        {
            if (!answer.Succeeded)
                return;

            var etc = ModelCenter.Etc;
            // Opening the page clears the flag. A mere check sets it when the times differ and
            // otherwise keeps it, so a second check with an unchanged time does not lose an unread
            // notice. This must run before the next line stores the new time, or no difference
            // would be found.
            etc.IsNewNotice = !isOpenPopup && (etc.IsNewNotice || etc.NoticeUpdateTime != answer.UpdateTime);
            etc.NoticeUpdateTime = answer.UpdateTime;
            if (isOpenPopup)
                IDialogs.Current?.OpenPage(GameTextManager.GetText(GameTextTag.popup_title_notice), answer.Url ?? "");
        });
    }

    /// <summary>Counts one step of the player's way into the game on the server.</summary>
    public void RequestKeyCount(string key) =>
        Request(new KeyCountReq { Key = key, Language = Utils.GetSystemLanguageToISOCode(SystemLanguages.OfDevice) });

    static void RequestOtherPlayerInfo(OtherPlayerInfoReq request, Action<OtherPlayerInfoRes>? callback) =>
        Send(request, Waiting.Spinner, answer => callback?.Invoke(answer));
}
