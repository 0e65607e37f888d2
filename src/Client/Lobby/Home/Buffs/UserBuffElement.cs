/*
 * SetData fills the row for one buff: it clears the row, then hands over to ShowBoost, ShowPackage
 * or ShowPeriodBoost by the buff's type. These look up the entry that the player model holds and
 * the data that describes it, and write labels and countdowns through the helpers at the end. If
 * either is missing, the row stays without text. A countdown that runs out and an answered
 * collection both ask the popup to update.
 */
using Tolvan;
using static GameTextManager;

/// <summary>One buff in the list: what it gives and how long it lasts, or the button that collects its delivery.</summary>
public sealed class UserBuffElement : Component
{
    static readonly Color BoostTheme = Color.FromBytes(0, 174, 255);
    static readonly Color PackageTheme = Color.FromBytes(0, 255, 156);

    public Sprite frame = null!;
    public Sprite thumbnail = null!;
    public Sprite thumbnailEffect = null!;
    public Node newMark = null!;
    public Label buffName = null!;
    public Sprite subtitleBackground1 = null!;
    public Sprite subtitleBackground2 = null!;
    public Label subtitle1 = null!;
    public Label description1 = null!;
    public Label subtitle2 = null!;
    public Label description2 = null!;
    public RemainingTime remainTime = null!;
    public RemainingTime endTime = null!;
    public Node getRewardButton = null!;
    public Node getRewardEffect = null!;

    UserBuffPopup userBuffPopup = null!;
    /// <summary>
    /// Set by SetData before anything else, since IsPackage, the lookups and the collect button
    /// read it.
    /// </summary>
    UserBuff _userBuff = null!;

    static PlayerModel Player => ModelCenter.Player;

    bool IsPackage => _userBuff.buffType == eUserBuffType.PeriodPackage;

    public void SetData(UserBuffPopup popup, UserBuff buff)
    {
        (userBuffPopup, _userBuff) = (popup, buff);
        newMark.Active = buff.isNew;
        frame.SpriteName = IsPackage ? "UserBuff_BG_02" : "UserBuff_BG_01";
        // Only the hue changes; each sprite keeps its own transparency.
        foreach (var tinted in (Sprite[])[subtitleBackground1, subtitleBackground2, thumbnailEffect])
            tinted.Color = (IsPackage ? PackageTheme : BoostTheme) with { A = tinted.Alpha };

        // The methods below fill only some of these, or return early, so what an earlier buff left
        // must be gone before they run.
        buffName.Text = subtitle1.Text = description1.Text = subtitle2.Text = description2.Text = "";
        remainTime.Node.Active = endTime.Node.Active = getRewardButton.Active = false;
        switch (buff.buffType)
        {
            case eUserBuffType.Boost:
                ShowBoost();
                break;
            case eUserBuffType.PeriodPackage:
                ShowPackage();
                break;
            case eUserBuffType.PeriodBoost:
                ShowPeriodBoost();
                break;
        }
    }

    public void OnClickGetReward()
    {
        getRewardEffect.Restart();
        // The request takes a list of packages; this row sends just its own.
        Player.RequestPeriodPackageReward([_userBuff.idx], OnCollected);
    }

    protected override void OnShow() => getRewardEffect.Active = false;

    void OnCollected(TolvanGame.PeriodPackageRewardRes? answer)
    {
        // A missing answer counts as a failure and brings no notice, but the popup is still
        // updated below.
        if (answer?.Result == Result.OK)
            DialogManager.Instance.ShowResultNotice(GetText(GameTextTag.receive_complete), isBlockTouch: false);

        // The player may have closed the popup before the answer came.
        if (userBuffPopup.IsShown)
            userBuffPopup.UpdateUI();
    }

