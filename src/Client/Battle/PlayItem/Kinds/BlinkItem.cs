/*
 * Moves a hero straight to the synced target with an effect at both ends, after ConvertSafeArea
 * has turned the aimed point into a landing point.
 */
using Tolvan;

namespace Brimzel.PlayItem;

/// <summary>Takes its user to the aimed point at once.</summary>
public class BlinkItem : PlayItemBase
{
    public override void Fire(BattleHero owner, SyncInfoPlayItem playItemInfo)
    {
        // The effect appears where the hero stands at the time of the call, so this one must
        // precede the move and the other follow it.
        ShowUnlessHidden(owner, eGame_CommonEffect.Fx_Teleport_StartPoint);
        owner.MoveController.SetForcePosition(playItemInfo.TargetX, playItemInfo.TargetZ, playItemInfo.AngleY);
        ShowUnlessHidden(owner, eGame_CommonEffect.Fx_Teleport_MovePoint);

        SoundManager.Instance?.Play(eSound.PlayItem8, owner.SoundVolume);
        if (playItemData.ItemLevel == GameConfig.MaxPlayItemLevel)
            SoundManager.Instance?.Play(eSound.PlayItem_teleportion_3, owner.SoundVolume);
    }

    public override Vector3 ConvertSafeArea(BattleHero hero, Vector3 targetPos) => LandingPoint(hero, targetPos);
}
