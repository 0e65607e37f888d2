using System.Numerics;
using Brimzel.Design;
using static Server.Refusals;

namespace Server;

/// <summary>A hero in a battle, a player's or a bot, with all that it carries.</summary>
sealed class Contender : Actor
{
    readonly SyncInfoHero sample = new();
    readonly Battle battle;
    readonly Loadout opening;

    public Contender(Battle battle, HeroInfo record, Loadout loadout, DungeonComponent start)
        : base(battle, record.HeroIndex, record.Team, loadout)
    {
        (this.battle, opening) = (battle, loadout);
        Record = record;
        StartPlace = start;
        Credit = OpeningCredit;
        Put(start.Place, start.AngleY, battle.Now);

        // A returning client is sent the same opening, and the present state afterwards.
        record.SyncInfo = Codec.Copy(Sample);
        record.HeroStat = Build.ToRecord();
        record.StartPosition = (short)start.Index;
    }

    public HeroInfo Record { get; }
    public DungeonComponent StartPlace { get; }
    public HeroBuild Build => Hero!;
    public Tally Tally { get; private set; } = new();

    /// <summary>Null for a bot.</summary>
    public Seat? Seat { get; set; }

    public int Credit { get; set; }
    public ItemSlot[] Slots { get; } = [new(), new()];
    public IEnumerable<ItemSlot> FilledSlots => Slots.Where(slot => slot.Item is not null);
    public bool HasFreePass { get; set; }
    public bool HasBoughtPass { get; set; }
    public List<int> OwedOrbs { get; } = [];
    public List<int> SoldOutTeamProducts { get; } = [];
    public AuraInfo? Aura { get; set; }
    public DateTime SkillUseTime { get; set; }

    /// <summary>What the skill has done since its last use.</summary>
    public SkillTally SkillTally { get; set; } = new();

    /// <summary>Set while it lies on the ground and can still be rescued.</summary>
    public DateTime? DownedUntil { get; set; }

    /// <summary>Set while it is dead.</summary>
    public DeadHeroInfo? Death { get; set; }

    public bool HasLeft { get; set; }

    /// <summary>0 until it is known.</summary>
    public int Rank { get; set; }

    public bool IsBot => Seat is null;
    public override bool IsStanding => !IsDead && DownedUntil is null;
    public bool HasPass => HasFreePass || HasBoughtPass;
    public float SkillCost => Build.Gear?.SpecialSkillChargeTime ?? 0;
    public bool IsSkillReady => ChargeTime >= SkillCost;

    int OpeningCredit => battle.MapRules.StartCredit + Build.Current.StartCreditAdd;

    public override SyncInfoHero Sample
    {
        get
        {
            (sample.HitPoint, sample.Stamina, sample.SpecialSkillChargeTime) = (HitPoint, Stamina, ChargeTime);
            return sample;
        }
    }

    /// <summary>The item slot that a request names; the dash has none.</summary>
    public ItemSlot SlotAt(sbyte position) =>
        Slots.ElementAtOrDefault(position - (int)ePlayItemPos.PlayItem1).OrRefuse(Result.PlayItemSlot);

    public void EndCoolTimes()
    {
        foreach (var slot in Slots)
            slot.ReadyTime = default;

        Pace.RenewDash();
    }

    public void Earn(int credits)
    {
        Credit += credits;
        Tally.CreditsEarned += credits;
    }

    public void Spend(int credits)
    {
        Require(credits <= Credit, Result.HeroCredit);
        Credit -= credits;
        Tally.CreditsSpent += credits;
    }

    /// <summary>
    /// Empties what each client empties at a hero's death and before a duel's round. Bots keep their items, since they buy none.
    /// </summary>
    public void Strip()
    {
        Build.SetFeverPoint(0);
        ChargeTime = 0;
        OwedOrbs.Clear();
        if (IsBot)
            return;

        foreach (var slot in Slots)
            slot.Item = null;
    }

    /// <summary>Forgets all that it has gained and done in the battle.</summary>
    public void BeginAnew()
    {
        Buffs.Clear();
        Build.Wear(opening);
        Build.SetCriticalBonus(0, 0);
        GearLevel = opening.Weapon!.Level;
        Credit = OpeningCredit;
        Tally = new Tally();
        SoldOutTeamProducts.Clear();
        OwedOrbs.Clear();
        SkillUseTime = default;
        Rank = 0;
    }

    /// <summary>Back on its feet, as a client has it after a rescue or a rebirth.</summary>
    public void Revive(float shareOfHitPoints)
    {
        (IsDead, Death, DownedUntil, Assailant) = (false, null, null, null);
        (HitPoint, Stamina) = (Build.Current.HitPointMax * shareOfHitPoints, Build.Current.StaminaMax);
        Posture = eActionState.Normal;
        Enter(eBehaviourState.Idle);
        Driver?.Captured.Remove(this);
    }

    public override HeroInfoZone ToZoneRecord() => new()
    {
        Index = Index,
        SyncInfo = Sample,
        Buffs = RecordsOf(Buffs.Buffs),
        RelicBuffs = RecordsOf(Buffs.RelicBuffs),
        ActionState = Posture,
        HeroStat = Build.ToRecord(),
        Auras = Aura is null ? [] : [Aura],
        AiControlRemoteId = IsBot && !battle.Contest.IsTruce ? DriverId : 0,

        // A state that ends by itself would never end on a client that did not see it begin.
        BehaviourState = (short)(State is eBehaviourState.Groggy or eBehaviourState.GuardOn ? State : eBehaviourState.Idle),
        SpecialSkillUseTime = SkillUseTime,
        GroggyAwakeLimitTime = DownedUntil ?? default,
    };
}

/// <summary>What one use of a special skill has brought about, by the indexes of those whom it has met.</summary>
sealed class SkillTally
{
    public int Firings { get; set; }

    /// <summary>Where the hero has used it, and what it was aimed at: it may strike from there when the hero has gone on.</summary>
    public List<Vector2> Places { get; } = [];

    /// <summary>Once for each time.</summary>
    public List<short> Struck { get; } = [];

    /// <inheritdoc cref="Struck"/>
    public List<short> Grabbed { get; } = [];

    public HashSet<short> Afflicted { get; } = [];
}

/// <summary>One of a hero's two places for a play item.</summary>
sealed class ItemSlot
{
    public PlayItem? Item { get; set; }
    public DateTime ReadyTime { get; set; }

    public int ItemId => Item?.Id ?? 0;

    /// <summary>Of two items of one kind the better stays.</summary>
    public void Take(PlayItem? item)
    {
        if (Item is null || Item.ItemType != item?.ItemType || Item.ItemLevel < item.ItemLevel)
            (Item, ReadyTime) = (item, default);
    }
}