    void ShowBoost()
    {
        if (Player.BoostInfos.FirstOrDefault(boost => boost.Id == _userBuff.id) is not { } owned
            || BoostData.Instance.GetData(owned.Id) is not { } row)
        {
            return;
        }

        // Only this category passes its rate to the text, as a percentage: 0.5 becomes 50. For the
        // others the array is empty.
        object[] rate = (eBoostCategory)row.BoostCategory == eBoostCategory.BattleStarEvent_XCoin ? [row.RateValue * 100] : [];
        Describe(row.ResourceName, GetText(row.NameKey), GetText(row.ExplanationKey, rate));
        var end = BoostData.Instance.ConvertPeriodToDateTime((eBoostPeriod)row.ConsumeTypePeriod, owned.PeriodId);
        // A boost that does not count uses shows its time on the second line. One that does shows
        // the uses left there, and its end, if it has one, in the separate endTime label.
        if (row.ConsumeTypeCount != (int)eConsumeTypeCount.CheckCount)
        {
            ShowTime(GameTextTag.boost_popup_subtitle2, end);
            return;
        }

        ShowUses(owned.Cnt);
        // Without a period endTime stays hidden, as SetData left it.
        if (row.ConsumeTypePeriod != (int)eBoostPeriod.None)
            CountDown(endTime, end, Utils.ToStringBrimzel);
    }

    void ShowPackage()
    {
        // The idx finds the package the player holds, the id the row that describes it.
        if (Player.PeriodPackageInfos.FirstOrDefault(package => package.Idx == _userBuff.idx) is not { } owned
            || PeriodPackageListData.Instance.GetData(_userBuff.id) is not { } row)
        {
            return;
        }

        Describe(row.ResourceName, GetText(row.NameKey), GetText(row.ExplanationKey, row.Goods1Quantity));
        CountDown(endTime, owned.EndDate, Utils.ToStringBrimzel);
        // Two times can run at once: endTime for the package as a whole, and remainTime for the
        // next delivery. From the very moment of AbleDate on, the button takes the place of the
        // second.
        if (owned.AbleDate > GameConfig.NowTime)
            ShowTime(GameTextTag.nextProvide_text, owned.AbleDate);
        else
            (subtitle2.Text, getRewardButton.Active) = (GetText(GameTextTag.available_text), true);
    }

    // Every answer adds its entries to those held, so the last one of a kind is the present one.
    void ShowPeriodBoost()
    {
        // A type that PeriodBoostLook does not know gives null and leaves the row without text.
        if (Player.PeriodBoostInfos.FindLast(boost => boost.BoostType == _userBuff.BoostType) is not { } running
            || PeriodBoostLook.Of((ePeriodBoostType)running.BoostType) is not { } look)
        {
            return;
        }

        Describe(look.Sprite, GetText(look.Name), GetText(look.Description));
        if (!look.IsCounted)
        {
            ShowTime(GameTextTag.boost_popup_subtitle2, running.EndTime);
            return;
        }

        // With a limit of 5 and 2 already used, 3 are shown as left.
        ShowUses(running.LimitAmount - running.GetAmount);
        CountDown(endTime, running.EndTime, Utils.ToStringBrimzel);
    }

    void Describe(string sprite, string name, string effect)
    {
        (thumbnail.SpriteName, buffName.Text, description1.Text) = (sprite, name, effect);
        subtitle1.Text = GetText(IsPackage ? GameTextTag.userBuff_content : GameTextTag.boost_popup_subtitle1);
    }

    void ShowUses(int left)
    {
        subtitle2.Text = GetText(GameTextTag.boost_popup_subtitle3);
        description2.Text = GetText(GameTextTag.boost_duration_countable, left);
    }

    /// <summary>
    /// Shares the second line with ShowUses, so a buff calls just one of the two.
    /// </summary>
    void ShowTime(GameTextTag caption, DateTime end)
    {
        subtitle2.Text = GetText(caption);
        CountDown(remainTime, end, Utils.TimeLeft);
    }

    /// <summary>
    /// Both time labels start hidden, so a label becomes visible only through this method.
    /// </summary>
    void CountDown(RemainingTime label, DateTime end, Func<TimeSpan, string> text)
    {
        label.Node.Active = true;

        // A second later, since a buff that the models still list would otherwise be drawn again and again.
        label.Show(() => end, () => userBuffPopup.After(1, userBuffPopup.UpdateUI), text);
    }
}
