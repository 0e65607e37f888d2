/*
 * Builds the prefabs of heroes, drones, monsters and weapons through the inherited Inspect, and
 * checks the components, nodes and materials that the game looks up on them. Check walks the
 * sexes, the monster enum and the drone and gear tables, and passes a method for the kind of
 * figure to Inspect. Those methods share CheckBody, CheckCharacter and CheckMaterials for what
 * several kinds have in common. Expect and ExpectParts report against the prefab that Inspect
 * opened last, so they belong inside its callback.
 */
extern alias game;

using Engine;
using game;
using Figures = game::Brimzel.Character;

namespace Content;

/// <summary>What heroes, weapons, monsters and drones must carry for the game to dress, mark and hit them.</summary>
sealed class FigureRules : PrefabRules
{
    /// <summary>
    /// The aim guides are compared with these counts exactly, so one child too many fails just as
    /// one too few does.
    /// </summary>
    const int Pointers = 22;
    const int Ranges = 7;

    static readonly eSex[] Sexes = [eSex.Male, eSex.Female];

    static readonly string[] Marks = ["shadowMark", "targetMark", "directMark", "safeZoneArrowMark", "destinationNaviMark"];

    /// <summary>
    /// ExpectParts finds these by reflection, so a renamed field or property must be renamed here
    /// too; the compiler won't tell.
    /// </summary>
    static readonly string[] AttachPoints = ["root", "body", "head", "leftHand", "rightHand", "fixedRightUp", "fixedRoot"];

    protected override void Check()
    {
        foreach (var sex in Sexes)
        {
            Inspect<Figures.Hero>($"Prefabs/Hero/Basic_{sex}", CheckBattleHero);
            Inspect<LobbyHero>($"Prefabs/Hero/Basic_{sex}_Lobby", CheckLobbyHero);
            Inspect<ResultHero>($"Prefabs/Hero/Basic_{sex}_Result", CheckBody);
            Inspect<MaterialsConverter>($"Prefabs/EquipGame/Armor/{sex}_HalberdLegendSkill_Body", CheckMaterials);
        }

        // Max is only the end mark and gets no prefab. The values before it must run without gaps,
        // since a value without a member would print as a number and ask for a prefab of that
        // name.
        for (var kind = eCharacterResourceType.ExcubitorMachina; kind < eCharacterResourceType.Max; kind++)
            Inspect<Figures.Monster>($"Prefabs/Monster/{kind}", CheckMonster);

        foreach (var path in Tables.Drone.Rows.Select(drone => Figures.Drone.Folder + drone.ResourceName))
        {
            Inspect<Figures.Drone>(path, drone => ExpectParts(drone, "effect", "detectTarget"));
            // Even without a check of its own, Inspect demands the component and goes through the
            // looks and triggers.
            Inspect<Figures.Drone>($"{path}_Lobby");
        }

        foreach (var gear in Tables.Gear.Rows)
            CheckWeapon(gear);
    }

    void CheckWeapon(Gear gear)
    {
        var costumes = Tables.GearCostume.Rows.Where(costume => costume.EqiupmentId == gear.Id);
        // A weapon is seen in its own look and in those of its costumes. A missing equipment row
        // adds a null, which OfType drops below.
        var looks = costumes.Select(costume => costume.ResourceName).Append(Tables.Equipment.GetData(gear.Id)?.ResourceName);
        foreach (var look in looks.OfType<string>())
        {
            foreach (var (_, hand) in Figures.HeroRenderController.PiecesOf(gear))
            {
                // Hands count from zero and the prefabs' parts from one, so hand 0 wears
                // "_Parts1".
                var piece = $"Weapon/{look}_Parts{(int)hand + 1}";
                Inspect<WeaponTrigger>($"Prefabs/EquipGame/{piece}", trigger => CheckWeaponLook(trigger.Node));
                Inspect<AwakeningEquipment>($"Prefabs/EquipLobby/{piece}", glow => CheckWeaponLook(glow.Node));
            }
        }
    }

    void CheckWeaponLook(Node weapon)
    {
        Expect(weapon.Find("Effect") is not null && weapon.Find("GreatEffect") is not null, "it cannot show its awakening");
        // Without a converter this passes null, which CheckMaterials reports as a fault.
        CheckMaterials(weapon.Down<MaterialsConverter>());
    }

    void CheckBattleHero(Figures.Hero hero)
    {
        var node = hero.Node;
        CheckBody(hero);
        CheckCharacter(node);
        ExpectParts(hero, nameof(hero.HUDTransform));
        ExpectParts(node.Down<Figures.CharacterMarking>(), Marks);
        // A missing guide makes the count null, which never equals the number, so absence and a
        // wrong count give the same fault.
        Expect(node.Down<GuidePointer>()?.Node.Children.Count == Pointers, $"its aim guide needs {Pointers} pointers");
        Expect(node.Down<GuideRange>()?.Node.Children.Count == Ranges, $"its aim guide needs {Ranges} ranges");
        Expect(node.Down<HeroFOVMesh>() is not null, "it lacks its view cone");
        Expect(node.Down<GroggyAwakeGage>() is not null, "it lacks its rescue gauge");
    }

    void CheckLobbyHero(LobbyHero hero)
    {
        CheckBody(hero);
        ExpectParts(hero.effectModule, "root", "body", "head", "leftForearm", "rightForearm", "leftWeapon", "rightWeapon");
        // The fields to fill are taken from the class itself, so a new public field with
        // "_Result_" in its name is demanded at once.
        ExpectParts(hero, typeof(LobbyHero).GetFields().Select(part => part.Name).Where(name => name.Contains("_Result_")));
    }

    void CheckBody(Component hero)
    {
        var body = hero.Node.Get<Figures.HeroRenderController>();
        ExpectParts(body, "head", "body", "cape");

        // Mounts are indices from zero, hence the 1: if the highest in the gear table is 5, the
        // hero needs 6 weapon parents. A missing body makes the comparison false and so fails as
        // well.
        var mounts = Tables.Gear.Rows.SelectMany(Figures.HeroRenderController.PiecesOf).Max(piece => piece.Mount) + 1;
        Expect(body?.weaponPosParent.Length >= mounts, $"the weapons' rows count {mounts} mounts");
    }

    void CheckMonster(Figures.Monster monster)
    {
        CheckCharacter(monster.Node);
        ExpectParts(monster, nameof(monster.skins), nameof(monster.attackTrigger), nameof(monster.HUDTransform));
        foreach (var skin in monster.skins)
            CheckMaterials(skin);

        // These parts belong to one class of monster only, so they are asked for by type.
        if (monster is Figures.ExcubitorMachina)
            ExpectParts(monster, "SpecialAttackGroup", "specialAttackAim", "specialAttackLine", "specialAttackFire");
    }

    void CheckCharacter(Node root)
    {
        // ExpectParts takes a null holder as lacking everything, so a missing pool gives one fault
        // for each attach point.
        ExpectParts(root.Get<Figures.CharacterEffectPool>(), AttachPoints);

        // Targets are found by the tags of colliders, and a second one would list the character twice.
        var onRoot = root.All<Collider>().ToLookup(collider => collider.Node == root);
        Expect(onRoot[true].Count() == 1, "its root needs exactly one collider");
        Expect(onRoot[false].All(collider => collider.Node.Tag == Node.NoTag), "a volume below its root has a tag");
    }

    /// <summary>
    /// A null converter has no count and fails, so callers may pass on what they found without
    /// looking.
    /// </summary>
    void CheckMaterials(MaterialsConverter? converter) =>
        Expect(converter?.materials.Length == 3, "it needs three materials: as it is, dissolving and cloaked");
}
