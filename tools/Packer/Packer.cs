namespace Content;

/// <summary>Packs one kind of content.</summary>
public interface IPackStep
{
    /// <exception cref="ContentException">A source is malformed.</exception>
    void Pack(ContentFolder folder);
}

/// <summary>Turns the sources into the files that the game and its servers load.</summary>
public static class Packer
{
    public static void Pack(ContentFolder folder)
    {
        foreach (var step in Discovery.Create<IPackStep>())
            step.Pack(folder);
    }
}
