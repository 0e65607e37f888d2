/*
 * Gathers a hero's identity, scores and clothes, and leaves the arithmetic to its HeroBuild. The
 * constructors fill the fields from a lobby hero or a battle record; ResetStat then packs them
 * into a Loadout, has the build wear it and updates the result. HeroStat, AddStat, BuffStat and
 * the abilities are windows onto that build, not separate state. Setting a property such as
 * DroneId changes no statistics until ResetStat runs. Figures sent by a server are laid over the
 * computed ones with UpdateHeroStat.
 */
using Tolvan;

namespace Brimzel.Character;

/// <summary>One hero as battles and previews see it: whose it is, what it wears, its score and its statistics.</summary>
public sealed partial class HeroInfo : CharacterInfo
{
    /// <summary>A hero who wears nothing yet.</summary>
    public HeroInfo(int heroId, int droneId = 0, byte selSlot = 1) : base(heroId)
    {
        // Both are set before ResetStat, which already puts the drone into the first loadout.
        DroneId = droneId;
        SelSlot = selSlot;
        ResetStat();
    }

    /// <summary>A hero of the lobby, in what it wears.</summary>
    public HeroInfo(global::Hero hero, int droneId) : this(hero.Id, droneId, hero.SelSlot) => MakeHeroInfo(hero);

    public HeroInfo(Tolvan.HeroInfo record, float mapVisibilityModification = 0, float mapRebirthDeleyTime = 0) : base(record.HeroId)
    {
        // The map values and, below, SyncInfo and the drone must be set before Equip, since each
        // piece put on builds a loadout and may fill the vitals.
        MapVisibilityModification = mapVisibilityModification;
        MapRebirthDeleyTime = mapRebirthDeleyTime;
        SelectedBonusTpId = record.SelectedBonusTpId;
        SelectedBonusTpAmount = record.SelectedBonusTpAmount;
        Team = record.Team;
        HeroIndex = record.HeroIndex;
        StartPositionIndex = record.StartPosition;
        PlayerId = record.PlayerId;
        // The record's object is taken over, not copied, so FillVitals writes into the record's
        // own. Without one, the hero keeps the fresh object it was made with.
        SyncInfo = record.SyncInfo ?? SyncInfo;
        DroneId = record.SelDroneId;
        EmoticonId = record.SelEmoticonId;
        BettingType = record.BettingType;
        PlayerArenaInfo = record.PlayerArenaInfo;

        // A record without an icon leaves the name, country, photo and league at their initial
        // values.
        if (record.PlayerIconInfo is { } player)
        {
            Nickname = player.Nickname ?? "";
            Country = player.Country ?? "";
            PhotoUrl = player.PhotoUrl ?? "";
            SelPIcon = player.SelPIcon;
            SelPIconFrame = player.SelPIconFrame;
            League = player.League;
        }

        Equip(record);
        UpdateSkinInfo(record);
        // Needed although Equip recomputes too, because UpdateSkinInfo changes skins without doing
        // so. The server's figures come after it, so that they lie over the computed ones.
        ResetStat();
        UpdateHeroStat(record.HeroStat);
    }

    public int HaveCredit { get; set; }
    public sbyte Team { get; set; }
    public short HeroIndex { get; set; }
    public short StartPositionIndex { get; set; }
    public int SelectedBonusTpId { get; set; }
    public int SelectedBonusTpAmount { get; set; }
    public long PlayerId { get; set; }
    public string Country { get; set; } = "";
    public string PhotoUrl { get; set; } = "";

    /// <summary>The kills since the last rebirth.</summary>
    public short CurrentKillScore { get; set; }

    public short KillScore { get; set; }
    public short DeathScore { get; set; }
    public int DroneId { get; set; }
    public short EmoticonId { get; set; }
    public sbyte BettingType { get; set; }
    public byte League { get; set; }
    public float MapVisibilityModification { get; set; }
    public float MapRebirthDeleyTime { get; set; }

    /// <summary>The equipment preset, from 1 to 3.</summary>
    public byte SelSlot { get; set; } = 1;

    public PlayerArenaInfo? PlayerArenaInfo { get; set; }
    public SyncInfoHero SyncInfo { get; set; } = new();
    /// <summary>
    /// All bots carry this same PlayerId, so it cannot tell one bot from another.
    /// </summary>
    public bool IsBot => PlayerId == GameConfig.BotHeroSuid;

