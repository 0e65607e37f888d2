/*
 * Adds to the shared loading slot what a battle shows of a hero: a frame coloured by side, and the
 * weapon with its awakening. SetHeroInfo fills it all in one go, and the panel later finds the
 * slot by HeroIndex.
 */
using Tolvan;

/// <summary>One of the heroes on the battle's loading screen.</summary>
public sealed class SceneLoadingUser : LoadingSlot
{
    public Sprite frame = null!;
    public Sprite gaerIcon = null!;
    public Node awakening1 = null!;
    public Node awakening2 = null!;

    public short HeroIndex { get; private set; }

    /// <param name="isMyTeam">Given only where there are teams.</param>
    public void SetHeroInfo(HeroInfo heroInfo, bool isReconnecting, bool? isMyTeam = null)
    {
        // Has to come first, as it sets IsMe, which the frame depends on.
        ShowPlayer(heroInfo, isReconnecting);
        HeroIndex = heroInfo.HeroIndex;
        frame.Node.Active = IsMe || isMyTeam != null;
        // The own colour wins over the team's.
        frame.Color = IsMe ? UiColors.Jade : isMyTeam == true ? UiColors.Gem : UiColors.Enemy;
        ShowWeapon(heroInfo.EquipInfos?.Find(item => Loadout.IsWeaponId(item.Id)));
    }

    void ShowWeapon(EquipSimpleInfo? weapon)
    {
        var row = weapon == null ? null : EquipmentData.Instance.GetData(weapon.Id);
        gaerIcon.Node.Active = row != null;
        // Stands before the return so that the marks are also updated for a hero without a weapon.
        ItemLooks.ShowAwakening((eEquipmentAwakening?)weapon?.Awakening, awakening1, awakening2);
        if (row == null)
            return;

        gaerIcon.SpriteName = EquipmentUtil.GetTitleIconSpriteName(row) + "_02";
        EquipmentColorUIThemaController.Instance.SetColorChanger(gaerIcon, (eEquipmentRarity)row.Rarity, 0.5f);
    }
}
