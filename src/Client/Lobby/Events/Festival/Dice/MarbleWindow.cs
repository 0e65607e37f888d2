/// <summary>The dice trail: a marker that is thrown round a ring of prizes, with one more for each lap.</summary>
public sealed class MarbleWindow : FestivalPage
{
    public MarbleInformation marbleInformation = null!;
    public MarbleBoard marbleBoard = null!;
    public PopupWindow marbleInfoPopup = null!;

    protected override MultiTimer? EventTimer => Lobby.marbleEventTimer;

    static MarbleModel Model => ModelCenter.MarbleModel;

    /// <summary>The first time, and when another festival has begun, the player's place is asked for.</summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        var running = MarbleScheduleData.Instance.GetCurrentData(GameConfig.NowTime);
        if (running == null || running == Model.ScheduleData)
            Prepare();
        else
            Model.RequestEventMarbleInfo(_ => Prepare());

        void Prepare()
        {
            Model.Initialize();
            onFinished?.Invoke(Model.IsAvailableMarbleData && Model.IsMarbleEvent());
        }
    }

    public override void OnClickInfoButton() => marbleInfoPopup.Open(null, this);

    protected override void Redraw()
    {
        marbleInformation.UpdateUI();
        marbleBoard.UpdateUI();
        base.Redraw();
    }
}
