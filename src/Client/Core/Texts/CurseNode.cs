namespace G.Util;

/// <summary>One character's place in the tree of forbidden words.</summary>
public sealed class CurseNode
{
    /// <summary>A forbidden word ends here.</summary>
    public bool IsCursed { get; set; }

    public Dictionary<char, CurseNode> Dic { get; } = [];
}
