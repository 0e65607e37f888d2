/*
 * Turns two sheets, one of brands and one of sets, into the rows of every armour piece. For each
 * set, Generate walks the three entries of Pieces and adds an Equipment row, an Armor row with the
 * fighting figures, and one EquipmentColor row for each paint of the brand. All of them hang on
 * one piece id, made from the set's id and the part. A figure starts from Pieces and is scaled by
 * the brand and, for health and stamina, by rarity; growth with level is left to curves that the
 * base class makes and shares by id.
 */
using Tolvan;

namespace Content;

/// <summary>Makes the head, body and cape of every armour set, with their paints, from its brand's line and its own.</summary>
sealed class ArmorFormula : EquipmentFormula
{
    /// <summary>
    /// Health and stamina grow by a share of the piece's starting figure, whereas the resistance
    /// and posture steps are absolute.
    /// </summary>
    const float HealthGrowth = 0.06f;
    const float StaminaStair = 0.23f;
    /// <summary>
    /// Stairs adds this on reaching levels 5, 10, 15, 20 and 25, which makes 0.05 by the top level.
    /// </summary>
    const float ResistanceStair = 0.01f;
    const float PostureGrowth = 0.001f;

    /// <summary>Each piece of a Normal set of an average brand, at level 1.</summary>
    static readonly Piece[] Pieces =
    [
        new(eEquipParts.Head, Weight: 6, Health: 100, Stamina: 5, CriticalResist: 0, Posture: 0.04f, EffectResist: 0),
        new(eEquipParts.Body, Weight: 14, Health: 200, Stamina: 10, CriticalResist: 0, Posture: 0, EffectResist: 0.04f),
        new(eEquipParts.Cape, Weight: 5, Health: 100, Stamina: 10, CriticalResist: 0.03f, Posture: 0, EffectResist: 0),
    ];

    protected override void Generate()
    {
        // A category listed twice makes ToDictionary throw, and a set whose brand has no line here
        // fails at the lookups below.
        var brands = Sheet<Brand>("tables/sheets/armor-brands.json").ToDictionary(brand => brand.Category);
        foreach (var set in Sheet<Set>("tables/sheets/armor-sets.json"))
        {
            foreach (var piece in Pieces)
            {
                var id = set.Id + (int)piece.Part;
                AddCatalogueRow(id, piece, set, brands[set.Brand]);
                AddArmor(id, piece, set, brands[set.Brand]);
                AddColors(id, brands[set.Brand]);
            }
        }
    }

    void AddCatalogueRow(int id, Piece piece, Set set, Brand brand)
    {
        // CatalogueRow fills what all equipment shares; the columns below are set on the row after
        // it has been added. The explanation is keyed by the set, so its three pieces share one
        // text.
        var item = Add(CatalogueRow(id, piece.Part, (int)set.Brand, set.Rarity));
        item.ExplanationKey = $"equipment_desc_{set.Id}";
        item.Weight = (int)MathF.Round(piece.Weight * brand.Weight);
        item.ResourceName = $"{brand.Model}_{set.Rarity}";
    }

