using System.Globalization;
using TolvanApi;

namespace Tolvan;

/// <summary>An advert's page over the whole game, with the countdown that turns into its close button.</summary>
public sealed class InHouseAdScreen : Component
{
    const string MakersPackages = "com.tolvan.";
    const int UsualDuration = 20;

    /// <summary>Until it plays the screen is black and has no way out, so a page that stays silent is given up.</summary>
    const float SecondsToBegin = 30;

    /// <summary>The share of width and height in the top left corner where the player page has its own controls.</summary>
    const float DeadCorner = 0.15f;

    /// <summary>Seconds. An advert that plays before it has told its length counts down the one before it.</summary>
    static int duration;

    public Widget AdBackground = null!;
    public Node countdown = null!;
    public Sprite circularProgress = null!;
    public Label Text = null!;

    HtmlPanel canvasWebView = null!;
    CrossPromotionGetAdUrlRes ad = null!;
    bool canBeClose;

    static InHouseAdScreen() => Game.OnReset(() => duration = 0);

    bool IsMakersOwn => ad.AdOwner?.StartsWith(MakersPackages, StringComparison.Ordinal) == true;

    public void Play(string placement, CrossPromotionGetAdUrlRes advert)
    {
        ad = advert;
        canvasWebView = new Node(Help.WebViewName, AdBackground.Node).Add<HtmlPanel>();
        (canvasWebView.Size, canvasWebView.Stretch) = (AdBackground.Size, Vector2.One);
        canvasWebView.Message.Add(WebViewMessageEmitted);
        canvasWebView.Tapped.Add(WebViewClicked);
        canvasWebView.Failed.Add(_ => InHouseAd.End(InHouseAd.InHouseAdStatus.NoAd));

        var address = FittedToScreen(ad.AdUrl!);
        canvasWebView.Load(address);
        Run(GiveUpUnlessPlaying());
        if (IsMakersOwn)
            InHouseAdTracker.Play(placement, address, ad.AdOwner!);
    }

    public void OnClickCountdown()
    {
        if (canBeClose)
            InHouseAd.End(InHouseAd.InHouseAdStatus.RewardGranted);
    }

    static string FittedToScreen(string address)
    {
        var isLandscape = DeferredDeepLinkManager.ParseQueryString(address).GetValueOrDefault("landscape", "0") != "0";
        var (width, height) = isLandscape ? (16, 9) : (9, 16);
        var isNarrower = Screen.Width * height < Screen.Height * width;
        return address.Replace("ads_player.html", isNarrower ? "ads_player_fit_width.html" : "ads_player_fit_height.html");
    }

    void WebViewMessageEmitted(string message)
    {
        if (message == "onPlayerReady")
        {
            duration = int.TryParse(canvasWebView.GetValue("duration"), CultureInfo.InvariantCulture, out var told)
                ? told
                : UsualDuration;
        }
        else if (message == "state:1" && !canvasWebView.Visible)
        {
            canvasWebView.Visible = countdown.Active = true;
            Run(UpdateCircularProgress());
        }
    }

    void WebViewClicked(Vector2 point)
    {
        if (point is { X: <= DeadCorner, Y: <= DeadCorner })
            return;

        if (IsMakersOwn)
            InHouseAdTracker.Click();

        Device.Current.Open(ad.LandingUrl!);
    }

    IEnumerator<Wait> GiveUpUnlessPlaying()
    {
        yield return Wait.RealSeconds(SecondsToBegin);
        if (!canvasWebView.Visible)
            InHouseAd.End(InHouseAd.InHouseAdStatus.NoAd);
    }

    IEnumerator<Wait> UpdateCircularProgress()
    {
        var start = Time.Real;
        for (var remaining = duration; remaining >= 1;)
        {
            remaining = Math.Max(0, duration - (int)(Time.Real - start));
            (Text.Text, circularProgress.Fill) = ($"{remaining}", 1 - (float)remaining / Math.Max(1, duration));
            yield return Wait.RealSeconds(1);
        }

        (Text.Text, circularProgress.Fill, canBeClose) = ("X", 1, true);
    }
}
