using Brimzel.Design;

/// <summary>One page of the banner carousel.</summary>
public sealed class BannerPage : Component
{
    public Sprite background = null!;
    public Label title = null!;
    public Label time = null!;

    Banner _bannerInfo = null!;

    public void Set(Banner banner)
    {
        _bannerInfo = banner;
        background.SpriteName = SpriteAtlas.Has(banner.MenuResourceName) ? banner.MenuResourceName : "HomeWindow_BG_02";
        title.Text = BannerLinks.TextOf(banner.NameKey);
        time.Text = banner.TimeText == "none" ? "" : banner.TimeText;
    }

    public void OnClick() => BannerLinks.Follow(_bannerInfo);
}
