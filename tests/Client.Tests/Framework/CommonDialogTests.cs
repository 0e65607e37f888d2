/*
 * Drives the framework's dialogs, terms, promotions and help pages as a player would. Each test
 * spawns templates onto one bare canvas, works them through Hand by node name or through Back, and
 * collects the callbacks' answers as text in the heard list. Comparing that whole list at the end
 * shows the order of the answers and also that none came twice or unasked. Tests that need a
 * server sign in to a scripted one first, because the answer it gives next is queued before the
 * dialog asks.
 */
using Tolvan;
using TolvanGame;
using static Tolvan.UICommon;

namespace Client.Tests;

/// <summary>The framework's own dialogs and the help pages in them.</summary>
public sealed class CommonDialogTests : GameTest
{
    readonly Panel canvas = Prefab.Parse("panel canvas").Spawn().Get<Panel>()!;
    readonly List<string> heard = [];

    /// <summary>
    /// The back key reaches the dialogs through listeners held by the dispatcher, so it has to
    /// exist before a dialog opens.
    /// </summary>
    public CommonDialogTests()
    {
        Option.Instance.Apply(Option.eOptionType.Language);
        ThreadSafeDispatcher.Initialize();
    }

    [Fact]
    public void AWrongAddressStacksAMessageAndTheBackKeyClosesOneDialogAtATime()
    {
        ShowRegisterEmailDialog(
            Template("registerEmailDialog"), Template("systemdialog"), Template("eulatext"), canvas,
            (button, text) => heard.Add($"{button}:{text}"));
        Hand.Type("InputField", "nobody");
        Hand.Tap("AgreeToggle");
        // Both toggles are needed before the button works. The address is only looked at when the
        // button is tapped, which is why "nobody" gets that far and brings up a message.
        Assert.False(Hand.Find("ButtonSubscribe").Get<Button>()!.Usable);
        Hand.Tap("AgeToggle");
        Hand.Tap("ButtonSubscribe");

        // The message lies over the register dialog, so there are two children before the first
        // press and one before the second.
        foreach (var open in new[] { 2, 1 })
        {
            Assert.Equal(open, canvas.Node.Children.Count);
            Back();
        }

        // The answer has nothing after the colon: the typed "nobody" is dropped when the back key
        // closes the dialog. No listener may remain, or a later press would go to a dialog that is
        // gone.
        Assert.Equal(["No:"], heard);
        Assert.Equal(0, ThreadSafeDispatcher.Instance.systemBackKeyListenersSize);
    }

    [Fact]
    public void TheBackKeyAnswersEachDialogInItsOwnWayAndNeverWithWhatWasTyped()
    {
        var (message, line) = (Template("systemdialog"), Template("eulatext"));
        ShowMessageDialog(message, line, canvas, "", "", button => heard.Add($"message {button}"));
        ShowRequestPermission(Template("permissionDialog"), canvas, "", "", button => heard.Add($"permission {button}"));
        ShowTextInputDialog(message, line, canvas, "", "", (button, text) => heard.Add($"input {button}:{text}"));
        // The text is set after the dialog opened, so an answer of "input No:typed" would mean
        // that the back key hands it on.
        Hand.Find("InputField").Get<TextBox>()!.Text = "typed";

        Back();
        Back();
        Back();

        // The dialog opened last answers first. The permission dialog has no refusal to give, so
        // its back key counts as Ok.
        Assert.Equal(["input No:", "permission Ok", "message No"], heard);
    }

    /// <summary>
    /// The part before the @ must not be empty and the part after it needs a dot, so "mira@home"
    /// fails, while letters outside ASCII are accepted.
    /// </summary>
    [Theory]
    [InlineData("a@b.c", true)]
    [InlineData("mira@bücher.de", true)]
    [InlineData("mira@home", false)]
    [InlineData("@home.de", false)]
    [InlineData("mira@", false)]
    [InlineData(" ", false)]
    public void AnAddressNeedsANameAndADottedDomain(string address, bool isValid) => Assert.Equal(isValid, IsValidEmail(address));

