/// <summary>Shows the button of the wheel while the player has a spin left.</summary>
public sealed class RouletteButton : View
{
    public LinkButton spinButton = null!;

    protected override ISignal[] Signals => [ModelCenter.CheckIn.ChangeRouletteInfo];

    public void OnClickRouletteButton() => LobbySceneUIController.Instance.OpenRouletteWindow(onClose: _ => UpdateUI());

    protected override void Redraw() => spinButton.Wanted = ModelCenter.League.League != default
        && ModelCenter.CheckIn is { IsRouletteFree: true } or { IsRouletteAD: true };
}
