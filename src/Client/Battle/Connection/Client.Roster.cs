using Brimzel.Character;
using Brimzel.String.Notification;
using Tolvan;

namespace TolvanBattle;

// Who joins the others and who rises again, who drives the bots and monsters, and the signs that heroes give.
public sealed partial class Client
{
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

        // His time may have run out here while the rescue was on its way.
        RaiseAt(hero, message.SyncInfo, hero.IsDead ? () => Revive(hero) : hero.GroggyAwake);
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

    /// <summary>For a hero whom the server has alive, however he has died here.</summary>
    static void Revive(BattleHero hero)
    {
        hero.Rebirth();
        hero.MyDrone?.RestartAI();
        if (hero.IsMe)
            Scene.SettingRebirthMyHero();

        // A mind leaves the state of death only by a new start.
        if (!hero.IsMyControlBot)
            return;

        hero.StopAI();
        hero.StartAI();
    }

    /// <summary>Placed before, for the effects of rising, and after, since rising resets the movement.</summary>
    static void RaiseAt(BattleHero hero, SyncInfoPos place, Action raise)
    {
        hero.MoveController.SetForcePosition(place);
        raise();
        hero.MoveController.SetForcePosition(place);
    }
}
