using Tolvan;

namespace Client.Tests;

/// <summary>The base of tests that need tables, texts and the dialog service, but no server and no scene.</summary>
public abstract class DialogTest : GameTest
{
    protected DialogTest()
    {
        DesignDataManager.LoadAtOnce();
        Option.Instance.Apply(Option.eOptionType.Language);
        ThreadSafeDispatcher.Initialize();
        new Node("Input").Add<InputManager>();
        Node.Spawn(nameof(DialogManager));
    }

    protected static DialogManager Dialogs => DialogManager.Instance;

    protected static void Back()
    {
        Inject.Tap(Key.Escape);
        Frames();
    }

    protected static T Spawn<T>(string layout) where T : class => Prefab.Parse(layout).Spawn().Down<T>()!;
}
