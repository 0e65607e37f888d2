using System.Text.RegularExpressions;
using System.Xml.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Operations;

namespace Content;

/// <summary>A text that the client's code spells out whole.</summary>
/// <param name="Class">The class in which it stands.</param>
sealed record CodeText(string Text, string Class, string Place);

/// <summary>
/// The client's code as the compiler reads it. It finds the texts that reach a member, such as a sprite's name, through whatever
/// constants, choices, parameters and methods they pass on their way.
/// </summary>
sealed class ClientCode
{
    const string Folder = "src/Client";

    /// <summary>What the SDK adds to the project's own.</summary>
    static readonly string[] ImplicitUsings =
    [
        "System", "System.Collections.Generic", "System.IO", "System.Linq", "System.Net.Http", "System.Threading",
        "System.Threading.Tasks",
    ];

    static readonly CSharpParseOptions Options = new(LanguageVersion.Preview, DocumentationMode.None);

    static readonly Regex QuotedWord = new("\"[\\w/]+\"");

    static readonly Lazy<ClientCode> Whole = new(ReadProject);

    readonly CSharpCompilation code;
    readonly SyntaxTree[] files;
    readonly Dictionary<SyntaxTree, SemanticModel> models = [];
    readonly Dictionary<string, List<CodeText>> received = [];
    readonly Dictionary<string, List<SimpleNameSyntax>> names = [];

    ClientCode(CSharpCompilation code, SyntaxTree[] files) => (this.code, this.files) = (code, files);

    public static ClientCode OfProject => Whole.Value;

    /// <summary>Every text of one word or path, except pieces of longer texts and constants that nothing uses.</summary>
    public IReadOnlyList<CodeText> Words => field ??=
    [
        .. Find(files, QuotedWord).Select(token => token.Parent).OfType<LiteralExpressionSyntax>()
            .Where(text => !IsPiece(text) && !IsUnused(text)).Select(ToText),
    ];

    /// <summary>The same code with one file more, of which alone the words are read.</summary>
    public ClientCode With(string file, string text)
    {
        var tree = CSharpSyntaxTree.ParseText(text, Options, file);
        return new ClientCode(code.AddSyntaxTrees(tree), [tree]);
    }

    /// <summary>The texts that get into a property, or into the parameters of that name.</summary>
    public IReadOnlyList<CodeText> ReceivedBy(Type type, string name)
    {
        var key = $"{type.FullName}.{name}";
        if (received.TryGetValue(key, out var texts))
            return texts;

        var members = code.GetTypeByMetadataName(type.FullName!)!.GetMembers();
        var receivers = members.Concat(members.OfType<IMethodSymbol>().SelectMany(method => method.Parameters))
            .Where(member => member.Name == name).ToList();
        return receivers.Count == 0
            ? throw new InvalidOperationException($"{type.Name} has no property or parameter {name} any more.")
            : received[key] = [.. TextsInto(receivers).Where(text => text.Text != "")];
    }

    /// <summary>The texts that follow a member of an enumeration among the arguments of a call, or in a tuple.</summary>
    public IEnumerable<(string Member, CodeText Text)> ReceivedWith(Type enumeration) =>
        from name in NamesLike(enumeration.Name)
        let access = name.Parent as MemberAccessExpressionSyntax
        let next = access?.Parent is ArgumentSyntax argument
            ? argument.Parent!.ChildNodes().SkipWhile(each => each != argument).ElementAtOrDefault(1) as ArgumentSyntax
            : null
        where next is not null
        from text in PartsOf(next.Expression).Where(IsText)
        select (access.Name.Identifier.ValueText, ToText(text));

    /// <summary>Where a file names a type of the client for the first time, with the files that declare the type.</summary>
    /// <param name="isOfInterest">Tells by the name alone whether it is worth asking the compiler.</param>
    public IEnumerable<(string File, string Type, string[] Homes, string Place)> TypesNamed(Func<string, string, bool> isOfInterest) =>
        from file in files
        from name in file.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
        where isOfInterest(file.FilePath, name.Identifier.ValueText)
        let type = SymbolOf(name) switch { IMethodSymbol { MethodKind: MethodKind.Constructor } made => made.ContainingType, var other => other }
        where type is INamedTypeSymbol { DeclaringSyntaxReferences.Length: > 0 }
        group name by (file.FilePath, type) into found
        select (found.Key.FilePath, found.Key.type.Name, HomesOf(found.Key.type), PlaceOf(found.First()));

