namespace G.Util;

/// <summary>Sorts a tool's command line into options (--key or --key=value, in any case) and plain arguments.</summary>
public sealed class ArgumentParser
{
    readonly List<string> arguments = [];
    readonly Dictionary<string, string?> options = new(StringComparer.OrdinalIgnoreCase);

    public ArgumentParser(params string[] args) => Parse(args);

    public string[] Arguments => [.. arguments];
    public int ArgumentCount => arguments.Count;
    public int OptionCount => options.Count;

    /// <summary>Adds to what was parsed before; a repeated option keeps its last value.</summary>
    public void Parse(string[] args)
    {
        foreach (var argument in args)
        {
            if (argument is not ['-', '-', .. var option])
            {
                arguments.Add(argument);
                continue;
            }

            var keyAndValue = option.Split('=', 2);
            options[keyAndValue[0]] = keyAndValue.ElementAtOrDefault(1);
        }
    }

    public string? GetArgument(int index) => arguments.ElementAtOrDefault(index);

    public string? GetOption(string key) => options.GetValueOrDefault(key);

    public bool IsOption(string key) => options.ContainsKey(key);
}
