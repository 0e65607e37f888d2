using Tolvan;

// The player's level and experience, and what screens have shown of them.
public sealed partial class PlayerModel
{
    short? prevLevel;
    int? prevExpe;

    public Signal ChangeNeedPlayerLvUpRewards { get; } = new();

    /// <summary>Tells whether screens should show the new level now.</summary>
    public Signal<bool> ChangeLv { get; } = new();

    /// <summary>Tells whether screens should show the new experience now.</summary>
    public Signal<bool> ChangeExpe { get; } = new();

    public short Level => PlayerInfo.Lv;
    public int Expe => PlayerInfo.Expe;
    public short LevelRewarded => PlayerInfo.LvRewarded;
    public byte SeasonLevel => SeasonInfo?.Lv ?? 0;

    /// <summary>Where the animation of a gain starts.</summary>
    public short PrevLevel => prevLevel ??= Level;

    /// <inheritdoc cref="PrevLevel"/>
    public int PrevExpe => prevExpe ??= Expe;

    public bool IsIncExpe => (PrevExpe, PrevLevel) != (Expe, Level);

    public void SetLevel(short level, bool isUpdateUI)
    {
        if (level != Level)
        {
            PlayerInfo.Lv = level;
            ChangeLv.Raise(isUpdateUI);
        }

        ModelCenter.Guide.CheckUserLevelGetReward(notify: true);
    }

    public void SetExpe(int exp, bool isUpdateUI)
    {
        if (exp == Expe)
            return;

        PlayerInfo.Expe = exp;
        ChangeExpe.Raise(isUpdateUI);
    }

    /// <summary>Takes the level and experience that an answer states.</summary>
    public void ChangeLevelExp(short level, int exp, bool isUpdateUI)
    {
        if (level != Level)
            ChangeNeedPlayerLvUpRewards.Raise();

        SetLevel(level, isUpdateUI);
        SetExpe(exp, isUpdateUI);
    }

    public void AddLevelExp(int exp, bool isUpdateUI)
    {
        if (!UserLevelData.Instance.IsLoaded())
            return;

        var before = Level;
        var (level, rest) = PlayerLevels.Climb(UserLevelData.Instance, Level, Expe + exp);
        SetExpe(rest, isUpdateUI);
        SetLevel(level, isUpdateUI);
        if (level != before)
            ChangeNeedPlayerLvUpRewards.Raise();
    }

    public void SetRecievedLeveRewarded(short level) => Write(out PlayerInfo.LvRewarded, level, ChangeNeedPlayerLvUpRewards);

    public void SavePrevLevelExp() => (prevLevel, prevExpe) = (Level, Expe);
}
