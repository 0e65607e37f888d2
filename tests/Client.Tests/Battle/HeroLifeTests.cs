/*
 * Follows heroes through death, falling, rebirth and the downed state of team battles, together
 * with the looks and time effects tied to them. Tests that depend on the rules of a match set the
 * battle mode before they create heroes. They then force a state or pass a deadly verdict through
 * Judge, let time run and check what is left over. For a rescue, the client only sends a
 * GroggyAwakeQ; the tests answer it by calling GroggyAwake themselves.
 */
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

public sealed class HeroLifeTests : RingTest
{
    const int LegendHalberd = 10650;

    [Fact]
    public void TheLastKillSlowsTheGameAndTheDeadDissolveAndComeBackWhole()
    {
        ModelCenter.Battle.SetBattleModeData(0, eBattleMatchType.BattleRoyal);
        var (me, foe) = (Me(), Other(0, 3));
        var body = foe.RenderController.body.mRenderer;

        // The foe is the only enemy, so its death is the last kill and brings time down to a
        // tenth.
        Judge(foe, me, eAttackResultType.AttackSuccess_Hit, damage: 9999);
        Assert.True(foe.IsDead);
        Assert.Equal((true, 0), (body.Conceals, body.GetVector(ShaderPropertyToID.Instance.Hidden_Color).W));
        Assert.Equal(0.1f, Time.Scale);

        // A late state change must not bring the dead back; only Rebirth does.
        foe.SetBehaviourState(eBehaviourState.Idle, isClient: false);
        Assert.Equal(eBehaviourState.Dead, foe.behaviourState);
        Until(() => !foe.IsOnMap, 10);

        foe.Rebirth();
        Assert.Equal(foe.Stat.HitPointMax, foe.HitPoint);
        Assert.Equal(0, body.GetFloat(ShaderPropertyToID.Instance.Disappear));
        Assert.False(body.Conceals);
        AssertComesToRest(foe);
    }

    [Fact]
    public void AHeroThatFellIsRebornAtFullSize()
    {
        Me();
        var foe = Other(0, 3);
        foe.SetBehaviourState(eBehaviourState.Fall, isClient: true);
        Until(() => !foe.IsOnMap, 3);
        // The fall shrinks the hero to under half its size before it leaves the map, so Rebirth
        // has to restore the scale.
        Assert.InRange(foe.Node.Scale.X, 0.4f, 0.5f);

        foe.Rebirth();

        Assert.Equal(Vector3.One, foe.Node.Scale);
    }

    [Fact]
    public void WhoeverFallsOnTheWayToAColossusIsRebornWithoutItsGlow()
    {
        ModelCenter.Battle.SetBattleModeData(0, eBattleMatchType.TeamDeathMatch);
        var me = Me(LegendHalberd);
        var (body, glow) = (me.RenderController.body.mRenderer, ShaderPropertyToID.Instance.Rim_Range);
        // Taken before the skill starts, as the value the body must have again after rebirth.
        var usual = body.GetFloat(glow);
        me.FireSpecialSkillForAI(0, 0, 0);
        Until(() => body.GetFloat(glow) == 1, 3);

        // Death strikes while the glow is at its full value of 1, so the transformation never gets
        // to clear it in the usual way.
        me.ChangeDeadState(isImmediate: true);
        Seconds(3);
        me.Rebirth();

        Assert.Equal(usual, body.GetFloat(glow));
    }

    [Fact]
    public void ADownedTeamMateStaysWhereItFellAndIsRescuedByStayingBesideIt()
    {
        ModelCenter.Battle.SetBattleModeData(0, eBattleMatchType.TeamBattleRoyal);
        var (me, mate) = (Me(), Other(8, 5, team: 1));
        mate.SetBehaviourState(eBehaviourState.Groggy, isClient: false);

        // The hero stands one unit away for slightly less than the rescue time, then five units
        // away. Together that is 0.3 seconds more than a rescue takes, yet no request may go out,
        // because time spent away does not count.
        foreach (var (z, seconds) in new[] { (4f, Factors.TeamBattleroyalGroggyAwakeTime - 0.2), (0, 0.5) })
        {
            me.MoveController.SetForcePosition(8, z, 0);
            Seconds(seconds);
        }

        AssertNear(new Vector3(8, 0, 5), mate.Node.WorldPosition);
        Assert.Empty(Sent.OfType<GroggyAwakeQ>());

        me.MoveController.SetForcePosition(8, 4, 0);
        // A full, unbroken stay sends the request, and just one.
        Seconds(Factors.TeamBattleroyalGroggyAwakeTime + 0.2);
        Assert.Single(Sent.OfType<GroggyAwakeQ>());

        mate.GroggyAwake();
        AssertComesToRest(mate);
        Assert.False(mate.groggyAwakeGage.Node.Active);
    }

