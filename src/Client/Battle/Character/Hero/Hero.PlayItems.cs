using Brimzel.PlayItem;
using Tolvan;

namespace Brimzel.Character;

// The dash and the two play items.
public sealed partial class Hero
{
    readonly SyncInfoPlayItem _playItemUseInfo = new();

    public PlayItemManager PlayItemMgr { get; private set; } = null!;

    /// <summary>Dashes along the stick, or straight ahead.</summary>
    public void FireDash()
    {
        if (!HearCommand() || !(IsCanMove || IsDancing) || Has(eAbnormal.NoDash) || !IsCanAction)
            return;

        if (PlayItemMgr.GetPlayItem(ePlayItemPos.Dash) is not DashItem dash)
            return;

        var stick = IsMe ? MoveController.GetDirectionInput() : Vector3.Zero;
        var way = (stick.IsZero() ? Node.Forward : stick).Normalized() * dash.DistanceFor(this);
        FirePlayItem(ePlayItemPos.Dash, way.X, way.Z, 0, isUseCameraRelativeInput: false);
    }

    /// <param name="isUseCameraRelativeInput">The aim is a stick, scaled by the item's range; else it is an offset in metres.</param>
    public void FirePlayItem(ePlayItemPos equipPos, float horizontal, float vertical, float angle, bool isUseCameraRelativeInput)
    {
        HideGuideUI();
        if (!HearCommand() || !PlayItemMgr.IsCanUse(equipPos) || IsGuarding || PlayItemMgr.GetPlayItem(equipPos) is not { } item
            || (item.playItemData.CanUseAction != 1 && !IsCanAction))
        {
            OwnCamera?.EndAim();
            return;
        }

        if (item.playItemData.GuideUiPointerType > 0)
            NarrowView();

        var offset = isUseCameraRelativeInput
            ? Utils.CameraRelativeInput(horizontal, vertical) * item.playItemData.GuideUiRangeRadius
            : new Vector3(horizontal, 0, vertical);
        var target = item.ConvertSafeArea(this, Node.WorldPosition + offset);
        FirePlayItemProcess((sbyte)equipPos, target.X, target.Z, angle);
    }

    /// <summary>Uses the item of a slot here, and then tells the server.</summary>
    public void FirePlayItemProcess(sbyte playItemSlot, float targetX, float targetZ, float angle)
    {
        if (PlayItemMgr.GetPlayItem((ePlayItemPos)playItemSlot) is not { } item)
            return;

        var use = _playItemUseInfo;
        use.CopyFrom(GetSyncInfoPos());
        (use.PlayItemSlot, use.PlayItemIndex) = (playItemSlot, item.playItemData.Id);
        (use.TargetX, use.TargetZ, use.TargetAngle, use.TargetIdx) = (targetX, targetZ, angle, Nobody);

        FirePlayItemProcess(use);
        if (!IsControlMe())
            return;

        BattleNetManager.Instance.SendPlayItemUse(Index, use);

        // Until it hears of the new place the server repeats the old one, which would draw a blinking hero back for the others.
        GameSceneManager.Instance?.SendSyncQProtocol();
    }

    public void FirePlayItemProcess(SyncInfoPlayItem playItemInfo)
    {
        if (IsDancing && playItemInfo.PlayItemSlot != (sbyte)ePlayItemPos.Dash)
        {
            SetBehaviourState(eBehaviourState.Idle, isClient: false);
            SetAnimationState(eHeroAnimationState.ImmediatelyNormal, isSendAState: false);
        }

        PlayItemMgr.Fire(playItemInfo);
    }

    public override void EndPlayItem(ePlayItemType itemType) => PlayItemMgr.EndPlayItem(itemType);
}
