namespace Tolvan;

/// <summary>What the sample scenes buy, redeem, open and share; <see cref="Deployment.Setting"/> says how to replace one.</summary>
static class SampleSettings
{
    /// <summary>Both are the store's ids of products of the game.</summary>
    public static readonly string Product = Deployment.Setting("SAMPLE_PRODUCT", "brimzel.product.2008");
    public static readonly string Subscription = Deployment.Setting("SAMPLE_SUBSCRIPTION", "brimzel.product.2009");

    public static readonly string Coupon = Deployment.Setting("SAMPLE_COUPON", "WELCOME");
    public static readonly string Achievement =
        Deployment.Setting("SAMPLE_ACHIEVEMENT", nameof(GameTextTag.com_tolvan_brimzel_quest_01));
    public static readonly string Leaderboard = Deployment.Setting("SAMPLE_LEADERBOARD", "Samples");

    /// <summary>Where an update is offered.</summary>
    public static readonly string StorePage = Deployment.Setting("SAMPLE_STORE_PAGE", "https://store.brimzel.invalid/samples");

    public static readonly string FormAddress = Deployment.Setting("SAMPLE_FORM", "https://forms.brimzel.invalid/samples");
    public static readonly string ShareTitle = Deployment.Setting("SAMPLE_SHARE_TITLE", "Tolvan Samples");
    public static readonly string ShareText = Deployment.Setting(
        "SAMPLE_SHARE_TEXT", "Tolvan Samples를 같이 해 봐요!\nhttps://link.brimzel.invalid/samples\n나랑 한 판 어때?");

    public static readonly string Album = Deployment.Setting("SAMPLE_ALBUM", "Tolvan Samples");

    /// <summary>Separated by commas.</summary>
    public static readonly string[] Videos = Deployment.Setting(
        "SAMPLE_VIDEOS", "gate,temple,orchard,harbour,quarry,bridge,lantern,summit").Split(',');

    public static string SupportSite => ProjectSettings.PagesAddress;
}