    [Fact]
    public void WhoeverStandsBetweenTwoDownedTeamMatesRescuesOneAfterTheOther()
    {
        ModelCenter.Battle.SetBattleModeData(0, eBattleMatchType.TeamBattleRoyal);
        Me();
        // Both mates lie half a unit from the hero, who never moves. After the first is up, the
        // second rescue has to start without the hero leaving and returning.
        BattleHero[] mates = [Other(0.5f, 0, index: 2, team: 1), Other(-0.5f, 0, index: 3, team: 1)];
        foreach (var mate in mates)
            mate.SetBehaviourState(eBehaviourState.Groggy, isClient: false);

        foreach (var _ in mates)
        {
            Seconds(Factors.TeamBattleroyalGroggyAwakeTime + 0.2);
            // The last request names the mate now being rescued, so each round answers the newest
            // one.
            HeroManager.Instance.FindHero(Sent.OfType<GroggyAwakeQ>().Last().AwakeHeroIndex)!.GroggyAwake();
        }

        Assert.DoesNotContain(mates, mate => mate.IsGroggy);
    }

    [Fact]
    public void InTeamBattleRoyalTheOwnHeroGoesDownFirstAndDiesWhenNobodyComes()
    {
        ModelCenter.Battle.SetBattleModeData(0, eBattleMatchType.TeamBattleRoyal);
        var (me, foe) = (Me(), Other(0, 1));

        Judge(me, foe, eAttackResultType.AttackSuccess_Hit, damage: 9999);
        // Half a second before the waiting time ends the hero is still down and cannot be killed;
        // half a second after it, he is dead.
        Seconds(Factors.TeamBattleroyalGroggyAwakeWaitTime - 0.5);
        Assert.True(me is { IsGroggy: true, IsImmortal: true });
        Assert.Null(foe.DuringRebirthMyTeamHero);

        Seconds(1);
        Assert.True(me.IsDead);
        // The last state sent is still Groggy: the client does not announce this death as a state
        // of its own.
        Assert.Equal((short)eBehaviourState.Groggy, Sent.OfType<HeroBStateQ>().Last().SyncInfoBState!.BehaviourState);
    }

    [Fact]
    public void ADownedHeroStaysDownWhenItsTransformationEnds()
    {
        ModelCenter.Battle.SetBattleModeData(0, eBattleMatchType.TeamBattleRoyal);
        var (me, foe) = (Me(LegendHalberd), Other(0, 3));
        Buff(me, eConditionType.HalberdLegendSkillTransform);
        Judge(me, foe, eAttackResultType.AttackSuccess_Hit, damage: 9999);

        // Ending the transformation and letting the combo time run out both change the hero's
        // pose, and neither may lift him out of the downed state.
        me.BuffMgr.Clear();
        Seconds(Factors.ComboInitializeNonTargetTime + 0.5);

        Assert.True(me.IsGroggy);
    }

    [Fact]
    public void ASkinThatMovesByItselfStandsInForItsPartAndCloaksWithItUntilArmourIsPutOn()
    {
        MountContent(("Prefabs/Wisp.prefab", """
            node wisp +AnimationSkinEquip
              node skin +Renderer model=Looks/IceWall +SkinnedMaterialsConverter materials="lit"|"lit"|"lit _Cloaking 1"
            """));
        var me = Me();
        var head = me.RenderController.head;

        me.RenderController.ChangeRenderParts(me.Sex, me.HeroInfo.Head!, isLobby: false, selSlot: 1, "Prefabs/Wisp");
        // Fetched while the skin is worn, so that the check at the end can show that it was
        // destroyed and not merely hidden.
        var skin = head.Node.Down<AnimationSkinEquip>()!.skin.mRenderer;
        me.Cloaking(true);
        Seconds(0.3);
        // The head's own renderer is off while the skin replaces it, so the cloak has to reach the
        // skin's material instead.
        Assert.Equal((false, 1), (head.mRenderer.Enabled, skin.GetFloat(ShaderPropertyToID.Instance.Cloaking)));

        me.UpdateEquipment();
        Assert.Equal((true, false), (head.mRenderer.Enabled, skin.IsAlive));
    }

    [Fact]
    public void EachBendOfTimeBeginsItsCurveAnewAndEndsAtNormalSpeed()
    {
        var listener = new Node("stage").Add(new AnimationEventListener { lobbyToBattleCurve = Curve.Linear, duration = 0.5f });
        // The second run shows that the curve starts again from its beginning. If its clock ran
        // on, the scale would already be 1 after 0.3 seconds.
        for (var run = 0; run < 2; run++)
        {
            listener.TimeScale(0.5f);
            Seconds(0.3);
            Assert.InRange(Time.Scale, 0.6f, 0.9f);
            Seconds(1);
            Assert.Equal(1, Time.Scale);
        }
    }
}
