using Tolvan;

namespace Client;

/// <summary>Opens loot boxes before the player's eyes.</summary>
public abstract class BoxPopup : PopupWindow
{
    /// <summary>Says what produced the boxes, and so what opening again does.</summary>
    public abstract void SetOpenType(eRirerOpenType openType);

    /// <summary>Begins with these boxes, in place of any that still wait.</summary>
    public abstract void OpenReadyRirerbox(List<RirerTakeInfo> rirerTakeInfos);
}
