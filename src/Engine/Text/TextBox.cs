namespace Engine;

/// <summary>
/// A field that the player types into, complete with frame, placeholder, caret and selection. A tap gives it the focus;
/// a tap elsewhere, Escape or hiding takes it away. What is typed is never read as mark-up.
/// </summary>
public partial class TextBox : Sprite
{
    readonly TextEditor editor = new();

    /// <summary>What an input method shows at the caret while a syllable or word is not final.</summary>
    string composing = "";

    static TextBox() => Game.OnReset(() => Focused = null);

    /// <summary>The box that takes the keys.</summary>
    public static TextBox? Focused { get; private set; }

    /// <summary>Setting it gives no notice; <see cref="SetText"/> can.</summary>
    public string Text
    {
        get => editor.Text;
        set => SetText(value, notify: false);
    }

    /// <summary>Shown while the box is empty.</summary>
    public string Placeholder { get; set; } = "";

    /// <summary>The most characters that it takes; 0 for any number.</summary>
    public int Limit
    {
        get => editor.Limit;
        set => editor.Limit = value;
    }

    /// <summary>Takes nothing but digits from the player.</summary>
    public bool Digits { get; set; }

    /// <summary>Shows dots and lets nothing be copied.</summary>
    public bool Secret { get; set; }

    /// <summary>Wraps its lines, and takes Enter as a line break.</summary>
    public bool Multiline { get; set; }

    public bool ReadOnly { get; set; }

    public bool HasFocus => Focused == this;

    public Signal<string> Changed { get; } = new();

    /// <summary>Enter was pressed; the box keeps the focus.</summary>
    public Signal<string> Submitted { get; } = new();

    public Signal<string> Blurred { get; } = new();

    public void SetText(string? text, bool notify = true)
    {
        var before = Text;
        editor.Replace(text ?? "");
        composing = "";
        if (notify && Text != before)
            Changed.Raise(Text);
    }

    public void Focus()
    {
        if (HasFocus || !Node.Shown)
            return;

        Focused?.Blur();
        Focused = this;
        ShowFocus(true);
        Input.StartTyping(Rect.Between(Ui.ToScreen(Bounds.Min), Ui.ToScreen(Bounds.Max)));
    }

    /// <summary>Marks the whole text, so that what is typed next takes its place.</summary>
    public void SelectAll() => editor.SelectAll();

    public void Blur()
    {
        if (!HasFocus)
            return;

        // The last syllable of a Korean word is still being composed when the player reaches for the button beside the box.
        var before = Text;
        Enter(composing);
        Focused = null;
        ShowFocus(false);
        Input.StopTyping();

        if (Text != before)
            Changed.Raise(Text);
        Blurred.Raise(Text);
    }

    protected internal override void OnAdded()
    {
        base.OnAdded();
        SpriteName = RestingFrame;
        Touchable = true;
    }

    protected override void OnShow() => Listen(Ui.Pressed, OnAnyPress);

    protected override void OnHide() => Blur();

    protected override void Frame()
    {
        // As the window loses the focus, some input methods hand over what is being composed, and some drop it.
        var losesWord = Input.LostFocus && composing != "";
        foreach (var happening in losesWord ? [new InputEvent(InputKind.Text) { Text = composing }] : Input.Events)
        {
            if (!HasFocus)
                return;

            var before = Text;
            var submits = Take(happening);
            if (Text != before)
                Changed.Raise(Text);
            if (submits)
                Submitted.Raise(Text);
        }
    }

    void OnAnyPress(Widget? pressed)
    {
        if (pressed != this)
        {
            if (Finger.Current!.MayClick)
                Blur();

            return;
        }

        Focus();
        MoveCaretToFinger(selecting: false);

        // The mouse selects as it drags; a finger's drag is left to the scroll view above.
        if (Finger.Current!.Id == Input.Mouse)
            Dragged.Add(SelectDraggedOver);
        else
            Dragged.Remove(SelectDraggedOver);
    }

    void SelectDraggedOver(Vector2 step) => MoveCaretToFinger(selecting: true);

    void MoveCaretToFinger(bool selecting)
    {
        if (composing == "")
            editor.MoveTo(IndexAt(Finger.Current!.PointIn(Node)), selecting);
    }

    /// <summary>True when the event asks to submit.</summary>
    bool Take(in InputEvent happening)
    {
        switch (happening.Kind)
        {
            case InputKind.Text:
                Enter(happening.Text);
                break;
            case InputKind.Composition when !ReadOnly:
                composing = happening.Text;
                break;
            case InputKind.KeyDown when composing != "":
                break;
            case InputKind.KeyDown when happening.Key is Key.Enter or Key.KeypadEnter:
                if (!Multiline)
                    return !happening.Repeat;
                Enter("\n");
                break;
            case InputKind.KeyDown when happening.Control:
                TakeCommand(happening.Letter);
                break;
            case InputKind.KeyDown:
                TakeKey(happening.Key, happening.Shift);
                break;
        }

        return false;
    }

    void TakeKey(Key key, bool selecting)
    {
        var leavesSelection = !selecting && editor.Selection != "";
        switch (key)
        {
            case Key.Left:
                editor.MoveTo(leavesSelection ? editor.SelectionStart : editor.Previous, selecting);
                break;
            case Key.Right:
                editor.MoveTo(leavesSelection ? editor.SelectionEnd : editor.Next, selecting);
                break;
            case Key.Up or Key.Down when Multiline:
                editor.MoveTo(IndexLinesAway(key == Key.Up ? -1 : 1), selecting);
                break;
            case Key.Home:
                editor.MoveTo(0, selecting);
                break;
            case Key.End:
                editor.MoveTo(Text.Length, selecting);
                break;
            case Key.Backspace or Key.Delete when !ReadOnly:
                editor.Erase(key == Key.Backspace ? editor.Previous : editor.Next);
                break;
            case Key.Escape:
                Blur();
                break;
        }
    }

    void TakeCommand(Key key)
    {
        switch (key)
        {
            case Key.A:
                editor.SelectAll();
                break;
            case Key.V:
                Enter(Device.Current.Clipboard.ReplaceLineEndings(Multiline ? "\n" : " "));
                break;
            case Key.C or Key.X when !Secret && editor.Selection != "":
                Device.Current.Clipboard = editor.Selection;
                if (key == Key.X && !ReadOnly)
                    editor.Insert("");
                break;
        }
    }

    void Enter(string typed)
    {
        composing = "";
        var accepted = string.Concat(typed.Where(Accepts));
        if (accepted != "" && !ReadOnly)
            editor.Insert(accepted);
    }

    bool Accepts(char letter) => Digits ? char.IsAsciiDigit(letter) : !char.IsControl(letter) || letter == '\n' && Multiline;
}
