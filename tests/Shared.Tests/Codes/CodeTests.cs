/*
 * Pins the exact output of the code and text helpers: the cipher and its key text, Base62, text
 * tables, checksum, compression, player and coupon codes, versions and identifiers. Fixed vectors
 * make a change of bit order, padding or alphabet fail here even if writer and reader still agree
 * with each other. Other cases feed in broken input and settle whether a helper answers null,
 * false or 0, or throws.
 */
using System.Text;
using G.Util;
using Tolvan;
using Version = G.Util.Version;

namespace Shared.Tests;

public class CodeTests
{
    const string KeyText = "0G00008000030000100000";

    /// <summary>
    /// One direction takes the key as words and the other as text, so the vectors also prove that
    /// both forms are the same key.
    /// </summary>
    [Theory]
    [InlineData("", "00000000")]
    [InlineData("A", "0352980519f8a29b")]
    [InlineData("ABCD", "2625a4cdc14daa00")]
    [InlineData("hello world!", "c224c7e10f0b573923772a2f9d721e86")]
    public void CipherMatchesItsVectors(string plain, string enciphered)
    {
        Assert.Equal(enciphered, Convert.ToHexStringLower(new XXTea([1, 2, 3, 4]).Encrypt(plain, Encoding.UTF8)!));
        Assert.Equal(plain, new XXTea(KeyText).Decrypt(Convert.FromHexString(enciphered), Encoding.UTF8));
    }

    [Fact]
    public void CipherAcceptsOnlyALengthThatNeedsEveryWord()
    {
        var cipher = new XXTea(KeyText);
        var accepted = new uint[] { 0, 4, 5, 8, 9, uint.MaxValue }.Where(length =>
        {
            // The first word is the length in bytes. Two data words follow, so the length must lie
            // in 5 to 8: 4 would need one word and 9 three, while rounding uint.MaxValue up to
            // whole words would wrap round.
            uint[] block = [length, 7, 7];
            XXTea.Encipher(block, cipher.Key!);
            return cipher.Decrypt([.. block.SelectMany(BitConverter.GetBytes)]) != null;
        });

        Assert.Equal([5u, 8u], accepted);
        Assert.Null(cipher.Decrypt([]));
        Assert.Null(cipher.Decrypt([1]));
        // Offset plus count overflows an int here, so a bounds check that adds them would see a
        // negative sum.
        Assert.Null(cipher.Decrypt(new byte[8], 4, int.MaxValue));
        Assert.Null(cipher.Encrypt(new byte[8], 0, -1));
    }

    [Theory]
    [InlineData("OM9Z")]
    [InlineData("OM9Z0")]
    [InlineData("OM")]
    [InlineData("0G000080000300001000!0")]
    [InlineData(null)]
    public void BadKeyTextIsRefusedAndKeepsTheOldKey(string? text)
    {
        var cipher = new XXTea([9, 8]);

        Assert.False(cipher.SetKey(text));
        // A key of two words is filled up with zeros to four, and the failed SetKey leaves it
        // untouched.
        Assert.Equal([9, 8, 0, 0], cipher.Key!);
        Assert.False(new XXTea(text).HasKey);
        Assert.Null(new XXTea(text).EncryptString("text"));
    }

    [Fact]
    public void RandomKeysUseAllBitsAndSurviveAsText()
    {
        var keys = Enumerable.Range(0, 200).Select(_ => new XXTea().Key!).ToList();

        // Joins the 200 keys by OR, so a bit that is never set shows as 0; a fair bit stays clear
        // in all of them with a chance of only 1 in 2^200.
        var everSet = keys.Aggregate((bits, key) => [.. bits.Zip(key, (one, other) => one | other)]);
        Assert.All(everSet, bits => Assert.Equal(uint.MaxValue, bits));
        Assert.All(keys, key => Assert.Equal(key, ConvertEx.ToKey(ConvertEx.ToBase62(key))));
    }

