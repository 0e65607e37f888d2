namespace Client;

/// <summary>A player on a loading screen, and how far he has loaded.</summary>
public abstract class LoadingSlot : Component
{
    public const int Done = 100;

    /// <summary>
    /// A bot loads nothing: it fills its bar in quarters that take at least so many seconds, and a tenth more at most.
    /// </summary>
    static readonly float[] BotQuarters = [0.3f, 0.4f, 0.4f, 0.5f];

    public Label nickname = null!;
    public UserIconInfo userIconInfo = null!;
    public Bar progressBar = null!;
    public Label progressLabel = null!;

    public bool IsMe { get; private set; }

    public bool IsBot { get; private set; }

    public int Percent { get; private set; }

    public void SetProgressValue(int percent)
    {
        Percent = Math.Min(percent, Done);
        (progressLabel.Text, progressBar.Value) = ($"{Percent}%", Percent / (float)Done);
    }

    public void BotFinishProgress()
    {
        StopRoutines();
        SetProgressValue(Done);
    }

    /// <param name="isReconnecting">The battle runs already, so all others have loaded.</param>
    protected void ShowPlayer(Tolvan.HeroInfo hero, bool isReconnecting)
    {
        var badge = hero.PlayerIconInfo;
        (IsMe, IsBot) = (hero.PlayerId == ModelCenter.Player.PlayerId, hero.PlayerId == GameConfig.BotHeroSuid);
        (nickname.Markup, nickname.Text) = (false, badge.Nickname ?? "");
        userIconInfo.Set(hero.PlayerId, badge.SelPIcon, badge.League, badge.Country, "", badge.PhotoUrl);
        SetProgressValue(isReconnecting && !IsMe ? Done : 0);
        if (IsBot && !isReconnecting)
            Run(PretendToLoad());
    }

    IEnumerator<Wait> PretendToLoad()
    {
        foreach (var (quarter, least) in BotQuarters.Index())
        {
            var seconds = Rand.Range(least, least + 0.1f);
            for (var passed = 0f; passed < seconds; passed += Time.Delta)
            {
                SetProgressValue((int)((quarter + passed / seconds) * Done / BotQuarters.Length));
                yield return Wait.Frame;
            }
        }

        SetProgressValue(Done);
    }
}
