/*
 * Drives a text box through injected clicks, keys and composed text, and checks its content, its
 * focus and the events it raises. The constructor gives the box the focus before each test, so the
 * tests start out typing. Injected input takes effect only when Frames runs, which is why each
 * batch is followed by that call before anything is asserted.
 */
namespace Engine.Tests;

public sealed class TextBoxTests : GameTest
{
    readonly TextBox box = new Node("box").Add<TextBox>();
    /// <summary>
    /// Holds the events in the order they were raised.
    /// </summary>
    readonly List<string> told = [];

    public TextBoxTests()
    {
        box.Changed.Add(text => told.Add($"changed {text}"));
        box.Submitted.Add(text => told.Add($"submitted {text}"));
        box.Blurred.Add(text => told.Add($"blurred {text}"));
        // The box sits in the middle of the screen, so this click focuses it.
        Inject.Click(Screen.Size / 2);
        Frames();
    }

    /// <summary>
    /// Left puts the caret between a and b, so Backspace removes the a. Enter submits but keeps the
    /// focus, text typed after the click outside is lost, and text set by code raises no event.
    /// </summary>
    [Fact]
    public void TypingIsToldAndEndsWithATapElsewhere()
    {
        Inject.Text("ab");
        Inject.Tap(Key.Left);
        Inject.Tap(Key.Backspace);
        Inject.Tap(Key.Enter);
        Frames();
        Assert.True(Input.IsTyping);

        Inject.Click(Vector2.One);
        Inject.Text("lost");
        Frames();
        box.Text = "silent";

        Assert.Equal(["changed ab", "changed b", "submitted b", "blurred b"], told);
        Assert.False(Input.IsTyping);
    }

    [Fact]
    public void TheSecondHalfOfTheDoubleClickThatBroughtItLeavesItTheFocus()
    {
        Ui.EndDoubleClick();
        // This point is outside the box, where an ordinary click would end the typing.
        Inject.Click(Vector2.One, clicks: 2);
        Frames();
        Assert.True(Input.IsTyping);
    }

    [Fact]
    public void ASyllableBeingComposedIsShownAndIsKeptWhenTheFocusGoes()
    {
        Inject.Compose("ㅎ");
        Inject.Text("한");
        Inject.Compose("글");
        // While a syllable is being composed, Backspace must not touch the text already entered.
        Inject.Tap(Key.Backspace);
        Frames();
        Assert.Equal(("한", "한글"), (box.Text, box.ShownText));

        box.Node.Active = false;
        // Losing the focus turns the composed syllable into real text.
        Assert.Equal(("한글", false), (box.Text, Input.IsTyping));
    }

    [Theory]
    [InlineData("words", false)]
    [InlineData("", true)]
    public void EscapeLeavesTheBoxAndGoesBackOnlyFromAnEmptyOne(string text, bool isBack)
    {
        box.Text = text;
        Inject.Tap(Key.Escape);
        Frames();
        Assert.Equal((false, isBack), (box.HasFocus, Input.Back));
    }

    /// <summary>
    /// Length counts in UTF-16 units, two for each emoji. The second emoji would make 5 of the 4
    /// allowed, so it is dropped whole, and Backspace takes both units of the first.
    /// </summary>
    [Fact]
    public void NeitherTheLimitNorAKeyCutsALetterInTwo()
    {
        box.Limit = 4;
        Inject.Text("a😀😀");
        Frames();
        Assert.Equal("a😀", box.Text);

        Inject.Tap(Key.Backspace);
        Frames();
        Assert.Equal("a", box.Text);
    }

    /// <summary>
    /// The mouse has selected everything, so typing replaces it. The finger only places the caret
    /// at the start, and the new text goes in there.
    /// </summary>
    [Theory]
    [InlineData(Input.Mouse, "new")]
    [InlineData(1, "newold words")]
    public void TheMouseSelectsWhatItIsDraggedOverAndAFingerDoesNot(int touch, string text)
    {
        box.Text = "old words";
        Inject.Press(Ui.ToScreen(box.Corner(Pivots.Left) + Vector2.UnitX), touch);
        Inject.Release(Ui.ToScreen(box.Corner(Pivots.Right)), touch);
        Inject.Text("new");
        Frames();

        Assert.Equal(text, box.Text);
    }

    [Fact]
    public void PastingReplacesTheSelectionAndASecretCannotBeCopied()
    {
        (box.Text, box.Secret, Device.Current.Clipboard) = ("old", true, "two\nlines");
        Inject.Tap(Key.A, control: true);
        // Had the copy worked, the clipboard would hold "old" and the paste would bring that back.
        // The line break pasted instead becomes a blank.
        Inject.Tap(Key.C, control: true);
        Inject.Tap(Key.V, control: true);
        Frames();

        Assert.Equal(("two lines", "•••••••••"), (box.Text, box.ShownText));
    }
}
