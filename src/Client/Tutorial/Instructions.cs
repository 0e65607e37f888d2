using System.Text.RegularExpressions;

namespace Client;

/// <summary>
/// The wording of what a tutorial tells the player to do. In the text "&lt;Dash&gt;" stands for the key of that action, and behind
/// a "|" stands what to do on a touch screen.
/// </summary>
public static partial class Instructions
{
    const string Move = "Move";

    /// <summary>For what the player uses at this moment.</summary>
    public static string Worded(string text)
    {
        var wordings = text.Split('|');
        var wording = Input.LastUsed == InputDevice.Touch ? wordings[^1] : wordings[0];
        return KeyName().Replace(wording, static match => CaptionOf(match.Groups[1].Value));
    }

    static string CaptionOf(string action) =>
        action == Move ? BattleKeys.MoveCaption : BattleKeys.Caption(Enum.Parse<BattleAction>(action));

    [GeneratedRegex(@"<(\w+)>")]
    private static partial Regex KeyName();
}
