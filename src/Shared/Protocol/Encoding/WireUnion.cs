namespace Shared;

/// <summary>Marks the base of a family whose classes travel as a pair of key and body.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
sealed class WireUnionAttribute : Attribute
{
    public const string OwnFormatter = "The codec has its own union formatter, which finds the derived classes by itself.";

    public static bool Marks(Type type) => type.IsDefined(typeof(WireUnionAttribute), inherit: false);

    /// <summary>The marked class that the type derives from, if there is one.</summary>
    public static Type? Above(Type type) => type.BaseType is not { } parent || Marks(parent) ? type.BaseType : Above(parent);
}

/// <summary>A class of a union: a message of one protocol, or a zone object.</summary>
public interface IUnionMember
{
    /// <summary>The number by which the reader knows the class; asked once, of a fresh object.</summary>
    int UnionKey { get; }
}
