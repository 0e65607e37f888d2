using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Operations;
using static Content.CodeValues;

namespace Content;

/// <summary>
/// The client's code as the compiler reads it. It finds the texts that reach a member, such as a sprite's name, through whatever
/// constants, choices, parameters and methods they pass on their way.
/// </summary>
sealed class ClientCode
{
    static readonly Regex QuotedWord = new("\"[\\w/]+\"");

    static readonly Lazy<ClientCode> Whole = new(() => new(ClientProject.Read()));

    readonly CSharpCompilation code;
    readonly SyntaxTree[] files;
    readonly Dictionary<SyntaxTree, SemanticModel> models = [];
    readonly Dictionary<string, List<CodeText>> received = [];
    readonly Dictionary<string, List<SimpleNameSyntax>> names = [];

    ClientCode((CSharpCompilation Code, SyntaxTree[] Files) project) => (code, files) = project;

    public static ClientCode OfProject => Whole.Value;

    /// <summary>Every text of one word or path, except pieces of longer texts and constants that nothing uses.</summary>
    public IReadOnlyList<CodeText> Words => field ??=
    [
        .. Find(files, QuotedWord).Select(token => token.Parent).OfType<LiteralExpressionSyntax>()
            .Where(text => !IsPiece(text) && !IsUnused(text)).Select(CodeText.Of),
    ];

    /// <summary>Every type of the client by its name, with the files that declare one of that name.</summary>
    public ILookup<string, string> Types => code.SyntaxTrees
        .SelectMany(file => file.GetRoot().DescendantNodes(node => node is not BaseTypeDeclarationSyntax))
        .Where(node => node is BaseTypeDeclarationSyntax or DelegateDeclarationSyntax)
        .ToLookup(
            node => node.ChildTokens().First(token => token.IsKind(SyntaxKind.IdentifierToken)).ValueText, node => node.SyntaxTree.FilePath);

    /// <summary>The same code with one file more, of which alone the words are read.</summary>
    public ClientCode With(string file, string text)
    {
        var tree = ClientProject.Parse(text, file);
        return new ClientCode((code.AddSyntaxTrees(tree), [tree]));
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
        from text in TextsAmong(PartsOf(next.Expression))
        select (access.Name.Identifier.ValueText, CodeText.Of(text));

    /// <summary>Where a file names a type of the client for the first time, with the files that declare the type.</summary>
    /// <param name="isOfInterest">Tells by the name alone whether it is worth asking the compiler.</param>
    public IEnumerable<(string File, string Type, string[] Homes, string Place)> TypesNamed(Func<string, string, bool> isOfInterest) =>
        from file in files
        from name in file.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
        where isOfInterest(file.FilePath, name.Identifier.ValueText)
        let symbol = SymbolOf(name)
        let type = symbol is IMethodSymbol { MethodKind: MethodKind.Constructor } ? symbol.ContainingType : symbol
        where type is INamedTypeSymbol { DeclaringSyntaxReferences.Length: > 0 }
        group name by (file.FilePath, type) into found
        select (found.Key.FilePath, found.Key.type.Name, HomesOf(found.Key.type), CodeText.PlaceOf(found.First()));

    static string[] HomesOf(ISymbol type) => [.. type.DeclaringSyntaxReferences.Select(reference => reference.SyntaxTree.FilePath)];

    /// <summary>Searches the bare text first, since walking all of the code's tree takes longer than reading it.</summary>
    static IEnumerable<SyntaxToken> Find(IEnumerable<SyntaxTree> files, Regex form) =>
        from file in files
        from match in form.Matches(file.ToString())
        let token = file.GetRoot().FindToken(match.Index)
        where token.Span.Start == match.Index && token.Span.Length == match.Length
        select token;

    static IEnumerable<LiteralExpressionSyntax> TextsAmong(IEnumerable<ExpressionSyntax> values) =>
        values.OfType<LiteralExpressionSyntax>().Where(value => value.IsKind(SyntaxKind.StringLiteralExpression));

    static bool IsPiece(LiteralExpressionSyntax text) => text.Parent.IsKind(SyntaxKind.AddExpression);

    static bool IsSame(ISymbol? one, ISymbol other) => SymbolEqualityComparer.Default.Equals(one, other);

    static bool IsOfTheCode(ISymbol symbol) => symbol is { CanBeReferencedByName: true, DeclaringSyntaxReferences.Length: > 0 };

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
            var values = ValuesOf(member).SelectMany(PartsOf).ToList();
            foreach (var text in TextsAmong(values))
                yield return CodeText.Of(text);

            foreach (var source in values.Select(SymbolOf).OfType<ISymbol>().Where(IsOfTheCode).Where(seen.Add))
                open.Enqueue(source);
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
