/// <summary>Draws the weapon or puts it away; it shows the stance that a press leads to.</summary>
public sealed class UnSheathWeaponButton : PressFireButton
{
    public Sprite buttonImage = null!;

    eStance _myHeroStance = eStance.NormalStance;

    public void ChangeButtonImage() =>
        buttonImage.SpriteName = _myHeroStance == eStance.CombatStance ? "Btn_NormalStance" : "Btn_AttackStance";

    protected override void OnPressAction() => MyHero?.FireChangeStance();

    protected override void OnStart() => ChangeButtonImage();

    protected override void Frame()
    {
        base.Frame();
        if (MyHero is not { } hero || hero.Stance == _myHeroStance)
            return;

        _myHeroStance = hero.Stance;
        ChangeButtonImage();
    }
}
