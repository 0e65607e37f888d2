using G.Util;
using static GameTextTag;

namespace Client;

/// <summary>Where a player writes to others: it checks each line, and counts down how long they must keep quiet.</summary>
public sealed class ChatInput : Component
{
    public TextBox input = null!;
    public Button submitButton = null!;
    public Label submitButtonLabel = null!;
    public Tween inputButtonLabelColorTween = null!;

    /// <summary>The picker beside the box; its owner places it.</summary>
    public EmojiPopup emojiPopup = null!;

    /// <summary>The picker closes at each pick, and a block greys the button.</summary>
    public bool isStrict;

    string _cashingText = "";
    int shownDelay = -1;

    /// <summary>Takes a line that has passed the checks, and whether it names an emoticon.</summary>
    public Action<string, bool>? Send { get; set; }

    /// <summary>How long the player must keep quiet, not above 0 when they may write. Null while there is no connection.</summary>
    public Func<float?> RemainingDelay { get; set; } = () => null;

    public void OnClickSubmitButton()
    {
        _cashingText = input.Text;
        SubmitChat(isEmoticon: false);
        input.Focus();
    }

    public void OnChangedInput() => input.TypingColor = IsWithinLimit(input.Text) ? Color.White : Color.Red;

    public void OnClickEmojiButton()
    {
        Ui.EndDoubleClick();
        if (emojiPopup.Node.Active)
            emojiPopup.Close();
        else
            emojiPopup.Open();
    }

    /// <summary>Sends what was picked; an unfinished line stays in the box.</summary>
    public void SubmitMacro(string text, bool isEmoticon)
    {
        if (isStrict)
            emojiPopup.Close();

        _cashingText = input.Text;
        input.SetText(text);
        SubmitChat(isEmoticon);
        input.Focus();
    }

    protected override void OnCreate() => emojiPopup.onSubmit = SubmitMacro;

    protected override void OnShow() => emojiPopup.Close();

    protected override void Frame()
    {
        if (RemainingDelay() is not { } seconds)
            return;

        var delay = seconds > 0 ? (int)MathF.Round(seconds) : -1;
        if (delay == shownDelay)
            return;

        shownDelay = delay;
        submitButton.Usable = !isStrict || delay < 0;
        submitButtonLabel.Text = delay >= 0 ? $"({delay:n0}s)" : GameTextManager.GetText(sending);
        if (delay < 0)
            inputButtonLabelColorTween.ToStart();
    }

    static bool IsWithinLimit(string text) =>
        System.Text.Encoding.UTF8.GetByteCount(text) <= FactorREFData.Instance.data.ChatByteLimit;

    void SubmitChat(bool isEmoticon)
    {
        var text = input.Text;
        if (RemainingDelay() > 0)
        {
            input.SetText(_cashingText);
            inputButtonLabelColorTween.Play();
        }
        else if (Utils.ContainsEmoji(text) || CurseManager.IsCurse(eFilterType.Chatting, text))
        {
            Popups.Toast(chat_word_ban);
        }
        else if (text.Length > 0 && !IsWithinLimit(text))
        {
            Popups.Toast(chat_limit_1);
        }
        else if (text.Length > 0)
        {
            Send?.Invoke(text, isEmoticon);

            // Instead of being sent, one line too many begins a block.
            var isRefused = RemainingDelay() > 0;
            input.SetText(text == _cashingText && !isRefused ? "" : _cashingText);
            _cashingText = "";
        }
    }
}
