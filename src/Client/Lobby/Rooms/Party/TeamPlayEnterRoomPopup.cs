/// <summary>Takes the code of a party.</summary>
public sealed class TeamPlayEnterRoomPopup : LobbyPopup
{
    public TextBox input = null!;

    /// <summary>The last entry is still there, to be corrected or typed over.</summary>
    public override void StartProcess()
    {
        input.Focus();
        input.SelectAll();
    }

    public void OnButtonClickEnter()
    {
        if (input.Text.Length == 0)
            return;

        BattleMatchManager.Instance.EnterTeamRoomConnect(input.Text, battleModeId: 0, isCreate: false);
        Close();
    }
}
