namespace Client;

/// <summary>A row of numbered steps.</summary>
static class ProgressStrip
{
    /// <summary>The steps below a node, numbered from 1.</summary>
    public static OpeningMissionProgress[] Below(Node node)
    {
        OpeningMissionProgress[] strip = [.. node.All<OpeningMissionProgress>(hidden: false)];
        foreach (var (place, step) in strip.Index())
            step.SetNumber($"{place + 1}");

        return strip;
    }

    /// <summary>Shows the first steps as done and the next as the present one.</summary>
    /// <param name="isEffect">Celebrates the newest of those that are done.</param>
    public static void Show(this OpeningMissionProgress[] strip, int done, bool isEffect)
    {
        foreach (var (place, step) in strip.Index())
        {
            if (place < done)
                step.SetDone(isEffect && place == done - 1);
            else if (place == done)
                step.SetCurrent();
            else
                step.SetTodo();
        }
    }
}
