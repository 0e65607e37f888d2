/*
 * Builds one client's picture of the map out of the messages it receives, and throws through
 * Expect when a message contradicts that picture. Follow takes the messages in the order they were
 * sent and updates Places, Fallen, Driven and the set of zones held. Me has to be set before
 * messages that bring or drop characters, because the own hero is treated apart from everybody
 * else. Places is also written from outside, when the client moves those it drives.
 */
using System.Numerics;
using Tolvan;
using TolvanBattle;
using static ScriptedPlayers.ScriptedPlayer;

namespace ScriptedPlayers;

/// <summary>What a client has been told of the map: who stands where, who has fallen, and whom the client drives.</summary>
sealed class KnownMap
{
    readonly HashSet<short> zones = [];
    readonly Dictionary<short, int> monsterIds = [];

    /// <summary>The client's own hero, who is in no zone; 0 for an observer.</summary>
    public short Me { get; set; }

    public Dictionary<short, Vector2> Places { get; } = [];
    /// <summary>
    /// Not cleared with the zones: an index stays here until Revive takes it out, even when its
    /// place is no longer known.
    /// </summary>
    public HashSet<short> Fallen { get; } = [];
    public HashSet<short> Driven { get; } = [];

    public static Vector2 PlaceOf(SyncInfoPos sample) => new(sample.PosX, sample.PosZ);

    public bool Knows(short index) => Places.ContainsKey(index);

    /// <summary>
    /// Throws for an index that was never shown as a monster. The ids outlive the places, so a
    /// monster that has left the map can still be looked up.
    /// </summary>
    public int MonsterIdOf(short index) => monsterIds[index];

    public void Follow(Protocol message)
    {
        switch (message)
        {
            case SyncAllA whole:
                // Everything known of the zones goes first, since the zones sent after this count
                // as new. The own hero keeps its place until Show overwrites it.
                DropZones();
                Show(whole.MyHeroInfoZone);
                Fallen.UnionWith(whole.DeadHeroInfos!.Select(dead => dead.HeroIndex));
                break;
            case ObserveHeroA { Result: Result.OK }:
                DropZones();
                break;
            case ZoneChange change:
                // Zones left are taken out before those entered are added, so that a zone named in
                // both lists passes the check below. The characters of a zone left stay in Places
                // until a ZoneCharacterOut names them.
                zones.ExceptWith(change.OutBattleZoneIndexs ?? []);
                foreach (var zone in change.InBattleZoneInfos!)
                {
                    Expect(zones.Add(zone.Index), "no zone is sent that the client holds");
                    Expect(zone.Characters!.OfType<HeroInfoZone>().All(hero => hero.Index != Me), "the own hero is in no zone");
                    zone.Characters!.ForEach(Show);
                }

                break;
            case ZoneHeroIn entry:
                Show(entry.HeroInfoZone);
                break;
            case ZoneMonsterIn entry:
                Show(entry.MonsterInfoZone);
                break;
            case SummonMonster summons:
                Show(summons.MonsterInfo);
                break;
            case SummonAreaA summons:
                summons.MonsterInfos!.ForEach(Show);
                break;
            case ZoneCharacterOut exit:
                Places.Remove(exit.CharacterIndex);
                Driven.Remove(exit.CharacterIndex);
                break;
            case AiControlCapture capture:
                // Without a capture list the expression is null, which differs from false, so a
                // message that only releases passes.
                Expect(capture.CaptureCharacterIndexs?.Keys.All(Knows) != false, "only those on the map are captured");
                // Releases are applied last, so an index in both lists ends up released.
                Driven.UnionWith(capture.CaptureCharacterIndexs?.Keys.ToArray() ?? []);
                Driven.ExceptWith(capture.ReleaseCharacterIndexs ?? []);
                break;
            case HeroSyncAll snapshot:
                Apply(snapshot);
                break;
            case AttackDamageA attack:
                // A deadly hit marks its target as fallen but leaves it in Driven; DeadCharacter
                // takes it out there.
                Fallen.UnionWith(attack.AttackDamageTargets.Where(hit => hit.DefenderHp <= 0).Select(hit => hit.TargetIndex));
                break;
            case DeadCharacter death:
                Fallen.Add(death.DeadCharacterIndex);
                Driven.Remove(death.DeadCharacterIndex);
                break;
            case Rebirth rebirth:
                Revive(rebirth.HeroIndex, rebirth.SyncInfo);
                break;
            case GroggyAwake rescue:
                Revive(rescue.HeroIndex, rescue.SyncInfo);
                break;
        }
    }

    void Apply(HeroSyncAll snapshot)
    {
        Expect(snapshot.HeroSyncInfos!.Values.All(hero => hero.HitPoint > 0), "no snapshot shows a death");

        var heroes = snapshot.HeroSyncInfos.Select(hero => (hero.Key, Sample: (SyncInfoPos)hero.Value));
        var monsters = snapshot.MonsterSyncInfos!.Select(monster => (monster.Key, (SyncInfoPos)monster.Value));
        foreach (var (index, sample) in heroes.Concat(monsters))
        {
            Expect(Knows(index), "a snapshot names only those who were placed");
            // The client moves its own hero and those it drives by itself, and a place from the
            // snapshot would undo the strides it has taken since.
            if (index != Me && !Driven.Contains(index))
                Places[index] = PlaceOf(sample);
        }
    }

    /// <summary>
    /// Whoever comes back is no longer driven by this client until another AiControlCapture names
    /// it.
    /// </summary>
    void Revive(short hero, SyncInfoPos sample)
    {
        Fallen.Remove(hero);
        Driven.Remove(hero);
        Places[hero] = PlaceOf(sample);
    }

    void DropZones()
    {
        zones.Clear();
        Driven.Clear();
        // The keys are copied first, so that nothing is removed from the collection being walked.
        foreach (var index in Places.Keys.Where(index => index != Me).ToList())
            Places.Remove(index);
    }

    /// <summary>
    /// Records that are neither hero nor monster, and null, are passed over without a word.
    /// </summary>
    void Show(ZoneObject? record)
    {
        if (record is HeroInfoZone hero)
            Places[hero.Index] = PlaceOf(hero.SyncInfo);
        else if (record is MonsterInfoZone { MonsterInfo: var monster })
            Show(monster);
    }

    void Show(MonsterInfo monster)
    {
        monsterIds[monster.Index] = monster.Id;
        Places[monster.Index] = PlaceOf(monster.SyncInfo);
    }
}
