using Brimzel.Design;
using static GameTextTag;

namespace Client;

/// <summary>How a list of leagues tells their classes apart.</summary>
static class LeagueLook
{
    public static string BackgroundOf(LeagueTwo league) => (eLeagueType)league.LeagueType switch
    {
        eLeagueType.Junior => "Square_League_Junior",
        eLeagueType.Senior => "Square_League_Senior",
        eLeagueType.Master or eLeagueType.Challenger => "Square_League_Master",
        _ => "Square_League_Beginner",
    };

    /// <summary>Says whose frame it is that the league's players wear, such as "Junior 2 Frame".</summary>
    public static string FrameHint(LeagueTwo? league)
    {
        var frame = GameTextManager.GetText(icon_frame);
        return (eLeagueType?)league?.LeagueType switch
        {
            eLeagueType.Bigenner => GameTextManager.GetText(division1_title) + frame,
            eLeagueType.Junior => Tiered(division2_title),
            eLeagueType.Senior => Tiered(division3_title),
            eLeagueType.Master => Tiered(division5_title),
            eLeagueType.Challenger => Tiered(division7_title),
            _ => frame,
        };

        string Tiered(GameTextTag title) => $"{GameTextManager.GetText(title)}{league!.LeagueTier} {frame}";
    }
}
