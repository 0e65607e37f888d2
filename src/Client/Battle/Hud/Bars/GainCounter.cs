namespace Client;

/// <summary>A sum beside the own hero: gains that follow each other add up, and it goes a moment after the last.</summary>
public abstract class GainCounter : Component
{
    const float ShowTime = 2;

    public Node mainObject = null!;

    int sum;

    public bool IsShowing => mainObject.Active;

    /// <returns>The sum to show.</returns>
    protected int Add(int gain)
    {
        sum = mainObject.Active ? sum + gain : gain;
        mainObject.Restart();
        Cancel();
        After(ShowTime, CloseDisplay);
        return sum;
    }

    void CloseDisplay() => mainObject.Active = false;
}
