/// <summary>One of the quick pins: letting go over it drops that pin where the hero stands.</summary>
public sealed class UITeamPinShortSelectButton : PressFireButton
{
    public ePinType pinType;
    public Sprite background = null!;

    public void Send()
    {
        Highlight(false);
        if (MyHero?.Node.WorldPosition is { } place)
            BattleNetManager.Instance.SendTeamPin(pinType, place.X, place.Z);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Highlight(false);
        Listen(TouchArea.DraggedOver, Highlight);
        Listen(TouchArea.Hovered, Highlight);
        Listen(TouchArea.Dropped, _ => Send());
    }

    void Highlight(bool isOn) => background.SpriteName = isOn ? "Chest_Background_Normal_Selected" : "Chest_Background_Normal";
}
