/*
 * Fills the part that the score tables share. Derived rows override Set, call this one first and
 * then add their own columns and colours. It works in stages, each of which ends the method when
 * its data is missing: the score itself, then the equipment data of the weapon.
 */
using Score = BattleModel.BattleScore;

namespace Client;

/// <summary>A player in a table of scores: icon, name, weapon and kills.</summary>
public abstract class PlayerScoreRow : Component
{
    public Sprite background = null!;
    public Node player = null!;
    public UserIconInfo userIconInfo = null!;
    public Label nickname = null!;
    public Sprite weaponBackground = null!;
    public Sprite weaponIcon = null!;
    public Label weaponName = null!;
    public Label kill = null!;

    /// <summary>Without a score the row stays empty.</summary>
    public virtual void Set(Score? score)
    {
        // An empty row hides just the player's part; the background stays for the derived row to
        // colour.
        player.Active = score is not null;
        if (score is null)
            return;

        if (score.playerIconInfo is { } icon)
            userIconInfo.Set(score.playerId, icon.SelPIcon, icon.League, null, null, icon.PhotoUrl);

        nickname.Text = score.playerIconInfo?.Nickname ?? "";
        nickname.Color = score.IsMine() ? UiColors.Jade : UiColors.Bone;
        kill.Text = $"{score.kill}";
        weaponBackground.Node.Active = weaponName.Node.Active = score.weaponModel is not null;
        if (score.weaponModel?.EquipmentData is not { } weapon)
            return;

        var rarity = (eEquipmentRarity)weapon.Rarity;
        // The sprite is found by the name of the enum member, so renaming a rarity without its
        // sprite breaks the lookup.
        weaponBackground.SpriteName = $"Userslot_Grade_BG_{rarity}";
        weaponIcon.SpriteName = EquipmentUtil.GetCategoryIconSpriteName(eEquipType.Weapon, weapon.EquipmentCategory);
        weaponIcon.ShowRarity(rarity);
        weaponName.Text = GameTextManager.GetText(weapon.NameKey);
        weaponName.ShowRarity(rarity);
    }
}
