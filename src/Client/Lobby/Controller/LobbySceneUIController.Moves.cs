// The change from one page to the next. What camera, hero and backdrop do is up to the two pages; here stands what all share.
public sealed partial class LobbySceneUIController
{
    LobbyPage? CurrentLobbyPage => CurrentFrameWindow as LobbyPage;

    // The ways of these four pages have names of their own.
    public IEnumerator<Wait> EnterDictionary(bool isStartWindow = false) => EnterStage(LobbyTarget.Dictionary, isStartWindow);

    /// <summary>
    /// The way out is played towards the home page, whichever page comes next.
    /// </summary>
    public IEnumerator<Wait> ExitDictionary() => WayOut(LobbyTarget.Dictionary);

    public IEnumerator<Wait> EnterSkin(bool isStartWindow = false) => EnterStage(LobbyTarget.Skin, isStartWindow);

    public IEnumerator<Wait> ExitSkin() => WayOut(LobbyTarget.Skin);

    public IEnumerator<Wait> EnterPartyRoom() => WayIn(LobbyTarget.PartyRoom);

    public IEnumerator<Wait> ExitPartyRoom() => WayOut(LobbyTarget.PartyRoom);

    public IEnumerator<Wait> EnterArenaRoom() => WayIn(LobbyTarget.Arena);

    public IEnumerator<Wait> ExitArenaRoom() => WayOut(LobbyTarget.Arena);

    protected override void PrepareSwitch() => acceleratorTeamRoom?.Hide();

    /// <summary>
    /// Wallet and bar requests of the old page are dropped first, so that those of the next page
    /// start from empty stacks. A target that is no lobby page gets no way out, only the shared
    /// steps.
    /// </summary>
    protected override IEnumerator<Wait> ExitWindowAnimation(FrameWindow target)
    {
        ResetHud();
        commonWindow.HideUI();
        CheckSoundRatio(target);
        if (CurrentLobbyPage is { } leaving && target is LobbyPage next)
            yield return Wait.For(leaving.WayOut(next));
    }

    protected override IEnumerator<Wait> EnterWindowAnimation(FrameWindow? previousWindow)
    {
        // Stands before the early exit, so the history also learns of pages that are no lobby
        // pages; those get no backdrop change, way in or fade here.
        UpdateHistory(previousWindow);
        if (CurrentLobbyPage is not { } page)
            yield break;

        if (page.Backdrop != LobbyBackdrop.AsBefore)
            SwitchingBackground(page);

        // The previous page is null for the way in when there was none or it was of another kind.
        // The fade starts only after the way in has run to its end.
        yield return Wait.For(page.WayIn(previousWindow as LobbyPage));
        yield return Wait.For(FadeOut(page.FadeSeconds));
    }

    IEnumerator<Wait> EnterStage(LobbyTarget page, bool isStartWindow) =>
        Links.Get<DressingRoomPage>(page, pages)!.EnterStage(isStartWindow);

    /// <summary>
    /// The page that is current at the call is handed over as the one the player comes from.
    /// </summary>
    IEnumerator<Wait> WayIn(LobbyTarget page) => Links.Get<LobbyPage>(page, pages)!.WayIn(CurrentLobbyPage);

    IEnumerator<Wait> WayOut(LobbyTarget page) => Links.Get<LobbyPage>(page, pages)!.WayOut(homeWindow);
}
