/*
 * Reads the battle variation once, on creation, and switches all targets on or off together by the
 * flag of that mode; a variation without a flag hides them, so a new mode needs its own case here.
 */
namespace Brimzel.Map;

/// <summary>Shows some of a map's props only in certain battle modes.</summary>
public sealed class BattleModePropEnable : Component
{
    public Node[] targets = [];
    public bool beginnerModeEnable;
    public bool nomalModeEnable;
    public bool weekendModeEnable;

    protected override void OnCreate()
    {
        var areShown = ModelCenter.Battle.BattleModeVariation switch
        {
            eBattleVariation.BeginnerMode => beginnerModeEnable,
            eBattleVariation.NormalMode => nomalModeEnable,
            eBattleVariation.WeekendBattleRoyal => weekendModeEnable,
            _ => false,
        };

        foreach (var target in targets)
            target.Active = areShown;
    }
}