    void AddArmor(int id, Piece piece, Set set, Brand brand)
    {
        // Rounded before anything is derived from it, so the awakened figures and the curves
        // follow from the number that is stored. A body of 200 at strength 1.2 with a brand factor
        // of 1 has 240 health, 264 awakened and 288 greatly awakened; its curve steps are 14.4
        // rounded to 14, and 15.84 rounded to 16 when awakened.
        var health = MathF.Round(piece.Health * brand.Health * StrengthOf(set.Rarity));
        var stamina = MathF.Round(piece.Stamina * brand.Stamina * StrengthOf(set.Rarity));
        // A part has room for two abilities: a blank line stands in for a missing one, and entries
        // past the second are not used.
        var first = set.AbilitiesOf(piece.Part).ElementAtOrDefault(0) ?? new AbilityLine();
        var second = set.AbilitiesOf(piece.Part).ElementAtOrDefault(1) ?? new AbilityLine();
        // Toughness repeats the rounding of the catalogue row's weight, so change both together.
        // Awakening raises the starting stamina but keeps the same stairs: 12 stamina gives 2.76,
        // so 3 with every fifth level. A step that rounds to 0 gets curve id 0, which means no
        // growth. Posture needs its own test for 0, because its step is a constant and would
        // otherwise give growth to pieces that start without any.
        Add(new Armor
        {
            Id = id,
            ArmorSoulCount = (byte)(set.Rarity == eEquipmentRarity.Legend ? 1 : 0),
            Toughness = MathF.Round(piece.Weight * brand.Weight),

            HitPoint = health,
            AwakeningHitPoint = MathF.Round(health * Awakened),
            Awakening2HitPoint = MathF.Round(health * GreatlyAwakened),
            HitPointTrainingConstantsId = Curve(MathF.Round(health * HealthGrowth)),
            AwakeningHitPointTrainingConstantsId = Curve(MathF.Round(health * Awakened * HealthGrowth)),

            Stamina = stamina,
            AwakeningStamina = MathF.Round(stamina * Awakened),
            Awakening2Stamina = MathF.Round(stamina * GreatlyAwakened),
            StaminaTrainingConstantsId = Stairs(MathF.Round(stamina * StaminaStair)),
            AwakeningStaminaTrainingConstantsId = Stairs(MathF.Round(stamina * StaminaStair)),

            FastPostureRecovery = piece.Posture,
            AwakeningFastPostureRecovery = piece.Posture * Awakened,
            Awakening2FastPostureRecovery = piece.Posture * GreatlyAwakened,
            FastPostureRecoveryTrainingConstantsId = piece.Posture > 0 ? Curve(PostureGrowth) : 0,
            AwakeningFastPostureRecoveryTrainingConstantsId = piece.Posture > 0 ? Curve(PostureGrowth) : 0,

            DamageEffectResist = piece.EffectResist,
            AwakeningDamageEffectResist = piece.EffectResist * Awakened,
            Awakening2DamageEffectResist = piece.EffectResist * GreatlyAwakened,
            DamageEffectResistTrainingConstantsId = StairsOf(piece.EffectResist),
            AwakeningDamageEffectResistTrainingConstantsId = StairsOf(piece.EffectResist),

            CriticaltResist = piece.CriticalResist,
            AwakeningCriticaltResist = piece.CriticalResist * Awakened,
            Awakening2CriticaltResist = piece.CriticalResist * GreatlyAwakened,
            CriticaltResistTrainingConstantsId = StairsOf(piece.CriticalResist),
            AwakeningCriticaltResistTrainingConstantsId = StairsOf(piece.CriticalResist),

            Ability1Type = (int)first.Type,
            Ability1Value1 = first.Value1,
            ArmorPassiveAbility1Key = first.Key,
            Ability2Type = (int)second.Type,
            Ability2Value1 = second.Value1,
            Ability2Value2 = second.Value2,
            ArmorPassiveAbility2Key = second.Key,
        });
    }

    /// <summary>A piece grows only in the resistance that it starts with.</summary>
    int StairsOf(float resistance) => resistance > 0 ? Stairs(ResistanceStair) : 0;

    /// <summary>The swatches are the very colours that the models are dyed with: "Warden1", "Warden2", "Warden4" and so on.</summary>
    static IEnumerable<string> PaintsOf(Brand brand)
    {
        // The suffix doubles each time and the search ends at the first name that is not found, so
        // a gap hides all later paints: without "Warden2", "Warden4" is never reached.
        for (var bit = 1; Engine.Palette.TryFind($"{brand.Model}{bit}", out var paint); bit *= 2)
            yield return paint.Color.ToHex();
    }

    void AddColors(int id, Brand brand)
    {
        foreach (var (place, color) in PaintsOf(brand).Index())
        {
            // The place counts from 0, so piece 5 would get colour ids 501, 502 and so on. That
            // leaves room for 99 paints before the ids run into those of the next piece.
            Add(new EquipmentColor
            {
                Id = 100 * id + place + 1,
                EquipmentId = id,
                ColorSequence = place + 1,
                FemaleExpressRgb = color,
                MaleExpressRgb = color,
                Available = 1,
            });
        }
    }

    sealed record Piece(
        eEquipParts Part, int Weight, int Health, int Stamina, float CriticalResist, float Posture, float EffectResist);

    /// <summary>
    /// The three figures are factors on those in Pieces, where 1 leaves the piece as it is.
    /// </summary>
    sealed class Brand
    {
        public eEquipmentCategory Category { get; set; }
        public string Model { get; set; } = "";
        public float Weight { get; set; }
        public float Health { get; set; }
        public float Stamina { get; set; }
    }

    /// <summary>
    /// Brand 3 with rarity index 1 gives the armour base + 300 + 20. The last digit stays free for
    /// the part, which Generate adds.
    /// </summary>
    sealed class Set
    {
        public eEquipmentCategory Brand { get; set; }
        public eEquipmentRarity Rarity { get; set; }
        public AbilityLine[] Head { get; set; } = [];
        public AbilityLine[] Body { get; set; } = [];
        public AbilityLine[] Cape { get; set; } = [];

        /// <summary>Its pieces have the three ids that follow.</summary>
        public int Id => (int)eEquipType.Armor + 100 * (int)Brand + 10 * ((int)Rarity + 1);

        /// <summary>
        /// Any part other than head and body gets the cape's abilities, so a new entry in Pieces
        /// needs a case of its own here.
        /// </summary>
        public AbilityLine[] AbilitiesOf(eEquipParts part) => part switch
        {
            eEquipParts.Head => Head,
            eEquipParts.Body => Body,
            _ => Cape,
        };
    }
}
