/*
 * Checks the minimap against a staged battle: which icons it shows and where, the pins sent and
 * received through it, and the marks of supplies. Each test starts its own battle, feeds the map
 * by server messages or by key, mouse and finger, and compares icons with positions worked out by
 * hand. AssertIconAt does this comparison for heroes.
 */
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class MinimapTests : BattleScreenTest
{
    const int Temple = 1;
    const int Citadel = 3;

    static MinimapUI Minimap => Window.minimapUI;

    [Fact]
    public void AnEnemyOutOfSightShowsOnlyWhereTheServerExposesHimOrHeDied()
    {
        Start(eBattleMatchType.BattleRoyal, Temple, Fighter(1, 2, 1), Fighter(2, 0, 4), Fighter(3, 0, -45), Fighter(4, 0, 45));
        Seconds(1);
        Assert.Equal([true, true, false, false], Minimap.heroIcons.Select(entry => entry.Icon.Node.Shown));
        // On the small map the hero's z of 4 becomes 4 * 4 * 0.8 = 12.8.
        AssertIconAt(1, 0, 4 * 4 * 0.8f);

        Minimap.UpdateMinimapPosToServer(false, [new() { HeroIndex = 3, PosX = 12, PosZ = -9 }]);
        // The large map has the player's hero in its middle and a scale of 4 * 1.5 = 6. Seen from
        // him at (2, 1), the exposed hero at (12, -9) is 10 to the right and 10 down, hence (60,
        // -60).
        Tap(Key.M);
        AssertIconAt(0, 0, 0);
        AssertIconAt(2, 10 * 4 * 1.5f, -10 * 4 * 1.5f);

        // An empty list takes the exposure back, so hero 3 disappears again.
        Minimap.UpdateMinimapPosToServer(false, []);
        Battle.Receive(new DeadCharacter { DeadCharacterIndex = 4, KillCharacterIndex = 3, AliveHeroCnt = 3, PosX = 2, PosZ = 6 });
        Seconds(1);
        Assert.False(Minimap.heroIcons[2].Icon.Node.Shown);
        Assert.Equal(MinimapIcon.eIconType.EnmeyTeamDead, Minimap.heroIcons[3].Icon.iconType);
        // The icon marks the place of death (2, 6), not the hero's start at z 45: 5 above the
        // player's hero gives 30.
        AssertIconAt(3, 0, 5 * 4 * 1.5f);

        Battle.Receive(new DeadCharacter { DeadCharacterIndex = 3, KillCharacterIndex = 1, AliveHeroCnt = 1, PosX = 2, PosZ = 6 });
        Seconds(0.1);
        AssertIconAt(2, 0, 5 * 4 * 1.5f);
    }

    [Fact]
    public void WatchingShowsTheWholeMapAndLeavesThePlayersChoiceAlone()
    {
        Start(eBattleMatchType.BattleRoyal, Temple, Fighter(1), Fighter(2, 0, 4), Fighter(3, 0, 8));
        Tap(Key.M);
        Battle.Kill(1, 2);
        Until(() => Window.spectatorMode.IsShow);
        // Watching enlarges the map for the moment only; the stored option must still hold 0.
        Assert.Equal((MinimapUI.eMinimapScaleType.Large, 0), (Minimap.scaleType, Option.Instance.MiniMapSize));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AQuickPinIsSentOnlyWhenLetGoOverAChoice(bool byFinger)
    {
        Start(eBattleMatchType.TeamBattleRoyal, Citadel, Fighter(1, 2, 3), Fighter(2, 4, 3, team: 1), Fighter(3, 0, 30));
        var button = Hand.MiddleOf(Hand.Find("shortButton"));
        // The first round lets go over the button itself and must send nothing; the second lets go
        // over a choice. Together they may leave just one pin.
        foreach (var choice in (string[])["shortButton", "retreat"])
        {
            if (byFinger)
                Hand.PressAt(button, 1);
            else
                Down(Key.G);

            // Looked up after the press, because the choices are only on screen while the button
            // is held.
            var end = Hand.MiddleOf(Hand.Find(choice));
            Hand.MoveTo(end, byFinger ? 1 : Input.Mouse);
            if (byFinger)
                Hand.ReleaseAt(end, 1);
            else
                Up(Key.G);
        }

        var pin = Assert.Single(Battle.Take<PinQ>());
        // A quick pin has no point on the map, so it carries the place of the player's own hero.
        Assert.Equal(((byte)ePinType.Back, Me.Node.WorldPosition.XZ()), (pin.PinType, new Vector2(pin.MapPosX, pin.MapPosZ)));
        Assert.False(Hand.Sees("retreat"));
    }

    [Fact]
    public void APinOnTheMapComesBackAsAMarkAtTheSamePlace()
    {
        Start(eBattleMatchType.TeamBattleRoyal, Citadel, Fighter(1, 2, 3), Fighter(2, 4, 3, team: 1), Fighter(3, 0, 30));
        Hand.Tap("mapButton");
        Hand.TapAt(Hand.Find("myIcon").WorldPosition.XY());

        var pin = Assert.Single(Battle.Take<PinQ>());
        // The tap that places the pin must neither leave the selection open nor reach the hero as
        // an attack.
        Assert.False(Hand.Sees("mapPinSelect") || Me.behaviourState.IsAttackOrSkill);

        Battle.Receive(new PinA { DoHeroIndex = 2, PinType = pin.PinType, MapPosX = pin.MapPosX, MapPosZ = pin.MapPosZ });
        var mark = Assert.Single(Minimap.Node.All<MinimapPin>(hidden: false));
        // The tap was on the player's own icon, so after the way to the server and back the mark
        // must lie on it again.
        Assert.Equal(0, Vector3.Distance(mark.Node.WorldPosition, Minimap.heroIcons[0].Icon.Node.WorldPosition), 0.1f);

        Seconds(4);
        Assert.False(mark.Node.Shown);
    }

    [Fact]
    public void TheMapTellsOpenSuppliesFromTakenOnesToWhoeverReturnsAndMarksAllAsGoneWhenTheyClose()
    {
        Start(eBattleMatchType.BattleRoyal, Temple, Fighter(1), Fighter(2, 0, 4));
        var supplies = DungeonComponentManager.Instance.Supplys;
        // Opens all supplies but the first for one second. The first thus keeps the plain sprite
        // in both rounds, while the others lose theirs for open supplies after the wait of 1.1
        // seconds.
        Battle.Receive(new SupplyActive
        {
            SupplyIndexs = [.. supplies.Skip(1).Select(supply => supply.Index)],
            SupplyExpireTime = GameConfig.NowTime.AddSeconds(1),
        });
        foreach (var look in (string[])["MiniMap_Supply_02", "MiniMap_Supply"])
        {
            Assert.Equal(
                ["MiniMap_Supply", .. Enumerable.Repeat(look, supplies.Count - 1)],
                Minimap.supplyAreas.Where(mark => mark.Node.Shown).Select(mark => mark.SpriteName));
            Seconds(1.1);
        }
    }

    /// <summary>
    /// The entry counts from 0, so entry 0 belongs to hero 1. Half a unit of distance is tolerated.
    /// </summary>
    static void AssertIconAt(int entry, float x, float y) =>
        Assert.Equal(0, Vector2.Distance(new Vector2(x, y), Minimap.heroIcons[entry].Icon.Node.Position.XY()), 0.5f);
}