    /// <summary>The statistics in the form that the battle rules read.</summary>
    public HeroBuild Build { get; } = new(DesignDataManager.Tables);

    /// <summary>
    /// Returned by reference, so an assignment through the property changes the value inside Build.
    /// </summary>
    public ref HeroStats HeroStat => ref Build.Current;
    public ref HeroStats AddStat => ref Build.Added;
    public List<AbilityInfo> HeroAbilityInfos => Build.Abilities.Entries;

    public BuffStat BuffStat
    {
        get => Build.BuffStat;
        set => Build.BuffStat = value;
    }

    public void MakeHeroInfo(global::Hero hero)
    {
        ChangeHeroData(hero.Id);
        foreach (var part in Enum.GetValues<eEquipParts>())
        {
            // A part without an item keeps what it had, whereas the skin below is replaced in any
            // case, with null taking it off. ChangeSkin ends in ResetStat, so the last round sees
            // all the clothes.
            if (hero.ItemOn(part) is { } item)
                ChangeEquipment(item);

            ChangeSkin(part, hero.SkinOn(part));
        }
    }

    public float GetAbility(eAbilityType type) => Build.Abilities[type];

    public void AddAbility(eAbilityType type, float first, float second) => Build.Abilities.Add(type, first, second);

    public void AddAbilityValue(eAbilityType type, float value) => Build.Abilities.AddAbilityValue(type, value);

    /// <summary>
    /// The order matters: the build has to wear the present loadout before it is updated.
    /// </summary>
    public void ResetStat()
    {
        SetOriginalStat();
        UpdateStat();
    }

    public void SetOriginalStat()
    {
        Build.Wear(MakeLoadout());

        // In a single-server battle every ResetStat passes here, so a change of weapon or drone
        // also refills hit points and stamina.
        if (IBattleEntry.Current is { IsSingleServer: true })
            FillVitals();
    }

    /// <summary>Full hit points and stamina, and no charge: how a hero starts where no server tells otherwise.</summary>
    public void FillVitals()
    {
        // Reads the maxima from Build.Original, so the build must have put on the loadout first.
        SyncInfo.HitPoint = Build.Original.HitPointMax;
        SyncInfo.Stamina = Build.Original.StaminaMax;
        SyncInfo.SpecialSkillChargeTime = 0;
    }

    public void UpdateStat() => Build.Update();

    /// <summary>
    /// Null keeps the statistics computed from the loadout.
    /// </summary>
    public void UpdateHeroStat(HeroStat? stat)
    {
        if (stat is not null)
            Build.Override(stat);
    }

    public void SetHitPointMax(float value) => Build.SetHitPointMax(value);

    public void SetStaminaMaxValue(float staminaMax) => Build.SetStaminaMax(staminaMax);

    public void SetFeverPoint(int point) => Build.SetFeverPoint(point);

    public void SetCriticalValue(float chance, float damage) => Build.SetCriticalBonus(chance, damage);

    /// <summary>
    /// Rebirth clears only the second counter: three kills, a rebirth and one more kill give a
    /// KillScore of 4 and a CurrentKillScore of 1.
    /// </summary>
    public void IncKillScore()
    {
        KillScore++;
        CurrentKillScore++;
    }

    public void IncDeathScore() => DeathScore++;

    public void InitKillDeathScrore() => CurrentKillScore = KillScore = DeathScore = 0;

    public void Rebirth()
    {
        CurrentKillScore = 0;
        AddStat.Init();
    }

    /// <summary>
    /// Made anew for each reset from the fields as they stand. A missing weapon row or armour model
    /// gives null for that part, and a skin over a bare part is left out with it.
    /// </summary>
    Loadout MakeLoadout() => new(CharacterData.Id)
    {
        Weapon = GearDataInfo is null ? null : new WornItem(GearDataInfo.Id, GearLevel, AwakeningGear)
        {
            Awakening1 = (GearAwakeningInfo.Awakening1Type, GearAwakeningInfo.Awakening1Value),
            Awakening2 = (GearAwakeningInfo.Awakening2Type, GearAwakeningInfo.Awakening2Value),
        },
        Head = Head?.WornUnder(HeadSkin),
        Cape = Cape?.WornUnder(CapeSkin),
        Body = Body?.WornUnder(BodySkin),
        Costume = GearCostumeDataInfo,
        DroneId = DroneId,
        MapVisibilityModification = MapVisibilityModification,
        MapRebirthDelay = MapRebirthDeleyTime,
    };
}
