// What the challenges have brought flies to where it is kept. The models have it already; only the counters lag.
public sealed partial class HomeWindow
{
    const float SparkSeconds = 0.2f;
    const float ShortestPause = 0.01f;
    const float LongestPause = 0.05f;

    public HomingObjectUI fx_SeasonChip_Get = null!;
    public HomingObjectUI fx_RirerEnergy_Normal_Get = null!;
    public Node fx_SeasonChip_Receive = null!;

    static InventoryModel Inventory => ModelCenter.Inventory;

    /// <summary>
    /// Each kind has its own count in Lobby and its own routine, which clears that count as its
    /// last step. A count of zero starts nothing.
    /// </summary>
    public void UpdateChallengeResult()
    {
        if (Lobby.challengeRewardCount_energy1 > 0)
            Run(ChallengeToNormalRirer(), nameof(ChallengeToNormalRirer));

        if (Lobby.challengeRewardCount_energy2 > 0)
            Run(ChallengeToSpecialRirer(), nameof(ChallengeToSpecialRirer));

        if (Lobby.challengeRewardCount_season > 0)
            Run(ChallengeToSeason(), nameof(ChallengeToSeason));
    }

    /// <summary>
    /// Enter calls this before it redraws, so that both icons and the season's spark begin hidden.
    /// </summary>
    void InitEffectUI() =>
        fx_SeasonChip_Receive.Active = fx_SeasonChip_Get.Node.Active = fx_RirerEnergy_Normal_Get.Node.Active = false;

    IEnumerator<Wait> ChallengeToNormalRirer()
    {
        yield return Wait.For(Deliver(fx_RirerEnergy_Normal_Get, normalRirerButton.fx_receive, Lobby.challengeRewardCount_energy1));
        Lobby.challengeRewardCount_energy1 = 0;
    }

    IEnumerator<Wait> ChallengeToSeason()
    {
        yield return Wait.For(Deliver(fx_SeasonChip_Get, fx_SeasonChip_Receive, Lobby.challengeRewardCount_season));
        Lobby.challengeRewardCount_season = 0;
    }

    /// <summary>One icon flies from the challenges to a spark, which then flashes once for each unit.</summary>
    IEnumerator<Wait> Deliver(HomingObjectUI icon, Node spark, int units)
    {
        // Without a curve the flight is left out and the flashes begin at once, so the units are
        // still told.
        if (AnimationCurveManager.Instance.Pick() is { } bow)
        {
            icon.SetHomingObjectUI(challengeButton.Node.WorldPosition, spark.WorldPosition, bow);
            icon.Play(landed => landed.Node.Active = false);
            yield return Wait.Seconds(bow.duration);
        }

        // Three units restart the spark three times, 0.2 seconds apart, and so take 0.6 seconds.
        for (var i = 0; i < units; i++)
        {
            spark.Restart();
            yield return Wait.Seconds(SparkSeconds);
        }
    }

    IEnumerator<Wait> ChallengeToSpecialRirer()
    {
        // Held until the routine ends, since an iterator disposes its using variables only then.
        using var hold = DialogManager.BlockTouches();
        // The count is read once, so the gauge and the loop work with the same number.
        var (box, units, from) = (specialRirerButton, Lobby.challengeRewardCount_energy2, challengeButton.Node.WorldPosition);
        var launch = Lobby.lobbyUIEffectController.Launch(LobbyUIEffectController.EffectType.RirerEnergySpecial, from, box.goal);
        // The model already holds the new units, so the gauge is set back first: with Energy2 at
        // 12 and 5 units it starts at 7. Max keeps it from going below zero when less is left than
        // was won.
        box.SetRirerGuage(Math.Max(Inventory.Energy2 - units, 0));
        for (var i = 0; i < units; i++)
        {
            // Asked anew for each unit. With the menu open nothing flies and the unit counts at
            // once.
            if (isMenuUIOpen)
                Land();
            else
                launch(Land);

            yield return Wait.Seconds(Rand.Range(ShortestPause, LongestPause));
        }

        // The loop waits between launches and not for landings, so the last icons may still be
        // flying when the count is cleared and touches are freed.
        Lobby.challengeRewardCount_energy2 = 0;

        // A redraw in between has counted what is still in the air.
        void Land() => box.SetEnergy(Math.Min(box.ShownEnergy + 1, Inventory.Energy2));
    }
}
