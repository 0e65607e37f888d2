/// <summary>How much of the player's money was bought, and how much was given.</summary>
public sealed class MoneyInfoPopup : LobbyPopup
{
    public Label cash = null!;
    public Label freeCash = null!;
    public Label gold = null!;
    public Label freeGold = null!;

    protected override void Redraw()
    {
        var info = ModelCenter.Player.PlayerInfo;
        (cash.Text, freeCash.Text) = ($"{info.Cash:n0}", $"{info.FreeCash:n0}");
        (gold.Text, freeGold.Text) = ($"{info.Gold:n0}", $"{info.FreeGold:n0}");
    }
}
