/// <summary>A page of the banner popup, as the operator has published it.</summary>
public sealed record BannerPopupInfo(
    int Id, string Name, string Title, string Desc, string ImageURL, int ImageVersion, eBannerGoToType GoToType, string GoToTarget);

/// <summary>A picture of the lobby's banner panel, as the operator has published it.</summary>
public sealed record BannerPanelInfo(int Id, string ImageURL, int ImageVersion, eBannerGoToType GoToType, string GoToTarget);
