using TolvanGame;

/// <summary>Changes the player into the hero of the other sex, who has the same things. The game starts anew for that.</summary>
public sealed class GenderButton : View
{
    static readonly Color _blueColor = Color.FromRgb(0x00AEFF);
    static readonly Color _pinkColor = Color.FromRgb(0xFF0072);

    public Sprite background = null!;
    public Sprite genderIcon = null!;
    public Tween rotationTween = null!;

    static Hero Hero => ModelCenter.Player.CurrentHero!;

    /// <summary>Whom the player would become.</summary>
    static eSex OtherSex => Hero.Sex == eSex.Male ? eSex.Female : eSex.Male;

    public void OnClickButton()
    {
        rotationTween.Play();
        if (ModelCenter.Battle.RequireNoRoom())
            Popups.Confirm(GameTextTag.shop_changesex_popup_text1, RequestGenderChange);
    }

    protected override void Redraw() => (genderIcon.SpriteName, background.Color) = OtherSex == eSex.Male
        ? ("Icon_GenderSwitch_Male", _blueColor)
        : ("Icon_GenderSwitch_Female", _pinkColor);

    /// <summary>The server takes off what the other hero cannot wear.</summary>
    void RequestGenderChange() => this.Send(
        new GenderChangeReq { HeroId = Hero.IdOf(OtherSex) },
        _ => GameManager.Instance.RestartGame());
}
