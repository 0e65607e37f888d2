namespace Engine;

/// <summary>Changes the alpha of the widget on its node, and so of all below it.</summary>
public sealed class FadeTween : Tween<float>
{
    protected override void Apply(float factor, bool finished) => Node.Ensure<Widget>().Alpha = float.Lerp(From, To, factor);
}

/// <summary>Changes the colour of the widget on its node.</summary>
public sealed class ColorTween : Tween<Color>
{
    protected override void Apply(float factor, bool finished) => Node.Ensure<Widget>().Color = Color.Lerp(From, To, factor);
}

/// <summary>Changes the scale of its node.</summary>
public sealed class ScaleTween : Tween<Vector3>
{
    internal override string Spelled(string value) => value.Count(',') == 1 ? $"{value},1" : value;

    protected override void Apply(float factor, bool finished) => Node.Scale = Vector3.Lerp(From, To, factor);
}

/// <summary>Moves its node between two places.</summary>
public sealed class MoveTween : Tween<Vector3>
{
    /// <summary>Whether the places are the world's and not the parent's.</summary>
    public bool World { get; set; }

    protected override void Apply(float factor, bool finished)
    {
        if (World)
            Node.WorldPosition = Vector3.Lerp(From, To, factor);
        else
            Node.Position = Vector3.Lerp(From, To, factor);
    }
}

/// <summary>Moves its node between two offsets from wherever it stands, so that it also works on what keeps to an edge.</summary>
public sealed class SlideTween : Tween<Vector3>
{
    Vector3 applied;

    protected override void Apply(float factor, bool finished)
    {
        var offset = Vector3.Lerp(From, To, factor);
        Node.Position += offset - applied;
        applied = offset;
    }
}

/// <summary>Turns its node angle by angle, so that it can go round more than once.</summary>
public sealed class TurnTween : Tween<Vector3>
{
    // One number is a turn in the plane of the screen.
    internal override string Spelled(string value) => value.Contains(',') ? value : $"0,0,{value}";

    protected override void Apply(float factor, bool finished) => Node.Angles = Vector3.Lerp(From, To, factor);
}

/// <summary>Fills the bar on its node or, without one, the sprite.</summary>
public sealed class FillTween : Tween<float>
{
    protected override void Apply(float factor, bool finished)
    {
        if (Node.Get<Bar>() is { } bar)
            bar.Value = float.Lerp(From, To, factor);
        else
            Node.Get<Sprite>()?.Fill = float.Lerp(From, To, factor);
    }
}

/// <summary>Tells its listeners a changing number.</summary>
public sealed class ValueTween : Tween<float>
{
    public Signal<float> Changed { get; } = new();

    protected override void Apply(float factor, bool finished) => Changed.Raise(float.Lerp(From, To, factor));
}
