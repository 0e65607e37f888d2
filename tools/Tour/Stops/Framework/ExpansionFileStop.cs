using System.Security.Cryptography;
using System.Text;
using G.Network;
using Tolvan;

namespace Tour;

/// <summary>The first scene of a build that expects an expansion file: it asks, fetches, starts again and goes on.</summary>
sealed class ExpansionFileStop : Stop
{
    const int DataBytes = 3 << 20;

    public override void Visit(Stage stage)
    {
        var server = stage.Hold(new PatchServer());
        var archive = server.Files["/main.obb"] = PatchServer.Zip(
            (PatcherAsyncBG.IdentifierEntry, Encoding.UTF8.GetBytes(GameIdentity.Version)),
            ("data", RandomNumberGenerator.GetBytes(DataBytes)));

        // The download service lasts as long as a patcher does.
        using var keeper = new PatcherAsyncBG("");
        BGWebClient.GetInstance().Plugin =
            new StoreWithExpansion(archive.Length) { Listed = $"1,main.obb,{archive.Length},{server.Address}main.obb" };

        StartUp.Begin();
        stage.Until(() => Scenes.Find("Okay") != null);
        stage.Play(0.5);
        stage.Shoot("question");

        var scene = Scenes.FindOne<SceneOBBCheckController>()!;
        stage.Click("Okay");
        stage.Play(0.2);
        stage.Await(() => !scene.IsAlive);
        stage.Until(() => Utils.IsScene(eScene.Splash));
    }
}
