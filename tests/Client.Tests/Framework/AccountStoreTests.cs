/*
 * Checks how the account id is kept in the settings and who gets to see it. The constructor stores
 * one id in the store without a prefix, which fills the copies AccountId0 to AccountId2. The tests
 * then damage copies, restart the engine or switch the store, and ask Account what it still knows.
 */
using Tolvan;

namespace Client.Tests;

public sealed class AccountStoreTests : GameTest
{
    const string Id = "StoredId0123456789abcd";

    public AccountStoreTests()
    {
        var device = (RecordingDevice)Device.Current;
        device.Facts = device.Facts with { AdvertisingId = "an-advertising-id-of-some-length" };
        Account.Initialize("");
        Account.SetAccountId(Id, Account.TolvanAccountType.Facebook);
    }

    /// <summary>
    /// A null deletes the copy, "kept" leaves it as the constructor wrote it, and other text
    /// overwrites it. One intact copy is enough, but three equal ones that were not written by
    /// Account are not.
    /// </summary>
    [Theory]
    [InlineData(null, "kept", "kept", true)]
    [InlineData("not base64", "AAAAAA==", "kept", true)]
    [InlineData(null, null, "kept", false)]
    [InlineData("AAAAAAAAAAA=", "AAAAAAAAAAA=", "AAAAAAAAAAA=", false)]
    public void OneCopyRestoresTheOthers(string? first, string? second, string? third, bool restored)
    {
        var intact = Settings.GetString("AccountId0");
        foreach (var (copy, text) in new[] { first, second, third }.Index())
        {
            if (text == null)
                Settings.Delete($"AccountId{copy}");
            else if (text != "kept")
                Settings.Set($"AccountId{copy}", text);
        }

        Assert.Equal(restored ? Id : ProjectSettings.accountIdToCreate, Account.GetAccountId());
        // The first copy is spoilt in every case, so it can only equal the intact text again if
        // GetAccountId above has rewritten it.
        Assert.Equal(restored, Settings.GetString("AccountId0") == intact);
    }

    [Fact]
    public void TheIdSurvivesARestartButIsNeverShownToAnotherServer()
    {
        // No account type has this name, so the restart must fall back to Guest and still keep the
        // id.
        Settings.Set("GameServiceAccountType", "Telepathy");
        RestartEngine();

        Assert.Equal((Id, Account.TolvanAccountType.Guest), (Account.GetAccountId(), Account.GameServiceAccountType));
        Assert.DoesNotContain(Directory.GetFiles(DataFolder), file => File.ReadAllText(file).Contains(Id));

        foreach (var settings in Directory.GetFiles(DataFolder))
        {
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(settings));
        }

        Account.SetAccountInfoStore(Account.StorePrefixFor("https://one.invalid/Gate"));
        Assert.True(Account.IsAccountCreationRequired());

        // An id set for one server must not turn up under the prefix of the next.
        Account.SetAccountId("ForeignId", Account.TolvanAccountType.Guest);
        Account.SetAccountInfoStore(Account.StorePrefixFor("https://two.invalid/Gate"));
        Assert.True(Account.IsAccountCreationRequired());

        Account.SetAccountInfoStore("");
        Assert.Equal(Id, Account.GetAccountId());
    }
}
