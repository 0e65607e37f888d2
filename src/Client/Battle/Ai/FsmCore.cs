/// <summary>A state machine whose rules compete by priority: the highest that holds wins, and among equals the first.</summary>
/// <remarks>A rule that could not win is not asked, so the timers and draws of its condition stand still.</remarks>
public sealed class FsmCore
{
    StateEntity? _current;

    /// <summary>The rules that apply in every state, before its own.</summary>
    public List<TransitionRule> GlobalState { get; } = [];

    public OrderedDictionary<int, StateEntity> States { get; } = [];

    public int DefaultStateKey { get; init; }

    /// <returns>False when the key is taken.</returns>
    public bool AddState(int key, StateEntity stateEntity)
    {
        if (!States.TryAdd(key, stateEntity))
            return false;

        stateEntity.key = key;
        return true;
    }

    /// <summary>Registers a state together with the rules that lead out of it.</summary>
    public bool AddState(int key, FsmState state, params ReadOnlySpan<TransitionRule> rules) =>
        AddState(key, new StateEntity(state)) && AddTransition(key, rules);

    /// <returns>False when no state has that key.</returns>
    public bool AddTransition(int key, params ReadOnlySpan<TransitionRule> transition)
    {
        if (!States.TryGetValue(key, out var entity))
            return false;

        entity.Transitions.AddRange(transition);
        return true;
    }

    public void AddGlobalState(params ReadOnlySpan<TransitionRule> transition) => GlobalState.AddRange(transition);

    public FsmState? GetState(int key) => States.GetValueOrDefault(key)?.State;

    public StateEntity? GetCurrentState() => _current;

    /// <summary>Begins anew in the default state. The conditions of the global rules are not reset.</summary>
    public void Init()
    {
        if (States.Count == 0)
            return;

        Leave();
        foreach (var entity in States.Values)
        {
            entity.State.Initialize();
            foreach (var rule in entity.Transitions)
                rule.Cond?.Initialize();
        }

        Enter(States.GetValueOrDefault(DefaultStateKey));
    }

    public void Update()
    {
        var best = BestOf(GlobalState, null);

        // The state may force a switch here; it is then the new state's rules that are asked.
        _current?.State.OnUpdate();
        if (_current is null)
            return;

        best = BestOf(_current.Transitions, best);
        if (best is null || best.NextStateKey == _current.key)
            return;

        Leave();
        Enter(best.StateEntityOfNext ??= States[best.NextStateKey]);
    }

    /// <summary>Switches whatever the rules say. Unlike a rule, it also leaves and re-enters the state that is current.</summary>
    public void ChangeState(FsmState Next)
    {
        Leave();
        Enter(EntityOf(Next));
    }

    TransitionRule? BestOf(List<TransitionRule> rules, TransitionRule? best)
    {
        foreach (var rule in rules)
        {
            if (rule.Cond is null || rule.Priority <= best?.Priority)
                continue;

            if (rule.Cond.IsSatisfied(_current?.State, GetState(rule.NextStateKey)) != rule.Not)
                best = rule;
        }

        return best;
    }

    StateEntity EntityOf(FsmState state)
    {
        foreach (var entity in States.Values)
        {
            if (entity.State == state)
                return entity;
        }

        return new StateEntity(state);
    }

    void Leave()
    {
        _current?.State.OnStateLeave();
        _current = null;
    }

    void Enter(StateEntity? entity)
    {
        _current = entity;
        entity?.State.OnStateEnter();
    }

    /// <summary>A state under its key, with its own rules in their order.</summary>
    public sealed class StateEntity(FsmState state)
    {
        public int key { get; set; }
        public FsmState State => state;
        public List<TransitionRule> Transitions { get; } = [];
    }

    /// <summary>Leads to another state when its condition's answer differs from <see cref="Not"/>.</summary>
    public sealed class TransitionRule
    {
        public int NextStateKey { get; init; }
        public FsmCondition? Cond { get; init; }
        public int Priority { get; init; }
        public bool Not { get; init; }
        public StateEntity? StateEntityOfNext { get; set; }

        public static TransitionRule When(int priority, FsmCondition condition, int to) =>
            new() { Priority = priority, Cond = condition, NextStateKey = to };

        public static TransitionRule Unless(int priority, FsmCondition condition, int to) =>
            new() { Priority = priority, Cond = condition, NextStateKey = to, Not = true };
    }
}
