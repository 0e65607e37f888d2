/// <summary>Takes the code of a party.</summary>
public sealed class TeamPlayEnterRoomPopup : LobbyPopup
{
    public TextBox input = null!;

    public override void StartProcess() => input.Focus();

    public void OnButtonClickEnter()
    {
        if (input.Text.Length == 0)
            return;

        BattleMatchManager.Instance.EnterTeamRoomConnect(input.Text, battleModeId: 0, isCreate: false);
        Close();
    }
}
