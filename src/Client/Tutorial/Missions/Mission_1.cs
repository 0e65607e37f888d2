/*
 * Plays an opening mission from introduction to outcome. Process takes the mission that
 * MissionLaunch noted, fills both heroes' health, lends the item, presents the opponent and then
 * lets its AI fight until one of the two is dead. ShowOutcome plays the ending, and only after it
 * is the result reported.
 */
using Brimzel.String.Notification;
using static GameTextTag;

namespace Client;

/// <summary>The one script of all opening missions: a duel with a weapon and an item that are lent.</summary>
public sealed class Mission_1 : OpeningMission
{
    /// <summary>
    /// The HeroIndex that MissionLaunch gives the opponent; with another number the lookup in
    /// OtherHeros would miss it.
    /// </summary>
    const short OpponentIndex = 2;

    /// <summary>The player begins with a little more health than usual.</summary>
    const float Advantage = 1.2f;

    static BattleHero Me => HeroManager.Instance.MyHero!;

    static DPad Pad => Screen.dPad;

    public override IEnumerator<Wait> Process(uint id, Action<bool> onFinished)
    {
        yield return Wait.For(base.Process(id, onFinished));

        var mission = ModelCenter.Player.currentMissionMode!;
        var name = GameTextManager.GetText(mission.NameKey);
        var enemy = HeroManager.Instance.OtherHeros[OpponentIndex];
        Heal(enemy, 1);
        Heal(Me, Advantage);
        Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, mission.ConditionValue2);
        // Tells the pad about the item, so it comes after the item has been added.
        NotificationCenter.Instance.PostNotification(DPadControl.FireChangePlayItem, (sbyte)ePlayItemPos.PlayItem1);
        yield return Say(isPause: false, [GameTextManager.GetText(opening_mission_text3, name)]);

        yield return Wait.For(Present(enemy));
        Manager.ShowMissionBubble(TutorialManager.eMissionBubbleType.typeA, name, "", [GameTextManager.GetText(
            opening_mission_info,
            EquipmentUtil.GetEquipmentTypeName(mission.ConditionValue1),
            NameOf(EquipmentData.Instance.GetData(mission.ConditionValue1)?.NameKey),
            NameOf(PlayItemData.Instance.GetData(mission.ConditionValue2)?.NameKey))]);
        yield return Wait.Seconds(2);

        Unblock();
        ShowUI();
        yield return Wait.Seconds(2);

        // Set before StartAI, so the AI begins with the player's hero index already in place.
        enemy.ControlHeroIndex = HeroManager.Instance.MyHeroIndex;
        enemy.StartAI();
        yield return Wait.Until(() => enemy.IsDead || Me.IsDead);

        // Judged by the player's hero alone, so if both are dead at this moment it counts as a
        // loss. The side that counts as winner is then made immortal, which keeps the result from
        // changing during the ending.
        var isWon = !Me.IsDead;
        (isWon ? Me : enemy).IsImmortalSingleServer = true;

        // Whoever has won could only lose that by leaving now.
        if (isWon)
            Window?.HideUI();

        yield return Wait.Seconds(0.3f);
        yield return Wait.For(ShowOutcome(isWon));

        // A win goes through ReportWin, which is handed the callback; a loss is reported directly.
        if (isWon)
            ReportWin(id, onFinished);
        else
            onFinished(false);
    }

    public override void ShowUI()
    {
        base.ShowUI();
        Window?.exitButton.Node.Active = true;
    }

    /// <summary>
    /// A missing data row or name key falls back to the text under the key "None".
    /// </summary>
    static string NameOf(string? key) => GameTextManager.GetText(key ?? nameof(None));

    static void Heal(BattleHero hero, float share)
    {
        // The maximum comes first, because the next line fills health up to it. A maximum of 1000
        // with a share of 1.2 asks for 1200.
        hero.HeroInfo.SetHitPointMax(hero.Stat.HitPointMax * share);
        hero.HitPoint = hero.Stat.HitPointMax;
    }

    static IEnumerator<Wait> Present(BattleHero enemy)
    {
        var camera = GameCameraController.Instance.heroCameraController;
        camera.SetTarget(enemy);
        // Puts the opponent at the middle of the map, with the camera already on it, before the
        // landing begins.
        enemy.MoveController.SetForcePosition(0, 0, 0);
        enemy.SetBehaviourState(eBehaviourState.Landing, isClient: true);
        yield return Wait.Seconds(2);
        yield return SayPaused(opening_mission_text1);

        // The camera must go back to the player's hero before the duel, and gets half a second for
        // it.
        camera.SetTarget(Me);
        yield return Wait.Seconds(0.5f);
    }

    static IEnumerator<Wait> ShowOutcome(bool isWon)
    {
        const TutorialManager.eMissionBubbleType Bubble = TutorialManager.eMissionBubbleType.typeA;

        // Brings the pace back to 1 before the notification and the waits that follow.
        Manager.SetPace(1);
        if (isWon)
            GameNotificationUI.Instance.ShowWinNotification();
        else
            GameNotificationUI.Instance.ShowMyDeathNotification();
        yield return Wait.Seconds(4);

        Block(TutorialManager.VeilAlpha);
        Pad.joystick.ResetControl();
        Pad.HideUI();
        yield return Wait.Frame;

        Me.StopMove(isNetSyncClear: false);
        // The bubble shown before the duel ends here, with its success or its failure ending,
        // before the last words are spoken.
        yield return Wait.For(isWon ? Manager.CompleteMissionBubble(Bubble) : Manager.FailedMissionBubble(Bubble));
        yield return SayPaused(isWon ? opening_mission_text2 : opening_mission_text4);
    }
}
