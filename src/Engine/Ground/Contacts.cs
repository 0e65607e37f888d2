/*
 * Finds touches by comparing what a collider overlaps now with what its Listener noted at the last
 * look. Step does so for the shown colliders whose node hears, queues exits, enters and stays, and
 * only then calls the handlers. MeetNow looks for one collider between steps and reports only what
 * is new. Look fills the shared Touching list, which the next look overwrites.
 */
namespace Engine;

/// <summary>Tells <see cref="IContact"/> components what their colliders enter, stay in and leave.</summary>
static class Contacts
{
    // A sweep is looked at in steps of this length; a longer jump than the last is a teleport, which sweeps nothing.
    const float SweepStep = 0.25f;
    /// <summary>
    /// The cap makes long sweeps coarser: a path of 12 units would need 48 steps and is looked at
    /// every 0.375 units instead.
    /// </summary>
    const int MostSweepSteps = 32;
    const float LongestSweep = 6;

    static readonly List<Listener> Present = [];
    static readonly List<Touch> Touching = [];
    static readonly List<(Touch Mine, Touch Other)> Exits = [];
    static readonly List<(Touch Mine, Touch Other)> Enters = [];
    static readonly List<(Touch Mine, Touch Other)> Stays = [];
    /// <summary>
    /// Set while handlers run. A MeetNow from inside one could add to the list that Tell is
    /// enumerating, which throws, so it is refused.
    /// </summary>
    static bool telling;

    static Contacts() => Game.OnReset(Present.Clear);

    /// <summary>
    /// Starts anew: old touches are forgotten and will be entered again, and the last pose is the
    /// present one, so nothing is swept from where the collider was hidden.
    /// </summary>
    public static void Appear(Collider collider)
    {
        var listener = collider.Listener ??= new Listener(collider);
        listener.Touches.Clear();
        listener.LastPose = collider.Node.WorldMatrix;
        // A collider hidden and shown again between two steps is still in the list and must not
        // stand there twice.
        if (!listener.IsListed)
            Present.Add(listener);

        listener.IsListed = true;
    }

    public static void Step()
    {
        Present.RemoveAll(static listener => !(listener.IsListed = listener.Collider.IsShown));
        foreach (var listener in Present)
        {
            if (listener.Hears)
                Compare(listener);
        }

        TellAll();
    }

    public static void MeetNow(Collider collider)
    {
        if (telling || !collider.IsShown || collider.Listener is not { Hears: true } listener)
            return;

        Look(listener);
        foreach (var touch in Touching)
        {
            if (listener.Touches.Contains(touch))
                continue;

            // Noted here, it becomes a stay or an exit at the next Step and not a second enter.
            listener.Touches.Add(touch);
            Enters.Add((new Touch(collider), touch));
        }

        TellAll();
    }

    static void Compare(Listener listener)
    {
        Look(listener);
        var mine = new Touch(listener.Collider);
        // A touch from an ended life is not found in Touching and is queued as an exit, but Tell
        // drops it because it no longer holds.
        foreach (var touch in listener.Touches)
        {
            if (!Touching.Contains(touch))
                Exits.Add((mine, touch));
        }

        foreach (var touch in Touching)
            (listener.Touches.Contains(touch) ? Stays : Enters).Add((mine, touch));

        listener.Touches.Clear();
        listener.Touches.AddRange(Touching);
    }

    static void Look(Listener listener)
    {
        ColliderGrid.Settle();
        Touching.Clear();

        var collider = listener.Collider;
        if (collider.Sweeps)
        {
            LookAlongSweep(collider, listener.LastPose, collider.Node.WorldMatrix);
            listener.LastPose = collider.Node.WorldMatrix;
        }

        // The present pose is looked at in any case, also after a teleport.
        LookAt(collider, collider.Footprint);
    }

