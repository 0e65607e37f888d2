namespace Client;

/// <summary>
/// A mouse click that came while the hero was still busy. It is kept for a moment, since a chain of attacks is clicked by
/// rhythm where a finger would stay on the button.
/// </summary>
public sealed class EarlyClick
{
    const float KeptSeconds = 0.55f;

    double keptUntil = double.MinValue;

    /// <summary>Call it with every attack that the player asks for, before the hero is told.</summary>
    public void Note(BattleHero hero) =>
        keptUntil = !hero.IsCanAttack && Input.LastUsed == InputDevice.MouseAndKeys ? Time.Now + KeptSeconds : double.MinValue;

    /// <summary>True once, in the first frame in which the hero can follow it. Guard and dash take its place.</summary>
    public bool IsDue(BattleHero hero)
    {
        if (Input.IsHeld(BattleKeys.Of(BattleAction.Guard)) || Input.IsDown(BattleKeys.Of(BattleAction.Dash)))
            keptUntil = double.MinValue;

        if (Time.Now > keptUntil || !hero.IsCanAttack)
            return false;

        keptUntil = double.MinValue;
        return true;
    }
}
