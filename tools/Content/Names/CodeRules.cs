extern alias game;

using System.Text.RegularExpressions;
using Engine;

namespace Content;

/// <summary>The names of content that the client's code spells out, known by their form or by the member that receives them.</summary>
sealed class CodeRules : Rules
{
    /// <summary>They look like names of content, but are the beginnings of paths, or name what no figure has or a report.</summary>
    static readonly string[] NoContent = ["Prefabs/Equip", "Prefabs/Skin", "Texture/Equip", "Landing_Loop", "Paxe_01", "Guest_Login"];

    /// <summary>Nearly all content is named like "Icon_Lock", and nearly nothing else is.</summary>
    static readonly Regex ContentName = new("^(?=.*[a-z])(?=.*[A-Z]|fx_)[A-Za-z0-9]+(_[A-Za-z0-9]+)+$");

    static readonly (ResourceKind Kind, Regex Form)[] Paths =
        [(ResourceKind.Prefab, new(@"^Prefabs/[\w/]*\w$")), (ResourceKind.Texture, new(@"^Texture/[\w/]*\w$"))];

    /// <summary>What takes a name of content, whatever its form: a property, or the parameters of that name.</summary>
    static readonly (Type Type, string Member, ResourceKind Kind)[] Receivers =
    [
        (typeof(Sprite), nameof(Sprite.SpriteName), ResourceKind.Sprite),
        (typeof(Button), nameof(Button.SpriteName), ResourceKind.Sprite),
        (typeof(ClipPlayer), "clip", ResourceKind.Clip),
        (typeof(game::SoundManager), "soundKey", ResourceKind.Sound),
    ];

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
    public static IEnumerable<CodeText> TriggersOf(Type type, ClientCode code) =>
        code.ReceivedBy(typeof(Animator), "trigger").Where(text => IsNamed(type, text.Class));

    protected override void Check()
    {
        foreach (var (type, member, kind) in Receivers)
            CheckAll(kind, Code.ReceivedBy(type, member));

        foreach (var (kind, form) in Paths)
            CheckAll(kind, Code.Words.Where(text => form.IsMatch(text.Text)));

        foreach (var (folder, text) in Code.ReceivedWith(typeof(ePrefabResourceType)))
        {
            if (Enum.Parse<ePrefabResourceType>(folder) is not ePrefabResourceType.None and var type)
                Resource(ResourceKind.Prefab, game::GameResourcePool.FolderOf(type) + text.Text, text.Place);
        }

        var keys = Code.ReceivedBy(typeof(Settings), "key").Select(text => text.Text).Union(NoContent).ToHashSet();
        foreach (var text in Code.Words.Where(text => ContentName.IsMatch(text.Text) && !keys.Contains(text.Text)))
        {
            if (!IsKnown(text.Text))
                Fail($"{text.Place}: there is no sprite, clip, state, effect or sound \"{text.Text}\"");
        }
    }

    static bool IsNamed(Type? type, string name) => type is not null && (type.Name == name || IsNamed(type.BaseType, name));

    // The heroes' graph needs a weapon, whose file it includes.
    static bool IsWholeGraph(string path) => path != "states/hero" && !path.StartsWith("states/weapons/");

    void CheckAll(ResourceKind kind, IEnumerable<CodeText> texts)
    {
        foreach (var (name, place) in texts.Select(text => (text.Text, text.Place)))
        {
            if (!NoContent.Contains(name))
                Resource(kind, name, place);
        }
    }

    bool IsKnown(string name) => SpriteAtlas.Has(name) || OtherNames.Contains(name)
        || Graphs.Exists(graph => graph.Reads(name) || graph.Find(name) is not null);
}
