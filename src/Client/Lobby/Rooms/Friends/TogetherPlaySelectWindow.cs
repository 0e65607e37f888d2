/// <summary>The ways to play among friends: team against team, each for himself, or in a room that is there already.</summary>
public sealed class TogetherPlaySelectWindow : LobbyPopup
{
    Action<eSelectType>? _onSelected;

    public enum eSelectType
    {
        CreateTeamRoom,
        CraeteSingleRoom,
        EnterRoom,
    }

    public void Set(Action<eSelectType> onSelected) => _onSelected = onSelected;

    public void OnButtonClickCreateTeamRoom() => Choose(eSelectType.CreateTeamRoom);

    public void OnButtonClickEnterSingleRoom() => Choose(eSelectType.CraeteSingleRoom);

    public void OnButtonClickEnterRoom() => Choose(eSelectType.EnterRoom);

    void Choose(eSelectType choice)
    {
        _onSelected?.Invoke(choice);
        Close();
    }
}
