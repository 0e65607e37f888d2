/*
 * Shows the player's platform profile and friends, and tries an achievement, a leaderboard and
 * sharing. On start the tracking permission comes first; StartSub then loads the profile, writes
 * the player code and fetches the friends. When the friend list lacks a permission, the player is
 * asked, a Facebook sign-in requests it, and success fetches the list again. OnCreate has to store
 * the web client first, because StartSub reads its Suid.
 */
namespace Tolvan;

/// <summary>The player as the platforms know them, with friends, an achievement, a leaderboard, and a screenshot to share.</summary>
public sealed class SceneGameServiceController : FriendsScene
{
    const int StepReached = 5;
    const double Score = 100;

    public AccountDialogController accountDialog = null!;
    public Prefab requestPermissionDialog = null!;
    public Label UserName = null!;
    public Picture UserPhoto = null!;
    public Label UserID = null!;

    /// <summary>
    /// Set only if the tracking explanation was shown; StartSub discards it.
    /// </summary>
    Node? ATTDialog;

    public void OnCloseButton() => Scenes.Load(SampleScenes.Store);

    public void OnLoginButton() => Scenes.Load(SampleScenes.Login);

    public void OnAchievementButton() => GameServiceAchievements.ProgressAchievement(
        SampleSettings.Achievement, StepReached, () => WhileHere(GameServiceAchievements.ShowAchievementsUI));

    public void OnLeaderboardButton() => GameServiceLeaderboards.SubmitScore(
        SampleSettings.Leaderboard, Score, () => WhileHere(() => GameServiceLeaderboards.ShowLeaderboardUI()));

    public void OnInvite() => Run(ShareScreenshot());

    protected override void OnCreate()
    {
        base.OnCreate();
        Hear(WebClient.GetInstance(null, DontDestroy: true));
    }

    protected override void OnStart() => ATT.RequestAppTrackingAuthorizationIfRequired(DrawAppTrackingTransparencyDialog, StartSub);

    static IEnumerator<Wait> ShareScreenshot()
    {
        // The capture waits for the end of the frame, so that the picture holds everything drawn
        // in it.
        yield return Wait.EndOfFrame;
        using var picture = Screen.Capture();
        Share.OpenShareDialog(SampleSettings.ShareTitle, SampleSettings.ShareText, picture);
    }

    void DrawAppTrackingTransparencyDialog(Action callback)
    {
        ATTDialog = UICommon.ShowRequestPermission(
            requestPermissionDialog, canvas, Text(StringTag.ATTMainTitle), Text(StringTag.ATTMainMessage), _ => { });
        // Goes on at once without waiting for a tap, whose answer is ignored. The explanation
        // stays up until StartSub.
        callback();
    }

    void StartSub()
    {
        if (!IsAlive)
            return;

        if (ATTDialog != null)
            CommonDialog.Discard(ATTDialog);

        ATTDialog = null;
        GameServiceSocial.LoadMyInfo(PhotoLoad.HiRes, (_, me) =>
            (UserName.Text, UserPhoto.Texture) = (me.name ?? "", me.photo));
        UserID.Text = Account.SuidToString(webClient!.Suid, Account.PlayerCodeGroup);
        LoadFriendsList();
    }

    void LoadFriendsList() => GameServiceSocial.LoadFriendsList((result, friends) =>
    {
        if (!IsAlive)
            return;

        if (result == GameServiceResult.PermissionRequired)
        {
            // Called directly because Ask takes only text tags, and these texts are literals.
            UICommon.ShowYesNoDialog(
                systemDialog, eulaText, canvas, "친구조회 권한 필요",
                "페이스북 친구 리스트 조회 권한을 허락해 주셔야합니다. 지금 친구 리스트 조회 권한을 부여하시겠습니까?",
                answer =>
                {
                    if (answer == UICommon.ButtonType.Yes)
                        AskForFriends();
                });
            return;
        }

        // A null list counts as empty. Details are requested friend by friend, so rows appear in
        // the order in which the answers arrive.
        foreach (var friend in friends ?? [])
            GameServiceSocial.LoadPlayerInfo(friend, PhotoLoad.Normal, (_, known) => AddFriend(known));
    });

    void AskForFriends() => Account.LoginAccount(
        Account.TolvanAccountType.Facebook,
        accountDialog.OpenSelectDialog,
        (result, code, _, _) =>
        {
            // A failed sign-in leaves the list as it is. If the permission is still missing after
            // a success, the reload asks again.
            if (result && code == WebClient.AuthCode.SUCCESS)
                Dispatcher.Post(LoadFriendsList);
        },
        [Account.ProfilePermission, GameServiceSocial.FriendsPermission],
        checkPermission: true);
}
