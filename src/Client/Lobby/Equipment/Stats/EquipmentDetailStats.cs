/// <summary>All sixteen figures of the hero. They count up when the panel opens, and anew at each change of what is worn.</summary>
public sealed class EquipmentDetailStats : Component
{
    const float CountSeconds = 2.5f;

    public StatElement[] stats = null!;

    static Hero? Hero => ModelCenter.Player.CurrentHero;

    /// <summary>Gives each row that the panel holds one of the figures, for whoever lays the panel out.</summary>
    public void AutoSetting()
    {
        stats = [.. Node.All<StatElement>()];
        foreach (var (row, figure) in stats.Zip(Enum.GetValues<eAllStats>()))
        {
            row.type = figure;
            row.Set();
        }

        Node.All<Grid>().ForEach(grid => grid.Reposition());
    }

    protected override void OnShow()
    {
        if (Hero is not { } hero)
            return;

        Listen(hero.ChangeEquippedEquipment, _ => PlayUITween());
        PlayUITween();
    }

    void PlayUITween()
    {
        Tween.StopAll(Node, below: false);
        Array.ForEach(stats, row => row.Empty());
        Tween.Value(Node, 0, 1, CountSeconds, share => Array.ForEach(stats, row => row.Show(Hero!, share)), Ease.OutQuart);
    }
}
