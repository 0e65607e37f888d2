/*
 * On start it builds a patcher for the server's address and runs it, asking the user before the
 * download. Completion starts a coroutine that opens the bundle manager, loads one asset as bytes
 * and keeps the rows read from them in Relics. The patcher lives until the component is destroyed.
 */
using Brimzel.Design;
using G.MessagePack;
using G.Network;
using G.Util;
using Tolvan;

/// <summary>Fetches the bundles of a developer's server, and reads one design table from them.</summary>
public sealed class AssetBundleTest : Component
{
    const string patchName = "base";
    const string TableBundle = "designdata";

    PatcherAsyncBG? patcher;

    public string url { get; set; } = Deployment.Setting("BUNDLE_SERVER", "http://localhost:8000/");

    /// <summary>The rows that came out of the bundle; null until then.</summary>
    public List<Relic>? Relics { get; private set; }

    protected override void OnStart()
    {
        DialogManager.Instance.Initialize();
        patcher = new PatcherAsyncBG(url);
        // An error runs the same patch again without a confirm callback, so the popup is not shown
        // a second time.
        patcher.ErrorOccurred += (_, _) => Patch(null);
        patcher.AllCompleted += _ => Run(LoadTable());
        Patch((_, onConfirm) => DialogManager.Instance.ShowPopup(ePopupBtnType.YesNo, "Test", "다운로드 OK?", answer =>
        {
            if (answer == ePopupEventType.Yes)
                onConfirm();
        }));
    }

    protected override void OnDestroy() => patcher?.Dispose();

    void Patch(PatcherAsyncBG.OnOpenConfirmDialog? confirm) =>
        patcher!.Patch(patchName, AssetBundleUtility.GetAssetBundlesPath(), ConvertEx.ToKey(Deployment.KeyText), confirm);

    IEnumerator<Wait> LoadTable()
    {
        yield return AssetBundleManager.Initialize(patchName, "").End;

        var table = AssetBundleManager.LoadAssetAsync(TableBundle, nameof(Relic), typeof(byte[]));
        yield return table.End;

        // An asset that is no byte array leaves Relics null. The rows are read before their bundle
        // is unloaded.
        Relics = table.GetAsset<byte[]>() is { } bytes ? DataLoader.Load<List<Relic>>(bytes) : null;
        AssetBundleManager.UnloadAssetBundle(TableBundle);
    }
}
