using System.Numerics;
using Brimzel.Design;
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Checks the blows and special skills that drivers report, and hands them to the battle rules.</summary>
sealed class Hits : Duty
{
    /// <summary>Seconds by which a client's charge may be ahead of the server's.</summary>
    const float ChargeTolerance = 0.5f;

    const string ForeignHit = "it deals a hit that is not its own";

    const int MostConditionsOfASkill = 4;

    /// <summary>
    /// On one target, and as many grabs. A hit counts once an attack, but a skill's may be reported again during later ones, and
    /// a charge with the halberd takes hold several times.
    /// </summary>
    const int MostStrikesOfASkill = 6;

    /// <summary>Metres beyond an attack's own reach at which it may still land.</summary>
    public const float ReachRoom = 3;

    /// <summary>For so long after its use a skill may still fire, strike, grab and afflict.</summary>
    static readonly TimeSpan LongestSkill = TimeSpan.FromSeconds(20);

    public Hits(Battle battle)
        : base(battle)
    {
        battle.On<AttackDamageQ>(Strike);
        battle.On<AttackDamageCircleQ>((seat, circle) => Strike(seat, AttackRules.Plain(circle)));
        battle.On<AttackDamageRectQ>((seat, rect) => Strike(seat, AttackRules.Plain(rect)));
        battle.On<SpecialSkillUseQ>(UseSkill);
        battle.On<SpecialSkillFireQ>(FireSkill);
        battle.On<SpecialSkillTargetQ>(Grab);
        battle.On<SpecialSkillBuffCircleQ>((seat, circle) => Afflict(seat, ConditionRules.Plain(circle)));
        battle.On<ObstacleHitQ>(StrikeObstacle);
        battle.On<ObstacleTrappedQ>(StepOnMine);
        battle.Delivered += Note;
    }

    public override void Step()
    {
        foreach (var hero in Battle.Heroes)
        {
            if (hero.Aura?.ExpireTime <= Now)
                hero.Aura = null;
        }
    }

    /// <summary>Checks a blow at a wall or a gate, which names no attack.</summary>
    public void CheckKnock(Contender hero, int hitId)
    {
        var isOwn = Enum.GetValues<eAttackNum>().Any(attack => Deals(hero.SkillOf(attack), hitId));
        Battle.RequireSound(isOwn, hero, ForeignHit, Result.DataHitReferenceNull);
        Battle.RequireSound(hero.Pace.TryKnock(), hero, "it attacks too fast", Result.BattleState);
    }

    /// <summary>In metres, by the attack's own row.</summary>
    public static float ReachOf(Skill attack) => Math.Max(attack.InvokeAttackDistance, attack.GuideUiPointerLength / 2);

    /// <summary>Where an attack may strike from: a skill also from where it was used and what it was aimed at.</summary>
    public static List<Vector2> OriginsOf(Actor attacker, eAttackNum attack)
    {
        List<Vector2> origins = [attacker.Place, attacker.Pace.Departure ?? attacker.Place];
        if (attack >= eAttackNum.SpecialSkill1 && attacker is Contender hero)
            origins.AddRange(hero.SkillTally.Places);

        return origins;
    }

    /// <summary>For how long the target has been out of the attack's reach; null if it has not been in it lately.</summary>
    public double? SecondsOutOfReach(Actor attacker, eAttackNum attack, Actor target)
    {
        var reach = attacker.SkillOf(attack) is { } row ? ReachOf(row) + ReachRoom : 0;
        return OriginsOf(attacker, attack)
            .Min(origin => target.IsWithin(origin, reach) ? 0 : target.Trail.SecondsSince(origin, reach, Now));
    }

    static bool Deals(Skill? skill, int hitId) => skill is not null && hitId != 0 && skill.HitIds().Contains(hitId);

    /// <summary>A skill fires once, but for the long sword that fires with each of two strokes.</summary>
    static int FiringsOf(int skillId) => skillId is SkillIds.LongSwordLegend or SkillIds.LongSwordLegendAwakened ? 2 : 1;

    /// <summary>Which of a skill's values are conditions is known only to its code on the client.</summary>
    static bool Names(Skill? skill, int conditionId) => skill is not null
        && new[] { skill.VariableValue1, skill.VariableValue2, skill.VariableValue3, skill.VariableValue4, skill.VariableValue5 }
            .Contains(conditionId);

