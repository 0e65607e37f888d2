using Tolvan;

namespace Brimzel.Character;

/// <summary>Dresses and arms a hero's body, in battle as in the lobby, and tints all its parts as one.</summary>
public sealed partial class HeroRenderController : Component
{
    /// <summary>The mounts of the weapons, as the rows of the weapons count them.</summary>
    public Node[] weaponPosParent = [];

    /// <summary>By hand: right, then left.</summary>
    readonly MaterialsConverter?[] weapons = new MaterialsConverter?[2];
    readonly Node?[] heldModels = new Node?[2];
    readonly SlashArc?[] arcs = new SlashArc?[2];

    readonly Dictionary<eEquipParts, SkinnedMaterialsConverter> armorTemplates = [];
    readonly Dictionary<eEquipParts, AnimationSkinEquip> animatedSkins = [];

    // The template names these itself, since bones have the same names.
    public SkinnedMaterialsConverter head { get; set; } = null!;
    public SkinnedMaterialsConverter cape { get; set; } = null!;
    public SkinnedMaterialsConverter body { get; set; } = null!;

    /// <summary>Holds the loaded templates, unseen.</summary>
    Node Wardrobe => field ??= new Node("wardrobe", Node, active: false);

    public static bool CheckEquipSkin(eSex sex, SkinModel? skinModel) =>
        skinModel?.skinData is { } skin && SkinUtil.Suits(skin, sex);

    /// <summary>The one or two pieces of a weapon, each with its mount.</summary>
    public static IEnumerable<(int Mount, eGearPartsPos Hand)> PiecesOf(Design.Gear gear)
    {
        yield return (gear.ParentPosPart1, eGearPartsPos.Right);
        if ((eGearParts)gear.GearParts is eGearParts.GearAndShield or eGearParts.GearAndGear or eGearParts.ShieldAndShield)
            yield return (gear.ParentPosPart2, eGearPartsPos.Left);
    }

    /// <summary>Destroys all that hangs on a node.</summary>
    public static void Clear(Node parent)
    {
        while (parent.Children is [.., var last])
            last.DestroyNow();
    }

    public Node GetWeaponTransform() => weaponPosParent.FirstOrDefault() ?? body.Node;

    public Node GetHeadTransform() => head.Node;

    public Node GetCapeTransform() => cape.Node;

    public Node GetBodyTransform() => body.Node;

    /// <summary>Puts a piece of armour on, in the colour of a preset unless a path is given.</summary>
    public void ChangeRenderParts(eSex sex, EquipmentModel equipmentModel, bool isLobby, byte selSlot, string? path = null)
    {
        path ??= GetEquipmentModelPath(sex, equipmentModel, equipmentModel.GetSelectColor(selSlot), isLobby);
        PutOn(equipmentModel.EquipParts, path, isLobby);
    }

    public void ChangeRenderParts(eSex sex, SkinModel? skinModel, bool isLobby)
    {
        if (skinModel?.skinData is { } skin)
            PutOn((eEquipParts)skin.EquipParts, GetSkinModelPath(sex, skinModel, isLobby), isLobby);
    }

    /// <summary>Shows the hero's skin on that part if it can wear it, else its armour.</summary>
    public void Dress(HeroInfo hero, eEquipParts part, bool isLobby, bool hidesSkins = false)
    {
        var (skin, armor) = part switch
        {
            eEquipParts.Head => (hero.HeadSkin, hero.Head),
            eEquipParts.Cape => (hero.CapeSkin, hero.Cape),
            eEquipParts.Body => (hero.BodySkin, hero.Body),
            _ => (null, null),
        };

        var sex = (eSex)hero.CharacterData.Sex;
        if (!hidesSkins && CheckEquipSkin(sex, skin))
            ChangeRenderParts(sex, skin, isLobby);
        else if (armor is not null)
            ChangeRenderParts(sex, armor, isLobby, hero.SelSlot);
    }

    /// <summary>Exchanges the lobby effects of a part for those that its new model carries, if any.</summary>
    public void SetLobbyHeroEffect(eEquipParts equipParts, Node? model)
    {
        if (Node.Get<LobbyCharacterEffectModule>() is not { } effects)
            return;

        effects.InitEffect(equipParts);
        foreach (var info in model?.Get<LobbyCharacterEffect>()?.Effects ?? [])
            effects.SetEffectParent(equipParts, info);
    }

    /// <summary>Lends a part another look, until <see cref="SetRevertArmor"/>.</summary>
    public void TranformArmor(eEquipParts parts, int index, MaterialsConverter converter)
    {
        if (PartOf(parts) is not { } part)
            return;

        part.ChangeMeshMaterials(converter);
        part.SetMaterial(index);
        part.Enable();
    }

