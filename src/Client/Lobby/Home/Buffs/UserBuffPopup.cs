/// <summary>Lists all that boosts the player: owned boosts, packages that deliver, and boosts that run for everybody.</summary>
public sealed class UserBuffPopup : LobbyPopup
{
    const int FewestRows = 2;
    const int MostRows = 4;

    // Of the popup: what it takes around its rows.
    const float FrameHeight = 84;

    public Widget mainGroup = null!;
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
        mainGroup.Height = FrameHeight + Math.Clamp(Player.UserBuffList.Count, FewestRows, MostRows) * grid.Cell.Y;
    }

    protected override void CloseProcess()
    {
        Player.UserBuffList.ForEach(buff => buff.isNew = false);
        Player.SaveUserBuffList();
        ModelCenter.Guide.CheckUserBuff(notify: true);
        base.CloseProcess();
    }
}
