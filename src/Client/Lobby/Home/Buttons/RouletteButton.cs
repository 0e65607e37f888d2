/// <summary>Shows the button of the wheel while the player has a spin left.</summary>
public sealed class RouletteButton : Component
{
    public LinkButton spinButton = null!;

    public void UpdateUI() => spinButton.Wanted = ModelCenter.League.League != default
        && ModelCenter.CheckIn is { IsRouletteFree: true } or { IsRouletteAD: true };

    public void OnClickRouletteButton() => LobbySceneUIController.Instance.OpenRouletteWindow(onClose: _ => UpdateUI());

    protected override void OnShow()
    {
        Listen(ModelCenter.CheckIn.ChangeRouletteInfo, UpdateUI);
        UpdateUI();
    }
}
