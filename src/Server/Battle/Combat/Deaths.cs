/*
 * Turns wounds into deaths in two stages. Note reads each delivered message and passes its losses
 * to NoteWound, which records the assailant and queues in felled whoever is at 0 hit points.
 * Resolve empties that queue at each step: monsters go straight to Kill, while standing heroes go
 * to the contest's Fell. Kill picks the killer, marks the victim dead and hands a death record to
 * one of the two Bury methods, which announce it and pay the killer. A reported fall into a pit
 * skips the queue.
 */
using System.Numerics;
using TolvanBattle;

namespace Server;

/// <summary>Notes who hurts whom, and settles the deaths that follow once the rules have finished with a blow.</summary>
sealed class Deaths : Duty
{
    /// <summary>Metres from a pit's middle. A body runs on a little after its last report.</summary>
    const float PitReach = 4;

    static readonly TimeSpan BlameTime = TimeSpan.FromSeconds(10);

    /// <summary>By index. A client takes 0 hit points for final, so a heal that follows in the same blow changes nothing.</summary>
    readonly SortedList<short, Actor> felled = [];

    readonly KillRewards rewards;

    public Deaths(Battle battle)
        : base(battle)
    {
        rewards = new KillRewards(battle);
        battle.On<CharacterFallQ>(Fall);
        battle.Delivered += Note;
    }

    /// <summary>Whether a hero has fallen otherwise than by leaving.</summary>
    public bool HasAnyHeroFallen { get; private set; }

    public override void Step() => Resolve();

    /// <summary>To be called when the victim's hit points have been lowered.</summary>
    public void NoteWound(short victimIndex, float damage, eHpChangeType cause, short by = BattleRules.Nobody)
    {
        // The downed are passed over as well as the dead, so a later blow can't take the blame
        // from whoever downed them.
        if (Battle.Find(victimIndex) is not { IsStanding: true } victim)
            return;

        victim.Wound = cause;
        // Harm by nobody or by a friend leaves the earlier blame and its time alone. An enemy who
        // struck 8 seconds before such harm kills still gets the kill; after 12 seconds, no one
        // does.
        if (Battle.Find(by) is { } assailant && assailant.IsEnemyOf(victim))
        {
            (victim.Assailant, victim.AssailedTime) = (assailant, Now);
            (assailant as Contender)?.Tally.DamageDealt += damage;
        }

        // Keyed by index, so two deadly wounds before the next Resolve make one death.
        if (victim.HitPoint <= 0)
            felled[victim.Index] = victim;
    }

    public void Resolve()
    {
        while (felled.Count > 0)
        {
            var victim = felled.GetValueAtIndex(0);
            // Removed before it is settled, so a death that this one brings about can join the
            // queue and be taken in the same loop.
            felled.RemoveAt(0);
            victim.HitPoint = 0;

            // Stale blame must go before Fell, since Kill blames the assailant of a downed hero
            // without looking at the time.
            if (!IsBlameFresh(victim))
                victim.Assailant = null;

            if (victim is not Contender hero)
                Kill(victim, victim.Wound);
            else if (hero.IsStanding && !Battle.IsDecided)
                Battle.Contest.Fell(hero);
        }
    }

    public void Kill(Actor victim, eHpChangeType cause)
    {
        // Stops a second death of the same victim, and with it a second payment. A truce lets only
        // leavers through; a decided battle lets no one.
        if (victim.IsDead || Battle.IsDecided || (Battle.Contest.IsTruce && cause != eHpChangeType.LeaveBattle))
            return;

        // The downed are out of reach, so whoever downed them stays to blame however long they lie.
        var killer = IsBlameFresh(victim) || !victim.IsStanding ? victim.Assailant : null;
        (victim.IsDead, victim.HitPoint) = (true, 0);
        victim.Buffs.Clear();
        victim.Enter(eBehaviourState.Dead);

        // Built after IsDead is set, so the count leaves the victim out: of 5 living heroes, 4
        // remain.
        var death = new DeadCharacter
        {
            DeadCharacterIndex = victim.Index,
            KillCharacterIndex = killer?.Index ?? BattleRules.Nobody,
            DataCharactorId = killer is Creature ? killer.Row.Id : 0,
            HpChangeType = cause,
            PosX = victim.Place.X,
            PosZ = victim.Place.Y,
            AngleY = victim.Yaw,
            AliveHeroCnt = (byte)Battle.Heroes.Count(hero => !hero.IsDead),
        };

        // A monster that kills becomes null in this cast, so it is named in the record but not
        // paid.
        if (victim is Contender hero)
            Bury(hero, killer as Contender, death);
        else
            Bury((Creature)victim, killer as Contender, death);
    }

