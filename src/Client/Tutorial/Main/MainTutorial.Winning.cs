/*
 * Runs the closing lessons as coroutines. Each sets up credit, items, pad and markers as it needs
 * them, teaches, and then waits for a flag or a death. The chest and shop lessons share Choose,
 * which guides the player through the item window, and Shut, which tidies up after it. The first
 * four lessons hand over through GoNextStep, while AIBattle, the last, ends with CompleteMission.
 * AIBattle needs _enemy to be set beforehand.
 */
using static GameTextTag;
using Kind = DungeonComponentBase.eType;
using Mark = Brimzel.Character.CharacterMarking.eMarkType;

namespace Client;

// The last five lessons: chest, item, shop, the way into the final stage, and a duel.
public sealed partial class MainTutorial
{
    IEnumerator<Wait> ChestOpen()
    {
        ShowAll(Kind.Chest, true);
        RaiseCreditTo(_itemPrice);
        // Cleared before the player is sent to the chest; cleared any later, it could wipe out an
        // opening already reported and leave the wait below hanging.
        _isChestOpen = false;
        NaviObjectMark(true, PlaceOf(_chestID));
        yield return Teach(eTutorialStep.ChestOpen, isDimmed: true);
        yield return Wait.For(Choose(Screen.chestItemSelect, eTutorialStep.ChestOpenGetItem));
        yield return Wait.Until(() => _isChestOpen);

        NaviObjectMark(false);
        Me.marking.VisibleMark(Mark.SafeZoneArrowMark, false);
        yield return Wait.Seconds(0.5f);

        ShowAll(Kind.Chest, false);
        Shut(Screen.chestItemSelect);
        yield return SayPaused(t_chest_done);
        yield return Wait.For(GoNextStep(eMainTutorialStep.ChestOpen));
    }

    IEnumerator<Wait> UsePlayItem()
    {
        // The hero cannot be hurt while his pad is hidden and the monster is being placed; this
        // ends just before the pad comes back.
        Me.IsImmortalSingleServer = true;
        RaiseCreditTo(_itemPrice);
        GrantPlayItem();
        HidePad();
        yield return Wait.Frame;

        StandStill();
        _monster = Manager.CreateMonster(monsterDataId, monsterPos_playItem)!;
        yield return Wait.Frame;

        // The AI is not started again in this lesson, so the monster stands as a target for the
        // item.
        _monster.StopAI();
        ShowMission(t_item_mission, t_item_mission_desc);
        yield return Wait.Seconds(1.5f);

        Me.IsImmortalSingleServer = false;
        Pad.ShowUI();
        Pad.JustPlayItem(true);
        yield return Teach(eTutorialStep.PlayItem, Pad.playItemButton[0], isDimmed: true);
        yield return Wait.Until(() => _monster.IsDead);

        Pad.joystick.ResetControl();
        // Undoes the restriction to the play item set above, so that the pad shown next is not
        // bound by it.
        Pad.JustPlayItem(false);
        Pad.HideUI();
        yield return Wait.Frame;

        Pad.ShowUI();
        yield return CompleteMission();
        yield return Wait.For(GoNextStep(eMainTutorialStep.UsePlayItem));
    }

    IEnumerator<Wait> BuyCreditShopItem()
    {
        // Protection lasts until the card about the shop has been answered, and ends before the
        // player chooses his goods.
        Me.IsImmortalSingleServer = true;
        ShowAll(Kind.CreditShop, true);
        _isOpenCreditShop = false;
        RaiseCreditTo(_itemPrice);
        GrantPlayItem();
        Pad.ShowUI();
        Me.UsePlayItemNSpecialSkillCancel();
        NaviObjectMark(true, PlaceOf(_creditShopID));
        yield return Teach(eTutorialStep.ShopOpen, isDimmed: true);

        Me.IsImmortalSingleServer = false;
        yield return Wait.For(Choose(Screen.creditShopItemSelect, eTutorialStep.ShopOpenGetItem));
        yield return Wait.Until(() => _isOpenCreditShop);

        NaviObjectMark(false);
        ShowAll(Kind.CreditShop, false);
        Shut(Screen.creditShopItemSelect);
        HidePad();
        yield return Wait.Frame;

        Me.StopMove(isNetSyncClear: false);
        Me.UsePlayItemNSpecialSkillCancel();
        yield return Wait.Seconds(1);

        yield return SayPaused(t_shop_done_1, t_shop_done_2);
        Pad.ShowUI();
        yield return Wait.For(GoNextStep(eMainTutorialStep.BuyCreditShopItem));
    }

