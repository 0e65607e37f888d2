/*
 * Checks small widgets used across the screens: tooltip, menu, tabs, names, pager, rolling and
 * typed texts, remaining time, reward flight and goods card. Most tests build their widget from a
 * short layout text through Spawn, act on it and compare what is on the screen. Watch steps the
 * frames for one second and collects the texts of a label, which lets a test compare a whole
 * animation as a list.
 */
using Tolvan;

namespace Client.Tests;

public sealed class SharedWidgetTests : DialogTest
{
    [Fact]
    public void ATooltipOpensOnALongPressStaysOnTheScreenAndSwallowsThatTap()
    {
        var tooltip = Spawn<BrimZelTooltip>("widget sign topright 40x40 +BrimZelTooltip textKey=goods_gold");
        var taps = 0;
        tooltip.onClick.Add(() => taps++);
        Hand.Tap("sign");

        var finger = Hand.Press("sign");
        Seconds(0.4);
        Assert.Equal("Gold", Hand.Read("textLabel"));
        // The sign sits in the top right corner, where an unbounded tooltip would stick out. Its
        // own corner has to meet that of the screen.
        Assert.Equal(Ui.Rect.Max, Dialogs.GetTooltip().backgroudSprite.Bounds.Max);

        Hand.ReleaseAt(finger);
        // The count remains 1 from the short tap, so letting go after the long press was not taken
        // as another.
        Assert.Equal((1, false), (taps, Dialogs.GetTooltip().IsShow));
    }

    [Fact]
    public void AMenuOpensTowardsTheMiddleReportsItsButtonAndGoesWithItsSender()
    {
        var box = Spawn<MenuBox>("widget name 400,0 100x40 +MenuBox");
        int? chosen = null;
        box.Set(["yes", "no"]);
        box.onClickButton = index => chosen = index;

        Hand.Tap("name");
        Seconds(0.2);
        // The sender is 100 wide around x 400 and so begins at 350. Being right of the middle, it
        // gets its menu on the left, ending at that edge.
        Assert.Equal(350, Dialogs.GetMenu().background.Bounds.Right);
        Hand.Tap(Hand.Find("entry", 1));
        Assert.Equal(1, chosen);

        Hand.Tap("name");
        box.Node.Active = false;
        Frames(2);
        Assert.Null(Ui.TouchableAt(Vector2.Zero));
    }

    [Fact]
    public void ATabBarKeepsOneAvailableTabOn()
    {
        var bar = Spawn<UITabController>("UITabController : widget\n  UITab x4 step=170,0");
        var changes = new List<(int, bool)>();
        bar.OnChange += (index, notify) => changes.Add((index, notify));
        bar.TabList[1].SetAvailable(false);

        // There are four tabs, so index 7 is brought down to 3. The change is raised even without
        // notify, which is only passed on as false.
        bar.SetTab(7, notify: false);
        // This tab is not available, so the tap neither switches nor raises a change.
        Hand.Tap(bar.TabList[1]);
        Hand.Tap(bar.TabList[2]);

        Assert.Equal([(3, false), (2, true)], changes);
        Assert.Equal([false, false, true, false], bar.TabList.Select(tab => tab.enableGroup!.Active));
    }

    [Fact]
    public void NamesInARowHaveOneSizeInWhichTheLongestFitsUntilItGoes()
    {
        var row = Spawn<NameRow>("widget row +NameRow\n  label name 100x24 18 markup=false overflow=Shrink x3");
        var names = row.Node.All<Label>();
        names[1].Text = "Bo";
        // Distinct leaves a single size only if all names are drawn alike. The long name forces 17
        // on every one, and once it is gone they return to 18.
        float[] FitTo(string longest)
        {
            names[0].Text = longest;
            row.Fit();
            return [.. names.Select(name => name.DrawnFontSize).Distinct()];
        }

        Assert.Equal([17], FitTo("Winterborn12"));
        Assert.Equal([18], FitTo("Al"));
    }

    [Fact]
    public void APagerWrapsAndAdvancesWhenLeftAlone()
    {
        var pager = Spawn<Pager>("Pager\n  pages\n    sprite page 480x200 =White x3");
        pager.Refresh();
        // Turning back from page 0 wraps to page 2. Left alone after that, the pager moves on by
        // itself and wraps to 0.
        Hand.Tap(pager.arrow[0]);
        Seconds(2);
        Assert.Equal((2, 0), (pager.Current, MathF.Round(Hand.Find("page", 2).Get<Widget>()!.Bounds.Center.X)));

        Seconds(2.5);
        Assert.Equal(0, pager.Current);

        // With no page active, turning must not fail, and the dots disappear.
        Hand.FindAll("page").ForEach(page => page.Active = false);
        pager.Refresh();
        pager.Turn(1);
        Assert.False(pager.dots.Node.Active);
    }

