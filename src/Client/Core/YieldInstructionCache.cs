/// <summary>The waits that routines share. A <see cref="Wait"/> is a value, so there is nothing to keep.</summary>
public static class YieldInstructionCache
{
    public static Wait WaitForEndOfFrame => Wait.EndOfFrame;

    public static Wait WaitForFixedUpdate => Wait.FixedStep;

    public static Wait WaitForSeconds(float seconds) => Wait.Seconds(seconds);
}
