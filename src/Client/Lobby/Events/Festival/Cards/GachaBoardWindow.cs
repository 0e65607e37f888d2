/// <summary>The lucky board: cards that are turned for tokens until the best prize is found, board after board.</summary>
public sealed class GachaBoardWindow : FestivalPage
{
    public GachaBoardInformation gachaBoardInformation = null!;
    public GachaBoard gachaBoard = null!;
    public GachaBoardRemainListPopup gachaBoardRemainListPopup = null!;
    public GachaBoardBestPrizePopup gachaBoardBestPrizePopup = null!;
    public PopupWindow gachaBoardInfoPopup = null!;

    bool _isInitialize;

    protected override ISignal[] Signals => [Model.OnChangedGachBoardInfo];

    protected override MultiTimer? EventTimer => Lobby.gachaBoardTimer;

    static GachaBoardModel Model => ModelCenter.GachaBoard;

    /// <summary>The first time, and when another festival has begun, the board is asked for.</summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        var running = GachaBoardScheduleData.Instance.GetCurrentData(GameConfig.NowTime);
        if (_isInitialize && Model.Info != null && (running == null || running == Model.ScheduleData))
        {
            onFinished?.Invoke(running != null);
            return;
        }

        _isInitialize = true;
        Model.RequestGachaBoardInfo(onFinished);
    }

    public override void OnClickInfoButton() => gachaBoardInfoPopup.Open(null, this);

    /// <param name="onClickYes">What leads on to the next board.</param>
    public void OpenGachaBoardBestPrizePopup(Action onClickYes, bool isAllClear)
    {
        gachaBoardBestPrizePopup.onClickYes = onClickYes;
        gachaBoardBestPrizePopup.Open(null, this, args: isAllClear);
    }

    public void OpenGachaBoardRemainListPopup() => gachaBoardRemainListPopup.Open(null, this);

    protected override void Redraw()
    {
        gachaBoardInformation.UpdateUI();
        gachaBoard.UpdateUI();
        base.Redraw();
    }
}
