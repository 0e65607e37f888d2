/*
 * Lets a test compare the order of lifecycle and contact steps across several nodes, as probes may
 * share one list.
 */
namespace Engine.Tests;

/// <summary>Writes each of its steps into a diary.</summary>
sealed class Probe(List<string> diary, string name = "") : Component, IContact
{
    /// <summary>
    /// Runs inside the show step, after it is noted, so that a test can change the tree while it is
    /// being shown.
    /// </summary>
    public Action? Showing { get; init; }

    public Action? Destroying { get; init; }

    public void Enter(Collider mine, Collider other) => Note($"enter {other.Node.Name}");

    public void Stay(Collider mine, Collider other) => Note($"stay {other.Node.Name}");

    public void Exit(Collider mine, Collider other) => Note($"exit {other.Node.Name}");

    protected override void OnCreate() => Note("create");

    protected override void OnShow()
    {
        Note("show");
        Showing?.Invoke();
    }

    protected override void OnHide() => Note("hide");

    protected override void OnStart() => Note("start");

    protected override void FixedStep() => Note("fixed");

    protected override void Frame() => Note("frame");

    protected override void Animate() => Note("animate");

    protected override void LateFrame() => Note("late");

    protected override void OnDestroy()
    {
        Note("destroy");
        Destroying?.Invoke();
    }

    /// <summary>
    /// The name is joined without a separator, so callers pass one along: "a " gives "a create".
    /// </summary>
    void Note(string step) => diary.Add(name + step);
}
