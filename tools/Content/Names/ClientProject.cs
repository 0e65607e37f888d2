using System.Xml.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Content;

/// <summary>Reads the client's source files as a build does, with the usings and libraries that its project gives them.</summary>
static class ClientProject
{
    public const string Folder = "src/Client";

    /// <summary>What the SDK adds to the project's own.</summary>
    static readonly string[] ImplicitUsings =
    [
        "System", "System.Collections.Generic", "System.IO", "System.Linq", "System.Net.Http", "System.Threading",
        "System.Threading.Tasks",
    ];

    static readonly CSharpParseOptions Options = new(LanguageVersion.Preview, DocumentationMode.None);

    /// <returns>The files are named by their path in the project, and sorted by it.</returns>
    public static (CSharpCompilation Code, SyntaxTree[] Files) Read()
    {
        var folder = Path.GetFullPath(ContentFolder.OfProject.Source($"../{Folder}"));
        var files = Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).AsParallel()
            .Select(file => Parse(File.ReadAllText(file), Path.GetRelativePath(folder, file)))
            .OrderBy(file => file.FilePath, StringComparer.Ordinal).ToArray();
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(file => Path.GetFileName(file) != "Client.dll").Select(file => MetadataReference.CreateFromFile(file));
        return (CSharpCompilation.Create("Client", [.. files, GlobalUsings(Path.Combine(folder, "Client.csproj"))], libraries), files);
    }

    public static SyntaxTree Parse(string text, string file = "") => CSharpSyntaxTree.ParseText(text, Options, file);

    static SyntaxTree GlobalUsings(string project)
    {
        var own = XDocument.Load(project).Descendants("Using")
            .Select(line => $"{line.Attribute("Alias")?.Value} = {line.Attribute("Include")!.Value}".TrimStart(' ', '='));
        return Parse(string.Concat(ImplicitUsings.Concat(own).Select(name => $"global using {name};")));
    }
}
