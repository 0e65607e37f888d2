/*
 * Feeds server messages into a staged battle through Receive and checks what they leave in the
 * scene, on the player's hero and among the requests sent back. Scene reads the static
 * GameSceneManager.Instance anew on each use, so every test first stages its own battle. Within a
 * test the messages build on each other, so their order is part of what is checked. Where a test
 * ends with an empty error log, the messages must also have been handled without complaint.
 */
using Tolvan;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

/// <summary>The messages that a battle against the local servers seldom or never brings.</summary>
public sealed class BattleMessageTests : GameTest
{
    const int DuellistsRing = 11;
    const int FirstLevelItem = 101;
    /// <summary>
    /// Two levels above FirstLevelItem: the supply test names one slot twice and expects 101 to
    /// become 103.
    /// </summary>
    const int ThirdLevelItem = 103;

    static GameSceneManager Scene => GameSceneManager.Instance;

    [Fact]
    public void ARoundMatchGoesThroughItsRoundsAndStartsAnewOnARematch()
    {
        var battle = new StagedBattle { Map = DuellistsRing, Match = eBattleMatchType.SingleRoundMatch }.Start(Fighter(1), Fighter(2, 3));
        // One moment, a minute ahead of the game clock, from which the message times are built, so
        // that the asserts compare exact values instead of a moving clock.
        var (match, now) = (Scene.MatchInfo!, GameConfig.NowTime.AddMinutes(1));
        battle.Receive(new PlayItemTakeA { HeroIndex = 1, PlayItemSlot = 1, PlayItemIndex = FirstLevelItem });
        Assert.Equal(FirstLevelItem, ItemOf(battle.Me, ePlayItemPos.PlayItem1));

        // The wait before a round sets the match's end time to the end of the wait and empties the
        // item slot, so nothing picked up earlier is carried into the round.
        battle.Receive(new RoundReadyWait { ServerTime = now, ReadyEndTime = now.AddSeconds(8) });
        Assert.Equal((now.AddSeconds(8), null), (match.EndTime, ItemOf(battle.Me, ePlayItemPos.PlayItem1)));

        battle.Receive(new RoundStart { ServerTime = now, RoundEndTime = now.AddSeconds(90), SpecialSkillUseTime = now });
        Assert.Equal((now.AddSeconds(90), now), (match.EndTime, battle.Me.SpecialSkill!.UseTime));

        // The current round is the sum of the two teams' wins plus one: 1 + MatchWinScore + 1. The
        // 7 wins sent for team 9 must be left out, or the result would be MatchWinScore + 9.
        battle.Receive(new RoundEnd { TeamRoundWins = new() { [1] = 1, [2] = match.MatchWinScore, [9] = 7 } });
        Assert.Equal((2, match.MatchWinScore + 2), (match.WinTeam(), match.CurrentRound()));

        // With the wins wiped there is no winner, which reads as -1, and the round count is back
        // at zero wins plus one.
        battle.Receive(new ReMatchBattle());
        Assert.Equal((-1, 1), (match.WinTeam(), match.CurrentRound()));
        Assert.Empty(TakeLog(LogLevel.Error));
    }

