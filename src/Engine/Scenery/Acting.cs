namespace Engine;

/// <summary>Lets an actor of a diorama play one clip over and over, with the arcs of its weapons.</summary>
sealed class Acting(string clip) : Component, IClipEvents
{
    /// <summary>Seconds that the last pose of a clip is held before it begins again.</summary>
    const float Pause = .6f;

    ClipPlayer Player => Node.Ensure<ClipPlayer>();

    public void BeginAfter(float seconds)
    {
        Player.Sample(clip, 0);
        Player.Finished.Add(_ => After(Pause, Player.Play));
        Player.Clip = clip;
        After(seconds, Player.Play);
    }

    public void OnClipEvent(ClipEvent clipEvent)
    {
        var begins = clipEvent.Name.StartsWith("OnAttackBegin", StringComparison.Ordinal);
        if (!begins && !clipEvent.Name.StartsWith("OnAttackEnd", StringComparison.Ordinal))
            return;

        if (Node.Search(clipEvent.Name.EndsWith('1') ? "weaponR" : "weaponL")?.Down<SlashArc>() is { } arc)
            arc.Armed = begins;
    }
}
