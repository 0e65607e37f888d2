/*
 * Keeps achievements and scores on the device through PlayerRecords, one record for each identity.
 * Writes go through Change, which alters and saves the signed-in player's record and then posts
 * the answer; reads fetch the record anew through PlayerRecords.Of. The two Show methods for
 * achievements and leaderboards turn records into lines for a new RecordsSheet. With nobody signed
 * in, writes change nothing but still answer, and no screen opens.
 */
using System.Globalization;
using Brimzel.Design;

namespace Tolvan;

/// <summary>
/// Stands in for the game service. Its achievements are the quest steps that name one, and its leaderboards rank this device's
/// identities against each other.
/// </summary>
sealed class LocalGameService : IGameService
{
    const string NoAchievement = "none";
    const string BoardPicture = "Nav_Ranking";

    /// <summary>Stands between the sprite and the side in pixels in a picture's address.</summary>
    const char SideMark = '@';

    readonly LocalSignInService identities = LocalSignInService.Google;

    static IEnumerable<Quest> Achievements =>
        QuestData.Instance.GetValidData().Where(quest => quest.GooglePlayAchievementId is not ("" or NoAchievement));

    /// <summary>
    /// Increment cuts the huge step count down to what is left. With a goal of 100 and 40 reached,
    /// it adds 60.
    /// </summary>
    public void Unlock(string achievementId, Action answered) => Increment(achievementId, int.MaxValue, answered);

    public void Increment(string achievementId, int steps, Action answered) => Change(answered, records =>
    {
        // An unknown id changes no steps, yet answered is still called.
        if (Achievements.FirstOrDefault(quest => quest.GooglePlayAchievementId == achievementId) is not { } achievement)
            return;

        var reached = records.Steps.GetValueOrDefault(achievementId);
        // The cap comes before the addition, so int.MaxValue cannot overflow the sum. With a goal
        // of 10, 7 reached and 5 steps, it adds 3.
        records.Steps[achievementId] = reached + Math.Min(steps, achievement.QuestGoal - reached);
    });

    public void LoadAchievements(Action<IReadOnlyDictionary<string, int>?> answered) => Dispatcher.Post(() =>
        answered(identities.SignedIn is { } player ? StepsOf(player) : null));

    public void ShowAchievements()
    {
        if (identities.SignedIn is not { } player)
            return;

        var steps = StepsOf(player);
        // StepsOf has an entry for each achievement, even one without progress, so this lookup
        // finds its key.
        var lines = Achievements.Select(quest => LineOf(quest, steps[quest.GooglePlayAchievementId]));
        // True sorts above false, so unlocked achievements come first. The sort is stable and
        // keeps the quests' order within both groups.
        Show(GameTextManager.GetText(GameTextTag.records_achievements), lines.OrderByDescending(line => line.IsMarked));
    }

    /// <summary>
    /// The fallback of long.MinValue lets a first score below zero be stored; with 0 instead, a
    /// first score of -5 would be lost.
    /// </summary>
    public void SubmitScore(string leaderboardId, long score, Action answered) => Change(answered, records =>
        records.Scores[leaderboardId] = Math.Max(score, records.Scores.GetValueOrDefault(leaderboardId, long.MinValue)));

    public void ShowLeaderboards(string? leaderboardId)
    {
        if (identities.SignedIn is not { } player)
            return;

        if (leaderboardId != null)
        {
            Show(leaderboardId, Ranking(leaderboardId, player));
            return;
        }

        // The boards come from the player's own scores, so First finds a marked line as long as
        // identities.Profiles holds the signed-in player. The line keeps its place and score.
        Show(GameTextManager.GetText(GameTextTag.records_scores), PlayerRecords.Of(player).Scores.Keys.Select(board =>
            Ranking(board, player).First(line => line.IsMarked) with { Picture = BoardPicture, Caption = board }));
    }

    public void LoadCurrentPlayer(Action<bool, GameServicePlayer?> answered) => Dispatcher.Post(() =>
    {
        if (identities.SignedIn is not { } player)
        {
            answered(false, null);
            return;
        }

        // A portrait named Face gives Face@128 and Face@512, which LoadPicture takes apart again.
        // A sprite name must not contain the mark itself, or the address splits into three parts
        // and gives no picture.
        var (icon, hiRes) = (Picture(GameServiceSocial.NormalPhoto), Picture(GameServiceSocial.HiResPhoto));
        answered(true, new(player.UserId, player.Name, icon, hiRes));

        string Picture(int side) => $"{player.Portrait}{SideMark}{side}";
    });

    public void LoadPicture(string address, Action<Texture?> answered) => Dispatcher.Post(() => answered(
        address.Split(SideMark) is [var sprite, var side] && int.TryParse(side, CultureInfo.InvariantCulture, out var pixels)
            ? SpriteAtlas.ToTexture(sprite, pixels)
            : null));

    static Dictionary<string, int> StepsOf(LocalProfile player)
    {
        // Achievements without stored steps count as 0. ToDictionary throws on a repeated key, so
        // an achievement id may belong to one valid quest only.
        var reached = PlayerRecords.Of(player).Steps;
        return Achievements.Select(quest => quest.GooglePlayAchievementId).ToDictionary(id => id, reached.GetValueOrDefault);
    }

    /// <summary>An achievement whose id is the key of a text has a name of its own.</summary>
    static RecordsSheet.Line LineOf(Quest quest, int steps) => new(
        quest.ResourceName,
        Enum.TryParse(quest.GooglePlayAchievementId, out GameTextTag name)
            ? GameTextManager.GetText(name)
            : GameTextManager.GetText(quest.NameKey, quest.QuestStep),
        GameTextManager.GetText(quest.ExplanationKey, quest.QuestGoal),
        steps >= quest.QuestGoal ? GameTextManager.GetText(GameTextTag.records_unlocked) : $"{steps:N0} / {quest.QuestGoal:N0}",
        IsMarked: steps >= quest.QuestGoal);

    static void Show(string title, IEnumerable<RecordsSheet.Line> lines) => Node.Spawn<RecordsSheet>().Show(title, [.. lines]);

    /// <summary>
    /// Equal scores get different places, in the order of the profiles: 50, 50 and 30 are placed 1,
    /// 2 and 3.
    /// </summary>
    IEnumerable<RecordsSheet.Line> Ranking(string board, LocalProfile player) => identities.Profiles
        .Select(each => (Player: each, PlayerRecords.Of(each).Scores))
        .Where(each => each.Scores.ContainsKey(board))
        .OrderByDescending(each => each.Scores[board])
        .Select((each, index) => new RecordsSheet.Line(
            each.Player.Portrait,
            each.Player.Name,
            GameTextManager.GetText(GameTextTag.records_place, index + 1),
            $"{each.Scores[board]:N0}",
            IsMarked: each.Player.UserId == player.UserId));

    void Change(Action answered, Action<PlayerRecords> change)
    {
        if (identities.SignedIn is { } player)
            PlayerRecords.Change(player, change);

        Dispatcher.Post(answered);
    }
}
