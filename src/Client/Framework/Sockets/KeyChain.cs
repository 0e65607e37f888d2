namespace G.Util;

/// <summary>The ciphers of one connection, one to each key slot.</summary>
public sealed class KeyChain
{
    readonly XXTea?[] slots = new XXTea?[(int)KeyIndex.Max];

    /// <summary>Null for an empty slot, and for whatever else a frame may name.</summary>
    public XXTea? Get(KeyIndex index) => (uint)index < slots.Length ? slots[(int)index] : null;

    public uint[]? GetKey(KeyIndex index) => Get(index)?.Key;

    public void Set(KeyIndex index, XXTea? xxtea) => slots[(int)index] = xxtea;

    /// <summary>Fills the slot with a fresh random key.</summary>
    public void Set(KeyIndex index) => Set(index, new XXTea());

    public void Set(KeyIndex index, uint[] key) => Set(index, new XXTea(key));

    /// <summary>A text that is no key still fills the slot, with a cipher that fails: nothing goes out plain because of it.</summary>
    public void Set(KeyIndex index, string? base62Key) => Set(index, new XXTea(base62Key));

    public void Reset(KeyIndex index) => Set(index, xxtea: null);

    /// <summary>Null when the slot is empty or its cipher fails.</summary>
    public byte[]? Encrypt(KeyIndex index, byte[] data, int offset, int count) => Get(index)?.Encrypt(data, offset, count);

    /// <inheritdoc cref="Encrypt"/>
    public byte[]? Decrypt(KeyIndex index, byte[] data, int offset, int count) => Get(index)?.Decrypt(data, offset, count);
}
