/*
 * Breaks the project's content in one place at a time, or in several unrelated ones, and checks
 * that `Checker.Check` names the spot. A test edits rows in `book`, mounts extra layouts or adds
 * source text to `ClientCode`, then searches the returned errors for file, line, row or field. The
 * first test runs the checker on unedited content and expects no errors, which the others rely on
 * when they blame an error on their own edit. Most tests look for expected errors among possible
 * others, while the two that add source text compare the full list.
 */
using System.Text.RegularExpressions;

namespace Content.Tests;

public sealed class CheckerTests
{
    /// <summary>
    /// xUnit creates the class anew for each case, so each starts from its own call to `Make`
    /// before it edits rows.
    /// </summary>
    readonly RowBook book = RowBook.Make(ContentFolder.OfProject);

    [Fact]
    public void TheGamesContentFitsTogether()
    {
        var errors = Checker.Check(book).Errors;

        // Joining the errors puts them into the failure message, so one run shows everything there
        // is to mend.
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    [Theory]
    [InlineData("HitReference", 111, @"^tables/Skill\.json\(\d+\): Skill 11, Hit1: HitReference has no row 111")]
    [InlineData("ConditionEffect", 4201, @"^tables/Skill\.json\(\d+\): Skill 10013, VariableValue1: ")]
    [InlineData("ConditionEffect", 1401, @"^tables/PlayItem\.json\(\d+\): PlayItem 301, Variable2: ")]
    [InlineData("ConditionEffect", 2801, @"^tables/FactorREF\.json: TeamRebirthImmortalConditionEffectId: ")]
    [InlineData("TrainingCourse", 307, @"^WeaponFormula\.cs\(\d+\): Equipment 10820, TrainingCourse: ")]
    [InlineData("Character", 999, @"^tables/Character\.json: .* Id 999, which the code names")]
    [InlineData("BattleMode", 52, @"^tables/BattleMode\.json: .* Id 52, which the code names")]
    [InlineData("WeightAlteration", 5, "no class holds the heaviest loadout")]
    public void ARemovedRowIsMissedWithFileRowAndField(string table, int id, string error)
    {
        var rows = book.RowsOf(book.Tables.Single(candidate => candidate.Name == table));
        // `Single` throws if the id is absent or repeated, so a case whose row has left the
        // content fails here and not by a missing error.
        rows.Remove(rows.Cast<IRow>().Single(row => row.Id == id));

        // One removed row can be missed in several places, so the pattern needs to match just one
        // of the errors.
        Assert.Contains(Checker.Check(book).Errors, found => Regex.IsMatch(found, error));
    }

    [Fact]
    public void ValuesThatWouldBreakTheGameAreRefused()
    {
        var factors = book.Rows<FactorREF>()[0];
        (factors.MailStoragePeriod, factors.EventTutorialPrison, factors.SpeedMax) = (0, factors.EventTutorialDrone, [8, 6]);
        book.Rows<BattleMode>().Single(mode => mode.Id == 2).MapIndex6 = 0;
        book.Rows<Map>()[0].SceneName = "Nowhere";
        // An added row has no line in a table, so its `Origin` supplies the file and line for
        // errors to name.
        book.Add(new DungeonComponent { Id = -1, ComponentType = 3, Index = -1, PositionX = 31 }, new Origin("maps/yard.map", 4));

        var errors = string.Join('\n', Checker.Check(book).Errors);

        Assert.All(
            ["MailStoragePeriod", "EventTutorialPrison", "SpeedMax", "BattleMode 2, MapIndex6", "Chest has no row 0", "Nowhere_01"],
            field => Assert.Contains(field, errors));
    }

    [Fact]
    public void AMapThatCannotBePlayedOrShownIsRefused()
    {
        var layout = book.Rows<DungeonComponent>();
        var citadel = book.Rows<Map>().Single(map => map.SceneName == "Citadel");
        // The list is taken before the edits, which need at least four start places. The first
        // moves to a spot nobody can walk to, the second changes team and so upsets the teams'
        // equal numbers, and the third lands on the fourth.
        var starts = layout.Where(row => row.MapIndex == citadel.Id && row.TeamGroupId > 0).ToList();
        (citadel.IsRoof, citadel.MinimapRatio) = (0, 8);
        (starts[0].PositionX, starts[0].PositionZ, starts[1].TeamGroupId) = (56, 0, 4);
        (starts[2].PositionX, starts[2].PositionZ) = (starts[3].PositionX, starts[3].PositionZ);
        // This runs over the components of all maps, not just the Citadel, because the rule asks
        // whether any map has such a gate. Changing the type inside the loop is fine, as the list
        // itself keeps its rows.
        foreach (var gate in layout.Where(row => row.ComponentType == (int)Tolvan.eDungeonComponentType.ObstructGate))
            gate.ComponentType = (int)Tolvan.eDungeonComponentType.Supply;

        var errors = string.Join('\n', Checker.Check(book).Errors);

        Assert.All(
            [
                "IsRoof", "MinimapRatio", "cannot be walked to", "stand in each other", "different numbers of start places",
                "no map has any ObstructGate",
            ],
            error => Assert.Contains(error, errors));
    }

    [Fact]
    public void APictureOrAnEffectThatDoesNotExistIsMissed()
    {
        var burn = book.Rows<ConditionEffect>()[0];
        (burn.IconName, burn.ResourceName) = ("Condition_Hiccups", "Fx_Hiccups");

        var errors = string.Join('\n', Checker.Check(book).Errors);

        Assert.Contains("IconName: there is no sprite \"Condition_Hiccups\"", errors);
        Assert.Contains("ResourceName: there is no effect \"Fx_Hiccups\"", errors);
    }

    [Fact]
    public void RowsThatNoPrefabServesAreRefused()
    {
        // A part position of 2 makes the weapons' rows count 3 mounts, since positions start at 0,
        // and the lobby hero must offer as many.
        book.Rows<Gear>()[0].ParentPosPart1 = 2;
        book.Rows<BreakableObject>()[0].ResourceName = "BreakObject_2";

        var errors = string.Join('\n', Checker.Check(book).Errors);

        Assert.Contains("Prefabs/Hero/Basic_Female_Lobby: the weapons' rows count 3 mounts", errors);
        Assert.Contains("there is no prefab \"Prefabs/Map/BreakObject_2\"", errors);
    }

    [Fact]
    public void ALayoutThatDoesNotFitItsClassIsRefusedWithFileAndLine()
    {
        var folder = Directory.CreateTempSubdirectory("brimzel-layouts-").FullName;
        // `row` is the path of the `Prefabs` folder, in which the four layouts are written.
        var row = Directory.CreateDirectory(Path.Combine(folder, "Prefabs")).FullName;
        File.WriteAllText(Path.Combine(row, "OddRow.prefab"), "button OddRow 10x10 @YesButtonClick");
        File.WriteAllText(Path.Combine(row, "OddQuestion.prefab"), """
            CommonPopup OddQuestion : PopupFrame
              label _desc
              OddRow okButton
              OddRow noButton
            """);
        File.WriteAllText(Path.Combine(row, "OddHandler.prefab"), "CommonPopup : PopupFrame\n  button okButton @YesButtonClik");
        File.WriteAllText(Path.Combine(row, "OddWord.prefab"), "label OddWord 10x10\n  sprite sign wdith=3");

        // The checker finds layouts through the shared `Engine.Assets`. The folder must be
        // unmounted even after a failed assertion, or later checks would meet these broken layouts
        // too.
        Engine.Assets.Mount(folder);
        try
        {
            var errors = string.Join('\n', Checker.Check(book).Errors);

            Assert.All(
                ["OddHandler.prefab:2: '@YesButtonClik'", "OddWord.prefab:2: 'wdith=3'", "OddQuestion.prefab:1: CommonPopup._yesButton"],
                error => Assert.Contains(error, errors));
            // `OddRow` names a handler without having a class of its own. That is no error,
            // because the layout that uses the row brings the class that has `YesButtonClick`.
            Assert.DoesNotContain("OddRow.prefab", errors);
        }
        finally
        {
            Engine.Assets.Unmount(folder);
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void NamesThatOnlyTheCodeSpellsAreLookedFor()
    {
        // The added source mixes names that must be found with decoys. "Lead" reaches the sprite
        // through the return value of `Metal`, and "Waltz" reaches the clip player through a
        // parameter of `Dance`. An unused constant, a remark, names pieced together with a number
        // and the strings given to `Settings.Set` must raise no error.
        var code = ClientCode.OfProject.With("Supply.cs", """
            namespace Elsewhere;
            class Supply
            {
                const string Unused = "Icon_Unused"; // "Icon_Remark"
                string[] signs = ["Icon_Lock", "Icon_Key"];
                string Metal(bool isRich) => isRich ? "Gold" : "Lead";
                void Dance(ClipPlayer legs, string step) => legs.Play(step);

                void Show(Sprite it, ClipPlayer legs, Animator chest, Brimzel.Character.Character hero, int number)
                {
                    Node.Spawn("Prefabs/Map/Piano");
                    it.SpriteName = Metal(number > 5);
                    Dance(legs, "Waltz");
                    SoundManager.Instance.Play("Hiccup");
                    hero.Effect(ePrefabResourceType.Game_Common, "Fx_Stun");
                    chest.Fire("Break");
                    var piece = "Icon_Piece" + number + $"Icon_{number}";
                    Settings.Set("Guide_Dance", "Tango");
                }
            }
            """);

        var errors = Checker.Check(book, code).Errors;

        // The text between the first pair of quotes is the missing name. Ordinal sorting makes the
        // order independent of culture and of where the checker looks first.
        Assert.Equal(
            ["Break", "Hiccup", "Icon_Key", "Lead", "Prefabs/Effect/Game/Common/Fx_Stun", "Prefabs/Map/Piano", "Waltz"],
            errors.Select(error => error.Split('"')[1]).Order(StringComparer.Ordinal));
        Assert.Contains("src/Client/Supply.cs(6): there is no sprite \"Lead\"", errors);
    }

    [Fact]
    public void CodeThatNamesATypeOfAHigherFloorIsRefused()
    {
        // Code under `Models` may name `PlayerModel` and a design row, but not a lobby controller.
        // Comparing the whole list proves that the first two pass.
        var code = ClientCode.OfProject.With("Models/Gossip.cs", """
            class Gossip
            {
                PlayerModel player = new();
                Brimzel.Design.Character row = new();
                void Tell() => LobbySceneUIController.Instance.GoHomewWindow();
            }
            """);

        var errors = Checker.Check(book, code).Errors;

        Assert.Equal(
            ["src/Client/Models/Gossip.cs(5): names LobbySceneUIController, which stands on the higher floor Lobby and Tutorial"], errors);
    }

    [Fact]
    public void RowsThatTheClipsCannotPlayAreRefused()
    {
        // A parameter of 5 makes the push outlast the stagger clip that shows it.
        book.Rows<HitReference>().First(hit => hit.DamageEffectIndex == (int)eDamageEffect.KnockBack).DamageEffectParameter1 = 5;
        var giantSword = book.Rows<SkillSet>().Single(set => set.Id == 10410);
        // Filling the fourth skill asks the animator for a state `Attack4`, which this hero's
        // graph does not have.
        giantSword.Skill4 = giantSword.Skill3;

        var errors = string.Join('\n', Checker.Check(book).Errors);

        Assert.Contains("KnockBack (clip stagger): ends before the longest push", errors);
        Assert.Contains("Hero_Male_4_Normal: there is no state Attack4", errors);
    }
}
