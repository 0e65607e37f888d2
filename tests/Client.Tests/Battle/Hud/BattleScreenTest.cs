/*
 * Starts a staged battle and hands its tests the window, the pad and key input. A test must call
 * Start before it uses Battle or Me, which are null until then.
 */
using Brimzel.String.Notification;
using Tolvan;

namespace Client.Tests;

/// <summary>A battle whose screen is up, without the wait for the countdown.</summary>
[Trait(Lane.Name, Lane.Fights)]
public abstract class BattleScreenTest : GameTest
{
    protected StagedBattle Battle { get; private set; } = null!;

    protected BattleHero Me => Battle.Me;

    protected static DPad Pad => DPad.Instance;

    protected static BattleWindow Window => GameSceneUIController.Instance.battleWindow;

    protected void Start(eBattleMatchType match, int map, params HeroInfo[] heroes)
    {
        Battle = new StagedBattle { Match = match, Map = map }.Start(heroes);
        Until(() => Window.Node.Shown && !DialogManager.IsShowIndicator);
        // The countdown is switched off and its BattleStart message posted by hand, so the battle
        // opens at once. This has to wait until the window is up and the loading indicator gone.
        Scenes.FindOne<BattleReadyCountEffect>()!.Node.Active = false;
        NotificationCenter.Instance.PostNotification(GameMessage.BattleStart, true);
        Frames(2);
    }

    protected static Vector2 MiddleOf(Component control) => Hand.MiddleOf(control.Node);

    protected static void Down(Key key)
    {
        // A frame runs after each key event, so the game has seen it when the helper returns.
        Inject.KeyDown(key);
        Frames();
    }

    protected static void Up(Key key)
    {
        Inject.KeyUp(key);
        Frames();
    }

    protected static void Tap(Key key)
    {
        Inject.Tap(key);
        Frames();
    }
}
