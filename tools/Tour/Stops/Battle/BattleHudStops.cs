/*
 * Stages battles and photographs their heads-up display. HudStop's Visit starts a crowded battle
 * from the match and map that its subclass hands to the constructor, plays it into a busy state,
 * shoots the main view and passes the same running battle to GoOn, where the royal and the duel
 * add views of their own. The stops that derive straight from Stop build their own scene in Visit.
 * What a picture shows depends on the seconds played since the last event, so the calls and the
 * waits between them form one timeline. The screen singletons are touched only once a battle or a
 * yard exists.
 */
using Tolvan;
using TolvanBattle;

namespace Tour;

/// <summary>The screen in the thick of a fight of twelve: bars, numbers, buffs, and the news of a kill.</summary>
abstract class HudStop(eBattleMatchType match, int map = CrowdedBattle.Temple) : Stop
{
    protected const int RareSword = 10120;

    const int Burn = 101;
    const int Zeal = 703;
    const int Marked = 1801;
    const int Fury = 3101;

    protected static GameNotificationUI Notices => GameNotificationUI.Instance;

    public override void Visit(Stage stage)
    {
        var battle = CrowdedBattle.Start(match, map);
        var others = HeroManager.Instance.OtherHeros.Values.ToList();
        // The amount grows by 60 with the place in the list: 0 for the first hero, 60 for the
        // second, 120 for the third, so the bars differ from one another.
        foreach (var (i, hero) in others.Index())
            battle.Wound(hero.Index, 60 * i);

        // The relic and the gear calls take a data row, so the ids of Zeal and Burn must be found
        // in the condition table; Fury and Marked go in by id alone.
        battle.Me.BuffMgr.ReplaceRelicBuff([Buff.Fresh(ConditionEffectData.Instance.GetData(Zeal)!, GameConfig.NowTime)], true);
        battle.Me.BuffMgr.AddBuff(Fury);
        battle.Me.BuffMgr.AddBuff(Marked);
        battle.Me.BuffMgr.SetGearBuffStackCnt(ConditionEffectData.Instance.GetData(Burn)!, 3);
        battle.Me.HeroInfo.SetFeverPoint(60);
        // Only the two royal modes go hunting; the death match, the team rounds and the duel go
        // straight on to the play below.
        if (match is eBattleMatchType.BattleRoyal or eBattleMatchType.TeamBattleRoyal)
            battle.Hunt(5, 12500, 125);

        stage.Play(2);
        // The kills name heroes 4, 10 and 12, who exist only in a crowd. The victim comes first
        // and the killer second, so the second kill belongs to the player, hero 1. A duel skips
        // this, along with its second of play.
        if (others.Count > 1)
        {
            battle.Kill(4, 10);
            stage.Play(1);
            battle.Kill(12, 1);
        }

        GameSceneManager.Instance.AddCredit(50);
        battle.Receive(new EmoticonA { DoHeroIndex = 2, Emoticon = (short)eEmoticonType.Emoticon_Happy });
        stage.Play(0.9);

        battle.Wound(1, 240);
        // The floating number is a literal text and does not come from the wound above. It hangs
        // over hero 5 in a crowd and over hero 2 in a duel, where he is the only opponent; the
        // short play after it catches it in flight.
        FollowHUDUIPool.Instance.TextEffect(battle[others.Count > 1 ? 5 : 2], eTextEffectType.CriticalDamage, "148", isLeft: false);
        stage.Play(0.2);
        stage.Shoot();
        GoOn(stage, battle);
    }

    /// <summary>
    /// Runs after the main view is shot, with the battle still going, so an override can change the
    /// scene without touching that picture. The default does nothing, which leaves a stop with the
    /// main view alone.
    /// </summary>
    protected virtual void GoOn(Stage stage, StagedBattle battle) { }
}

