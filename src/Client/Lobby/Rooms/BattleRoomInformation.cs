/*
 * Shows the hero's equipment and the chosen drone in a panel with a short and a detailed form.
 * Redraw fills both forms at once, whichever is open, so OnClickFold only has to swap the two
 * groups and turn the arrow. The armour texts are built by Describe, which joins a piece's passive
 * abilities and its soul.
 */
using Brimzel.Character;
using Tolvan;

/// <summary>Sums up what the player takes into battle: set effect and drone, and unfolded also weapon and armour.</summary>
public sealed class BattleRoomInformation : View
{
    public Sprite arrow = null!;
    public Node simpleGroup = null!;
    public Node detailGroup = null!;
    public Sprite gearIcon = null!;
    public Label gearLevel = null!;
    public Label gearName = null!;
    public Label headLabel = null!;
    public Label bodyLabel = null!;
    public Label capeLabel = null!;

    // Each form of the panel has one of these.
    public Label[] setEffectLabel = [];
    public Label[] droneLabel = [];
    public Node[] batteryGroup = [];
    public Label[] batteryLabel = [];

    /// <summary>
    /// Starts folded. OnClickFold alone changes it, and the groups are switched only there, so
    /// their first state has to agree with this value.
    /// </summary>
    eUIState _state = eUIState.Simple;

    /// <summary>Whether the panel is unfolded.</summary>
    public enum eUIState
    {
        Detail,
        Simple,
    }

    /// <summary>
    /// The signal belongs to the current hero, so a hero must be chosen when this is read.
    /// </summary>
    protected override ISignal[] Signals => [ModelCenter.Player.CurrentHero!.ChangeEquippedEquipment];

    public void OnClickFold()
    {
        Ui.EndDoubleClick();
        // Only Simple and Detail exist, so one test is enough to flip between them.
        _state = _state == eUIState.Simple ? eUIState.Detail : eUIState.Simple;
        (detailGroup.Active, simpleGroup.Active) = (_state == eUIState.Detail, _state == eUIState.Simple);
        arrow.SpriteName = _state == eUIState.Detail ? "Btn_Arrow_Down" : "Btn_Arrow_Up";
    }

    protected override void Redraw()
    {
        var drone = DroneData.Instance.GetData(ModelCenter.Player.SelDroneId);
        Write(droneLabel, drone == null ? GameTextManager.GetText(GameTextTag.common_none) : GameTextManager.GetText(drone.NameKey));
        // Without a drone the text is made with 0, though the battery groups are hidden just
        // below.
        Write(batteryLabel, GameTextManager.GetText(GameTextTag.battery_consumtion_1, drone?.BatteryConsumtion ?? 0));
        Array.ForEach(batteryGroup, group => group.Active = drone != null);
        // The drone is written before this test, so it is up to date even with no hero or weapon.
        // The weapon and armour texts then keep their last values.
        if (ModelCenter.Player.CurrentHero is not { EquippedGear: { } gear } hero)
            return;

        // When the hero has no set effect, a fixed text takes its place instead of an empty label.
        Write(setEffectLabel, EquipmentUtil.GetSetEffect(hero, out var effect)
            ? effect
            : GameTextManager.GetText(GameTextTag.armor_set_2));
        (headLabel.Text, bodyLabel.Text, capeLabel.Text) =
            (Describe(hero.EquippedHead), Describe(hero.EquippedBody), Describe(hero.EquippedCape));
        gearLevel.SetText(GameTextTag.home_level, gear.Level);
        gearName.Text = GameTextManager.GetText(gear.EquipmentData.NameKey);
        gearIcon.SpriteName = EquipmentUtil.GetTitleIconSpriteName(gear.Id);
        foreach (var widget in (ReadOnlySpan<Widget>)[gearIcon, gearLevel, gearName])
            widget.ShowRarity((eEquipmentRarity)gear.EquipmentData.Rarity);
    }

    /// <summary>
    /// Gives the same text to the label of each form.
    /// </summary>
    static void Write(Label[] labels, string text) => Array.ForEach(labels, label => label.Text = text);

    static string Describe(EquipmentModel? piece)
    {
        // An empty slot, or a piece without armour data, leaves its label blank. That differs from
        // worn armour without abilities, which gets a text saying so.
        if (piece?.ArmorData is not { } armor)
            return "";

        string[] lines =
        [
            ArmorData.Instance.GetArmorPassiveAbliltyText(armor, ArmorData.ePassiveAbility.Type1),
            ArmorData.Instance.GetArmorPassiveAbliltyText(armor, ArmorData.ePassiveAbility.Type2),
            DescribeSoul(piece.ArmorSoulId),
        ];
        // Empty lines are dropped before joining, so abilities "A" and "" with soul "B" give two
        // lines, A and B, with no gap between.
        var text = string.Join('\n', lines.Where(line => line.Length > 0));
        return text.Length > 0 ? text : GameTextManager.GetText(GameTextTag.gamemode_no_ability);
    }

    static string DescribeSoul(int soulId)
    {
        // Ids below 1 mean that no soul is set. An empty string makes Describe skip the line.
        if (soulId < 1 || ArmorSoulsData.Instance.GetData(soulId) is not { } soul)
            return "";

        var color = EquipmentUtil.GetEquipmentRarityColor((eEquipmentRarity)soul.Rarity, isStrong: true);
        var ability = EquipmentUtil.GetArmorAbilityText((eAbilityType)soul.AbilityType, soul.AbilityTextKey, soul.AbilityValue1, 0);
        // The label markup opens with the rarity colour in hex, and [-] ends it so that later
        // lines keep their own colour.
        return $"[{color.ToHex()}]{ability}[-]";
    }
}
