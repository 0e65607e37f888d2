namespace Client.Tests;

/// <summary>A player who taps whatever there is, page after page.</summary>
public sealed class LobbyWalkTests : LobbyTest
{
    const int PagesOfAWalk = 4;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARandomWalkNeverLeavesADeadScreen(bool isRich)
    {
        if (isRich)
            _ = new LobbyVisits(Play);
        else
            EnterLobbyWithPages(LobbyTarget.Skin);

        HashSet<LobbyTarget> seen = [];
        Walk(steps: 3000, LeavesTheLobby, () => seen.Add(Lobby.ShownBattleReady != null ? LobbyTarget.BattleReady : Lobby.CurrentPage));

        // Which pages lie on the way changes with every new button, but it must have got about.
        Assert.True(seen.Count >= PagesOfAWalk, $"The walk only saw {string.Join(", ", seen)}.");
    }

    [Theory]
    [InlineData(LobbyTarget.PartyRoom)]
    [InlineData(LobbyTarget.TogetherPlay)]
    [InlineData(LobbyTarget.Arena)]
    public void ARandomWalkThroughARoomNeverLeavesADeadScreen(LobbyTarget room)
    {
        _ = new LobbyVisits(Play);
        var (match, steps) = (BattleMatchManager.Instance, 0);
        Walk(steps: 800, button => LeavesTheLobby(button) || StartsASearch(button), () =>
        {
            switch (room, Lobby.CurrentFrameWindow)
            {
                case var _ when DialogManager.IsShowIndicator || DialogManager.Instance.IsShowPopup:
                    break;
                case (LobbyTarget.PartyRoom, not PartyRoomWindow):
                    match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
                    break;
                case (LobbyTarget.Arena, not ArenaWindow):
                    match.CreateArenaRoomConnect(isSingle: true, 0);
                    break;
                case (LobbyTarget.TogetherPlay, not BattleRoomWindow):
                    Lobby.Go(LobbyTarget.BattleRoom, _ => { });
                    break;
                case (LobbyTarget.TogetherPlay, BattleRoomWindow { ShownFriendRoom: null }):
                    match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple, isTeam: false);
                    break;
                default:
                    steps++;
                    break;
            }
        });
        Assert.True(steps > 100, $"The walk was in its room for only {steps} steps.");

        static bool StartsASearch(Button button) => button.Node.Name is "usable" or "readyButton" or "matchButton" or "playButton";
    }

    /// <summary>By buttons, Escape and the edge of the screen.</summary>
    void Walk(int steps, Predicate<Button> isBarred, Action look)
    {
        var random = new Random(11);
        for (var step = 1; step <= steps; step++)
        {
            var buttons = ButtonsInReach().FindAll(button => !isBarred(button));
            var choice = random.Next(buttons.Count + 2);
            if (choice < buttons.Count)
                Hand.Tap(buttons[choice]);
            else if (choice == buttons.Count)
                Inject.Tap(Key.Escape);
            else
                Hand.TapAt(new Vector2(-630, 0));

            // Every third step follows at once, so that it may fall into a running request.
            Play.Seconds(step % 3 == 0 ? 0 : random.NextDouble() * 0.3);
            look();

            // The store's sheet waits for the player above a busy screen.
            if (step % 25 == 0)
                Play.Until(() => ButtonsInReach().Count > 0, 10);
        }
    }

    /// <summary>
    /// The Yes to the practice ground, to another hero or to the end of the game. A queue is left again before it finds a match.
    /// </summary>
    static bool LeavesTheLobby(Button button)
    {
        if (button.Node.Up<CommonPopup>() is not { } question || button != question._yesButton)
            return false;

        GameTextTag[] exits =
        [
            GameTextTag.dictionary_practice, GameTextTag.tutorial_replay_confirm, GameTextTag.close_game_1,
            GameTextTag.shop_changesex_popup_text1,
        ];
        var text = question._desc.Text;
        return text.Contains("Start the mission", StringComparison.Ordinal)
            || Array.Exists(exits, exit => text.StartsWith(GameTextManager.GetText(exit), StringComparison.Ordinal));
    }
}
