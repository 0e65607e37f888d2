/*
 * Registers observers with the shared notification centre and listeners with the back-key stack,
 * and lets each callback append to heard. The asserted order of that list therefore shows who was
 * called, how often and in which turn. Both services are reached through static instances, so a
 * callback works on the same registrations that the running post or key press is using.
 */
using Brimzel.String.Notification;
using Tolvan;

namespace Client.Tests;

public sealed class NotificationTests : GameTest
{
    readonly List<string> heard = [];

    static NotificationCenter Center => NotificationCenter.Instance;

    [Fact]
    public void EveryLiveObserverHearsAPostOnceWhateverTheOthersDo()
    {
        var (leaving, destroyed, staying, late) = (Observer(), Observer(), Observer(), Observer());
        Center.AddObserver(leaving, GameMessage.DeadHero, () =>
        {
            // Changes the registrations while the post is still being delivered: late, added here,
            // is already reached by this post, and the nested RoundEnd is delivered before staying
            // gets its turn.
            Center.RemoveObserver(leaving, GameMessage.DeadHero);
            Center.AddObserver(late, GameMessage.DeadHero, () => heard.Add("late"));
            Center.PostNotification(GameMessage.RoundEnd);
        });
        Center.AddObserver(staying, GameMessage.DeadHero, post => heard.Add($"staying {post.bValue}"));
        // A second registration of the same observer for the same message is ignored, so "twice"
        // is never heard.
        Center.AddObserver(staying, GameMessage.DeadHero, () => heard.Add("twice"));
        Center.AddObserver(destroyed, GameMessage.DeadHero, () => heard.Add("destroyed"));
        Center.AddObserver(staying, GameMessage.RoundEnd, () => heard.Add("round"));
        destroyed.Node.DestroyNow();

        Center.PostNotification(GameMessage.DeadHero, true);
        Center.PostNotification(GameMessage.DeadHero, false);

        Assert.Equal(["round", "staying True", "late", "staying False", "late"], heard);
    }

    [Fact]
    public void OnlyTheTopmostListenerGetsTheBackKey()
    {
        ThreadSafeDispatcher.Initialize();
        var dispatcher = ThreadSafeDispatcher.Instance;
        foreach (var name in new[] { "below", "above" })
        {
            dispatcher.PushSystemBackKeyListener(() =>
            {
                heard.Add(name);
                dispatcher.PopSystemBackKeyListener();
            });
        }

        // One press more than there are listeners: the third finds the stack empty and must add
        // nothing.
        for (var press = 0; press < 3; press++)
        {
            Inject.Tap(Key.Escape);
            Frames(2);
        }

        Assert.Equal(["above", "below"], heard);
    }

    static Component Observer() => new Node("Observer").Add<MultiTimer>();
}
