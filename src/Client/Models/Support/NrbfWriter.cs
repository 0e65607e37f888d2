/*
 * Encodes described objects and lists as MS-NRBF bytes that Nrbf can read back. Write creates one
 * writer per graph, and WriteGraph puts out the header and the library, then empties a queue that
 * starts with the root. Numbers, texts and enums are written where they occur; other objects and
 * arrays leave a reference there and join the queue as later records. A class is declared by its
 * first instance only, so all instances of one name need the same members, in the same order and
 * of the same types.
 */
using System.Diagnostics;
using System.Formats.Nrbf;

namespace Client;

/// <summary>
/// An object of one of the game's classes, as it is written. A member is a number, a date, a text, an object or a list.
/// </summary>
sealed record NrbfObject(string ClassName, params (string Name, object? Value)[] Members)
{
    /// <summary>
    /// The single member named value__ is what WriteValue recognises an enum by. Values outside the
    /// range of int throw.
    /// </summary>
    public static NrbfObject OfEnum<T>(T value) where T : struct, Enum =>
        new(typeof(T).Name, (Nrbf.EnumValue, Convert.ToInt32(value)));
}

/// <summary>A generic list, as it is written: of the game's objects, or of whole numbers when it names no class.</summary>
/// <param name="Items">Null for a member that holds no list.</param>
sealed record NrbfList(string? ItemClass, Array? Items)
{
    public string ClassName => ItemClass is null
        ? $"{Nrbf.ListClass}[[System.Int32, {Nrbf.SystemLibrary}]]"
        : $"{Nrbf.ListClass}[[{ItemClass}, {Nrbf.GameLibrary}]]";
}

/// <summary>Writes the little of the MS-NRBF format that the stored battle history and ranking list need.</summary>
sealed class NrbfWriter(BinaryWriter output)
{
    const int RootId = 1;
    /// <summary>
    /// Ids 1 and 2 are taken by the root and the library, so the first id given out is 3.
    /// </summary>
    const int LibraryId = 2;
    /// <summary>
    /// Ticks stay below 2^62, which leaves the top two bits of a long for the date's kind.
    /// </summary>
    const int KindShift = 62;

    readonly Queue<(int Id, object Value)> referenced = [];
    /// <summary>
    /// Maps a class name to the id of the record that declared it, which later instances point to.
    /// </summary>
    readonly Dictionary<string, int> firstOfClass = [];
    int lastId = LibraryId;

    /// <summary>
    /// These numbers, like those of Primitive, go into the bytes as the format defines them and
    /// must not change.
    /// </summary>
    enum MemberKind : byte
    {
        Primitive = 0,
        String = 1,
        SystemClass = 3,
        Class = 4,
        PrimitiveArray = 7,
    }

    enum Primitive : byte
    {
        Byte = 2,
        Int16 = 7,
        Int32 = 8,
        Int64 = 9,
        SByte = 10,
        DateTime = 13,
    }

    /// <param name="root">An <see cref="NrbfObject"/> or an <see cref="NrbfList"/>.</param>
    public static byte[] Write(object root)
    {
        using var bytes = new MemoryStream();
        using var output = new BinaryWriter(bytes);
        new NrbfWriter(output).WriteGraph(root);
        return bytes.ToArray();
    }

    /// <summary>
    /// A boxed enum matches none of these types and throws, so enums have to come through OfEnum.
    /// </summary>
    static Primitive PrimitiveOf(object value) => value switch
    {
        byte => Primitive.Byte,
        short => Primitive.Int16,
        int => Primitive.Int32,
        long => Primitive.Int64,
        sbyte => Primitive.SByte,
        DateTime => Primitive.DateTime,
        _ => throw new UnreachableException($"A {value.GetType().Name} cannot be stored."),
    };

    /// <summary>
    /// Null counts as text, because a class may be declared by an instance whose text is missing.
    /// An absent list must therefore be an NrbfList without items, which keeps its own kind.
    /// </summary>
    static MemberKind KindOf(object? value) => value switch
    {
        null or string => MemberKind.String,
        NrbfList => MemberKind.SystemClass,
        NrbfObject or ObjectArray => MemberKind.Class,
        int[] => MemberKind.PrimitiveArray,
        _ => MemberKind.Primitive,
    };

    void WriteGraph(object root)
    {
        const int NoHeaders = -1;
        Begin(SerializationRecordType.SerializedStreamHeader, RootId, NoHeaders, 1, 0);
        Begin(SerializationRecordType.BinaryLibrary, LibraryId);
        output.Write(Nrbf.GameLibrary);

        referenced.Enqueue((RootId, root));
        // Writing a record can queue more. For a list of two objects, the list is 1, its array 3
        // and the objects 4 and 5; the texts of object 4 start at 6.
        while (referenced.TryDequeue(out var next))
            WriteRecord(next.Id, next.Value);

        Begin(SerializationRecordType.MessageEnd);
    }

