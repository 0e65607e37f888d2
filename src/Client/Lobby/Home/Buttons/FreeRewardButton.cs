/// <summary>Leads to the gifts for watching adverts, and shows how many are left today or when there are new ones.</summary>
public sealed class FreeRewardButton : Component
{
    const int BEGGINERID = 1;

    public Sprite playIcon = null!;
    public Label adCount = null!;
    public RemainingTime remainTime = null!;
    public Sprite eventCoin = null!;

    public void UpdateUI()
    {
        var most = (ModelCenter.League.MyLeagueTwoData ?? LeagueTwoData.Instance.GetData(BEGGINERID))?.AdFreeGiftMaxViewCount ?? 0;
        var left = Math.Max(most - ModelCenter.Player.CurrentFreeRirer(), 0);
        adCount.Text = $"{left}/{most}";
        playIcon.Color = adCount.Color = left > 0 ? Color.White : UiColors.Stone;
        (adCount.Node.Active, remainTime.Node.Active) = (left > 0, left == 0);

        var midnight = GameConfig.NowTime.Date.AddDays(1);
        remainTime.Show(() => midnight, UpdateUI, Utils.ToStringBrimzel);

        var festival = RunningFestival();
        eventCoin.Node.Active = festival != null;
        if (festival != null)
            eventCoin.SpriteName = Utils.GetGoodsSprite((Tolvan.eGoodsType)festival.ReferenceValue1, festival.ReferenceValue2);
    }

    public void OnClick() => LobbySceneUIController.Instance.OpenFreeRewardWindow(onClose: _ => UpdateUI());

    protected override void OnShow() => UpdateUI();

    /// <summary>The festival whose coin the gifts also bring.</summary>
    static Brimzel.Design.EventContentsChange? RunningFestival()
    {
        var changes = EventContentsChangeData.Instance;
        var kind = LobbySceneUIController.IsUseEventPage() ? eEventContentChangeType.EventDate
            : LobbySceneUIController.IsUseGachaBoardPage() ? eEventContentChangeType.GachaBoardEvent
            : ModelCenter.MarbleModel.IsMarbleEvent() ? eEventContentChangeType.MarbleEventDate
            : eEventContentChangeType.None;
        return changes.GetCurrentDataByType(eEventContentChangeType.FreeRewardAD) == null ? null : changes.GetCurrentDataByType(kind);
    }
}
