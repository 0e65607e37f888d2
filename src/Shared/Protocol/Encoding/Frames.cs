using System.Buffers.Binary;
using G.Util;

namespace Shared;

/// <summary>The unit of every socket connection: two bytes of length, one for the key slot, then the payload.</summary>
public static class Frames
{
    public const int HeaderLength = 3;
    public const int MaxPayload = 16384;

    const int LastIdBeforeAuthentication = 104;

    public static KeyIndex SlotOf(int protocolId) => protocolId <= LastIdBeforeAuthentication ? KeyIndex.Common : KeyIndex.Remote;

    /// <summary>The length of the whole frame that begins with these bytes.</summary>
    public static int LengthOf(ReadOnlySpan<byte> header) => BinaryPrimitives.ReadUInt16LittleEndian(header);

    public static KeyIndex SlotOf(ReadOnlySpan<byte> header) => (KeyIndex)header[HeaderLength - 1];

    public static byte[] Wrap(ReadOnlySpan<byte> payload, KeyIndex slot)
    {
        var frame = new byte[HeaderLength + payload.Length];
        BinaryPrimitives.WriteUInt16LittleEndian(frame, checked((ushort)frame.Length));
        frame[HeaderLength - 1] = (byte)slot;
        payload.CopyTo(frame.AsSpan(HeaderLength));
        return frame;
    }
}
