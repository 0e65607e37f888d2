/*
 * Tests SingleServer, which answers the client's requests inside the game in modes without a
 * network. Start stages the player against a bot two steps ahead that faces him, and Strike sends
 * the request for a first attack. The answers act on the same battle, so the tests read the
 * outcome from its heroes and from the scene.
 */
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

public sealed class SingleServerTests : GameTest
{
    const int StartCredit = 5000;

    StagedBattle battle = null!;

    static SingleServer Server => SingleServer.Instance;

    [Fact]
    public void ABlowInPracticeCostsStaminaAndWoundsItsTarget()
    {
        Start(eGameMode.Practice);
        var (me, foe) = (battle.Me, battle[2]);

        me.SetBehaviourState(eBehaviourState.Attack1, true);
        Strike(1, 2);

        // The range of 1 to one below the maximum proves that something was lost but not
        // everything; the same holds for the wound.
        Assert.InRange(me.SyncInfo.Stamina, 1, me.Stat.StaminaMax - 1);
        Assert.InRange(foe.HitPoint, 1, foe.Stat.HitPointMax - 1);
    }

    [Theory]
    [InlineData(eGameMode.Practice, false)]
    [InlineData(eGameMode.OpeningMission, true)]
    public void ThePlayerFallsOnlyInAMission(eGameMode mode, bool falls)
    {
        Start(mode);
        // With a single hit point left any blow is deadly. In practice the player is filled up to
        // his maximum instead of falling; in the mission he ends at 0.
        battle.Me.HitPoint = 1;

        Strike(2, 1);

        Assert.Equal(falls ? 0 : battle.Me.Stat.HitPointMax, battle.Me.HitPoint);
    }

    [Fact]
    public void ABurnEatsHitPointsEverySecondUntilItEnds()
    {
        Start(eGameMode.Practice);
        var burn = ConditionEffectData.Instance.GetData(GameConfig.BurnConditionID)!;

        battle.Me.BuffMgr.AddBuff(burn.Id);
        // Two seconds longer than the burn, so damage that went on after its end would show.
        Seconds(burn.DurationTime + 2);

        // One bite of Variable2 for each second of the duration. The last argument allows for one
        // bite more or less.
        Assert.Equal(burn.DurationTime * burn.Variable2, battle.Me.Stat.HitPointMax - battle.Me.HitPoint, burn.Variable2);
    }

    [Fact]
    public void CreditsGoToWhoeverSmashes()
    {
        Start(eGameMode.Practice);

        // The bot smashes first and must bring the player nothing. His own smash brings 100, so
        // 5000 becomes 5100.
        Server.Send(new BreakableObjectTakeQ { DoHeroIndex = 2 });
        Server.Send(new BreakableObjectTakeQ { DoHeroIndex = 1 });

        Assert.Equal(StartCredit + 100, GameSceneManager.Instance.Credit);
    }

    [Fact]
    public void WhatOnlyTheNetworkKnowsIsRefused()
    {
        Start(eGameMode.Practice);

        // The returned false is the refusal. The request for credit at the end shows that the
        // server does accept others.
        Assert.False(Server.Send(new PlayItemTakeQ()));
        Assert.False(Server.Send(new ProjectileHitQ { ProjectileIndex = 1 }));
        Assert.False(Server.Process(new HeroSyncAll()));
        Assert.True(Server.Send(new CreditGetQ()));
    }

    [Fact]
    public void InTheMainTutorialAFallenPlayerIsComfortedAndStandsStillMeanwhile()
    {
        Start(eGameMode.Practice);
        // Puts a tutorial without steps of its own in the place of the real prefab, so that only
        // the speech after the fall is on screen.
        MountContent(("Prefabs/Tutorials/MainTutorial.prefab", $"{nameof(SilentTutorial)} : panel"));
        TutorialManager.Instance.StartTutorial(TutorialManager.eTutorialType.MainTutorial, 0, null);
        battle.Me.HitPoint = 1;

        Strike(2, 1);
        Seconds(0.5);
        // The speech stops the game, and the player already has all his hit points back.
        Assert.Equal((true, 0, battle.Me.Stat.HitPointMax), (Hand.Sees("_speaker"), Time.Scale, battle.Me.HitPoint));

        // The first press completes the line, the second ends the speech; the veil is there for a moment longer.
        var place = battle.Me.Node.WorldPosition;
        // The key stays down to the end. The hero must not move while the speech lasts, nor in the
        // moment after it when time already runs but the veil is still there.
        Inject.KeyDown(Key.S);
        Inject.Tap(Key.Enter);
        Seconds(1);
        Inject.Tap(Key.Enter);
        Seconds(0.5);
        Assert.Equal((1, place), (Time.Scale, battle.Me.Node.WorldPosition));

        // Once the veil is gone the same key, still held, moves him, so it was the speech that
        // kept him still.
        Seconds(1);
        Assert.NotEqual(place, battle.Me.Node.WorldPosition);
    }

    void Start(eGameMode mode)
    {
        battle = new StagedBattle { Mode = mode, StartCredit = StartCredit }
            .Start(StagedBattle.Fighter(1), StagedBattle.Fighter(2, z: 2, yaw: 180, isBot: true));
        battle[2].SetBehaviourState(eBehaviourState.Idle, true);
    }

    /// <summary>
    /// The hit is read from the attacker's own first attack, so the request matches what that hero
    /// can really do.
    /// </summary>
    void Strike(short attacker, short target) => Server.Send(new AttackDamageCircleQ
    {
        AttackIndex = attacker,
        AttackNum = eAttackNum.Attack1,
        HitReferenceId = battle[attacker].GetSkillData(eAttackNum.Attack1)!.Hit1,
        TargetIndexs = [target],
    });

    public sealed class SilentTutorial : TutorialModule;
}
