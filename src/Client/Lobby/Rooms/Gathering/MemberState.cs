using Tolvan;
using static GameTextTag;

namespace Client;

/// <summary>Whether the member of a party or an arena is ready, and if not, what keeps them.</summary>
static class MemberState
{
    static readonly GameTextTag[] Reasons = [state_preparing_text, state_lobbyactive, state_resultscene];

    /// <summary>An unknown state leaves the text.</summary>
    public static void ShowIn(Label label, RoomMember member)
    {
        label.Color = member.IsReady ? Color.Green : Color.Red;
        if (member.IsReady)
            label.Text = GameTextManager.GetText(state_ready_text);
        else if (member.PlayerState >= 0 && member.PlayerState < Reasons.Length)
            label.Text = GameTextManager.GetText(Reasons[member.PlayerState]);
    }
}
