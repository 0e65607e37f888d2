namespace Client;

/// <summary>For what slides in and out on one tween.</summary>
public static class TweenDirections
{
    public static void PlayTowards(this Tween tween, bool isForward)
    {
        if (isForward)
            tween.PlayForward();
        else
            tween.PlayBackward();
    }
}
