using Brimzel.Character;
using Brimzel.String.Notification;
using Tolvan;

namespace TolvanBattle;

// Where the characters are and what they do, and who drives the bots and monsters.
public sealed partial class Client
{
    const float WarpSearchRadius = 100;
    const float WarpSettleTime = 1;
    const int WarpLandingAreas = (int)(eNavMeshLayer.Walkable | eNavMeshLayer.Room);

    public void Process(HeroSyncAll message)
    {
        foreach (var (index, info) in message.HeroSyncInfos ?? [])
        {
            if (Heroes.FindHero(index) is { } hero)
                Sync(hero, info);
        }

        foreach (var (index, info) in message.MonsterSyncInfos ?? [])
        {
            if (Heroes.FindMonster(index) is { } monster)
                Sync(monster, info);
        }

        foreach (var (index, info) in message.TeamHeroInfos ?? [])
        {
            if (Heroes.FindHero(index) is { IsMe: false } mate)
                Sync(mate, info);
        }

        if (message.ExposeMiniMapInfos is { } exposed)
        {
            MinimapUI.Shown?.UpdateMinimapPosToServer(message.IsAllHeroExposureTime, exposed);
            if (!ModelCenter.Battle.IsObserverUser && BattleScreen.warpPositionSelect.IsOpen)
                BattleScreen.warpPositionSelect.UpdateMinimapPosToServer(exposed);
        }

        Scene.ResetHeroSyncAllTime();
    }

    public void Process(HeroBStateA message) => RemoteCharacter(message.CharacterIndex)?.RecvBStateSync(message.SyncInfoBState);

    public void Process(HeroAStateA message)
    {
        if (RemoteCharacter(message.CharacterIndex) is not { } character)
            return;

        if (character.IsOnMap && message.SyncInfoPos != null)
            character.RecvPosSync(message.SyncInfoPos);

        character.RecvAStateSync(message.AnimationState);
    }

    public void Process(ForceMoveA message) =>
        Heroes.FindCharacter(message.CharacterIndex)?.MoveController.SetForcePosition(message.PosX, message.PosZ, message.AngleY);

    public void Process(DirectionMoveA message)
    {
        if (RemoteCharacter(message.CharacterIndex) is not { IsDead: false } character)
            return;

        character.MoveController.SetForcePosition(message.SyncInfoPos);
        character.ForceMove(
            message.degree, message.time, message.distance, (CharacterMove.EaseType)message.easyType, message.isMovePhyics, null);
    }

    public void Process(WarpMoveA message)
    {
        if (Heroes.FindHero(message.CharacterIndex) is not { } hero)
            return;

        if (hero.IsMe)
        {
            Scene.SetCredit(message.HeroCurrentCredit);
            Play(eSound.Object1);
        }

        var isToChosenPlace = message.ArriveIndex < 0;
        if (isToChosenPlace)
        {
            MapObjects.ShowEffectSelectStartWarp(message.StartIndex);
        }
        else
        {
            MapObjects.ShowEffectStartWarp(message.StartIndex);
            MapObjects.ShowEffectArriveWarp(message.ArriveIndex);
        }

        var goal = new Vector3(message.PosX, 0, message.PosZ);
        if (isToChosenPlace && hero.IsMe)
        {
            Scene.Run(MoveMyHeroInNavMesh(hero, goal));
            return;
        }

        Teleport(hero, goal);
        if (isToChosenPlace && Rig?.IsHideTargetToCameraOwner(hero) == false)
            GameResourcePool.Instance.Effect(goal, eGame_CommonEffect.Fx_Teleport_MovePoint);
    }

    public void Process(AiControlCapture message)
    {
        if (message.CaptureCharacterIndexs is { } captured)
            Capture(captured, message.AiBotPlayItems);

        foreach (var index in message.ReleaseCharacterIndexs ?? [])
        {
            if (Heroes.FindCharacter(index) is { } released)
                Heroes.ReleaseControl(released);
        }
    }

    public void Process(Rebirth message)
    {
        if (Heroes.FindHero(message.HeroIndex) is not { } hero)
            return;

        RaiseAt(hero, message.SyncInfo, hero.Rebirth);
        hero.HeroInfo.ChangeGearLevel(message.GearLv, isChangeGear: false);
        Post(GameMessage.AttackLevelUp);
        hero.HeroInfo.UpdateHeroStat(message.HeroStat);
        hero.SyncInfo.CopyFrom(message.SyncInfo);
        hero.MyDrone?.RestartAI();
        if (MatchType != eBattleMatchType.SingleRoundMatch)
            hero.BuffMgr.AddBuff(FactorREFData.Instance.data.TeamRebirthImmortalConditionEffectId);

        MinimapUI.Shown?.Rebirth(hero);
        if (!hero.IsMe)
            return;

        // The team's shop sells each product once a life; that of a round match once a match.
        if (MatchType == eBattleMatchType.TeamDeathMatch)
            BattleScreen.battleWindow.specialCreditShop.ClearSoldOutShopInfo();

        Scene.SetCredit(message.HeroCredit);
        Scene.SettingRebirthMyHero();
    }

