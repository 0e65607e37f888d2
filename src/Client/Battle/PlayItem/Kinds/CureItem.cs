/*
 * Plays the base item's sound, then shows the cure and removes the harmful conditions; Cure is
 * static and public, so it can be applied to a character without an item being fired.
 */
using Tolvan;

namespace Brimzel.PlayItem;

using Character = Character.Character;

/// <summary>Rids its user of every harmful condition.</summary>
public sealed class CureItem() : PlayItemBase(eSound.PlayItem1)
{
    public static void Cure(Character character)
    {
        character.Effect(eCharacter_CommonEffect.Fx_Cure_01);
        character.BuffMgr.RemoveBuff(eConditionSide.EvilSide);
        character.BuffMgr.BuffTextKeyNoticeEffect(nameof(GameTextTag.characterNotice_8));
    }

    public override void Fire(BattleHero owner, SyncInfoPlayItem playItemInfo)
    {
        base.Fire(owner, playItemInfo);
        Cure(owner);
    }
}
