using System.Globalization;
using static Tolvan.Help;

namespace Tolvan;

// The buttons for support, screen, sound and the web.
public partial class SceneStoreController
{
    const string Nickname = "Nickname";
    const string AppVersion = "AppVersion";
    const string VideoEnded = "state:0";

    static readonly string[] WebViewButtons =
    [
        "ButtonHelp", "ButtonTOS", "ButtonPP", "ButtonCafe", "ButtonMailTo", "ButtonRedeem", "ButtonRewardAd", "ButtonAP",
        "ButtonReadContacts", "ButtonNotice", "ButtonSetResolution", "ButtonDynamicLink", "ButtonReinitIAP", "ButtonYoutube",
        "ButtonCrash", "ButtonDeleteAccount", "ButtonSavePicture", "ButtonVPN",
    ];

    public TextBox inputField = null!;
    public Label NetworkInfo = null!;
    public Speaker ButtonPlaySound = null!;

    /// <summary>Where the videos are shown.</summary>
    public Widget videoArea = null!;

    HtmlPanel? video;

    static string Site => SampleSettings.SupportSite;

    HelpForm Form => new(UserId, Nickname, AppVersion);

    /// <summary>The page gets the words of a report instead of the report itself.</summary>
    public void OnButtonHelpClick() => OpenHelpBrowserDirect(
        HelpItem.ZendeskMain, Site, Form with { RestrictedUser = "ReportBody", ReportBody = "ReportBodyDetails" },
        zendeskDirectPageCode: "ReportUserId");

    public void OnButtonTOSClick() => OpenHelpBrowserDirect(HelpItem.ZendeskTermsOfService, Site, Form);

    public void OnButtonPPClick() => OpenHelpBrowserDirect(HelpItem.ZendeskPrivacyPolicy, Site, Form);

    public void OnButtonAPClick() => OpenHelpBrowserDirect(HelpItem.ZendeskAcquirePossibility, Site, Form);

    public void OnButtonReportUsers() => OpenHelpBrowserDirect(
        HelpItem.ZendeskRestrictedUserReport, Site,
        Form with { RestrictedUser = "ReportUserId", ReportBody = "ReportBody", ReportBodyDetails = "ReportBodyDetails" });

    public void OnButtonCafeClick() => OpenBrowserDirect(SampleSettings.FormAddress);

    public void OnButtonNoticeClick() => OpenBrowserDirect($"{Site}/cs/v2/test/ToS.html?random={AnyNumber()}");

    public void OnButtonOpenURL() => OpenBrowserDirect($"{Site}/Download/test.html?{AnyNumber()}");

    public void OnButtonMailTo() => SendSupportMail(UserId, "nickname", "appversion");

    public void OnButtonSavePicture() => Run(SavePicture());

    public void OnButtonVPNCheck()
    {
        SwitchScreenOrientation();
        NetworkInfo.Text = $"VPN = {Tolvan.NetworkInfo.IsActiveVPN()}";
    }

    /// <summary>Changes between the display's own size and half of it.</summary>
    public void OnButtonChangeResolution()
    {
        var (width, height) = ((int)Screen.NativeSize.X, (int)Screen.NativeSize.Y);
        if (Screen.Width == width)
            (width, height) = (width / 2, height / 2);

        Screen.SetSize(width, height);
        Screen.FullScreen = true;
    }

    public void OnButtonPlaySound() => ButtonPlaySound.Play(Assets.Load<Sound>("Sounds/Effect/Fx_UI/UI12")!);

    /// <summary>Shows that a fault in a handler is logged, and nothing else.</summary>
    public void OnButtonCrashClick() => throw new InvalidOperationException("test exception please ignore");

    /// <summary>One video follows the other.</summary>
    public void OnButtonYoutubeClick()
    {
        if (video != null)
            return;

        video = new Node("video", videoArea.Node).Add<HtmlPanel>();
        (video.Size, video.Stretch) = (videoArea.Size, Vector2.One);
        video.Loaded.Add(_ => video.Visible = true);
        video.Message.Add(message =>
        {
            if (message == VideoEnded)
                video.Load($"{VideoPage}{SampleSettings.Videos[Rand.Range(0, SampleSettings.Videos.Length)]}");
        });
        video.Load(VideoPage);
    }

    public void SetInteractableWebViewButton(bool isInteractable)
    {
        foreach (var name in WebViewButtons)
            canvas.Node.Search(name)!.Get<Button>()!.Usable = isInteractable;
    }

    /// <summary>Writes the text back only when it has lost something: that moves the caret and ends a composition.</summary>
    public void OnInputFieldChanged(string text)
    {
        if (EmojiFilter.Strip(text) is var kept && kept != text)
            inputField.SetText(kept, notify: false);
    }

    static string VideoPage => $"{Site}/youtubetest/youtube-test.html?";

    static string AnyNumber() => Rand.Value.ToString(CultureInfo.InvariantCulture);

    static IEnumerator<Wait> SavePicture()
    {
        yield return Wait.EndOfFrame;
        using var picture = Screen.Capture();
        if (picture != null)
            Gallery.CheckPermissionAndSaveImage(picture, SampleSettings.Album, "FileName", null);
    }

    /// <summary>A desktop is not turned: its window takes the other shape, for which it must leave the full screen.</summary>
    static void SwitchScreenOrientation()
    {
        Screen.FullScreen = false;
        Screen.SetSize(Screen.Height, Screen.Width);
    }
}
