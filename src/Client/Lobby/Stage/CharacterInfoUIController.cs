/*
 * Stands another player's hero under heroParent, with its figures and gear name, from a profile
 * that is cached, requested or made of defaults. Each of these routes ends in Show, which stores
 * the profile in _current before SetLobbyHero reads it. One model is kept for each hero id, and
 * only the current one is active. The appearing effect runs only while the component is shown, so
 * OnShow plays it for a hero that was set earlier.
 */
using Tolvan;
using TolvanGame;

/// <summary>Shows another player's hero with its main figures.</summary>
public sealed class CharacterInfoUIController : Component
{
    const long DefaultPlayerId = 1000;
    const float RankEffectSeconds = 1.5f;

    public Node heroParent = null!;
    public Widget renderTexture = null!;
    public Node? ui3dGroup;
    public Label hitPoint = null!;
    public Label damage = null!;
    public Label weight = null!;
    public Label equippedGearName = null!;

    /// <summary>Those through whom one leafs are asked for only once. The player's own profile changes too often for that.</summary>
    readonly Dictionary<long, OtherPlayerInfoRes> _cachedDatas = [];

    /// <summary>
    /// Keyed by hero id, not by player: two players with the same hero share one model, which is
    /// redressed for each.
    /// </summary>
    readonly Dictionary<int, LobbyHero> heroes = [];
    OtherPlayerInfoRes? _current;
    LobbyHero? _currentLobbyHero;
    Quaternion? _defaultRotation;

    public void Set(long playerId)
    {
        if (_cachedDatas.TryGetValue(playerId, out var known))
            Set(known);
        else
            this.Send(new OtherPlayerInfoReq { OtherPlayerId = playerId }, Keep, () => SetDefault(eSex.Male));

        void Keep(OtherPlayerInfoRes profile)
        {
            if (playerId != ModelCenter.Player.PlayerId)
                _cachedDatas[playerId] = profile;

            Set(profile);
        }
    }

    public void Set(OtherPlayerInfoRes? profile)
    {
        // A profile needs a known hero id and an equipment list to be shown as it is. Otherwise
        // the default outfit stands in: female if the profile names the female hero, male for
        // anything else, null included.
        if (profile is { OtherPlayerInfo.SelectHeroId: Hero.MaleId or Hero.FemaleId, EquipInfos: not null })
            Show(profile);
        else
            SetDefault(profile?.OtherPlayerInfo?.SelectHeroId == Hero.FemaleId ? eSex.Female : eSex.Male);
    }

    /// <summary>
    /// The made-up profile takes the same path as a real one but is not cached, so the next Set for
    /// that player asks again.
    /// </summary>
    public void SetDefault(eSex sex) => Show(new OtherPlayerInfoRes
    {
        OtherPlayerInfo = new OtherPlayerInfo
        {
            PlayerId = DefaultPlayerId,
            SelectHeroId = Hero.IdOf(sex),
            SelPIcon = GameConfig.PLAYERICON_DEFUALT_1,
            SelPIconFrame = 1,
            SelDroneId = GameConfig.DRONEID_BASIC,
            PreferGearId = EquipmentUtil.GetDefaultEquipSimpleInfo()[0].Id,
            Country = "US",
            BattleCnt = 1,
            WinCnt = 1,
            Lv = 1,
            League = 1,
            HighLeague = 1,
        },
        EquipInfos = EquipmentUtil.GetDefaultEquipSimpleInfo(),
    });

    public void SetPosition3DGroup(float x, float y, float z) => ui3dGroup?.Position = new Vector3(x, y, z);

    /// <summary>Turns the hero back and lets it appear afresh.</summary>
    public void InitLobbyHero()
    {
        ResetTurn();
        if (_currentLobbyHero != null && IsShown)
            Run(Appear(_currentLobbyHero), nameof(Appear));
    }

    public void SetLobbyHero()
    {
        if (_current == null)
            return;

        var record = ModelCenter.Hero.MakeHeroInfo(_current);
        // On a miss this leaves _currentLobbyHero null, and the else branch fills both the field
        // and the dictionary.
        if (heroes.TryGetValue(record.HeroId, out _currentLobbyHero))
            _currentLobbyHero.ChangeHeroInfo(new(record));
        else
            _currentLobbyHero = heroes[record.HeroId] = HeroManager.CreateLobbyHero(heroParent, record);

        // The other heroes are hidden, not destroyed, so that returning to one needs no new model.
        foreach (var hero in heroes.Values)
            hero.Node.Active = hero == _currentLobbyHero;

        InitLobbyHero();
        SetSimpleStat();
    }

    public void SetSimpleStat()
    {
        var info = _currentLobbyHero?.HeroInfo;
        hitPoint.Text = Whole(info?.HeroStat.HitPointMax);
        damage.Text = Whole(info?.HeroStat.Damage);
        weight.Text = Whole(info?.HeroStat.Weight);
        // Cleared first, so that a hero without gear, or with gear missing from the table, does
        // not keep the name of the one before.
        equippedGearName.Text = "";
        if (info?.GearDataInfo is not { } gear || EquipmentData.Instance.GetData(gear.Id) is not { } row)
            return;

        equippedGearName.Text =
            $"{GameTextManager.GetText(GameTextTag.level_0)} {info.GearLevel} {GameTextManager.GetText(row.NameKey)}";
        equippedGearName.ShowRarity((eEquipmentRarity)row.Rarity);
    }

    protected override void OnShow()
    {
        Listen(renderTexture.DoubleClicked, _ => ResetTurn());
        InitLobbyHero();
    }

    /// <summary>
    /// The cast drops the fraction before the digits are grouped, so 1234.9 counts as 1234; a
    /// missing figure gives 0.
    /// </summary>
    static string Whole(float? figure) => $"{(int)(figure ?? 0):n0}";

    static IEnumerator<Wait> Appear(LobbyHero hero)
    {
        hero.SetAnimState(LobbyHero.eAnimState.ChangeGear);
        hero.HeroRenderController.ReadyReverseDeadEffect();
        yield return Wait.Frame;

        hero.HeroRenderController.ReverseDeadEffect(null);
        yield return Wait.Frame;

        hero.chengeRankEffect.Restart();
        yield return Wait.Seconds(RankEffectSeconds);

        hero.chengeRankEffect.Active = false;
    }

    /// <summary>
    /// The first call stores the present rotation and later ones restore it, so it has to come
    /// before anything turns heroParent.
    /// </summary>
    void ResetTurn() => heroParent.Rotation = _defaultRotation ??= heroParent.Rotation;

    void Show(OtherPlayerInfoRes profile)
    {
        _current = profile;
        SetLobbyHero();
    }
}
