/// <summary>The title scene: it makes the game manager at the first visit, and shows the login window.</summary>
public sealed class LoginSceneUIController : UIController
{
    public Prefab gameManager = null!;
    public LoginWindow loginWindow = null!;
    public VideoController? videoController;

    /// <summary>Null outside the title scene.</summary>
    public static LoginSceneUIController? Instance { get; private set; }

    /// <summary>Lets the player choose how to sign in.</summary>
    public void OpenLogin()
    {
        loginWindow.IsCanBackPress = true;
        loginWindow.loginButtonsUI.Active = true;
        loginWindow.buttonTable.Reposition();
    }

    public void OpenTapToLogin()
    {
        loginWindow.IsCanBackPress = true;
        loginWindow.loginButtonsUI.Active = false;
        loginWindow.tapToLogin.Active = true;
        loginWindow.fx_TapToLogin_Idle?.Active = true;
    }

    public void PlayLoginVideo(Action onFinished)
    {
        // Without a video the caller is still told that it finished, since a chain step waits for
        // that call.
        if (videoController is not { } film)
        {
            onFinished();
            return;
        }

        film.Node.Active = true;
        film.PlayLoginVideo(() =>
        {
            // The film stays visible until onFinished returns, so whatever that call shows is in
            // place before the film goes.
            onFinished();
            film.Node.Active = false;
        });
    }

    /// <summary>
    /// The window is asked only if the base class lets the key through.
    /// </summary>
    public override bool OnBackPressed() => base.OnBackPressed() && loginWindow.BackPress();

    protected override void OnCreate()
    {
        // Set before the spawn and the base call, so that code they run can already find this
        // scene.
        Instance = this;
        if (!GameManager.IsLive())
            gameManager.Spawn();

        base.OnCreate();
    }

    protected override void OnStart() => Switch(loginWindow, isPlayAnimation: false);

    protected override void OnDestroy()
    {
        // If another controller has already taken over Instance, destroying this one must not
        // clear it.
        if (Instance == this)
            Instance = null;
    }
}
