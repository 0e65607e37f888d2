/*
 * Shows the healing effect on the hero and leaves the user's sound to the base class.
 */
using Tolvan;

namespace Brimzel.PlayItem;

/// <summary>Heals its user.</summary>
public sealed class HealItem() : PlayItemBase(eSound.PlayItem7)
{
    public override void Fire(BattleHero owner, SyncInfoPlayItem playItemInfo)
    {
        owner.Effect(eCharacter_CommonEffect.fx_heal_01);
        base.Fire(owner, playItemInfo);
    }
}
