using Brimzel.Design;

/// <summary>Announces a turn of the battle: supplies, the safe zone, the final stage.</summary>
public sealed class GameFlowNotification : AppointedNotification
{
    public Label noticeMessage = null!;

    public void UpdateData(string text) => noticeMessage.Text = text;
}

/// <summary>Says why the own hero does not strike.</summary>
public sealed class StaminaNotification : AppointedNotification
{
    const float Volume = 0.5f;

    public Label specialRelicText = null!;

    Playing? sound;

    public bool IsPlaying => sound?.IsPlaying == true;

    public void UpdateData()
    {
        sound = UiSound.Play(eSound.Btn_Tap, Volume);
        specialRelicText.SetText(GameTextTag.stamina1);
    }
}

/// <summary>Tells who took a supply and what it does: good news when it was the own hero, bad when not.</summary>
public sealed class SupplyGetNotification : AppointedNotification
{
    public UserIconInfo userIconInfo = null!;
    public Label specialRelicText = null!;
    public Node positiveBG = null!;
    public Node negativeBG = null!;

    public void UpdateData(BattleHero user, SupplySkill skill)
    {
        userIconInfo.Set(user.HeroInfo);
        (positiveBG.Active, negativeBG.Active) = (user.IsMe, !user.IsMe);
        specialRelicText.Text = $"[{GameTextManager.GetText(skill.NameKey)}] {GameTextManager.GetText(skill.ExplanationKey)}";
    }
}

/// <summary>Tells what a relic has given the own hero.</summary>
public sealed class RelicGetNotification : AppointedNotification
{
    public Label titleText = null!;
    public Label descText = null!;

    public void UpdateData(string title, string desc) => (titleText.Text, descText.Text) = (title, desc);
}

/// <summary>Tells which team has slain the great monster.</summary>
public sealed class KillTeamRewardMonsterNotification : AppointedNotification
{
    public UserIconInfo killerIconInfo = null!;
    public Label killText = null!;

    public void UpdateData(bool isKillMyTeam, short killerCharacterIndex)
    {
        var killer = HeroManager.Instance.FindHero(killerCharacterIndex);
        killerIconInfo.Node.Active = killer != null;
        if (killer != null)
            killerIconInfo.Set(killer.HeroInfo);

        killText.SetText(isKillMyTeam ? GameTextTag.alarm_retire_big_monster_myteam : GameTextTag.alarm_retire_big_monster_otherteam);
    }
}
