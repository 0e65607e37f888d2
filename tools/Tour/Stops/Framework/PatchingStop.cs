/*
 * Serves a small patch from a local server, lets the patcher fetch it and then uses what came.
 * Show goes through the stages in order: offer the bundles, start the patch, agree to the question
 * raised by Ask, wait for completion, load the manifest, and only then the screen and its picture.
 * The two bundles hold a layout and an image, which are joined at the end.
 */
using System.Text;
using G.Network;
using Tolvan;

namespace Tour;

/// <summary>A patch from its question to its end, and then a screen and a picture that came in its bundles.</summary>
sealed class PatchingStop : DialogStop
{
    /// <summary>
    /// The bundle "screens" names "pictures" as its dependency; both names must match those offered
    /// and loaded below.
    /// </summary>
    const string Manifest = """{ "Bundles": { "screens": { "Hash": "1f", "Dependencies": ["pictures"] }, "pictures": {} } }""";

    const string Layout = """
        SheetFrame bundled 688x500 depth=20
          label title top 0,19 w=fill-200 h=40 panelTitle "Out of a bundle"
          picture view top 0,-48 640x320 cover
          label note bottom 0,40 640x40 20 stone "This layout and its picture were fetched by the patcher."
        """;

    protected override void Show(Stage stage)
    {
        ThreadSafeDispatcher.Initialize();
        var server = stage.Hold(new PatchServer());
        server.List(
            server.Offer("", "base", PatchServer.Zip(("AssetBundleManifest.json", Encoding.UTF8.GetBytes(Manifest)))),
            server.Offer("", "screens", PatchServer.Zip(("Bundled.prefab", Encoding.UTF8.GetBytes(Layout)))),
            server.Offer("", "pictures", PatchServer.Zip(("Gate.png", SpriteAtlas.ToTexture("Loading_Gate", 360)!.ToPng()))));

        using var patcher = new PatcherAsyncBG(server.Address);
        var isPatched = false;
        // Subscribed before the patch starts, so that its end cannot be missed.
        patcher.AllCompleted += _ => isPatched = true;
        patcher.Patch("base", AssetBundleUtility.GetAssetBundlesPath(), PatchServer.ListKey, Ask);
        stage.Await(() => Scenes.Find("DialogOk") != null);
        stage.Shoot("question");
        stage.Click("DialogOk");
        stage.Await(() => isPatched);

        // The manifest comes first, as it tells the manager which bundles exist and what they
        // depend on.
        stage.Await(AssetBundleManager.Initialize("base", "").IsDone);
        stage.Await(AssetBundleManager.LoadLevelAsync("screens", "Bundled", isAdditive: true).IsDone);
        var picture = AssetBundleManager.LoadAssetAsync("pictures", "Gate", typeof(Texture));
        stage.Await(picture.IsDone);
        // "view" is the picture widget in the layout, which arrives without a texture.
        Scenes.Find("view")!.Get<Picture>()!.Texture = picture.GetAsset<Texture>();
        stage.Shoot("bundled");
    }

    /// <summary>
    /// The patch waits for this confirmation; the dialog's callback confirms whatever its argument.
    /// </summary>
    static void Ask(long bytes, PatcherAsyncBG.OnConfirm confirm) => UICommon.ShowMessageDialog(
        Prefab.Find("systemdialog")!, Prefab.Find("eulatext")!, Prefab.Parse("panel canvas depth=10").Spawn().Get<Panel>()!,
        TextManager.GetString(StringTag.DownloadAssetTitle), $"The patch is {bytes:N0} bytes long.", _ => confirm());
}
