/*
 * Stages crowded battles and feeds them server messages in place of a real match. SpectatorStop
 * carries the whole course of the watching scene, and its three sealed heirs differ only in the
 * match type and observer flag they pass to it. The other two stops run a death match to its
 * victory and a duel to the offer of a rematch. State set in one step, such as the scores, carries
 * over into the later pictures.
 */
using Tolvan;
using TolvanBattle;

namespace Tour;

/// <summary>A fallen player who watches the one who struck him down, or a mate.</summary>
abstract class SpectatorStop(eBattleMatchType match, bool asObserver = false) : Stop
{
    public override void Visit(Stage stage)
    {
        var map = match == eBattleMatchType.TeamDeathMatch ? CrowdedBattle.DeathMatchMap : CrowdedBattle.Temple;
        var battle = CrowdedBattle.Start(match, map, asObserver);
        // The amount grows with the index, so hero 3 is passed 120 and hero 6 is passed 240.
        foreach (var hero in HeroManager.Instance.OtherHeros.Values)
            battle.Wound(hero.Index, 40 * hero.Index);

        battle.Kill(4, 10);
        battle.Kill(1, 5);
        // The request for a hero to observe is read below, so spectating must have begun first.
        stage.Until(() => SpectatorMode.IsWatching);

        // The last request decides whom to show. The pattern fails on an empty list, and then hero
        // 2 is granted instead.
        var watched = battle.Take<ObserveHeroQ>() is [.., var asked] ? asked.ObserveHeroIndex : (short)2;
        battle.GrantView(watched);
        battle.Receive(new SyncForObserve { HeroObserveInfo = new() { HeroIndex = watched, PlayItems = [Item(1, 0), Item(3, 8)] } });
        battle[7].SpecialSkill?.IsSpecialSkillOn = true;
        stage.Play(1.5);
        stage.Shoot();
    }

    /// <summary>
    /// Item(3, 8) gives id 301 and a time seven seconds ahead; Item(1, 0) gives id 101 and a time
    /// one second past, so it is already usable.
    /// </summary>
    static HeroObservePlayItem Item(int type, double readyIn) =>
        new() { PlayItemId = (type * 100) + 1, AbleTime = GameConfig.NowTime.AddSeconds(readyIn - 1) };
}

sealed class SpectatorRoyalStop() : SpectatorStop(eBattleMatchType.BattleRoyal);

sealed class SpectatorTeamStop() : SpectatorStop(eBattleMatchType.TeamBattleRoyal);

sealed class SpectatorObserverStop() : SpectatorStop(eBattleMatchType.TeamDeathMatch, asObserver: true);

/// <summary>A death match: its boards, the wait for a rebirth, sudden death and the victory.</summary>
sealed class TeamDeathMatchStop : Stop
{
    public override void Visit(Stage stage)
    {
        var battle = CrowdedBattle.Start(eBattleMatchType.TeamDeathMatch, CrowdedBattle.DeathMatchMap);
        battle.Wound(2, 300);
        battle.Score(8, 1, 12, 9);
        battle.Score(4, 10, 12, 10);
        battle.Receive(new PinA { DoHeroIndex = 3, PinType = (byte)ePinType.Assemble });
        battle.Receive(new EmoticonA { DoHeroIndex = 5, Emoticon = (short)eEmoticonType.Emoticon_Happy });
        stage.Play(1);
        stage.Shoot();

        var winScore = GameSceneManager.Instance.MatchInfo!.MatchWinScore;
        // Both sides are put one point short of the win: a limit of 30 gives 29 and 29.
        battle.Score(1, 9, winScore - 1, winScore - 1);
        GameSceneManager.Instance.BattleNotice(eBattleNoticeType.SuddenDeath);
        stage.Play(1.5);
        stage.Shoot("rebirth");

        // The hero was shown waiting for his rebirth, so he is brought back before the result is
        // staged.
        battle.Me.Rebirth();
        StagedResult.End(battle, StagedResult.Reward(rank: 1));
        stage.Play(1.5);
        stage.Shoot("victory");
    }
}

/// <summary>A duel's board, and the question of a rematch.</summary>
sealed class TeamRematchStop : Stop
{
    public override void Visit(Stage stage)
    {
        var battle = CrowdedBattle.Start(eBattleMatchType.SingleRoundMatch);
        ModelCenter.Battle.InGameSelDroneId = DroneData.Instance.Rows.MinBy(drone => drone.BatteryConsumtion)!.Id;
        GameSceneManager.Instance.MatchInfo!.SetScores(new() { [1] = 2, [2] = 1 });
        stage.Play(1);
        stage.Shoot("board");

        battle.Receive(new RoundEnd());
        battle.OfferRematch(2, 1);
        stage.Play(7);
        stage.Shoot();
    }
}
