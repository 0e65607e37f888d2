using Brimzel.Design;

/// <summary>One page of the banner carousel.</summary>
public class BannerPage : Component
{
    public Sprite background = null!;
    public Label title = null!;
    public Label time = null!;

    Banner _bannerInfo = null!;

    public void Set(Banner banner)
    {
        _bannerInfo = banner;
        background.SpriteName = BannerLinks.PictureOf(banner.MenuResourceName);
        title.Text = GameTextManager.GetOptional(banner.NameKey);
        time.Text = banner.TimeText == "none" ? "" : banner.TimeText;
    }

    public void OnClick() => BannerLinks.Follow(_bannerInfo);
}

/// <summary>The page that advertises the event page; only its layout differs.</summary>
public sealed class EventBannerPage : BannerPage;

/// <summary>The page that advertises the prize board; only its layout differs.</summary>
public sealed class GachaBannerPage : BannerPage;

/// <summary>The page that advertises the dice board; only its layout differs.</summary>
public sealed class MarbleBannerPage : BannerPage;
