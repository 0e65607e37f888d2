/*
 * Drives the battle scene with messages handed in by the test, from loading a map to the result
 * scene. StagedBattle plays the server: Receive passes a message to the client, Take and Sent give
 * what the client sent, and Me and the indexer give the heroes. Tests of loading use Load or
 * BeginLoading, the others begin with Start, which leaves a running battle. Seconds, Frames and
 * Until let the game run between a message and its check, and Sent is cleared where earlier
 * traffic must not count.
 */
using Brimzel.Character;
using Tolvan;
using TolvanBattle;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class BattleFlowTests : GameTest
{
    const int Colosseum = 4;

    static GameSceneManager Scene => GameSceneManager.Instance;

    [Fact]
    public void AMapLoadsAndItsHeroesStayWhereTheyWerePut()
    {
        var battle = new StagedBattle { StartCredit = 30 }.Load(Fighter(1, 2, 3), Fighter(2, -4, 5, team: 1));
        Assert.Single(battle.Take<LoadingEndQ>());
        Assert.Equal(30, Scene.Credit);

        // A start that comes before the server has confirmed the loading must have no effect; the
        // same message after LoadingEndA makes the heroes land.
        battle.Receive(new BattleStart { ServerTime = GameConfig.NowTime });
        Assert.False(Scene.IsPlaying);

        battle.Receive(new LoadingEndA());
        battle.Receive(new BattleStart { ServerTime = GameConfig.NowTime });
        Assert.Equal(eBehaviourState.Landing, battle.Me.behaviourState);

        Seconds(3);
        Assert.Equal(eBehaviourState.Idle, battle.Me.behaviourState);
        Assert.False(Camera.Main!.Draws((int)eLayer.HiddenObject));
        // Only the ground position is compared, as Fighter was given no height.
        Assert.Equal(new Vector2(2, 3), battle.Me.Node.WorldPosition.XZ());
        Assert.Equal(new Vector2(-4, 5), battle[2].Node.WorldPosition.XZ());
        // Half the viewport's width means that the camera is centred on the player's own hero.
        Assert.Equal(0.5f, Camera.Main!.ToViewport(battle.Me.Node.WorldPosition).X, 0.01f);
    }

    [Fact]
    public void ABattleThatEndsWhileItLoadsIsNotEntered()
    {
        var battle = new StagedBattle();
        battle.BeginLoading(Fighter(1));
        Until(() => MapManager.Instance.State == MapManager.eMapState.Loading);
        // The end has to arrive between Loading and Loaded. The map still finishes, but the client
        // must not report itself ready.
        battle.Receive(new BattleEnd());
        Until(() => MapManager.Instance.State == MapManager.eMapState.Loaded);

        Assert.Empty(battle.Take<LoadingEndQ>());
    }

    [Fact]
    public void NoOtherSceneIsLoadedBetweenAMapAndItsGameRoom()
    {
        new StagedBattle().BeginLoading(Fighter(1));
        var scenes = SceneControlManager.Instance;
        // This is the gap under test: the map has loaded, but the game room is not yet the current
        // scene.
        Until(() => !scenes.IsLoading);
        Assert.NotEqual(eScene.GameRoom, scenes.CurrentScene);

        scenes.LoadScene(eScene.Lobby);
        Seconds(5);

        // Login as the previous scene shows that the request for the lobby was dropped and not
        // merely carried out before the game room.
        Assert.Equal((eScene.Login, eScene.GameRoom), (scenes.PreScene, scenes.CurrentScene));
    }

    [Fact]
    public void AnUnknownMapLeadsBackToTheLobby()
    {
        new StagedBattle { Map = 555 }.BeginLoading(Fighter(1));
        Until(() => Scenes.FindOne<CommonPopup>() != null);
        Seconds(1);
        // Presses the last visible button of the popup, which leads to the lobby.
        Hand.Tap(Scenes.FindOne<CommonPopup>()!.Node.All<Button>(hidden: false)[^1]);
        Until(() => SceneControlManager.Instance.CurrentScene == eScene.Lobby);

        Assert.Contains("555", Assert.Single(TakeLog(LogLevel.Error)));
    }

    [Fact]
    public void TheEndLeadsToTheResultAndSilencesTheClient()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3));
        battle.Receive(new BattleEnd { WinTeam = 1 });
        // Cleared after the end was received, so the check covers all that is sent on the way to
        // the result scene.
        battle.Sent!.Clear();
        Until(() => SceneControlManager.Instance.CurrentScene == eScene.GameResult);

        Assert.Empty(battle.Sent);
        Assert.Equal(BattleNetManager.eProcessState.None, BattleNetManager.Instance.ProcessState);
    }

    [Fact]
    public void ADeathMatchCountsKillsAndBringsTheDeadBack()
    {
        var me = Fighter(1);
        var battle = new StagedBattle { Map = Colosseum, Match = eBattleMatchType.TeamDeathMatch }.Start(me, Fighter(2, 3));
        // Taken while the hero is alive, because the rebirth below needs the position and stats of
        // a living hero.
        var alive = InView(me);
        battle.Receive(new DeadCharacter
        {
            DeadCharacterIndex = 1,
            KillCharacterIndex = 2,
            DeadHeroCredit = 12,
            TeamDeathMatchScores = new() { [2] = 1, [9] = 5 },
        });

        Assert.True(battle.Me.IsDead);
        Assert.True(battle.Me.RebirthTime > GameConfig.NowTime);
        // Team 9 has no heroes here, so its 5 points are ignored and the total is 1. The player
        // who died receives the 12 credits, and the killer's score rises to 1.
        Assert.Equal((1, 1, 12), (Scene.MatchInfo!.TotalScore(), battle[2].HeroInfo.KillScore, Scene.Credit));
        Assert.Equal(2, Scene.MatchInfo.WinTeam());

        Seconds(5);
        alive.SyncInfo.PosX = -5;
        battle.Receive(new Rebirth { HeroIndex = 1, SyncInfo = alive.SyncInfo, HeroStat = alive.HeroStat, GearLv = 1 });
        Until(() => battle.Me.IsCanAction);

        Assert.Equal(new Vector3(-5, 0, 0), battle.Me.Node.WorldPosition);
        Assert.True(battle.Me.IsImmortal);
        Assert.Equal(0.5f, Camera.Main!.ToViewport(battle.Me.Node.WorldPosition).X, 0.01f);

        // Moves the clock to the exact end of the match, which already counts as time out. Sudden
        // death then lifts the limit.
        GameConfig.ServerTime = Scene.MatchInfo.EndTime!.Value;
        Assert.True(Scene.MatchInfo.IsTimeOut());

        battle.Receive(new BattleNotice { BattleNoticeType = eBattleNoticeType.SuddenDeath });
        Assert.False(Scene.MatchInfo.IsTimeOut());
    }

    /// <summary>
    /// The foe is seen at a distance of 3, dies and returns at 30. It must be hidden at once and
    /// also be missing from the targets the client reports as visible.
    /// </summary>
    [Fact]
    public void AnEnemyWhoIsRebornOutOfSightIsHidden()
    {
        var foe = Fighter(2, z: 3);
        var battle = new StagedBattle { Map = Colosseum, Match = eBattleMatchType.TeamDeathMatch }.Start(Fighter(1), foe);
        Seconds(0.5);
        Assert.Equal(eLayer.ViewObject, battle[2].Layer);
        battle.Receive(new DeadCharacter { DeadCharacterIndex = 2, KillCharacterIndex = 1 });
        Seconds(1);

        foe.SyncInfo.PosZ = 30;
        battle.Receive(new Rebirth { HeroIndex = 2, SyncInfo = foe.SyncInfo, HeroStat = foe.HeroStat, GearLv = 1 });
        battle.Sent!.Clear();
        Seconds(0.5);

        Assert.Equal(eLayer.HiddenObject, battle[2].Layer);
        // The last message is the one that counts, since an earlier one may have been sent before
        // the view was updated.
        Assert.Empty(battle.Take<HeroSyncQ>()[^1].VisibleEnemyTargets!);
    }

    [Fact]
    public void InADeathMatchTheFallenStillSeeWhoComesNearAndWhoLeaves()
    {
        var battle = new StagedBattle { Map = Colosseum, Match = eBattleMatchType.TeamDeathMatch }.Start(Fighter(1), Fighter(2, z: 20));
        battle.Receive(new DeadCharacter { DeadCharacterIndex = 1, KillCharacterIndex = 2 });

        // The dead hero lies at the origin. The foe stands out of sight at 20, comes into view at
        // 4 and leaves again, so both changes are checked.
        foreach (var (z, layer) in new[] { (20, eLayer.HiddenObject), (4, eLayer.ViewObject), (20, eLayer.HiddenObject) })
        {
            battle[2].MoveController.SetForcePosition(0, z, 0);
            Seconds(0.5);
            Assert.Equal(layer, battle[2].Layer);
        }
    }

    /// <summary>
    /// Puts the client into a state that differs from the server's and expects one SyncAllA to
    /// replace it.
    /// </summary>
    [Fact]
    public void AFullSyncRestoresABattleInMidFight()
    {
        var me = Fighter(1);
        var battle = new StagedBattle { Map = Colosseum, Match = eBattleMatchType.TeamDeathMatch }
            .Start(me, Fighter(2, 3), Fighter(3, 5, team: 2, isBot: true));
        // Hero 3 is dead only for the client. The sync lists hero 2 alone as dead, so hero 3 must
        // come back to life and its AI must leave the Dead state.
        battle.Receive(new DeadCharacter { DeadCharacterIndex = 3, KillCharacterIndex = 1 });
        battle.Receive(new AiControlCapture { CaptureCharacterIndexs = new() { [3] = 0 } });
        Frames(1);

        // A minute ahead of the client, so the clock has to jump for the check within 0.1 seconds
        // to hold.
        var now = GameConfig.NowTime.AddMinutes(1);
        var mine = InView(me);
        (mine.SyncInfo.PosZ, mine.SyncInfo.HitPoint, mine.ActionState) = (6, 77, eActionState.Combat);
        mine.Buffs = [new BuffInfo { DataIndex = GameConfig.BleedingConditionID, ExpireTime = now.AddSeconds(3) }];
        battle.Receive(new SyncAllA
        {
            CurrentServerTime = now,
            StartServerTime = Scene.startServerTime,
            MyHeroInfoZone = mine,
            MyHeroInfoExtra = new HeroInfoExtra { Credit = 45, FinalStagePass = HeroInfoExtra.CreditPassBit },
            HeroBattleInfos = new() { [1] = new HeroBattleInfo { KillCntAll = 4 } },
            TeamDeathMatchScores = new() { [1] = 4, [2] = 2 },
            DeadHeroInfos = [new DeadHeroInfo { HeroIndex = 2, RebirthTime = now.AddSeconds(4) }],
        });
        Frames(3);

        Assert.Equal(now, GameConfig.NowTime, TimeSpan.FromSeconds(0.1));
        Assert.Equal((6, 77, eStance.CombatStance), (battle.Me.Node.WorldPosition.Z, battle.Me.SyncInfo.HitPoint, battle.Me.Stance));
        Assert.Single(battle.Me.BuffMgr.Buffs);
        // The total is the sum of both teams, 4 + 2 = 6.
        Assert.Equal((45, 4, 6), (Scene.Credit, battle.Me.HeroInfo.KillScore, Scene.MatchInfo!.TotalScore()));
        // Only the credit bit is set in FinalStagePass, so the free pass must read false.
        Assert.Equal((false, true), (Scene.IsHaveFinalStateFreePass, Scene.IsHaveFinalStateCreditPass));
        Assert.Equal((true, false), (battle[2].IsDead, battle[3].IsDead));
        Assert.NotEqual(HeroAI.Dead, battle[3].AI!.currentState);

        battle.Sent!.Clear();
        Seconds(1);
        // About ten position messages a second, give or take one, show that sending goes on at its
        // usual rate after the sync.
        Assert.InRange(battle.Take<HeroSyncQ>().Count, 9, 11);
    }

    [Fact]
    public void AHuntOpensExposesAndEndsWithTheWantedHero()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3), Fighter(3, 6));
        var now = GameConfig.NowTime;
        battle.Receive(new WantedInfo
        {
            WantedHeroIndex = 2,
            WantedStartTime = now.AddSeconds(0.5),
            WantedHero_ExposeTime = now.AddSeconds(1.5),
            WantedEnd_AlarmTime = now.AddSeconds(8),
            WantedEndTime = now.AddSeconds(9),
        });

        // Looks after one and two seconds: the first lies between the start at 0.5 and the
        // exposure at 1.5, the second after both, when the two flags are set together.
        foreach (var expected in (eWantedTimeState[])[eWantedTimeState.Open, eWantedTimeState.Open | eWantedTimeState.Expose])
        {
            Seconds(1);
            Assert.Equal(expected, Scene.WantedTimeState);
        }

        // The wanted hero dies long before the hunt's end at nine seconds, so it is the death that
        // clears it.
        battle.Receive(new DeadCharacter { DeadCharacterIndex = 2, KillCharacterIndex = 3, AliveHeroCnt = 2 });
        Assert.Null(Scene.WantedInfo);
    }

    [Fact]
    public void AReturnFindsTheHuntAndTheMusicOfTheFinalStageAsTheyStand()
    {
        var battle = new StagedBattle().Start(Fighter(1), Fighter(2, 3), Fighter(3, 6));
        Seconds(5);
        // The start of the final stage switches to the map's second music, which the sync below
        // must leave playing.
        battle.Receive(new LimitZoneChange { Radius = 20, IsFinalStageStart = true, StartTime = GameConfig.NowTime.AddMinutes(1) });
        var music = SoundManager.Instance.currentBGMSound;
        Assert.Equal(MapManager.Instance.CurrentMapData!.BGm2Key, music);

        var now = GameConfig.NowTime;
        // Start and exposure already lie in the past, so the hunt is under way on arrival and the
        // icon is marked without a wait.
        battle.Receive(new WantedInfo
        {
            WantedHeroIndex = 2,
            WantedStartTime = now.AddSeconds(-10),
            WantedHero_ExposeTime = now.AddSeconds(-5),
            WantedEnd_AlarmTime = now.AddSeconds(25),
            WantedEndTime = now.AddSeconds(35),
        });
        Assert.True(GameSceneUIController.Instance.battleWindow.minimapUI.heroIcons[1].IsWantedTarget);

        // Names the wanted hero among the dead without a DeadCharacter message; the hunt must end
        // from this list alone.
        battle.Receive(new SyncAllA { CurrentServerTime = now, DeadHeroInfos = [new DeadHeroInfo { HeroIndex = 2, KillCharacterIndex = 3 }] });
        Frames(3);
        Assert.Null(Scene.WantedInfo);
        Assert.Equal(music, SoundManager.Instance.currentBGMSound);
    }

    /// <summary>
    /// Receive tells whether the line stays open. An empty BuffHp makes its handler fail, which
    /// leaves one error in the log but keeps the line; a leave answered with an error result closes
    /// it.
    /// </summary>
    [Fact]
    public void AFailingHandlerIsLoggedAndOnlyARefusedLeaveClosesTheLine()
    {
        var battle = new StagedBattle().Start(Fighter(1));

        Assert.True(battle.Receive(new EchoA()));
        Assert.True(battle.Receive(new BuffHp()));
        Assert.Contains("BuffHp", Assert.Single(TakeLog(LogLevel.Error)));
        Assert.False(battle.Receive(new BattleLeaveA { Result = Result.CharacterInfoNull }));
    }
}
