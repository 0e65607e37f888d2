/// <summary>The guide to the blessings that heroes take from shrines, at each of their three levels.</summary>
public sealed class BuffDeviceEffectPage : GuidePage
{
    const string SPRITENAME_FRAME = "Condition_Back_Good";
    const int Levels = 3;

    /// <summary>
    /// These are the IDs of the first level; the higher levels follow directly, so 701, 702 and 703
    /// are one blessing.
    /// </summary>
    const int CONDITIONID_ZEALBLESS = 701;
    const int CONDITIONID_SHIELDBLESS = 801;
    const int CONDITIONID_SWIFTBLESS = 901;
    const int CONDITIONID_STAMINABLESS = 1001;
    const int CONDITIONID_SHIGHTBLESS = 1101;
    const int CONDITIONID_CRITICALBLESS = 1201;
    const int CONDITIONID_SENSEBLESS = 2201;

    static readonly int[] Blessings =
    [
        CONDITIONID_ZEALBLESS, CONDITIONID_SHIELDBLESS, CONDITIONID_SWIFTBLESS, CONDITIONID_STAMINABLESS, CONDITIONID_SHIGHTBLESS,
        CONDITIONID_CRITICALBLESS, CONDITIONID_SENSEBLESS,
    ];

    public Toggle[] levelToggles = [];

    /// <param name="level">The toggle that was tapped, from 1.</param>
    public void OnClickLevel(int level) => ChangeGrade(level);

    /// <summary>
    /// Signs start with the icon of level 1, so each ID in the list needs a row in the condition
    /// data. Levels as the maximum makes a further tap on level 3 wrap to level 1.
    /// </summary>
    protected override void SetElements() => elementController.SetElements(Blessings, (element, id) =>
        element.Set(id, Levels, ConditionEffectData.Instance.GetData(id)!.IconName, SPRITENAME_FRAME));

    protected override void UpdateUI()
    {
        var level = _currentElement.CurrentLevel;
        // Level 2 of 801 is looked up as 801 + 2 - 1 = 802. If there is no such row, the page
        // keeps what it showed before.
        if (ConditionEffectData.Instance.GetData(_currentElement.ReferenceId + level - 1) is not { } blessing)
            return;

        // Changes the sign itself, from which GuidePage then copies the icon to the portrait.
        _currentElement.SetSprite(blessing.IconName, SPRITENAME_FRAME);
        Describe(GameTextManager.GetText(blessing.NameKey), ConditionEffectData.Instance.GetDesciption(blessing));
        // The level may also have changed by a tap on the sign, so the toggles are brought in line
        // here, without notifying.
        foreach (var toggle in levelToggles)
            toggle.Set(toggle.Value == level, notify: false);
    }
}
