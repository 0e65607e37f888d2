namespace Content;

/// <summary>Finds the formulas, rules, catalogs and packing steps, so that adding one is adding a file.</summary>
static class Discovery
{
    /// <summary>One new object of every class of that kind, in the order of their names.</summary>
    public static IEnumerable<T> Create<T>(params object[] arguments) => typeof(T).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T)))
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (T)Activator.CreateInstance(type, arguments)!);
}