    // Place and turn are blended apart, so that a blade passes along its arc and not along the chord.
    static void LookAlongSweep(Collider collider, in Matrix4x4 from, in Matrix4x4 to)
    {
        if (!Matrix4x4.Decompose(from, out _, out var fromTurn, out var fromPlace)
            || !Matrix4x4.Decompose(to, out var scale, out var toTurn, out var toPlace)
            || Vector3.Distance(fromPlace, toPlace) > LongestSweep)
        {
            return;
        }

        // The length of the curve that the farthest point draws: a quarter turn with a reach of 1
        // gives 1.57, thus 7 steps if the node stays in place.
        var arc = Maths.Angle(fromTurn, toTurn) * Maths.ToRadians * collider.Reach * MathF.Abs(scale.Y);
        var steps = Math.Min((int)MathF.Ceiling((arc + Vector3.Distance(fromPlace, toPlace)) / SweepStep), MostSweepSteps);
        // Only poses between the two ends: one unit without a turn makes 4 steps, looked at for
        // the shares 0.25, 0.5 and 0.75.
        for (var i = 1; i < steps; i++)
        {
            var share = (float)i / steps;
            var pose = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Maths.Slerp(fromTurn, toTurn, share));
            pose.Translation = Vector3.Lerp(fromPlace, toPlace, share);
            LookAt(collider, collider.FootprintAt(pose));
        }
    }

    static void LookAt(Collider collider, in Footprint footprint)
    {
        foreach (var other in ColliderGrid.Near(footprint.Min, footprint.Max, Physics.LayersMetBy(collider.Node.Layer)))
        {
            // Two solids make no contact; at least one side must be a trigger volume. The exact
            // outlines are compared last, as that costs most.
            if ((collider.Solid && other.Solid) || !collider.Minds(other) || !footprint.Overlaps(other.Footprint))
                continue;

            // Colliders whose nodes lie one above the other in the tree count as one object.
            // Several poses of a sweep may meet the same collider, which is listed once.
            var oneObject = collider.Node.IsAtOrBelow(other.Node) || other.Node.IsAtOrBelow(collider.Node);
            if (!oneObject && !Touching.Contains(new Touch(other)))
                Touching.Add(new Touch(other));
        }
    }

    static void TellAll()
    {
        telling = true;
        // Exits go first, so that a walk from one volume into the next is heard as leaving and
        // then entering.
        Tell(Exits, static call => call.Handler.Exit(call.Mine, call.Other));
        Tell(Enters, static call => call.Handler.Enter(call.Mine, call.Other));
        Tell(Stays, static call => call.Handler.Stay(call.Mine, call.Other));
        telling = false;
    }

    static void Tell(List<(Touch Mine, Touch Other)> pairs, Action<(IContact Handler, Collider Mine, Collider Other)> call)
    {
        foreach (var (mine, other) in pairs)
        {
            foreach (var component in mine.Collider.Node.Components)
            {
                // An earlier handler may have switched either side off.
                if (component is IContact handler && component.IsShown && mine.Holds && other.Holds)
                    Guarded.Call(call, (handler, mine.Collider, other.Collider), "A contact");
            }
        }

        pairs.Clear();
    }

    /// <summary>A collider in one of its lives.</summary>
    public readonly record struct Touch(Collider Collider, int Life)
    {
        public Touch(Collider collider) : this(collider, collider.Life) { }

        public bool Holds => Collider.IsShown && Collider.Life == Life;
    }

    /// <summary>What one collider touched when it was last looked at.</summary>
    public sealed class Listener(Collider collider)
    {
        Component[]? inspected;

        public Collider Collider => collider;

        public List<Touch> Touches { get; } = [];

        public Matrix4x4 LastPose { get; set; }

        public bool IsListed { get; set; }

        /// <summary>Its node has a component that wants to know.</summary>
        public bool Hears
        {
            get
            {
                // The components are searched again only when the node reports a change; else the
                // stored answer serves.
                if (collider.Node.ComponentsChangedSince(ref inspected))
                    field = collider.Node.Get<IContact>() is not null;

                return field;
            }
        }
    }
}
