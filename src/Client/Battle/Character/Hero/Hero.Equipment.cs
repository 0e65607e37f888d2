/*
 * Dresses the hero from the gear in HeroInfo and scales it. UpdateEquipment mounts the weapon
 * before the armour parts; mounting collects the animated weapon pieces, which
 * SetGearAnimationState later drives together, for instance when a buff transforms the hero.
 * SetColliderInfo has to run before the first SetSize, which would otherwise multiply an all-zero
 * capsule.
 */
using Tolvan;

namespace Brimzel.Character;

public sealed partial class Hero
{
    readonly List<HeroGearAnimState> _gearAnimStates = [];
    HeroColliderInfo _heroColliderInfo;

    public eSex Sex => (eSex)Body.Sex;

    Design.Character Body => HeroInfo.CharacterData;

    /// <summary>Puts on the weapon and the armour of its record.</summary>
    public void UpdateEquipment()
    {
        SetWeaponEquipment(isChange: true);
        ChangeRenderParts(eEquipParts.Head);
        ChangeRenderParts(eEquipParts.Cape);
        ChangeRenderParts(eEquipParts.Body);

        if (MatchInfo.IsTeamMatch)
            RenderController.SetTeamColor(IsMyTeam(HeroManager.Instance.MyHeroTeamNo));
    }

    /// <param name="isChange">The weapon may be another one than before: stance, effects and clips begin anew.</param>
    public void SetWeaponEquipment(bool isChange)
    {
        RenderController.WeaponClear(this);
        // Emptied along with the models, or later state changes would still go to pieces that were
        // taken off.
        _gearAnimStates.Clear();
        if (isChange)
        {
            // Comes before the mounting below, which passes WeaponCategory on; without a change
            // the category found earlier is used.
            TakeWeaponKind();
            EffectPool.ChangeGear();
            Stance = eStance.NormalStance;
            animationController.ChangeGear();
        }

        // Without gear, a table row or a resource name the hero stays unarmed, yet the attack
        // trigger is still set up.
        if (HeroInfo.GearDataInfo is { } gear && EquipmentData.Instance.GetData(gear.Id) is { ResourceName.Length: > 0 })
        {
            foreach (var (mount, hand) in HeroRenderController.PiecesOf(gear))
            {
                var model = RenderController.GameEquipGear(this, WeaponCategory, mount, hand, gear, HeroInfo.GearCostumeDataInfo);
                model?.Get<AwakeningEquipment>()?.ShowAwakeningEffect(AwakeningGear);
                if (model?.Get<HeroGearAnimState>() is { } animated)
                    _gearAnimStates.Add(animated);
            }
        }

        InitAttackTrigger();
    }

    /// <summary>Shows the skin on that part if the hero can wear it, else the armour.</summary>
    public void ChangeRenderParts(eEquipParts part) => RenderController.Dress(HeroInfo, part, isLobby: false);

    public void SetGearAnimationState(HeroGearAnimState.eHeroGearAnimationState state)
    {
        foreach (var weapon in _gearAnimStates)
            weapon.SetAnimationState(state);
    }

    /// <summary>Remembers the template's capsule, from which every size is worked out.</summary>
    public void SetColliderInfo()
    {
        var capsule = MoveController.Capsule;
        _heroColliderInfo = new HeroColliderInfo(capsule.Center, capsule.Radius, capsule.Height);
    }

    public void SetSize(float size)
    {
        // Works from the remembered capsule, not the current one, so repeated buffs do not add up:
        // a radius of 0.5 becomes 0.6 at size 1.2 and returns to 0.5 at size 1.
        var capsule = MoveController.Capsule;
        capsule.Center = _heroColliderInfo.Center * size;
        capsule.Radius = _heroColliderInfo.Radius * size;
        capsule.Height = _heroColliderInfo.Height * size;
        body.Scale = new Vector3(size);
    }

    void TakeWeaponKind()
    {
        // No gear or an unknown id makes both category and rarity 0, so nothing of the previous
        // weapon lingers.
        var weapon = HeroInfo.GearDataInfo is { } gear ? EquipmentData.Instance.GetData(gear.Id) : null;
        WeaponCategory = (eWeaponCategory)(weapon?.EquipmentCategory ?? 0);
        WeaponRarity = (eEquipmentRarity)(weapon?.Rarity ?? 0);
    }

    readonly record struct HeroColliderInfo(Vector3 Center, float Radius, float Height);
}
