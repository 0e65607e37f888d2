namespace Client;

/// <summary>A player on a loading screen, and how far he has loaded.</summary>
public abstract class LoadingSlot : Component
{
    public const int Done = 100;

    public Label nickname = null!;
    public UserIconInfo userIconInfo = null!;
    public Bar progressBar = null!;
    public Label progressLabel = null!;

    public bool IsMe { get; private set; }

    public int Percent { get; private set; }

    public void SetProgressValue(int percent)
    {
        Percent = Math.Min(percent, Done);
        (progressLabel.Text, progressBar.Value) = ($"{Percent}%", Percent / (float)Done);
    }

    /// <param name="isReconnecting">The battle runs already, so all others have loaded.</param>
    protected void ShowPlayer(Tolvan.HeroInfo hero, bool isReconnecting)
    {
        var badge = hero.PlayerIconInfo;
        IsMe = hero.PlayerId == ModelCenter.Player.PlayerId;
        (nickname.Markup, nickname.Text) = (false, badge.Nickname ?? "");
        userIconInfo.Set(hero.PlayerId, badge.SelPIcon, badge.League, badge.Country, "", badge.PhotoUrl);
        SetProgressValue(isReconnecting && !IsMe ? Done : 0);
    }
}
