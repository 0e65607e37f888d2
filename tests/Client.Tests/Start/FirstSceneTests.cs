/*
 * Leads the two start controllers through their permission and download dialogs, with Phone
 * standing in for the device. Phone hands out prepared permission answers in order, reports half
 * of a download and records in Done when settings or a restart are asked for. Confirm waits for a
 * dialog, checks its text and accepts it, so the order of the Confirm calls is the order of
 * dialogs the player sees.
 */
namespace Client.Tests;

/// <summary>The first scene on a system that lacks a permission and the game's data.</summary>
public sealed class FirstSceneTests : GameTest
{
    [Theory]
    [InlineData(23, true)]
    [InlineData(24, false)]
    public void ItInsistsOnStorageAndThenFetchesTheData(int level, bool restartsForPermission)
    {
        // Used up in the order of the requests: the first refusal is final, so the player is sent
        // to the settings before he is asked again.
        PermissionAnswer[] answers = [PermissionAnswer.DeniedForGood, PermissionAnswer.Granted, PermissionAnswer.Denied];
        var system = new Phone { SdkLevel = level, Answers = new(answers) };
        StartUp.Begin();
        Until(() => Scenes.FindOne<SceneOBBCheckController>() != null);
        var scene = Scenes.FindOne<SceneOBBCheckController>()!;
        scene.Platform = system;

        Confirm("needs access");
        Confirm("cannot start");
        Confirm("needs access");
        if (restartsForPermission)
        {
            Assert.Equal(["settings", "restart"], system.Done);
            return;
        }

        Confirm("1 MB");
        Assert.Equal("300/600  [0/1]", scene.progresstext.Text);
        // Phone stops at 300 of 600 bytes, so the end of the download is reported by hand; only
        // then does level 24 restart.
        scene.OnAllCompleted(1);
        Assert.Equal(["settings", "restart"], system.Done);
    }

    [Fact]
    public void TheOtherControllerChecksAtOnceAndTheBackKeyAnswersItsDialogs()
    {
        const string Layout = "Scenes/AndroidOBBCheck.prefab";
        // Serves the same layout with the controller's name exchanged, which must be mounted
        // before the prefab is spawned from it.
        MountContent((Layout, Assets.Text(Layout)!.Replace(nameof(SceneOBBCheckController), nameof(AndroidOBBCheckUIController))));
        StartUp.Initialize();
        var scene = Node.Spawn("Scenes/AndroidOBBCheck").Get<AndroidOBBCheckUIController>()!;
        scene.Platform = new Phone { SdkLevel = 24, Answers = new([PermissionAnswer.Granted, PermissionAnswer.Granted]) };

        Confirm("needs access");
        // This controller shows the 600 bytes as 0 MB, where the other one shows 1 MB.
        Assert.Contains("0 MB", Hand.Read("WIFIText"));
        // With a dialog open the back key accepts it, which starts the download; with none open,
        // the next press asks whether to quit.
        Back();
        Assert.Equal("300/600  [0/1]", scene.progresstext.Text);

        Back();
        Assert.True(Hand.Sees("DialogYes"));
        // Once the controller is gone, the key must neither quit the game nor bring the question
        // back, so no listener may outlive it.
        scene.Node.DestroyNow();
        Back();
        Assert.False(Game.HasQuit || Hand.Sees("DialogYes"));

        static void Back()
        {
            Inject.Tap(Key.Escape);
            Seconds(0.5);
        }
    }

    static void Confirm(string text)
    {
        Until(() => Hand.Sees("Okay"));
        Seconds(0.5);
        // The two kinds of dialog keep their text in different labels; the one in sight decides
        // which is read.
        Assert.Contains(text, Hand.Read(Hand.Sees("ReqMessage") ? "ReqMessage" : "WIFIText"));
        Hand.Tap("Okay");
        Seconds(0.5);
    }

    sealed class Phone : IStartPlatform
    {
        public required Queue<PermissionAnswer> Answers { get; init; }

        public List<string> Done { get; } = [];

        public bool HasStoreServices => true;

        public int SdkLevel { get; init; }

        public long ExpansionFileSize => 600;

        public void MakeStoreServicesAvailable(Action tried) => tried();

        public bool CanReachExpansionFile() => false;

        public void FetchExpansionFile(DeviceCheckController listener) =>
            listener.OpenConfirmDialog(ExpansionFileSize, () => listener.OnTotalProgressed(300, ExpansionFileSize, 0, 1));

        public bool IsGranted(string permission) => false;

        /// <summary>
        /// The answer goes through the thread pool, so the callback may run on another thread than
        /// the caller's. Wait holds the request until the callback has returned and passes on its
        /// exceptions.
        /// </summary>
        public void RequestPermission(string permission, Action<PermissionAnswer> answered) =>
            Task.Run(() => answered(Answers.Dequeue())).Wait();

        public void OpenSettings() => Done.Add("settings");

        public void Restart() => Done.Add("restart");
    }
}
