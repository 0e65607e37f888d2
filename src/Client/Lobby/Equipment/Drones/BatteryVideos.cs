using Tolvan;
using TolvanGame;
using static GameTextManager;

namespace Client;

/// <summary>The videos that charge the drone, a few each day.</summary>
static class BatteryVideos
{
    public static int Most => FactorREFData.Instance.data.AdDroneMaxViewCount;

    public static int Left => Math.Max(0, Most - Player.GetAdCount(eAdType.DroneBattery));

    static PlayerModel Player => ModelCenter.Player;

    /// <summary>Shows a video and takes its battery, or says when there will be more.</summary>
    public static void WatchForBattery(this Component screen, Action onEarned)
    {
        if (Left == 0)
        {
            var again = Player.GetADInfo(eAdType.DroneBattery)?.LimitDate ?? GameConfig.NowTime;
            Popups.Inform(GetText(GameTextTag.error_ad_finish, Utils.RemainTime(again).ToStringBrimzel()));
            return;
        }

        VideoADManager.Instance.Show(VideoADManager.ePlacement.Drone, () =>
            screen.Send(new AdRewardGetReq { AdType = (byte)eAdType.DroneBattery }, answer =>
            {
                Popups.Outcome(GetText(GameTextTag.drone_ad_battery, answer.RewardCnt), isGood: true);
                onEarned();
            }));
    }
}
