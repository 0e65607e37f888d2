/// <summary>What the collection's preview hero wears on one part. A tap looks at it and finds its card.</summary>
public sealed class DictionaryEquipmentSlot : WornSlot
{
    protected override Hero? Wearer => ModelCenter.Player.DictionaryHero;

    public void OnClick()
    {
        var page = Node.Up<DictionaryWindow>()!;
        TurnTo(page.lobbyHeroTouchContoller);
        page.controller.TargetMoveCard(Worn!.Id);
    }
}
