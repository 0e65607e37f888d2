/*
 * Swaps the hero's body for another mesh and back. OnCreate spawns that mesh inactive, Use plays
 * the transform effect forward, and ChangeTransform puts the mesh on and plays the effect
 * backward. RevertTransform undoes the swap.
 */
using Tolvan;

namespace Brimzel.Character;

/// <summary>Turns the hero into a colossus with a chain of its own, for as long as the server's buff lasts.</summary>
public sealed class HalberdLegend : SpecialSkill
{
    public const string TRANSFORM_MESH_PREFAB_NAME = "_HalberdLegendSkill_Body";

    MaterialsConverter? _transformConverter;

    /// <summary>
    /// Refused while transformed, so the change cannot be stacked on itself.
    /// </summary>
    public override bool IsCanUse => base.IsCanUse && !owner.IsTransformed;

    protected override bool TurnsToAim => false;
    protected override bool FiresAtOnce => true;

    HeroRenderController Looks => owner.RenderController;

    /// <summary>
    /// Read anew at each swap, so a hero cloaked or in a bush changes body without losing the
    /// cloaking material.
    /// </summary>
    int MaterialIndex => (int)(owner.Has(eAbnormal.Cloaking) || owner.IsInBush ? eMaterialIndex.Cloaking : eMaterialIndex.Default);

    public override void Use(bool isClient)
    {
        base.Use(isClient);
        Looks.ShowTranformEffect(owner, isPlayForward: true);
    }

    /// <summary>
    /// Without a loaded mesh the body stays as it was, yet head and cape are still hidden until
    /// RevertTransform.
    /// </summary>
    public void ChangeTransform()
    {
        Looks.head.Node.Active = Looks.cape.Node.Active = false;
        if (_transformConverter is not null)
            Looks.TranformArmor(eEquipParts.Body, MaterialIndex, _transformConverter);

        Looks.ShowTranformEffect(owner, isPlayForward: false);
    }

    public void RevertTransform()
    {
        Looks.head.Node.Active = Looks.cape.Node.Active = true;
        Looks.SetRevertArmor(eEquipParts.Body, MaterialIndex);
        Looks.SetDefaultRimColor();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _transformConverter = Assets.Load<Prefab>($"{GameConfig.GAME_EQUIP_ARMOR_PATH}{owner.Sex}{TRANSFORM_MESH_PREFAB_NAME}")
            ?.Spawn(active: false).Get<MaterialsConverter>();
    }

    /// <summary>
    /// The skill spawned this node itself, so it must also destroy it.
    /// </summary>
    protected override void OnDestroy() => _transformConverter?.Node.Destroy();
}
