namespace Client.Tests;

/// <summary>The base of tests that play in the real lobby, where bare pages can stand in for any that it has no row for.</summary>
public abstract class LobbyTest : WholeGameTest
{
    const string BarePage = """
        StagePage : PageFrame wallet=Gem menu=Battle
          node stageSet
            node camPosition 3,1,-4
            node characterPosition 3,0,0
          widget lobbyHeroTouchContoller 400x400 off +LobbyHeroTouchContoller
        """;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    protected static PlayerModel Player => ModelCenter.Player;

    protected static void AddBarePages(params LobbyTarget[] pages)
    {
        foreach (var page in pages)
            Lobby.Links.Rows[page] = new("Prefabs/BarePage");
    }

    protected void EnterLobbyWithPages(params LobbyTarget[] pages)
    {
        MountContent(("Prefabs/BarePage.prefab", BarePage));
        Play.EnterLobby();
        AddBarePages(pages);
    }

    protected void AssertArrivesAt(LobbyTarget page)
    {
        Play.Seconds(0.1);
        Play.Until(() => !DialogManager.IsShowIndicator);
        Assert.Equal(page, Lobby.CurrentPage);
    }
}
