using MessagePack;
using MessagePack.Formatters;

namespace Shared;

/// <summary>A place in a message that is always written as false and never read.</summary>
[MessagePackFormatter(typeof(Formatter))]
public readonly struct ReservedFlag
{
    internal sealed class Formatter : IMessagePackFormatter<ReservedFlag>
    {
        public void Serialize(ref MessagePackWriter writer, ReservedFlag value, MessagePackSerializerOptions options) =>
            writer.Write(false);

        public ReservedFlag Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
        {
            reader.Skip();
            return default;
        }
    }
}
