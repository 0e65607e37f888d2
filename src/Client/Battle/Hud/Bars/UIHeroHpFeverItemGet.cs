/// <summary>Tells over the own hero what a fever has brought: an orb, a condition or credits.</summary>
public sealed class UIHeroHpFeverItemGet : Component
{
    public const float EFFECT_DURATION = 0.5f;
    public const float DURATION = 2;

    public Node uiRoot = null!;
    public FadeTween fade = null!;
    public Sprite orbIcon = null!;
    public Sprite condtionIcon = null!;
    public Sprite creditIcon = null!;
    public Label nameText = null!;

    /// <summary>
    /// The meaning of referenceId depends on the type: the id of an orb or of a condition, or the
    /// amount of credits itself.
    /// </summary>
    public void Set(byte feverItemType, int referenceId)
    {
        var kind = (eFeverItemSelectType)feverItemType;
        var orb = kind == eFeverItemSelectType.Orb ? OrbData.Instance.GetData(referenceId) : null;
        var condition = kind == eFeverItemSelectType.ConditionEffect ? ConditionEffectData.Instance.GetData(referenceId) : null;

        // Icons follow the row found, not just the type: an orb or condition with an unknown id
        // shows no icon and an empty text.
        orbIcon.Node.Active = orb != null;
        condtionIcon.Node.Active = condition != null;
        creditIcon.Node.Active = kind == eFeverItemSelectType.Credit;

        if (orb != null)
            (orbIcon.SpriteName, nameText.Text) = (orb.ResourceName, OrbData.Instance.GetDescription(orb));
        else if (condition != null)
            (condtionIcon.SpriteName, nameText.Text) = (condition.IconName, GameTextManager.GetText(condition.NameKey));
        else
            nameText.Text = creditIcon.Node.Active ? $"+{referenceId:n0}" : "";

        uiRoot.Active = true;
        UiSound.Play(eSound.Fever_get_GS_L1);
        fade.Duration = EFFECT_DURATION;
        fade.Play();
        // Drops the pending close of an earlier item, which would otherwise hide this one too
        // soon.
        Cancel();
        // The fade counts in: 0.5 and 2 make 2.5 seconds from the call until it closes.
        After(EFFECT_DURATION + DURATION, Close);
    }

    public void Close() => uiRoot.Active = false;
}
