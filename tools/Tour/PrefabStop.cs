using System.Text.RegularExpressions;

namespace Tour;

/// <summary>Opens a prefab that has no stop of its own as its layout has it, in a game that has just started.</summary>
sealed class PrefabStop(string path) : Stop
{
    public override string Name => Path.GetFileName(path);

    /// <summary>Whether the prefab is a whole screen and not a part of one: its top node is a panel.</summary>
    public bool IsScreen()
    {
        // A template that waits for parameters would only report its placeholders as missing, and a frame for its content is empty.
        if (Regex.IsMatch(Assets.Text(path + ".prefab")!, @"\{\w\w+\}|^\s+slot\s*$", RegexOptions.Multiline))
            return false;

        try
        {
            return Node.Spawn(path, new Node("unseen", active: false)).Get<Panel>() is not null;
        }
        catch (Exception)
        {
            // A part may need its owner. Any other is visited, so that its fault is reported.
            return !IsPartOfAnother();
        }
    }

    public static IEnumerable<PrefabStop> FindAllPrefabs() => Assets.List("Prefabs", ".prefab").Select(path => new PrefabStop(path));

    public override void Visit(Stage stage)
    {
        StagedBattle.Boot();
        if (path.Contains("/UI/Battle/Hud/"))
            new StagedBattle().Start(StagedBattle.Fighter(1));

        stage.Backdrop();
        Node.Spawn(path).Active = true;
    }

    bool IsPartOfAnother() => Directory.EnumerateFiles(Assets.ContentFolder, "*", SearchOption.AllDirectories)
        .Where(file => Path.GetExtension(file) is ".prefab" or ".paths" && Path.GetFileNameWithoutExtension(file) != Name)
        .Any(file => Regex.IsMatch(File.ReadAllText(file), $@"\b{Regex.Escape(Name)}\b"));
}
