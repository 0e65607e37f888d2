using Tolvan;

namespace Client;

/// <summary>Who stands where in a party: everybody keeps their place, and newcomers take the first that is free.</summary>
static class PartyPlaces
{
    /// <summary>Fills the places of a screen, of which the first is always the player's own.</summary>
    public static void Fill<TPlace>(
        IReadOnlyList<TPlace> places, Func<TPlace, PlayerTeamMatchInfo?> memberAt, Action<TPlace, PlayerTeamMatchInfo?> place)
    {
        if (ModelCenter.Battle.TeamRoomEnterA?.PlayerMatchInfos is not { } members)
            return;

        place(places[0], ModelCenter.Battle.myPlayerMatchInfo);
        foreach (var other in places.Skip(1))
            place(other, members.Find(member => member.PlayerId == memberAt(other)?.PlayerId));

        foreach (var member in members)
        {
            if (!places.Any(taken => memberAt(taken)?.PlayerId == member.PlayerId)
                && places.FirstOrDefault(free => memberAt(free) == null) is { } free)
            {
                place(free, member);
            }
        }
    }
}