    public void SetRevertArmor(eEquipParts parts, int index)
    {
        if (armorTemplates.TryGetValue(parts, out var armor))
            TranformArmor(parts, index, armor);
        else
            PartOf(parts)?.Disable();
    }

    public Node? LobbyEquipGear(
        eWeaponCategory weaponCategory, int parentPos, eGearPartsPos parts, Design.Gear gear, Design.GearCostume? costume) =>
        EquipGear(parentPos, parts, gear, costume, isLobby: true);

    /// <summary>Places one piece of a weapon. It can hurt only in the hands of a hero whom this client may drive.</summary>
    public Node? GameEquipGear(
        Hero owner, eWeaponCategory weaponCategory, int parentPos, eGearPartsPos parts, Design.Gear gear, Design.GearCostume? costume)
    {
        if (EquipGear(parentPos, parts, gear, costume, isLobby: false) is not { } model)
            return null;

        if (owner.IsMe || owner.IsAI)
            owner.SetAttacktrigger((int)parts, model.Get<WeaponTrigger>());

        if (parts == eGearPartsPos.Right)
            owner.EffectPool.rightWeapon = model.Parent;
        else
            owner.EffectPool.leftWeapon = model.Parent;

        return model;
    }

    public void WeaponClear(Character? character)
    {
        // Effects hang on the mounts too, and have to go back to their pools first.
        character?.EffectPool.StopWeaponEffects();
        foreach (var mount in weaponPosParent)
            Clear(mount);

        Array.Clear(weapons);
        Array.Clear(heldModels);
        Array.Clear(arcs);
        character?.SetAttacktrigger((int)eGearPartsPos.Right, null);
        character?.SetAttacktrigger((int)eGearPartsPos.Left, null);
        CollectParts();
    }

    /// <param name="hand">Right 0, left 1, or <see cref="Character.AllTriggers"/>.</param>
    public void ShowSlashArc(bool show, int hand)
    {
        for (var i = 0; i < arcs.Length; i++)
        {
            if (hand == i || hand == Character.AllTriggers)
                arcs[i]?.Armed = show;
        }
    }

    protected override void OnCreate() => CollectParts();

    static void Hang(Node model, Node parent)
    {
        model.Attach(parent);
        model.SetLayers(parent.Layer);
        model.Active = true;
    }

    SkinnedMaterialsConverter? PartOf(eEquipParts parts) => parts switch
    {
        eEquipParts.Head => head,
        eEquipParts.Cape => cape,
        eEquipParts.Body => body,
        _ => null,
    };

    Node? Load(string path) => Assets.Load<Prefab>(path)?.Spawn(Wardrobe);

    void PutOn(eEquipParts parts, string path, bool isLobby)
    {
        if (path.Length == 0 || PartOf(parts) is not { } part)
            return;

        var template = Load(path);
        if (template is not null)
            Wear(template, parts, part);

        if (isLobby)
            SetLobbyHeroEffect(parts, template);
    }

    void Wear(Node template, eEquipParts parts, SkinnedMaterialsConverter part)
    {
        Clear(part.Node);
        animatedSkins.Remove(parts);
        if (template.Get<SkinnedMaterialsConverter>() is { } armor)
        {
            armorTemplates.GetValueOrDefault(parts)?.Node.DestroyNow();
            armorTemplates[parts] = armor;
            TranformArmor(parts, (int)eMaterialIndex.Default, armor);
        }
        else if (template.Get<AnimationSkinEquip>() is { } animated)
        {
            Hang(template, part.Node);
            animatedSkins[parts] = animated;
            animated.skin.SetMaterial((int)eMaterialIndex.Default);
            part.Disable();
        }

        CollectParts();
    }

    Node? EquipGear(int parentPos, eGearPartsPos parts, Design.Gear gear, Design.GearCostume? costume, bool isLobby)
    {
        var path = costume is null
            ? GetGearEquipmentModelPath(parts, gear.Id, isLobby)
            : GetGearEquipmentModelPath(parts, costume, isLobby);
        if (weaponPosParent.ElementAtOrDefault(parentPos) is not { } mount || Load(path) is not { } model)
            return null;

        Hang(model, mount);
        heldModels[(int)parts] = model;
        weapons[(int)parts] = model.Down<MaterialsConverter>();
        weapons[(int)parts]?.SetMaterial((int)eMaterialIndex.Default);
        arcs[(int)parts] = model.Down<SlashArc>();
        CollectParts();
        return model;
    }
}
