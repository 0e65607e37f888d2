namespace Engine;

/// <summary>The named values that a set of clips moves. Clips that are mixed share one, so that their values line up.</summary>
sealed class Channels
{
    /// <summary>The value of a node's channel of which a clip says nothing: the node is left alone.</summary>
    static readonly Vector3 Untouched = new(float.NaN);

    readonly List<string> names = [];
    readonly List<Vector3> unset = [];

    public int Count => names.Count;

    public string this[int channel] => names[channel];

    /// <summary>A name with a dot moves a node's property; all others belong to a skeleton.</summary>
    public static bool MovesNode(string name) => name.Contains('.');

    public static bool IsUntouched(Vector3 value) => float.IsNaN(value.X);

    public static Vector3 Mix(Vector3 from, Vector3 to, float share) => IsUntouched(from) ? to : Vector3.Lerp(from, to, share);

    /// <summary>The index of a channel, or -1.</summary>
    public int IndexOf(string name) => names.IndexOf(name);

    public int Ensure(string name)
    {
        if (IndexOf(name) is >= 0 and var known)
            return known;

        names.Add(name);
        unset.Add(MovesNode(name) ? Untouched : Vector3.Zero);
        return names.Count - 1;
    }

    public Vector3 Unset(int channel) => unset[channel];

    public void Clear(Span<Vector3> values) => unset.CopyTo(values);
}
