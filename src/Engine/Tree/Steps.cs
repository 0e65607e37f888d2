/*
 * Calls each shown component's frame steps from one list per kind of step. A component shown for
 * the first time waits in a queue until StartNewComponents runs its start step, and only then
 * joins the lists that Of finds for its type. A hidden one stays listed until the next Run drops
 * it.
 */
using System.Reflection;

namespace Engine;

/// <summary>Which components take which steps of a frame.</summary>
static class Steps
{
    public static readonly StepList Fixed = new("FixedStep", static component => component.TakeFixedStep());
    public static readonly StepList Frame = new("Frame", static component => component.TakeFrame());
    public static readonly StepList Animation = new("Animate", static component => component.TakeAnimate());
    public static readonly StepList Late = new("LateFrame", static component => component.TakeLateFrame());

    /// <summary>
    /// Static fields initialise in textual order, so above the four lists this would hold nulls.
    /// </summary>
    static readonly StepList[] All = [Fixed, Frame, Animation, Late];
    static readonly Dictionary<Type, StepList[]> ByType = [];
    static readonly Queue<Component> Unstarted = [];

    /// <summary>The lists of the steps that this type overrides; for the others it costs nothing.</summary>
    public static StepList[] Of(Type type)
    {
        if (!ByType.TryGetValue(type, out var lists))
            ByType[type] = lists = Find(type);

        return lists;
    }

    public static void AwaitStart(Component component) => Unstarted.Enqueue(component);

    public static void StartNewComponents()
    {
        while (Unstarted.TryDequeue(out var component))
            component.Start();
    }

    public static void Reset()
    {
        Unstarted.Clear();
        foreach (var list in All)
            list.Clear();
    }

    /// <summary>
    /// A name that matches no method gives null, which also differs from Component, so every type
    /// would join that list.
    /// </summary>
    static StepList[] Find(Type type) => Array.FindAll(All, list =>
        type.GetMethod(list.MethodName, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType != typeof(Component));
}

/// <summary>The components that take one kind of step, by their <see cref="Component.StepOrder"/> and then by arrival.</summary>
sealed class StepList(string methodName, Action<Component> step)
{
    readonly List<Component> members = [];
    readonly List<Component> arrivals = [];
    readonly HashSet<Component> listed = [];
    readonly string description = $"A {methodName} step";

    public string MethodName => methodName;

    public void Add(Component component)
    {
        // One hidden and shown again between two runs is still listed, so it keeps its seat and is
        // not called twice.
        if (listed.Add(component))
            arrivals.Add(component);
    }

    public void Run()
    {
        SeatArrivals();

        var kept = 0;
        for (var i = 0; i < members.Count; i++)
        {
            var component = members[i];
            if (!component.IsShown)
            {
                listed.Remove(component);
                continue;
            }

            // Survivors close the gaps: with the second of three hidden, the third moves to index
            // 1 and the tail is cut below.
            members[kept++] = component;
            Guarded.Call(step, component, description);
        }

        members.RemoveRange(kept, members.Count - kept);
    }

    public void Clear()
    {
        members.Clear();
        arrivals.Clear();
        listed.Clear();
    }

    void SeatArrivals()
    {
        foreach (var component in arrivals)
        {
            var place = members.Count;
            // Equal orders are not passed: a 0 arriving at 0, 0, 5 lands at index 2.
            while (place > 0 && members[place - 1].StepOrder > component.StepOrder)
                place--;

            members.Insert(place, component);
        }

        arrivals.Clear();
    }
}
