namespace Client;

/// <summary>What a control of the battle screen does, as far as a key can do it too.</summary>
public enum BattleAction
{
    None,
    Attack,
    Guard,
    Dash,
    Skill,
    FirstItem,
    SecondItem,
    Function,
    Stance,
    Info,
    MinimapSize,
    Emoticons,
    QuickPins,
    CancelAim,
}

/// <summary>The keys of a battle, by their place on the keyboard. Controls and key caps both read them here.</summary>
public static class BattleKeys
{
    public static Key Of(BattleAction action) => action switch
    {
        BattleAction.Attack => Key.MouseLeft,
        BattleAction.Guard => Key.MouseRight,
        BattleAction.Dash => Key.Space,
        BattleAction.Skill => Key.Q,
        BattleAction.FirstItem => Key.Digit1,
        BattleAction.SecondItem => Key.Digit2,
        BattleAction.Function => Key.E,
        BattleAction.Stance => Key.F,
        BattleAction.Info => Key.Tab,
        BattleAction.MinimapSize => Key.M,
        BattleAction.Emoticons => Key.T,
        BattleAction.QuickPins => Key.G,
        BattleAction.CancelAim => Key.Escape,
        _ => Key.None,
    };

    /// <summary>The keys that move the hero, as one caption.</summary>
    public static string MoveCaption =>
        string.Join(' ', ((Key[])[Key.W, Key.A, Key.S, Key.D]).Select(Input.Caption)).ToUpperInvariant();

    public static string Caption(BattleAction action) => Of(action) switch
    {
        Key.MouseLeft => GameTextManager.GetText(GameTextTag.key_mouse_left),
        Key.MouseRight => GameTextManager.GetText(GameTextTag.key_mouse_right),
        Key.Escape => "ESC",
        var key => Input.Caption(key).ToUpperInvariant(),
    };
}
