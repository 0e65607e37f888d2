using System.Globalization;
using static GameTextTag;

/// <summary>Takes the number of a friend room.</summary>
public sealed class TogetherPlayEnterRoomPopup : LobbyPopup
{
    public TextBox input = null!;

    /// <summary>The last entry is still there, to be corrected or typed over.</summary>
    public override void StartProcess()
    {
        input.Focus();
        input.SelectAll();
    }

    public void OnClickEnterButton()
    {
        if (input.Text.Length == 0)
            return;

        if (!int.TryParse(input.Text, CultureInfo.InvariantCulture, out var number))
        {
            Popups.Tell(popup_title_error, error_battleRoom_number);
            return;
        }

        BattleMatchManager.Instance.EnterTogetherPlayRoomConnect(number, isBattleEndEnter: false);
        Close();
    }
}
