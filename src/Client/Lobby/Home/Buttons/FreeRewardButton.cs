/// <summary>Leads to the gifts for watching adverts, and shows how many are left today or when there are new ones.</summary>
public sealed class FreeRewardButton : View
{
    public Sprite playIcon = null!;
    public Label adCount = null!;
    public Node disableGroup = null!;
    public RemainingTime remainTime = null!;
    public Sprite eventCoin = null!;
    public Color _adEnableColor = Color.White;
    public Color _adDisableColor = Color.FromBytes(156, 156, 156);

    /// <summary>
    /// The timer may be missing when the signals are read; the button then listens to the player's
    /// count alone.
    /// </summary>
    protected override ISignal[] Signals =>
        Timer is { } timer ? [ModelCenter.Player.ChangeFreeRirer, timer.OnTimeEnd] : [ModelCenter.Player.ChangeFreeRirer];

    static MultiTimer? Timer => LobbySceneUIController.Instance.freeRewardTimer;

    public void OnClick() => LobbySceneUIController.Instance.OpenFreeRewardWindow();

    protected override void Redraw()
    {
        var league = ModelCenter.League.GiftLeague;
        // Null without a gift league, and null < 1 is false, so the button then stays enabled with
        // an empty count. With 10 views allowed and 12 used, left is -2: the button is disabled
        // and shows 0/10.
        var left = league?.AdFreeGiftMaxViewCount - ModelCenter.Player.CurrentFreeRirer();
        disableGroup.Active = left < 1;
        adCount.Text = left is { } views ? $"{Math.Max(views, 0)}/{league!.AdFreeGiftMaxViewCount}" : "";
        playIcon.Color = adCount.Color = disableGroup.Active ? _adDisableColor : _adEnableColor;
        // Reads the timer anew on each call, so a replaced timer is followed; without one the
        // default date is used.
        remainTime.Show(() => Timer?.EndTime ?? default, null, Utils.ToStringBrimzel);

        var festival = RunningFestival();
        eventCoin.Node.Active = festival != null;
        if (festival != null)
            eventCoin.SpriteName = Utils.GetGoodsSprite((Tolvan.eGoodsType)festival.ReferenceValue1, festival.ReferenceValue2);
    }

    /// <summary>The festival whose coin the gifts also bring.</summary>
    static Brimzel.Design.EventContentsChange? RunningFestival()
    {
        // The first match wins: the event page goes before the gacha board, and that before the
        // marble event.
        var kind = LobbySceneUIController.IsUseEventPage() ? eEventContentChangeType.EventDate
            : LobbySceneUIController.IsUseGachaBoardPage() ? eEventContentChangeType.GachaBoardEvent
            : ModelCenter.MarbleModel.IsMarbleEvent() ? eEventContentChangeType.MarbleEventDate
            : eEventContentChangeType.None;
        // The gifts bring a festival's coin only while the FreeRewardAD event runs as well;
        // without it the answer is null, whichever festival is on.
        return FestivalPage.Running(eEventContentChangeType.FreeRewardAD) == null ? null : FestivalPage.Running(kind);
    }
}
