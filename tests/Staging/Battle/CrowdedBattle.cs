using Tolvan;
using TolvanBattle;

namespace Staging;

/// <summary>A staged battle of twelve heroes, all in view and all with bars, in which the screen has something to say.</summary>
public static class CrowdedBattle
{
    public const int Temple = 1;
    public const int DeathMatchMap = 4;

    const int SettlingSteps = 5;
    const int CountdownSteps = 250;

    /// <summary>The first is the player's.</summary>
    static readonly (string Name, float X, float Z, int Weapon)[] Heroes =
    [
        ("Aldric", 0, 0, 10450),
        ("Mira", -3.2f, -1.2f, 10620),
        ("Tamsin", -2, 4.2f, 10330),
        ("Korr", 2.4f, 1, 10550),
        ("Vex", 4.8f, -0.6f, 10330),
        ("[b]Dorn[/b]", 1.2f, 4.8f, 10820),
        ("Isolde the Bold", -5.6f, 0.4f, 10820),
        ("Brann", 4.6f, 3, 10650),
        ("Oswin", -4.6f, 2.8f, 10550),
        ("Yara", 2.2f, -3.4f, 10330),
        ("Fenn", -1.8f, -3.8f, 10820),
        ("Sable", -4.2f, -4.2f, 10620),
    ];

    /// <summary>It returns when the countdown and its banner are over.</summary>
    public static StagedBattle Start(eBattleMatchType match, int map = Temple, bool asObserver = false)
    {
        var battle = new StagedBattle { Map = map, Match = match, StartCredit = 1240 };
        var count = match == eBattleMatchType.SingleRoundMatch ? 2 : Heroes.Length;
        var records = Enumerable.Range(0, count).Select(place => Record(place, match)).ToArray();
        if (asObserver)
            records[0].PlayerId += count;

        battle.Start(records);

        StagedBattle.Play(SettlingSteps);
        if (MatchInfo.IsRoundMatch)
            battle.Receive(new RoundStart { ServerTime = GameConfig.NowTime, RoundEndTime = GameConfig.NowTime.AddSeconds(90) });

        StagedBattle.Play(CountdownSteps);
        foreach (var hero in HeroManager.Instance.OtherHeros.Values)
            FollowHUDUIPool.Instance.EnableHUD(hero);

        return battle;
    }

    /// <summary>
    /// Gives a hero armour of his own, in any paint but the first, which is the player's. His figures stay.
    /// </summary>
    public static HeroInfo Dress(this HeroInfo record, int place)
    {
        foreach (var (slot, part) in new[] { eEquipParts.Head, eEquipParts.Body, eEquipParts.Cape }.Index())
        {
            var pieces = EquipmentData.Instance.Rows.Where(item => item.EquipParts == (int)part).ToList();
            var worn = record.EquipInfos![slot + 1];
            (worn.Id, worn.SelColor) = (pieces[place * 7 % pieces.Count].Id, (ushort)(2 << (place % 3)));
        }

        return record;
    }

    /// <summary>Takes that much health from a hero, as the danger zone does.</summary>
    public static void Wound(this StagedBattle battle, int index, float damage) =>
        battle[index].SetDamage(battle[index].HitPoint - damage, damage, eHpChangeType.LimitZone, -1);

    public static void Kill(this StagedBattle battle, int dead, int killer) => battle.Receive(new DeadCharacter
    {
        DeadCharacterIndex = (short)dead,
        KillCharacterIndex = (short)killer,
        AliveHeroCnt = (byte)(HeroManager.Instance.GetCurrentLiveHeroCount() - 1),
    });

    /// <summary>Grants the view of a hero, where he stands.</summary>
    public static void GrantView(this StagedBattle battle, int index) => battle.Receive(new ObserveHeroA
    {
        ObserveHeroIndex = (short)index,
        SyncInfoHero = new SyncInfoHero { PosX = battle[index].Node.Position.X, PosZ = battle[index].Node.Position.Z },
    });

    /// <summary>A kill of a death match, after which the teams have these scores.</summary>
    public static void Score(this StagedBattle battle, int dead, int killer, int first, int second) =>
        battle.Receive(new DeadCharacter
        {
            DeadCharacterIndex = (short)dead,
            KillCharacterIndex = (short)killer,
            TeamDeathMatchScores = new() { [1] = first, [2] = second },
        });

    /// <summary>
    /// Ends a game of a duel and offers another; the winners are those of all games so far. Other battles pay no more gold today.
    /// </summary>
    public static void OfferRematch(this StagedBattle battle, params sbyte[] winners)
    {
        var reward = StagedResult.Reward(rank: 1);
        (reward.WinTeamHistorys, reward.ArenaReMatchWaitSec) = ([.. winners], 10);
        reward.BattleRewardGold = FactorREFData.Instance.data.DailyBattleresultGoldLimit;
        battle.Receive(reward);
    }

    /// <summary>Puts a price on a hero's head, from now on.</summary>
    public static void Hunt(this StagedBattle battle, int index, int bounty, double seconds)
    {
        var end = GameConfig.NowTime.AddSeconds(seconds);
        battle.Receive(new WantedInfo
        {
            WantedHeroIndex = (short)index,
            WantedCredit = bounty,
            WantedStartTime = GameConfig.NowTime,
            WantedHero_ExposeTime = end,
            WantedEnd_AlarmTime = end,
            WantedEndTime = end,
        });
    }

    static HeroInfo Record(int place, eBattleMatchType match)
    {
        var (name, x, z, weapon) = Heroes[place];
        var teamSize = match switch
        {
            eBattleMatchType.TeamBattleRoyal => 3,
            eBattleMatchType.TeamDeathMatch or eBattleMatchType.TeamRoundMatch => Heroes.Length / 2,
            _ => 1,
        };

        var yaw = place == 0 ? 40 : float.RadiansToDegrees(MathF.Atan2(-x, -z));
        var record = StagedBattle.Fighter(place + 1, x, z, yaw, weapon, team: 1 + (place / teamSize));
        record.PlayerIconInfo.Nickname = name;
        record.PlayerIconInfo.League = (byte)LeagueTwoData.Instance.Rows.ElementAt(place % 4).Id;
        record.SelEmoticonId = 1;
        if (place > 0)
            record.Dress(place);

        return record;
    }
}
