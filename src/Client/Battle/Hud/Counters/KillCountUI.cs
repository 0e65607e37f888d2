/*
 * Shows the heroes still alive, the total and the player's kills. Show fills in the total once,
 * and ChangeCurrentCount refreshes the other two, in battle mode also at each DeadHero message.
 */
using Brimzel.String.Notification;

/// <summary>How many heroes are left in a battle royal, and how many the player has struck down.</summary>
public sealed class KillCountUI : Component
{
    public Node rootUI = null!;
    public Node killCountInfo = null!;
    public Label killCount = null!;
    public Label userCount = null!;
    public Label totalUserCount = null!;
    public ScaleTween killChangeTween = null!;
    public ScaleTween userCountChangeTween = null!;
    public Node killChangeEffect = null!;
    public Node userCountChangeEffect = null!;

    /// <summary>
    /// No kill count equals -1, so the first update writes the label even for 0 kills.
    /// </summary>
    int shownKills = -1;

    public void Show()
    {
        rootUI.Active = true;
        totalUserCount.Text = HeroManager.Instance.GetTotalHeroCount().ToString();
        ChangeCurrentCount();
    }

    public void Hide() => rootUI.Active = false;

    public void BattleEnd() => Hide();

    public void ChangeCurrentCount()
    {
        // Without an own hero nothing is refreshed, not even the number of the living.
        if (HeroManager.Instance.MyHero?.HeroInfo.KillScore is not { } kills)
            return;

        killCountInfo.Active = kills > 0;
        // Tween and effect play only for a changed kill count, whereas the living count below
        // plays its own at each refresh, changed or not.
        if (kills != shownKills)
            Change(killCount, kills, killChangeTween, killChangeEffect);

        shownKills = kills;
        Change(userCount, HeroManager.Instance.GetCurrentLiveHeroCount(), userCountChangeTween, userCountChangeEffect);
    }

    protected override void OnStart()
    {
        if (GameManager.Instance.IsBattleMode)
            NotificationCenter.Instance.AddObserver(this, GameMessage.DeadHero, ChangeCurrentCount);
    }

    static void Change(Label label, int count, Tween tween, Node effect)
    {
        label.Text = count.ToString();
        tween.Play();
        effect.Restart();
    }
}
