/*
 * Handles requests to use play items and runs the areas that such items leave behind. Use checks
 * the request, takes the dash or the slot's cool time, applies cures, and only then shows the
 * answer and passes the request on to the rules. Areas come in by another path: Note sees an
 * AreaBuffAdd message being delivered and starts Keep, which touches those inside until the area
 * expires.
 */
using System.Numerics;
using Brimzel.Design;
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Checks the use of play items, and keeps the areas that they leave on the ground.</summary>
sealed class PlayItems : Duty
{
    /// <summary>
    /// The longest wait between two touches; the last wait of an area may be shorter.
    /// </summary>
    const float SecondsBetweenAreaTouches = 1;

    /// <summary>
    /// Reserved from the field, so that an area is listed among its zone's objects for as long as
    /// it is kept here.
    /// </summary>
    readonly Fixtures<MapAreaBuffInfo> areas;

    public PlayItems(Battle battle)
        : base(battle)
    {
        areas = battle.Field.Reserve<MapAreaBuffInfo>();
        battle.On<PlayItemUseQ>(Use);
        battle.Delivered += Note;
    }

    void Use(Seat seat, PlayItemUseQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var info = Battle.Sync.Follow(hero, request.InfoPlayItem);
        var item = Tables.PlayItem.GetData(info.PlayItemIndex).OrRefuse(Result.DataPlayItemNull);
        var (type, target) = ((ePlayItemType)item.ItemType, new Vector2(info.TargetX, info.TargetZ));
        Require(Claims.AreSane(target.X, target.Y, info.TargetAngle), Result.SyncPlayItemInfoNull);

        if (type == ePlayItemType.Dash)
        {
            // Dashes are limited by the hero's pace and not by a slot, so Spend is not called for
            // them.
            Battle.RequireSound(hero.Pace.TryDash(hero.Build, item), hero, "it dashes too often", Result.PlayItemCoolTime);
            if (hero.Build.BuffOfDash(hero.Stance) is { } buff)
                hero.Buffs.AddPersonal(buff);
        }
        else
        {
            // A radius of 0 means that the item has no range to check.
            if (item.GuideUiRangeRadius > 0)
                hero.RequireNear(target, item.GuideUiRangeRadius + Hits.ReachRoom);

            Spend(hero.SlotAt(info.PlayItemSlot), item);
            // Adds the blink's range to the hero's allowance of metres, as the jump covers ground
            // that walking could not.
            if (type is ePlayItemType.Blink or ePlayItemType.TeamBlink)
                hero.Pace.Metres.Add(item.GuideUiRangeRadius);
        }

        // The clients cleanse by themselves, so no message tells of it.
        List<Contender> cured = type switch
        {
            ePlayItemType.Cure => [hero],
            ePlayItemType.TeamRangeCure => Battle.Heroes.FindAll(
                mate => !mate.IsDead && mate.Team == hero.Team && mate.IsWithin(target, item.GuideUiPointerLength / 2)),
            _ => [],
        };
        cured.ForEach(each => each.Buffs.Remove(eConditionSide.EvilSide));

        var targets = cured.ConvertAll(each => each.Index);
        Audience.Show(new PlayItemUseA { HeroIndex = hero.Index, InfoPlayItem = info, TargetCharacterIndexs = targets }, hero);
        Rules.Items.Use(request);
        if (type == ePlayItemType.TeamRangeSlow)
            Rules.Areas.Lay(hero, item, eAreaBuffType.Slow, target);
    }

    /// <summary>
    /// Refuses a slot that holds another item or is not ready, allowing for lag. With a cool time
    /// of 10 and a slot ready at second 10, a use at 9.8 that the allowance lets through makes it
    /// ready at 20, not at 19.8.
    /// </summary>
    void Spend(ItemSlot slot, PlayItem item)
    {
        Require(slot.Item == item, Result.PlayItemSlotPlayItemIndex);
        Require(slot.ReadyTime <= Now.AddSeconds(Allowance.LongestLag), Result.PlayItemCoolTime);

        // The last use may have hung on its line. What comes early for that does not bring the next one forward.
        var due = slot.ReadyTime > Now ? slot.ReadyTime : Now;
        slot.ReadyTime = due.AddSeconds(item.CoolTime);
    }

    void Note(Protocol message)
    {
        if (message is AreaBuffAdd { AreaBuff: var area })
            Rules.Timeline.Start(Keep(area, Tables.PlayItem.GetData(area.DataId)!));
    }

    /// <summary>
    /// Each yielded value is the wait in seconds before the next touch. An area with 2.5 seconds
    /// left touches at 0, 1 and 2, then waits 0.5 and is removed.
    /// </summary>
    IEnumerator<float> Keep(MapAreaBuffInfo area, PlayItem item)
    {
        var centre = new Vector2(area.PosX, area.PosZ);
        areas.Add(area.Index, area, centre);

        while (Now < area.ExpireTime)
        {
            // Looked up anew at each touch, since actors walk in and out. The pointer length is a
            // diameter, hence the half.
            var inside = Battle.Actors
                .Where(actor => !actor.IsDead && actor.Team != area.OwnerTeam
                    && actor.IsWithin(centre, item.GuideUiPointerLength / 2))
                .ToList();

            // A cloud's buff is added by the clients; of a slowing area they know nothing.
            if (area.BuffType == eAreaBuffType.Cloudkill)
                inside.ForEach(actor => actor.Buffs.Add((int)item.Variable2));
            else if (area.BuffType == eAreaBuffType.Slow)
                Rules.Conditions.SendCharacterBuffAdd(inside, (int)item.Variable1);

            yield return Math.Min(SecondsBetweenAreaTouches, (float)(area.ExpireTime - Now).TotalSeconds);
        }

        areas.Remove(area.Index);
    }
}
