namespace Tolvan;

/// <summary>
/// The scenes that run the framework's services without the game. They use the game's account on this device and can delete it,
/// so nothing of the game leads to them.
/// </summary>
public static class SampleScenes
{
    public const string SelectServer = "SceneSelectServer";
    public const string Start = "SceneStart";
    public const string Login = "SceneLogin";
    public const string GameService = "SceneGameService";
    public const string Store = "SceneStore";
    public const string FBInvite = "SceneFBInvite";

    /// <summary>Starts with the choice of a server, to which every restart leads back.</summary>
    public static void Begin()
    {
        Scenes.Numbered = [SelectServer, Start, Login, GameService, Store, FBInvite];

        var language = TextManager.GetLanguageSetting();
        TextManager.Initialize(language, null);
        GameTextManager.Instance.Initialize(language, null);

        // The stand-ins for store and game service offer what the tables hold.
        DesignDataManager.LoadAtOnce();
        Scenes.Load(0);
    }
}
