/*
 * Works the practice mode's panel by its buttons and commands and checks the hero, the monsters
 * and the switches behind them. The constructor enters a practice for each test, with a fixed
 * random seed, and Enter returns only when a single monster stands ready. Heroes, Opponent and Me
 * are looked up at each use, so they follow a practice entered anew within a test. The local
 * server answers, so no messages are handed in.
 */
using Brimzel.Character;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class PracticeTests : GameTest
{
    const int Hammer = 10520;

    StagedBattle battle = null!;

    public PracticeTests()
    {
        // Has to come before Enter, so that the random choices made while the practice starts are
        // repeatable too.
        Rand.Seed(1);
        Enter();
    }

    static HeroManager Heroes => HeroManager.Instance;

    /// <summary>
    /// Whichever monster comes first at the moment of the call, so it may be another one after a
    /// death; it throws when there is none.
    /// </summary>
    static Monster Opponent => Heroes.Monsters.Values.First();

    BattleHero Me => battle.Me;

    [Fact]
    public void TheMonsterStandsStillUntilItIsWokenAndThenFightsBack()
    {
        Seconds(4);
        // Four seconds next to a monster without a scratch: its AI is off until the button wakes
        // it.
        Assert.Equal(Me.Stat.HitPointMax, Me.HitPoint);

        Hand.Tap("ImmortalButton");
        Hand.Tap("AIButton");
        Until(() => Opponent.IsAttacking, 10);
        // Takes a fifth of the hero's health past the monster altogether. An immortal hero must be
        // back at his maximum all the same, within one point.
        SingleServer.Instance.SendBuffHp(Me.Index, -Me.HitPoint / 5, Tolvan.eHpChangeType.AreaBuffBlackhole, Me.Index);
        Seconds(6);
        Assert.Equal(Me.Stat.HitPointMax, Me.HitPoint, tolerance: 1);

        // The same button switches it off again, and now the monster's blows must cost health.
        Hand.Tap("ImmortalButton");
        Until(() => Me.HitPoint < Me.Stat.HitPointMax - 1, 10);
    }

    [Fact]
    public void BlowsFellAMonsterAndItsPlaceComesFree()
    {
        var most = FactorREFData.Instance.data.MonsterPracticeCount;
        // One monster is there already, so these taps ask for two more than the limit allows.
        for (var i = 0; i < most + 1; i++)
            Hand.Tap("CreateNPCButton");

        Assert.Equal(most, Heroes.Monsters.Count);

        Hand.Tap("StaminaButton");
        // Ends as soon as one monster has fallen; the bound of 300 blows keeps a fight without
        // effect from running forever.
        for (var blows = 0; blows < 300 && Heroes.Monsters.Values.All(monster => monster.IsLive); blows++)
        {
            var beside = Opponent.Node.WorldPosition;
            // Put back before each blow, 1.6 south of the monster and facing north, since either
            // of them may have moved.
            Me.MoveController.SetForcePosition(beside.X, beside.Z - 1.6f, 0);
            Hand.Tap("attackButton");
            Seconds(0.3);
        }

        // Stamina is still full after all the blows, which shows that the switch above works.
        Assert.Equal(Me.Stat.StaminaMax, Me.SyncInfo.Stamina);
        // A fallen monster is counted until it is taken away, so its place comes free only some
        // time after the last blow.
        Until(() => Heroes.Monsters.Count < most, 6);
        Hand.Tap("CreateNPCButton");
        Assert.Equal(most, Heroes.Monsters.Count);
    }

    [Fact]
    public void TheHeroCanBeRaisedAndPutBackAsHeCame()
    {
        // Noted before any button is pressed, as these are the values that the reset has to bring
        // back.
        var (level, most, damage) = (Me.HeroInfo.GearLevel, Me.Stat.HitPointMax, Hand.Read("attackDamageValue"));
        var dealt = Me.Stat.CalcDamage;

        Hand.Tap("GearLvUpButton");
        Hand.Tap("MaxHpButton");
        Hand.Tap("HpButton");
        Assert.Equal(level + 1, Me.HeroInfo.GearLevel);
        Assert.True(Me.Stat.CalcDamage > dealt);
        Assert.NotEqual(damage, Hand.Read("attackDamageValue"));
        // The maximum is raised first and the health filled up afterwards; the other way round the
        // hero would be filled only to his old maximum.
        Assert.Equal(FactorREFData.Instance.data.IngameLimitMaxHp, Me.HitPoint);

        Hand.Tap("InitHeroButton");
        Assert.Equal((level, most, most), (Me.HeroInfo.GearLevel, Me.Stat.HitPointMax, Me.HitPoint));
    }

    [Fact]
    public void ThePanelTellsTheDamageOfAnAwakenedWeapon()
    {
        var plain = Hand.Read("attackDamageValue");

        // Enters a second practice, this time with the awakened weapon; the text noted above comes
        // from the one the constructor entered.
        Enter(eEquipmentAwakening.Great);
        Assert.NotEqual(plain, Hand.Read("attackDamageValue"));
    }

    [Fact]
    public void ItemsFillTheFreeSlotsAndThenAskWhichToReplace()
    {
        Hand.Tap("PlayItemButton");
        Hand.Tap("Cure");
        Hand.Tap("Snare");
        Hand.Tap("Snare");
        // The second Snare takes no slot of its own but raises the carried one from level 1 to 3.
        Assert.Equal([(ePlayItemType.Cure, 1), (ePlayItemType.Snare, 3)], Carried());

        Hand.Tap("Blink");
        // Both slots are taken, so Blink waits for an answer; the key 1 gives up the first slot
        // and Snare stays as it was.
        Inject.Tap(Key.Digit1);
        Frames(2);
        Assert.Equal([(ePlayItemType.Blink, 1), (ePlayItemType.Snare, 3)], Carried());
        // The new item does not inherit any cool time from the slot.
        Assert.True(Me.PlayItemMgr.IsCanUse(ePlayItemPos.PlayItem1));

        IEnumerable<(ePlayItemType, int)> Carried() => new[] { ePlayItemPos.PlayItem1, ePlayItemPos.PlayItem2 }
            .Select(slot => Me.PlayItemMgr.GetPlayItem(slot)!.playItemData)
            .Select(row => ((ePlayItemType)row.ItemType, row.ItemLevel));
    }

    [Fact]
    public void AnEndlessSkillCanBeUsedAgainAndAgain()
    {
        Hand.Tap("InfinityCoolTime");
        // The cool time switch is already on. The first tap keeps it on, the second takes both off
        // and the third brings both back, so the skill's switch carries the other along.
        foreach (var isOn in (bool[])[true, false, true])
        {
            Hand.Tap("InfinitySpecialSkill");
            var practice = PracticeManager.Instance;
            Assert.Equal((isOn, isOn), (practice.IsInfinityCoolTime, practice.IsInfinitySpecialSkill));
        }

        for (var use = 0; use < 3; use++)
        {
            Hand.Tap("specialSkillButton");
            // Within a second of each tap the skill must start, which it could not do if the use
            // before had left it empty or cooling.
            Until(() => Me.behaviourState == eBehaviourState.SpecialSkill1, 1);
            Seconds(5);
        }
    }

    [Fact]
    public void OneBotCanBeCalledInAndItFightsWhenWoken()
    {
        var practice = PracticeManager.Instance;
        // Clears away the monster as well, so the loss of health at the end can only come from the
        // bot.
        practice.Command(PracticeManager.ePracticeCommand.ClearAllCreated);
        practice.Command(PracticeManager.ePracticeCommand.CreateEnemyHero);
        practice.Command(PracticeManager.ePracticeCommand.CreateEnemyHero);
        // The second command adds nobody: there is room for one bot.
        Assert.Single(Heroes.OtherHeros);

        Hand.Tap("AIButton");
        Until(() => Me.HitPoint < Me.Stat.HitPointMax - 1, 10);
    }

    [Fact]
    public void TheExitQuestionHoldsTheGameAndASecondPracticeStartsClean()
    {
        // Both settings are changed on purpose, so that the second practice can be seen to start
        // without them.
        Hand.Tap("AIButton");
        Hand.Tap("AttackTypeRightButton");
        Assert.True(Hand.Sees("attackDirectionButton"));
        Assert.Equal(Option.eAttackType.AutoTarget, Option.Instance.AttackType);

        Answer("noButton");
        Assert.Equal(1, Time.Scale);
        Answer("yesButton");
        Until(() => SceneControlManager.Instance is { CurrentScene: eScene.Lobby, IsChangingScene: false });

        Enter();
        Assert.False(PracticeManager.Instance.IsAIOn);
        Assert.True(Hand.Sees("attackButton"));
        // The numbering starts afresh: the only monster has the first index again, not one
        // following those of the practice before.
        Assert.Equal(1002, Assert.Single(Heroes.Monsters.Keys));

        static void Answer(string button)
        {
            Hand.Tap("ExitButton");
            // The wait goes on although the question has stopped the game's time, which is checked
            // right after it.
            Seconds(0.5);
            Assert.Equal(0, Time.Scale);
            Hand.Tap(button);
            Seconds(0.5);
        }
    }

    void Enter(eEquipmentAwakening grade = eEquipmentAwakening.None)
    {
        var player = Fighter(1, weapon: Hammer, team: 0);
        // Has to be set before Start, which takes the player with his equipment into the battle.
        player.EquipInfos![0].Awakening = (byte)grade;
        battle = new StagedBattle { Mode = eGameMode.Practice }.Start(player);
        // Tests act on the opponent at once, so it must not only exist but also be able to act.
        Until(() => Heroes.Monsters.Count == 1 && Opponent.IsCanAction, 5);
    }
}
