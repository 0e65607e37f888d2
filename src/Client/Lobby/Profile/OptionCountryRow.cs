/*
 * Hands each pair of code and name to one element, and marks it by comparing its code with the
 * player's country and the chosen one.
 */
namespace Client;

/// <summary>Two countries side by side.</summary>
public sealed class OptionCountryRow : Component
{
    public OptionCountryElement[] countries = [];

    public void SetData(KeyValuePair<string, string>[] pair, string mine, string chosen)
    {
        for (var i = 0; i < countries.Length; i++)
        {
            // With one pair for two elements, the second is hidden and keeps its former data.
            countries[i].Node.Active = i < pair.Length;
            if (i < pair.Length)
                countries[i].SetData(pair[i].Key, pair[i].Value, pair[i].Key == mine, pair[i].Key == chosen);
        }
    }
}
