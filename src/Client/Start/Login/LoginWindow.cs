using Tolvan;
using static Tolvan.Account;

/// <summary>The title screen: the logo, the sign-in buttons, and the popups that come before the game.</summary>
public sealed class LoginWindow : FrameWindow
{
    const string ButtonTappedCounter = "adjust_5";
    const string TrackingGuide = "Prefabs/UI/Login/ATTGuidePopup";
    const float SecondsToLeave = 1;

    public Node loginButtonsUI = null!;
    public Table buttonTable = null!;
    public Node tapToLogin = null!;
    public EULAPopup EULAPopup = null!;
    public ServerCheckPopup serverCheckPopup = null!;
    public RefundedItemsPopup refundedItemsPopup = null!;
    public ParentalConsentEmailPopup parentalConsentEmailPopup = null!;
    public ParentalConsentVerifyPopup parentalConsentVerifyPopup = null!;
    public Label version = null!;
    public Node? fx_TapToLogin_Idle;
    public Node? fx_TapToLogin_Enter;
    public Sprite bi = null!;
    public Node heading = null!;
    public Node childrenPopupParent = null!;

    /// <summary>Shown while the title has nothing else to show, so that no wait goes unexplained.</summary>
    public Node connecting = null!;

    ATTGuidePopup? attGuidePopup;
    bool isLeaving;

    /// <summary>Whether the back key offers to quit; not before the player has something to press.</summary>
    public bool IsCanBackPress { get; set; }

    static SoundManager Sounds => SoundManager.Instance;

    /// <summary>Asks whether the player really wants to leave the game.</summary>
    public static void OfferToQuit() => Popups.Confirm(GameTextTag.close_game_1, Device.Current.Quit);

    public void OnLoginUIBtnClick(Button button)
    {
        WebManager.Instance.RequestKeyCount(ButtonTappedCounter);
        switch (button.Node.Name)
        {
            case "Guest" when GameServiceAccountType != TolvanAccountType.Guest
                || (!Option.Instance.IsNew && IsAccountCreationRequired()):
                Popups.Inform(GameTextTag.error_guest_login_overlap);
                break;

            case "Guest":
                Login(TolvanAccountType.Guest);
                break;

            case "Google":
                Login(TolvanAccountType.GooglePlayGameService);
                break;

            case "Facebook" when IsLoggedInFacebook():
                LogoutFacebook();
                break;

            case "Facebook":
                Login(TolvanAccountType.Facebook);
                break;
        }
    }

    public void OnClickTapToLogin()
    {
        tapToLogin.Active = false;
        Run(TapToLoginProc(), nameof(TapToLoginProc));
    }

    public void OpenEULADialog(
        string[] titles, string[] contents, bool[] isChecked, bool checkAge, int ageYears, EULA.OnConfirmEULA onConfirm)
    {
        EULAPopup.SetData(titles, contents, isChecked, checkAge, ageYears, OpenEULADetailDialog, onConfirm);
        EULAPopup.Open(null, this);
    }

    /// <param name="content">The address of the term's page.</param>
    public void OpenEULADetailDialog(string title, string content) => DialogManager.Instance.ShowWebViewPopup(title, content);

    /// <summary>Asks for a parent's e-mail address; nobody is called when the player cancels.</summary>
    public void AskForParentsAddress(int age, Action<string> entered)
    {
        parentalConsentEmailPopup.Set(age, (isCancel, email) =>
        {
            if (!isCancel)
                entered(email!);
        });
        parentalConsentEmailPopup.Open(null, this);
    }

    public void OpenServerCheckPopup(string time, string contents, Action onRetry, bool isOkEnable)
    {
        if (serverCheckPopup.Node.Active)
            return;

        serverCheckPopup.SetData(time, contents, onRetry);
        serverCheckPopup.okButton.Active = true;
        serverCheckPopup.Open(null, this);
    }

    public void OpenRepurchasePopup(bool bGetLocalIfExists, List<RefundedItemInfo>? refundedItems)
    {
        if (refundedItemsPopup.Node.Active)
            return;

        refundedItemsPopup.SetData(bGetLocalIfExists, refundedItems);
        refundedItemsPopup.Open(null, this);
    }

    public void ShowATTGuidePopup()
    {
        attGuidePopup ??= Prefab.Find(TrackingGuide)?.Spawn(childrenPopupParent, active: false).Get<ATTGuidePopup>();
        attGuidePopup?.Open(null, this, isAlreadyOpenReady: true);
    }

    public void HideATTGuidePopup()
    {
        attGuidePopup?.CloseAtOnce();
        attGuidePopup?.Node.Destroy();
        attGuidePopup = null;
    }

    public override bool BackPress()
    {
        // The popups over the title get the key even while there is nothing to quit yet.
        if (base.BackPress() && IsCanBackPress)
            OfferToQuit();

        return false;
    }

    protected override void OnCreate()
    {
        version.Text = $"V {GameIdentity.Version}";
        bi.SpriteName = Option.Instance.Language switch
        {
            SystemLanguage.ChineseSimplified => "BI_ChineseSimplified",
            SystemLanguage.ChineseTraditional => "BI_ChineseTraditional",
            _ => "BI",
        };
    }

    protected override void OnStart()
    {
        LoginManager.Instance.ReadyForLogin();

        // At the first start the table of sounds is not loaded yet.
        if (Sounds.Play(eSound.BGM_Title) == null)
            Sounds.Play(eSoundType.BGM, eSound.BGM_Title, "SFX_Title_03", loop: true);
    }

    protected override void LateFrame()
    {
        // Behind a large dialog only scraps of the logo would show.
        heading.Active = childrenWindows.Count == 0 && !DialogManager.Instance.IsShowPopup && !PlatformSheet.IsAnyShown;
        connecting.Active = heading.Active && !(isLeaving || loginButtonsUI.Active || tapToLogin.Active);
    }

    void Login(TolvanAccountType kind)
    {
        // They come back when the sign-in fails.
        loginButtonsUI.Active = false;
        LoginManager.Instance.Login((int)kind);
    }

    IEnumerator<Wait> TapToLoginProc()
    {
        isLeaving = true;
        fx_TapToLogin_Idle?.Active = false;
        fx_TapToLogin_Enter?.Active = true;
        if (Sounds.Play(eSound.UI_Title_btn) == null)
            Sounds.Play(eSoundType.UI, eSound.UI_Title_btn, "Btn_Title");

        loginButtonsUI.Active = false;
        yield return Wait.Seconds(SecondsToLeave);
        LoginManager.Instance.StartGame();
    }
}
