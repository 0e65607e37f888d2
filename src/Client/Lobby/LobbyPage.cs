namespace Client;

/// <summary>A page of the lobby. It says itself what is its own: menu, wallet and backdrop, and how it comes and goes.</summary>
/// <remarks>
/// Unless it overrides anything, the screen fades to dark, the page comes, and the dark lifts again. One that shows the
/// hero in a place of its own derives from <see cref="StagePage"/>.
/// </remarks>
public class LobbyPage : FrameWindow
{
    protected const float TravelSeconds = 0.6f;

    /// <summary>The menu whose denial keeps the page shut.</summary>
    public eLobbyMenu menu;
    public WalletEntries wallet;

    public virtual LobbyBackdrop Backdrop => LobbyBackdrop.None;

    /// <summary>How long the dark takes to lift, if the page before this one left the screen dark.</summary>
    public virtual float FadeSeconds => LobbySceneUIController.FadeSeconds;

    /// <summary>Whether wallet and buttons slide in above the page.</summary>
    public virtual bool HasTopBar => true;

    /// <summary>Whether the top bar has the arrow that leads to the page before.</summary>
    public virtual bool HasWayBack => true;

    /// <summary>Whether the top bar has the menu that sorts equipment.</summary>
    public virtual bool HasSortMenu => false;

    /// <summary>Plays in place of the lobby's music while the page is shown and the shop with its own is not.</summary>
    protected virtual eSound? Music => null;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    private protected override bool IsAdmitted => LobbySceneUIController.Admits(menu);

    /// <summary>The button with the house was tapped, on the page or in the top bar.</summary>
    public virtual void OnClickHomeButton()
    {
        Lobby.homeWindow.isMenuUIOpen = false;
        Lobby.GoHomewWindow();
    }

    /// <summary>Called before the page is prepared, when the lobby opens on it again after a battle.</summary>
    public virtual void PrepareReturn()
    {
    }

    /// <summary>What camera and hero do once the page is shown, before the dark lifts.</summary>
    public virtual IEnumerator<Wait> WayIn(LobbyPage? previous)
    {
        yield return Wait.Seconds(TravelSeconds);
    }

    /// <summary>What camera and hero do while the page is still shown.</summary>
    public virtual IEnumerator<Wait> WayOut(LobbyPage next) => FadeUnlessTravelling(next);

    /// <summary>How the camera comes from here to the home page, which is shown already.</summary>
    public virtual IEnumerator<Wait> WayHome()
    {
        Lobby.SetMainCameraPosition(Lobby.mainLobbyCamPosition);
        yield break;
    }

    /// <summary>Leaves the screen dark, unless the camera travels through the hall to or from the home page.</summary>
    protected IEnumerator<Wait> FadeUnlessTravelling(LobbyPage next)
    {
        var isInHall = Backdrop == LobbyBackdrop.Hall && next.Backdrop == LobbyBackdrop.Hall;
        if (!isInHall || (this is not HomeWindow && next is not HomeWindow))
            yield return Wait.For(Lobby.FadeIn());
    }

    /// <summary>For the end of a way out: the camera stands at the home pose again, and the dark begins to lift.</summary>
    protected static IEnumerator<Wait> ReturnCamera(float fadeSeconds)
    {
        Lobby.SetMainCameraPosition(Lobby.mainLobbyCamPosition);
        yield return Wait.Frame;

        DialogManager.Instance.FadeOut(fadeSeconds);
    }

    private protected override void Enter()
    {
        if (wallet != WalletEntries.None)
            Lobby.SetWalletUI(this, wallet);

        if (Music is { } music)
        {
            PlayMusic(music);
            Listen(PopupWindow.ClosedOverPage, () =>
            {
                if (Lobby.ShownShop == null)
                    PlayMusic(music);
            });
            WhenHidden(() => PlayMusic(eSound.BGM6));
        }

        base.Enter();

        static void PlayMusic(eSound music) => SoundManager.Instance.Play(music, loop: true);
    }
}
