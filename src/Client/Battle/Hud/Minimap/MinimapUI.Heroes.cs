/*
 * Decides for each hero's icon whether it shows, where it lies and which picture it wears.
 * UpdateIcons runs Place and then Dress over the entries that Initialize added; LateFrame calls it
 * each frame, except in spectator mode, where server syncs do. Deaths, syncs and the wanted state
 * leave flags and remembered positions on an entry for Place to read on its next pass. The icon of
 * the followed hero is placed by Follow instead.
 */
using Tolvan;

// The heroes' icons: whom the player may know of, where he was last seen, and what he looks like from there.
public sealed partial class MinimapUI
{
    /// <summary>
    /// While true, even heroes whom the sync did not list show at their KnownPosition.
    /// </summary>
    bool isAllHeroExposureTime;

    /// <summary>The own hero first.</summary>
    public List<MinimapIconInfo> heroIcons { get; } = [];

    static bool IsRebirthMap => GameSceneManager.Instance.MatchInfo is { IsRebirthMap: true };

    public void UpdateIcons()
    {
        foreach (var entry in heroIcons)
        {
            // IsAlive and IsDead are separate tests: a hero with IsAlive false leaves the map,
            // while one with both true stays and gets the death mark from Dress.
            if (!entry.Target.IsAlive)
            {
                entry.Icon.Node.Active = false;
                continue;
            }

            Place(entry);
            Dress(entry.Icon, entry.Target);
        }
    }

    public void UpdateMinimapPosToServer(bool isAllHeroExposureTime, List<ExposeMiniMapInfo>? infos)
    {
        if (!isPlaying)
            return;

        this.isAllHeroExposureTime = isAllHeroExposureTime;
        // This only lights the effect; a sync without full exposure leaves it as it is.
        allHeroExposureTimeEffect.Active |= isAllHeroExposureTime;
        foreach (var entry in heroIcons)
            entry.Icon.IsShowToServer = false;

        // Nothing else refreshes a spectator's icons, so for him an empty list counts too.
        if (infos is null || (infos.Count == 0 && !isSpectatorMode))
            return;

        // Runs while the IsShowToServer flags are down, so unlisted heroes fall back to the other
        // rules of Place; the loop below then brings each listed one to the server's position.
        UpdateIcons();
        foreach (var info in infos)
        {
            if (EntryOf(info.HeroIndex) is not { } entry)
                continue;

            entry.Icon.IsShowToServer = true;
            SetIconPosition(entry, new Vector3(info.PosX, 0, info.PosZ));
        }
    }

    public void SetDeadCharacter(short heroIndex, float posX, float posZ)
    {
        if (EntryOf(heroIndex) is not { } entry)
            return;

        entry.Icon.Node.Active = true;
        // Both are set because Place reads KnownPosition on a rebirth map and DeadPosition
        // elsewhere.
        entry.KnownPosition = entry.DeadPosition = new Vector3(posX, 0, posZ);
    }

    public void Rebirth(BattleHero hero) => EntryOf(hero.Index)?.Icon.Reset(LivingKindOf(hero));

    public void ChangeWantedState(eWantedState state)
    {
        if (state == eWantedState.EndTimeAlarm)
            return;

        var isExposed = state == eWantedState.MinimapOpen;
        var hunted = GameSceneManager.Instance.WantedHero;
        // Exposure finds the entry by hero, its end by the flag, so the mark comes off the right
        // icon even if WantedHero has changed.
        var wanted = heroIcons.FindLast(entry => isExposed ? entry.Target == hunted : entry.IsWantedTarget);
        if (wanted is null)
            return;

        // The end of the exposure must not hide a hero who is visible for another reason; Place
        // decides that.
        wanted.Icon.Node.Active |= isExposed;
        wanted.IsWantedTarget = wanted.Icon.targetingUI.Active = isExposed;
    }

    static MinimapIcon.eIconType LivingKindOf(BattleHero hero) =>
        hero.IsMe ? MinimapIcon.eIconType.Me : Heroes.IsMyTeam(hero) ? MinimapIcon.eIconType.MyTeam : MinimapIcon.eIconType.Enemy;

    static MinimapIcon.eIconType DeadKindOf(BattleHero hero) =>
        hero.IsMe ? MinimapIcon.eIconType.MeDead
        : Heroes.IsMyTeam(hero) ? MinimapIcon.eIconType.MyTeamDead
        : MinimapIcon.eIconType.EnmeyTeamDead;

    MinimapIconInfo? EntryOf(int heroIndex)
    {
        foreach (var entry in heroIcons)
        {
            if (entry.Target.Index == heroIndex)
                return entry;
        }

        return null;
    }

    /// <summary>
    /// The first rule that fits wins, and only the one for the own side and heroes in sight reads
    /// the live position. Without a camera rig the sight test gives null, not false, so an enemy
    /// counts as unseen.
    /// </summary>
    void Place(MinimapIconInfo entry)
    {
        var hero = entry.Target;
        if (hero.IsDead)
            SetIconPosition(entry, IsRebirthMap ? entry.KnownPosition : entry.DeadPosition);
        else if (isAllHeroExposureTime || entry.Icon.IsShowToServer)
            SetIconPosition(entry, entry.KnownPosition);
        else if (hero.IsMe || Heroes.IsMyTeam(hero) || Rig?.IsHideTargetToCameraOwner(hero) == false)
            SetIconPosition(entry, hero.Node.WorldPosition);
        else if (entry.IsWantedTarget)
            SetIconPosition(entry, entry.KnownPosition);
        else
            entry.Icon.Node.Active = false;
    }

    void SetIconPosition(MinimapIconInfo entry, Vector3 position)
    {
        entry.Icon.Node.Active = true;
        // Follow scrolls the small map by this entry's KnownPosition, so another position written
        // here would part the icon from the map.
        if (entry == targetIconInfo)
            return;

        entry.KnownPosition = position;
        entry.Icon.Node.Position = OnMap(position);
    }

    void Dress(MinimapIcon icon, BattleHero hero)
    {
        if (isSpectatorMode && !hero.IsDead)
            icon.SpectatorModeIcon(hero.Index, Rig?.IsCameraOwner(hero) == true, Heroes.IsMyTeam(hero));
        else
            icon.ChangeIcon(hero.IsDead ? DeadKindOf(hero) : LivingKindOf(hero));

        // Comes after the icon is chosen, since TurnTo reads iconType.
        icon.TurnTo(hero.Node.Yaw);
    }

    /// <summary>A hero, and what the map knows of him.</summary>
    public sealed record MinimapIconInfo(BattleHero Target, MinimapIcon Icon)
    {
        public Vector3 DeadPosition { get; set; }

        /// <summary>Where he was last seen or exposed: his icon keeps to that spot while the map scrolls.</summary>
        public Vector3 KnownPosition { get; set; }

        public bool IsWantedTarget { get; set; }
    }
}