/// <summary>A battle royal, then each of its notices, the card from a chest, the info screen and the own hero's fall.</summary>
sealed class HudRoyalStop() : HudStop(eBattleMatchType.BattleRoyal)
{
    /// <summary>
    /// The four views share one battle, so each starts from what the one before left behind. The
    /// player's fall has to be last, since the dash and the item slot before it act on his living
    /// hero.
    /// </summary>
    protected override void GoOn(Stage stage, StagedBattle battle)
    {
        var screen = GameSceneUIController.Instance;
        var gains = new[] { eAbilityType.PlayerKill_GearLv, eAbilityType.PlayerKill_MaxHpHp, eAbilityType.PlayerKill_Critical };
        screen.followHUDUIPool.myHeroHp.killRewardAbility.Open([.. gains.Select(gain =>
            new AbilityPlayerKillCurValue { AbilityType = gain })]);
        battle.Receive(new FeverItemGet { DoHeroIndex = 1, FeverItemType = (byte)eFeverItemSelectType.Credit, ReferenceId = 1200 });
        battle.Receive(new BonusTpGet { HeroIndex = 6, BonusTpEquipId = RareSword });
        Notices.ShowGameFlowNotification(GameTextManager.GetText(GameTextTag.limitzone1, 30));
        // Takes the first supply skill whose Side is not 1, and throws if the table holds none.
        Notices.ShowSupplyGetNotification(battle[7], SupplySkillData.Instance.Rows.First(skill => skill.Side != 1));
        Notices.ShowRelicGetNotification(
            GameTextManager.GetText(GameTextTag.relic_Effect_Text), GameTextManager.GetText(GameTextTag.condition_name_Zeal));
        Notices.ShowStaminaNotification();
        Notices.Info(GameTextTag.wanted1);
        Notices.Text(GameTextManager.GetText(GameTextTag.endgame1, "Yara"), 2, eGameNotificationUIType.Side);
        GameSceneManager.Instance.IsHaveFinalStateFreePass = true;
        battle.Me.FireDash();
        screen.GetItem(eGetItemType.MonsterPiece, 2);
        // No time is played between the notices above, so they are all raised at the same moment
        // and this single wait serves the whole group.
        stage.Play(0.7);
        stage.Shoot("notices");

        stage.Play(4);
        // The card's picture is put into the pool before the two calls that present the same
        // sword.
        GameResourcePool.Instance.InGameTPCardTexture =
            Assets.Load<Texture>(EquipmentUtil.GetThumbnailTexturePath(RareSword, eSex.Male));
        screen.gameTPGetTopNotice.SetTP(RareSword, 12);
        screen.gameTPGet.TPGet(RareSword, 12);
        stage.Play(1);
        stage.Shoot("card");

        battle.Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, PlayItemData.Instance.GetLevelData(ePlayItemType.Blackhole, 1)!.Id);
        stage.Play(1);
        // Tab is held down while the info view is shot and let go before the kill, so that the
        // info screen does not cover the fall.
        Inject.KeyDown(Key.Tab);
        stage.Play(0.2);
        stage.Shoot("info");

        Inject.KeyUp(Key.Tab);
        battle.Kill(1, 5);
        stage.Play(3.6);
        stage.Shoot("fallen");
    }
}

/// <summary>
/// Takes the temple by default and, being a royal mode, includes the hunt; the main view is its
/// only one.
/// </summary>
sealed class HudTeamRoyalStop() : HudStop(eBattleMatchType.TeamBattleRoyal);

/// <summary>
/// Passes its own map, because the constructor would otherwise choose the temple.
/// </summary>
sealed class HudDeathMatchStop() : HudStop(eBattleMatchType.TeamDeathMatch, CrowdedBattle.DeathMatchMap);

sealed class HudTeamRoundStop() : HudStop(eBattleMatchType.TeamRoundMatch);

/// <summary>A duel, and its knock-out.</summary>
sealed class HudDuelStop() : HudStop(eBattleMatchType.SingleRoundMatch)
{
    protected override void GoOn(Stage stage, StagedBattle battle)
    {
        // Hero 2 is the victim and the player the killer; half a second later the knock-out is on
        // screen.
        battle.Kill(2, 1);
        stage.Play(0.5);
        stage.Shoot("knock-out");
    }
}

/// <summary>The rarer sights: outside the safe zone, with a season quest, a monster's bar, curses, and the last banners.</summary>
sealed class HudLateStop : Stop
{
    const int Giant = 8;
    const int LegendHalberd = 10650;
    const int Colossus = 5001;

    public override void Visit(Stage stage)
    {
        // The quest table is read before Start is called here, so the game has to be booted first.
        StagedBattle.Boot();
        var quest = SeasonQuestData.Instance.Rows.First(row => row.IsBattle == 1);
        ModelCenter.SeasonQuest.SetInfo(new SeasonQuestInfo { Id = (short)quest.Id, SeasonId = 1, Cnt = 1 });
        var me = StagedBattle.Fighter(1, weapon: LegendHalberd);
        me.SelDroneId = GameConfig.DRONEID_BASIC;
        var battle = new StagedBattle { Map = CrowdedBattle.Temple }.Start(me, StagedBattle.Fighter(2, x: -4).Dress(2));
        stage.Play(6);

        var now = GameConfig.NowTime;
        battle.Receive(new SupplyAlarm { SupplyActiveTime = now.AddSeconds(5) });
        // The circle reaches from x = 2 to x = 30, so a fighter at the origin stands 2 outside it.
        // The next one, from x = 10 to x = 26, lies wholly within. The zone view comes 2 played
        // seconds later, about 8 before the shrinking starts.
        battle.Receive(new LimitZoneChange
        {
            CenterX = 16,
            Radius = 14,
            NextCenterX = 18,
            NextRadius = 8,
            StartTime = now.AddSeconds(10),
            EndTime = now.AddSeconds(40),
            AlarmStartCount = 10,
        });

        var monster = battle.Summon(Giant, x: 3, z: -2);
        stage.Play(1.5);
        // Only the bar is told of the half-lost hit points; the monster's own HitPoint is not
        // changed here.
        FollowHUDUIPool.Instance.HitMonsterHUD(monster, monster.HitPoint / 2, monster.HitPoint);
        GameSceneUIController.Instance.ShowSpecialRelicTimer(now.AddSeconds(45));
        stage.Play(0.5);
        stage.Shoot("zone");

        battle.Me.BuffMgr.AddBuff(Colossus);
        GameSceneUIController.Instance.ShowSpecialRelicEffect((int)eConditionType.CreditGetRate);
        GameNotificationUI.Instance.ShowSuddenDeathEffec();
        stage.Play(0.6);
        stage.Shoot("sudden-death");

        // Takes the Colossus buff off again before the last opponent falls, so that it does not
        // carry over into the victory view.
        battle.Me.BuffMgr.Clear();
        stage.Play(4);
        battle.Kill(2, 1);
        battle.Receive(StagedResult.Reward(rank: 1));
        // Waits for the banner itself instead of a fixed time, then lets it play for 1.5 seconds.
        stage.Until(() => GameNotificationUI.Instance.winNotification.Shown);
        stage.Play(1.5);
        stage.Shoot("victory");
    }
}

