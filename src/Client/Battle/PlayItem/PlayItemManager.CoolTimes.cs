using Brimzel.PlayItem;
using static ePlayItemType;

namespace Brimzel.Character;

// When each of the hero's items can be used again.
public sealed partial class PlayItemManager
{
    const float TutorialCoolTime = 5;

    /// <summary>When the cool-down of each type ends, on the server clock.</summary>
    readonly Dictionary<ePlayItemType, DateTime> _playItemCoolTimes = new(new ePlayItemTypeComparer());

    static bool SkipsCoolTimes => PracticeManager.Instance is { IsInfinityCoolTime: true };

    public void SettingCoolTime(ePlayItemPos slot)
    {
        if (GetPlayItem(slot) is not { } item)
            return;

        var isTutorial = GameManager.Instance?.GameMode == eGameMode.MainTutorial;
        var seconds = SkipsCoolTimes ? 0 : isTutorial ? TutorialCoolTime : item.MaxCoolTime;
        _playItemCoolTimes[item.Type] = GameConfig.NowTime.AddSeconds(seconds);
    }

    public float GetRemainCoolTime(ePlayItemPos slot) =>
        GetPlayItem(slot) is { } item && _playItemCoolTimes.TryGetValue(item.Type, out var end)
            ? MathF.Max((float)(end - GameConfig.NowTime).TotalSeconds, 0)
            : 0;

    /// <summary>The share of the cool-down that is left.</summary>
    public float GetCoolTimeAmount(ePlayItemPos slot) =>
        GetPlayItem(slot) is { MaxCoolTime: > 0 } item ? GetRemainCoolTime(slot) / item.MaxCoolTime : 0;

    /// <summary>Works the dash's cool-down out anew after the hero's buffs have changed.</summary>
    public void UpdateBuffStat(Character character)
    {
        if (GetPlayItem(Dash) is DashItem dash)
            dash.MaxCoolTime = dash.CoolTimeFor(_owner);
    }

    /// <param name="endTimes">By item type.</param>
    public void ResetPlayItemCoolTime(Dictionary<int, DateTime>? endTimes)
    {
        foreach (var (type, end) in endTimes ?? [])
            MoveCoolTimeEnd((ePlayItemType)type, end);
    }

    public void ResetPlayItemCoolTime(ePlayItemPos slot, float seconds)
    {
        if (GetPlayItem(slot) is { } item)
            MoveCoolTimeEnd(item.Type, GameConfig.NowTime.AddSeconds(seconds));
    }

    /// <summary>Has all that the hero holds ready at once.</summary>
    public void ClearCoolTimes()
    {
        foreach (var slot in _playItemSlots.Keys)
            ResetPlayItemCoolTime(slot, 0);
    }

    void MoveCoolTimeEnd(ePlayItemType type, DateTime end)
    {
        if (_playItemCoolTimes.ContainsKey(type))
            _playItemCoolTimes[type] = end;
    }
}
