using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using G.Util;

namespace Server;

/// <summary>Makes passes and keys, and the digests that are stored in their place.</summary>
static class Secrets
{
    const string PassLetters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    const int PassLength = 22;

    public static string NewPass() => RandomNumberGenerator.GetString(PassLetters, PassLength);

    public static uint NewSessionHash() => (uint)RandomNumberGenerator.GetInt32(1, int.MaxValue);

    public static uint[] NewKey() =>
        MemoryMarshal.Cast<byte, uint>(RandomNumberGenerator.GetBytes(XXTea.KeyWords * sizeof(uint))).ToArray();

    /// <summary>Needs neither salt nor stretching: these secrets are long and random, not chosen by people.</summary>
    public static string Digest(string? secret) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(secret ?? "")));
}
