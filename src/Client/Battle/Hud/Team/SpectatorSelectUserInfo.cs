/*
 * Passes the hero on to the skill display and polls his credit in LateFrame, while the item slots
 * change only when UpdatePlayItemInfo brings a new list.
 */
using Tolvan;

/// <summary>A panel with one hero's credits, items and special skill.</summary>
public sealed class SpectatorSelectUserInfo : Component
{
    public RollingNumber creditValue = null!;
    public SpectatorSelectUserPlayItem playItem1 = null!;
    public SpectatorSelectUserPlayItem playItem2 = null!;
    public SpectatorSelectUserSpecialSkill skill = null!;

    BattleHero? _target;
    /// <summary>
    /// Null until a credit has been shown, so that a first credit of 0 is drawn too; afterwards
    /// only a different number reaches the label.
    /// </summary>
    int? shownCredit;

    public void SetTarget(BattleHero? hero)
    {
        _target = hero;
        skill.SetTarget(hero);
    }

    public void UpdatePlayItemInfo(List<HeroObservePlayItem>? itemInfos) =>
        SpectatorSelectUserPlayItem.Show(itemInfos, playItem1, playItem2);

    protected override void LateFrame()
    {
        if (_target?.HeroInfo.HaveCredit is not { } credit || credit == shownCredit)
            return;

        shownCredit = credit;
        creditValue.SetNumber(credit);
    }
}
