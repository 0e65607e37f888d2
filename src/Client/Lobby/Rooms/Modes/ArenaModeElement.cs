/*
 * Keeps the lock of the arena's card in step with the opening hours by asking for them every few
 * seconds. The league is read once, when the card is created, and both must allow it for the card
 * to open.
 */
using Tolvan;

/// <summary>The arena's card, open during the arena's hours to those whose league is high enough.</summary>
public sealed class ArenaModeElement : BattleModeElement
{
    const float CheckSeconds = 5;

    public bool IsContentsOpen { get; private set; }

    public bool IsAvailableLeague { get; private set; }

    /// <summary>
    /// The league is given as the reason only if the lobby offers the room at all; otherwise the
    /// base names the closed mode.
    /// </summary>
    public override string Refusal => IsAvailableLeague || !IsOffered
        ? base.Refusal
        : LeagueStanding.TellClashLeague(GameTextTag.contents_lock_info_junior);

    public override void StartProcess() => Run(Timer());

    protected override void OnCreate()
    {
        IsAvailableLeague = HasClashLeague;
        base.OnCreate();
    }

    IEnumerator<Wait> Timer()
    {
        while (true)
        {
            // Checked before the first wait, because the base's OnCreate has just unlocked any
            // offered card.
            IsContentsOpen = ModelCenter.Etc.IsOpenContents(eContentsOpenType.Arena);
            SetAvailable(IsContentsOpen && IsAvailableLeague);
            yield return Wait.RealSeconds(CheckSeconds);
        }
    }
}
