using System.Globalization;

namespace Client;

/// <summary>A whole number in the label on its node, written only when it changes, so it may be set in every frame.</summary>
public sealed class NumberLabel : Component
{
    /// <summary>As for <see cref="string.Format(string, object)"/>.</summary>
    public string format = "{0}";

    /// <summary>Null empties the label.</summary>
    public int? Value
    {
        get;
        set
        {
            if (value == field)
                return;

            field = value;
            Node.Get<Label>()!.Text = value is null ? "" : string.Format(CultureInfo.InvariantCulture, format, value);
        }
    }
}
