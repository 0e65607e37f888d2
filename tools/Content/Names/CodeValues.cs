using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Content;

/// <summary>Which values a piece of code gives to what, as far as its form alone tells.</summary>
static class CodeValues
{
    /// <summary>What an expression's value can be: it looks into choices and lists.</summary>
    public static IEnumerable<ExpressionSyntax> PartsOf(ExpressionSyntax value) => value switch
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
    public static IEnumerable<ExpressionSyntax> ValuesIn(SyntaxNode declaration) => declaration switch
    {
        VariableDeclaratorSyntax { Initializer: { } first } => [first.Value],
        ParameterSyntax { Default: { } missing } => [missing.Value],
        MemberDeclarationSyntax or LocalFunctionStatementSyntax => declaration
            .DescendantNodes(node => node == declaration || !IsInnerFunction(node)).Select(ReturnedBy).OfType<ExpressionSyntax>(),
        _ => [],
    };

    /// <summary>The value that a statement writes into a variable or property; null where it only reads it.</summary>
    public static ExpressionSyntax? WrittenTo(SimpleNameSyntax name)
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

    static bool IsInnerFunction(SyntaxNode node) => node is AnonymousFunctionExpressionSyntax or LocalFunctionStatementSyntax;

    static ExpressionSyntax? ReturnedBy(SyntaxNode node) => node switch
    {
        ArrowExpressionClauseSyntax arrow => arrow.Expression,
        ReturnStatementSyntax statement => statement.Expression,
        EqualsValueClauseSyntax { Parent: PropertyDeclarationSyntax } first => first.Value,
        _ => null,
    };
}
