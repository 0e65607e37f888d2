namespace Tolvan;

/// <summary>The first sample scene: each server keeps an account of its own on this device.</summary>
public sealed class SceneSelectServerController : Component
{
    const string SecondAccount = "Another1";

    public Panel canvas = null!;

    public void OnServer1ButtonClick() => Choose("");

    public void OnServer2ButtonClick() => Choose(SecondAccount);

    protected override void OnCreate()
    {
        ThreadSafeDispatcher.Initialize();
        UICommon.ResetCanvasReferenceSize(canvas);
    }

    static void Choose(string accountPrefix)
    {
        Account.SetAccountInfoStore(accountPrefix);
        Scenes.Load(SampleScenes.Start);
    }
}
