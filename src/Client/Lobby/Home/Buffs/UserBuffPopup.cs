/// <summary>Lists all that boosts the player: owned boosts, packages that deliver, and boosts that run for everybody.</summary>
public sealed class UserBuffPopup : LobbyPopup
{
    public Grid grid = null!;
    public Node emptyLabel = null!;

    static PlayerModel Player => ModelCenter.Player;

    protected override void Redraw()
    {
        Player.UpdateUserBuffList_PeriodPackage();
        Player.UpdateUserBuffList_Boost();
        Player.SortUserBuffList();
        Lists.Bind(grid, Player.UserBuffList, (UserBuffElement row, UserBuff buff) => row.SetData(this, buff));
        emptyLabel.Active = Player.UserBuffList.Count == 0;
    }

    protected override void CloseProcess()
    {
        Player.UserBuffList.ForEach(buff => buff.isNew = false);
        Player.SaveUserBuffList();
        ModelCenter.Guide.CheckUserBuff(notify: true);
        base.CloseProcess();
    }
}
