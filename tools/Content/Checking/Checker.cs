/*
 * Validates the design tables and prints the outcome. Check packs the tables, reads them back as
 * ServerTables and runs the rules, which write errors and collect names in one Findings. The names
 * can be resolved only after that, against the engine or the catalogs, and what is missing joins
 * the same errors. Print only formats a finished Findings.
 */
using Engine;

namespace Content;

/// <summary>Runs every set of rules over the tables, the layouts and the names in the game's code.</summary>
public static class Checker
{
    /// <summary>The engine keeps its nodes and meshes for one thread, but several checks may be asked for at once.</summary>
    static readonly Lock Turn = new();

    public static Findings Check(RowBook book) => Check(book, ClientCode.OfProject);

    internal static Findings Check(RowBook book, ClientCode code)
    {
        using var turn = Turn.EnterScope();
        // The rules get tables decoded from these packed bytes, not the source rows, so they judge
        // what a reader of the packed files would see.
        var files = book.Tables.ToDictionary(table => table.GetFileDataPath(), book.Encode);
        var tables = ServerTables.Load(files.GetValueOrDefault);
        var findings = new Findings();
        foreach (var rules in Discovery.Create<Rules>())
            rules.Run(book, tables, code, findings);

        // Each kind may have one catalog only, as a second one makes ToDictionary throw.
        var catalogs = Discovery.Create<IResourceCatalog>(book.Folder).ToDictionary(catalog => catalog.Kind);
        // Records compare by value, so a name noted twice at one place gives one error, while the
        // same name at two places gives two.
        foreach (var resource in findings.Named.Distinct().Where(resource => !Exists(resource, catalogs)))
            findings.Errors.Add($"{resource.Place}: there is no {resource.Kind.ToString().ToLower()} \"{resource.Name}\"");

        var texts = (TextCatalog)catalogs[ResourceKind.Text];
        // A comparison with null is false, so texts whose argument count is unknown pass. With 1
        // argument given and 2 asked for, the text is an error.
        foreach (var text in findings.Named.Distinct().Where(text => text.Arguments < texts.ArgumentsOf(text.Name)))
            findings.Errors.Add($"{text.Place}: the text \"{text.Name}\" asks for more than {text.Arguments} arguments");

        return findings;
    }

    public static void Print(RowBook book, Findings findings, TextWriter output)
    {
        foreach (var table in book.Tables.OrderBy(table => table.Name, StringComparer.Ordinal))
            output.WriteLine($"{book.RowsOf(table).Count,7}  {table.Name}");

        output.WriteLine();
        foreach (var error in findings.Errors)
            output.WriteLine($"error: {error}");

        output.WriteLine(findings.Errors.Count == 0 ? "No broken reference." : $"{findings.Errors.Count} errors.");
    }

    /// <summary>
    /// Text, Sound and Model reach the last arm and need a catalog; a new kind needs either an arm
    /// here or a catalog, or the lookup throws.
    /// </summary>
    static bool Exists(NamedResource resource, Dictionary<ResourceKind, IResourceCatalog> catalogs) => resource.Kind switch
    {
        ResourceKind.Sprite => SpriteAtlas.Has(resource.Name),
        ResourceKind.Texture => Assets.Exists<Texture>(resource.Name),
        ResourceKind.Prefab => Assets.Exists<Prefab>(resource.Name),
        ResourceKind.Clip => Clip.Names.Contains(resource.Name),
        ResourceKind.Recipe => EffectRecipe.Names.Contains(resource.Name),
        ResourceKind.Effect => Assets.Exists<Prefab>($"Prefabs/Effect/Character/Common/{resource.Name}"),
        ResourceKind.Scene => Assets.Exists<Prefab>($"Scenes/{resource.Name}"),
        _ => catalogs[resource.Kind].Has(resource.Name),
    };
}
