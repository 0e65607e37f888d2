using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Content;

/// <summary>A text that the client's code spells out whole.</summary>
/// <param name="Class">The class in which it stands.</param>
sealed record CodeText(string Text, string Class, string Place)
{
    public static CodeText Of(LiteralExpressionSyntax text) => new(
        text.Token.ValueText, text.FirstAncestorOrSelf<TypeDeclarationSyntax>()?.Identifier.ValueText ?? "", PlaceOf(text));

    public static string PlaceOf(SyntaxNode node) =>
        $"{ClientProject.Folder}/{node.SyntaxTree.FilePath}({node.GetLocation().GetLineSpan().StartLinePosition.Line + 1})";
}
