using System.Text;

namespace G.Util;

/// <summary>Builds generated source text, indented by tabs.</summary>
public sealed class CodeBuilder(int initTab = 0)
{
    readonly StringBuilder sb = new();
    bool isNewLine = true;
    int depth;

    public string GetTabs() => new('\t', initTab + depth);

    /// <summary>Indents until the scope is disposed.</summary>
    public _Tab OpenTab() => new(this);

    /// <summary>Opens a block, which is closed when the scope is disposed.</summary>
    public _Brace OpenBrace(bool terminatedWithSemiColon = false)
    {
        AppendLine(isNewLine ? "{" : " {");
        return new _Brace(this, terminatedWithSemiColon);
    }

    public void Clear()
    {
        sb.Clear();
        depth = 0;
        isNewLine = true;
    }

    public CodeBuilder Append(string code)
    {
        sb.Append(isNewLine ? GetTabs() : "").Append(code);
        isNewLine = false;
        return this;
    }

    public CodeBuilder AppendFormat(string format, params object?[] args) => Append(string.Format(format, args));

    public CodeBuilder AppendLine(string code) => Append(code).AppendLine();

    public CodeBuilder AppendLine(string format, params object?[] args) => AppendFormat(format, args).AppendLine();

    public CodeBuilder AppendLine()
    {
        sb.Append('\n');
        isNewLine = true;
        return this;
    }

    public override string ToString() => sb.ToString();

    internal void Indent(int by) => depth += by;
}

/// <summary>One level of indentation, for as long as it is not disposed.</summary>
public class _Tab : IDisposable
{
    readonly CodeBuilder codeBuilder;
    bool disposed;

    internal _Tab(CodeBuilder builder)
    {
        codeBuilder = builder;
        builder.Indent(1);
    }

    public void Dispose()
    {
        if (disposed)
            return;

        disposed = true;
        Close(codeBuilder);
    }

    protected virtual void Close(CodeBuilder builder) => builder.Indent(-1);
}

/// <summary>An indented block that writes its closing brace when it is disposed.</summary>
public sealed class _Brace : _Tab
{
    readonly bool terminatedWithSemiColon;

    internal _Brace(CodeBuilder builder, bool withSemiColon) : base(builder) => terminatedWithSemiColon = withSemiColon;

    protected override void Close(CodeBuilder builder)
    {
        base.Close(builder);
        builder.AppendLine(terminatedWithSemiColon ? "};" : "}");
    }
}
