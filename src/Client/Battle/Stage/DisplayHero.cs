/*
 * Dresses a hero and arms it from HeroInfo, which a subclass must set before it calls what reads
 * it. Armour goes on part by part through ChangeRenderParts, while Hold replaces the weapon and
 * passes its category to the animator. The render controller and the animator are looked up on
 * first use and then kept.
 */
using Brimzel.Character;
using Brimzel.Design;
using eEquipParts = Tolvan.eEquipParts;

namespace Client;

/// <summary>A hero that is only looked at: it wears the lobby's models of what its record holds.</summary>
public abstract class DisplayHero : Component
{
    public HeroInfo HeroInfo { get; protected set; } = null!;

    public HeroRenderController HeroRenderController => field ??= Node.Get<HeroRenderController>()!;

    public Animator animator => field ??= Node.Down<Animator>()!;

    public eWeaponCategory WeaponCategory { get; private set; }

    /// <summary>It shows the armour that its skins cover.</summary>
    public bool HidesSkins
    {
        get;
        set
        {
            // Stored before the redraw, because ChangeRenderParts reads this property again.
            field = value;
            ChangeRenderArmor();
        }
    }

    public eSex Sex => (eSex)HeroInfo.CharacterData.Sex;

    /// <summary>Shows the skin of that part, or else its armour.</summary>
    public void ChangeRenderParts(eEquipParts part) => HeroRenderController.Dress(HeroInfo, part, isLobby: true, HidesSkins);

    public void ChangeRenderArmor()
    {
        ChangeRenderParts(eEquipParts.Head);
        ChangeRenderParts(eEquipParts.Cape);
        ChangeRenderParts(eEquipParts.Body);
    }

    protected void HoldOwnWeapon() => Hold(HeroInfo.GearDataInfo, HeroInfo.GearCostumeDataInfo, HeroInfo.AwakeningGear);

    protected void Hold(Gear? gear, GearCostume? costume, eEquipmentAwakening awakening)
    {
        var row = gear == null ? null : EquipmentData.Instance.GetData(gear.Id);
        WeaponCategory = (eWeaponCategory)(row?.EquipmentCategory ?? 0);
        // Clearing and the animator update precede the return, so they also happen for a null
        // gear, whose category is 0, or a row without a ResourceName.
        HeroRenderController.WeaponClear(null);
        SetWeaponParameters();
        if (gear == null || row is not { ResourceName.Length: > 0 })
            return;

        foreach (var (mount, hand) in HeroRenderController.PiecesOf(gear))
        {
            var piece = HeroRenderController.LobbyEquipGear(WeaponCategory, mount, hand, gear, costume);
            piece?.Get<AwakeningEquipment>()?.ShowAwakeningEffect(awakening);
        }
    }

    /// <summary>
    /// Weapon follows the gear last passed to Hold; GearId follows the record's own gear, or is 0
    /// if it has none.
    /// </summary>
    protected void SetWeaponParameters()
    {
        animator.Set("Weapon", (int)WeaponCategory);
        animator.Set("GearId", HeroInfo.GearDataInfo?.Id ?? 0);
    }
}