    [Fact]
    public void NumbersRollAndTextsAreTypedWithWholeTags()
    {
        var number = Spawn<RollingNumber>("label number +RollingNumber");
        number.SetNumber(1000);
        Assert.Equal(["50", "150", "300", "500", "750", "1,000"], Watch(number, 1.0 / 30));

        var typing = Spawn<CustomTypingEffect>("label speech off +CustomTypingEffect");
        var finished = 0;
        typing.SetText("A[FF0000]ที่[-]");
        typing.onFinished.Add(() => finished++);
        typing.Node.Active = true;
        // A colour tag appears in one step, never in pieces, and the Thai letter comes together
        // with its two marks.
        Assert.Equal(["", "A", "A[FF0000]", "A[FF0000]ที่", "A[FF0000]ที่[-]"], Watch(typing, FrameTime));
        Assert.Equal(1, finished);

        // As long as at a quicker pace of frames.
        typing.SetText(new string('a', 30));
        typing.Node.Restart();
        // Five frames of 0.2 seconds have to type 9 or 10 letters. With one letter for each frame
        // it would be 5 at most, so the pace follows time and not frames.
        Assert.InRange(Watch(typing, 0.2)[^1].Length, 9, 10);

        typing.Node.Restart();
        Seconds(0.35);
        // New text in the middle of typing replaces the old, and nothing of the row of letters may
        // remain.
        typing.SetText("B");
        Assert.Equal("B", Watch(typing, FrameTime)[^1]);

        var score = Spawn<RollingScore>("label score +RollingScore isEnableSign");
        score.SetData(500, 100, 0.5f);
        score.Play();
        // Half of the 0.5 seconds lies halfway from 500 to 100, at 300, and the next step reaches
        // the end.
        Assert.Equal(["-300", "-100"], Watch(score, 0.25));
    }

    [Fact]
    public void ARemainingTimeFollowsItsEndAndEndsOnce()
    {
        var label = Spawn<RemainingTime>("label left +RemainingTime");
        var (end, ended) = (GameConfig.NowTime.AddHours(1), 0);
        label.Show(() => end, () => ended++, left => $"{left.TotalMinutes:0}");
        Seconds(2);
        Assert.Equal(("60", 0), (Hand.Read("left"), ended));

        // The label asks for the end again and again through the callback, so moving the variable
        // is enough. The end is now an hour past, yet the label shows 0 instead of -60 and reports
        // once.
        end = end.AddHours(-2);
        Seconds(3);
        Assert.Equal(("0", 1), (Hand.Read("left"), ended));
    }

    /// <summary>
    /// From 100 to 200 with four icons, each landing adds 25. Cut short after two, the counter goes
    /// straight to 200. With a worth of 10 it climbs by 10, and the last icon makes up the
    /// difference to 200.
    /// </summary>
    [Theory]
    [InlineData(false, null, new long[] { 125, 150, 175, 200 })]
    [InlineData(true, null, new long[] { 125, 150, 200 })]
    [InlineData(false, 10, new long[] { 110, 120, 130, 200 })]
    public void AFlightMovesItsCounterAsIconsLandAndEndsAtTheModelsValue(bool isCutShort, int? worth, long[] expected)
    {
        var (owner, shown) = (new Node("Page").Add<AnimationCurveManager>(), new List<long>());
        var flight = owner.Run(RewardFlight.Fly(100, () => 200, Launch, shown.Add, icons: 4, worth));
        Until(() => isCutShort ? shown.Count >= 2 : flight.Done);
        flight.Stop();
        Seconds(1);

        Assert.Equal(expected, shown);
        // The icons must arrive even when the flight itself was stopped.
        Assert.All(owner.Node.Children, icon => Assert.True(Vector3.Distance(icon.Position, new Vector3(300, 200, 0)) < 0.01f));

        void Launch(Action landed)
        {
            var icon = new Node("coin", owner.Node).Add<HomingObjectUI>();
            icon.SetHomingObjectUI(Vector3.Zero, new Vector3(300, 200, 0), owner.Pick()!.Value);
            icon.Play(_ => landed());
        }
    }

    /// <summary>
    /// A null means that the label is switched off, an empty text that it is on but says nothing.
    /// </summary>
    [Theory]
    [InlineData(eGoodsType.Gold, 0, 1500, "1500")]
    [InlineData(eGoodsType.Rirer, 2, 1, null)]
    [InlineData(eGoodsType.Rirer, 2, 3, "3")]
    [InlineData(eGoodsType.Drone, 101, 1, null)]
    [InlineData(eGoodsType.PIcon, 101, 1, "")]
    public void AGoodsCardCountsOnlyWhatIsCounted(eGoodsType type, int id, int count, string? expected)
    {
        var card = Spawn<GoodsInfoCard>("GoodsInfoCard");
        card.SetData(type, id, count);

        Assert.Equal(expected, card.valueLabel.Node.Active ? card.valueLabel.Text : null);
        Assert.DoesNotContain("Unknown", card.GoodsName);
    }

    /// <summary>The texts that a label shows, one after the other, within a second.</summary>
    static List<string> Watch(Component owner, double frameTime)
    {
        var texts = new List<string>();
        for (var time = 0.0; time < 1; time += frameTime)
        {
            Frames(1, frameTime);
            texts.Add(owner.Node.Get<Label>()!.Text);
        }

        // Texts that stay for several frames are listed once, in the order in which they first
        // appeared.
        return [.. texts.Distinct()];
    }
}
