/// <summary>A line that tells a beginner, once for each kind, what the map object before him is for.</summary>
public sealed class MapObjDescription : Component
{
    public Node root = null!;
    public Label desc = null!;

    /// <summary>
    /// Kinds already used up, one bit each: after JarOfSouls and Chest it holds 4 + 16 = 20. It
    /// lasts as long as this component.
    /// </summary>
    eOpendFlags _openedFlags;

    /// <summary>The kinds of map objects that have a hint.</summary>
    [Flags]
    public enum eOpendFlags
    {
        None = 0,
        BreakableObject = 1,
        ObstructGate = 2,
        JarOfSouls = 4,
        CreditShop = 8,
        Chest = 16,
        BuyWarpZoneSelect = 32,
        BuyFinalStagePass = 64,
    }

    static GameSceneManager Scene => GameSceneManager.Instance;

    /// <summary>
    /// Goes straight to Show, past the once-only rule and the check of the mode.
    /// </summary>
    public void FinalStageDeniedPass(bool isIn) => Show(isIn ? GameTextTag.beginer_passBuy_desc : null);

    /// <summary>
    /// HintFor is reached only when the object is offered in the current state, so passing one that
    /// is not offered does not use up its hint.
    /// </summary>
    public void FunctionStateChange() =>
        Show(Scene.SelectedFunctionMapObj is { } thing && thing.IsOfferedIn(Scene.FunctionState)
            ? HintFor(thing.Hint.Kind, thing.Hint.Text)
            : null);

    public void MapObjAreaStateChange() => Show(Scene.MapObjAreaState switch
    {
        eMapObjAreaState.ObstructGate => HintFor(eOpendFlags.ObstructGate, GameTextTag.beginer_gate_desc),
        eMapObjAreaState.BreakableObject => HintFor(eOpendFlags.BreakableObject, GameTextTag.beginer_breakableObj_desc),
        _ => null,
    });

    /// <summary>Whether the hint may show now. Asking uses up a hint that shows only once.</summary>
    public bool IsCanOpenState(eOpendFlags flag)
    {
        // A living hero whose drone cannot use the gate gets this hint in any mode and any number
        // of times, as the method returns before the flag is marked.
        if (flag == eOpendFlags.ObstructGate && HeroManager.Instance.MyHero is { IsDead: false } hero
            && !hero.IsDroneHaveAblility(eDroneAbilityFlag.UseObstructGate))
        {
            return true;
        }

        // With mode data present, only the beginner variation goes on; a refusal here leaves the
        // hint unused.
        if (ModelCenter.Battle is { BattleModeData: not null, BattleModeVariation: not eBattleVariation.BeginnerMode })
            return false;

        // Read before the flag is set, or no hint would ever count as new.
        var isNew = !_openedFlags.HasFlag(flag);
        _openedFlags |= flag;
        return isNew || flag == eOpendFlags.BuyFinalStagePass;
    }

    protected override void OnStart()
    {
        ListenForLife(Scene.FunctionStateChange, FunctionStateChange);
        ListenForLife(Scene.MapObjAreaStateChange, MapObjAreaStateChange);
    }

    GameTextTag? HintFor(eOpendFlags flag, GameTextTag hint) => IsCanOpenState(flag) ? hint : null;

    /// <summary>
    /// All hints share one line, so the latest call wins, and a null from one source also hides
    /// another's hint.
    /// </summary>
    void Show(GameTextTag? hint)
    {
        root.Active = hint != null;
        if (hint != null)
            desc.SetText(hint.Value);
    }
}
