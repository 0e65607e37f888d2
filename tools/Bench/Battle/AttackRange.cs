using System.Text.Json;
using Server;
using Shared;
using Tolvan;
using TolvanBattle;

namespace Bench;

/// <summary>
/// Has robots strike the player on the battle server with every weapon, plain and awakened: its chain, its skill and its dash, from
/// as far away as they land. The first of them also uses every play item.
/// </summary>
sealed class AttackRange
{
    /// <summary>Its argument is the number of the battle; it prints a <see cref="HonestPlay"/> as JSON.</summary>
    public const string Command = "--range";

    const int Robots = 11;
    const int Field = 2;
    const double ChainSeconds = 3.5;
    const double SkillSeconds = 4;
    const double ItemSeconds = 1.5;
    const double FrameTime = 1.0 / 60;

    /// <summary>He stands in the middle, and they come from the north.</summary>
    const float TowardsPlayer = 180;

    /// <summary>Metres from which an attack is tried, beyond its row.</summary>
    static readonly float[] Distances = [1, 0.5f, 0];

    readonly Playthrough play;
    readonly Server.Battle battle;
    readonly HonestRecord honesty;
    bool hasLanded;

    AttackRange(Playthrough play)
    {
        this.play = play;
        battle = MatchWatch.BattleOf(play);
        honesty = new HonestRecord(battle);
        battle.Delivered += message =>
            hasLanded |= message is AttackDamageA attack && attack.AttackDamageTargets.Exists(hit => hit.TargetIndex == Me.Index);
        GameSceneUIController.Instance.battleWindow.myHeroActionDetect.Enabled = false;
        play.Step = seconds =>
        {
            Game.Step(seconds);
            Visit(_ => battle.Heroes.ForEach(Refresh));
        };
    }

    public static int Battles => (Weapons.Length + Robots - 1) / Robots;

    static EquipSimpleInfo[] Weapons =>
    [
        .. from gear in ServerContent.Tables.Gear.Rows
           where ServerContent.Tables.Equipment.GetData(gear.Id) is not null
           from awakening in (byte[])[0, (byte)eEquipmentAwakening.Normal]
           select new EquipSimpleInfo { Id = gear.Id, Lv = 1, SelColor = 1, Awakening = awakening },
    ];

    static BattleHero Me => HeroManager.Instance.MyHero!;

    public static int Run(string[] arguments)
    {
        if (arguments.Select(int.Parse).ToArray() is not [var number])
            return 2;

        Log.Sink = Report.PassOnTrouble;
        using var game = new FreshGame();
        using var play = new Playthrough().EnterLobby();
        var robots = Weapons.Skip(number * Robots).Take(Robots)
            .Zip(play.Servers.Tables.Robot.Rows, (weapon, robot) => new RobotEntrant(robot.Id, weapon));
        play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, Field, [new Entrant(play.PlayerId)])
        {
            Robots = [.. robots],
        });

        var range = new AttackRange(play);
        range.TryAll(withItems: number == 0);
        Console.WriteLine(JsonSerializer.Serialize(range.honesty.Total));
        return 0;
    }

    void TryAll(bool withItems)
    {
        var robots = battle.Heroes.FindAll(hero => hero.IsBot);
        robots.ForEach(StepAside);
        play.Seconds(1);
        foreach (var robot in robots)
        {
            var hero = HeroManager.Instance.FindHero(robot.Index)!;
            Try(robot, eAttackNum.Attack1, ChainSeconds, _ => hero.FireAttackDirection(TowardsPlayer));
            play.Seconds(1);
            hero.FireDash();
            Try(robot, eAttackNum.SpecialSkill1, SkillSeconds, isFirst =>
            {
                if (isFirst)
                    UseSkill(hero);
            });
            if (withItems && robot == robots[0])
                UseItems(robot, hero);

            StepAside(robot);
        }
    }

    /// <summary>From nearer and nearer, until the player is struck.</summary>
    /// <param name="act">Runs in every frame, and is told when it is an attempt's first.</param>
    void Try(Contender robot, eAttackNum attack, double seconds, Action<bool> act)
    {
        hasLanded = false;
        foreach (var distance in Distances.TakeWhile(_ => !hasLanded))
        {
            Place(robot, new Vector2(0, Hits.ReachOf(robot.SkillOf(attack)!) + distance));
            var start = Time.Real;
            for (act(true); Time.Real < start + seconds; act(false))
                play.Seconds(FrameTime);
        }
    }

    static void Refresh(Contender hero) => (hero.HitPoint, hero.Stamina) = (hero.HitPointMax, hero.Build.Current.StaminaMax);

    static void UseSkill(BattleHero hero)
    {
        var (row, here) = (hero.SpecialSkill!.GetCurrentSkillData(), hero.Node.WorldPosition);
        var aim = row.GuideUiPointerType < 1 ? here : here.Limited(Math.Max(here.Length() - row.GuideUiRangeRadius, 0));
        hero.FireSpecialSkillForAI(aim.X, aim.Z, TowardsPlayer);
    }

    void UseItems(Contender robot, BattleHero hero)
    {
        foreach (var item in play.Servers.Tables.PlayItem.Rows.Where(item => item.ItemType != (int)ePlayItemType.Dash))
        {
            Place(robot, new Vector2(0, item.GuideUiRangeRadius));
            Visit(_ => (robot.Slots[0].Item, robot.Slots[0].ReadyTime) = (item, default));
            hero.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, item.Id);
            hero.FirePlayItemProcess((sbyte)ePlayItemPos.PlayItem1, 0, 0, TowardsPlayer);
            play.Seconds(ItemSeconds);
        }
    }

    void StepAside(Contender robot) => Place(robot, new Vector2(3 * robot.Index - 20, -12));

    /// <summary>Here and on the server, with a full charge and without a mind.</summary>
    void Place(Contender robot, Vector2 place)
    {
        play.Seconds(0.5);
        Visit(_ =>
        {
            robot.ChargeTime = robot.SkillCost;
            robot.Put(place, TowardsPlayer, battle.Now);
            battle.Heroes[0].Put(Vector2.Zero, 0, battle.Now);
        });
        Me.MoveController.SetForcePosition(0, 0, 0);
        var hero = HeroManager.Instance.FindHero(robot.Index)!;
        hero.StopAI();
        hero.MoveController.SetForcePosition(place.X, place.Y, TowardsPlayer);
    }

    void Visit(Action<Server.Battle> work) => play.Servers.Battles.Visit(battle.Index, work);
}
