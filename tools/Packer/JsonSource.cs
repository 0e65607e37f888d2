/*
 * Turns a JSON source into typed records by reflection, each with the line it starts on. Read
 * walks the top level and passes each object to ReadRecord, which sets the properties named by its
 * fields; ReadValue converts each value by the property's type and calls ReadRecord again for
 * nested objects. The converters signal a bad value with ordinary exceptions, and ReadRecord turns
 * these into a ContentException that names the place and field.
 */
using System.Globalization;
using System.Text.Json;

namespace Content;

/// <summary>Reads a source: an array of records, or a single one, with comments and without the fields that are 0.</summary>
static class JsonSource
{
    static readonly JsonReaderOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
    static readonly string[] DateForms = ["yyyy-MM-dd HH:mm:ss", "yyyy-MM-dd"];

    /// <summary>
    /// A lookup, as enums of different namespaces may share a name, which a dictionary would
    /// refuse; the first one is then used. An unknown name gives an empty group.
    /// </summary>
    static readonly ILookup<string, Type> Enumerations =
        typeof(DesignTable).Assembly.GetExportedTypes().Where(type => type.IsEnum).ToLookup(type => type.Name);

    public static List<(object Record, Origin Origin)> Read(ContentFolder folder, string path, Type recordType)
    {
        var text = File.ReadAllBytes(folder.Source(path));
        var reader = new Utf8JsonReader(text, Lenient);
        var records = new List<(object, Origin)>();
        try
        {
            while (reader.Read())
            {
                // Line breaks before the token, plus one, as people count lines from 1.
                var origin = new Origin(path, text.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n') + 1);
                // ParseValue moves the reader to the object's end, so the loop meets only the
                // tokens between rows. Those of the outer array have depth 0 and pass; anything
                // else inside it is refused.
                if (reader.TokenType == JsonTokenType.StartObject)
                    records.Add((ReadRecord(JsonElement.ParseValue(ref reader), recordType, origin), origin));
                else if (reader.CurrentDepth > 0)
                    throw new ContentException($"{origin}: a row must be an object.");
            }
        }
        catch (JsonException error)
        {
            // The parser counts lines from 0.
            throw new ContentException($"{new Origin(path, (int)(error.LineNumber ?? 0) + 1)}: {error.Message}");
        }

        return records;
    }

    static object ReadRecord(JsonElement fields, Type type, Origin origin)
    {
        // Fields that the source omits keep the defaults of the type's initializers.
        var record = Activator.CreateInstance(type)!;
        var seen = new HashSet<string>();
        foreach (var field in fields.EnumerateObject())
        {
            // Names must match a public property exactly, case included, so a misspelt field is
            // reported and not ignored.
            var property = type.GetProperty(field.Name)
                ?? throw new ContentException($"{origin}: {type.Name} has no field {field.Name}.");
            // JSON readers let a repeated name through, and the later value would silently win.
            if (!seen.Add(field.Name))
                throw new ContentException($"{origin}: {field.Name} is given twice.");

            try
            {
                property.SetValue(record, ReadValue(field.Value, property.PropertyType, origin));
            }
            catch (Exception error)
                when (error is FormatException or OverflowException or InvalidOperationException or ArgumentException)
            {
                var text = field.Value.GetRawText();
                throw new ContentException($"{origin}: {field.Name}: {text} is no {property.PropertyType.Name}.");
            }
        }

        return record;
    }

    /// <summary>
    /// The order of the checks matters: bool and float are primitives too and must be taken before
    /// the whole numbers at the end, and strings, dates and enums before other types are read as
    /// nested records.
    /// </summary>
    static object? ReadValue(JsonElement value, Type type, Origin origin)
    {
        if (type.GetElementType() is { } elementType)
        {
            var array = Array.CreateInstance(elementType, value.GetArrayLength());
            for (var i = 0; i < array.Length; i++)
                array.SetValue(ReadValue(value[i], elementType, origin), i);

            return array;
        }

        if (type == typeof(string))
            return value.GetString() ?? throw new FormatException();

        if (type == typeof(DateTime))
            return ReadDate(value.GetString() ?? "");

        // Enums are written by name; a bare JSON number makes GetString throw.
        if (type.IsEnum)
            return Enum.Parse(type, value.GetString() ?? "");

        if (type == typeof(bool))
            return value.GetBoolean();

        if (type == typeof(float))
            return value.GetSingle();

        if (!type.IsPrimitive)
            return ReadRecord(value, type, origin);

        var number = value.ValueKind == JsonValueKind.String ? ReadMember(value.GetString()!) : value.GetInt64();
        // The conversion checks the range: 300 for a byte overflows and is reported, not cut
        // short.
        return Convert.ChangeType(number, type, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// A time without a zone is taken as UTC, whatever the machine's zone, and a day alone means
    /// its midnight.
    /// </summary>
    static DateTime ReadDate(string text) => DateTime.ParseExact(
        text, DateForms, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    /// <summary>The number behind a name such as "eConditionType.Burn".</summary>
    static long ReadMember(string name) => name.Split('.') is [var enumeration, var member]
        ? Convert.ToInt64(Enum.Parse(Enumerations[enumeration].First(), member), CultureInfo.InvariantCulture)
        : throw new FormatException();
}
