using Brimzel.PlayItem;
using Brimzel.String.Notification;
using Tolvan;
using static ePlayItemType;

namespace Brimzel.Character;

/// <summary>A hero's dash and its two play items. A use does not spend an item: it starts the cool-down of the item's type.</summary>
public sealed partial class PlayItemManager : Component
{
    public const int PLAY_ITEM_DATA_DASH_ID = 1;

    /// <summary>The items of a free-for-all, in the order in which they are listed.</summary>
    public static readonly IReadOnlyList<ePlayItemType> FreeForAllKinds =
        [Cure, Obstacle, Snare, Cloudkill, Heal, Mark, Blink, Confuse, ePlayItemType.Blackhole, Silence];

    readonly Dictionary<ePlayItemPos, PlayItemBase> _playItemSlots = new(new ePlayItemPosComparer());

    Hero _owner = null!;

    /// <summary>Null for an id without a row, or a row of a type that is no item.</summary>
    public static PlayItemBase? CreatePlayItemBase(int id)
    {
        if (PlayItemData.Instance.GetData(id) is not { } row || KindOf((ePlayItemType)row.ItemType) is not { } item)
        {
            Log.Once($"There is no play item {id}.");
            return null;
        }

        item.playItemData = row;
        item.MaxCoolTime = row.CoolTime;
        return item;
    }

    public void SetOwner(Hero hero)
    {
        _owner = hero;
        Init();
    }

    /// <summary>Leaves it the dash alone, with nothing cooling down.</summary>
    public void Init()
    {
        _playItemSlots.Clear();
        AddPlayItem(ePlayItemPos.Dash, PLAY_ITEM_DATA_DASH_ID);

        // A duel or a team battle of friends sells the team's items, too: they have a cool-down from their first use on.
        var isTeamBattle = ModelCenter.Battle.BattleModeVariation == eBattleVariation.TeamMode;
        foreach (var type in Enum.GetValues<ePlayItemType>())
        {
            if (type == Dash || type.IsPrivateUseTeam() == isTeamBattle || _playItemCoolTimes.ContainsKey(type))
                _playItemCoolTimes[type] = GameConfig.NowTime;
        }
    }

    public void Clear()
    {
        Init();
        if (!_owner.IsMe)
            return;

        NotificationCenter.Instance.PostNotification(DPadControl.FireChangePlayItem, (sbyte)ePlayItemPos.PlayItem1);
        NotificationCenter.Instance.PostNotification(DPadControl.FireChangePlayItem, (sbyte)ePlayItemPos.PlayItem2);
    }

    /// <summary>An id that names no item leaves the slot as it is.</summary>
    public void AddPlayItem(ePlayItemPos slot, int id)
    {
        if (CreatePlayItemBase(id) is not { } item)
            return;

        ChangePlayItem(slot, item);
        if (item is DashItem dash)
            dash.MaxCoolTime = dash.CoolTimeFor(_owner);
    }

    public void ChangePlayItem(ePlayItemPos slot, PlayItemBase item) => _playItemSlots[slot] = item;

    /// <summary>The dash cannot be taken away.</summary>
    public void RemovePlayItem(ePlayItemPos slot)
    {
        if (slot != ePlayItemPos.Dash && _playItemSlots.Remove(slot, out var item))
            item.End();
    }

    public PlayItemBase? GetPlayItem(ePlayItemPos slot) => _playItemSlots.GetValueOrDefault(slot);

    public PlayItemBase? GetPlayItem(ePlayItemType type) => GetPlayItem(GetPlayItemPos(type));

    public ePlayItemPos GetPlayItemPos(ePlayItemType type)
    {
        foreach (var (slot, item) in _playItemSlots)
        {
            if (item.Type == type)
                return slot;
        }

        return ePlayItemPos.None;
    }

    public bool IsExistItem(ePlayItemPos slot) => _playItemSlots.ContainsKey(slot);

    public bool IsUseGuideLine(ePlayItemPos slot) => GetPlayItem(slot) is { IsUseGuide: true };