    bool IsBlameFresh(Actor victim) => Now - victim.AssailedTime <= BlameTime;

    void Fall(Seat seat, CharacterFallQ request)
    {
        var actor = Battle.Driven(seat, request.CharactrerIndex);
        var isAtPit = Battle.MapRules.Pits.Any(pit => actor.IsWithin(new Vector2(pit[0], pit[1]), PitReach));
        Battle.RequireSound(isAtPit, actor, "it falls where there is no pit", Result.HeroDistance);
        Kill(actor, eHpChangeType.Fall);
    }

    void Bury(Creature monster, Contender? killer, DeadCharacter death)
    {
        Audience.Show(death, monster);
        Battle.Monsters.Remove(monster);
        if (killer is not null)
            rewards.PayFor(monster, killer);
    }

    void Bury(Contender hero, Contender? killer, DeadCharacter death)
    {
        HasAnyHeroFallen |= death.HpChangeType != eHpChangeType.LeaveBattle;
        (hero.DownedUntil, hero.Aura, hero.Posture) = (null, null, eActionState.Normal);
        hero.Tally.Deaths++;
        if (Battle.Contest.PaysForDeaths)
            Battle.Credits.DropHalf(hero);

        Battle.Contest.Describe(hero, killer, death);
        // Read after DropHalf, so the record shows the credit as the drop has left it.
        death.DeadHeroCredit = hero.Credit;
        death.AniHeroDeathRewards = rewards.FeedOnDeath();

        // Copied from the record only after Describe has had it, to keep what the contest writes
        // there.
        hero.Death = new DeadHeroInfo
        {
            HeroIndex = hero.Index,
            PosX = death.PosX,
            PosZ = death.PosZ,
            AngleY = death.AngleY,
            HpChangeType = death.HpChangeType,
            KillCharacterIndex = death.KillCharacterIndex,
            JarOfSouls = death.JarOfSouls,
            RebirthTime = Now.AddSeconds(hero.Build.Current.RebirthDeleyTime),
        };
        // The record must be complete here, as a seat's line encodes a message at once.
        Audience.TellAll(death);

        var bounty = Battle.Wanted.Close(hero);
        if (killer is not null)
            rewards.PayFor(hero, killer, bounty);

        Battle.Contest.AfterDeath(hero);
    }

    void Note(Protocol message)
    {
        switch (message)
        {
            case AttackDamageA attack:
                foreach (var hit in attack.AttackDamageTargets.Where(hit => hit.IsAttackSuccess))
                    NoteWound(hit.TargetIndex, hit.Damage + hit.AdditionalDamage, eHpChangeType.AttackDamage, attack.AttackIndex);

                break;
            case ProjectileHitA shot:
                foreach (var hit in shot.ProjectileHitUnits!.Where(hit => hit.Damage > 0))
                    NoteWound(hit.CharacterIndex, hit.Damage, eHpChangeType.ProjectileHit, shot.UseCharacterIndex);

                break;
            case FeverHitReference burst:
                foreach (var hit in burst.HitReferenceUnits!.Where(hit => hit.Damage > 0))
                    NoteWound(hit.CharacterIndex, hit.Damage, eHpChangeType.FeverHitReference, burst.HeroIndex);

                break;
            // Losses are negative here: a change of -12 is noted as 12 damage, and heals are
            // skipped.
            case BuffHp changes:
                foreach (var change in changes.ChangeHpInfos.Where(change => change.ChangeHp < 0))
                    NoteWound(change.Index, -change.ChangeHp, change.HpChangeType, change.UseCharacterIndex);

                break;
        }
    }
}
