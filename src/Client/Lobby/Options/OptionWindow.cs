/// <summary>The player's own pages under four main tabs: profile, appearance, guide and options. Each has a bar of sub-tabs.</summary>
public sealed class OptionWindow : LobbyPopup
{
    public UITabController mainTabController = null!;
    public UITabController profileSubTabController = null!;
    public UITabController iconSubTabController = null!;
    public UITabController guideTabController = null!;
    public UITabController optionSubTabController = null!;
    public OptionNicknameChangePopup optionNicknameChangePopup = null!;

    /// <summary>The main tabs, by which callers say where the window opens.</summary>
    public enum eMainTab_Lobby
    {
        Profile,
        Icon,
        Guide,
        Option,
    }

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        mainTabController.OnChange += SetSubTab;
        mainTabController.SetStartTabIndex(args is [eMainTab_Lobby start, ..] ? (int)start : 0);
        onFinished?.Invoke(true);
    }

    public void SetTab(eMainTab_Lobby mainTab) => mainTabController.SetTab((int)mainTab);

    public void GotoIconTab()
    {
        if (IsShown)
            SetTab(eMainTab_Lobby.Icon);
    }

    public void OnClickNicknameChangeButton()
    {
        if (ModelCenter.Battle.RequireNoRoom())
            optionNicknameChangePopup.Open(null, this);
    }

    /// <summary>A main tab always begins at its first page.</summary>
    void SetSubTab(int mainTabIndex, bool notify)
    {
        foreach (var tabs in (UITabController[])
            [profileSubTabController, iconSubTabController, optionSubTabController, guideTabController])
        {
            if (tabs.Node.Active)
                tabs.SetTab(0);
        }
    }
}
