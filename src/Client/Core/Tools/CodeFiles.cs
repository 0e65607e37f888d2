/*
 * Adds members that take paths to the cipher, checksum and compression types, callable as if they
 * were the types' own. Encryption and decryption hold the whole file in memory, the checksum reads
 * it in chunks, and compression is handed two open streams by Convert.
 */
namespace G.Util;

/// <summary>The forms of cipher, checksum and compression that take files, which the shared project never touches.</summary>
public static class CodeFiles
{
    const int ChunkSize = 64 * 1024;

    extension(XXTea cipher)
    {
        public void EncryptToFile(string path, byte[] data) => cipher.EncryptToFile(path, data, 0, data.Length);

        // Encrypt runs before the write starts, so a null result throws while a file already at
        // the path is still untouched.
        public void EncryptToFile(string path, byte[] data, int offset, int count) =>
            File.WriteAllBytes(path, cipher.Encrypt(data, offset, count) ?? throw new ArgumentException("No key or range."));

        public byte[]? DecryptFromFile(string path) => cipher.Decrypt(File.ReadAllBytes(path));
    }

    extension(Crc)
    {
        public static uint GetCRC(string path)
        {
            using var file = File.OpenRead(path);
            var sum = new Crc();
            var chunk = new byte[ChunkSize];
            // A read may fill only part of the chunk, so just the first length bytes are summed;
            // zero marks the end of the file.
            while (file.Read(chunk) is > 0 and var length)
                sum.Update(chunk, length);

            return sum.GetCRC();
        }
    }

    extension(GCompressor)
    {
        public static void Compress(string inputPath, string outputPath) => Convert(inputPath, outputPath, GCompressor.Compress);

        public static void Extract(string inputPath, string outputPath) => Convert(inputPath, outputPath, GCompressor.Extract);
    }

    extension(GZip)
    {
        public static void CompressFile(string inputPath, string outputPath) => Convert(inputPath, outputPath, GCompressor.Compress);

        public static void ExtractFile(string inputPath, string outputPath) => Convert(inputPath, outputPath, GCompressor.Extract);
    }

    static void Convert(string inputPath, string outputPath, Action<Stream, Stream> convert)
    {
        new FileInfo(outputPath).Directory?.Create();

        // The input is opened first, so a missing one throws before File.Create empties an
        // existing output.
        using var input = File.OpenRead(inputPath);
        using var output = File.Create(outputPath);
        convert(input, output);
    }
}
