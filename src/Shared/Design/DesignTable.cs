using System.Diagnostics.CodeAnalysis;
using MessagePack;

namespace Shared;

/// <summary>A design table as a member of its set: its name, its file and its load group.</summary>
public abstract class DesignTable : IDesignData
{
    public string Name { get; private set; } = "";

    /// <summary>Null for a table that only the servers read.</summary>
    public eDesigDataType? Group { get; private set; }

    public abstract Type RecordType { get; }

    /// <summary>The set in which this table's queries find the rows that they refer to.</summary>
    public DesignTables Tables { get; private set; } = null!;

    public abstract bool IsLoaded();

    public abstract void SetData(byte[] bytes);

    public abstract void Clear();

    public string GetFileDataPath() => Group is null ? $"ServerData/{Name}" : $"DesignData/{Name}";

    /// <summary>Fills the table from its file, or says why it could not.</summary>
    public bool TryLoad(byte[]? file, [NotNullWhen(false)] out string? failure)
    {
        failure = Load(file) is { } reason ? $"The table {Name} cannot be loaded: {reason}" : null;
        return failure is null;
    }

    internal void Join(DesignTables tables, string name, eDesigDataType? group) => (Tables, Name, Group) = (tables, name, group);

    string? Load(byte[]? file)
    {
        if (file is null)
            return $"{GetFileDataPath()} is missing.";

        try
        {
            SetData(file);
            return IsLoaded() ? null : "its file holds nothing.";
        }
        catch (MessagePackSerializationException error)
        {
            return error.GetBaseException().Message;
        }
    }
}
