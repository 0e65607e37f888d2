/*
 * Fills, shows and moves a single entry of the kill feed. TeamMatchKillNotification owns the
 * entries and reuses them in a ring: it calls UpdateData on the waiting one, SlideTo on all but
 * the last, and Park on the last, which then waits for the next kill.
 */
using Brimzel.Character;

/// <summary>One line of the kill feed: killer and victim, each on the colour of their team.</summary>
public sealed class TeamMatchKillNoticiationInfo : Component
{
    public MoveTween tweenPosition = null!;
    public FadeTween tweenAlpha = null!;
    public UserIconInfo killerIconInfo = null!;
    public UserIconInfo deadIconInfo = null!;
    public Node myTeamDeathBack = null!;
    public Node enemyTeamDeathBack = null!;
    public FillTween deadUserScratch = null!;
    public Sprite killerNickNameBG = null!;
    public Sprite deadUserNickNameBG = null!;
    public Color myTeamColor = Color.FromBytes(0, 126, 255, 160);
    public Color enemyTeamColor = Color.FromBytes(255, 0, 0, 160);
    public Color defaultColor = Color.FromBytes(0, 0, 0, 160);

    public void UpdateData(BattleHero? deadUser, Character? killer, int monsterID)
    {
        if (deadUser != null)
        {
            deadIconInfo.Set(deadUser.HeroInfo);
            myTeamDeathBack.Active = HeroManager.Instance.IsMyTeam(deadUser);
            enemyTeamDeathBack.Active = !myTeamDeathBack.Active;
            deadUserNickNameBG.Color = ColorOf(deadUser);
        }

        killerIconInfo.SetKiller(killer, monsterID);
        killerNickNameBG.Color = ColorOf(killer);

        Appear();
        deadUserScratch.Play();
        UiSound.Play(eSound.UI_Death);
    }

    /// <summary>
    /// Kept apart from UpdateData so that the feed can be moved on without new names, icons or
    /// sound.
    /// </summary>
    public void Appear()
    {
        Node.Active = true;
        tweenAlpha.Play();
    }

    /// <summary>
    /// Starts from the present position, so an entry still sliding goes on from where it is.
    /// </summary>
    public void SlideTo(Vector3 place)
    {
        (tweenPosition.From, tweenPosition.To) = (Node.Position, place);
        tweenPosition.Play();
    }

    /// <summary>
    /// Hidden first, so the jump back to the start is not seen.
    /// </summary>
    public void Park(Vector3 place)
    {
        Node.Active = false;
        Node.Position = place;
    }

    /// <summary>
    /// No killer, or one that is not a BattleHero such as a monster, gets the neutral colour before
    /// any team is asked for.
    /// </summary>
    Color ColorOf(Character? character) =>
        character is not BattleHero ? defaultColor : HeroManager.Instance.IsMyTeam(character) ? myTeamColor : enemyTeamColor;
}
