/*
 * Checks achievements, leaderboards, profiles and friends for players signed in to Google or
 * Facebook. SignIn answers the platform's own dialog to create a player, the service classes are
 * then called, and what they show is read back through Lines or through their callbacks. Players
 * made earlier in a test stay known to the platform, so the order of the sign-ins decides who
 * ranks on a board or appears as a friend. Callbacks come later than the call, so the tests let
 * frames pass or poll for them.
 */
using Tolvan;
using static Tolvan.GameServiceResult;

namespace Client.Tests;

/// <summary>Achievements, scores, profiles and friends over the stand-in platforms.</summary>
public sealed class GameServiceTests : GameTest
{
    public GameServiceTests()
    {
        Option.Instance.Apply(Option.eOptionType.Language);
        ThreadSafeDispatcher.Initialize();
    }

    [Fact]
    public void ABoardRanksTheBestScoresOfThoseWhoWereSignedIn()
    {
        var answers = 0;
        // Nobody is signed in yet, so the 500 must not reach the board. The four submissions bring
        // only three answers.
        GameServiceLeaderboards.SubmitScore("wins", 500, () => answers++);
        SignIn(SignInServices.Google, "Mira");
        GameServiceLeaderboards.SubmitScore("wins", 99.9, () => answers++);
        GameServiceLeaderboards.SubmitScore("wins", 5, () => answers++);
        SignIn(SignInServices.Google, "Odo");
        GameServiceLeaderboards.SubmitScore("wins", 120, () => answers++);
        GameServiceLeaderboards.ShowLeaderboardUI("wins");
        Frames(3);

        Assert.Equal(3, answers);
        // Mira keeps her best score, as the later 5 does not replace it, and 99.9 is cut to 99 and
        // not rounded up.
        Assert.Equal([("Odo", "120"), ("Mira", "99")], Lines());
    }

    [Fact]
    public void AnAchievementOnlyGoesForwardAndAnUnknownOneIsAnsweredAllTheSame()
    {
        // The achievements come from the quest data, so the design data has to be loaded before
        // the ids are read.
        DesignDataManager.LoadAtOnce();
        var quests = QuestData.Instance.GetValidData().FindAll(quest => quest.GooglePlayAchievementId != "none");
        var (first, second) = (quests[0].GooglePlayAchievementId, quests[1].GooglePlayAchievementId);
        SignIn(SignInServices.Google, "Mira");

        // The step 6 after 7 must not take the progress back, and the unknown id must still call
        // its callback, or a waiting caller would hang.
        foreach (var (id, step) in new[] { (second, 5), (second, 7), (second, 6), ("unknown", 1) })
        {
            var isAnswered = false;
            GameServiceAchievements.ProgressAchievement(id, step, () => isAnswered = true);
            Until(() => isAnswered, seconds: 1);
        }

        GameServiceAchievements.UnlockAchievement(first, null);
        GameServiceAchievements.ShowAchievementsUI();

        // The sheet has a row for each quest with an id, touched or not, in the order of the data.
        Assert.Equal(quests.Count, Lines().Count);
        Assert.Equal(("First Steps", "Unlocked"), Lines()[0]);
        Assert.Equal($"7 / {quests[1].QuestGoal}", Lines()[1].Value);
    }

    [Fact]
    public void TheOwnProfileComesWithItsPictureAndTheSocialNetworkIsPreferred()
    {
        SignIn(SignInServices.Google, "Mira");
        Assert.Equal((SocialType.GoogleGameService, "Mira", 512), Me(PhotoLoad.HiRes));
        // Without a photo asked for, its height is null. The sizes 512 and 128 tell the large
        // picture from the normal one.
        Assert.Equal((SocialType.GoogleGameService, "Mira", null), Me(PhotoLoad.None));

        // Google stays signed in here, so this shows which of the two profiles wins.
        SignIn(SignInServices.Facebook, "Odo");
        Assert.Equal((SocialType.Facebook, "Odo", 128), Me(PhotoLoad.Normal));

        static (SocialType, string?, int?) Me(PhotoLoad photo)
        {
            SocialPlayerInfo? me = null;
            GameServiceSocial.LoadMyInfo(photo, (_, info) => me = info);
            Until(() => me != null, seconds: 1);
            return (me!.socialType, me.name, me.photo?.Height);
        }
    }

    [Fact]
    public void FriendsNeedTheSocialNetworkAndItsPermission()
    {
        Assert.Equal((LoginRequired, null), Names(GameServiceSocial.LoadFriendsList));
        SignIn(SignInServices.Google, "Mira");
        // Google alone counts as success but gives no list, so callers must be ready for null.
        Assert.Equal((Succeeded, null), Names(GameServiceSocial.LoadFriendsList));
        SignIn(SignInServices.Facebook, "Shy");
        Assert.Equal((PermissionRequired, null), Names(GameServiceSocial.LoadFriendsList));

        // Odo and Mira both grant the permission and so see each other. Shy signed in without it
        // and can only be invited.
        SignIn(SignInServices.Facebook, "Odo", GameServiceSocial.FriendsPermission);
        SignIn(SignInServices.Facebook, "Mira", GameServiceSocial.FriendsPermission);
        Assert.Equal((Succeeded, "Odo"), Names(GameServiceSocial.LoadFriendsList));
        Assert.Equal((Succeeded, "Shy"), Names(GameServiceSocial.LoadFBInvitableFriendsList));

        // Single throws if there is more than one name, so it also checks that Mira is not listed
        // as her own friend.
        static (GameServiceResult, string?) Names(Action<GameServiceSocial.OnLoadFriendsList> load)
        {
            (GameServiceResult, string?)? answer = null;
            load((result, friends) => answer = (result, friends?.Single().name));
            Until(() => answer != null, seconds: 1);
            return answer!.Value;
        }
    }

    /// <summary>
    /// Each call expects the dialog that creates a player. The result is ignored, and the frames
    /// let the sign-in finish before the caller goes on.
    /// </summary>
    static void SignIn(ISignInService platform, string name, params string[] permissions)
    {
        platform.SignIn(permissions, askAgain: true, (_, _) => { });
        Hand.Type("newName", name);
        Hand.Tap("create");
        Frames(2);
    }

    static List<(string Caption, string Value)> Lines() =>
        [.. Scenes.FindAll<RecordsSheetRow>().Select(row => (row.caption.Text, row.value.Text))];
}