    /// <summary>Those of the claimed targets whom the attack can have met.</summary>
    List<short> Met(Actor attacker, eAttackNum attack, List<short>? claimed)
    {
        var enemies = (claimed ?? []).Distinct().Select(Battle.Find).OfType<Actor>()
            .Where(other => other.IsStanding && other.IsEnemyOf(attacker))
            .ToList();
        if (enemies.RemoveAll(enemy => SecondsOutOfReach(attacker, attack, enemy) is null) > 0)
            Battle.Suspect(attacker, "it strikes from afar");

        return enemies.ConvertAll(enemy => enemy.Index);
    }

    void Strike(Seat seat, AttackDamageQ request)
    {
        var attacker = Battle.Driven(seat, request.AttackIndex);
        Require(attacker.IsStanding, Result.AttackerDead);

        // What a hero's skill has thrown may land during the next attack.
        var skillUser = request.AttackNum >= eAttackNum.SpecialSkill1 ? attacker as Contender : null;
        if (skillUser is not null)
            Require(IsInSkill(skillUser), Result.SpecialSkillUseCheck);
        else
            Battle.RequireSound(request.AttackNum == attacker.AttackNum, attacker, "it strikes out of turn", Result.BattleState);

        var isOwn = Deals(attacker.SkillOf(request.AttackNum), request.HitReferenceId);
        Battle.RequireSound(isOwn, attacker, ForeignHit, Result.DataHitReferenceNull);
        if (request.AttackerSync is not null)
            Battle.Sync.Follow(attacker, request.AttackerSync);

        // Only a tutorial knows beforehand that a blow will be parried.
        request.AttackTryType = eAttackTryType.Common;

        request.TargetIndexs = Met(attacker, request.AttackNum, request.TargetIndexs);
        Require(request.TargetIndexs.Count > 0, Result.TargetNull);
        if (skillUser is not null)
            CheckSkillStrike(skillUser, request.TargetIndexs);

        Rules.Attacks.Settle(request);
    }

    void CheckSkillStrike(Contender hero, List<short> targets)
    {
        var isPaidFor = targets.TrueForAll(target => hero.SkillTally.Struck.Count(victim => victim == target) < MostStrikesOfASkill);
        Battle.RequireSound(isPaidFor, hero, "its skill strikes too often", Result.SpecialSkillUseCheck);
    }

    void UseSkill(Seat seat, SpecialSkillUseQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        TakeAim(hero, request.InfoSpecialSkill);
        Require(hero.ChargeTime + ChargeTolerance >= hero.SkillCost, Result.SpecialSkillChargeTime);

        (hero.SkillUseTime, hero.SkillTally) = (Now, new SkillTally());
        NotePlaces(hero, request.InfoSpecialSkill!);
        hero.Tally.SkillsUsed++;

        // It may carry the hero to whatever it is aimed at.
        hero.Pace.Metres.Add(ReachOf(Tables.Skill.GetData(request.InfoSpecialSkill!.SpecialSkillId)!));
        Rules.Skills.Use(request);
    }

    void FireSkill(Seat seat, SpecialSkillFireQ request)
    {
        var hero = SkillUser(seat, request.DoHeroIndex);
        TakeAim(hero, request.InfoSpecialSkill);
        Require(hero.SkillTally.Firings < FiringsOf(request.InfoSpecialSkill!.SpecialSkillId), Result.SpecialSkillUseCheck);

        hero.SkillTally.Firings++;
        NotePlaces(hero, request.InfoSpecialSkill);
        Rules.Skills.Fire(request);
    }

    void Grab(Seat seat, SpecialSkillTargetQ request)
    {
        var hero = SkillUser(seat, request.DoHeroIndex);
        var (target, grabbed) = (request.TargetCharacterIndex, hero.SkillTally.Grabbed);
        Require(Met(hero, eAttackNum.SpecialSkill1, [target]).Count > 0, Result.TargetNull);
        Require(grabbed.Count(victim => victim == target) < MostStrikesOfASkill, Result.SpecialSkillUseCheck);

        grabbed.Add(target);
        Rules.Skills.Aim(request);
    }

    void Afflict(Seat seat, SpecialSkillBuffQ request)
    {
        var hero = SkillUser(seat, request.DoHeroIndex);
        var conditions = (request.ConditionEffectIds ?? []).Select(Tables.ConditionEffect.GetData).ToList();
        Require(conditions.Count <= MostConditionsOfASkill && !conditions.Contains(null), Result.DataSkillSpecailAttackBuffId);

        var isOwn = conditions.TrueForAll(condition => Names(hero.SkillOf(eAttackNum.SpecialSkill1), condition!.Id));
        Battle.RequireSound(isOwn, hero, "it grants a condition that is not its skill's", Result.DataSkillSpecailAttackBuffId);

        // What a skill does for its own side comes with its fire.
        request.BuffCharacterIndexs = Met(hero, eAttackNum.SpecialSkill1, request.BuffCharacterIndexs)
            .FindAll(hero.SkillTally.Afflicted.Add);
        Rules.Conditions.Grant(request);
    }

