/*
 * Checks what the device layer hands on to the system: addresses to open, notifications, gallery
 * pictures and a lasting id. The address and notification tests use the current device, which
 * records what it is asked to open; the others build a DesktopDevice over a picture folder inside
 * the test's data folder. Notifications and gallery answers only come once the test lets time or
 * frames pass.
 */
namespace Engine.Tests;

public sealed class DeviceTests : GameTest
{
    static RecordingDevice Recording => (RecordingDevice)Device.Current;

    static NotificationTray Tray => Device.Current.Notifications;

    string Pictures => Path.Combine(DataFolder, "pictures");

    [Theory]
    [InlineData("https://example.com/terms?a=1", true)]
    [InlineData("mailto:help@example.com?subject=A%20B", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("market://details?id=x", false)]
    [InlineData("--version", false)]
    public void OnlyWebAndMailAddressesAreOpened(string address, bool opened)
    {
        Assert.Equal(opened, Device.Current.Open(address));
        Assert.Equal(opened, Recording.Opened.Contains(address));
    }

    [Fact]
    public void NotificationsFallDueOnceUnlessReplacedOrCancelled()
    {
        Tray.Schedule(new(1, TimeSpan.FromSeconds(1), "Box", "old"));
        // The same id replaces the entry before it, so nothing is due at one second and the tray
        // is still empty at two.
        Tray.Schedule(new(1, TimeSpan.FromSeconds(3), "Box", "ready"));
        Tray.Schedule(new(2, TimeSpan.FromSeconds(1), "Drone", "charged"));
        Tray.Cancel(2);
        Tray.Schedule(new(3, TimeSpan.FromSeconds(3), "Shop", "cancelled by the one before"));
        // Numbers 1 and 3 fall due at the same moment; the arrival of the first cancels the other
        // before it can show.
        Tray.Arrived.Add(_ => Tray.Cancel(3));

        Seconds(2);
        Assert.Empty(Tray.Showing);
        Seconds(5);
        Assert.Equal("ready", Assert.Single(Tray.Showing).Text);
    }

    [Fact]
    public void GalleryKeepsPicturesInsideItsFolderAndAnswersInALaterFrame()
    {
        var desktop = new DesktopDevice("test", Pictures);
        var answers = new List<object?>();
        byte[] png = [1, 2, 3];
        // Every text becomes its bare first argument, so the toast can be searched for the path of
        // the saved file.
        TaggedText.Lookup = _ => "{0}";

        desktop.PickFromGallery(answers.Add);
        // Album and name both try to climb out of the folder; the picture must still be the single
        // file found below it.
        desktop.SaveToGallery(png, "../..", "../me.png", saved => answers.Add(saved));
        desktop.PickFromGallery(answers.Add);
        Assert.Empty(answers);

        Frames(2);
        // The first pick finds an empty gallery and answers null, the second finds the picture
        // saved between them.
        Assert.Equal([null, true, png], answers);
        Assert.Contains(Assert.Single(Directory.GetFiles(Pictures, "*", SearchOption.AllDirectories)), ToastLine.Text);
    }

    [Fact]
    public void DesktopKeepsItsIdFromOneStartToTheNext()
    {
        var id = new DesktopDevice("test", Pictures).Facts.Id;
        RestartEngine();

        Assert.NotEmpty(id);
        Assert.Equal(id, new DesktopDevice("test", Pictures).Facts.Id);
    }
}
