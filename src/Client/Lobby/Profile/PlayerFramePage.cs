/*
 * Supplies the collection page with the picture frames as a single list, in the order of the frame
 * data. Preview puts a frame on the shown picture only, while Equip sends the choice to the
 * server.
 */
using TolvanGame;

/// <summary>The choice of the frame around the player's picture.</summary>
public sealed class PlayerFramePage : CollectionPage
{
    protected override ISignal[] Signals => [Player.ChangeSelPIconFrame];

    protected override int Current => Player.SelPIconFrame;

    protected override List<Collectible>[] Collect() =>
    [
        PlayerIconFrameData.Instance.GetValidData().ConvertAll(frame =>
        {
            // Of several entries for one frame the last counts and gives the date; none means that
            // the frame is not owned.
            var owned = Player.IconList?.PIconFrames?.FindLast(entry => entry.Id == frame.Id);
            return new Collectible(
                frame.Id, frame.ResourceName, GameTextManager.GetText(frame.ExplanationKey), "", owned != null, owned?.GetDate);
        }),
    ];

    protected override void Preview(int id) => userIconInfo.SetFrame(id);

    protected override void Equip(int id) => this.Send(new PIconFrameSelectReq { SelPIconFrame = id }, _ => { });
}
