namespace Client;

/// <summary>Celebrates a new level of the player over the whole page.</summary>
public sealed class LevelUpBanner : Component
{
    const float LeadSeconds = 0.6f;
    const float TextSeconds = 1;
    const float TailSeconds = 0.7f;

    public Node effectBack = null!;

    /// <summary>Lights up the gate, which only the home page has behind its hero.</summary>
    public Node? gateRing;

    /// <summary>Lies over a window that is open on the page.</summary>
    public Node? veil;

    public Node effectLevelUpText = null!;
    public Label effectLevel = null!;

    public IEnumerator<Wait> Play(int level)
    {
        UiSound.Play(eSound.PlayerLevel_up);
        effectLevel.Text = $"{level}";
        try
        {
            var lobby = LobbySceneUIController.Instance;
            var isOverWindow = lobby.CurrentFrameWindow is { } page && lobby.IsCovered(page);
            gateRing?.Active = lobby.CurrentPage == LobbyTarget.Home && !isOverWindow;
            veil?.Active = isOverWindow;
            effectBack.Restart();
            yield return Wait.Seconds(LeadSeconds);

            effectLevelUpText.Active = true;
            yield return Wait.Seconds(TextSeconds);

            effectLevelUpText.Active = false;
            yield return Wait.Seconds(TailSeconds);
        }
        finally
        {
            // Also when the page is left or drawn anew in the middle of it.
            effectBack.Active = effectLevelUpText.Active = false;
        }
    }
}
