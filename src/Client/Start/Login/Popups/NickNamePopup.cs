/*
 * Offers names from a queue that the server fills, checks what is in the box, and on confirmation
 * creates the hero and starts the login chain again. The dice button takes the next queued name
 * and asks the server for more only when the queue is empty. OnCreate presses it once, so the
 * popup opens with a suggestion if one arrives.
 */
using System.Text.RegularExpressions;
using G.Util;
using TolvanGame;

/// <summary>Has a new player type a name or roll one, and then makes the first hero.</summary>
public sealed partial class NickNamePopup : PopupWindow
{
    /// <summary>
    /// Korean letters and syllables and Chinese characters, written as ranges to be set inside the
    /// brackets of both patterns below.
    /// </summary>
    const string WideLetters = "ㄱ-ㅎㅏ-ㅣ가-힣一-龥";
    const int LongestWideName = 8;
    const int LongestName = 12;

    public TextBox inputNickName = null!;

    readonly Queue<string> _recommands = [];

    [GeneratedRegex($"[^0-9a-zA-Z{WideLetters}]")]
    private static partial Regex Forbidden { get; }

    [GeneratedRegex($"[{WideLetters}]")]
    private static partial Regex Wide { get; }

    public override void StartProcess() => blockTouch?.Clicked.Set(null);

    public void OnClickDiceButton()
    {
        if (_recommands.Count > 0)
            TakeNextName();
        else
            RequestNicknameRecommand(_ => TakeNextName());
    }

    public void OnClickConfirmButton()
    {
        if (!CheckID())
            return;

        LoginManager.Instance.ReqHeroCreate(eSex.Male, created =>
        {
            if (!created)
            {
                DialogManager.Instance.ShowErrorRestartPopup();
                return;
            }

            Close();
            LoginManager.Instance.StartLogin();
        });
    }

    /// <summary>
    /// True means that the server answered, not that names came: a null list adds nothing.
    /// </summary>
    public void RequestNicknameRecommand(Action<bool> onFinished) => this.Send(
        new NicknameRecommandReq { Language = Option.Instance.Language.ToString() },
        answer =>
        {
            answer.Recommands?.ForEach(_recommands.Enqueue);
            onFinished(true);
        },
        () => onFinished(false));

    /// <summary>Whether the typed name may be used; if not, the player is told why and the name is cleaned.</summary>
    public bool CheckID()
    {
        // The first match decides, so an empty box asks for a name and is not reported as
        // malformed.
        GameTextTag? refusal = inputNickName.Text switch
        {
            "" => GameTextTag.nickname_enter_1,
            var name when !Utils.ValidationNickName(name) => GameTextTag.nickname_enter_limit2,
            var name when CurseManager.IsCurse(eFilterType.Nickname, name) || Utils.ContainsEmoji(name) => GameTextTag.chat_word_ban,
            _ => null,
        };
        if (refusal is not { } reason)
            return true;

        Popups.Toast(reason);
        ChangeInputLabel();
        return false;
    }

    public void ChangeInputLabel()
    {
        var name = Forbidden.Replace(inputNickName.Text, "");
        // One wide letter lowers the limit for the whole name: "abcdefghi가" has 10 characters,
        // matches Wide, and is cut to the 8 of "abcdefgh". Without a wide letter, 12 may stay.
        var longest = Wide.IsMatch(name) ? LongestWideName : LongestName;
        inputNickName.SetText(name[..Math.Min(name.Length, longest)], notify: true);
    }

    public override bool BackPress()
    {
        LoginWindow.OfferToQuit();
        return false;
    }

    protected override void OnCreate() => OnClickDiceButton();

    void TakeNextName()
    {
        // An empty queue, as after a failed request, leaves the box as it is.
        if (_recommands.TryDequeue(out var name))
            inputNickName.Text = name;
    }
}
