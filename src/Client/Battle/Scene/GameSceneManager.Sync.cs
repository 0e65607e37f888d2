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

    // Apart, since the server inside the game may change a monster's state while it still reads a hero's report.
    readonly StateReports heroReports = new();
    readonly StateReports monsterReports = new();

    /// <summary>The network warning was raised here, and not by the ping, which ends its own.</summary>
    bool warnsOfSilence;

    /// <summary>When the last full sync arrived, in real seconds; 0 before the first.</summary>
    public double syncRecvRealTime { get; private set; }

    public eSyncRecvState syncRecvState { get; private set; }

    public void SendSyncQProtocol()
    {
        ResetHeroSyncQ();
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

        BattleNetManager.Instance.SendHeroSync(heroSyncQ);
    }

    public void SendSyncBStateQProtocol(Character character)
    {
        if (IsPlaying)
            BattleNetManager.Instance.SendHeroBState(ReportsOf(character).Behaviour(character));
    }

    public void SendSyncAStateQProtocol(Character character, short animationState)
    {
        if (IsPlaying)
            BattleNetManager.Instance.SendHeroAState(ReportsOf(character).Animation(character, animationState));
    }

    public void ResetHeroSyncQ()
    {
        drivenPlaces.Clear();
        visibleEnemies.Clear();
        heroSyncQ.CharacterSyncInfos = drivenPlaces;
        heroSyncQ.VisibleEnemyTargets = visibleEnemies;
    }

    public void ResetHeroBStateQ() => heroReports.ResetBehaviour();

    public void ResetHeroAStateQ() => heroReports.ResetAnimation();

    public void ResetMonsterBStateQ() => monsterReports.ResetBehaviour();

    public void ResetMonsterAStateQ() => monsterReports.ResetAnimation();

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

        var isSilent = syncRecvState == eSyncRecvState.Error;
        var warning = BattleScreen.battleWindow.networkWarning;
        if (isSilent && before != syncRecvState && warning.State == NetworkWarnigUI.eState.None)
        {
            warning.SetState(NetworkWarnigUI.eState.Warning);
            warnsOfSilence = true;
        }
        else if (!isSilent && warnsOfSilence)
        {
            warnsOfSilence = false;
            if (warning.State == NetworkWarnigUI.eState.Warning)
                warning.SetState(NetworkWarnigUI.eState.None);
        }
    }

    static bool IsEnemyInView(BattleHero hero) =>
        hero is { IsDead: false, IsOnMap: true, Layer: eLayer.ViewObject }
        && HeroCameraController.Current is { } camera
        && !camera.IsSameTeamCameraOwner(hero)
        && !camera.IsHideTargetToCameraOwner(hero);

    StateReports ReportsOf(Character character) => character is BattleHero ? heroReports : monsterReports;

    void SendProtocol()
    {
        if (!IsPlaying)
            return;

        SendSyncQProtocol();

        // Once the battle is decided, silence is no fault.
        if (BattleNetManager.Instance.ProcessState == BattleNetManager.eProcessState.BattleStart)
            CheckHeroSyncAllTime();
    }

    void ReportPlace(Character character)
    {
        if (character is { IsDead: false, IsOnMap: true } && character.IsControlMe())
            drivenPlaces[character.Index] = character.GetSyncInfoPos();
    }
}
