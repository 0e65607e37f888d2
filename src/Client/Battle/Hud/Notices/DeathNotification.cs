using Brimzel.Character;
using static GameTextTag;

/// <summary>Tells who struck whom down, and cheers the player's own kills.</summary>
public sealed class DeathNotification : AppointedNotification
{
    /// <summary>From this many heroes down, each death also says how many are left.</summary>
    const int FewHeroes = 5;

    static readonly GameTextTag[] Streaks =
        [battle_kill_first, battle_kill_double, battle_kill_triple, battle_kill_quadra, battle_kill_penta, battle_kill_hexa];

    public UserIconInfo killerIconInfo = null!;
    public UserIconInfo deadIconInfo = null!;
    public Label killerNickName = null!;
    public Label deadUserNickName = null!;
    public Label killCount = null!;

    /// <summary>Stands in the place of the killer of whom nobody struck down.</summary>
    public Node noKiller = null!;

    public Node reasonMark = null!;
    public Node outLineNormal = null!;
    public Node outLineSpecial = null!;

    public void UpdateData(BattleHero? deadUser, Character? killer, int monsterID)
    {
        if (deadUser != null)
        {
            deadIconInfo.Set(deadUser.HeroInfo);
            deadUserNickName.Text = deadUser.HeroInfo.Nickname;
        }

        killerNickName.Text = killerIconInfo.SetKiller(killer, monsterID);
        noKiller.Active = !killerIconInfo.Node.Active;

        var isMyKill = killer is { IsMe: true };
        outLineSpecial.Active = killCount.Node.Active = isMyKill;
        outLineNormal.Active = reasonMark.Active = !isMyKill;
        if (killer is BattleHero { IsMe: true, HeroInfo.KillScore: var kills })
            killCount.SetText(kills >= 1 && kills <= Streaks.Length ? Streaks[kills - 1] : battle_kill_legend);

        if (MatchInfo.IsRoyal && HeroManager.Instance.GetCurrentLiveHeroCount() is > 1 and <= FewHeroes and var left)
            GameNotificationUI.Instance.Info(finalStage_count, left);

        UiSound.Play(eSound.UI_Death);
    }
}
