namespace Engine;

/// <summary>All that clips act on at one node: its skeleton, the nodes they name, their effects and listeners.</summary>
sealed class Puppet(Node node, Channels channels)
{
    /// <summary>How far short of a weapon's tip it meets the ground, in metres.</summary>
    const float ShortOfTip = .15f;

    readonly NodeChannels nodes = new(node, channels);
    readonly List<(Particles Particles, Vector3 Place, float? WarnsFor)> effects = [];
    Poser? poser;

    /// <summary>It moves more than bones, so its values matter even where nobody looks.</summary>
    public bool MovesNodes => !nodes.IsEmpty;

    public void Pose(ReadOnlySpan<Vector3> values)
    {
        if (poser is not { Fits: true })
            poser = node.Down<Skeleton>() is { Rig: not null } skeleton ? new Poser(skeleton, channels) : null;

        poser?.Pose(values);
        nodes.Apply(values);
    }

    public void Announce(in ClipMark mark, Signal<ClipEvent> signal)
    {
        if (mark.Effect is { } effect)
        {
            Play(effect);
            return;
        }

        foreach (var component in node.Components)
        {
            if (component is IClipEvents listener && component.IsAlive)
                Guarded.Call(static call => call.listener.OnClipEvent(call.Event), (listener, mark.Event), "A clip event");
        }

        signal.Raise(mark.Event);
    }

    /// <summary>Keeps the dust where it was raised while the actor, whose layer and life it shares, moves on.</summary>
    public void PinEffects()
    {
        foreach (var (particles, place, warnsFor) in effects)
        {
            if (particles.IsPlaying && particles.Age < (warnsFor ?? float.MaxValue))
                particles.Node.WorldPosition = place;
            else
                particles.Node.Active = false;
        }
    }

    /// <summary>Takes back the marks of a blow that will not come.</summary>
    public void EndWarnings()
    {
        foreach (var (particles, _, warnsFor) in effects)
        {
            if (warnsFor is not null)
                particles.Node.Active = false;
        }
    }

    void Play(ClipEffect effect)
    {
        if (!Gpu.IsPresent || poser is null)
            return;

        var origin = poser.Node;
        var local = effect.Place is { } written ? ArtSpace.ToWorld(written) : origin.FromWorld(poser.AlongWeapon(ShortOfTip)).Flat();
        var slot = effects.FindIndex(static entry => !entry.Particles.IsPlaying);
        if (slot < 0)
        {
            slot = effects.Count;
            effects.Add((new Node("clipEffect", origin, active: false).Add<Particles>(), default, null));
        }

        var particles = effects[slot].Particles;
        effects[slot] = (particles, origin.ToWorld(local), effect.WarnsFor);
        particles.Effect = effect.Recipe;
        particles.Node.Position = local;
        particles.Node.Restart();
    }
}
