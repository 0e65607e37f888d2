using Tolvan;

namespace Client;

/// <summary>A place in the party, as one of the screens shows it.</summary>
interface IPartyPlace
{
    /// <summary>Null while the place is free.</summary>
    PlayerTeamMatchInfo? playerInfo { get; }

    void SetInfo(PlayerTeamMatchInfo? info);

    void SetBoss(bool isLeader);
}

/// <summary>Who stands where in a party: everybody keeps their place, and newcomers take the first that is free.</summary>
static class PartyPlaces
{
    /// <summary>Fills the places of a screen, of which the first is always the player's own, and marks the leader.</summary>
    public static void Fill(IReadOnlyList<IPartyPlace> places)
    {
        if (ModelCenter.Battle.TeamRoomEnterA is not { PlayerMatchInfos: { } members } party)
            return;

        places[0].SetInfo(ModelCenter.Battle.myPlayerMatchInfo);
        foreach (var other in places.Skip(1))
            other.SetInfo(members.Find(member => member.PlayerId == other.playerInfo?.PlayerId));

        foreach (var member in members)
        {
            if (!places.Any(taken => taken.playerInfo?.PlayerId == member.PlayerId))
                places.FirstOrDefault(free => free.playerInfo == null)?.SetInfo(member);
        }

        foreach (var place in places)
            place.SetBoss(place.playerInfo?.PlayerId == party.BossPlayerId);
    }
}
