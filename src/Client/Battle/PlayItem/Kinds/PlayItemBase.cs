using Tolvan;

namespace Brimzel.PlayItem;

/// <summary>
/// A play item in a slot. Firing it plays what is seen and heard at once, on every client; what lasts comes from the server.
/// </summary>
/// <param name="ownSound">What only its user hears.</param>
/// <param name="areaEffect">What is shown at the aimed point, as wide as the item's area.</param>
public abstract class PlayItemBase(eSound? ownSound = null, eGame_TeamMatchEffect? areaEffect = null)
{
    public Design.PlayItem playItemData { get; set; } = null!;

    /// <summary>In seconds.</summary>
    public float MaxCoolTime { get; set; }

    public ePlayItemType Type => (ePlayItemType)playItemData.ItemType;

    /// <summary>It is aimed by dragging its button.</summary>
    public bool IsUseGuide => playItemData.GuideUiPointerType > 0;

    /// <summary>It can be used when all other items are barred.</summary>
    public bool IsCure => Type is ePlayItemType.Cure or ePlayItemType.TeamRangeCure;

    public virtual void Fire(BattleHero owner, SyncInfoPlayItem playItemInfo)
    {
        if (ownSound is { } sound && owner.IsMe)
            SoundManager.Instance?.Play(sound);

        if (areaEffect is { } effect)
            GameResourcePool.Instance?.Effect(TargetOf(playItemInfo), effect, scale: playItemData.GuideUiPointerLength);
    }

    /// <summary>Its use is over, or it leaves its slot.</summary>
    public virtual void End() { }

    /// <summary>Corrects the aimed point before the use is made.</summary>
    public virtual Vector3 ConvertSafeArea(BattleHero hero, Vector3 targetPos) => targetPos;

    protected static Vector3 TargetOf(SyncInfoPlayItem use) => new(use.TargetX, 0, use.TargetZ);

    protected static Vector3 LandingPoint(BattleHero hero, Vector3 target) =>
        Utils.JumpCheckPosition(hero, hero.Node.WorldPosition, target, show: true);

    /// <summary>An effect at a hero's feet, unless it would give away a hero that is hidden from the player.</summary>
    protected static void ShowUnlessHidden(BattleHero hero, eGame_CommonEffect effect)
    {
        if (HeroCameraController.Current?.IsHideTargetToCameraOwner(hero) != true)
            GameResourcePool.Instance?.Effect(hero.Node.WorldPosition, effect);
    }
}
