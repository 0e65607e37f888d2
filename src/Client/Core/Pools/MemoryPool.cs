namespace G.Util;

/// <summary>Recycles work buffers, in the powers of two from 16 to 16384 bytes, on any thread.</summary>
/// <remarks>A recycled buffer still holds what its last user left in it.</remarks>
public sealed class MemoryPool : Singleton<MemoryPool>
{
    const int Smallest = 16;
    const int Largest = 16384;

    readonly Queue<byte[]>[] queues = [.. Enumerable.Range(0, SizeClass(Largest) + 1).Select(_ => new Queue<byte[]>())];

    public byte[] CheckOut16() => Take(16);
    public byte[] CheckOut32() => Take(32);
    public byte[] CheckOut64() => Take(64);
    public byte[] CheckOut128() => Take(128);
    public byte[] CheckOut256() => Take(256);
    public byte[] CheckOut512() => Take(512);
    public byte[] CheckOut1024() => Take(1024);
    public byte[] CheckOut2048() => Take(2048);
    public byte[] CheckOut4096() => Take(4096);
    public byte[] CheckOut8192() => Take(8192);
    public byte[] CheckOut16384() => Take(16384);

    /// <summary>The smallest buffer that holds so many bytes; null above the largest size.</summary>
    public byte[]? CheckOut(int size) =>
        size > Largest ? null : Take((int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(size, Smallest)));

    /// <summary>Takes a buffer back; one of a foreign size is not kept.</summary>
    public void CheckIn(byte[] buffer)
    {
        if (buffer.Length is < Smallest or > Largest || !BitOperations.IsPow2(buffer.Length))
            return;

        var queue = queues[SizeClass(buffer.Length)];
        lock (queue)
            queue.Enqueue(buffer);
    }

    static int SizeClass(int size) => BitOperations.Log2((uint)size / Smallest);

    byte[] Take(int size)
    {
        var queue = queues[SizeClass(size)];
        lock (queue)
            return queue.TryDequeue(out var buffer) ? buffer : new byte[size];
    }
}
