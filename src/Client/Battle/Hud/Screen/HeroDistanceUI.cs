/*
 * Show pairs each marker under the node with one of the other heroes, copying the first marker
 * when there are too few. UpdateHeroDistanceUIToServer then goes over those pairs with each list
 * of exposed heroes and places or clears each marker. The pairs are made once and kept through
 * Hide, so a change of heroes needs ResetUI.
 */
using Tolvan;

/// <summary>Markers at the screen's edge that point to exposed heroes outside the view.</summary>
public sealed class HeroDistanceUI : Component
{
    public eCheckRange checkRange;

    List<CheckHeroDistance> _checkHeroDistances = [];
    bool _isInitialize;

    /// <summary>Whose markers show.</summary>
    public enum eCheckRange
    {
        OnlyMyTeam,
        OnlyOtherTeam,
        AllHero,
    }

    public void Show()
    {
        Node.Active = true;
        if (_isInitialize)
            return;

        _isInitialize = true;
        var heroes = HeroManager.Instance.OtherHeros.Values.ToList();
        _checkHeroDistances = [.. Node.All<CheckHeroDistance>()];
        // At least one marker must exist to copy from. With 2 markers and 5 heroes, 3 copies are
        // added.
        while (_checkHeroDistances.Count < heroes.Count)
            _checkHeroDistances.Add(_checkHeroDistances[0].Node.CopyAtOrigin<CheckHeroDistance>(Node));

        foreach (var (index, marker) in _checkHeroDistances.Index())
        {
            marker.Node.Active = true;
            // Surplus markers get a null target.
            marker.SetTarget(heroes.ElementAtOrDefault(index));
        }
    }

    public void Hide() => Node.Active = false;

    public void ResetUI()
    {
        _isInitialize = false;
        Hide();
        Show();
    }

    public void UpdateHeroDistanceUIToServer(List<ExposeMiniMapInfo> miniMapInfos)
    {
        foreach (var marker in _checkHeroDistances)
        {
            var exposed = marker.Target is { IsDead: false } hero && IsInRange(hero)
                ? miniMapInfos.Find(info => info.HeroIndex == hero.Index)
                : null;
            // Zeros only fill the argument here; isSetPosition tells whether the position counts.
            marker.UpdateDistanceUI(new Vector3(exposed?.PosX ?? 0, 0, exposed?.PosZ ?? 0), isSetPosition: exposed != null);
        }
    }

    bool IsInRange(BattleHero hero) =>
        checkRange == eCheckRange.AllHero || HeroManager.Instance.IsMyTeam(hero) == (checkRange == eCheckRange.OnlyMyTeam);
}
