using Brimzel.Design;
using Tolvan;
using TolvanGame;

// Boosts, period boosts and period packages, and the one list in which the lobby shows them all.
public partial class PlayerModel
{
    const string UserBuffKey = "UserBuff";

    CustomList<BoostInfo>? boosts;
    CustomList<PeriodBoostInfo>? periodBoosts;
    CustomList<PeriodPackageInfo>? packages;

    public Signal ChangeBoost { get; } = new();
    public Signal ChangeUserBuff { get; } = new();

    public CustomList<BoostInfo> BoostInfos
    {
        get => boosts ??= new(UpdateUserBuffList_Boost);
        set => BoostInfos.SetList(value);
    }

    public CustomList<PeriodBoostInfo> PeriodBoostInfos
    {
        get => periodBoosts ??= new(UpdateUserBuffList_PeriodBoost);
        set => PeriodBoostInfos.SetList(value);
    }

    public CustomList<PeriodPackageInfo> PeriodPackageInfos
    {
        get => packages ??= new(OnPackagesChanged);
        set => PeriodPackageInfos.SetList(value);
    }

    public List<UserBuff> UserBuffList { get; } = [];

    /// <summary>The period that a new boost lasts for; 0 for one that counts its uses.</summary>
    public short GetBoostPeriodId(Boost row) => (eBoostPeriod)row.ConsumeTypePeriod switch
    {
        eBoostPeriod.BattleStarEvent => BattleStarEventInfo?.ScheduleId ?? 0,
        eBoostPeriod.WBZ => GameConstants.WeekendPeriodId,
        eBoostPeriod.Season => SeasonInfo?.Id ?? 0,
        _ => 0,
    };

    public void AddBoost(byte id, int count)
    {
        var row = BoostData.Instance.GetData(id);
        if (BoostInfos.Find(boost => boost.Id == id) is { } held)
        {
            if (count >= 1)
                held.Cnt += count;
            else if (row is not null)
                held.PeriodId = GetBoostPeriodId(row);

            UpdateUserBuffList_Boost();
        }
        else if (row is not null)
        {
            BoostInfos.Add(new BoostInfo { Id = id, Category = row.BoostCategory, Cnt = count, PeriodId = GetBoostPeriodId(row) });
        }

        ChangeBoost.Raise();
    }

    /// <summary>Takes one use from every boost of the category that counts its uses.</summary>
    public void UseBoost(eBoostCategory category)
    {
        foreach (var boost in BoostsOf(category).Where(boost => boost is { PeriodId: 0, Cnt: > 0 }).ToList())
        {
            if (--boost.Cnt < 1)
                BoostInfos.Remove(boost);
        }

        ChangeBoost.Raise();
    }

    /// <summary>Drops the boosts that have ended or are used up.</summary>
    public void UpdateBoostInfo()
    {
        boosts?.RemoveAll(boost => boost.PeriodId == 0 ? boost.Cnt < 1 : HasEnded(boost));
        ChangeBoost.Raise();
    }

    /// <summary>The end of the weekend's boosts is worked out from today, and so always lies ahead.</summary>
    public void DropWeekendBoosts()
    {
        if (!GameConstants.IsWeekend(GameConfig.NowTime))
            boosts?.RemoveAll(boost => BoostData.Instance.GetData(boost.Id)?.ConsumeTypePeriod == (byte)eBoostPeriod.WBZ);
    }

    public float GetBoostAdditionValue(eBoostCategory category) =>
        BoostsOf(category).Sum(boost => BoostData.Instance.GetData(boost.Id) switch
        {
            { BoostCategory: (byte)eBoostCategory.BattleRewordGold } row => row.RateValue,
            { BoostCategory: (byte)eBoostCategory.Energy1 } row => row.AddValue,
            _ => 0,
        });

    public bool IsHaveBoostFromCategory(eBoostCategory category) => BoostsOf(category).Any();

    public void AddPeriodBoost(PeriodBoostInfo info)
    {
        PeriodBoostInfos.Add(info);
        ChangeBoost.Raise();
    }

    public void UpdatePeriodBoostInfo()
    {
        if (periodBoosts is null)
            return;

        periodBoosts.RemoveAll(boost => boost.EndTime <= GameConfig.NowTime);
        ChangeBoost.Raise();
    }

    /// <summary>Grants the goods of a package's first day.</summary>
    public void AddPeriodPackage(int id)
    {
        if (PeriodPackageListData.Instance.GetData(id) is { } package)
            ModelCenter.Inventory.AddGoods(PeriodPackageListData.GoodsOfDay(package), isUpdateUI: true);
    }

