/*
 * Exercises how popups and pages open, stack, close and report back. The constructor switches a
 * test controller to the page `home`, on which the tests open their popups. Popups and callbacks
 * write into the one list `seen`, so its order is the order of events, and tests clear it once the
 * opening lines no longer matter. Nested `Page` and `Popup` classes let a test delay, refuse or
 * break a step of opening or closing.
 */
namespace Client.Tests;

public sealed class WindowTests : DialogTest
{
    readonly List<string> seen = [];
    readonly Controller controller;
    readonly Page home;

    public WindowTests()
    {
        controller = new Node("Scene").Add<Controller>();
        home = NewPage("home");
        controller.Switch(home);
    }

    [Fact]
    public void PopupsStackAboveEachOtherAndTheBackKeyClosesTheNewestFirst()
    {
        var (first, second) = (NewPopup("first"), NewPopup("second"));
        first.Open(ok => seen.Add($"open {ok} listed {home.childrenWindows.Count}"), home, _ => seen.Add("first closed"));
        second.Open(null, home, _ => seen.Add("second closed"));
        // `StartProcess` runs before the opener's callback, and by then the page already lists the
        // popup. The layout's panels have depths 0 and 2, so the first popup takes 51 to 53 and
        // the next starts at 54.
        Assert.Equal(["first shown at 51", "open True listed 1", "second shown at 54"], seen);

        Dialogs.ShowPopup(ePopupBtnType.Ok, "", "", _ => seen.Add("dialog"));
        seen.Clear();
        // Three rounds close the dialog and the two popups. The fourth finds nothing left to
        // close, so both its presses reach the controller, which gives the 2 in `Unhandled`.
        for (var press = 0; press < 4; press++)
        {
            Back();
            Back();
            Seconds(0.2);
        }

        // Each second press fell into the closing animation.
        Assert.Equal(["dialog", "second closed", "first closed"], seen);
        // A closed popup is back at the depths of its layout, 0 and 2, so its next opening does
        // not add to the old ones.
        Assert.Equal((0, 2, 2), (first.minDepth, first.maxDepth, controller.Unhandled));
    }

    [Fact]
    public void APageThatClosesTakesItsPopupsAlongEachOnceEvenInTheMiddleOfAnAnimation()
    {
        var popups = "abc".Select(name => NewPopup($"{name}")).ToList();
        popups.ForEach(popup => popup.Open(null, home, _ => seen.Add(popup.Node.Name)));
        // `b` is still in its closing animation when the page closes. It must neither report a
        // second time nor lose its place in the newest-first order.
        popups[1].Close();
        seen.Clear();

        home.Close();
        Seconds(1);

        Assert.Equal(["c", "b", "a"], seen);
        Assert.DoesNotContain(popups, popup => popup.Node.Active);
        Assert.False(DialogManager.IsShowIndicator);
    }

    [Fact]
    public void FailuresAreReportedOnceAndLeaveNoWindowBehind()
    {
        var popup = NewPopup("popup");
        // The throw stands in for an answer: the opener hears False and the player sees
        // `shopResult`.
        popup.Preparation = _ => throw new InvalidOperationException();
        popup.Open(ok => seen.Add($"{ok}"), home);
        Assert.True(Hand.Sees("shopResult"));

        (popup.Preparation, popup.FailsToClose) = (null, true);
        popup.Open(ok => throw new InvalidOperationException($"opener {ok}"), home, _ => seen.Add("closed"));
        popup.CloseAtOnce();

        Assert.Equal(["False", "popup shown at 51", "closed"], seen);
        Assert.Empty(home.childrenWindows);
        // One error each comes from the preparation, the opener's callback and `CloseProcess`.
        Assert.Equal(3, TakeLog(LogLevel.Error).Count);
    }

    [Fact]
    public void EverySwitchReportsExactlyOnceAndLetsGoOfTheScreen()
    {
        var (refusing, slow, shop) = (NewPage("refusing"), NewPage("slow"), NewPage("shop"));
        Action<bool>? late = null;
        refusing.Preparation = answer => answer(false);
        // Keeping the answer instead of giving it leaves the switch to `slow` pending, which holds
        // the indicator up until another switch replaces it.
        slow.Preparation = answer => late = answer;

        foreach (var page in (Page[])[home, refusing, slow])
            controller.Switch(page, ok => seen.Add($"{page.Node.Name} {ok}"));
        Assert.True(DialogManager.IsShowIndicator);

        controller.Switch(shop, ok => seen.Add($"shop {ok}"));
        // This answer comes after `shop` was asked for. `slow` has already reported False, so the
        // late True must not bring it up or report again.
        late!(true);
        Frames(3);

        Assert.Equal(["home True", "refusing False", "slow False", "shop True"], seen);
        Assert.Equal((false, false, true), (home.Node.Active, slow.Node.Active, shop.Node.Active));
        Assert.False(DialogManager.IsShowIndicator);
    }

    Page NewPage(string name)
    {
        var node = new Node(name, controller.Node, active: false);
        node.Add(new Panel { Depth = 0 });
        return node.Add<Page>();
    }

    Popup NewPopup(string name)
    {
        const string Layout = """
            panel popup depth=0 +WindowOpenEffect
              widget mainGroup
                sprite mainBackgroundSprite =White
              panel above depth=2
            """;
        var node = Prefab.Parse(Layout).Spawn(home.Node, active: false);
        node.Name = name;
        return node.Add(new Popup(seen));
    }

    sealed class Controller : UIController
    {
        public int Unhandled { get; private set; }

        public override bool OnBackPressed()
        {
            // A press counts as unhandled when neither the base class nor the current window has
            // used it, which both signal by returning true.
            if (base.OnBackPressed() && CurrentFrameWindow!.BackPress())
                Unhandled++;
            return false;
        }
    }

    sealed class Page : FrameWindow
    {
        public Action<Action<bool>> Preparation { get; set; } = answer => answer(true);

        public override void OpenReady(Action<bool>? onFinished, params object[] args) => Preparation(onFinished!);
    }

    sealed class Popup(List<string> seen) : PopupWindow
    {
        public Action<Action<bool>>? Preparation { get; set; }
        public bool FailsToClose { get; set; }

        /// <summary>
        /// Without a `Preparation` the popup agrees at once, so `StartProcess` follows within the
        /// call to `Open`.
        /// </summary>
        public override void OpenReady(Action<bool>? onFinished, params object[] args) =>
            (Preparation ?? (answer => answer(true)))(onFinished!);

        public override void StartProcess() => seen.Add($"{Node.Name} shown at {minDepth}");

        protected override void CloseProcess()
        {
            // Throwing before the base call skips the normal closing work, so whatever cleanup the
            // test then sees was done by the caller.
            if (FailsToClose)
                throw new InvalidOperationException();
            base.CloseProcess();
        }
    }
}
