namespace TolvanApi;

/// <summary>Asks the ad gate for an advert of an application that this device does not have.</summary>
public sealed record CrossPromotionGetAdUrlReq(string Udid, string Language, string BundleId, List<string> InstalledBundleIds);

/// <summary>The advertised application, the page that plays its advert, and the page that a tap opens.</summary>
public sealed record CrossPromotionGetAdUrlRes(string? AdOwner, string? AdUrl, string? LandingUrl);
