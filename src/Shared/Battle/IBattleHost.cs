using Brimzel.Design;
using TolvanBattle;

namespace Shared;

/// <summary>
/// The battle that the rules are applied to. The members with a body are where a battle may depart from the usual.
/// </summary>
public interface IBattleHost
{
    DateTime Now { get; }
    Random Random { get; }

    /// <summary>All who are on the map, living or dead, heroes before monsters.</summary>
    IEnumerable<IFighter> Fighters { get; }

    bool HasEndlessStamina => false;
    bool HasEndlessCharge => false;

    IFighter? Find(short index);

    /// <summary>Applies the message to the fighters before it returns: the next one is built from the changed values.</summary>
    void Deliver(Protocol message);

    /// <summary>Whether hits and areas pass the fighter by, whatever its buffs say.</summary>
    bool IsUntouchable(IFighter fighter) => false;

    bool CanSee(IFighter viewer, IFighter target) => true;

    /// <summary>The hit points that a fighter is left with when a blow takes them to 0 or below.</summary>
    float OnLethalBlow(IFighter fighter, float hitPoint) => hitPoint;

    /// <summary>The row that gives a cloud or a heal area its values; none leaves it without effect.</summary>
    PlayItem? AreaValues(PlayItem laidBy) => laidBy;

    /// <summary>A stack was written straight into the target, and no message tells of it.</summary>
    void OnStackWritten(IFighter source, IFighter target, ConditionEffect condition) { }
}
