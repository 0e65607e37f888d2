/// <summary>A hero in the line-up after a team battle.</summary>
public sealed class ResultHero : DisplayHero
{
    public void SetHero(Tolvan.HeroInfo record)
    {
        HeroInfo = new(record);
        HoldOwnWeapon();
        ChangeRenderArmor();
    }

    public void SetAnimState(string trigger) => animator.Fire(trigger);
}
