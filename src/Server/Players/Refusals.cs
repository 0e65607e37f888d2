using System.Diagnostics.CodeAnalysis;

namespace Server;

/// <summary>Ends a transaction without any change; the client gets the code.</summary>
public sealed class RefusedException(Result code) : Exception($"Refused with {code}.")
{
    public Result Code => code;
}

/// <summary>The checks with which every rule begins.</summary>
public static class Refusals
{
    public static void Require([DoesNotReturnIf(false)] bool condition, Result otherwise)
    {
        if (!condition)
            throw new RefusedException(otherwise);
    }

    public static T OrRefuse<T>([NotNull] this T? found, Result otherwise) where T : class =>
        found ?? throw new RefusedException(otherwise);
}
