/*
 * Stages a crowded team battle for each test and checks what is drawn over the characters: health
 * bars, names, blow texts, marks, emoticons and pickups, along with the warning for the safe zone.
 * A test wounds, kills, moves or buffs heroes or hands the battle a message, lets time run, and
 * reads the widgets through Hud or a hero's HpUI. The waits are part of the checks, since trails,
 * popups and queues run on time. Overlaps of text are judged on bounds that LettersOf has trimmed.
 */
using TolvanBattle;

namespace Client.Tests;

/// <summary>What follows the characters over the battlefield.</summary>
[Trait(Lane.Name, Lane.Fights)]
public sealed class HudTests : GameTest
{
    const int Fury = 3101;

    readonly StagedBattle battle = CrowdedBattle.Start(eBattleMatchType.TeamBattleRoyal);

    static FollowHUDUIPool Hud => FollowHUDUIPool.Instance;

    [Fact]
    public void BarsStandOverTheirHeroesInTheSameFrameAndAQuietFrameLeavesNoGarbage()
    {
        // The sent messages are not gathered in this test, so they cannot add to the garbage that
        // is counted.
        battle.Sent = null;
        battle.Me.BuffMgr.AddBuff(Fury);
        Seconds(2);
        Assert.Equal(0, Garbage(() => Frames(30)));

        Inject.KeyDown(Key.S);
        for (var frame = 0; frame < 20; frame++)
        {
            Frames();
            var seen = Camera.Main!.ToUi(battle[5].HUDTransform.WorldPosition);
            // The place is worked out from this frame's camera and hero, so a bar that lagged one
            // frame behind would miss it while the view moves. X and Y are rounded to whole units
            // before the height is added.
            Assert.Equal(new Vector3(MathF.Round(seen.X), MathF.Round(seen.Y) + UIEnemyHp.HEIGHT, 0), battle[5].HpUI!.Node.Position);
        }
    }

    [Fact]
    public void ABlowDropsTheBarAtOnceAndItsTrailInHalfASecond()
    {
        var bar = battle[5].HpUI!;
        battle.Wound(5, battle[5].HitPoint * 0.4f);
        // No frame has run since the blow: the front has already lost its 40 percent, the trail
        // has not begun to fall.
        Assert.Equal((0.6f, 1), (MathF.Round(bar.FillAmount, 2), bar._hpBarBack.Fill));

        Seconds(0.25);
        // The trail falls evenly from 1 to 0.6 in half a second, so halfway through it stands at
        // 0.8.
        Assert.Equal(0.8f, bar._hpBarBack.Fill, 0.02f);
        Seconds(0.3);
        Assert.Equal(0.6f, bar._hpBarBack.Fill, 0.001f);

        // Whoever still stands has more than an empty bar.
        battle.Wound(5, battle[5].HitPoint - 1);
        // The bar stops at 0.06 instead of showing the share of the one point that is left.
        Assert.Equal(0.06f, bar.FillAmount, 0.001f);
    }

    [Fact]
    public void ABarHasANotchForEach160HealthAndGoesWithADeadOrDownedOpponent()
    {
        var bar = (UIEnemyHp)battle[5].HpUI!;
        foreach (var (most, notches) in new[] { (800, 4), (850, 5), (150, 0) })
        {
            battle[5].HeroInfo.SetHitPointMax(most);
            Frames();
            // A notch stands between full steps and not at the end: 800 / 160 is 5 parts with 4
            // notches, 850 has a sixth, shorter part and so 5, and 150 does not fill one step.
            Assert.Equal(notches, bar.splitParents.Node.Children.Count(notch => notch.Active));
        }

        // The limits are set before the kill, so the wait of the downed heroes is known when their
        // bars are next drawn. The seconds are rounded up, which turns a little under 2.5 into
        // "3s".
        battle[2].groggyAwakeGage.GroggyAwakeLimitTime = battle[6].groggyAwakeGage.GroggyAwakeLimitTime =
            GameConfig.NowTime.AddSeconds(2.5);
        battle.Kill(5, 1);
        Frames(2);
        Assert.Equal((false, false), (bar.Node.Shown, battle[6].HpUI!.Node.Shown));
        Assert.Equal("3s", ((UIEnemyHp)battle[2].HpUI!).groggyAwakeTime.time.Text);

        battle[6].GroggyAwake();
        Frames(2);
        Assert.True(battle[6].HpUI!.Node.Shown);
        // The false result tells the caller that a dead hero gets no text.
        Assert.False(Hud.TextEffect(battle[5], eTextEffectType.Damage, "1", isLeft: true));
    }

