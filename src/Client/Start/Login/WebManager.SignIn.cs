/*
 * Opens the session in two steps, each of which reports through its callback whether the chain may
 * go on. ReqHandShake comes first, because ReqAuth stores the handshake key once the account is
 * accepted. Both need webClient to exist already, and both hold an indicator until the answer
 * arrives.
 */
using Tolvan;
using static GameTextTag;

// The two steps before sign-in that open the session.
public partial class WebManager
{
    /// <summary>Agrees on the keys, and offers an update when the server asks for one.</summary>
    public void ReqHandShake(Action<bool> callback)
    {
        var hold = DialogManager.ShowIndicator();
        webClient!.RequestHandshake2(ClientVersion.ToArray(), SystemLanguages.OfDevice.ToString(), (error, code, updateText) =>
        {
            hold.Dispose();
            if (error != WebClient.ErrorCode.SUCCESS)
            {
                // The chain is told of the failure before the restart popup appears.
                callback(false);
                DialogManager.Instance.ShowErrorRestartPopup();
            }
            else if (code == WebClient.VersionCheckCode.LATEST)
            {
                callback(true);
            }
            else
            {
                OfferUpdate(code == WebClient.VersionCheckCode.UPDATE_REQUIRED, updateText, callback);
            }
        });
    }

    /// <summary>Opens a session for the account that is kept on the device, or for a new one.</summary>
    public void ReqAuth(Action<bool> callback)
    {
        var hold = DialogManager.ShowIndicator();
        webClient!.RequestAuth(false, (_, code, _, blockRemainTime, blockSuid, _) =>
        {
            hold.Dispose();
            if (code == WebClient.AuthCode.SUCCESS)
            {
                // The key is stored and AliveProcess started before the callback lets the next
                // step run.
                Account.RememberServer(webClient.HandshakeKey);
                AliveProcess();
                callback(true);
                return;
            }

            callback(false);
            LoginManager.Instance.ShowLoginErrorMsg((int)code, blockRemainTime, blockSuid);
        });
    }

    /// <summary>
    /// The server's own text wins over the built-in ones, and each "|" in it becomes a line break:
    /// "New maps|Please update" is shown on two lines.
    /// </summary>
    static void OfferUpdate(bool isRequired, string? serverText, Action<bool> callback) => DialogManager.Instance.ShowPopup(
        isRequired ? ePopupBtnType.Ok : ePopupBtnType.YesNo,
        GameTextManager.GetText(popup_title_inform),
        string.IsNullOrEmpty(serverText)
            ? GameTextManager.GetText(isRequired ? update_text_2 : update_text_1)
            : serverText.Replace('|', '\n'),
        answer =>
        {
            // Only No counts as success, so a player who declines an optional update goes on to
            // sign in. Yes reports false, which halts the chain while the store page opens and the
            // restart popup waits.
            callback(answer == ePopupEventType.No);
            if (answer != ePopupEventType.Yes)
                return;

            Device.Current.OpenStorePage(Deployment.Setting("STORE_PAGE", Device.Current.Facts.ApplicationId));
            DialogManager.Instance.ShowErrorRestartPopup();
        },
        GameTextManager.GetText(btn_update),
        GameTextManager.GetText(btn_update_none));
}
