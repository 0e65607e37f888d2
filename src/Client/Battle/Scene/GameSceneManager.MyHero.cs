/*
 * Keeps what the map objects and the screen need to know of the player's hero, and tells listeners
 * when it changes. Map objects set the function state, the selected object and the area;
 * FireFunctionButton reads the first two to decide between the team shop and the object. Credit
 * and the final stage passes are announced by posted messages, the states by signals. SetLimitZone
 * creates the zone on first use and starts the final stage once.
 */
using Brimzel.Map;
using Brimzel.String.Notification;
using TolvanBattle;

// What the map and the battle screen share about the player's hero: where it stands and what it holds.
public sealed partial class GameSceneManager
{
    const float PassSoundVolume = 0.5f;

    public Signal FunctionStateChange { get; } = new();

    public Signal MapObjAreaStateChange { get; } = new();

    public Signal ChangeSeasonQuestInfoCnt { get; } = new();

    /// <summary>What the function button does.</summary>
    public eFunctionState FunctionState { get; set => Change(ref field, value, FunctionStateChange); }

    /// <summary>What the function button acts on.</summary>
    public FunctionObject? SelectedFunctionMapObj { get; set; }

    public eMapObjAreaState MapObjAreaState { get; set => Change(ref field, value, MapObjAreaStateChange); }

    /// <summary>
    /// Never below zero: with 30 held, adding -50 leaves 0.
    /// </summary>
    public int Credit { get; private set => field = Math.Max(value, 0); }

    public bool IsHaveFinalStateFreePass { get; set => ChangePass(ref field, value); }

    public bool IsHaveFinalStateCreditPass { get; set => ChangePass(ref field, value); }

    public bool IsPassFinalStage => IsHaveFinalStateFreePass || IsHaveFinalStateCreditPass;

    public bool IsFinalStage { get; set; }

    /// <summary>Null until the server has told of one.</summary>
    public LimitZone? LimitZone { get; private set; }

    /// <summary>-1 until the server has told it.</summary>
    public int SeasonQuestInfoCnt
    {
        get;
        set
        {
            field = value;
            // Raised on each assignment, even of the same number, unlike the states that go
            // through Change.
            ChangeSeasonQuestInfoCnt.Raise();
        }
    } = -1;

    public void SetCredit(int currentCredit)
    {
        Credit = currentCredit;
        Post(GameMessage.UpdateGameCredit);
    }

    /// <summary>
    /// With isUpdateUI false the credit changes without the update message. A loss or a zero shows
    /// no gain on the screen.
    /// </summary>
    public void AddCredit(int add, bool isUpdateUI = true)
    {
        Credit += add;
        if (add > 0)
            BattleScreen.GetCredit(add);
        if (isUpdateUI)
            Post(GameMessage.UpdateGameCredit);
    }

    /// <summary>The function button has nothing to act on any more.</summary>
    public void ClearFunction()
    {
        // Cleared before the state, so that a listener of FunctionStateChange no longer finds the
        // old object.
        SelectedFunctionMapObj = null;
        FunctionState = eFunctionState.None;
    }

    /// <summary>Of two overlapping areas the one entered first counts.</summary>
    public void EnterArea(eMapObjAreaState area)
    {
        // While area A counts, entering B is ignored.
        if (MapObjAreaState == eMapObjAreaState.None)
            MapObjAreaState = area;
    }

    public void LeaveArea(eMapObjAreaState area)
    {
        // Only the area that counts can end the state: while A counts, leaving B changes nothing.
        if (MapObjAreaState == area)
            MapObjAreaState = eMapObjAreaState.None;
    }

    public void FireFunctionButton()
    {
        if (Heroes.MyHero is not { } myHero)
            return;

        // Runs on each press, even when nothing can be used.
        myHero.MyHeroActionDetect();
        // The opened shop counts as standing at nothing, so a second press reaches ToggleTeamShop
        // again and closes it. At a map object the state is another one, and the object goes
        // before the shop.
        var standsAtNothing = FunctionState is eFunctionState.None or eFunctionState.TeamCreditShopOpened;
        if (MatchType == eBattleMatchType.TeamDeathMatch && standsAtNothing)
            ToggleTeamShop();
        else if (SelectedFunctionMapObj is { } thing && thing.IsOfferedIn(FunctionState)
            && myHero.IsCanAction && !BattleScreen.IsOpenedUI() && BattleNetManager.Instance.CheckTcpSendableState())
        {
            thing.Use(myHero);
        }
    }

    public void SetLimitZone(LimitZoneChange limitZoneChange)
    {
        // Read before the zone is created, since afterwards it could no longer be told that this
        // is the first change.
        var isFirst = LimitZone == null;
        // If the pool has no prefab the zone stays null, and the next change tries again.
        LimitZone ??= GameResourcePool.Instance.Get(eMapObjPrefab.LimitZone)?.CopyAtOrigin<LimitZone>(Node);
        LimitZone?.SetLimitZoneChange(limitZoneChange, isFirst);
        // Zone changes go on arriving during the final stage; the flag keeps the notice, the voice
        // and the music from starting anew.
        if (IsFinalStage || !limitZoneChange.IsFinalStageStart)
            return;

        Notices.ShowGameFlowNotification(GameTextManager.GetText(GameTextTag.finalstage2));
        IsFinalStage = true;
        PlayVoice(eSound.V_FinalStage, isPref: true);
        if (MapManager.Instance.CurrentMapData is { } map)
            SoundManager.Instance.Play(map.BGm2Key, loop: true);
    }

    /// <summary>
    /// Stores the value before raising the signal, so that listeners who read the property see the
    /// new state. An equal value raises nothing.
    /// </summary>
    static void Change<T>(ref T state, T value, Signal changed) where T : struct, Enum
    {
        if (EqualityComparer<T>.Default.Equals(state, value))
            return;

        state = value;
        changed.Raise();
    }

    /// <summary>
    /// Gaining a pass plays the sound, losing one does not; both post the update.
    /// </summary>
    void ChangePass(ref bool isHeld, bool value)
    {
        if (isHeld == value)
            return;

        isHeld = value;
        if (isHeld)
            SoundManager.Instance.Play(eSound.UI9, PassSoundVolume);

        Post(GameMessage.FinalStatePassUpdate);
    }

    void ToggleTeamShop()
    {
        var shop = BattleScreen.battleWindow.specialCreditShop;
        if (FunctionState == eFunctionState.TeamCreditShopOpened)
        {
            shop.Close();
            FunctionState = eFunctionState.None;
        }
        else
        {
            shop.OpenBuyCreditShop();
            // The state remembers that the shop is open; the next press branches on it, not on the
            // shop itself.
            FunctionState = eFunctionState.TeamCreditShopOpened;
        }
    }
}