    [Fact]
    public void ARequiredUpdateStaysAndOpensOnlyWebAddresses()
    {
        // The false makes the update compulsory, so the back key must not call the first callback.
        // The text is split at each bar, and "a|b|" therefore gives three lines, the last one
        // empty, named by their index.
        ShowVersionUpWindow(
            Template("updatemessage"), Template("eulatext"), canvas, () => heard.Add("left"), false, "a|b|", "file:///bin/sh");
        Back();
        Hand.Tap("GoToUpdate");

        Assert.Equal(["0", "1", "2"], Hand.Find("UpdateContent").Children.Select(line => line.Name));
        // The tap on GoToUpdate must not pass a file address on to the device.
        Assert.Empty(((RecordingDevice)Device.Current).Opened);
        Assert.Empty(heard);
    }

    [Fact]
    public void AYoungPlayerStartsWithBothTermsAndAParentsAddressEvenAfterTwoLocks()
    {
        // The flags are the starting state of the two toggles: the first term is already agreed
        // to, the second is not.
        OpenEULADialog(Template("eulabg"), Template("parentalConsentDialog"), canvas, ["Terms", "Privacy"], ["", ""], [true, false],
            checkAge: true, 14, (_, _) => { }, (_, _, third, overAge, email) => heard.Add($"{third} {overAge} {email}"));
        Hand.Tap("ButtonStart");
        // With a term still open the start button must not bring up the dialog for the parent, so
        // the terms stay the only child.
        Assert.Single(canvas.Node.Children);

        // Locks are not counted: a single unlock after two locks has to make the toggles and the
        // button work again.
        SetEULAInteractable(false);
        SetEULAInteractable(false);
        SetEULAInteractable(true);
        Hand.Tap("EULAToggle2");
        Hand.Tap("ButtonStart");
        // The first press closes the parent's dialog. The second finds only the terms, which stay
        // open, as the next tap on their button needs them.
        Back();
        Back();

        Hand.Tap("ButtonStart");
        Hand.Type("InputField", "mum@home.de");
        Hand.Tap("ButtonLogin");
        Assert.Equal(["False False mum@home.de"], heard);
        Assert.Empty(canvas.Node.Children);
    }

    [Fact]
    public void TheTermsAreLockedUntilTheirPageHasLoadedOrIsLeft()
    {
        // The second term's content is an address without a host, so it is treated as a page that
        // cannot load. Both terms start out agreed to, which leaves the lock as the only thing
        // that can hold the start button back.
        OpenEULADialog(Template("eulabg"), Template("parentalConsentDialog"), canvas, ["Terms", "Privacy"], ["Be fair.", "http://"],
            [true, true], checkAge: false, 0, ShowDetail, (_, _, _, _, _) => heard.Add("agreed"));
        var start = Hand.Find("ButtonStart").Get<Button>()!;

        Hand.Tap("ButtonEULADetail1");
        Await(() => Hand.Sees("euladetail_l"));
        Hand.Tap("ButtonClose");

        // This page never loads, so its window stays unseen.
        Hand.Tap("ButtonEULADetail2");
        // The waiting page locks the terms although nothing of it shows. Leaving it with the back
        // key has to release them, or the player could never start.
        Assert.False(start.Usable);
        Back();
        Hand.Tap(start);

        Assert.Equal(["agreed"], heard);
        // A page that was given up must be destroyed with its window and not go on loading.
        Assert.Null(Scenes.FindOne<HtmlPanel>());

        void ShowDetail(string title, string content) =>
            ShowEULADetailWindow(Template("euladetail_l"), Template("euladetail_p"), canvas, title, content);
    }

    [Fact]
    public void HavingTheConsentMailSentAgainStartsTheGameAfresh()
    {
        using var server = new ScriptedServer();
        ScriptedGame.SignIn(server);
        // The reply is queued before the dialog opens, so that it is ready when the address is
        // sent.
        server.Next(new AgeCheckConfirmMailRes());
        OpenParantalConsentVerifyDialog(Template("parentalConsentDialog"), canvas, 14, heard.Add);

        Hand.Tap("ButtonCancel");
        Hand.Type("InputField", "mum@home.de");
        Hand.Tap("ButtonLogin");
        // Starting afresh destroys the scene and the canvas with it. That is the sign to wait for,
        // because the dialog's own callback is not called on this path.
        Await(() => !canvas.IsAlive);

        Assert.Equal("mum@home.de", Assert.Single(server.Sent<AgeCheckConfirmMailReq>()).Email);
        Assert.Empty(heard);
    }

