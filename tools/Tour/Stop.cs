namespace Tour;

/// <summary>
/// One sight of the tour: a screen with sample data, a sheet of models, a staged battle. Every class that derives from this
/// is found by itself, and is called by its name without "Stop".
/// </summary>
abstract class Stop
{
    public virtual string Name => GetType().Name.EndsWith(nameof(Stop)) ? GetType().Name[..^nameof(Stop).Length] : GetType().Name;

    /// <summary>Sets the scene in a fresh game. Unless it takes pictures itself, one is taken a second after it returns.</summary>
    public abstract void Visit(Stage stage);

    public static IEnumerable<Stop> FindAll() => typeof(Stop).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Stop)) && !type.IsAbstract && type.GetConstructor([]) is not null)
        .Select(type => (Stop)Activator.CreateInstance(type)!)
        .OrderBy(stop => stop.Name, StringComparer.Ordinal);
}
