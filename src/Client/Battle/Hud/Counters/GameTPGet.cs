/*
 * Holds up a card of training points and hands it on to the small card at the top. TPGet fills the
 * card and starts AutoClose, which waits and then runs DropToTopUI; a click can start that flight
 * earlier. The flight ends in FinishTPGet, which passes the card on and closes the display. The
 * field shown holds the card until then.
 */
using Brimzel.Design;

/// <summary>The card of training points found in a chest: it is held up for a moment, then flies to its place at the top.</summary>
public sealed class GameTPGet : Component
{
    const float DeafTime = 0.5f;
    const float HoldTime = 1;
    const float FlightTime = 0.2f;
    const float LandedScale = 0.13f;
    const float LandingVolume = 0.8f;

    public Node ui = null!;
    public Node blockBackground = null!;
    public Node cardRoot = null!;
    public Node frameEdge = null!;
    public BonusCard card = null!;
    public Label equipmentName = null!;
    public Sprite rays = null!;

    /// <summary>
    /// Taken once in OnCreate, before any flight moves the card, so that TPGet can put it back.
    /// </summary>
    Vector3 restingPlace;
    (Equipment Item, int Amount)? shown;
    /// <summary>
    /// True only from the end of DeafTime until the flight begins.
    /// </summary>
    bool mayClose;

    public bool IsOpened => ui.Shown;

    static GameTPGetTopUI TopUI => GameSceneUIController.Instance.gameTPGetUI;

    public void TPGet(int equipmentId, int amount)
    {
        if (EquipmentData.Instance.GetData(equipmentId) is not { } item)
            return;

        shown = (item, amount);
        // A flight still running would go on moving and shrinking the card after the reset below.
        Tween.StopAll(cardRoot, below: false);
        (cardRoot.Position, cardRoot.Scale) = (restingPlace, Vector3.One);
        ui.Active = blockBackground.Active = frameEdge.Active = rays.Node.Active = true;

        var rarity = (eEquipmentRarity)item.Rarity;
        card.Show(item, amount);
        rays.Color = EquipmentUtil.GetEquipmentRarityColor(rarity, isStrong: false);
        equipmentName.Text = GameTextManager.GetText(item.NameKey);
        equipmentName.ShowRarity(rarity);

        UiSound.Play(eSound.TP_found1);
        // Ends the routine of an earlier card, which would otherwise close this one too soon.
        StopRoutines();
        Run(AutoClose());
    }

    public void OnClickClose()
    {
        if (!mayClose)
            return;

        // AutoClose must end here, or it would start a second flight.
        StopRoutines();
        Run(DropToTopUI());
    }

    public void FinishTPGet()
    {
        // Clearing shown makes a repeated call do nothing, so a card is handed over once.
        if (shown is not var (item, amount))
            return;

        shown = null;
        TopUI.GetTP(item.Rarity, item.NameKey, amount);
        UiSound.Play(eSound.TP_found2, LandingVolume);
        ui.Active = false;
        StopRoutines();
    }

    protected override void OnCreate() => restingPlace = cardRoot.Position;

    /// <summary>
    /// Left alone, a card is gone after 0.5 + 1 + 0.2 = 1.7 seconds.
    /// </summary>
    IEnumerator<Wait> AutoClose()
    {
        mayClose = false;
        yield return Wait.Seconds(DeafTime);

        mayClose = true;
        yield return Wait.Seconds(HoldTime);
        yield return Wait.For(DropToTopUI());
    }

    IEnumerator<Wait> DropToTopUI()
    {
        mayClose = blockBackground.Active = frameEdge.Active = false;
        // Only a legendary card keeps its rays in flight.
        rays.Node.Active = (eEquipmentRarity?)shown?.Item.Rarity == eEquipmentRarity.Legend;

        Tween.MoveInWorld(cardRoot, TopUI.cardIcon.Node.WorldPosition, FlightTime);
        Tween.Scale(cardRoot, new Vector3(LandedScale), FlightTime);
        yield return Wait.Seconds(FlightTime);
        FinishTPGet();
    }
}