    public void RequestPeriodPackageList(Action<bool>? onFinished) =>
        ModelRequest.Ask(new PeriodPackageListReq(), Waiting.Spinner, onFinished, RestartDailyBonusTimer);

    /// <param name="onFinished">Gets null after a failure.</param>
    public void RequestPeriodPackageReward(List<long> periodPackageInfoIdxs, Action<PeriodPackageRewardRes?>? onFinished)
    {
        var request = new PeriodPackageRewardReq { PeriodPackageInfoIdxs = periodPackageInfoIdxs };
        ModelRequest.Send(request, Waiting.Spinner, answer =>
        {
            if (answer.Succeeded)
                RestartDailyBonusTimer();

            onFinished?.Invoke(answer.Succeeded ? answer : null);
        });
    }

    public void UpdateUserBuffList_Boost() => ListBuffs(eUserBuffType.Boost, boosts, boost => boost.Id,
        boost => new UserBuff(eUserBuffType.Boost, boost.Id, -1, boost.Cnt),
        (entry, boost) =>
        {
            if (entry.count < boost.Cnt)
                (entry.count, entry.isNew) = (boost.Cnt, true);
        });

    public void UpdateUserBuffList_PeriodBoost() => ListBuffs(eUserBuffType.PeriodBoost, periodBoosts, boost => boost.BoostType,
        boost => new UserBuff(boost),
        (entry, boost) => entry.CopyFrom(boost));

    /// <summary>A package is listed while it has a daily reward to come.</summary>
    public void UpdateUserBuffList_PeriodPackage() => ListBuffs(
        eUserBuffType.PeriodPackage, packages?.FindAll(package => package.EndDate > package.AbleDate), package => package.Idx,
        package => new UserBuff(eUserBuffType.PeriodPackage, package.Id, package.Idx, -1));

    /// <summary>New entries first, then packages: those that can be claimed, and those that end sooner.</summary>
    public void SortUserBuffList()
    {
        var now = GameConfig.NowTime;
        UserBuffList.SortStably(entry =>
        {
            var isPackage = entry.buffType == eUserBuffType.PeriodPackage;
            var package = isPackage ? packages?.Find(held => held.Idx == entry.idx) : null;
            return (!entry.isNew, !isPackage, package?.AbleDate > now, package?.EndDate);
        });
    }

    public void SaveUserBuffList() => Utils.Save(UserBuffKey, UserBuffList);

    /// <summary>Restores which entries have been seen. A boost that has gained uses since is new again.</summary>
    public void LoadUserBuffList()
    {
        foreach (var saved in StoredObject.ReadList<UserBuff>(UserBuffKey))
        {
            if (FindBuff(saved.buffType, saved.Key) is { } entry)
                entry.isNew = saved.isNew || (entry.buffType == eUserBuffType.Boost && saved.count < entry.count);
        }

        SaveUserBuffList();
        AnnounceBuffs();
    }

    static bool HasEnded(BoostInfo boost) => BoostData.Instance.GetData(boost.Id) is { } row
        && BoostData.Instance.ConvertPeriodToDateTime((eBoostPeriod)row.ConsumeTypePeriod, boost.PeriodId) <= GameConfig.NowTime;

    static void RestartDailyBonusTimer() => LobbyTimers.Instance?.EnableDailyBonusTimer();

    // The list reports while it is still being made, and the guide that would hear of it asks for the list.
    void OnPackagesChanged()
    {
        if (packages != null)
            UpdateUserBuffList_PeriodPackage();
    }

    IEnumerable<BoostInfo> BoostsOf(eBoostCategory category) =>
        boosts?.Where(boost => (eBoostCategory)boost.Category == category) ?? [];

    UserBuff? FindBuff(eUserBuffType kind, long key) => UserBuffList.Find(entry => entry.buffType == kind && entry.Key == key);

    /// <summary>Brings the entries of one kind in line with what the player holds.</summary>
    void ListBuffs<T>(eUserBuffType kind, List<T>? held, Func<T, long> keyOf, Func<T, UserBuff> make,
        Action<UserBuff, T>? update = null)
    {
        held ??= [];
        UserBuffList.RemoveAll(entry => entry.buffType == kind && !held.Exists(item => keyOf(item) == entry.Key));
        foreach (var item in held)
        {
            if (FindBuff(kind, keyOf(item)) is { } entry)
                update?.Invoke(entry, item);
            else
                UserBuffList.Add(make(item));
        }

        SortUserBuffList();
        AnnounceBuffs();
    }

    void AnnounceBuffs()
    {
        ModelCenter.Guide.CheckUserBuff(notify: true);
        ChangeUserBuff.Raise();
    }
}
