/*
 * Checks the order in which the state machine asks its rules, leaves a state and enters the next.
 * The states and conditions used here write their names into one shared list, and the tests
 * compare that list as a whole, so a question too many fails as surely as a wrong switch.
 */
using static FsmCore.TransitionRule;

namespace Client.Tests;

public sealed class FsmTests
{
    readonly List<string> story = [];

    [Fact]
    public void TheHighestRuleWinsAndThoseThatCouldNotAreNotAsked()
    {
        var fsm = new FsmCore();
        fsm.AddGlobalState(When(5, Asked("global", true), 1));
        // The global rule holds at 5, so only "higher" at 6 can still beat it and is asked. Its
        // true answer is turned round by Unless, and the global rule leads to b. In the second
        // tick "stay" wins at 9 and names the current state, so nothing is left or entered.
        fsm.AddState(0, Told("a"),
            When(5, Asked("equal", true), 2), Unless(6, Asked("higher", true), 2), When(4, Asked("lower", true), 2));
        fsm.AddState(1, Told("b"), When(9, Asked("stay", true), 1), When(8, Asked("blocked", true), 2));
        fsm.AddState(2, Told("c"));
        fsm.Init();
        story.Clear();

        fsm.Update();
        fsm.Update();

        Assert.Equal(["global", "higher", "leave a", "enter b", "global", "stay"], story);
    }

    [Fact]
    public void AForcedSwitchReentersAndHasTheNewRulesAskedInTheSameTick()
    {
        var fsm = new FsmCore();
        var second = Told("b");
        // The switch happens inside the update of a, and the rule of b is asked in that same tick:
        // Unless turns the false condition into a yes, and c follows at once.
        fsm.AddState(0, new Teller(story, "a", () => fsm.ChangeState(second)));
        fsm.AddState(1, second, Unless(0, new FsmCondFalse(), 2));
        fsm.AddState(2, Told("c"));
        // A taken number is refused and the earlier state keeps it, as "enter c" in the story
        // shows.
        Assert.False(fsm.AddState(2, Told("taken")));
        fsm.Init();

        fsm.Update();
        // Switching to the current state leaves and enters it again; Init afterwards leaves it for
        // the first state.
        fsm.ChangeState(fsm.GetState(2)!);
        fsm.Init();

        Assert.Equal(["enter a", "leave a", "enter b", "leave b", "enter c", "leave c", "enter c", "leave c", "enter a"], story);
    }

    Teller Told(string name) => new(story, name, null);

    Question Asked(string name, bool answer) => new(story, name, answer);

    sealed class Teller(List<string> story, string name, Action? update) : FsmState
    {
        public override void OnStateEnter() => story.Add($"enter {name}");

        public override void OnStateLeave() => story.Add($"leave {name}");

        public override void OnUpdate() => update?.Invoke();
    }

    sealed class Question(List<string> story, string name, bool answer) : FsmCondition
    {
        public override bool IsSatisfied(FsmState? curr, FsmState? next)
        {
            story.Add(name);
            return answer;
        }
    }
}
