/*
 * Checks the links that open the game, directly or deferred, and the device's language code,
 * gallery, picture cropping and pinch zoom. A recording device stands behind them: a test sets its
 * link, facts or permissions first, then calls the service and compares what was delivered or
 * saved.
 */
using System.Globalization;
using Tolvan;

namespace Client.Tests;

/// <summary>Links that open the game, and the small services of the device.</summary>
public sealed class LinkAndDeviceTests : WholeGameTest
{
    static RecordingDevice Recorded => (RecordingDevice)Device.Current;

    [Fact]
    public void TheCouponOfTheStartLinkArrivesAsMail()
    {
        // The link has to be set before the lobby is entered, because it is picked up on the way
        // there. Redeeming the same code again must then answer that this player has used it.
        Recorded.Link = "qzbrimzel://open?coupon_id=WELCOME";
        Play.EnterLobby().Until(() => ModelCenter.Player.MailInfos.Count > 0, seconds: 5);

        Coupon.RedeemResultCode? again = null;
        Coupon.RedeemCoupon("WELCOME", (result, _) => again = result);
        Play.Until(() => again != null);
        Assert.Equal(Coupon.RedeemResultCode.CouponUserUsed, again);
    }

    /// <summary>
    /// Empty pairs are skipped, blanks around a value are trimmed, and a later a replaces the
    /// earlier one without being unescaped. Both c, without an equals sign, and d, with two, get an
    /// empty value. The host must match to its end, so a longer one that only starts alike is
    /// refused.
    /// </summary>
    [Theory]
    [InlineData("qzbrimzel://x?a=1&&b= 2 &c&d=1=2&a=%33", "a:%33 b:2 c: d:")]
    [InlineData("https://link.brimzel.invalid/x?a=1", "a:1")]
    [InlineData("https://link.brimzel.invalid.example/x?a=1", null)]
    [InlineData("other://x?a=1", null)]
    public void OnlyTheGamesOwnLinksAreDelivered(string link, string? expected)
    {
        List<string> heard = [];
        Recorded.Link = link;
        URLScheme.Instance.OnOpenWithURLScheme += (_, query) =>
            heard.Add(string.Join(' ', query.Select(pair => $"{pair.Key}:{pair.Value}")));

        // The second call must find nothing left, as SingleOrDefault throws if the link was heard
        // twice.
        URLScheme.Instance.DeliverStartLink();
        URLScheme.Instance.DeliverStartLink();

        Assert.Equal(expected, heard.SingleOrDefault());
    }

    [Fact]
    public void ADeferredLinkWaitsForItsListenerUntilItIsCleared()
    {
        var links = DeferredDeepLinkManager.Instance;
        var wrapped = Uri.EscapeDataString(ProjectSettings.DeepLinkAddressPrefix + @"\\\room?gameroom_id=12");
        // The link comes before anybody listens, so it must be held and handed over when the
        // listener is added below. Its address is escaped and has stray backslashes before the
        // path.
        links.onDeepLinking(isFound: true, new Dictionary<string, object> { ["deep_link_sub9"] = wrapped });

        List<string> rooms = [];
        links.OnOpenWithDeepLink += (_, query) => rooms.Add(query["gameroom_id"]);
        links.ClearDeferredDeepLink();

        Assert.False(links.CheckDeferredDeepLink());
        Assert.Equal(["12"], rooms);
    }

    /// <summary>
    /// Only Chinese keeps its region, as the language alone would not tell the scripts apart. The
    /// empty name is the invariant culture, which counts as English.
    /// </summary>
    [Theory]
    [InlineData("zh-CN", 3, "zho-CN")]
    [InlineData("zh-TW", 2, "zh-TW")]
    [InlineData("fr-FR", 2, "fr")]
    [InlineData("", 3, "eng")]
    public void TheLanguageCodeTellsTheScriptsOfChineseApart(string culture, int length, string code)
    {
        Recorded.Facts = Recorded.Facts with { Language = CultureInfo.GetCultureInfo(culture) };

        Assert.Equal(code, LocaleLanguage.GetISO639Code(length));
    }

    /// <summary>
    /// The permission is refused in both cases: level 28 needs it and saves nothing, level 29 saves
    /// without it.
    /// </summary>
    [Theory]
    [InlineData(28, false)]
    [InlineData(29, true)]
    public void OnlyAnOldSystemCanRefuseToSaveAPicture(int level, bool isSaved)
    {
        (Recorded.Facts, Recorded.GrantsPermissions) = (Recorded.Facts with { ApiLevel = level }, false);
        List<bool> answers = [];
        Gallery.CheckPermissionAndSaveImage(Texture.White, "Album", "me", answers.Add);
        Frames(2);

        Assert.Equal([isSaved], answers);
        Assert.Equal(isSaved, Recorded.Gallery.Count > 0);
    }

    [Fact]
    public void APictureIsCroppedAndResampledFromTheLowerLeft()
    {
        // Each pixel's red value is its index, counted from the lower left: the rows are 0 1 2,
        // then 3 4 5, then 6 7 8.
        var image = new Texture(3, 3);
        for (var pixel = 0; pixel < 9; pixel++)
            image.SetPixel(pixel % 3, pixel / 3, Color.FromBytes(pixel, 0, 0));

        Assert.Equal([4, 5, 7, 8], Reds(CropScale.CropTexture(image, new(2, 2), CropOptions.TOP_RIGHT)));
        // The custom offset counts from the top: one column in and two rows down is the bottom
        // row, so pixel 1 is left.
        Assert.Equal([1], Reds(CropScale.CropTexture(image, new(1, 1), CropOptions.CUSTOM, 1, 2)));
        // A size wider than the picture gives the picture itself back, uncropped.
        Assert.Same(image, CropScale.CropTexture(image, new(4, 2)));
        Assert.Empty(Reds(CropScale.CropTexture(image, new(0, 2))));
        // Scaling changes the picture passed in, so it has to come last. Going from 3 to 2, the
        // places 0 and 1 read from 0 and 1, the whole part of 1.5.
        Assert.Same(image, CropScale.ScaleTexture(image, 2, 2));
        Assert.Equal([0, 1, 3, 4], Reds(image));

        static int[] Reds(Texture picture) => [.. picture.Pixels.Chunk(Texture.BytesPerPixel).Select(pixel => (int)pixel[0])];
    }

    [Fact]
    public void APinchScalesThePictureAndADragStopsAtTheFrame()
    {
        var picture = Prefab.Parse("""
            PinchZoomScroll : panel
              widget rectParent fill
                panel frame 200x200 clip
                  picture targetImage 100x100
              picture profileImage 400,0 64x64
            """).Spawn().Search("targetImage")!;

        // The fingers start 40 apart and end 80 apart, which doubles the scale.
        Hand.PressAt(new(-20, 0), finger: 1);
        Hand.PressAt(new(20, 0), finger: 2);
        Hand.MoveTo(new(60, 0), finger: 2);
        Frames();
        Assert.Equal(2, picture.Scale.X, 0.01);

        Hand.ReleaseAt(new(60, 0), finger: 2);
        Frames(2);
        // The remaining finger travels 620 to the right, but the picture has to stop at 200.
        Hand.MoveTo(new(600, 0), finger: 1);
        Frames();
        Assert.Equal(200, picture.Position.X, 0.01);
    }
}
