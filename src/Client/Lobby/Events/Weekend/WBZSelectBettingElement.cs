/// <summary>A stake, with its fee in gold.</summary>
public sealed class WBZSelectBettingElement : Component
{
    public Label costLabel = null!;
    public Node fx_Select = null!;

    public void PlayFX() => fx_Select.Restart();

    public void StopFX() => fx_Select.Active = false;
}
