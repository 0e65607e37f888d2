namespace Tolvan;

/// <summary>Tells which of the maker's applications the device has.</summary>
public static class CheckInHouseAppInstalled
{
    static readonly string[] PackageIds = Deployment.Setting("IN_HOUSE_APPS", "com.tolvan.brimzel").Split(',');

    public static List<string> GetInstalledInHouseApp() => [.. PackageIds.Where(IsInstalled)];

    public static bool IsInstalled(string packageId) => Device.Current.IsInstalled(packageId);
}
