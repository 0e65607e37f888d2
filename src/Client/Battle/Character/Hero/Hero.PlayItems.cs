using Brimzel.PlayItem;
using Tolvan;

namespace Brimzel.Character;

// The dash and the two play items.
public sealed partial class Hero
{
    readonly SyncInfoPlayItem _playItemUseInfo = new();

    public PlayItemManager PlayItemMgr { get; private set; } = null!;

    DPad? OwnPad => IsMe ? DPad.Instance : null;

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

    public void FirePlayItemGuide(ePlayItemPos equipPos, float x, float y, float angle, bool isUseCameraRelativeInput = true)
    {
        if (!HearCommand() || !IsCanAction)
            return;

        if (PlayItemMgr.IsUseGuideLine(equipPos) && PlayItemMgr.GetPlayItem(equipPos) is { } item)
        {
            ShowGuideUI(item.playItemData);
            AimGuide(x, y, angle);
        }
        else
        {
            ShowNoneGuideUI();
            AimGuide(0, 0, 0);
        }
    }

    /// <param name="isUseCameraRelativeInput">The aim is a stick, scaled by the item's range; else it is an offset in metres.</param>
    public void FirePlayItem(ePlayItemPos equipPos, float horizontal, float vertical, float angle, bool isUseCameraRelativeInput)
    {
        HideGuideUI();
        if (!HearCommand() || !PlayItemMgr.IsCanUse(equipPos) || IsGuarding || PlayItemMgr.GetPlayItem(equipPos) is not { } item)
            return;

        if (item.playItemData.CanUseAction != 1 && !IsCanAction)
        {
            OwnCamera?.TweenFovClear();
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
        (use.TargetX, use.TargetZ, use.TargetAngle, use.TargetIdx) = (targetX, targetZ, angle, -1);

        FirePlayItemProcess(use);
        if (IsControlMe())
            BattleNetManager.Instance.SendPlayItemUse(Index, use);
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

    public void ShowGuideUI(Design.PlayItem row)
    {
        if (guideUI.IsShow)
            return;

        guideUI.ShowGuideUI(
            (eGuideUIPointerType)row.GuideUiPointerType, (eGuideUIRangeType)row.GuideUiRangeType,
                (eGuideUIRotateType)row.GuideUiRotate,
            row.GuideUiRangeRadius, row.GuideUiPointerLength > 0 ? row.GuideUiPointerLength : 1);
        WidenView();
    }

    /// <summary>Calls off the aim of a play item; a cure may still be used.</summary>
    public void UsePlayItemCancel()
    {
        foreach (var button in OwnPad?.playItemButton ?? [])
        {
            var type = (ePlayItemType?)PlayItemMgr.GetPlayItem(button.playItemPos)?.playItemData.ItemType;
            if (button.Pressed && type is not (null or ePlayItemType.Cure or ePlayItemType.TeamRangeCure))
                button.CancelAim();
        }
    }

    public void UseSpecailSkillCancel()
    {
        if (OwnPad?.specialSkillButton is { Pressed: true } button)
            button.CancelAim();
    }

    public void UsePlayItemNSpecialSkillCancel()
    {
        UsePlayItemCancel();
        UseSpecailSkillCancel();
    }

    void WidenView() => OwnCamera?.TweenFovPlay(CameraTweenFOV.eType.PlayItem, forward: true, CameraTweenFOV.StayWidened);

    void NarrowView() => OwnCamera?.TweenFovPlay(CameraTweenFOV.eType.PlayItem, forward: false, clearDelay: 0);

    /// <summary>What the own hero's newest buffs mean for its controls.</summary>
    void TellControlsOfBuffs(BuffStat buffs)
    {
        if (buffs.IsNewAddAbnormal(eAbnormal.NoPlayItem))
            UsePlayItemCancel();

        if (buffs.IsNewAddAbnormal(eAbnormal.NoSkill))
            UseSpecailSkillCancel();

        if (buffs.IsNewAddAbnormal(eAbnormal.FillSpecialSkill))
            SpecialSkill?.FillSpecialSkill();

        if (buffs.IsNewAddAbnormal(eAbnormal.SnareImmune))
            GameNotificationUI.Instance?.Info(GameTextTag.itemUse1);

        if (buffs.IsNewAddAbnormal(eAbnormal.SightLen))
            MinimapUI.Shown?.ShowSightLenEffect();
    }
}
