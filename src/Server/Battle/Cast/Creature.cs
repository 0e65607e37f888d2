/*
 * Turns a monster's live state into the records sent to clients: Sample refreshes the hit points,
 * ToRecord wraps it, and ToZoneRecord adds buffs and driver.
 */
using Brimzel.Design;

namespace Server;

/// <summary>A monster in a battle.</summary>
sealed class Creature(Battle battle, short index, Character row) : Actor(battle, index, row)
{
    /// <summary>
    /// One instance shared by all records, so an earlier record shows later hit points too.
    /// </summary>
    readonly SyncInfoMonster sample = new();

    public override SyncInfoMonster Sample
    {
        get
        {
            sample.HitPoint = HitPoint;
            return sample;
        }
    }

    public bool IsGiant => Row.ResourceType == (int)eCharacterResourceType.Intercessor_Special;

    public MonsterInfo ToRecord() => new() { Index = Index, Id = Row.Id, SyncInfo = Sample };

    public override MonsterInfoZone ToZoneRecord() =>
        new() { MonsterInfo = ToRecord(), Buffs = RecordsOf(Buffs.Buffs), AiControlRemoteId = DriverId };
}