    /// <summary>
    /// A run of set bits goes five to a symbol, so ffff is three z for 15 bits and 1 for the last
    /// one, and 128 set bits are 25 z and 7 for the last three. Bits without such a run go six to a
    /// symbol, so three bytes make four.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("616263", "OM9Z")]
    [InlineData("ffff", "zzz1")]
    [InlineData("f0", "y0")]
    [InlineData("01000000020000000300000004000000", KeyText)]
    [InlineData("ffffffffffffffffffffffffffffffff", "zzzzzzzzzzzzzzzzzzzzzzzzz7")]
    public void Base62PacksBits(string hex, string text)
    {
        Assert.Equal(text, Base62.ToBase62(Convert.FromHexString(hex)));
        Assert.Equal(hex, Convert.ToHexStringLower(Base62.FromBase62(text)));
    }

    [Fact]
    public void TextTablesReadBackUnlessCutShort()
    {
        var cipher = new XXTea(TextTableAsset.KeyText);
        var asset = TextTableAsset.Write(["AB", "", "é"]);
        var plain = cipher.Decrypt(asset)!;

        // A two-byte count, high byte first, then each text as a two-byte length and its UTF-8;
        // the length counts bytes, so é has 2.
        Assert.Equal("0003" + "00024142" + "0000" + "0002c3a9", Convert.ToHexStringLower(plain));
        Assert.Equal(["AB", "", "é"], TextTableAsset.Read(asset));
        // The shortened plain text is enciphered anew, so the cipher accepts it and the table
        // reader itself must notice the missing byte.
        Assert.Throws<InvalidDataException>(() => TextTableAsset.Read(cipher.Encrypt(plain[..^1])!));
    }

    [Fact]
    public void ChecksumIsTheStandardOne() => Assert.Equal(0xcbf43926, Crc.GetCRC("123456789", Encoding.ASCII));

    [Theory]
    [InlineData("")]
    [InlineData("héros 영웅")]
    public void CompressedTextIsAGzipMember(string text)
    {
        var packed = GCompressor.Compress(text);

        Assert.Equal([0x1f, 0x8b], packed[..2]);
        Assert.Equal(text, GCompressor.Extract(packed));
    }

    /// <summary>
    /// Twelve symbols of five bits hold 60 bits, so the last case is the largest id that fits. The
    /// lowest bits come first, which puts the 3 of id 1 in front.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "3222-2222-2222")]
    [InlineData(123456789, "PAMR-P522-2222")]
    [InlineData((1L << 60) - 1, "ZZZZ-ZZZZ-ZZZZ")]
    public void PlayerCodeReadsBackHoweverItIsTyped(long id, string code)
    {
        Assert.Equal(code, LongStrConverter.LongToComStrD(id));
        Assert.Equal(id, LongStrConverter.ComStrToLong(code.ToLowerInvariant().Replace('-', ' ') + "-XYZ"));
        Assert.Equal(0, LongStrConverter.ComStrToLong("O" + code));
    }

    [Fact]
    public void CouponGroupsAndForgives()
    {
        Assert.Equal("2622-2222-2222", Coupon.ToString([1, 0, 0, 0, 0, 0, 0, 0], 20));
        // An i where a 2 belongs and a blank for a hyphen still give the same bytes.
        Assert.Equal([1, 0, 0, 0, 0, 0, 0, 0], Coupon.FromString("26i2 2222-2222"));
        Assert.Throws<FormatException>(() => Coupon.FromString("20"));
    }

    [Fact]
    public void VersionsAgreeOnTheirFirstTwoParts()
    {
        var version = new Version("2.5");

        Assert.Equal("2.5.0.0", version.ToString());
        Assert.Equal([true, false, false], new[] { "2.5.9.9", "2.6", "2" }.Select(version.Check));
        // The constructor refuses a fifth part, an empty part and a part of 70000, whereas
        // ConvertEx.ToVersion reads an empty part as 0 and drops the fifth.
        Assert.All(["1.2.3.4.5", "1..2", "70000"], text => Assert.Throws<FormatException>(() => new Version(text)));
        Assert.Equal([1, 0, 3, 4], ConvertEx.ToVersion("1..3.4.5"));
    }

    /// <summary>
    /// A run of capitals counts as one word, so XMLParser keeps its p small.
    /// </summary>
    [Theory]
    [InlineData("MAX_HP", "MaxHp")]
    [InlineData("userID", "UserId")]
    [InlineData("XMLParser", "Xmlparser")]
    [InlineData("abc123def", "Abc123Def")]
    public void IdentifiersAreCutIntoWords(string text, string pascal) => Assert.Equal(pascal, StringEx.ToPascalString(text));
}
