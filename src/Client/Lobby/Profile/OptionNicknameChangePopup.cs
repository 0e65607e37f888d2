/*
 * Lets the player pick a nickname, checks it locally and then asks the server for the change.
 * OnSubmitNicknameChange runs the text through Refusal: a reason is toasted and ChangeInputLabel
 * cuts the text to its limit, while no reason leads to a confirmation and then to the request. The
 * dice button fills the same text box from a queue of suggested names, which is refilled from the
 * server when it runs dry. Cost and IsFree are read afresh at each use and decide the wording and
 * which of the two buttons shows.
 */
using System.Text.RegularExpressions;
using G.Util;
using TolvanGame;
using static GameTextTag;

/// <summary>Gives the player another name, typed or rolled: once for free, then for gems.</summary>
public sealed partial class OptionNicknameChangePopup : LobbyPopup
{
    const int LongestName = 12;
    const int LongestOtherName = 8;

    public TextBox input = null!;
    public Label nickNameChangeInfo = null!;
    public Button useCashButton = null!;
    public Button freeChangeButton = null!;
    public Label costLabel = null!;

    /// <summary>
    /// Suggestions not yet shown. Each roll takes one, so a single answer from the server serves
    /// several rolls.
    /// </summary>
    readonly Queue<string> _recommands = [];

    [GeneratedRegex("^[0-9a-zA-Z]+$")]
    private static partial Regex Plain { get; }

    static int Cost => FactorREFData.Instance.data.NicknameChangeCost;

    static string Word => GameTextManager.GetText(nickname_text_2);

    static bool IsFree => ModelCenter.Player.PlayerInfo.NickChange > 0;

    public override void StartProcess()
    {
        input.SetText("", notify: true);
        input.Focus();
    }

    public void OnClickDiceButton()
    {
        if (_recommands.TryDequeue(out var name))
        {
            input.Text = name;
            return;
        }

        this.Send(new NicknameRecommandReq { Language = Option.Instance.Language.ToString() }, answer =>
        {
            answer.Recommands?.ForEach(_recommands.Enqueue);
            // The second call takes the first new name. Without this check an answer with no names
            // would make the two calls ask the server again and again.
            if (_recommands.Count > 0)
                OnClickDiceButton();
        });
    }

    public void OnSubmitNicknameChange()
    {
        if (Refusal(input.Text) is { } reason)
        {
            Popups.Toast(reason);
            ChangeInputLabel();
            return;
        }

        // Nothing is sent until the player agrees. The popup closes only in the handler of the
        // answer, after the notice of success.
        Popups.Confirm(GameTextManager.GetText(IsFree ? icon_change_text_3 : icon_change_text_2, Word, $"{Cost}"), () =>
            this.Send(new NicknameChangeReq { Nickname = input.Text, UseCash = Cost }, _ =>
            {
                Popups.Inform(GameTextManager.GetText(icon_change_text_1, Word));
                Close();
            }));
    }

    protected override void Redraw()
    {
        nickNameChangeInfo.Text = IsFree
            ? GameTextManager.GetText(icon_change_text_4, Word)
            : GameTextManager.GetText(icon_change_text_2, Word, Cost);
        costLabel.Text = $"X {Cost}";
        (freeChangeButton.Node.Active, useCashButton.Node.Active) = (IsFree, !IsFree);
    }

    /// <summary>Why the name cannot be taken; null when the server may be asked.</summary>
    static string? Refusal(string name)
    {
        // The cheap checks come first and each has its own message. The word filter and the emoji
        // check come last and share one.
        if (name == "")
            return GameTextManager.GetText(nickname_enter_1);
        if (name == ModelCenter.Player.Nickname)
            return GameTextManager.GetText(icon_change_text_6, Word);
        if (!Utils.ValidationNickName(name))
            return GameTextManager.GetText(nickname_enter_limit2);

        return CurseManager.IsCurse(eFilterType.Nickname, name) || Utils.ContainsEmoji(name)
            ? GameTextManager.GetText(chat_word_ban)
            : null;
    }

    void ChangeInputLabel()
    {
        // Letters and digits alone may fill 12 characters, any other text 8: "abcdefghij" stays
        // whole, while "abcdefghi!" is cut to "abcdefgh". An empty text does not match the
        // pattern, but its length of 0 is the smaller number anyway.
        var length = Math.Min(input.Text.Length, Plain.IsMatch(input.Text) ? LongestName : LongestOtherName);

        // Half of an emoji would pass as a letter.
        if (length > 0 && char.IsHighSurrogate(input.Text[length - 1]))
            length--;

        input.SetText(input.Text[..length], notify: true);
    }
}
