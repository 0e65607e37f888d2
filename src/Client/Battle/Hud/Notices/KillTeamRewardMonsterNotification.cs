/// <summary>Tells which team has slain the great monster.</summary>
public sealed class KillTeamRewardMonsterNotification : AppointedNotification
{
    public UserIconInfo killerIconInfo = null!;
    public Label killText = null!;

    public void UpdateData(bool isKillMyTeam, short killerCharacterIndex)
    {
        // FindHero can yield null for this index; the icon is then hidden, so that an earlier
        // killer's portrait does not stand beside the new text.
        var killer = HeroManager.Instance.FindHero(killerCharacterIndex);
        killerIconInfo.Node.Active = killer != null;
        if (killer != null)
            killerIconInfo.Set(killer.HeroInfo);

        // The wording hangs on the team flag alone, so it is right even without a killer.
        killText.SetText(isKillMyTeam ? GameTextTag.alarm_retire_big_monster_myteam : GameTextTag.alarm_retire_big_monster_otherteam);
    }
}
