extern alias game;

using System.Text.RegularExpressions;
using Engine;

namespace Content;

/// <summary>The names of content that the client's code spells out, known by their form or by what is done with them.</summary>
sealed class CodeRules : Rules
{
    /// <summary>They look like names of content, but are the beginnings of paths, or name what no figure has.</summary>
    static readonly string[] NoContent = ["Prefabs/Equip", "Prefabs/Skin", "Texture/Equip", "Landing_Loop", "Paxe_01"];

    // TODO(RirerPopup, SpecialOfferPopup, MainTutorialWindow, MapTutorialWindow, OpeningMissionInGameWindow): each leaves this list
    static readonly string[] ScreensToCome =
        ["RirerPopup", "SpecialOfferPopup", "MainTutorialWindow", "MapTutorialWindow", "OpeningMissionInGameWindow"];

    static readonly Regex Word = new(@"^[A-Za-z]\w*[A-Za-z0-9]$");

    /// <summary>Nearly all content is named like "Icon_Lock", and nearly nothing else is.</summary>
    static readonly Regex ContentName = new("^(?=.*[a-z])(?=.*[A-Z]|fx_)[A-Za-z0-9]+(_[A-Za-z0-9]+)+$");

    static readonly (ResourceKind Kind, Regex Text, Regex Lead)[] Uses =
    [
        (ResourceKind.Prefab, new(@"^Prefabs/[\w/]*\w$"), new("")),
        (ResourceKind.Texture, new(@"^Texture/[\w/]*\w$"), new("")),
        (ResourceKind.Sprite, Word, Ending(@"Sprite(Name\b|\()[^;]*(?<![=!])[=?:>] ")),
        (ResourceKind.Clip, Word, Ending(@"([aA]nim\w*|Clips|ClipPlayer>\(\)\??)\.(Play|IsPlaying|Length)\(")),
        (ResourceKind.Sound, Word, Ending(@"(SoundManager\.Instance\??|UiSound)\.Play\(")),
    ];

    static readonly Regex ToAnimator = Ending(@"[aA]nim\w*\??\.(Fire|Unfire)\([^;()]*");
    static readonly Regex ToEffectFolder = Ending(@"ePrefabResourceType\.(?<folder>\w+_\w+),\s+");
    static readonly Regex ToSettings = Ending(@"(Stored|Settings)\.\w+(<\w+>)?\(");

    List<StateGraph> Graphs => field ??=
        [.. Assets.List("states", ".states").Where(IsWholeGraph).Select(StateGraph.Load).OfType<StateGraph>()];

    HashSet<string> OtherNames => field ??=
    [
        .. Clip.Names,
        .. Graphs.SelectMany(graph => graph.Events).Select(mark => mark.Name),
        .. SoundBook.Read(Folder.Source("sounds")).Names,
        .. EffectRules.Folders.SelectMany(game::GameResourcePool.NamesIn),
    ];

    /// <summary>The triggers that a class and its bases give to their animator.</summary>
    public static IEnumerable<CodeText> TriggersOf(Type type, List<CodeText> code) =>
        code.Where(text => IsNamed(type, text.Class) && ToAnimator.IsMatch(text.Lead));

    protected override void Check()
    {
        foreach (var text in CodeTexts)
        {
            if (!NoContent.Contains(text.Text) && !ScreensToCome.Contains(Path.GetFileName(text.Text)))
                Check(text);
        }
    }

    static Regex Ending(string pattern) => new(pattern + @"\z", RegexOptions.RightToLeft);

    static bool IsNamed(Type? type, string name) => type is not null && (type.Name == name || IsNamed(type.BaseType, name));

    // The heroes' graph needs a weapon, whose file it includes.
    static bool IsWholeGraph(string path) => path != "states/hero" && !path.StartsWith("states/weapons/");

    void Check(CodeText code)
    {
        if (Uses.FirstOrDefault(use => use.Text.IsMatch(code.Text) && use.Lead.IsMatch(code.Lead)) is { Text: not null } found)
        {
            Resource(found.Kind, code.Text, code.Place);
        }
        else if (ToEffectFolder.Match(code.Lead) is { Success: true } call)
        {
            var folder = game::GameResourcePool.FolderOf(Enum.Parse<ePrefabResourceType>(call.Groups["folder"].Value));
            Resource(ResourceKind.Prefab, folder + code.Text, code.Place);
        }
        else if (ContentName.IsMatch(code.Text) && !ToSettings.IsMatch(code.Lead) && !IsKnown(code.Text))
        {
            Fail($"{code.Place}: there is no sprite, clip, state, effect or sound \"{code.Text}\"");
        }
    }

    bool IsKnown(string name) => SpriteAtlas.Has(name) || OtherNames.Contains(name) || Graphs.Exists(graph => graph.Reads(name));
}
