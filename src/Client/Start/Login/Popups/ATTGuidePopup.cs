/// <summary>Explains why the system is about to ask for leave to track.</summary>
public sealed class ATTGuidePopup : PopupWindow;
