using System.Text.RegularExpressions;
using Engine;

namespace Content;

/// <summary>Builds every layout that needs no parameter: each word, handler and field must find what it names.</summary>
/// <remarks>A piece that other layouts put in is judged there, since its handlers may lie in the classes above it.</remarks>
sealed partial class BuildRules : Rules
{
    /// <summary>The layouts that can be built as they stand.</summary>
    public static IEnumerable<string> WholeLayouts =>
        Prefab.Paths.Concat(Assets.List("Scenes", ".prefab")).Where(path => !Parameter().IsMatch(Assets.Locate<Prefab>(path)!.ReadText()));

    protected override void Check()
    {
        var (faults, pieces) = (new List<(string File, string Fault)>(), new HashSet<string>());
        foreach (var path in WholeLayouts)
        {
            var file = Assets.Locate<Prefab>(path)!;
            try
            {
                var prefab = Assets.Load<Prefab>(path)!;
                pieces.UnionWith(prefab.Files.Where(other => other != file.FileName));
                var root = prefab.Spawn(active: false);
                faults.AddRange(Binding.Unbound(root).Select(fault => (file.FileName, fault)));
                root.DestroyNow();
            }
            catch (Engine.ContentException fault)
            {
                faults.Add((file.FileName, fault.Message));
            }
        }

        foreach (var fault in faults.Where(fault => !pieces.Contains(fault.File)).Select(fault => fault.Fault).Distinct())
            Fail(fault.Replace(Folder.Source("") + Path.DirectorySeparatorChar, ""));
    }

    /// <summary>In copies, {i} and {n} count by themselves.</summary>
    [GeneratedRegex(@"\{(?!i\}|n\})[a-z]\w*\}")]
    private static partial Regex Parameter();
}
