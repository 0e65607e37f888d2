// The lines of the lobby's helper, each of which points to something that waits.
public partial class GuideModel
{
    const string HelperListKey = "GuideHelperList";

    public Signal OnChangeGuideHelper { get; } = new();

    /// <summary>The line that changed last comes first.</summary>
    public List<GuideHelperInfo> guideHelperList { get; private set; } = StoredObject.ReadList<GuideHelperInfo>(HelperListKey);

    /// <summary>Moves a line to the top. A new number makes it active; the same one changes it only when it is set.</summary>
    public void SetGuideHelper(eGuideHelperType guideType, int referenceValue, bool isSet = false, bool isActive = false)
    {
        var line = FindHelper(guideType);
        if (line?.referenceValue == referenceValue && !isSet)
            return;

        var hasNewNumber = line is not null && line.referenceValue != referenceValue;
        line ??= new GuideHelperInfo { type = guideType };
        line.referenceValue = referenceValue;
        line.isActive = hasNewNumber || !isSet || isActive;
        guideHelperList.Remove(line);
        guideHelperList.Insert(0, line);
        OnChangeGuideHelper.Raise();
    }

    /// <summary>The player has followed this line. That of the daily shop's videos stays while some are left.</summary>
    public void CheckOutGuideHelper(eGuideHelperType guideType)
    {
        if (FindHelper(guideType) is not { } line)
            return;

        if (guideType != eGuideHelperType.ShopDaily_Ad || !ModelCenter.Product.CheckRemainADProductCount(eShopCategory.Daily))
            line.isActive = false;

        SaveGuideHelperList();
        OnChangeGuideHelper.Raise();
    }

    public void LoadGuideHelperList() => guideHelperList = StoredObject.ReadList<GuideHelperInfo>(HelperListKey);

    public void SaveGuideHelperList() => Utils.Save(HelperListKey, guideHelperList);

    GuideHelperInfo? FindHelper(eGuideHelperType type) => guideHelperList.Find(line => line.type == type);

    /// <summary>A line that wakes only when its number changes.</summary>
    void CountInHelper(eGuideHelperType type, int count)
    {
        if (count > 0)
        {
            SetGuideHelper(type, count);
        }
        else
        {
            // So that the next thing wakes it, though it is the only one again.
            FindHelper(type)?.referenceValue = 0;
            CheckOutGuideHelper(type);
        }
    }

    /// <summary>A line that wakes at every check for as long as its reason lasts.</summary>
    void Remind(eGuideHelperType type, bool isDue)
    {
        if (isDue)
            SetGuideHelper(type, 1, isSet: true, isActive: true);
        else
            CheckOutGuideHelper(type);
    }
}