    bool IsInSkill(Contender hero) => Now - hero.SkillUseTime < LongestSkill;

    Contender SkillUser(Seat seat, short index)
    {
        var hero = Battle.ActingHero(seat, index);
        Require(IsInSkill(hero), Result.SpecialSkillUseCheck);
        return hero;
    }

    void TakeAim(Contender hero, SyncInfoSpecialSkill? claimed)
    {
        var info = Battle.Sync.Follow(hero, claimed);
        var skill = new[] { hero.SkillOf(eAttackNum.SpecialSkill1), hero.SkillOf(eAttackNum.SpecialSkill2) }
            .FirstOrDefault(own => own?.Id == info.SpecialSkillId)
            .OrRefuse(Result.DataSkillSpecailAttackId);
        Require(Claims.AreSane(info.TargetX, info.TargetZ, info.TargetAngle, info.GageTimeSec), Result.SyncInfoSpecialSkillNull);

        // Drawn in rather than refused, since a skill that needs no aim may carry any.
        var way = new Vector2(info.TargetX, info.TargetZ) - hero.Place;
        var reach = ReachOf(skill) + ReachRoom;
        if (way.Length() > reach)
        {
            var farthest = hero.Place + Vector2.Normalize(way) * reach;
            (info.TargetX, info.TargetZ) = (farthest.X, farthest.Y);
        }
    }

    static void NotePlaces(Contender hero, SyncInfoSpecialSkill info) =>
        hero.SkillTally.Places.AddRange([hero.Place, new Vector2(info.TargetX, info.TargetZ)]);

    void StrikeObstacle(Seat seat, ObstacleHitQ request)
    {
        var hero = Battle.ActingHero(seat, request.CharactrerIndex);
        Require(ObstacleNear(hero, request.ObstacleIndex).ObstacleType == eObstacleType.IceWall, Result.ObstacleType);
        CheckKnock(hero, request.HitReferenceId);
        Rules.Obstacles.Hit(request);
    }

    void StepOnMine(Seat seat, ObstacleTrappedQ request)
    {
        var actor = Battle.Driven(seat, request.CharactrerIndex);
        Require(ObstacleNear(actor, request.ObstacleIndex).ObstacleType == eObstacleType.Snare, Result.ObstacleType);
        Rules.Obstacles.Spring(request);
    }

    MapObstacleInfo ObstacleNear(Actor actor, short index)
    {
        var obstacle = Rules.Obstacles.Standing.Find(index).OrRefuse(Result.ObstacleInfoNull);
        actor.RequireNear(new Vector2(obstacle.PosX, obstacle.PosZ), Claims.StrikeReach);
        return obstacle;
    }

    /// <summary>Keeps whom a skill has struck, and what the clients make of a blow, a skill or a fever by themselves.</summary>
    void Note(Protocol message)
    {
        switch (message)
        {
            case AttackDamageA { AttackDamageTargets: var hits } strike:
                var metres = Tables.HitReference.GetData(strike.HitReferenceId)!.DamageEffectParameter2;
                var from = Battle.Find(strike.AttackIndex)!.Place;
                foreach (var hit in hits.Where(hit => hit.AttackResultType == eAttackResultType.AttackSuccess_EffectHit))
                    Battle.Find(hit.TargetIndex)?.Throw(metres, from, Now);

                if (strike.AttackNum >= eAttackNum.SpecialSkill1)
                    Battle.FindHero(strike.AttackIndex)?.SkillTally.Struck.AddRange(hits.Select(hit => hit.TargetIndex));

                break;
            case SpecialSkillFireA { HeroAuras: { } auras }:
                foreach (var (index, aura) in auras)
                    Battle.FindHero(index)?.Aura = aura;

                break;
            case FeverItemGet { FeverItemType: (byte)eFeverItemSelectType.Credit } prize:
                Battle.FindHero(prize.DoHeroIndex)?.Earn(prize.ReferenceId);
                break;
            case FeverCommon fever:
                Battle.FindHero(fever.HeroIndex)!.EndCoolTimes();
                break;
        }
    }
}
