/*
 * Stages a crowded team battle for each test and checks the own hero's panel, the relics that fly
 * to it, the info screen, an achievement badge and the icons of a skill's effects. Most tests
 * change a hero through the battle, let time pass and read the widgets; the badge and the icon
 * pool are spawned alone and fed directly. Hero 1 is the own hero, and in Kill the first index
 * dies by the second.
 */
namespace Client.Tests;

/// <summary>The own hero's panel, and the lists and badges beside it.</summary>
[Trait(Lane.Name, Lane.Fights)]
public sealed class HeroPanelTests : GameTest
{
    const int Fury = 3101;
    const int Burn = 101;

    readonly StagedBattle battle = CrowdedBattle.Start(eBattleMatchType.TeamBattleRoyal);

    static HeroInfoUI Panel => GameSceneUIController.Instance.heroInfoUI;

    [Fact]
    public void ThePanelFillsItsLastUnitByItsShareOfAUnit()
    {
        var unit = FactorREFData.Instance.data.IngameHpSeperator;
        // A maximum of 7.25 units needs eight cells: seven whole ones and a last one whose back is
        // a quarter wide.
        battle.Me.HeroInfo.SetHitPointMax(7.25f * unit);
        battle.Me.HitPoint = 3 * unit;
        Seconds(4);
        Panel.ResetUnitList();
        Assert.Equal([1, 1, 1, 1, 1, 1, 1, 0.25f], Panel.hpUnits.Where(cell => cell.Node.Shown).Select(cell => cell.fillAmountBack));

        // Health falls from 3 units to 2.5, so the third cell, index 2, is left half full. Its
        // effect amount trails behind and reaches 0.5 within the second.
        battle.Wound(1, unit / 2f);
        Frames();
        Assert.Equal(0.5f, Panel.hpUnits[2].FillAmount);
        Assert.InRange(Panel.hpUnits[2].EffectAmount, 0.9f, 1);

        Seconds(1);
        Assert.Equal(0.5f, Panel.hpUnits[2].EffectAmount);
        Assert.Equal($"{2.5 * unit}/{7.25 * unit}", Panel.hitPointText.Text);
    }

    [Fact]
    public void ThePanelListsBuffsAndStacksUntilTheOwnHeroDies()
    {
        var stacks = Panel.Node.Down<ConditionStackTable>()!.conditionStackInfos[0];
        battle.Me.BuffMgr.AddBuff(Fury);
        battle.Me.BuffMgr.SetGearBuffStackCnt(ConditionEffectData.Instance.GetData(Burn)!, 3);
        // Another hero's death must leave the lists alone; the own one's, further down, clears
        // them.
        battle.Kill(5, 6);
        Frames();
        Assert.Equal("Condition_Fury", Assert.Single(Panel.conditionTable.conditionList, icon => icon.Node.Shown)._icon.SpriteName);
        Assert.Equal(3, stacks.stackGage.Count(pip => pip.Shown));

        battle.Kill(1, 6);
        Assert.False(stacks.Node.Active || Panel.conditionTable.conditionList[0].Node.Active);
    }

    [Fact]
    public void RelicsFlyToTheSlotsTheyWillFillAndOneWithoutASlotStillArrives()
    {
        // Relic slots come before condition slots here, and their places are noted before the
        // relics set out.
        var slots = Panel.relicBuffTable.buffItems.Take(2).Concat(Panel.conditionTable.conditionList.Take(2)).ToList();
        var goals = slots.ConvertAll(slot => slot.Node.WorldPosition);
        var arrivals = 0;
        foreach (var slot in (int[])[0, 1, 99])
            GameSceneUIController.Instance.GetRelic(new() { DataIndex = Fury }, Vector3.Zero, slot, () => arrivals++);

        // Slot 99 does not exist, so that relic's callback runs at once, while the other two
        // arrive after their flight.
        Assert.Equal(1, arrivals);
        Seconds(2);
        Assert.Equal(3, arrivals);

        // With the slots shown and the lists arranged again, nothing may shift; otherwise the
        // relics flew to the wrong places.
        slots.ForEach(slot => slot.Node.Active = true);
        Panel.Node.All<Arranger>().ForEach(list => list.Reposition());
        Assert.Equal(goals, slots.ConvertAll(slot => slot.Node.WorldPosition));
    }

    [Fact]
    public void ABadgeKeepsItsMedalWhenTheNextHasNoRow()
    {
        var badge = Node.Spawn<AchievementBadge>();
        var medal = BattleAchievementData.Instance.Rows.Last();

        badge.Set(medal.Id, depth: 7);
        // Id 9999 finds no row, so the call must change neither picture nor depth: 7 stays, not 2.
        badge.Set(9999, depth: 2);

        Assert.Equal((medal.ResourceName, 7), (badge._background.SpriteName, badge._background.Depth));
    }

    [Fact]
    public void TheInfoScreenListsMatesFirstAndFollowsDeaths()
    {
        // Hero 9 changes sides before the screen opens, so the order of rows has to come from the
        // teams and not from the indices.
        battle[9].HeroInfo.Team = battle.Me.HeroInfo.Team;
        Inject.KeyDown(Key.Tab);
        Frames(2);
        var info = Scenes.FindOne<InfoScreenUI>()!;
        Assert.Equal(["Mira", "Tamsin", "Oswin", "Korr"], info.otherScoreElements.Take(4).Select(row => row.nickname.Text));
        Assert.Equal(3, info.comboObjects.Count(row => row.Shown));

        battle.Kill(4, 1);
        Assert.Equal((true, "1"), (info.otherScoreElements[3].cover.Node.Shown, info.myScoreElement.kill.Text));
        // Tab is still held, so it is the own hero's death that closes the screen.
        battle.Kill(1, 5);
        Assert.False(info.Node.Shown);
    }

    [Fact]
    public void AttackIconsCountRepeatedReactionsAndShowNoNumberForNoStacks()
    {
        var icons = Node.Spawn<AttackEffectIconPool>();
        var skill = new Brimzel.Design.Skill
        {
            CondtionEffectIcon1 = 1,
            DamageEffectIcon1 = 1,
            DamageEffectIcon2 = 2,
            DamageEffectIcon3 = 1
        };
        // Damage reaction 1 occurs twice and becomes one icon with "2", reaction 2 occurs once and
        // has no number. Condition 1 is counted apart from damage 1.
        icons.Set(skill);
        Assert.Equal(
            [("AttackInfo_Icon_Burn", ""), ("AttackInfo_Icon_KnockBack", "2"), ("AttackInfo_Icon_KnockDown", "")],
            icons.attackEffectIconList.Where(icon => icon.Node.Active).Select(icon =>
                (icon.iconSprite.SpriteName, icon.stackLabel!.Text)));

        // The same pool is filled again, so the icons of the first call have to be put away.
        icons.Set(skill, AttackEffectIconPool.eType.OnlyConditionEffect);
        Assert.Single(icons.attackEffectIconList, icon => icon.Node.Active);
    }
}
