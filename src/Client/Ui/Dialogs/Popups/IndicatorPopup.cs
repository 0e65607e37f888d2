/// <summary>The look of the busy indicator: a veil that takes every touch, and a spinner when the wait is worth one.</summary>
public sealed class IndicatorPopup : Component
{
    const float FadeSeconds = 0.3f;
    const float Faint = 0.01f;

    /// <summary>Only a wait that has gone wrong lasts this long, and then the player is offered a way out.</summary>
    const float PatienceSeconds = 20;

    public Sprite _backgroud = null!;
    public Node _Indicator = null!;
    public Label _text = null!;
    public Node closeButton = null!;

    float _alphaValue = 0.1f;

    public void SetData(string text, float alphaValue, bool showSprite) =>
        (_text.Text, _alphaValue, _Indicator.Active) = (text, alphaValue, showSprite);

    public void OnClickCloseButton() => DialogManager.HideIndicator(true);

    protected override void OnShow()
    {
        _backgroud.Alpha = Faint;
        Tween.Fade(_backgroud, _alphaValue, FadeSeconds).InRealTime();
        closeButton.Active = false;
        Run(OfferWayOut());
    }

    IEnumerator<Wait> OfferWayOut()
    {
        yield return Wait.RealSeconds(PatienceSeconds);
        closeButton.Active = true;
    }
}
