namespace Tolvan;

/// <summary>Reports plays, taps and the install to the maker's log receiver. Without its address nothing is sent.</summary>
public static class InHouseAdTracker
{
    const string InstalledKey = "QZInstallInfo";
    const int Port = 59595;
    const int Attempts = 2;

    static string _receiverUrl = BuiltInReceiver;
    static InHouseAdInfo? _adInfo;

    static InHouseAdTracker() => Game.OnReset(() => (_receiverUrl, _adInfo) = (BuiltInReceiver, null));

    static string BuiltInReceiver => PromotionPost.AddressOf("TRACKER_HOST", Port);

    static string PackageId => Device.Current.Facts.ApplicationId;

    public static void SetTrackerServerUrl(string url) => _receiverUrl = url;

    public static string GetAdid() => Device.Current.Facts.AdvertisingId;

    /// <summary>This platform has no such id; all zeros is what one that is withheld looks like.</summary>
    public static string GetIDFA() => Guid.Empty.ToString();

    public static string GetUDID() => Device.Current.Facts.Id;

    public static void Play(string placement, string adClipName, string targetPackage)
    {
        _adInfo = new(Guid.NewGuid().ToString(), placement, adClipName, PackageId, targetPackage, GetUDID(), GetAdid());
        SendLogData(PromotionPost.TextOf("InHouseAdPlay", _adInfo));
    }

    /// <summary>Belongs to the latest play.</summary>
    public static void Click()
    {
        if (_adInfo != null)
            SendLogData(PromotionPost.TextOf("InHouseAdClick", _adInfo with { Adid = GetAdid() }));
    }

    /// <summary>Once an installation, whether or not the report arrives.</summary>
    public static void Install()
    {
        if (Settings.GetInt(InstalledKey) != 0)
            return;

        SendLogData(PromotionPost.TextOf("InHouseAdInstall", new InHouseAdInstall(PackageId, GetUDID(), GetAdid())));
        Settings.Set(InstalledKey, 1);
        Settings.Flush();
    }

    /// <summary>Returns at once. What does not arrive at the second attempt is dropped.</summary>
    public static void SendLogData(string log)
    {
        if (_receiverUrl is not { Length: > 0 } receiver)
            return;

        Task.Run(async () =>
        {
            for (var attempt = 0; attempt < Attempts; attempt++)
            {
                if (await PromotionPost.Send(receiver, log, Timeout.InfiniteTimeSpan) != null)
                    return;
            }
        });
    }

    sealed record InHouseAdInfo(
        string Uuid, string Placement, string AdClipName, string SourcePackage, string TargetPackage, string Udid, string Adid);

    sealed record InHouseAdInstall(string TargetPackage, string Udid, string Adid);
}
