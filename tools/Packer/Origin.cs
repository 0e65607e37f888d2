namespace Content;

/// <summary>The line of a source or of a formula that a row comes from.</summary>
public readonly record struct Origin(string File, int Line)
{
    public override string ToString() => $"{File}({Line})";
}
