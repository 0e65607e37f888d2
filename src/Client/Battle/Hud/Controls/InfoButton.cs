/// <summary>Shows the info screen while it is held.</summary>
public sealed class InfoButton : PressFireButton
{
    protected override void OnPressAction() => Node.Up<BattleWindow>()?.ShowInfoScreen(true);

    protected override void OnReleaseAction() => Node.Up<BattleWindow>()?.ShowInfoScreen(false);
}
