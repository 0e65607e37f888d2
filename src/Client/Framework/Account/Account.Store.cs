using System.Security.Cryptography;
using System.Text;
using G.Util;

namespace Tolvan;

/// <summary>The player's account on this device.</summary>
/// <remarks>
/// The account id is a password. It is kept three times under different keys, so that one copy restores another; the keys are
/// no secret, and only the permissions of the settings file protect it. It never goes into a log.
/// </remarks>
public static partial class Account
{
    /// <summary>Ends the prefix of a foreign server.</summary>
    const string ServerMark = ".";

    static string? accountId;
    static string? advertisingId;
    static string accountInfoStorePrefix = "";
    static bool isGuestAccount = true;

    static Account() => Game.OnReset(() =>
    {
        accountId = null;
        advertisingId = null;
        accountInfoStorePrefix = "";
        isGuestAccount = true;
        (_reloginPerms, _reloginCheckPermissions) = (null, false);
        GameServiceAccountType = TolvanAccountType.Guest;
    });

    /// <summary>The kinds of sign-in.</summary>
    public enum TolvanAccountType
    {
        Guest,
        GooglePlayGameService,
        AppleGameCenter,
        Facebook,
        Steam,
        AppleId,
        Kelvo,
        TolvanID,
    }

    /// <summary>The kind of sign-in that the id was last stored with.</summary>
    public static TolvanAccountType GameServiceAccountType { get; private set; }

    internal static string StorePrefix => accountInfoStorePrefix;

    /// <summary>An identity that is linked at home is unknown to a foreign server.</summary>
    static string TypeKey => (IsOnForeignServer ? accountInfoStorePrefix : "") + "GameServiceAccountType";

    public static void Initialize(string oauthClientId) => GetAdvertisingId(id =>
    {
        advertisingId = id;
        LoadAccountInfo();
    });

    /// <summary>Answers the empty text on a device that has none.</summary>
    public static void GetAdvertisingId(Action<string> callback) => callback(Device.Current.Facts.AdvertisingId);

    /// <summary>Answers whether the device allows tracking, and under which id.</summary>
    public static void IsRegisteredTester(Action<bool, string> callback) =>
        GetAdvertisingId(id => callback(id != "", id != "" ? id : "not supported"));

    public static bool IsGuestAccount() => isGuestAccount;

    /// <summary>Whether the id last loaded is the one that stands for no account.</summary>
    public static bool IsAccountCreationRequired() => accountId == ProjectSettings.accountIdToCreate;

    /// <summary>The id as the store holds it now.</summary>
    public static string GetAccountId()
    {
        LoadAccountInfo();
        return accountId!;
    }

    public static void SetAccountId(string id, TolvanAccountType type)
    {
        accountId = id;
        GameServiceAccountType = type;
        SaveAccountInfo();
    }

    /// <summary>Forgets the account of this device, so that the next sign-in makes a new one.</summary>
    public static void ForgetAccount()
    {
        LogoutAllSocialAccountExcept(TolvanAccountType.Guest);
        SetAccountId(ProjectSettings.accountIdToCreate, TolvanAccountType.Guest);
    }

    /// <summary>Turns to the account that is kept under another prefix.</summary>
    public static void SetAccountInfoStore(string prefix)
    {
        Provider.Google.IsChoosing = Provider.Facebook.IsChoosing = false;
        accountInfoStorePrefix = prefix;
        LoadAccountInfo();
    }

    /// <summary>The prefix for a foreign server's account, so that an id is only ever sent to the server that issued it.</summary>
    public static string StorePrefixFor(string gateAddress) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(new Uri(gateAddress).AbsoluteUri)).AsSpan(0, 16)) + ServerMark;

    public static void LoadAccountInfo()
    {
        var storedType = Settings.GetString(TypeKey);
        GameServiceAccountType = Enum.GetValues<TolvanAccountType>().FirstOrDefault(type => type.ToString() == storedType);

        accountId = Decrypt(StoredCopy(0), Deployment.KeyText);
        if (accountId != null)
            return;

        // The third copy is for a device whose id has changed, not for one whose second copy is gone.
        if (StoredCopy(1) is { } second)
            accountId = Decrypt(second, Device.Current.Facts.Id) ?? Decrypt(StoredCopy(2), advertisingId);

        if (accountId != null)
            SaveAccountInfo();
        else
            accountId = ProjectSettings.accountIdToCreate;
    }

    public static void SaveAccountInfo()
    {
        Settings.Set(TypeKey, GameServiceAccountType.ToString());
        StoreCopy(0, Deployment.KeyText);
        StoreCopy(1, Device.Current.Facts.Id);
        if (!string.IsNullOrEmpty(advertisingId))
            StoreCopy(2, advertisingId);

        Settings.Flush();
    }

    /// <summary>The stored form of a text; null when the key text has fewer than 16 bytes.</summary>
    public static string? Encrypt(string? text, string? keyText) =>
        text == null ? null : CipherOf(keyText).EncryptString(Convert.ToBase64String(Encoding.UTF8.GetBytes(text)));

    /// <summary>Null when the stored text is damaged or was made under another key.</summary>
    public static string? Decrypt(string? stored, string? keyText)
    {
        try
        {
            var inner = CipherOf(keyText).DecryptString(stored);
            return string.IsNullOrEmpty(inner) ? null : Encoding.UTF8.GetString(Convert.FromBase64String(inner));
        }
        catch (FormatException)
        {
            return null;
        }
    }

    static XXTea CipherOf(string? keyText) => new(Base62.ToBase62(Encoding.UTF8.GetBytes(keyText ?? "")));

    static string CopyKey(int copy) => $"{accountInfoStorePrefix}AccountId{copy}";

    static string? StoredCopy(int copy)
    {
        var stored = Settings.GetString(CopyKey(copy), ProjectSettings.accountIdToCreate);
        return stored == ProjectSettings.accountIdToCreate ? null : stored;
    }

    static void StoreCopy(int copy, string keyText) => Settings.Set(CopyKey(copy), Encrypt(accountId, keyText) ?? "");
}
