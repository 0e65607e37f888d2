/*
 * Keeps the supplies on the map in step with the server and applies the skill that a collected one
 * carries. The alarm messages set the opening time, SupplyActive opens the listed supplies, the
 * StartGet and CancelGet answers mark one as in use or free, and SupplyGet closes the round.
 * SupplyGet passes the skill to ApplySupplySkill, which picks the matching helper by skill type,
 * and then handles the credits and orbs that fall out.
 */
using Brimzel.String.Notification;
using Tolvan;

namespace TolvanBattle;

// The supplies that open from time to time, and what the skill in one does to its taker and to the others.
public sealed partial class Client
{
    public void Process(SupplyAlarm message) => MapObjects.SetSupplyActiveTime(message.SupplyActiveTime);

    public void Process(SupplyNextActiveTime message) => MapObjects.SetSupplyActiveTime(message.NextActiveTime);

    public void Process(SupplyStartGetA message)
    {
        // A refused attempt leaves the mark of the supply as it is.
        if (message.Result == Result.OK)
            MapObjects.SetUsing(message.SupplyIndex, isUsing: true);
    }

    public void Process(SupplyCancelGetA message) => MapObjects.SetUsing(message.SupplyIndex, isUsing: false);

    public void Process(SupplyActive message)
    {
        MinimapUI.Shown?.SupplyOpenAlarm();
        MapObjects.SetSupplyExpireTime(message.SupplyExpireTime);
        BattleScreen.ShowSpecialRelicTimer(message.SupplyExpireTime);
        message.SupplyIndexs.ForEach(MapObjects.ActiveSupply);
        Play(eSound.UI6);
        GameSceneManager.PlayVoice(eSound.V_SR_On, isPref: true);
        Notices.ShowGameFlowNotification(GameTextManager.GetText(GameTextTag.supply2));

        // Whoever returns hears of the open ones alone.
        foreach (var (place, supply) in MapObjects.Supplys.Index())
        {
            // The minimap is told the position in the list of supplies, while the message names
            // supplies by their Index; the two must not be mixed up.
            if (!message.SupplyIndexs.Contains(supply.Index))
                MinimapUI.Shown?.SupplyGet(place);
        }
    }

    public void Process(SupplyGet message)
    {
        // Without a row for the skill there is neither effect nor notice, but the credits and orbs
        // below are still handed out.
        if (SupplySkillData.Instance.GetData(message.SupplySkillId) is { } skill)
        {
            ApplySupplySkill((eSupplySkillType)skill.SkillType, message);
            Notices.ShowSupplyGetNotification(Heroes.FindHero(message.HeroIndex), skill);
        }

        // The skill has been applied by now, so a supply that is not held here costs only the
        // drops and the closing step.
        if (MapObjects.GetSupply(message.SupplyIndex) is not { } supply)
            return;

        DropCredits(message.DropCreditInfos, supply.Node);
        // Credits drop whoever took the supply, but orbs are handed out here only when the taker
        // is the player's own hero.
        if (IsMine(message.HeroIndex))
            HandOutOrbs(supply.Node, message.OrbIndexs, eRewardType.Supply);

        // Follows the drops, because they still use the node of the supply.
        MapObjects.SuccessGetSupply(message.SupplyIndex);
    }

    static void ApplySupplySkill(eSupplySkillType type, SupplyGet message)
    {
        // A type without a case changes nothing here; the notice in the caller still appears.
        switch (type)
        {
            case eSupplySkillType.Buf:
                foreach (var (index, buff) in message.HeroBuffs ?? [])
                    GiveSupplyBuff(index, buff);

                break;

            case eSupplySkillType.GearLvChange:
                message.HeroGearLvChanges?.ForEach(ChangeGearLevelBySupply);
                break;

            // Low and high level deletion share one path, because the message already names the
            // slots to empty.
            case eSupplySkillType.PlayItemLowLvDelete or eSupplySkillType.PlayItemHighLvDelete:
                foreach (var (index, slot) in message.RemovePlayItemSlots ?? [])
                    TakePlayItemAway(index, slot);

                break;

            // Only the length of the list counts: it tells how many slots are meant, that of the dash included.
            case eSupplySkillType.PlayItemLvUp when Heroes.FindHero(message.HeroIndex) is { } collector:
                // A missing list counts as zero and raises nothing. The loop takes a slot only
                // while its number is below the count, and never goes past PlayItem2, however long
                // the list is.
                var slots = message.MeLvUpPlayItemSlotIndexs?.Count ?? 0;
                for (var slot = ePlayItemPos.PlayItem1; slot <= ePlayItemPos.PlayItem2 && (int)slot < slots; slot++)
                    PerfectPlayItem(collector, slot);

                break;

            case eSupplySkillType.CreditDrop:
                Play(eSound.SpecialRelic12);
                break;
        }
    }

    static void GiveSupplyBuff(short heroIndex, BuffInfo buff)
    {
        // The relic effect of the scene follows the buff, so a hero that is dead or unknown here
        // gets neither.
        if (LiveHero(heroIndex) is not { } hero)
            return;

        AddBuff(hero, buff);
        Scene.GetSpecialRelicBuff(hero, buff);
    }

    static void ChangeGearLevelBySupply(HeroGearLvChange change)
    {
        // FindHero also returns the dead, so their gear level follows the server too.
        if (Heroes.FindHero(change.HeroIndex) is not { } hero)
            return;

        ChangeGearLevel(hero, change.GearLv, change.HeroStat);
        if (hero.IsMe)
            BattleScreen.ShowEffectChangeGearLevel();
    }

    static void TakePlayItemAway(short heroIndex, sbyte slot)
    {
        if (LiveHero(heroIndex) is not { } hero)
            return;

        hero.PlayItemMgr.RemovePlayItem((ePlayItemPos)slot);
        // The control pad shows only the player's own items, so other heroes lose theirs without a
        // notification.
        if (hero.IsMe)
            NotificationCenter.Instance.PostNotification(DPadControl.FireSupplyRemovePlayItem, slot);
    }

    /// <summary>Raises the item of a slot to the highest level.</summary>
    static void PerfectPlayItem(BattleHero hero, ePlayItemPos slot)
    {
        // Gives up when the slot is empty, when the item is already at the highest level, or when
        // its type has no row for that level.
        if (hero.PlayItemMgr.GetPlayItem(slot) is not { playItemData.ItemLevel: < GameConfig.MaxPlayItemLevel } item
            || PlayItemData.Instance.GetLevelData(item.Type, GameConfig.MaxPlayItemLevel) is not { } best)
        {
            return;
        }

        // A level is not raised in place: the row of the same type at the highest level takes over
        // the slot, under its own id.
        hero.PlayItemMgr.AddPlayItem(slot, best.Id);
        if (hero.IsMe)
            NotificationCenter.Instance.PostNotification(DPadControl.FireSupplyLeveUpPlayItem, (sbyte)slot);
    }
}
