/*
 * Ties the position window to the player's hero: Enter opens it, Stay closes it when the hero is
 * off its feet, and Exit closes it.
 */
namespace Brimzel.Map;

/// <summary>The warp of a start area, from which the player picks any spot of the map.</summary>
public sealed class WarpSelectStartZone : MapObject, IContact
{
    public short WarpStartZoneIndex => Index;

    static UIWarpPositionSelect Window => GameSceneUIController.Instance.warpPositionSelect;

    public override eType GetObjType() => eType.WarpSelectStartZone;

    public void ShowEffect() => PlayEffect(eGame_MapObjectEffect.Fx_WarpStart);

    void IContact.Enter(Collider mine, Collider other)
    {
        if (other.AsMyHero() is not { IsOnFeet: true } hero)
            return;

        hero.UsePlayItemNSpecialSkillCancel();
        Window.OpenWarpPositionSelectUI(WarpStartZoneIndex);
    }

    void IContact.Stay(Collider mine, Collider other)
    {
        if (other.AsMyHero() is not { } hero)
            return;

        // Enter is not tried again, so a hero who gets up inside the zone is given the button that
        // opens the window, not the window itself.
        if (!hero.IsOnFeet)
            Window.Close();
        else if (!Window.IsOpen)
            Window.ShowOpenMaxiumButton(WarpStartZoneIndex);
    }

    void IContact.Exit(Collider mine, Collider other)
    {
        if (other.AsMyHero() != null)
            Window.Close();
    }
}
