/*
 * Checks two helpers outside normal play: one swaps the screen for filming, the other places the
 * hero for measuring a blow. The constructor stages a battle, and since xUnit creates the class
 * anew for each test, none sees the state another has left.
 */
using static Staging.StagedBattle;

namespace Client.Tests;

/// <summary>The helpers for filming and measuring, which no battle of a player uses.</summary>
public sealed class StudioTests : BattleScreenTest
{
    public StudioTests() => Start(eBattleMatchType.BattleRoyal, GameConfig.PracticeMapId, Fighter(1), Fighter(2, z: -12));

    [Fact]
    public void AFilmedSceneSwapsItsScreenAndLeavesAfterAQuestion()
    {
        var studio = Node.Spawn<HideGameUI>();
        (studio.showObject, studio.hideObjects) = ([new Node("logo") { Active = false }], [Pad.rootUI]);
        studio.HideUI(true);
        Assert.Equal((true, false), (studio.showObject[0].Shown, Pad.rootUI.Shown));

        studio.OnClickOption();
        Seconds(0.5);
        // Choosing the option only asks a question; the request to leave is sent after the yes.
        Hand.Tap("yesButton");
        Seconds(0.5);
        Assert.Single(Battle.Take<TolvanBattle.BattleLeaveQ>());
    }

    [Theory]
    [InlineData(HeroAttackRangeCheck.eAttackCombo.Attack1, eBehaviourState.Attack1)]
    [InlineData(HeroAttackRangeCheck.eAttackCombo.Attack3, eBehaviourState.Attack3)]
    public void TheRangeCheckStrikesTheChosenBlowFromItsDistance(HeroAttackRangeCheck.eAttackCombo combo, eBehaviourState blow)
    {
        var check = new Node("check").Add(new HeroAttackRangeCheck { combo = combo, distance = 3 });
        check.Run();

        // With a distance of 3 the hero must stand at z -3 when the chosen blow begins.
        Assert.Equal((blow, -3), (Me.behaviourState, Me.Node.WorldPosition.Z));
    }
}
