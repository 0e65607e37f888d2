using System.Numerics;
using Brimzel.Design;
using TolvanBattle;

namespace Server.Tests;

/// <summary>Gives a test a started battle in which nobody moves by themselves.</summary>
public abstract class BattleTest : ServerTest
{
    protected const int Temple = 1;
    protected const int Field = 2;
    protected const int Citadel = 3;
    protected const int Colosseum = 4;
    protected const int Ring = 11;

    private protected ScriptedBattle Play { get; private set; } = null!;

    private protected Battle Battle => Play.Battle;

    private protected ScriptedPlayer First => Play.Players[0];

    private protected ScriptedPlayer Second => Play.Players[1];

    private protected Contender Hero => Battle.Heroes[0];

    protected static int ModeOf(int map) => map switch
    {
        Colosseum => GameConstants.BattleModeId_TeamPlay,
        Ring => GameConstants.BattleModeId_Arena,
        _ => GameConstants.BattleModeId_NormalBattleRoyal,
    };

    protected Entrant NewEntrant() => new(ScriptedBattle.NewPlayer(Servers));

    protected void Begin(int map, int players = 1, int heroes = 0) =>
        Begin(new BattleOrder(ModeOf(map), map, [.. Enumerable.Range(0, players).Select(_ => NewEntrant())], heroes));

    /// <summary>Starts a battle in whose middle the first hero stands, with that weapon and one charge for its skill.</summary>
    protected void BeginWith(int weaponId)
    {
        Give(eGoodsType.Equip, 1, weaponId);
        Arrange(player => player.Account.Hero!.WeaponId = weaponId);
        Begin(new BattleOrder(GameConstants.BattleModeId_NormalBattleRoyal, Field, [new Entrant(Me.Id)]));
        Walk(Hero, Vector2.Zero);
        Hero.ChargeTime = Hero.SkillCost;
    }

    protected void Begin(BattleOrder order)
    {
        Open(order);
        Play.Start();
    }

    protected void Open(BattleOrder order)
    {
        Play = new ScriptedBattle(Servers, order);
        Play.Players.ForEach(player => player.StandsStill = true);
    }

    /// <summary>Puts the actor there on both ends, and lets the views follow.</summary>
    private protected void Walk(Actor actor, Vector2 place)
    {
        actor.Put(place, actor.Yaw, Battle.Now);
        DriverOf(actor).Put(actor.Index, place);
        Play.Pass(0.1);
    }

    /// <summary>Walks the first hero to the first thing of that kind.</summary>
    private protected DungeonComponent Visit(eDungeonComponentType kind)
    {
        var row = Battle.Field.Rows(kind).First();
        Walk(Hero, row.Place);
        return row;
    }

    /// <summary>Walks up to the victim and takes its last hit point.</summary>
    private protected void Fell(Actor victim, Actor by)
    {
        Walk(by, victim.Place + Vector2.UnitX);
        victim.HitPoint = 1;
        Play.Send(DriverOf(by), DriverOf(by).Blow(by.Index, victim.Index, Battle.Now));
    }

    /// <summary>The first player's request, and the one answer of that class that it brings.</summary>
    private protected T Answer<T>(Protocol request) => Assert.Single(Answers(request).OfType<T>());

    private protected List<Protocol> Answers(Protocol request)
    {
        var before = First.Heard.Count;
        Play.Send(First, request);
        return First.Heard[before..];
    }

    private protected Result RefusalOf(Protocol request) => Answer<ReqError>(request).ReqResult;

    private protected T AccountOf<T>(ScriptedPlayer player, Func<AccountRecord, T> read) =>
        Servers.Accounts.Change(player.PlayerId, opened => read(opened.Account));

    static ScriptedPlayer DriverOf(Actor actor) => (ScriptedPlayer)actor.Driver!.Line!;
}
