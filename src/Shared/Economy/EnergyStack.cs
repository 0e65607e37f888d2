using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>One of the two stocks from which battles pay box energy, seen through the box state that holds it.</summary>
public readonly struct EnergyStack(RirerState state, FactorREF factors, bool isTeam)
{
    public ref ushort Count => ref isTeam ? ref state.Energy1TeamStackCnt : ref state.Energy1StackCnt;

    public ref DateTime LastRegain => ref isTeam ? ref state.Energy1TeamStackTime : ref state.Energy1StackTime;

    public int Max => isTeam ? factors.MaxEnergySaveTeamMode : factors.MaxEnergySave;

    /// <summary>Adds a portion for every whole interval since the last one, until the stack is full.</summary>
    public void Regain(DateTime now)
    {
        var interval = TimeSpan.FromSeconds(isTeam ? factors.RegainEnergyUnitTimeTeamMode : factors.RegainEnergyUnitTime);
        if (Count >= Max || now - LastRegain < interval)
            return;

        var portions = (now - LastRegain).Ticks / interval.Ticks;
        var gain = portions * (isTeam ? factors.RegainEnergyPerUnitTimeTeamMode : factors.RegainEnergyPerUnitTime);
        Count = (ushort)Math.Min(Count + gain, Max);
        LastRegain = LastRegain.AddTicks(portions * interval.Ticks);
    }

    /// <summary>Takes as much as there is, and returns that. A full stack starts to regain from now.</summary>
    public int Draw(int wanted, DateTime now)
    {
        if (Count >= Max)
            LastRegain = now;

        var drawn = (ushort)Math.Clamp(wanted, 0, Count);
        Count -= drawn;
        return drawn;
    }
}
