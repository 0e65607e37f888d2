using Brimzel.Character;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class PracticeTests : GameTest
{
    const int Hammer = 10520;

    StagedBattle battle = null!;

    public PracticeTests()
    {
        Rand.Seed(1);
        Enter();
    }

    static HeroManager Heroes => HeroManager.Instance;

    static Monster Opponent => Heroes.Monsters.Values.First();

    BattleHero Me => battle.Me;

    [Fact]
    public void TheMonsterStandsStillUntilItIsWokenAndThenFightsBack()
    {
        Seconds(4);
        Assert.Equal(Me.Stat.HitPointMax, Me.HitPoint);

        Robot.Tap("ImmortalButton");
        Robot.Tap("AIButton");
        Until(() => Opponent.IsAttacking, 10);
        Seconds(6);
        Assert.Equal(Me.Stat.HitPointMax, Me.HitPoint, tolerance: 1);

        Robot.Tap("ImmortalButton");
        Until(() => Me.HitPoint < Me.Stat.HitPointMax - 1, 10);
    }

    [Fact]
    public void BlowsFellAMonsterAndItsPlaceComesFree()
    {
        var most = FactorREFData.Instance.data.MonsterPracticeCount;
        for (var i = 0; i < most + 1; i++)
            Robot.Tap("CreateNPCButton");

        Assert.Equal(most, Heroes.Monsters.Count);

        Robot.Tap("StaminaButton");
        for (var blows = 0; blows < 300 && Heroes.Monsters.Values.All(monster => monster.IsLive); blows++)
        {
            var beside = Opponent.Node.WorldPosition;
            Me.MoveController.SetForcePosition(beside.X, beside.Z - 1.6f, 0);
            Robot.Tap("attackButton");
            Seconds(0.3);
        }

        Assert.Equal(Me.Stat.StaminaMax, Me.SyncInfo.Stamina);
        Until(() => Heroes.Monsters.Count < most, 6);
        Robot.Tap("CreateNPCButton");
        Assert.Equal(most, Heroes.Monsters.Count);
    }

    [Fact]
    public void TheHeroCanBeRaisedAndPutBackAsHeCame()
    {
        var (level, most, damage) = (Me.HeroInfo.GearLevel, Me.Stat.HitPointMax, Robot.Read("attackDamageValue"));
        var dealt = Me.Stat.CalcDamage;

        Robot.Tap("GearLvUpButton");
        Robot.Tap("MaxHpButton");
        Robot.Tap("HpButton");
        Assert.Equal(level + 1, Me.HeroInfo.GearLevel);
        Assert.True(Me.Stat.CalcDamage > dealt);
        Assert.NotEqual(damage, Robot.Read("attackDamageValue"));
        Assert.Equal(FactorREFData.Instance.data.IngameLimitMaxHp, Me.HitPoint);

        Robot.Tap("InitHeroButton");
        Assert.Equal((level, most, most), (Me.HeroInfo.GearLevel, Me.Stat.HitPointMax, Me.HitPoint));
    }

    [Fact]
    public void ItemsFillTheFreeSlotsAndThenAskWhichToReplace()
    {
        Robot.Tap("PlayItemButton");
        Robot.Tap("Cure");
        Robot.Tap("Snare");
        Robot.Tap("Snare");
        Assert.Equal([(ePlayItemType.Cure, 1), (ePlayItemType.Snare, 3)], Carried());

        Robot.Tap("Blink");
        Robot.Tap("slot1Button");
        Assert.Equal([(ePlayItemType.Blink, 1), (ePlayItemType.Snare, 3)], Carried());

        IEnumerable<(ePlayItemType, int)> Carried() => new[] { ePlayItemPos.PlayItem1, ePlayItemPos.PlayItem2 }
            .Select(slot => Me.PlayItemMgr.GetPlayItem(slot)!.playItemData)
            .Select(row => ((ePlayItemType)row.ItemType, row.ItemLevel));
    }

    [Fact]
    public void AnEndlessSkillCanBeUsedAgainAndAgain()
    {
        Robot.Tap("InfinitySpecialSkill");
        for (var use = 0; use < 3; use++)
        {
            Robot.Tap("specialSkillButton");
            Until(() => Me.behaviourState == eBehaviourState.SpecialSkill1, 1);
            Seconds(5);
        }
    }

    [Fact]
    public void OneBotCanBeCalledInAndItFightsWhenWoken()
    {
        var practice = PracticeManager.Instance;
        practice.Command(PracticeManager.ePracticeCommand.ClearAllCreated);
        practice.Command(PracticeManager.ePracticeCommand.CreateEnemyHero);
        practice.Command(PracticeManager.ePracticeCommand.CreateEnemyHero);
        Assert.Single(Heroes.OtherHeros);

        Robot.Tap("AIButton");
        Until(() => Me.HitPoint < Me.Stat.HitPointMax - 1, 10);
    }

    [Fact]
    public void TheExitQuestionHoldsTheGameAndASecondPracticeStartsClean()
    {
        Robot.Tap("AIButton");
        Robot.Tap("AttackTypeRightButton");
        Assert.True(Robot.Sees("attackDirectionButton"));
        Assert.Equal(Option.eAttackType.AutoTarget, Option.Instance.AttackType);

        Answer("noButton");
        Assert.Equal(1, Time.Scale);
        Answer("yesButton");
        Until(() => SceneControlManager.Instance is { CurrentScene: eScene.Lobby, IsChangingScene: false });

        Enter();
        Assert.False(PracticeManager.Instance.IsAIOn);
        Assert.True(Robot.Sees("attackButton"));
        Assert.Equal(1002, Assert.Single(Heroes.Monsters.Keys));

        static void Answer(string button)
        {
            Robot.Tap("ExitButton");
            Seconds(0.5);
            Assert.Equal(0, Time.Scale);
            Robot.Tap(button);
            Seconds(0.5);
        }
    }

    void Enter()
    {
        battle = new StagedBattle { Mode = eGameMode.Practice }.Start(Fighter(1, weapon: Hammer, team: 0));
        Until(() => Heroes.Monsters.Count == 1 && Opponent.IsCanAction, 5);
    }
}
