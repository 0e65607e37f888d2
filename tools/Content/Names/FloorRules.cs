namespace Content;

/// <summary>The folders of the client stand on one another: code names the types of its own floor and of those below it.</summary>
/// <remarks>A class with a part on several floors, such as <c>Utils</c>, belongs to the lowest of them.</remarks>
sealed class FloorRules : Rules
{
    /// <summary>From the ground up. Folders of one floor may use each other.</summary>
    static readonly string[][] Floors =
        [["Core"], ["Framework"], ["Services"], ["Models", "Net"], ["Ui"], ["Battle"], ["Lobby", "Tutorial"], ["Start"]];

    protected override void Check()
    {
        var highest = Code.Types.ToDictionary(type => type.Key, type => type.Max(FloorOf));
        foreach (var (file, type, homes, place) in Code.TypesNamed((file, name) => FloorOf(file) < highest.GetValueOrDefault(name)))
        {
            if (homes.Min(FloorOf) is var floor && floor > FloorOf(file))
                Fail($"{place}: names {type}, which stands on the higher floor {string.Join(" and ", Floors[floor])}");
        }
    }

    static int FloorOf(string file)
    {
        var folder = file.Split(Path.DirectorySeparatorChar)[0];
        return Array.FindIndex(Floors, folders => folders.Contains(folder)) is >= 0 and var floor ? floor : Floors.Length - 1;
    }
}
