using Tolvan;

/// <summary>Loads what a battle can show and play while its map loads, so that the fight only shows and hides.</summary>
public sealed partial class GameResourcePool : SingletonBehaviour<GameResourcePool>
{
    readonly Dictionary<(ePrefabResourceType Folder, string Name), Node> prefabs = [];

    /// <summary>The picture of the bonus card that the player can win in this battle.</summary>
    public Texture? InGameTPCardTexture { get; set; }

    public IEnumerator<Wait> LoadResources(HeroInfo? myHeroInfo)
    {
        if (myHeroInfo is { SelectedBonusTpId: > 0 })
        {
            var sex = myHeroInfo.HeroId == Hero.MaleId ? eSex.Male : eSex.Female;
            InGameTPCardTexture = Assets.Load<Texture>(EquipmentUtil.GetThumbnailTexturePath(myHeroInfo.SelectedBonusTpId, sex));
        }

        MapManager.Instance.MoveLoadingStep(eMapLoadingStep.LoadedTextureResource);
        yield return Wait.Frame;
    }

    public IEnumerator<Wait> LoadEffects(IReadOnlyList<HeroInfo> users)
    {
        List<int> weaponIds = [.. users.SelectMany(user => user.Weapons().Take(1)).Select(weapon => weapon.Id)];
        LoadBattleEffects(weaponIds);
        LoadCharacterEffects(weaponIds);
        LoadMapObjectEffects();
        MapManager.Instance.MoveLoadingStep(eMapLoadingStep.LoadedEffect);
        yield return Wait.Frame;

        LoadMapObjectPools(users);
        MapManager.Instance.MoveLoadingStep(eMapLoadingStep.LoadedEtcPool);
        yield return Wait.Frame;
    }

    /// <summary>A hidden node to make copies of; null when there is no such prefab.</summary>
    public Node? Get(ePrefabResourceType type, string name)
    {
        if (!prefabs.TryGetValue((type, name), out var template) && (template = ResourcesLoad(type, name)) != null)
            prefabs[(type, name)] = template;

        return template;
    }

    public Node? Get(ePlayItemPrefab playItemType) => Get(ePrefabResourceType.PlayItem, playItemType.ToString());

    public Node? Get(eSpecialSkillPrefab specialSkillType) => Get(ePrefabResourceType.SpecialSkill, specialSkillType.ToString());

    public Node? Get(eMapObjPrefab mapObjType) => Get(ePrefabResourceType.MapObj, mapObjType.ToString());

    /// <summary>The templates of a folder, by name.</summary>
    public Dictionary<string, Node> GetAll(ePrefabResourceType type)
    {
        var templates = new Dictionary<string, Node>();
        foreach (var name in NamesIn(type))
        {
            if (Get(type, name) is { } template)
                templates[name] = template;
        }

        return templates;
    }

    /// <summary>The names of a folder's files and of the paths that lead from it to shared prefabs.</summary>
    public static IEnumerable<string> NamesIn(ePrefabResourceType type)
    {
        var folder = FolderOf(type);
        var files = Prefab.Paths.Where(path => path.StartsWith(folder, StringComparison.Ordinal));
        return files.Union(Assets.ListLed(folder)).Select(path => path[folder.Length..]);
    }

    public Node? ResourcesLoad(ePrefabResourceType type, string name) =>
        Assets.TryLoad<Prefab>(FolderOf(type) + name)?.Spawn(Node, active: false);

    /// <summary>Null without a template.</summary>
    public static TemplateObjectPool<T>? CreatePool<T>(Node? template, Node parent, int count) where T : Component =>
        template == null ? null : new TemplateObjectPool<T>(template, parent, count);

    public void UnloadUnusedAssets()
    {
        prefabs.Clear();
        Assets.Trim();
    }

    /// <summary>Forgets everything; the nodes go with the scene.</summary>
    public void Clear()
    {
        prefabs.Clear();
        effectPool.Clear();
        lendingPools.Clear();
        soundPool.Clear();
        ClearMapObjectPools();
        InGameTPCardTexture = null;
    }

    public static string FolderOf(ePrefabResourceType type) => type switch
    {
        ePrefabResourceType.Character_Common => "Prefabs/Effect/Character/Common/",
        ePrefabResourceType.PlayItem => "Prefabs/PlayItem/",
        ePrefabResourceType.MapObj => "Prefabs/Map/",
        ePrefabResourceType.SpecialSkill => "Prefabs/SpecialSkill/",
        ePrefabResourceType.Emoticon => "Prefabs/Emoticon/",
        _ => type.ToString().Split('_') switch
        {
            ["Game", "Hero", var weapon, var grade] => $"Prefabs/Effect/Game/Hero/{weapon}_{grade}/",
            ["Game", var group] => $"Prefabs/Effect/Game/{group}/",
            [var kind, .. var name] => $"Prefabs/Effect/Character/{kind}/{string.Join('_', name)}/",
            _ => "",
        },
    };
}
