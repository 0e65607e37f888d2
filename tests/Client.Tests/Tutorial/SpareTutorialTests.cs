/*
 * Starts by hand, in a real lobby, the lesson popup, the hero preview and two tours, and checks
 * that each still works. The popup and the preview are built under the lobby's node and driven
 * directly. The tours are first marked as not done, then started through the home window and
 * followed by a Newcomer until no tutorial runs.
 */
namespace Client.Tests;

/// <summary>What lies ready for other tutorials, and what the game starts at no time by itself.</summary>
public sealed class SpareTutorialTests : LobbyTest
{
    [Fact]
    public void TheRowOfLessonsTellsWhichButtonWasPressed()
    {
        Play.EnterLobby();
        var popup = Node.Spawn<MainTutorialPopup>(Lobby.Node);
        List<int> pressed = [];
        popup.onClick = pressed.Add;
        popup.Open(null, Lobby.homeWindow);
        Play.Seconds(0.5);

        Play.Tap(popup.stepButtons[2].Node);

        Assert.Equal([2], pressed);
    }

    [Fact]
    public void AHeroCanBePreviewedInEitherSexAndInOtherEquipment()
    {
        Play.EnterLobby();
        var creation = new Node("creation", Lobby.Node).Add(new CreateHeroController { heroParent = new Node("place", Lobby.Node) });
        creation.CreateCharacter();
        var male = creation.GetCurrentHero()!;
        creation.SetSex(eSex.Female);
        var female = creation.GetCurrentHero()!;
        // Changing the sex keeps the first hero and only hides it, so both can be compared here.
        Assert.Equal((eSex.Male, eSex.Female, false, true), (male.Sex, female.Sex, male.Node.Shown, female.Node.Shown));

        creation.Equip(EquipmentData.Instance.GetData(10110)!);
        // This one item fills three slots, head, body and cape, with 20121, 20122 and 20123, while
        // the gear put on before it stays.
        creation.Equip(EquipmentData.Instance.GetData(20121)!);
        var worn = female.HeroInfo;
        Assert.Equal((10110, 20121, 20122, 20123), (worn.GearDataInfo!.Id, worn.Head!.Id, worn.Body!.Id, worn.Cape!.Id));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheToursThatNothingStartsLeadToTheirPages(bool isBattle)
    {
        Play.EnterLobby();
        var factors = FactorREFData.Instance.data;
        var tour = isBattle ? factors.EventTutorialBattle : factors.EventTutorialProfile;
        // Tour n is bit n - 1 of the mask, so tour 3 would clear the value 4. A bit that is still
        // set would count the tour as done.
        Player.PlayerInfo.TutorialDone &= ~(1u << (tour - 1));
        if (isBattle)
            Lobby.homeWindow.FirstTutorialCheck(Assert.False);
        else
            Lobby.homeWindow.CheckProfileTutorial(Assert.False);

        new Newcomer(Play).FollowUntil(() => !GameManager.Instance.isTutorial);

        Assert.True(Player.CheckTutorial(tour));
        if (isBattle)
            Play.Until(() => Lobby.ShownBattleReady != null);
        else
            Assert.True(Lobby.CurrentFrameWindow is ProfileWindow || Playthrough.IsPopupOpen);
    }
}
