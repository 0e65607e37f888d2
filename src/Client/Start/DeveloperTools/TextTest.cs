using System.Text.RegularExpressions;

/// <summary>Keeps trying the text in the box on its node against the rule for nicknames, in a developer's test scene.</summary>
public sealed class TextTest : Component
{
    const float PauseSeconds = 0.1f;

    public static bool ValidationNickName(string text) =>
        Regex.IsMatch(text, Regex.IsMatch(text, "[가-힣]") ? "^[0-9a-zA-Z가-힣]{2,8}$" : "^[0-9a-zA-Z]{4,12}$");

    protected override void OnShow() => Run(TestString());

    IEnumerator<Wait> TestString()
    {
        while (Node.Get<TextBox>() is { } testInput)
        {
            if (testInput.Text.Length > 0)
                ValidationNickName(testInput.Text);

            yield return Wait.Seconds(PauseSeconds);
        }
    }
}