    [Fact]
    public void ASupplysSkillReachesTheSlotsThatItNames()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3));
        battle.Receive(new PlayItemTakeA { HeroIndex = 1, PlayItemSlot = 1, PlayItemIndex = FirstLevelItem });
        battle.Receive(new PlayItemTakeA { HeroIndex = 1, PlayItemSlot = 2, PlayItemIndex = FirstLevelItem + 100 });

        // The slots in this list count from 0, while PlayItemTakeA counts them from 1. Slot 0 is
        // named twice, so the first item rises two levels, 101 to 103, and the second stays at
        // 201.
        battle.Receive(Supply(eSupplySkillType.PlayItemLvUp, supply => supply.MeLvUpPlayItemSlotIndexs = [0, 0]));
        Assert.Equal((ThirdLevelItem, FirstLevelItem + 100), Items());

        // Here 1 means the first slot, unlike in the zero-based list above. Only PlayItem1 may
        // become empty.
        battle.Receive(Supply(eSupplySkillType.PlayItemHighLvDelete, supply => supply.RemovePlayItemSlots = new() { [1] = 1 }));
        Assert.Equal((null, FirstLevelItem + 100), Items());
        Assert.Empty(TakeLog(LogLevel.Error));

        (int?, int?) Items() => (ItemOf(battle.Me, ePlayItemPos.PlayItem1), ItemOf(battle.Me, ePlayItemPos.PlayItem2));

        static SupplyGet Supply(eSupplySkillType type, Action<SupplyGet> fill)
        {
            // Looks the skill up by its type, so the test does not depend on an id in the data.
            // First throws if no row has the type.
            var skill = SupplySkillData.Instance.Rows.First(row => row.SkillType == (int)type);
            var supply = new SupplyGet { HeroIndex = 1, SupplySkillId = skill.Id };
            fill(supply);
            return supply;
        }
    }

    [Fact]
    public void KillRewardsGoToTheirOwnerAndItsTeamAlone()
    {
        var battle = new StagedBattle { Match = eBattleMatchType.TeamBattleRoyal }.Start(Fighter(1), Fighter(2, 3));
        // The attacker is hero 2 and the team is 2, neither of them the player's, so his credit
        // must still be 0 after both messages.
        battle.Receive(new KillReward { AttackCharacterIndex = 2, DeadCharacterIndex = 1005, Credit = 1 });
        battle.Receive(new KillTeamReward { AttackTeam = 2, AttackCharacterIndex = 2, Credit = 2 });
        Assert.Equal(0, Scene.Credit);

        // The victims are out of view, so their orbs have nowhere to fly from.
        battle[2].Hide();
        // One victim is a character that was never staged, the other a hidden hero. In both cases
        // the orbs must be requested at once, in the order in which the reward lists them.
        foreach (var victim in (short[])[1005, 2])
        {
            battle.Receive(new KillReward { AttackCharacterIndex = 1, DeadCharacterIndex = victim, Credit = 10, OrbIndexs = [3, 5] });
            Assert.Equal([3, 5], battle.Take<OrbTakeQ>().Select(request => request.OrbId));
        }

        // A team reward reaches the player by his team alone, with no attacker named. The credit
        // adds up to 10 + 10 + 20 = 40, and the condition id among the orbs becomes one buff on
        // him.
        battle.Receive(new KillTeamReward { AttackTeam = 1, Credit = 20, OrbIndexs = [GameConfig.BleedingConditionID] });
        Assert.Equal((40, 1), (Scene.Credit, battle.Me.BuffMgr.Buffs.Count));
    }

    [Fact]
    public void ARescueRaisesAHeroWhoseTimeHasJustRunOut()
    {
        var me = Fighter(1);
        var battle = new StagedBattle { Match = eBattleMatchType.TeamBattleRoyal }.Start(me, Fighter(2, 3), Fighter(3, 6, team: 1));
        // The hero is left to die of his groggy state by the passing of time; no message announces
        // the death.
        battle.Me.SetBehaviourState(eBehaviourState.Groggy, isClient: true);
        Until(() => battle.Me.IsDead);

        // The same fighter as a server would describe him on his feet. The rescue takes its
        // position, hit points and stats from here.
        var standing = InView(me);
        battle.Receive(new GroggyAwake { HeroIndex = 1, SyncInfo = standing.SyncInfo, HeroStat = standing.HeroStat });
        Seconds(0.5);

        Assert.True(battle.Me.IsCanAction);
        // The camera must be on the rescued hero, whatever it followed while he was dead.
        Assert.Equal(battle.Me, HeroCameraController.Current!.Target);
    }

    [Fact]
    public void RefusalsLeaveThePlayerFreeToGoOn()
    {
        var battle = new StagedBattle().Start(Fighter(1));
        Scene.FunctionState = eFunctionState.ChestOpen;
        // A refused take concerns a single item, so the chest has to stay open.
        battle.Receive(new ReqError { ReqId = ProtocolId.ChestItemTakeQ, ReqResult = Result.ChestInfoNull });
        Assert.Equal(eFunctionState.ChestOpen, Scene.FunctionState);

        // Without its list the chest cannot be shown, so after these refusals the state must be
        // None and the player can act again.
        battle.Receive(new ReqError { ReqId = ProtocolId.ChestItemListQ, ReqResult = Result.ChestInfoNull });
        battle.Receive(new OrbDeviceTakeA { HeroIndex = 1, OrbDeviceTakeResult = Result.MapOrbDeviceInfoNull });
        Assert.Equal(eFunctionState.None, Scene.FunctionState);
        Assert.Empty(TakeLog(LogLevel.Error));
    }

    [Fact]
    public void ASecondSignInEndsThePlayAndSaysSo()
    {
        var battle = new StagedBattle().Start(Fighter(1));
        // The key is never released, so the hero would walk on for the rest of the test if the
        // second sign-in did not stop him.
        Inject.KeyDown(Key.W);
        Seconds(0.5);
        battle.Receive(new DuplicateUser());
        Seconds(0.5);
        // Read only half a second after the message, then compared a second later: the hero must
        // be at rest by then, not merely slowing down.
        var place = battle.Me.Node.WorldPosition;
        Seconds(1);

        Assert.Equal((false, place), (Scene.IsPlaying, battle.Me.Node.WorldPosition));
        Assert.NotNull(Scenes.FindOne<CommonPopup>());
    }

    /// <summary>
    /// Gives null for an empty slot, which lets the asserts compare a missing item like any other
    /// value.
    /// </summary>
    static int? ItemOf(BattleHero hero, ePlayItemPos slot) => hero.PlayItemMgr.GetPlayItem(slot)?.playItemData.Id;
}
