namespace Shared;

/// <summary>Conversions that both ends must round alike.</summary>
static class WireNumber
{
    /// <summary>The low 16 bits of the whole part; 0 for what is not a finite number.</summary>
    public static short Truncate(float value) => float.IsFinite(value) ? (short)(int)value : (short)0;
}
