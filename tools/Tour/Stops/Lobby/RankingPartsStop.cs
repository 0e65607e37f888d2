/*
 * Spawns four prefabs beside one dimmed layer, gives them sample data or starts their motion by
 * hand, and shoots the same scene three times while the movement runs out.
 */
namespace Tour;

/// <summary>Parts that layouts of rankings may ask for and none does yet: the growing track, a settling row, a figure.</summary>
sealed class RankingPartsStop : LobbyStop
{
    /// <summary>
    /// Fifteen battles are set before the lobby is entered, and the figure spawned below shows the
    /// same number.
    /// </summary>
    protected override void Enter() => play.EnterLobbyAs(player => player.RunningRanking()!.Info.BattleCnt = 15);

    protected override void Visit()
    {
        // The parts hang from the dim's parent, which makes them its siblings and not its
        // children.
        var parts = Stage.Dim().Parent;
        var track = Node.Spawn("Prefabs/UI/Lobby/Rankings/Season/RankingRewardProgressController", parts);
        track.Position = new Vector3(0, 120, 0);
        var row = Node.Spawn("Prefabs/UI/Lobby/Rankings/Mini/MiniRankingElement", parts);
        row.Get<MiniRankingElement>()!.Set(ModelCenter.League.rankingTwoInfoList[0].At(1));
        var figure = Node.Spawn("Prefabs/UI/Lobby/Profile/OptionPlayerInfoElement", parts);
        figure.Position = new Vector3(0, -120, 0);
        figure.Get<OptionPlayerInfoElement>()!.Set(GameTextManager.GetText(GameTextTag.profile_battles), "15");
        var season = Node.Spawn("Prefabs/UI/Lobby/Rankings/Season/RankingTwoPlayRewardProgressController", parts);
        season.Position = new Vector3(0, 240, 0);
        season.Get<RankingTwoPlayRewardProgressController>()!.PlayProgress();
        play.Seconds(0.2);
        row.Get<MiniRankingElement>()!.PlayPositionTween(isUp: true);
        // Counted from the row's start, the pauses add up to 0.05, 0.55 and 1.55 seconds.
        play.Seconds(0.05);
        stage.Shoot("under-way");
        play.Seconds(0.5);
        stage.Shoot("arrives");
        play.Seconds(1);
        stage.Shoot("at-rest");
    }
}
