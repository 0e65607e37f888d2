/*
 * Pairs each reward slot with the ability value of the same index, shows an icon and a name for
 * those that Gains knows, and hides the whole grid after ShowTime.
 */
using Tolvan;

/// <summary>Tells over the own hero what a kill has made stronger.</summary>
public sealed class UIHeroHpKillRewardAbility : Component
{
    const float ShowTime = 2;

    static readonly Dictionary<eAbilityType, (string Icon, GameTextTag Name)> Gains = new()
    {
        [eAbilityType.PlayerKill_GearLv] = ("KillRewardAbility01", GameTextTag.gear_level),
        [eAbilityType.PlayerKill_MaxHpHp] = ("KillRewardAbility02", GameTextTag.armor_info_hitPoint),
        [eAbilityType.PlayerKill_Critical] = ("KillRewardAbility03", GameTextTag.common_critical),
    };

    public Grid uiRoot = null!;
    public Sprite[] rewardIcons = [];
    public Label[] rewardNames = [];

    public void Open(IReadOnlyList<AbilityPlayerKillCurValue> values)
    {
        uiRoot.Node.Active = true;
        for (var i = 0; i < rewardIcons.Length; i++)
        {
            rewardIcons[i].Node.Active = false;
            // An ability without an entry in Gains leaves its own slot hidden; the next value
            // still goes to the next slot, and Reposition runs once the set of shown icons is
            // settled.
            if (i >= values.Count || !Gains.TryGetValue(values[i].AbilityType, out var gain))
                continue;

            rewardIcons[i].SpriteName = gain.Icon;
            rewardNames[i].SetText(gain.Name);
            rewardIcons[i].Node.Active = true;
        }

        uiRoot.Reposition();
        // Drops the close still pending from an earlier call, which would cut this showing short.
        Cancel();
        After(ShowTime, Close);
    }

    public void Close() => uiRoot.Node.Active = false;
}
