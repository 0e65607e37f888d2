/*
 * Starts servers on a folder whose accounts.db was damaged or made unwritable after a first start
 * and stop had created it, and checks that they refuse to run or to admit the player.
 */
using System.Text;
using System.Text.RegularExpressions;
using TolvanGame;

namespace Server.Tests;

public sealed class DamagedAccountsTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brimzel-server-");

    string Accounts => Path.Combine(folder.FullName, "accounts.db");

    /// <summary>
    /// Latin1 turns each byte into one character and back, so the garbling changes only the byte
    /// after each "Equipment"; (?s) lets that byte be a line feed too.
    /// </summary>
    public static TheoryData<string, Func<byte[], byte[]>> Damages => new()
    {
        { "no database", _ => "These are no accounts."u8.ToArray() },
        { "cut off", whole => whole[..(whole.Length / 2)] },
        { "a page lost", whole => [.. whole[..^4096], .. new byte[4096]] },
        {
            "a record garbled",
            whole => Encoding.Latin1.GetBytes(Regex.Replace(Encoding.Latin1.GetString(whole), "(?s)Equipment.", "Equipment\u00C1"))
        },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void TheyAreNamedAndLeftAsTheyAre(string _, Func<byte[], byte[]> damage)
    {
        Start().Dispose();
        var damaged = damage(File.ReadAllBytes(Accounts));
        File.WriteAllBytes(Accounts, damaged);

        Assert.StartsWith($"{Accounts} is damaged.", Assert.Throws<IOException>(Start).Message);
        Assert.Equal(damaged, File.ReadAllBytes(Accounts));
    }

    [Fact]
    public void AnAccountThatCouldNotBeSavedGetsNoPassHoweverOftenItsRequestComes()
    {
        Start().Dispose();
        FullDisk.Begin(folder.FullName);

        using var servers = Start();
        using var phone = new WebSession(servers.Address);
        phone.Handshake();
        var request = new ProtocolReq(0, new AuthReq { AccountPass = Deployment.AccountIdToCreate, Duid = "phone" });

        // The repeat must fail as well: the first failure may leave nothing behind that lets it
        // through.
        Assert.Equal([Result.UnknownError, Result.UnknownError], [phone.Send(request).Result, phone.Send(request).Result]);
    }

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>
    /// GetResult throws the start's own exception; Result would wrap it in an AggregateException,
    /// which Assert.Throws&lt;IOException&gt; rejects.
    /// </summary>
    LocalServers Start() => LocalServers.StartAsync(folder.FullName).GetAwaiter().GetResult();
}
