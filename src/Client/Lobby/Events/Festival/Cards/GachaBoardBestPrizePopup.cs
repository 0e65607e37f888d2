using Brimzel.Design;
using Tolvan;

/// <summary>Celebrates the board's best prize, and offers the next board.</summary>
public sealed class GachaBoardBestPrizePopup : LobbyPopup
{
    public Sprite thumbnail = null!;
    public Label prizeName = null!;
    public Label count = null!;
    public Node mailHint = null!;

    bool _isAllClear;

    public Action? onClickYes { get; set; }

    static Reward? BestPrize => ModelCenter.GachaBoard.LastPrize;

    /// <summary>How many the prize is; nothing for what comes once.</summary>
    public static string CountOf(Reward prize) =>
        (eGoodsType)prize.Type is eGoodsType.Skin or eGoodsType.SelectableReward ? "" : $"x{prize.RewardMin}";

    /// <param name="args">Whether no card is left on the board.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        _isAllClear = args is [true];
        onFinished?.Invoke(BestPrize != null);
    }

    public override void StartProcess() => blockTouch?.Clicked.Set(null);

    public void OnClickYesButton()
    {
        Close();
        onClickYes?.Invoke();
    }

    /// <summary>An empty board is left in any case.</summary>
    public void OnClickNoButton()
    {
        Close();
        if (_isAllClear)
            onClickYes?.Invoke();
    }

    protected override void Redraw()
    {
        var (type, id) = ((eGoodsType)BestPrize!.Type, BestPrize.ReferenceIndex);
        GoodsPicture.Show(thumbnail, type, id);
        mailHint.Active = type == eGoodsType.Rirer;
        (prizeName.Text, count.Text) = (Utils.GetGoodsName(type, id), CountOf(BestPrize));
    }
}
