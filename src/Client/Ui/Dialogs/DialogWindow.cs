using Tolvan;

/// <summary>The layer above every scene over which the dialog service opens its popups.</summary>
public sealed class DialogWindow : FrameWindow
{
    const string RIRERPOPUPPATH = "Prefabs/Rirerbox/RirerPopup";
    const string SPECIALOFFERPOPUP_PATH = "Prefabs/UI/SpecialOfferPopup";

    public Node childrenPopupParent = null!;

    BoxPopup? _rirerPopup;

    public SpecialOfferPopup? SpecialOfferPopup { get; private set; }

    public bool IsOpenRirer => _rirerPopup is { IsShown: true };

    public bool isOpenSpecialOfferPopup => SpecialOfferPopup is { IsShown: true };

    public void OpenSpecialOfferPopup(Action<bool>? onFinished, Action<bool>? onBuyProduct, params object[] popupProductIds)
    {
        SpecialOfferPopup ??= (SpecialOfferPopup)CreatePopup(SPECIALOFFERPOPUP_PATH, childrenPopupParent)!;
        SpecialOfferPopup.OnBuy(onBuyProduct);
        SpecialOfferPopup.Open(onFinished, this, args: popupProductIds);
    }

    /// <summary>
    /// Opens boxes while the music rests. Boxes that arrive meanwhile go to the open popup, without their callback.
    /// </summary>
    public void OpenRirerPopup(List<RirerTakeInfo>? rirerTakeInfos, eRirerOpenType openType, ChageWindowStatus? onClosedWindow)
    {
        FriendsModel.PlayerOccupied.Raise();
        if (rirerTakeInfos is not { Count: > 0 })
            return;

        var popup = _rirerPopup ??= (BoxPopup)CreatePopup(RIRERPOPUPPATH, childrenPopupParent)!;
        if (IsOpenRirer)
        {
            popup.SetOpenType(openType);
            popup.OpenReadyRirerbox(rirerTakeInfos);
            return;
        }

        var (music, volume) = (SoundManager.Instance.currentBGMSound, SoundManager.Instance.currentBGMVolume);
        popup.Open(OnOpened, this, OnClosed, args: openType);

        void OnOpened(bool isOpen)
        {
            if (!isOpen)
                return;

            SoundManager.Instance.StopBGM();
            popup.OpenReadyRirerbox(rirerTakeInfos);
        }

        void OnClosed(object? result)
        {
            SoundManager.Instance.Play(music, volume, loop: true);
            onClosedWindow?.Invoke(result);
        }
    }

    /// <summary>Frees the two heavy popups before a battle or a restart; their next use makes them again.</summary>
    public void ClearPopup()
    {
        Discard(_rirerPopup);
        Discard(SpecialOfferPopup);
        (_rirerPopup, SpecialOfferPopup) = (null, null);
    }

    internal PopupWindow? CreatePopup(string path, Node parent) => Prefab.Find(path)?.Spawn(parent, active: false).Get<PopupWindow>();

    /// <summary>Takes a popup away, open or not, without telling anybody.</summary>
    internal void Discard(PopupWindow? popup)
    {
        if (popup == null)
            return;

        childrenWindows.Remove(popup);
        popup.Node.Active = false;
        popup.Node.Destroy();
    }
}
