using Brimzel.Design;

namespace Shared;

/// <summary>
/// The character whom a <see cref="BuffBook"/> is kept for. One who shows nothing needs only the members without a body.
/// </summary>
public interface IBuffHolder
{
    DateTime Now { get; }
    bool IsDead { get; }
    float HitPoint { get; }

    /// <summary>A hero's current statistics; null for a monster.</summary>
    HeroStats? HeroStats { get; }

    /// <summary>The book's <see cref="BuffBook.Stat"/> was folded anew.</summary>
    void OnRefolded();

    void OnBegun(Buff buff) { }
    void OnProlonged(Buff buff) { }

    /// <param name="playsOut">The buff did its work at once, so what shows it should run to its end.</param>
    void OnEnded(Buff buff, bool playsOut) { }

    /// <summary>A buff was given, for the first time or again.</summary>
    void OnGranted(ConditionEffect row) { }

    void OnUnknownBuff(int id) { }
    void OnBuffsChanged() { }
    void OnStacksChanged() { }
}