    [Fact]
    public void TheColossusShowsTheBlowsItCanStillTakeInPlaceOfItsHealth()
    {
        const int Colossus = 5001;
        var bar = ((UIEnemyHp)battle[8].HpUI!).halberdLegendHp;
        battle[8].BuffMgr.AddBuff(Colossus);
        for (var blow = 0; blow < 3; blow++)
            battle[8].BuffMgr.UpdateFromAction(eBuffUpdateAction.HalberdLegendSkillShieldDamage);

        Frames(2);
        // Three blows have used up half of the shield, although no health was taken.
        Assert.Equal((true, 0.5f), (bar.ui.Shown, bar.foregroundBar.Fill));
    }

    [Fact]
    public void TheScreenWarnsOnlyOutsideTheSafeZone()
    {
        var warning = GameSceneUIController.Instance.battleWindow.limitZoneOutWarningUI.effect;
        // The zone is to start changing a minute from now, so the warning is judged on the radius
        // as received. The own hero stands between 9 and 11 from the centre, inside the first
        // circle and outside the second.
        var later = GameConfig.NowTime.AddMinutes(1);
        foreach (var (radius, warns) in new[] { (11, false), (9, true) })
        {
            battle.Receive(new LimitZoneChange { CenterX = 10, Radius = radius, StartTime = later, EndTime = later.AddMinutes(1) });
            Frames(2);
            Assert.Equal(warns, warning.Shown);
        }
    }

    [Fact]
    public void EachKindOfBlowShowsItsTextOrItsMarkAndGivesThemBack()
    {
        foreach (var type in Enum.GetValues<eTextEffectType>())
        {
            Hud.TextEffect(battle[5], type, "7", isLeft: type != eTextEffectType.CriticalDamage);
            Frames();

            var texts = Hud.Node.All<UITargetText>(hidden: false);
            // Kinds 6, 8 and 9 show a mark without text, 2 to 5 show both, and 7 and those outside
            // 2 to 9 show text alone.
            Assert.Equal((int)type is 6 or 8 or 9 ? 0 : 1, texts.Count(text => text._animation.IsPlaying()));
            Assert.Equal((int)type is >= 2 and <= 9 and not 7
                ? [type]
                : [], Hud.Node.All<CriticalEffect>(hidden: false).Select(mark => mark.kind));
            Seconds(1.1);
            // The texts must be back in the pool before the next kind is shown, or they would be
            // counted with it.
            Assert.Empty(Hud.Node.All<UITargetText>(hidden: false));
        }
    }

