/// <summary>Buttons for a developer's test scene that give memory back.</summary>
public sealed class GCCollectTest : Component
{
    public void Resource() => Assets.Trim();

    public void GC() => System.GC.Collect();
}

/// <summary>Marks a panel of a developer's test scene.</summary>
public sealed class TestPanelMask : Component;

/// <summary>Keeps trying the text in the box on its node against the rule for nicknames, in a developer's test scene.</summary>
public sealed class TextTest : Component
{
    const float PauseSeconds = 0.1f;

    public static bool ValidationNickName(string text) => System.Text.RegularExpressions.Regex.IsMatch(
        text, text.Any(letter => letter is >= '가' and <= '힣') ? "^[0-9a-zA-Z가-힣]{2,8}$" : "^[0-9a-zA-Z]{4,12}$");

    protected override void OnShow() => Run(TestString());

    IEnumerator<Wait> TestString()
    {
        while (Node.Get<TextBox>() is { } testInput)
        {
            ValidationNickName(testInput.Text);
            yield return Wait.Seconds(PauseSeconds);
        }
    }
}