    void WriteRecord(int id, object record)
    {
        switch (record)
        {
            case NrbfObject instance:
                WriteClass(id, instance.ClassName, isOwn: true, instance.Members);
                break;
            case NrbfList { Items: { } items } list:
                // Whole numbers must arrive as an int[], which has a record type of its own.
                object slots = list.ItemClass is null ? items : new ObjectArray(list.ItemClass, items);
                WriteClass(id, list.ClassName, isOwn: false, [(Nrbf.Items, slots), (Nrbf.Size, items.Length), ("_version", 0)]);
                break;
            case int[] numbers:
                Begin(SerializationRecordType.ArraySinglePrimitive, id, numbers.Length);
                output.Write((byte)Primitive.Int32);
                Array.ForEach(numbers, output.Write);
                break;
            case ObjectArray array:
                WriteArray(id, array);
                break;
        }
    }

    /// <summary>
    /// The element class is written even for an empty array, and the single length fits the rank of
    /// 1.
    /// </summary>
    void WriteArray(int id, ObjectArray array)
    {
        const byte SingleDimension = 0;
        const int Rank = 1;
        Begin(SerializationRecordType.BinaryArray, id);
        output.Write(SingleDimension);
        output.Write(Rank);
        output.Write(array.Items.Length);
        output.Write((byte)MemberKind.Class);
        WriteOwnClassName(array.ItemClass);
        foreach (var item in array.Items)
            WriteValue(item);
    }

    void WriteClass(int id, string name, bool isOwn, (string Name, object? Value)[] members)
    {
        // TryAdd both tests for and claims the first place. Lists of different item classes have
        // different names, so each kind gets its own declaration.
        if (firstOfClass.TryAdd(name, id))
            WriteDeclaration(id, name, isOwn, members);
        else
            Begin(SerializationRecordType.ClassWithId, id, firstOfClass[name]);

        // Values carry neither name nor type: an int where the declaration says short would shift
        // everything after it by two bytes.
        foreach (var member in members)
            WriteValue(member.Value);
    }

    /// <summary>
    /// The format wants all names, then all kinds, then the extra type details. Only the game's own
    /// classes end with a library id.
    /// </summary>
    void WriteDeclaration(int id, string name, bool isOwn, (string Name, object? Value)[] members)
    {
        Begin(isOwn ? SerializationRecordType.ClassWithMembersAndTypes : SerializationRecordType.SystemClassWithMembersAndTypes, id);
        output.Write(name);
        output.Write(members.Length);
        Array.ForEach(members, member => output.Write(member.Name));
        Array.ForEach(members, member => output.Write((byte)KindOf(member.Value)));
        Array.ForEach(members, member => WriteType(member.Value));
        if (isOwn)
            output.Write(LibraryId);
    }

    /// <summary>
    /// Text and null write nothing here, since their kind already says everything.
    /// </summary>
    void WriteType(object? value)
    {
        switch (value)
        {
            case NrbfList list:
                output.Write(list.ClassName);
                break;
            case NrbfObject instance:
                WriteOwnClassName(instance.ClassName);
                break;
            case ObjectArray array:
                WriteOwnClassName(array.ItemClass + "[]");
                break;
            case int[]:
                output.Write((byte)Primitive.Int32);
                break;
            case ValueType:
                output.Write((byte)PrimitiveOf(value));
                break;
        }
    }

    void WriteValue(object? value)
    {
        switch (value)
        {
            case null or NrbfList { Items: null }:
                Begin(SerializationRecordType.ObjectNull);
                break;
            case string text:
                Begin(SerializationRecordType.BinaryObjectString, ++lastId);
                output.Write(text);
                break;
            // Goes straight to WriteRecord, past the queue. With lastId at 2 the enum gets -3,
            // while the counter itself stays positive.
            case NrbfObject { Members: [(Nrbf.EnumValue, _)] }:
                // A value type stands in its place, under a negative id.
                WriteRecord(-++lastId, value);
                break;
            case ValueType number:
                WriteNumber(number);
                break;
            // Instances are not compared, so an object that is met twice is written twice under
            // two ids.
            default:
                Begin(SerializationRecordType.MemberReference, ++lastId);
                referenced.Enqueue((lastId, value));
                break;
        }
    }

    void WriteNumber(ValueType value)
    {
        var bits = value is DateTime date ? date.Ticks | ((long)date.Kind << KindShift) : Convert.ToInt64(value);
        var size = value switch
        {
            byte or sbyte => sizeof(byte),
            short => sizeof(short),
            int => sizeof(int),
            _ => sizeof(long),
        };
        // Lowest byte first: the short 300 is 0x012C and goes out as 2C 01. Negative numbers keep
        // their sign, as the cut-off high bytes only repeat it.
        for (var place = 0; place < size; place++)
            output.Write((byte)(bits >> (8 * place)));
    }

    void WriteOwnClassName(string name)
    {
        output.Write(name);
        output.Write(LibraryId);
    }

    /// <summary>
    /// Each number takes four bytes, so one-byte fields must be written separately.
    /// </summary>
    void Begin(SerializationRecordType record, params ReadOnlySpan<int> numbers)
    {
        output.Write((byte)record);
        foreach (var number in numbers)
            output.Write(number);
    }

    sealed record ObjectArray(string ItemClass, Array Items);
}
