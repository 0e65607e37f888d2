namespace G.Util;

/// <summary>The ciphers of one connection, one to each key slot.</summary>
public sealed class KeyChain
{
    readonly XXTea?[] slots = new XXTea?[(int)KeyIndex.Max];

    /// <summary>Null for an empty slot, and for whatever else a frame may name.</summary>
    public XXTea? Get(KeyIndex index) => (uint)index < slots.Length ? slots[(int)index] : null;

    /// <summary>A text that is no key still fills the slot, with a cipher that fails: nothing goes out plain because of it.</summary>
    public void Set(KeyIndex index, string? base62Key) => slots[(int)index] = new XXTea(base62Key);
}