    /// <summary>Every type of the client by its name, with the files that declare one of that name.</summary>
    public ILookup<string, string> Types => code.SyntaxTrees
        .SelectMany(file => file.GetRoot().DescendantNodes(node => node is not BaseTypeDeclarationSyntax))
        .Where(node => node is BaseTypeDeclarationSyntax or DelegateDeclarationSyntax)
        .ToLookup(
            node => node.ChildTokens().First(token => token.IsKind(SyntaxKind.IdentifierToken)).ValueText, node => node.SyntaxTree.FilePath);

    static string[] HomesOf(ISymbol type) => [.. type.DeclaringSyntaxReferences.Select(reference => reference.SyntaxTree.FilePath)];

    static ClientCode ReadProject()
    {
        var folder = Path.GetFullPath(ContentFolder.OfProject.Source($"../{Folder}"));
        var files = Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).AsParallel()
            .Select(file => CSharpSyntaxTree.ParseText(File.ReadAllText(file), Options, Path.GetRelativePath(folder, file)))
            .OrderBy(file => file.FilePath, StringComparer.Ordinal).ToArray();
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(file => Path.GetFileName(file) != "Client.dll").Select(file => MetadataReference.CreateFromFile(file));
        var usings = GlobalUsings(Path.Combine(folder, "Client.csproj"));
        return new ClientCode(CSharpCompilation.Create("Client", [.. files, usings], libraries), files);
    }

    static SyntaxTree GlobalUsings(string project)
    {
        var own = XDocument.Load(project).Descendants("Using")
            .Select(line => $"{line.Attribute("Alias")?.Value} = {line.Attribute("Include")!.Value}".TrimStart(' ', '='));
        var lines = ImplicitUsings.Concat(own).Select(name => $"global using {name};");
        return CSharpSyntaxTree.ParseText(string.Concat(lines), Options);
    }

    /// <summary>Searches the bare text first, since walking all of the code's tree takes longer than reading it.</summary>
    static IEnumerable<SyntaxToken> Find(IEnumerable<SyntaxTree> files, Regex form) =>
        from file in files
        from match in form.Matches(file.ToString())
        let token = file.GetRoot().FindToken(match.Index)
        where token.Span.Start == match.Index && token.Span.Length == match.Length
        select token;

    static bool IsText(SyntaxNode node) => node.IsKind(SyntaxKind.StringLiteralExpression);

    static bool IsPiece(LiteralExpressionSyntax text) => text.Parent.IsKind(SyntaxKind.AddExpression);

    static bool IsSame(ISymbol? one, ISymbol other) => SymbolEqualityComparer.Default.Equals(one, other);

    static CodeText ToText(ExpressionSyntax text) => new(
        ((LiteralExpressionSyntax)text).Token.ValueText,
        text.FirstAncestorOrSelf<TypeDeclarationSyntax>()?.Identifier.ValueText ?? "",
        PlaceOf(text));

    static string PlaceOf(SyntaxNode node) =>
        $"{Folder}/{node.SyntaxTree.FilePath}({node.GetLocation().GetLineSpan().StartLinePosition.Line + 1})";

    /// <summary>What an expression's value can be: it looks into choices and lists.</summary>
    static IEnumerable<ExpressionSyntax> PartsOf(ExpressionSyntax value) => value switch
    {
        ParenthesizedExpressionSyntax inner => PartsOf(inner.Expression),
        PostfixUnaryExpressionSyntax sure => PartsOf(sure.Operand),
        ElementAccessExpressionSyntax element => PartsOf(element.Expression),
        ConditionalExpressionSyntax choice => PartsOf(choice.WhenTrue).Concat(PartsOf(choice.WhenFalse)),
        BinaryExpressionSyntax { RawKind: (int)SyntaxKind.CoalesceExpression } choice =>
            PartsOf(choice.Left).Concat(PartsOf(choice.Right)),
        SwitchExpressionSyntax choice => choice.Arms.SelectMany(arm => PartsOf(arm.Expression)),
        CollectionExpressionSyntax list =>
            list.Elements.OfType<ExpressionElementSyntax>().SelectMany(element => PartsOf(element.Expression)),
        _ => [value],
    };

    /// <summary>What a declaration itself gives: a first value, or what a method or property returns.</summary>
    static IEnumerable<ExpressionSyntax> ValuesIn(SyntaxNode declaration) => declaration switch
    {
        VariableDeclaratorSyntax { Initializer: { } first } => [first.Value],
        ParameterSyntax { Default: { } missing } => [missing.Value],
        MemberDeclarationSyntax or LocalFunctionStatementSyntax => declaration
            .DescendantNodes(node => node == declaration || !IsInnerFunction(node)).Select(ReturnedBy).OfType<ExpressionSyntax>(),
        _ => [],
    };

    static bool IsInnerFunction(SyntaxNode node) => node is AnonymousFunctionExpressionSyntax or LocalFunctionStatementSyntax;

    static ExpressionSyntax? ReturnedBy(SyntaxNode node) => node switch
    {
        ArrowExpressionClauseSyntax arrow => arrow.Expression,
        ReturnStatementSyntax statement => statement.Expression,
        EqualsValueClauseSyntax { Parent: PropertyDeclarationSyntax } first => first.Value,
        _ => null,
    };

    /// <summary>The value that a statement writes into a variable or property; null where it only reads it.</summary>
    static ExpressionSyntax? WrittenTo(SimpleNameSyntax name)
    {
        ExpressionSyntax target = name.Parent is MemberAccessExpressionSyntax access && access.Name == name ? access : name;
        return target.Parent switch
        {
            AssignmentExpressionSyntax assignment when assignment.Left == target => assignment.Right,
            ArgumentSyntax { Parent: TupleExpressionSyntax all } argument
                when all.Parent is AssignmentExpressionSyntax { Right: TupleExpressionSyntax values } && values != all =>
                values.Arguments[all.Arguments.IndexOf(argument)].Expression,
            _ => null,
        };
    }

    bool IsUnused(LiteralExpressionSyntax text) =>
        text.Parent?.Parent is VariableDeclaratorSyntax constant && NamesLike(constant.Identifier.ValueText).Count == 0;

    List<SimpleNameSyntax> NamesLike(string name) => names.TryGetValue(name, out var found) ? found : names[name] =
        [.. Find(code.SyntaxTrees, new Regex($@"\b{name}\b")).Select(token => token.Parent).OfType<SimpleNameSyntax>()];

    /// <summary>Follows the values back from the members to where they are spelled out.</summary>
    IEnumerable<CodeText> TextsInto(IEnumerable<ISymbol> members)
    {
        var open = new Queue<ISymbol>(members);
        var seen = open.ToHashSet<ISymbol>(SymbolEqualityComparer.Default);
        while (open.TryDequeue(out var member))
        {
            foreach (var part in ValuesOf(member).SelectMany(PartsOf))
            {
                if (IsText(part))
                {
                    yield return ToText(part);
                }
                else if (SymbolOf(part) is { CanBeReferencedByName: true, DeclaringSyntaxReferences.Length: > 0 } source
                    && seen.Add(source))
                {
                    open.Enqueue(source);
                }
            }
        }
    }

    /// <summary>All that is written into a variable or property, handed to a parameter or returned by a method.</summary>
    IEnumerable<ExpressionSyntax> ValuesOf(ISymbol member)
    {
        var declared = member.DeclaringSyntaxReferences.SelectMany(reference => ValuesIn(reference.GetSyntax()));
        var given = member is IParameterSymbol { ContainingSymbol: IMethodSymbol method } parameter
            ? NamesLike(method.Name).Select(name => HandedTo(parameter, name))
            : NamesLike(member.Name).Select(name => WrittenTo(name) is { } value && IsSame(SymbolOf(name), member) ? value : null);
        return declared.Concat(given.OfType<ExpressionSyntax>());
    }

    ExpressionSyntax? HandedTo(IParameterSymbol parameter, SimpleNameSyntax method) =>
        method.FirstAncestorOrSelf<InvocationExpressionSyntax>(call => call.Expression.Span.End == method.Span.End) is { } call
        && IsSame(SymbolOf(call), parameter.ContainingSymbol)
        && ModelOf(call).GetOperation(call) is IInvocationOperation { Arguments: var arguments }
            ? arguments.FirstOrDefault(each => each.Parameter?.Ordinal == parameter.Ordinal)?.Value.Syntax as ExpressionSyntax
            : null;

    SemanticModel ModelOf(SyntaxNode node) => models.TryGetValue(node.SyntaxTree, out var model)
        ? model
        : models[node.SyntaxTree] = code.GetSemanticModel(node.SyntaxTree);

    ISymbol? SymbolOf(SyntaxNode node)
    {
        var symbol = ModelOf(node).GetSymbolInfo(node).Symbol;
        return ((symbol as IMethodSymbol)?.ReducedFrom ?? symbol)?.OriginalDefinition;
    }
}