    public void Process(GroggyAwake message)
    {
        if (Heroes.FindHero(message.HeroIndex) is not { } hero)
            return;

        RaiseAt(hero, message.SyncInfo, hero.GroggyAwake);
        hero.HeroInfo.UpdateHeroStat(message.HeroStat);
        hero.SyncInfo.CopyFrom(message.SyncInfo);
    }

    public void Process(SummonMonster message) => Heroes.CreateMonster(message.MonsterInfo, isNewCreate: true);

    public void Process(EmoticonA message)
    {
        if (Heroes.FindHero(message.DoHeroIndex) is not { } hero)
            return;

        Hud.ShowEmoticon(hero, (eEmoticonType)message.Emoticon);
        BattleScreen.battleWindow.teamHeroBoard.ShowTeamEmoticon(hero, (eEmoticonType)message.Emoticon);
    }

    public void Process(PinA message)
    {
        eSound? call = (ePinType)message.PinType switch
        {
            ePinType.Assemble => eSound.Pin_Assemble,
            ePinType.Back => eSound.Pin_Back,
            ePinType.Wait => eSound.Pin_Wait,
            _ => null,
        };

        if (call != null)
            Play(call.Value);

        BattleScreen.battleWindow.teamHeroBoard.RecvPin(message.DoHeroIndex, (ePinType)message.PinType);
        MinimapUI.Shown?.RecvPin(message);
    }

    static void Sync(BattleHero hero, SyncInfoHero info)
    {
        var hitPointsBefore = hero.HitPoint;
        hero.SpecialSkill?.ChargeTime = info.SpecialSkillChargeTime;
        hero.SyncInfo.CopyFrom(info);
        hero.RecvPosSync(info);
        DieIfNewlyFelled(hero, hitPointsBefore, info.HitPoint);
    }

    static void Sync(Monster monster, SyncInfoMonster info)
    {
        monster.MonsterInfo.PreHitPoint = monster.HitPoint;
        monster.MonsterInfo.SyncInfo.CopyFrom(info);
        monster.RecvPosSync(info);
        DieIfNewlyFelled(monster, monster.MonsterInfo.PreHitPoint, info.HitPoint);
    }

    static void Sync(BattleHero mate, Tolvan.TeamHeroInfo info)
    {
        mate.SpecialSkill?.IsSpecialSkillOn = info.IsAbleSpecialSkillUse;
        mate.HitPoint = info.Hp;
        mate.Stat.HitPointMax = info.HpMax;
    }

    /// <summary>The items come first, so that a mind starts with all that its bot holds.</summary>
    static void Capture(Dictionary<short, short> navPoints, Dictionary<short, AiBotPlayItem>? botItems)
    {
        foreach (var (index, items) in botItems ?? [])
        {
            var slots = Heroes.FindHero(index)?.PlayItemMgr;
            slots?.ResetAIPlayItem(ePlayItemPos.PlayItem1, items.PlayItemIndex1, items.PlayItemCoolTime1);
            slots?.ResetAIPlayItem(ePlayItemPos.PlayItem2, items.PlayItemIndex2, items.PlayItemCoolTime2);
        }

        foreach (var (index, navPoint) in navPoints)
        {
            if (Heroes.FindCharacter(index) is not { } captured)
                continue;

            Heroes.TakeControl(captured);
            (captured.AI as HeroAI)?.SetNavPoint(navPoint);
        }
    }

    /// <summary>For a death whose blow this client has not seen.</summary>
    static void DieIfNewlyFelled(Character character, float hitPointsBefore, float hitPoints)
    {
        if (hitPointsBefore <= 0 || hitPoints > 0 || character.IsDead)
            return;

        character.SetBehaviourState(eBehaviourState.Dead, isClient: false);
        if (Rig?.IsCameraOwner(character) != true)
            character.Hide();
    }

    /// <summary>Placed before, for the effects of rising, and after, since rising resets the movement.</summary>
    static void RaiseAt(BattleHero hero, SyncInfoPos place, Action raise)
    {
        hero.MoveController.SetForcePosition(place);
        raise();
        hero.MoveController.SetForcePosition(place);
    }

    static void Teleport(BattleHero hero, Vector3 place)
    {
        hero.MoveController.SetForcePosition(place.X, place.Z, hero.Node.Yaw);
        hero.MyDrone?.InitPosition();
        if (Rig is { } rig && rig.IsCameraOwner(hero))
            rig.SetTargetPosition(smooth: false);
    }

    static IEnumerator<Wait> MoveMyHeroInNavMesh(BattleHero myHero, Vector3 goal)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;

        Teleport(myHero, Ground.Near(goal, WarpSearchRadius, WarpLandingAreas, out var landing) ? landing : goal);
        GameResourcePool.Instance.Effect(myHero.Node.WorldPosition, eGame_CommonEffect.Fx_Teleport_MovePoint);
        yield return Wait.Seconds(WarpSettleTime);

        // Whatever stood there may have pushed the hero off the ground.
        if (myHero.IsOnMap && Ground.Near(myHero.Node.WorldPosition, WarpSearchRadius, WarpLandingAreas, out var settled))
            myHero.MoveController.SetForcePosition(settled.X, settled.Z, myHero.Node.Yaw);
    }
}
