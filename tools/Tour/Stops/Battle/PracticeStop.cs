using static Staging.StagedBattle;

namespace Tour;

/// <summary>
/// The practice ground: its panel, the shelf of items with both slots full, and the buttons folded away in a fight.
/// </summary>
sealed class PracticeStop : Stop
{
    public override void Visit(Stage stage)
    {
        Rand.Seed(2);
        new StagedBattle { Mode = eGameMode.Practice }.Start(Fighter(1, weapon: 10330, team: 0));
        stage.Play(2);
        stage.Click("StaminaButton");
        stage.Play(0.3);
        stage.Shoot();

        foreach (var button in (string[])["PlayItemButton", "Heal", "Snare", "Snare", "Blackhole"])
            stage.Click(button);

        stage.Play(0.3);
        stage.Shoot("items");

        foreach (var button in (string[])["PlayItemButton", "CreateNPCButton", "AIButton", "uiButton"])
            stage.Click(button);

        stage.Play(2.4);
        stage.Shoot("fight");
    }
}
