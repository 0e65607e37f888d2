namespace Engine;

/// <summary>Calls code whose failure must not stop its caller: the failure is logged and the caller goes on.</summary>
public static class Guarded
{
    /// <returns>Whether the call ran to its end.</returns>
    public static bool Call(Action call, string what) => Call(static action => action(), call, what);

    /// <inheritdoc cref="Call(Action, string)"/>
    public static bool Call<T>(Action<T> call, T argument, string what)
    {
        try
        {
            call(argument);
            return true;
        }
        catch (Exception failure)
        {
            Log.Error($"{what} failed", failure);
            return false;
        }
    }
}
