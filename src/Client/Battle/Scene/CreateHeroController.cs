using Brimzel.Character;
using Brimzel.Design;
using eEquipParts = Tolvan.eEquipParts;
using HeroInfo = Brimzel.Character.HeroInfo;

/// <summary>
/// Holds the sex and the first outfit of the main tutorial's hero, and dresses it in them. It can also show a preview of either
/// sex, for a page on which a player would create a hero.
/// </summary>
public sealed class CreateHeroController : Component
{
    const int FirstLevel = 11;
    const float Away = 9999;

    /// <summary>The previews stand here.</summary>
    public Node heroParent = null!;

    readonly Dictionary<eSex, LobbyHero> previews = [];
    LobbyHero? _hero;

    public BattleHero? heroMale { get; private set; }
    public BattleHero? heroFemale { get; private set; }
    public eSex heroSex { get; private set; }

    public Outfit Chosen { get; private set; } = null!;

    public LobbyHero? GetCurrentHero() => _hero;

    /// <summary>Takes the player's hero, with what it wears, as the hero of its sex.</summary>
    public void CreateHero()
    {
        if (GameManager.Instance.GameMode != eGameMode.MainTutorial || HeroManager.Instance.MyHero is not { } hero)
            return;

        heroSex = hero.Sex;
        Chosen = Outfit.Of(hero.HeroInfo);
        if (heroSex == eSex.Female)
            heroFemale = hero;
        else
            heroMale = hero;
    }

    /// <summary>Has the player act as the hero of the chosen sex, in the chosen outfit.</summary>
    public void UpdateCharacter()
    {
        var (mine, other) = heroSex == eSex.Female ? (heroFemale, heroMale) : (heroMale, heroFemale);
        if (other != null)
            Put(other, Away, Away, 0, isShown: false);

        if (mine == null)
            return;

        var place = mine.HeroInfo.SyncInfo;
        Put(mine, place.PosX, place.PosZ, place.AngleY, isShown: true);
        HeroManager.Instance.MyHero = mine;
        mine.SetVisibleLayer(true);
        HeroCameraController.Current?.SetTarget(mine);
        Chosen.PutOn(mine.HeroInfo);
        mine.UpdateEquipment();
    }

    /// <summary>Makes the two previews, once.</summary>
    public void CreateCharacter()
    {
        if (previews.Count > 0)
            return;

        var record = ModelCenter.Hero.MakeMyHeroInfo(null, null, selDroneId: 0, selEmoticonId: 1);
        foreach (var sex in (ReadOnlySpan<eSex>)[eSex.Male, eSex.Female])
        {
            record.HeroId = Hero.IdOf(sex);
            var preview = previews[sex] = HeroManager.CreateLobbyHero(heroParent, record);
            preview.Node.Position = Vector3.Zero;
            preview.Node.Yaw = 180;
        }

        Chosen = Outfit.Of(previews[eSex.Male].HeroInfo);
        SetSex(eSex.Male);
    }

    public void SetSex(eSex sex)
    {
        heroSex = sex;
        foreach (var (kind, preview) in previews)
            preview.Node.Active = kind == sex;

        _hero = previews.GetValueOrDefault(sex);
        _hero?.SetAnimState(LobbyHero.eAnimState.Equipment_In);
        UpdateEquipment();
    }

    public void UpdateEquipment()
    {
        if (_hero == null)
            return;

        Chosen.PutOn(_hero.HeroInfo);
        _hero.UpdateEquipment();
    }

    /// <summary>Chooses a weapon, or the armour set of which this is the head.</summary>
    public void Equip(Equipment equip)
    {
        var (weapon, head, body, cape) = Chosen;
        Chosen = equip.EquipParts == (int)eEquipParts.Weapon
            ? Chosen with { Weapon = weapon with { Id = equip.Id } }
            : new(weapon, head with { Id = equip.Id }, body with { Id = equip.Id + 1 }, cape with { Id = equip.Id + 2 });
        UpdateEquipment();
        _hero?.SetAnimState(LobbyHero.eAnimState.ChangeGear);
        EquipmentUtil.GetEquipmentChangeAudioSource(equip.Id);
    }

    public void ChangeHeroInfo(HeroInfo hero) => _hero?.ChangeHeroInfo(hero);

    /// <summary>Shows the preview in what the player's hero wears now.</summary>
    public void Hero_ChangeEquippedItem()
    {
        if (_hero == null || ModelCenter.Player.CurrentHero is not { } hero)
            return;

        foreach (var part in (ReadOnlySpan<eEquipParts>)[eEquipParts.Head, eEquipParts.Body, eEquipParts.Cape, eEquipParts.Weapon])
            _hero.HeroInfo.Equip(hero.ItemOn(part));

        _hero.ChangeRenderArmor();
        _hero.SetWeaponEquipment(playAnimation: true);
    }

    protected override void OnCreate() => Chosen = Outfit.First;

    static void Put(BattleHero hero, float x, float z, float yaw, bool isShown)
    {
        hero.MoveController.SetForcePosition(x, z, yaw);
        hero.MyDrone?.InitPosition();
        hero.SetFindTargetView(isShown);
    }

    public readonly record struct Piece(int Id, short Level)
    {
        /// <summary>At the level at which its training starts.</summary>
        public static Piece New(int id) => new(id, (short)(EquipmentData.Instance.GetData(id)?.TrainingStartLevel ?? FirstLevel));
    }

    public sealed record Outfit(Piece Weapon, Piece Head, Piece Body, Piece Cape)
    {
        public static Outfit First => new(
            Piece.New(GameConfig.DefaultWeaponId), Piece.New(GameConfig.DefaultHeadId), Piece.New(GameConfig.DefaultBodyId),
            Piece.New(GameConfig.DefaultCapeId));

        public static Outfit Of(HeroInfo hero)
        {
            return new(new(hero.GearDataInfo?.Id ?? 0, (short)hero.GearLevel), Worn(hero.Head), Worn(hero.Body), Worn(hero.Cape));

            static Piece Worn(EquipmentModel? armor) => new(armor?.Id ?? 0, armor?.Level ?? 0);
        }

        public void PutOn(HeroInfo hero)
        {
            hero.ChangeGear(Weapon.Id, Weapon.Level);
            foreach (var (id, level) in (ReadOnlySpan<Piece>)[Head, Body, Cape])
                hero.ChangeArmor(id, level);
        }
    }
}
