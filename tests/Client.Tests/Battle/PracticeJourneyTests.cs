/*
 * Plays one whole visit to the practice mode through the real buttons, from the lobby through
 * attack, guard, dash and each item, and back to the lobby. Each action is followed by a wait for
 * its effect on the hero and then for his being free again, as a button pressed too early would
 * have no effect.
 */
namespace Client.Tests;

public sealed class PracticeJourneyTests : WholeGameTest
{
    /// <summary>
    /// Each name serves twice, as the name of a button and as a member of ePlayItemType, so the two
    /// have to agree.
    /// </summary>
    static readonly string[] Items =
        ["Cure", "Obstacle", "Snare", "Cloudkill", "Heal", "Mark", "Blink", "Confuse", "Blackhole", "Silence"];

    [Fact]
    public void FromTheHomePageThroughEveryControlAndItemAndBack()
    {
        Play.EnterLobby();
        Play.Tap("trainingButton");
        Play.Tap("yesButton");
        Play.Until(() => HeroManager.Instance.MyHero is { IsCanAction: true });
        var me = HeroManager.Instance.MyHero!;
        Play.Until(() => GameSceneUIController.Instance.heroInfoUI.playerIcon.icon.Node.Shown, what: "the player's portrait");

        Play.Tap("attackButton");
        Play.Until(() => me.IsAttacking);
        Play.Until(() => me.IsCanAction);

        // Guarding lasts as long as the button is held, so it is pressed and released in separate
        // steps.
        var guard = Hand.Press("guardButton");
        Play.Until(() => me.IsGuarding);
        Play.Seconds(0.5);
        Hand.ReleaseAt(guard);
        Play.Until(() => me.IsCanAction);

        Play.Tap("dashButton");
        Play.Until(() => me.behaviourState == eBehaviourState.Dash);
        Play.Until(() => me.IsCanAction);

        Play.Tap("PlayItemButton");
        foreach (var item in Items)
        {
            // Choosing an item already carried raises it, here from level 1 to 3, so the order of
            // the levels matters.
            foreach (var level in (int[])[1, 3])
                ChooseAndUse(me, item, level);
        }

        Play.Tap("ExitButton");
        Play.Tap("yesButton");
        Play.ArriveInLobby();
    }

    void ChooseAndUse(BattleHero me, string item, int level)
    {
        Play.Tap(item);
        // The question which item to replace comes only when both slots are taken, which is from
        // the third item on; slot 1 is then given up.
        if (Hand.Sees("slot1Button"))
            Play.Tap("slot1Button");

        var slot = me.PlayItemMgr.GetPlayItemPos(Enum.Parse<ePlayItemType>(item));
        Assert.Equal(level, me.PlayItemMgr.GetPlayItem(slot)!.playItemData.ItemLevel);

        // Switching the cool times off ends those that run; switching them on again lets the next use show.
        Play.Tap("InfinityCoolTime");
        Play.Tap("InfinityCoolTime");
        Play.Until(() => me.IsCanAction && me.PlayItemMgr.IsCanUse(slot));
        // The buttons count from 0, so the difference from PlayItem1 gives the index: 0 for the
        // first slot, 1 for the second.
        Hand.Tap(DPad.Instance.playItemButton[slot - ePlayItemPos.PlayItem1]);
        // A running cool time is the proof that the item was really used.
        Play.Until(() => me.PlayItemMgr.GetRemainCoolTime(slot) > 0);
    }
}
