namespace Engine;

/// <summary>Mixes the channel values of one animator: its clip, the stride laid over it, and the pose that is fading away.</summary>
sealed class PoseMixer(Channels channels)
{
    /// <summary>From this many metres a second on, the stride has the whole body.</summary>
    const float FullStrideSpeed = 1;

    /// <summary>Seconds from standing to the full stride, and from one direction to another.</summary>
    const float StrideResponse = .12f;

    // Beyond these rates sliding feet look better than the cadence that would keep them still.
    const float SlowestCadence = .55f;
    const float FastestCadence = 1.45f;

    /// <summary>Steps to the side are shorter, or the legs would cross.</summary>
    const float SideStep = .55f;

    readonly Vector3[] mixed = new Vector3[channels.Count];
    readonly Vector3[] striding = new Vector3[channels.Count];
    readonly Vector3[] fading = new Vector3[channels.Count];
    readonly Vector3[] kept = new Vector3[channels.Count];
    readonly int whole = channels.IndexOf("whole");
    readonly int[] steps = [.. new[] { "stepL", "stepR" }.Select(channels.IndexOf).Where(channel => channel >= 0)];
    readonly int[] feet = [.. new[] { "footL", "footR" }.Select(channels.IndexOf).Where(channel => channel >= 0)];
    Stride? stride;
    Playhead strideHead;
    Vector2 travel = Vector2.UnitY;
    float strideWeight;
    float fadeSeconds;
    float fadeLeft;

    /// <summary>The values at the last <see cref="Keep"/>.</summary>
    public ReadOnlySpan<Vector3> Kept => kept;

    /// <summary>The marks that the stride has passed and that are still to be announced.</summary>
    public Queue<ClipMark> Footfalls { get; } = [];

    public void Keep(in Playhead head) => Mix(head).CopyTo(kept);

    /// <summary>The present values become the pose from which the next clip fades in.</summary>
    public void FadeFrom(in Playhead head, float seconds)
    {
        if (seconds > 0)
            Mix(head).CopyTo(fading);

        fadeSeconds = fadeLeft = seconds;
        stride = null;
    }

    /// <param name="velocity">Sideways and forward, in the actor's own space.</param>
    public void Advance(float seconds, Stride? walking, Vector2 velocity)
    {
        fadeLeft -= seconds;
        var isNew = walking != stride;
        stride = walking;
        if (walking is null)
            return;

        // A state that is entered on the move begins in full stride: its fade is the only easing that it needs.
        var (speed, response) = (velocity.Length(), isNew ? float.MaxValue : seconds / StrideResponse);
        strideWeight = Maths.MoveTowards(strideWeight, Maths.Clamp01(speed / FullStrideSpeed), response);
        if (velocity.Normalized() is var direction && direction != Vector2.Zero)
            travel += (direction - travel).Limited(2 * MathF.Min(response, 1));

        if (strideWeight > 0)
            Walk(walking.Clip, seconds * Math.Clamp(speed / walking.Speed, SlowestCadence, FastestCadence));
    }

    public ReadOnlySpan<Vector3> Mix(in Playhead head)
    {
        head.Clip.Sample(head.Time, mixed);
        if (stride is not null && strideWeight > 0)
        {
            strideHead.Clip.Sample(strideHead.Time, striding);
            TurnStepsToTravel();
            Blend(mixed, striding, strideWeight);
        }

        if (fadeLeft > 0)
        {
            if (whole >= 0)
                fading[whole].Y = mixed[whole].Y + Maths.DeltaAngle(mixed[whole].Y, fading[whole].Y);

            Blend(fading, mixed, Maths.SmoothStep(0, 1, 1 - fadeLeft / fadeSeconds));
        }

        return mixed;
    }

    void Walk(Clip clip, float seconds)
    {
        if (strideHead.Clip != clip)
            strideHead = new Playhead(clip);

        while (seconds > 0)
        {
            seconds -= strideHead.Advance(seconds);
            while (strideHead.TakeDue(out var mark))
                Footfalls.Enqueue(mark);
        }
    }

    void Blend(Vector3[] from, Vector3[] to, float share)
    {
        for (var i = 0; i < mixed.Length; i++)
            mixed[i] = Channels.Mix(from[i], to[i], share);
    }

    void TurnStepsToTravel()
    {
        var direction = ArtSpace.ToWorld(new Vector3(travel.X * SideStep, 0, travel.Y));
        foreach (var step in steps)
            striding[step] = striding[step] with { Z = 0 } + direction * striding[step].Z;

        // Only a foot that pushes off forward rolls over its toes.
        foreach (var foot in feet)
            striding[foot].X *= float.Lerp(.3f, 1, Maths.Clamp01(travel.Y));
    }
}