    IEnumerator<Wait> OpenFinalStage()
    {
        // Starts from what a purchase would leave: with prices of 500 and 200, for example, 300 is
        // passed on. The Credit card below then raises the credit to the cost of the final stage's
        // pass.
        RaiseCreditTo(_itemPrice - _saleItemPrice);
        GrantPlayItem();
        // Cleared before the cards, so that only an opening from now on ends the wait for
        // _isOpenFinalStage.
        _isOpenFinalStage = _isFinalStageKey = false;
        Pad.ShowUI();
        Me.UsePlayItemNSpecialSkillCancel();
        yield return Teach(eTutorialStep.FinalStageOpen, isDimmed: true);
        yield return SayPaused(t_final_stage_1, t_final_stage_2);
        yield return Teach(
            eTutorialStep.Credit, Screen.creditBar.ui.Get<Widget>(),
            () => RaiseCreditTo(FactorREFData.Instance.data.FinalStagePassCost));
        yield return Wait.Until(() => _isOpenFinalStage);
        yield return Wait.For(GoNextStep(eMainTutorialStep.OpenFinalStage));
    }

    IEnumerator<Wait> AIBattle()
    {
        GrantPlayItem();
        Scene.SetActiveFogVision(false);
        DungeonComponentManager.Instance.NoEntryAll();
        // The screen stays blocked and the pad hidden throughout the enemy's entrance, so the duel
        // cannot begin before the mission has been shown.
        Block(Faint);
        HidePad();
        yield return Wait.Frame;

        StandStill();
        yield return Wait.Seconds(0.7f);

        yield return Wait.For(PresentEnemy(_enemy!));
        ShowMission(t_duel_mission, t_duel_mission_desc);
        yield return Wait.Seconds(2);

        Unblock();
        Pad.ShowUI();
        yield return Wait.Seconds(2);

        // The enemy is put under the local hero's index before its AI starts.
        _enemy!.ControlHeroIndex = HeroManager.Instance.MyHeroIndex;
        _enemy.StartAI();
        yield return Wait.Until(() => _enemy.IsDead);

        // The duel is decided, so nothing may kill the hero during the closing scene.
        Me.IsImmortalSingleServer = true;
        yield return Wait.Seconds(0.3f);

        Manager.SetPace(1);
        GameNotificationUI.Instance.ShowWinNotification();
        yield return Wait.Seconds(4);

        Block(TutorialManager.VeilAlpha);
        HidePad();
        yield return Wait.Frame;

        Me.StopMove(isNetSyncClear: false);
        yield return CompleteMission();
        Unblock();
        Pad.ShowUI();
    }

    /// <summary>
    /// Height is always 0, and a row without data yields the origin instead of failing.
    /// </summary>
    static Vector3 PlaceOf(int row) =>
        DungeonComponentData.Instance.GetData(row) is { } thing ? new(thing.PositionX, 0, thing.PositionZ) : default;

    /// <summary>Waits until the player has opened the window, and takes its first goods when he has clicked on them.</summary>
    IEnumerator<Wait> Choose(ItemSelectWindow window, eTutorialStep lesson)
    {
        yield return Wait.Until(() => window.IsOpen);
        Block(Faint);
        yield return Wait.Seconds(0.1f);
        Unblock();

        yield return Teach(lesson, window.productItems[0], Card(lesson).OnFinishedAnimation);
        yield return Wait.Frame;
        // The tutorial picks the goods itself, one frame after the card is finished, so the choice
        // is always the first product.
        window.OnClickItem(window.productItems[0]);
        yield return Wait.Seconds(0.2f);
    }

    /// <summary>The player may have opened it once more, and the hero would stay bent over what is there no longer.</summary>
    static void Shut(ItemSelectWindow window)
    {
        window.Closed();
        // Only a hero still in the selecting state is set to idle; other behaviour is not cut
        // short.
        if (Me.behaviourState == eBehaviourState.SelectingChest)
            Me.SetBehaviourState(eBehaviourState.Idle, isClient: true);
    }

    /// <summary>
    /// Shows the enemy before the duel: the camera goes to him, he is placed at finalStageDestPos
    /// and lands there, and after the first line the camera returns to the hero for the second.
    /// </summary>
    IEnumerator<Wait> PresentEnemy(BattleHero enemy)
    {
        var camera = GameCameraController.Instance.heroCameraController;
        FollowHUDUIPool.Instance.EnableHUD(enemy);
        camera.SetTarget(enemy);
        // The yaw is taken from the destination towards the hero, so the enemy lands facing him.
        // The position is set before the landing state, so that he lands in the right place.
        enemy.MoveController.SetForcePosition(
            finalStageDestPos.X, finalStageDestPos.Z, Maths.YawOf(Me.Node.WorldPosition - finalStageDestPos));
        enemy.SetBehaviourState(eBehaviourState.Landing, isClient: true);
        yield return Wait.Seconds(2);

        yield return SayPaused(t_duel_1);
        camera.SetTarget(Me);
        yield return Wait.Seconds(0.5f);
        yield return SayPaused(t_duel_2);
    }
}
