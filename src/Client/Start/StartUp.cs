using Tolvan;
using TolvanGame;

/// <summary>The first code of the game: it makes the managers that outlive scenes, and asks for the first scene.</summary>
public static class StartUp
{
    const string Root = "Prefabs/Application";

    /// <summary>That of a 4:3 window, the narrowest that the screens are drawn for.</summary>
    const float NarrowestLayout = 960;

    static bool isRegistered;

    static StartUp() => Game.OnReset(() => isRegistered = false);

    /// <summary>Has the layouts of the first picture read on spare cores; this needs neither a window nor a started game.</summary>
    public static void ReadFirstLayouts() => ReadAhead.Layouts(Root, $"Scenes/{eScene.AndroidOBBCheck}", TolvanSplash.Template);

    /// <summary>Makes the application's root; a second call does nothing.</summary>
    public static void Initialize()
    {
        if (isRegistered)
            return;

        isRegistered = true;
        Ui.SmallestWidth = NarrowestLayout;
        Scenes.Numbered = [.. Enum.GetValues<eScene>().Where(scene => scene < eScene.GameMap).Select(scene => scene.ToString())];

        // The first scene may already have something to say.
        Option.Instance.Apply(Option.eOptionType.Language);
        Node.Spawn(Root).OutlivesScenes = true;
    }

    /// <summary>Starts the game as a player does, at the maker's splash.</summary>
    public static void Begin()
    {
        Initialize();
        Scenes.Load((int)eScene.AndroidOBBCheck);

        // The first message costs the codec its set-up, which is better paid behind the splash.
        Task.Run(() => Codec.Copy(new ProtocolReq(0, new PlayerInfoReq())));
    }
}
