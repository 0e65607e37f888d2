namespace Shared;

/// <summary>The built-in values that client, servers and packer must share; an environment variable replaces each.</summary>
public static class Deployment
{
    /// <summary>Stands in for the account id of a device that has none, and asks the web API for a new account.</summary>
    public static readonly string AccountIdToCreate = Setting("ACCOUNT_ID_TO_CREATE", "Wn5Xq8Tb3Lr7Gd2Hs6Mc4P");

    /// <summary>Keys the patch list and the first copy of the stored account id. Like the next one, it guards no secret.</summary>
    public static readonly string KeyText = Setting("KEY_TEXT", "Kd7Rm2Vt9Bq4Xn6Hs3Lw80");

    public static readonly string TextKeyText = Setting("TEXT_KEY", "Br1m2eLTexT5AreN0Secr0");

    /// <summary>The value of the environment variable BRIMZEL_<paramref name="name"/>, else the built-in one.</summary>
    public static string Setting(string name, string builtIn) => Environment.GetEnvironmentVariable("BRIMZEL_" + name) ?? builtIn;
}
