/*
 * A guide call first passes HearCommand, then draws the guide if none is up, and on each later
 * call only moves it through AimGuide. Because a shown guide blocks a new one, one aim has to be
 * hidden before another kind can appear. Calling off goes the other way: the pressed buttons of
 * the pad are told to cancel, while HideGuideUI and FireUseGuideCancel clear the ground and the
 * camera.
 */
namespace Brimzel.Character;

// The guide on the ground while the player aims an attack, an item or the skill, and how an aim is called off.
public sealed partial class Hero
{
    const float GuardGuideRadius = 1.5f;
    const float AttackGuideWidth = 4;

    /// <summary>
    /// Null for other heroes and bots, so the cancel methods below do nothing for them.
    /// </summary>
    DPad? OwnPad => IsMe ? DPad.Instance : null;

    public void FireAttackDirectionGuide(float x, float y, float angle, bool isShowDirectionUI)
    {
        if (!HearCommand())
            return;

        if (IsCanAttack)
        {
            if (!guideUI.IsShow)
            {
                // Measured once, when the guide appears. A reach of 3 gives a range radius of 3
                // and a pointer length of 6.
                var reach = GetNextAttackInvokeDistance();
                guideUI.ShowGuideUI(
                    isShowDirectionUI ? eGuideUIPointerType.Guide_Direction_04 : eGuideUIPointerType.None,
                    eGuideUIRangeType.Guide_Range_Round_03, eGuideUIRotateType.Direction, reach, 2 * reach, AttackGuideWidth,
                    guideUI.IsCancelOver);
            }

            AimGuide(x, y, angle);
        }

        // Runs even when no attack is possible yet, so the weapon is not put away while the player
        // is still aiming.
        StopResetCombatStanceTimer();
    }

    public void FirePlayItemGuide(ePlayItemPos equipPos, float x, float y, float angle, bool isUseCameraRelativeInput = true)
    {
        // HearCommand stands first so that the press counts as activity even if the hero cannot
        // act.
        if (!HearCommand() || !IsCanAction)
            return;

        if (PlayItemMgr.IsUseGuideLine(equipPos) && PlayItemMgr.GetPlayItem(equipPos) is { } item)
        {
            ShowGuideUI(item.playItemData);
            AimGuide(x, y, angle);
        }
        else
        {
            ShowUnaimedGuide();
        }
    }

    public void FireSpecialSkillGuide(float x, float y, float angle, bool isUseCameraRelativeInput = true)
    {
        if (!HearCommand() || !IsCanAction || SpecialSkill is not { } skill)
            return;

        var row = skill.GetCurrentSkillData();
        // Only when both types are below 1 is there nothing to draw; a range without a pointer
        // still gets its guide.
        if (row is { GuideUiPointerType: < 1, GuideUiRangeType: < 1 })
        {
            ShowUnaimedGuide();
            return;
        }

        // The awakened slam grows from a wider first step; see GiantHammerNormal.
        var length = IsAwakeningGear && Wields(eWeaponCategory.GiantHammer, eEquipmentRarity.Normal)
            ? row.GuideUiPointerLength + row.VariableValue2 * skill.GuideUIPointerScale
            : row.GuideUiPointerLength * skill.GuideUIPointerScale;
        // With a pointer length of 4, a VariableValue2 of 2 and a scale of 1.5, the awakened
        // hammer gets 4 + 3 = 7, other skills 6.
        ShowGuideUI(skill, length);
        // ShowGuideUI leaves a shown guide alone, so a skill whose guide changes is redrawn on
        // each call, handing back the cancel state that the redraw would otherwise reset.
        if (skill.IsChangeGuideSkill)
            DrawSkillGuide(row, length, guideUI.IsCancelOver);

        AimGuide(x, y, angle);
    }

    public void FireUseGuideCancel()
    {
        MyHeroActionDetect();
        HideGuideUI();
        if (!IsGuarding)
            OwnCamera?.TweenFovClear();
    }

    public void CancelOverGuideUI(bool isOver) => guideUI.IsCancelOver = isOver;

    /// <summary>Calls off the aim of a play item; a cure may still be used.</summary>
    public void UsePlayItemCancel()
    {
        foreach (var button in OwnPad?.playItemButton ?? [])
        {
            // An empty slot gives null, which counts among the types left alone.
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

    public void ShowNoneGuideUI()
    {
        if (!guideUI.IsShow)
            guideUI.ShowNoneGuideUI();
    }

    public void ShowGuardGuideUI()
    {
        if (!guideUI.IsShow)
            guideUI.ShowGuardGuideUI(Stat.GuardRange, GuardGuideRadius);
    }

    public void ShowGuideUI(Design.PlayItem row)
    {
        if (guideUI.IsShow)
            return;

        // A row without a positive length is drawn with length 1.
        var length = row.GuideUiPointerLength > 0 ? row.GuideUiPointerLength : 1;
        guideUI.ShowGuideUI(
            (eGuideUIPointerType)row.GuideUiPointerType, (eGuideUIRangeType)row.GuideUiRangeType,
            (eGuideUIRotateType)row.GuideUiRotate, row.GuideUiRangeRadius, length);
        WidenView();
    }

    public void ShowGuideUI(SpecialSkill skill, float size)
    {
        if (guideUI.IsShow)
            return;

        DrawSkillGuide(skill.GetCurrentSkillData(), size, isCancelOver: false);
        WidenView();
    }

    /// <summary>Hides the aim; the guard's own guide outlasts the release of other buttons.</summary>
    public void HideGuideUI()
    {
        // The guard state must therefore be left before this is called, as FireGuardOff does.
        if (!IsGuarding)
            guideUI.Hide();
    }

    /// <summary>What needs no aim still answers the press, with a ring at the hero's feet.</summary>
    void ShowUnaimedGuide()
    {
        ShowNoneGuideUI();
        AimGuide(0, 0, 0);
    }

    void DrawSkillGuide(Design.Skill row, float length, bool isCancelOver) => guideUI.ShowGuideUI(
        (eGuideUIPointerType)row.GuideUiPointerType, (eGuideUIRangeType)row.GuideUiRangeType, (eGuideUIRotateType)row.GuideUiRotate,
        row.GuideUiRangeRadius, length, isCancelOver: isCancelOver);

    void AimGuide(float x, float y, float angle)
    {
        // The stick is read relative to the camera and lands on the ground plane, hence X and Z;
        // the angle is passed on unchanged.
        var aim = Utils.CameraRelativeInput(x, y);
        guideUI.UpdateGuidePosition(aim.X, aim.Z, angle, isMultiRadius: true);
    }

    void WidenView() => OwnCamera?.TweenFovPlay(CameraTweenFOV.eType.PlayItem, forward: true, CameraTweenFOV.StayWidened);

    void NarrowView() => OwnCamera?.TweenFovPlay(CameraTweenFOV.eType.PlayItem, forward: false, clearDelay: 0);
}