    [Fact]
    public void WhatStandsOverHeroesOnOneSpotStaysApartAndLeavesTheirBodiesInView()
    {
        foreach (var (index, north) in new[] { (5, 0.4f), (6, 0.2f), (7, -0.3f) })
            battle[index].MoveController.SetForcePosition(0.2f, north, 0);

        Seconds(1);
        Hud.TextEffect(battle[5], eTextEffectType.Buff, "Revealed", isLeft: true);
        Hud.TextEffect(battle[1], eTextEffectType.Heal, "HP +300", isLeft: true);
        Hud.TextEffect(battle[5], eTextEffectType.Damage, "108", isLeft: true);
        Hud.TextEffect(battle[6], eTextEffectType.Damage, "75", isLeft: true);
        Frames(20);

        // The bounds are read when the query is run, so the later check against the notice sees
        // where the words are by then, not where they were.
        var words = Hud.Node.All<UITargetText>(hidden: false).Select(text => text._label.Bounds);
        UIEnemyHp[] plates = [.. new[] { 1, 5, 6, 7 }.Select(index => (UIEnemyHp)battle[index].HpUI!)];
        var names = plates.Where(plate => plate.nickName.InView).Select(plate => plate.nickName.Bounds);
        var lines = words.Concat(names).Concat(plates.Select(plate => plate._hpBar.Node.Get<Widget>()!.Bounds));

        Rect[] rooms = [.. lines.Select(LettersOf)];
        // Four words and four bars are always wanted, and up to four names may join them. The
        // lower end of 9 demands at least one name, so hiding them all cannot pass as keeping
        // apart.
        Assert.InRange(rooms.Length, 9, 12);
        Assert.DoesNotContain(rooms, room => rooms.Any(other => other != room && room.Overlaps(other)));

        // A notice that comes now hides none of the words.
        GameNotificationUI.Instance.Info(GameTextTag.wanted1);
        Frames(5);
        var notice = GameNotificationUI.Instance.infoNotificationUI.Node.Down<TextPlate>(hidden: false)!.Node.Get<Widget>()!.Bounds;
        Assert.DoesNotContain(words, word => LettersOf(word).Overlaps(notice));
        Assert.True(plates[0].nickName.InView);

        // The name of who stands before them would hide them, until he goes.
        foreach (var (south, isNamed) in new[] { (-2, false), (-8, true) })
        {
            battle[5].MoveController.SetForcePosition(0.2f, south, 0);
            Seconds(1);
            // Plate 1 belongs to hero 5: his name gives way while he stands in front of the others
            // and returns once he is well clear of them.
            Assert.Equal(isNamed, plates[1].nickName.InView);
        }
    }

    [Fact]
    public void NothingLooksOutFromUnderAPanelExceptAThinBarAndTheOwnOne()
    {
        var (plate, own) = ((UIEnemyHp)battle[10].HpUI!, Hud.myHeroHp);
        // The panel is 60 by 60, so it reaches 30 to either side of the place it is given below.
        var panel = new Node("panel", GameSceneUIController.Instance.Node)
            .Add(new Sprite { SpriteName = "Hud_Panel", Size = new Vector2(60) });
        foreach (var (bar, aside, isNamed, isSeen) in new[]
        {
            (plate, 90, false, true), (plate, 20, false, false), (plate, -200, true, true), (own, 20, true, true),
        })
        {
            // At 90 aside the name gives way but the thin bar stays, at 20 both are hidden, and at
            // -200 both are back. The own hero's plate stays in view even at 20.
            panel.Node.Position = bar.Node.Position + new Vector3(aside, 0, 0);
            Seconds(1);
            Assert.Equal((isNamed, isSeen), (bar.nickName.InView, bar._hpBar.Node.Get<Widget>()!.InView));
        }

        Hud.TextEffect(battle[10], eTextEffectType.CriticalDamage, "108", isLeft: true);
        Frames(20);
        Widget[] news =
        [
            Hud.Node.All<UITargetText>(hidden: false).Single()._label, Hud.Node.All<CriticalEffect>(hidden: false).Single().word,
        ];
        foreach (var line in news)
        {
            // The panel is dropped right on the line, which has one frame to get out. The distance
            // of 30 to 100 also keeps it from fleeing too far from its hero.
            panel.Node.Position = new Vector3(line.Bounds.Center, 0);
            Frames();
            Assert.False(LettersOf(line.Bounds).Overlaps(panel.Bounds));
            Assert.InRange(Vector2.Distance(line.Bounds.Center, panel.Bounds.Center), 30, 100);
        }
    }

