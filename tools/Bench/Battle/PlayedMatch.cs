namespace Bench;

/// <summary>What a match was like for its player. Times are seconds from its start.</summary>
/// <param name="FirstBlow">The first that the player dealt to a hero or took from one.</param>
/// <param name="LongestLull">The longest time in which the living player saw no enemy.</param>
/// <param name="LastBlowOutside">How far outside the safe zone the last blow between heroes fell; negative inside.</param>
/// <param name="Covered">The share of his moments near an enemy in which others hid more than half of the player's hero.</param>
/// <param name="Hidden">The longest of these moments.</param>
/// <param name="Deaths">Who fell, when, and by whom; monsters count from 1000.</param>
/// <param name="Honesty">What the battle server had to grant, and did not.</param>
sealed record PlayedMatch(
    double FirstBlow, int AliveAfterAMinute, double End, double LongestLull, double LastBlowOutside, int Rank, double Covered,
    double Hidden, List<string> Deaths, HonestPlay Honesty);
