using Tolvan;

/// <summary>The server's clock, by which every schedule and countdown runs, and the game's built-in constants.</summary>
public abstract partial class GameConfig : GameConstants
{
    /// <summary>The volume of sounds made by other characters and by map objects.</summary>
    public const float OPPONENTFXVOLUME = 0.7f;

    // The highest pings, in milliseconds, that are shown as fast, normal and slow.
    public const int PingSpeedFastMAX = 100;
    public const int PingSpeedNormalMAX = 350;
    public const int PingSpeedSlowMAX = 500;

    public const string DEFAULT_LEAGUE_ICON = "League_99";
    public const string DEFALT_PLAYERICON_FACEBOOK = "playerIcon_Facebook";

    public const string GAME_EQUIP_ARMOR_PATH = "Prefabs/EquipGame/Armor/";
    public const string GAME_EQUIP_WEAPON_PATH = "Prefabs/EquipGame/Weapon/";
    public const string LOBBY_EQUIP_ARMOR_PATH = "Prefabs/EquipLobby/Armor/";
    public const string LOBBY_EQUIP_WEAPON_PATH = "Prefabs/EquipLobby/Weapon/";
    public const string GAME_EQUIP_ARMOR_TEXTURE_PATH = "Texture/EquipGame/Armor/";
    public const string LOBBY_EQUIP_ARMOR_TEXTURE_PATH = "Texture/EquipLobby/Armor/";
    public const string GAME_SKIN_ARMOR_PATH = "Prefabs/SkinGame/Armor/";
    public const string LOBBY_SKIN_ARMOR_PATH = "Prefabs/SkinLobby/Armor/";

    /// <summary>Where hidden characters are parked; one at this height counts as off the map.</summary>
    public static readonly Vector3 HideCharacterPosition = new(0, 200, 0);

    static (DateTime ServerTime, double RefreshedTime)? clock;
    static ChristmasDateTime? christmas;

    static GameConfig() => Game.OnReset(() =>
    {
        clock = null;
        christmas = null;
        facebookToken = "";
        isShowedBanner = false;
        isShowProductPromotion = true;
    });

    public static string WEBVIEW_BASE_URL => ProjectSettings.PagesAddress + "/Help/BRIMZEL/v0_0_1";

    /// <summary>The social network's access token, which the addresses of profile pictures need.</summary>
    public static string facebookToken { get; set; } = "";

    public static bool isShowedBanner { get; set; }

    public static bool isShowProductPromotion { get; set; } = true;

    /// <summary>Sets the clock to a UTC time that a server has just reported.</summary>
    public static DateTime ServerTime
    {
        set => clock = (value, Time.Real);
    }

    /// <summary>The server's time now. It runs on while the game is paused, and the device's clock cannot move it.</summary>
    public static DateTime NowTime => Clock.ServerTime.AddMilliseconds(Math.Round((Time.Real - Clock.RefreshedTime) * 1000));

    public static bool IsWBZDate => IsWeekend(NowTime);

    public static DateTime WBZRemainTimeFromStart => WeekendStart(NowTime);

    public static DateTime WBZRemainTimeFromEnd => WeekendEnd(NowTime);

    public static ChristmasDateTime ChristmasDate
    {
        get => christmas ??= new ChristmasDateTime();
        set => christmas = value;
    }

    /// <summary>Until a server has spoken, the clock runs from the device's time at its first use.</summary>
    static (DateTime ServerTime, double RefreshedTime) Clock => clock ??= (DateTime.UtcNow, Time.Real);

    /// <summary>The time last reported, without what has passed since.</summary>
    public static DateTime GetServerTime() => Clock.ServerTime;

    /// <summary>The days on which the lobby is decorated, both ends included.</summary>
    public sealed class ChristmasDateTime
    {
        public DateTime start = new(NowTime.Year, 12, 1);
        public DateTime end = new(NowTime.Year, 12, 31);

        public bool IsToday => start <= NowTime && NowTime <= end;
    }
}