    [Fact]
    public void PromotionsComeInTurnUntilThePlayerHasHadEnoughForToday()
    {
        using var server = new ScriptedServer();
        ScriptedGame.SignIn(server);
        server.Next(new EventListRes { Events = [.. "abc".Select(name => new EventItem { Uri = $"https://{name}.invalid/" })] });

        PromoEvents.CheckPromoEvents(Open, () => heard.Add("finished"));
        Await(() => Hand.Sees("promoeventframe"));
        // The back key moves on from event a to event b, whose picture opens its address. Ticking
        // the toggle before closing ends the round, and "finished" is heard once.
        Back();
        Hand.Tap("EventImage");
        Hand.Tap("Toggle");
        Hand.Tap("Close");
        // No frame passes before the check below, so a round that is skipped for today has to call
        // its callback at once.
        PromoEvents.CheckPromoEvents(Open, () => heard.Add("skipped"));

        Assert.Equal(["finished", "skipped"], heard);
        Assert.Equal(["https://b.invalid/"], ((RecordingDevice)Device.Current).Opened);

        void Open(string? image, string? address, PromoEvents.OnCloseWindow onClose) =>
            OpenPromoEventWindow(Template("promoeventframe"), canvas, Texture.White, address!, onClose);
    }

    [Fact]
    public void TheHelpDialogComesWithItsPageFilledInEvenOverAnOpenOne()
    {
        var asked = "";
        // The server gives the same page for each path and notes the path, which later shows where
        // the link led.
        using var server = new PlainServer((path, _) =>
        {
            asked = path;
            return ScriptedServer.Http("<a id=support_link href=/centre>Support</a><input id=request_nickname>"u8.ToArray());
        });
        // This leaves a web view open on purpose: the help window has to replace it and not fail
        // on it.
        Help.OpenWebView(server.Address, default, new(), null);

        var form = new HelpForm("7", "O'Hara \"B\"", "1");
        ShowHelpWindow(Template("helpDialog"), canvas, Help.HelpItem.Main, server.Address, form, action => heard.Add($"{action}"));
        // The window stays unseen until its page has loaded and the fields are filled in. Only
        // then is "Open" heard.
        Assert.False(Hand.Sees("helpDialog"));
        Await(() => heard.Count > 0);
        // The name holds both kinds of quotation mark, which would break the filling in if they
        // were not escaped.
        Assert.Equal("O'Hara \"B\"", Help.webViewObject!.GetValue("request_nickname"));

        // Without an address for mail, the page's own way to support stays.
        Inject.Click(Ui.ToScreen(Help.webViewObject.Node.Down<Label>()!.Corner(Pivots.Left) + new Vector2(4, 0)));
        // The click lands four units inside the left edge of the first label, which is the link's
        // text, and the server then sees its path.
        Await(() => asked == "/centre");

        Hand.Tap("HelpWinButtonClose");
        Assert.Equal(["Open", "Close"], heard);
        Assert.Null(Help.webViewObject);
    }

    /// <summary>
    /// Characters that would split the query must arrive escaped, so "a&amp;b" becomes a%26b and
    /// "c=d" becomes c%3Dd. The item None gets the plain address with nothing added.
    /// </summary>
    [Theory]
    [InlineData(Help.HelpItem.None, "^http://own$")]
    [InlineData(Help.HelpItem.PrivacyPolicy, @"^http://own/English_PP\.html\?reload=\d+&userinfo=")]
    [InlineData(Help.HelpItem.ZendeskMain, @"/hc/en-us\?userinfo=UserID%20:%20a%26b%0A")]
    [InlineData(Help.HelpItem.ZendeskRestrictedUserReport, @"new\?ticket_form_id=1&userinfo=.*&suid=a%26b&nickname=&rep_id=c%3Dd&")]
    public void ABrowserGetsThePagesAddressWithEverythingEscaped(Help.HelpItem item, string pattern)
    {
        Help.OpenHelpBrowserDirect(item, "http://own", new(UserId: "a&b", RestrictedUser: "c=d"), openBrowser: heard.Add);

        Assert.Matches(pattern, Assert.Single(heard));
    }

    static Prefab Template(string name) => Prefab.Find(name)!;

    /// <summary>
    /// Two frames pass after the key so that the press is handled and a closed dialog is gone
    /// before the caller looks.
    /// </summary>
    static void Back()
    {
        Inject.Tap(Key.Escape);
        Frames(2);
    }
}
