using Brimzel.Character;
using Tolvan;
using TolvanBattle;

// What the server is told about the characters that are driven here. The messages are filled again and again.
public sealed partial class GameSceneManager
{
    public enum eSyncRecvState
    {
        None,
        Warning,
        Error,
    }

    const double SyncWarningGap = 0.1;
    const double SyncErrorGap = 2;

    readonly Dictionary<short, SyncInfoPos> drivenPlaces = [];
    readonly List<short> visibleEnemies = [];
    readonly HeroSyncQ heroSyncQ = new();
    readonly HeroAStateQ aStateQ = new();
    readonly HeroBStateQ bStateQ = new();
    readonly SyncInfoBState bState = new();

    /// <summary>When the last full sync arrived, in real seconds; 0 before the first.</summary>
    public double syncRecvRealTime { get; private set; }

    public eSyncRecvState syncRecvState { get; private set; }

    public void SendSyncQProtocol()
    {
        drivenPlaces.Clear();
        visibleEnemies.Clear();

        if (Heroes.MyHero is { IsDead: false } myHero)
            drivenPlaces[myHero.Index] = myHero.GetSyncInfoPos();

        foreach (var monster in Heroes.Monsters.Values)
            ReportPlace(monster);

        foreach (var hero in Heroes.OtherHeros.Values)
        {
            ReportPlace(hero);
            if (MatchInfo.IsTeamMatch && IsEnemyInView(hero))
                visibleEnemies.Add(hero.Index);
        }

        heroSyncQ.CharacterSyncInfos = drivenPlaces;
        heroSyncQ.VisibleEnemyTargets = visibleEnemies;
        BattleNetManager.Instance.SendHeroSync(heroSyncQ);
    }

    public void SendSyncBStateQProtocol(Character character)
    {
        if (!IsPlaying)
            return;

        bState.CopyFrom(character.GetSyncInfoPos());
        bState.BehaviourState = (short)character.behaviourState;
        bState.TargetIdx = character.SyncInfoTarget?.Index ?? 0;
        bState.ActionState = ActionStateOf(character);
        bStateQ.CharacterIndex = character.Index;
        bStateQ.SyncInfoBState = bState;
        BattleNetManager.Instance.SendHeroBState(bStateQ);
    }

    public void SendSyncAStateQProtocol(Character character, short animationState)
    {
        if (!IsPlaying)
            return;

        aStateQ.CharacterIndex = character.Index;
        aStateQ.AnimationState = animationState;
        aStateQ.SyncInfoPos = character.GetSyncInfoPos();
        BattleNetManager.Instance.SendHeroAState(aStateQ);
    }

    public void ResetHeroSyncAllTime() => syncRecvRealTime = Time.Real;

    /// <summary>Judges the link by how long the server has been silent.</summary>
    public void CheckHeroSyncAllTime()
    {
        if (BattleNetManager.Instance.IsSingleServer || syncRecvRealTime <= 0)
            return;

        var before = syncRecvState;
        syncRecvState = (Time.Real - syncRecvRealTime) switch
        {
            > SyncErrorGap => eSyncRecvState.Error,
            > SyncWarningGap => eSyncRecvState.Warning,
            _ => eSyncRecvState.None,
        };

        if (syncRecvState == eSyncRecvState.None && before != syncRecvState)
            BattleScreen.battleWindow.networkWarning.SetState(NetworkWarnigUI.eState.None);
    }

    static eActionState ActionStateOf(Character character) => character switch
    {
        BattleHero { IsGuarding: true } => eActionState.Guard,
        BattleHero { IsGroggy: true } => eActionState.Groggy,
        BattleHero { Stance: eStance.CombatStance } => eActionState.Combat,
        _ => eActionState.Normal,
    };

    static bool IsEnemyInView(BattleHero hero) =>
        hero is { IsDead: false, IsOnMap: true, Layer: eLayer.ViewObject }
        && HeroCameraController.Current is { } camera
        && !camera.IsSameTeamCameraOwner(hero)
        && !camera.IsHideTargetToCameraOwner(hero);

    void SendProtocol()
    {
        if (IsPlaying)
            SendSyncQProtocol();
    }

    void ReportPlace(Character character)
    {
        if (character is { IsDead: false, IsOnMap: true } && character.IsControlMe())
            drivenPlaces[character.Index] = character.GetSyncInfoPos();
    }
}
