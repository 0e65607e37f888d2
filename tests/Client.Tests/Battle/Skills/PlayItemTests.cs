/*
 * Tests the dash and the items that a hero uses from his slots, in sparring between Me and Foe,
 * with a squad from TeamItemRange for the team items. Use puts an item into the first slot and
 * fires it along z, so distances can be read from the z coordinate. Numbers such as durations and
 * strengths come from the item's data row through Row. Some tests go past the slots and hand a use
 * to BattleNetManager or to Receive, as for a bot or a hero driven elsewhere.
 */
using Brimzel.Character;
using Brimzel.PlayItem;
using Tolvan;
using TolvanBattle;
using static ePlayItemPos;
using static ePlayItemType;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class PlayItemTests : SparringTest
{
    PlayItemManager Items => Me.PlayItemMgr;

    static DungeonComponentManager Map => DungeonComponentManager.Instance;

    [Theory]
    [InlineData(10110, 0.3, null)]
    [InlineData(10350, 0, null)]
    [InlineData(10550, 0.3, eConditionType.MoveSpeed)]
    [InlineData(10750, 0.3, eConditionType.CantParryAttack)]
    public void ADashCoversItsDistanceAndThenCoolsDown(int weapon, double seconds, eConditionType? boon)
    {
        // The foe stands behind, out of the way of the dash.
        Start(weapon, foeAhead: -5);
        var distance = ((DashItem)Items.GetPlayItem(ePlayItemPos.Dash)!).DistanceFor(Me);

        Me.FireDash();
        Seconds(seconds);
        // The second dash falls into the cool-down and must do nothing, or the distance checked
        // below would be exceeded. With 0 seconds it is fired in the same moment as the first.
        Me.FireDash();
        Seconds(0.5);

        Assert.InRange(distance, 2, 6);
        Assert.Equal(distance, Me.Node.WorldPosition.Z, 0.05f);
        // SingleOrDefault gives null for a weapon without a boon and throws if a dash leaves more
        // than one.
        Assert.Equal(boon, Me.BuffMgr.PersonalBuff.SingleOrDefault()?.ConditionType);
        Until(() => Items.IsCanUse(ePlayItemPos.Dash), 4);
    }

    [Fact]
    public void SlotsOfOneTypeShareACoolDownAndASealLeavesOnlyTheCure()
    {
        Start();
        Use(Mark);
        // The second slot was never used, yet it must wait: the cool-down belongs to the type,
        // whatever the level.
        Items.AddPlayItem(PlayItem2, Row(Mark, 3).Id);
        Assert.False(Items.IsCanUse(PlayItem2));

        Items.AddPlayItem(PlayItem2, Row(Heal).Id);
        // Lays on both seals, the one in Variable1 of the first level and the one in Variable2 of
        // the third, which together block items and dash.
        Me.BuffMgr.AddBuff((int)Row(Silence).Variable1);
        Me.BuffMgr.AddBuff((int)Row(Silence, 3).Variable2);
        Assert.False(Items.IsCanUse(PlayItem2) || Items.IsCanUse(ePlayItemPos.Dash));

        // Cure is fired from the first slot while the seals last, so it must be exempt from them.
        Use(Cure);
        Assert.True(Items.IsCanUse(PlayItem2));
        // The cure frees the slots but does not sweep away everything.
        Assert.NotEmpty(Me.BuffMgr.Buffs);
    }

    [Theory]
    [InlineData(Mark, 1)]
    [InlineData(Mark, 3)]
    [InlineData(Confuse, 1)]
    [InlineData(Confuse, 3)]
    [InlineData(Silence, 1)]
    [InlineData(Silence, 3)]
    [InlineData(Snare, 1)]
    [InlineData(Cloudkill, 1)]
    [InlineData(Cloudkill, 3)]
    public void AnItemLaysItsConditionOnTheEnemyAtItsAim(ePlayItemType type, int level)
    {
        Start(foeAhead: 4);

        Use(type, level, ahead: 4);
        Seconds(1);

        Assert.NotEmpty(Foe.BuffMgr.Buffs);
        // Looks only for conditions of the evil side, since an item may leave the user a good one.
        Assert.DoesNotContain(Me.BuffMgr.Buffs, buff => buff.ConditionData.Side == (int)eConditionSide.EvilSide);
    }

    [Theory]
    [InlineData(Cloudkill, 1)]
    [InlineData(Cloudkill, 3)]
    [InlineData(ePlayItemType.Blackhole, 1)]
    [InlineData(ePlayItemType.Blackhole, 3)]
    public void AnAreaHurtsThoseInsideAndIsGoneAfterItsTime(ePlayItemType type, int level)
    {
        Start(foeAhead: 5);

        Use(type, level, ahead: 5);
        Assert.Single(Map.GetZoneObjects(DungeonComponentBase.eType.BuffArea));
        // One second beyond the item's own duration, so the area must have gone by itself.
        Seconds(Row(type, level).DurationTime + 1);

        Assert.Equal((true, false), (Lost(Foe) > 0, Lost(Me) > 0));
        Assert.Empty(Map.GetZoneObjects(DungeonComponentBase.eType.BuffArea));
    }

    /// <summary>
    /// First aid works on the spot. Both blinks move the hero 5 ahead, but only the one of the
    /// third level heals as well.
    /// </summary>
    [Theory]
    [InlineData(Heal, 1, 0, true)]
    [InlineData(Blink, 1, 5, false)]
    [InlineData(Blink, 3, 5, true)]
    public void FirstAidHealsAndABlinkGoesPastTheEnemy(ePlayItemType type, int level, float ahead, bool heals)
    {
        Start();
        Me.HitPoint = 100;

        Use(type, level, ahead);
        Seconds(1);

        Assert.Equal(ahead, Me.Node.WorldPosition.Z, 0.05f);
        Assert.Equal(heals, Me.HitPoint > 100);
    }

    /// <summary>
    /// The first level of a remedy leaves no buff behind, the third exactly one.
    /// </summary>
    [Theory]
    [InlineData(Cure, 1, 0)]
    [InlineData(Cure, 3, 1)]
    [InlineData(Heal, 1, 0)]
    [InlineData(Heal, 3, 1)]
    public void OnlyTheBestRemediesLeaveABlessing(ePlayItemType type, int level, int blessings)
    {
        Start();

        Use(type, level);
        Seconds(0.2);

        Assert.Equal(blessings, Me.BuffMgr.Buffs.Count);
    }

    [Theory]
    [InlineData(Obstacle, 1, 1)]
    [InlineData(Obstacle, 3, 3)]
    [InlineData(Snare, 1, 1)]
    [InlineData(Snare, 3, 3)]
    public void TheBestWallsAndMinesComeInThrees(ePlayItemType type, int level, int count)
    {
        Start(foeAhead: 8);

        Use(type, level, ahead: 3);

        // Looks at index 4 as well, so that a fourth piece would be noticed.
        Assert.Equal(count, Enumerable.Range(1, 4).Count(index => Map.GetObstacleObject((short)index) is not null));
    }

    [Fact]
    public void AnIceWallStunsWhomItRisesUnderAndBarsTheWayUntilItIsBroken()
    {
        Start(foeAhead: 2.5f);

        Use(Obstacle, ahead: 2.5f);
        Seconds(0.1);
        var wall = Map.GetObstacleObject(1)!;
        // The wall rises right under the foe, who is stunned and pushed more than 1 away from its
        // middle.
        Assert.Equal(eBehaviourState.Impact, Foe.behaviourState);
        Assert.True(Vector3.Distance(wall.Node.WorldPosition, Foe.Node.WorldPosition) > 1);

        // Takes the foe out of the way, so that only the wall can stop the dash.
        Place(Foe, 0, -8);
        Me.FireDash();
        Seconds(0.5);
        // The wall at 2.5 stops the dash 1 to 1.5 from the start. Running into it must not stun
        // the hero.
        Assert.InRange(Me.Node.WorldPosition.Z, 1, 1.5f);
        Assert.True(Me.IsCanAction);

        Me.FireAttackDirection(0);
        Seconds(0.6);
        // The blow wears the wall down without breaking it.
        Assert.InRange(wall.Hp, 1, Row(Obstacle).Variable1 - 1);

        // A life of 0 breaks the wall. From about 1 to 1.5 the move of 4 then ends between 5 and
        // 6, so the way is free at once, though the wall may be seen a little longer.
        Map.HitObstaclePlayItem(Me.Index, wall.Index, life: 0, damage: 1);
        Me.ForceMove(0, 0.2f, 4, CharacterMove.EaseType.linear);
        Seconds(0.3);
        Assert.InRange(Me.Node.WorldPosition.Z, 5, 6);
        Until(() => !wall.Node.Active, 2);
    }

    [Fact]
    public void AMineCatchesEvenItsOwnerButOnlyOnceArmedAndIsHeardWhereItLies()
    {
        Start(foeAhead: 8);

        // Laid with no distance, so the owner stands on his own mine.
        Use(Snare);
        Seconds(0.3);
        Assert.False(Me.Has(eAbnormal.Snare));

        // After 0.3 seconds the mine is not armed yet; after 0.7 it has caught him.
        Seconds(0.4);
        Assert.True(Me.Has(eAbnormal.Snare));
        Assert.Equal(nameof(eSound.PlayItem4), Map.GetObstacleObject(1)!.SoundController.Speaker.Current?.Sound.Name);
        Until(() => Map.GetObstacleObject(1) is null, 2);
    }

    /// <summary>
    /// Healing, curing and blinking have no reason here, as nothing has happened to the bot.
    /// Confuse has a reach that ends just below 6: 5.9 is near enough and 6 is not.
    /// </summary>
    [Theory]
    [InlineData(Heal, 2, false)]
    [InlineData(Cure, 2, false)]
    [InlineData(Mark, 20, true)]
    [InlineData(Confuse, 5.9, true)]
    [InlineData(Confuse, 6, false)]
    [InlineData(Blink, 2, false)]
    public void ABotUsesAnItemOnlyWithAReason(ePlayItemType type, float distance, bool uses)
    {
        Start(foeAhead: distance);
        Foe.PlayItemMgr.AddPlayItem(PlayItem1, Row(type).Id);

        Assert.Equal(uses, Foe.PlayItemMgr.IsValidUseAI(PlayItem1, Me));
    }

    [Fact]
    public void ABotsItemWorksAgainstTheBotsEnemies()
    {
        Start();

        // The user is the foe, so the same item that serves the player must now confuse him and
        // spare the bot.
        BattleNetManager.Instance.SendPlayItemUse(Foe.Index, new SyncInfoPlayItem { PlayItemIndex = Row(Confuse).Id, TargetZ = 1 });

        Assert.Equal((true, false), (Me.IsConfused, Foe.IsConfused));
    }

    [Fact]
    public void ARelayedUseIsPlayedOnlyForAHeroDrivenElsewhere()
    {
        Start(foeAhead: 5);
        var blink = new SyncInfoPlayItem { PlayItemSlot = (sbyte)PlayItem1, PlayItemIndex = Row(Blink).Id, PosZ = 5, TargetZ = 9 };

        // This client drives the foe itself, so the relay is ignored and he stays at 5.
        Battle.Receive(new PlayItemUseA { HeroIndex = Foe.Index, InfoPlayItem = blink });
        Assert.Equal(5, Foe.Node.WorldPosition.Z);

        // Without a controlling hero the foe counts as driven elsewhere. The same message now
        // takes him to 9.
        Foe.ControlHeroIndex = GameConfig.EMPTY_CONTROL_HERO_INDEX;
        Battle.Receive(new PlayItemUseA { HeroIndex = Foe.Index, InfoPlayItem = blink });
        Assert.Equal(9, Foe.Node.WorldPosition.Z);
    }

    [Fact]
    public void TheOthersHearAtOnceWhereABlinkHasLed()
    {
        var battle = new StagedBattle().Start(Fighter(1));
        battle.Me.PlayItemMgr.AddPlayItem(PlayItem1, Row(Blink).Id);
        // Empties the list, so that only what the blink sends is left to look at.
        battle.Take<Protocol>();

        battle.Me.FirePlayItem(PlayItem1, 0, 5, angle: 0, isUseCameraRelativeInput: false);

        var sent = battle.Take<Protocol>();
        // The use goes out first and the new position right behind it, without waiting for the
        // next regular report.
        Assert.IsType<PlayItemUseQ>(sent[^2]);
        Assert.Equal(5, Assert.IsType<HeroSyncQ>(sent[^1]).CharacterSyncInfos![1].PosZ, 0.05f);
    }

    [Fact]
    public void EachTeamItemWorksOnItsOwnSide()
    {
        // Each check is a function, so that it reads the squad after its item was used and not
        // when the table is built.
        var squad = new TeamItemRange();
        (ePlayItemType Type, Func<bool> HasWorked)[] items =
        [
            (TeamConfuse, () => squad.Foe.IsConfused && !squad.Mate.IsConfused),
            (TeamRangeSlow, () => squad.Foe.BuffMgr.Stat.MoveSpeed < 1),
            (TeamRangeSilence, () => squad.Foe.Has(eAbnormal.NoSkill) && !squad.Mate.Has(eAbnormal.NoSkill)),
            (TeamRangeCure, () => squad.Mate.BuffMgr.Buffs.Count == 0),
            (TeamRangeSpeedAttackUp, () => squad.Mate.BuffMgr.Stat.MoveSpeed > 1 && squad.Foe.BuffMgr.Buffs.Count == 0),
            (TeamRangeDefenseUp, () => squad.Mate.BuffMgr.Stat.DefenceDamageRate < 1 && squad.Foe.BuffMgr.Buffs.Count == 0),
            (TeamRangeHeal, () => squad.Mate.HitPoint > squad.Foe.HitPoint),
            (TeamTeamObstacle, () => Map.GetZoneObjects(DungeonComponentBase.eType.ObstacleObject).Count == 3),
            (TeamBlink, () => Vector3.Distance(squad.Me.Node.WorldPosition, TeamItemRange.Aim) < 0.1f),
        ];

        foreach (var (type, hasWorked) in items)
        {
            squad.Use(type);
            Seconds(0.2);
            Assert.True(hasWorked(), $"{type} has not worked.");
        }
    }

    [Fact]
    public void AnIceWallSetsABotOfTheOwnTeamAsideUnhurt()
    {
        var range = new TeamItemRange();
        Place(range.Mate, 0, 3);
        // Makes the mate a bot driven by the player's client, so its place can be changed here.
        range.Mate.ControlHeroIndex = range.Me.Index;

        BattleNetManager.Instance.SendPlayItemUse(range.Me.Index, new() { PlayItemIndex = Row(Obstacle).Id, TargetZ = 3 });
        Seconds(0.1);

        // Pushed more than 1 from where the wall rises, like an enemy, but without the stun.
        Assert.True(Vector3.Distance(new Vector3(0, 0, 3), range.Mate.Node.WorldPosition) > 1);
        Assert.NotEqual(eBehaviourState.Impact, range.Mate.behaviourState);
    }

    /// <summary>
    /// Row and level must exist in the data, as a missing one is not caught here.
    /// </summary>
    static Brimzel.Design.PlayItem Row(ePlayItemType type, int level = 1) => PlayItemData.Instance.GetLevelData(type, level)!;

    void Use(ePlayItemType type, int level = 1, float ahead = 0)
    {
        // Overwrites whatever the first slot held, so an item left there by an earlier call is
        // gone.
        Items.AddPlayItem(PlayItem1, Row(type, level).Id);
        Me.FirePlayItem(PlayItem1, 0, ahead, angle: 0, isUseCameraRelativeInput: false);
    }
}