/// <summary>A relic's blessings on their way into the panel, and each curse that another hero's supply lays on the player.</summary>
sealed class HudRelicsStop : Stop
{
    const int CursingSupply = 8;
    const int Blindness = 3501;

    static readonly int[] Blessings = [703, 3101];

    public override void Visit(Stage stage)
    {
        var yard = new ObjectYard();
        var screen = GameSceneUIController.Instance;
        screen.followHUDUIPool.EnableMyHeroHUD();
        stage.Play(5);

        yard.StandAt<Brimzel.Map.Relic>();
        yard.Battle.Receive(new RelicGetA { HeroIndex = 1, RelicInfoIndex = 1, Lv = 1, MeBuffs = [.. Blessings.Select(Lasting)] });
        stage.Play(0.4);
        stage.Shoot("flight");

        yard.StepAway();
        stage.Play(4);
        // The key is the hero who suffers the buff, here the player, whereas HeroIndex in the
        // message names hero 2, who took the supply.
        var blindness = new Dictionary<short, BuffInfo> { [1] = Lasting(Blindness) };
        yard.Battle.Receive(new SupplyGet { HeroIndex = 2, SupplySkillId = CursingSupply, HeroBuffs = blindness });
        stage.Play(0.5);
        stage.Shoot("blinded");
        // Both views come from the one message: the first after 0.5 played seconds, the second
        // after 1.55.
        stage.Play(1.05);
        stage.Shoot("curse-flight");

        // Shows the effect directly, without adding a buff. The 4 seconds at the head of each
        // round keep it apart from the effect before, and the enum name becomes the view's name.
        foreach (var curse in (eConditionType[])[eConditionType.CreditGetRate, eConditionType.RelicDebufRateAdd])
        {
            stage.Play(4);
            screen.ShowSpecialRelicEffect((int)curse);
            stage.Play(0.5);
            stage.Shoot($"{curse}");
        }

        stage.Play(4);
        screen.ShowEffectChangeGearLevel();
        screen.followHUDUIPool.myHeroHp.ShowAniHeroDeathAbility();
        stage.Play(0.6);
        stage.Shoot("dulled");
    }

    /// <summary>
    /// Expires 60 seconds from the call. The visit plays fewer than 20 seconds after the first of
    /// these is made, so none runs out before the last picture.
    /// </summary>
    static BuffInfo Lasting(int condition) => new() { DataIndex = condition, ExpireTime = ObjectYard.In(60) };
}

/// <summary>The countdown, the start, and the warnings of an idle player and of a lost connection.</summary>
sealed class HudStartStop : Stop
{
    public override void Visit(Stage stage)
    {
        new StagedBattle { Map = CrowdedBattle.Temple }.Start(StagedBattle.Fighter(1), StagedBattle.Fighter(2, x: 30).Dress(2));
        var screen = GameSceneUIController.Instance;
        stage.Play(0.4);
        stage.Shoot("countdown");

        stage.Until(() => screen.specialNotificationUI.root.Shown);
        stage.Play(0.4);
        stage.Shoot();

        // The idle warning has to be earned by playing its full waiting time without any input,
        // while the network warning is simply switched on afterwards, so both stand in one
        // picture.
        screen.battleWindow.myHeroActionDetect.Enabled = true;
        stage.Play(UIMyHeroActionDetect.WARNING_TIME);
        screen.battleWindow.networkWarning.SetState(NetworkWarnigUI.eState.Block);
        stage.Play(0.4);
        stage.Shoot("warnings");
    }
}