    [Fact]
    public void WhatTellsOfABlowOrAMoodLeavesTheOwnHeroInView()
    {
        // It is over and beside its hero, where the own one may stand.
        battle[5].MoveController.SetForcePosition(0.4f, -0.9f, 0);
        battle[6].MoveController.SetForcePosition(0.2f, -2.6f, 0);
        Seconds(1);
        // This kind shows a text and a mark together, so both are there to be tested against the
        // chest.
        Hud.TextEffect(battle[5], eTextEffectType.BleedDamage, "108", isLeft: true);
        battle.Receive(new EmoticonA { DoHeroIndex = 6, Emoticon = (short)eEmoticonType.Emoticon_Happy });
        Frames(20);

        // A narrow strip, 2 wide and 30 high, around a point one unit above the own hero's feet.
        var chest = Rect.Around(Camera.Main!.ToUi(battle.Me.Node.WorldPosition + Vector3.UnitY).XY(), new Vector2(2, 30));
        Widget[] over =
        [
            Hud.Node.All<UITargetText>(hidden: false).Single()._label, Hud.Node.All<CriticalEffect>(hidden: false).Single().word,
            Hud.Node.All<EmoticonAnimHUD>(hidden: false).Single().balloon.face,
        ];
        Assert.DoesNotContain(over, widget => widget.Bounds.Overlaps(chest));
    }

    [Fact]
    public void AHerosNextEmoticonTakesOverTheBalloonOfTheLast()
    {
        foreach (var emotion in new[] { eEmoticonType.Emoticon_Happy, eEmoticonType.Emoticon_Sad })
        {
            battle.Receive(new EmoticonA { DoHeroIndex = 5, Emoticon = (short)emotion });
            Seconds(1.5);
        }

        // The second emoticon came 1.5 seconds ago. One balloon with the new face means that it
        // took over the first and began its time again.
        Assert.Equal("Emoticon_Sad", Assert.Single(Hud.Node.All<EmoticonAnimHUD>(hidden: false)).balloon.face.SpriteName);
        Seconds(0.5);
        Assert.False(Hud.IsShowingEmoticon(battle[5]));
    }

    [Fact]
    public void PickupsAtOnceAreOneAndLaterOnesWaitTheirTurn()
    {
        var popup = Hud.uiGetItem;
        Hud.GetItem(eGetItemType.Frog, 1);
        Hud.GetItem(eGetItemType.Frog, 1);
        Hud.GetItem(eGetItemType.MonsterPiece, 1);
        Hud.GetItem(eGetItemType.MonsterPiece, 2);
        // Equal pickups are added up: two frogs read x2 at once, while the pieces, 1 + 2, wait and
        // then read x3.
        Assert.Equal(("Icon_Frog", "x2"), (popup._sprite.SpriteName, popup._label.Text));

        Seconds(1.3);
        Assert.Equal(("Icon_Screw", "x3"), (popup._sprite.SpriteName, popup._label.Text));
        Seconds(1.3);
        Assert.False(popup.Node.Shown);
    }

    [Fact]
    public void SpentFeverRunsFullBeforeItEmptiesAndCreditsInARowAddUp()
    {
        var (gauge, credits) = (Hud.myHeroHp.feverGage.feverGage, Hud.myHeroHp.goldDisplay);
        battle.Me.HeroInfo.SetFeverPoint(FactorREFData.Instance.data.FeverPointMax / 2);
        GameSceneManager.Instance.AddCredit(50);
        Seconds(1);

        battle.Me.HeroInfo.SetFeverPoint(0);
        GameSceneManager.Instance.AddCredit(70);
        Seconds(0.45);
        // The points are already 0, yet the gauge climbs from half to nearly full before it
        // drains.
        Assert.InRange(gauge.Fill, 0.85f, 1);

        Seconds(1.4);
        // The second credit came while the first was on show, so the sum is 50 + 70 and the
        // display's time starts anew. It is still there after 1.85 seconds and gone by 2.15.
        Assert.Equal((0, "Credits +120", true), (gauge.Fill, credits.goldText.Text, credits.mainObject.Shown));
        Seconds(0.3);
        Assert.False(credits.mainObject.Shown);
    }

    /// <summary>The empty rims above and below the letters may meet.</summary>
    static Rect LettersOf(Rect line) => Rect.Around(line.Center, line.Size * new Vector2(1, 0.65f));
}
