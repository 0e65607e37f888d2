/*
 * Fills both cards of a slot from the same hero, whichever of them is visible, so that SelectHero
 * only has to swap them. SpectatorMode hands over the hero with SetTarget and then marks the
 * followed one with SelectHero. UpdateUI writes what stays the same for a hero, such as name and
 * portrait, and ends in Refresh, which writes what changes in battle. A timer repeats Refresh
 * while the slot is shown.
 */
using Tolvan;

/// <summary>One hero in the spectator's row: a small card, or a wide one with skill and items while he is followed.</summary>
public sealed class SpectatorUserItem : Component
{
    const float RefreshSeconds = 0.5f;

    public Node nonSelectUI = null!;
    public UserIconInfo userIconInfo = null!;
    public Sprite background = null!;
    public Label nickName = null!;
    public NumberLabel gearLevel = null!;
    public NumberLabel number = null!;
    public Node specialSkillFull = null!;
    public Bar hpBar = null!;
    public NumberLabel hpText = null!;
    public Node deathUI = null!;

    public Node selectUI = null!;
    public UserIconInfo selectUserIconInfo = null!;
    public Label selectNickName = null!;
    public Label selectGearLevel = null!;
    public NumberLabel selectNumber = null!;
    public Bar selectHpBar = null!;
    public NumberLabel selectHpText = null!;
    public SpectatorSelectUserPlayItem playItem1 = null!;
    public SpectatorSelectUserPlayItem playItem2 = null!;
    public SpectatorSelectUserSpecialSkill skill = null!;

    public BattleHero? Target { get; private set; }

    public void SetTarget(BattleHero? target, bool isRedTeam)
    {
        Target = target;
        skill.SetTarget(target);
        background.SpriteName = isRedTeam ? "SpectatorMode_Userslot_02" : "SpectatorMode_Userslot";
        UpdateUI();
    }

    public void UpdateUI()
    {
        nickName.Text = selectNickName.Text = Target?.HeroInfo.Nickname ?? "";
        deathUI.Active = Target is { IsDead: true };
        // An empty slot has its name blanked and its death mark cleared above; everything below
        // reads the hero and needs one.
        if (Target is null)
            return;

        userIconInfo.Set(Target.HeroInfo);
        selectUserIconInfo.Set(Target.HeroInfo);
        number.Value = selectNumber.Value = Target.Index;
        Refresh();
    }

    public void SelectHero(bool isSelect) => (selectUI.Active, nonSelectUI.Active) = (isSelect, !isSelect);

    public void UpdatePlayItemInfo(List<HeroObservePlayItem>? itemInfos) =>
        SpectatorSelectUserPlayItem.Show(itemInfos, playItem1, playItem2);

    protected override void OnShow() => Every(0, RefreshSeconds, Refresh);

    /// <summary>
    /// Ends the timer that OnShow started, so a hidden slot does no work and showing it again does
    /// not stack a second timer.
    /// </summary>
    protected override void OnHide() => Cancel();

    void Refresh()
    {
        // Dead heroes must get past this check, since health 0 and the death mark are set for them
        // below.
        if (Target is not { IsAlive: true } hero)
            return;

        // The server says no more of the dead, whose last known health would stay.
        var health = hero.IsDead ? 0 : hero.SyncInfo.HitPoint;
        gearLevel.Value = hero.HeroInfo.GearLevel;
        selectGearLevel.SetText(GameTextTag.home_level, hero.HeroInfo.GearLevel);
        hpBar.Value = selectHpBar.Value = HudParts.Share(health, hero.Stat.HitPointMax);
        // The cast drops any fraction, so 0.6 reads as 0 while the death mark, which asks IsDead,
        // stays off.
        hpText.Value = selectHpText.Value = (int)health;
        specialSkillFull.Active = hero.SpecialSkill?.IsSpecialSkillOn == true;
        deathUI.Active = hero.IsDead;
    }
}
