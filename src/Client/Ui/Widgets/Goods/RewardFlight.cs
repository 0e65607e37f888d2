namespace Client;

/// <summary>A gain that flies to its counter as a handful of icons; the counter moves as they land.</summary>
public static class RewardFlight
{
    const int MostIcons = 10;

    /// <summary>An icon that was hidden on its way never lands, and must not keep the screen waiting.</summary>
    const float LongestFlight = 3;

    /// <summary>Sends one icon a frame and waits for all. However it ends, the counter ends at the model's value.</summary>
    /// <param name="from">What the counter shows now.</param>
    /// <param name="to">The model's value, which is read again at every landing.</param>
    /// <param name="launch">Starts one icon, which calls the action that it is handed when it lands.</param>
    /// <param name="show">Puts a value on the counter.</param>
    /// <param name="icons">How many fly; unless told, one for each piece gained, up to ten.</param>
    /// <param name="worth">What each icon but the last adds to the counter; unless told, an even share of the gain.</param>
    public static IEnumerator<Wait> Fly(
        long from, Func<long> to, Action<Action> launch, Action<long> show, int? icons = null, int? worth = null)
    {
        var count = icons ?? (int)Math.Clamp(to() - from, 0, MostIcons);
        var landed = 0;
        var isOver = false;
        try
        {
            for (var i = 0; i < count; i++)
            {
                launch(Land);
                yield return Wait.Frame;
            }

            var deadline = Time.Now + LongestFlight;
            yield return Wait.Until(() => landed >= count || Time.Now > deadline);
        }
        finally
        {
            isOver = true;
            if (count == 0 || landed < count)
                show(to());
        }

        void Land()
        {
            if (isOver)
                return;

            landed++;
            show(landed == count ? to() : from + (worth * landed ?? (to() - from) * landed / count));
        }
    }
}
