/*
 * Redraw shows the party's head count in the title, then has PartyPlaces.Fill seat the members in
 * the first MAXPARTYMEMBERCOUNT slots and hides the rest.
 */
using static BattleModel;

/// <summary>The party's members at a glance, with the way back to their room.</summary>
public sealed class MemberViewController : View
{
    public Label title = null!;
    public MemberViewSlot[] memberViewSlots = null!;

    protected override ISignal[] Signals => [Room.ChangeMember, Room.ChangePartyState];

    static BattleModel Room => ModelCenter.Battle;

    protected override void Redraw()
    {
        if (Room.TeamRoomEnterA is not { } party)
        {
            title.Text = "";
            return;
        }

        if (party.PlayerMatchInfos is not { } members)
            return;

        // During a search the title keeps its last text.
        if (!Room.IsMatching)
            title.Text = $"{members.Count}/{MAXPARTYMEMBERCOUNT}";

        foreach (var surplus in memberViewSlots.Skip(MAXPARTYMEMBERCOUNT))
            surplus.Node.Active = false;

        // The range throws if the prefab has fewer slots than MAXPARTYMEMBERCOUNT.
        PartyPlaces.Fill(memberViewSlots[..MAXPARTYMEMBERCOUNT]);
    }
}
