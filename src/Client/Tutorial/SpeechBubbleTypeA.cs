/// <summary>Pip speaks: one line after the other is typed out, and each waits for the player.</summary>
public sealed class SpeechBubbleTypeA : Component
{
    const float FadeSeconds = 0.5f;

    public Node main = null!;
    public Label _speaker = null!;
    public Sprite _nextMark = null!;
    public CustomTypingEffect _messageTypingEffect = null!;
    public AnswerArea answer = null!;

    /// <summary>The least real time between the starts of two lines.</summary>
    public float _delay = 1;

    List<string> _message = [];
    int _index;
    string line = "";
    InputDevice wordedFor;
    bool _isCanNext;
    bool _speak;
    bool _isPlaying;
    double _lastInterval = double.MinValue;
    Playing? fx;

    /// <summary>Ends when the player has gone on from the last line.</summary>
    /// <param name="isPause">The game stands still meanwhile.</param>
    /// <param name="message">The lines; without any, those of the last speech.</param>
    public IEnumerator<Wait> Speak(string speaker, bool isPause, List<string>? message)
    {
        _message = message ?? _message;
        _speaker.Text = speaker;
        Node.Restart();
        if (isPause)
            TutorialManager.Instance.SetPace(0);

        _speak = true;
        yield return Wait.Until(() => !_speak);
        if (isPause)
            TutorialManager.Instance.SetPace(1);

        yield return Wait.Seconds(FadeSeconds);
        Node.Active = false;
    }

    /// <summary>Completes the line that is being typed, or goes on to the next.</summary>
    public void OnClickMain()
    {
        if (!_isCanNext && fx is not { IsPlaying: true })
            fx = UiSound.Play(eSound.UI13);

        if (_nextMark.Node.Active)
            _isCanNext = true;
        else if (_isPlaying)
            _messageTypingEffect.Finish();
    }

    protected override void OnCreate() => answer.Keys.Add(Key.Space);

    protected override void OnShow()
    {
        (_isCanNext, _speak, _isPlaying, _index) = (true, false, false, 0);
        _nextMark.Node.Active = main.Active = false;
        Listen(answer.Answered, OnClickMain);
    }

    protected override void Frame()
    {
        if (main.Active && wordedFor != Input.LastUsed)
            Reword();

        if (!_speak || _isPlaying || !_isCanNext || Time.Real < _lastInterval + _delay)
            return;

        _isCanNext = false;
        if (_index == _message.Count)
        {
            _speak = false;
            return;
        }

        Play(_message[_index++]);
        _lastInterval = Time.Real;
    }

    void Play(string line)
    {
        this.line = line;
        _nextMark.Node.Active = false;
        _messageTypingEffect.Node.Active = false;
        SetText();
        _messageTypingEffect.onFinished.Clear();
        _messageTypingEffect.onFinished.Add(() =>
        {
            _nextMark.Node.Active = true;
            _isPlaying = false;
        });
        _isPlaying = true;
        main.Active = true;
        _messageTypingEffect.Node.Active = true;
    }

    void SetText()
    {
        wordedFor = Input.LastUsed;
        _messageTypingEffect.SetText($"[000000]{Instructions.Worded(line)}[-]");
    }

    void Reword()
    {
        SetText();
        if (!_isPlaying)
            _messageTypingEffect.Finish();
    }
}
