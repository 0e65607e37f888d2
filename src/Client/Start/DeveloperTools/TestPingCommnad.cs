/// <summary>A hidden sequence of quick taps that switches the battle's ping display to a fast count in milliseconds.</summary>
public sealed class TestPingCommnad : Component
{
    const int TEST_PING_CHECK_DELAY = 1;
    const float COMMAND_INPUT_DURATION = 1;

    public Button[] commandButtons = [];

    /// <summary>
    /// Index of the button expected next, which ShowStep also makes the only active one.
    /// </summary>
    int command;

    protected override void OnCreate()
    {
        foreach (var button in commandButtons)
            button.Clicked.Add(OnClickCommand);
    }

    protected override void OnShow() => CancelCommand();

    void OnClickCommand(Button button)
    {
        if (button != commandButtons[command])
            return;

        // Each right tap takes back the running time limit. A further step sets a new one of a
        // second; the last sets none, so no late reset follows.
        Cancel(CancelCommand);
        if (button != commandButtons[^1])
        {
            ShowStep(command + 1);
            After(COMMAND_INPUT_DURATION, CancelCommand);
            return;
        }

        BattleNetManager.Instance.pingCheckDelay = TEST_PING_CHECK_DELAY;
        GameSceneUIController.Instance?.battleWindow.pingUI.Node.Active = true;
        // The index stays at the last button here, and OnShow sets it back to 0 for the next time.
        Node.Active = false;
    }

    void CancelCommand() => ShowStep(0);

    void ShowStep(int step)
    {
        command = step;
        foreach (var (index, button) in commandButtons.Index())
            button.Node.Active = index == step;
    }
}
