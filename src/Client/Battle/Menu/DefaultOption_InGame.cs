/// <summary>The options for sound and picture in the middle of a battle, with the way to attack.</summary>
public sealed class DefaultOption_InGame : DefaultOption
{
    public OptionRadioButtonGroup attackTypeRadioButtonGroup = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        qualityRadioButtonGroup.SetAvailable(false);
        attackTypeRadioButtonGroup.Set((int)Options.AttackType);
        attackTypeRadioButtonGroup.onChange = index => Options.AttackType = (Option.eAttackType)index;
    }

    protected override void PlayMusic() => SceneControlManager.Instance.PlayBattleMusic();
}