    public bool EndPlayItem(ePlayItemPos slot)
    {
        GetPlayItem(slot)?.End();
        return IsExistItem(slot);
    }

    public bool EndPlayItem(ePlayItemType type) => EndPlayItem(GetPlayItemPos(type));

    /// <summary>Another hero's use is taken on trust, and with it what its slot holds; the own hero's item must be ready.</summary>
    public void Fire(SyncInfoPlayItem playItemInfo)
    {
        var slot = (ePlayItemPos)playItemInfo.PlayItemSlot;
        if (!_owner.IsMe)
            AddPlayItem(slot, playItemInfo.PlayItemIndex);
        else if (!IsCanUse(slot))
            return;

        SettingCoolTime(slot);
        GetPlayItem(slot)?.Fire(_owner, playItemInfo);
    }

    public bool IsCanUse(ePlayItemPos slot) => IsCanUsePlayItem(GetPlayItem(slot)) && GetRemainCoolTime(slot) == 0;

    /// <summary>Whether the hero's state allows that item, cool-down aside.</summary>
    public bool IsCanUsePlayItem(PlayItemBase? item)
    {
        if (item is null || _owner.IsDead || _owner.IsGroggy)
            return false;

        return _owner.Has(eAbnormal.NoPlayItem) ? item.IsCure : item.Type != Blink || !_owner.Has(eAbnormal.Snare);
    }

    /// <summary>Whether a bot has reason to use the item of that slot now.</summary>
    public bool IsValidUseAI(ePlayItemPos slot, Character? target)
    {
        if (!_owner.IsCanAction || !IsCanUse(slot) || GetPlayItem(slot) is not { } item)
            return false;

        var range = item.playItemData.GuideUiRangeRadius;
        var isInRange = target is { IsLive: true }
            && Vector3.DistanceSquared(target.Node.WorldPosition, Node.WorldPosition) < range * range;

        return item.Type switch
        {
            Cure => _owner.BuffMgr.Buffs.Exists(static buff => buff.ConditionData.Side == (int)eConditionSide.EvilSide),
            Obstacle or Snare or Cloudkill or Confuse or Silence => isInRange && target is Hero,
            Heal => _owner.HitPoint < _owner.Stat.HitPointMax,
            Mark => true,
            ePlayItemType.Blackhole => isInRange,
            _ => false,
        };
    }

    /// <summary>Takes over a slot of a bot that another client has driven until now.</summary>
    public void ResetAIPlayItem(ePlayItemPos slot, int id, DateTime endTime)
    {
        if (id < 1)
        {
            RemovePlayItem(slot);
            return;
        }

        if (!IsExistItem(slot))
            AddPlayItem(slot, id);

        if (GetPlayItem(slot) is { } item)
            _playItemCoolTimes[item.Type] = endTime;
    }

    static PlayItemBase? KindOf(ePlayItemType type) => type switch
    {
        Dash => new DashItem(),
        Cure => new CureItem(),
        Obstacle => new ObstacleItem(),
        Snare => new SnareItem(),
        Cloudkill => new CloudkillItem(),
        Heal => new HealItem(),
        Mark => new MarkItem(),
        Blink => new BlinkItem(),
        Confuse => new ConfusePlayItem(),
        ePlayItemType.Blackhole => new BlackholeItem(),
        Silence => new SilenceItem(),
        TeamConfuse => new TeamConfuseItem(),
        TeamRangeSlow => new TeamRangeSlowItem(),
        TeamRangeSilence => new TeamRangeSilenceItem(),
        TeamRangeCure => new TeamRangeCureItem(),
        TeamRangeSpeedAttackUp => new TeamRangeSpeedAttackUpItem(),
        TeamRangeDefenseUp => new TeamRangeDefenseUpItem(),
        TeamRangeHeal => new TeamRangeHealItem(),
        TeamTeamObstacle => new TeamTeamObstacleItem(),
        TeamBlink => new TeamBlinkItem(),
        _ => null,
    };
}
