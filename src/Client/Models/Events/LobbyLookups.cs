using Brimzel.Design;

namespace Client;

/// <summary>The queries of the lobby's tables that need the clock or the client's own enumerations.</summary>
public static class LobbyLookups
{
    extension(EventContentsChangeData changes)
    {
        public EventContentsChange? GetCurrentDataByType(eEventContentChangeType type) =>
            changes.GetCurrentDataByType(type, GameConfig.NowTime);
    }

    extension(BoostData boosts)
    {
        /// <summary>When a boost of that period ends; the minimum date when the period is unknown.</summary>
        public DateTime ConvertPeriodToDateTime(eBoostPeriod periodType, short periodId)
        {
            if (periodType == eBoostPeriod.Season && ModelCenter.Player.SeasonInfo is null)
                return DateTime.MinValue;

            return boosts.EndOfPeriod(periodType, periodId, GameConfig.WBZRemainTimeFromEnd);
        }
    }

    extension(SoundData sounds)
    {
        public Brimzel.Design.Sound? GetData(eSound soundKey) => sounds.GetData(soundKey.ToString());
    }
}
