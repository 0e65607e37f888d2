using Brimzel.Design;
using Tolvan;
using TolvanGame;

// Quests, mail, what the player collects, the videos watched and the opening missions.
public partial class PlayerModel
{
    public Signal ChangeAdInfos { get; } = new();

    /// <summary>One model for each line of the quest table; empty until the server has sent the progress.</summary>
    public List<QuestModel> QuestList { get; } = [];

    /// <summary>Newest first.</summary>
    public List<MailInfo> MailInfos { get; } = [];

    public DroneListRes? DroneList { get; set; }
    public PIconListRes? IconList { get; set; }
    public List<short> EmoticonIds { get; private set; } = [];
    public List<ADInfo> AdInfos { get; private set; } = [];
    public List<MissionModeInfo> MissionModeInfos { get; set; } = [];
    public List<MissionModeFinishGroupInfo> MissionModeFinishGroups { get; set; } = [];

    /// <summary>A mission just completed, which its window has not shown yet.</summary>
    public MissionModeInfo? missionModeInfos_temp { get; set; }

    public MissionMode? currentMissionMode { get; set; }

    public void SetQuestList(List<QuestInfo>? questInfos)
    {
        QuestList.Clear();
        foreach (var steps in QuestData.Instance.GetValidData().GroupBy(step => (step.Category, step.ConditionValue1)))
        {
            var line = new QuestModel((eQuestCategory)steps.Key.Category, steps.Key.ConditionValue1);
            line.stepList.AddRange(steps);
            QuestList.Add(line);
        }

        foreach (var progress in questInfos ?? [])
            FindQuest((eQuestCategory)progress.Category, progress.CondV1)?.questInfo = progress;
    }

    public QuestModel? FindQuest(eQuestCategory category, int condV1) =>
        QuestList.Find(line => line.Category == category && line.CondV1 == condV1);

    /// <summary>Raises every line of a category, and lights the marker when one has reached its goal.</summary>
    public void AddQuestProgress(eQuestCategory category, long amount)
    {
        foreach (var line in QuestList.Where(line => line.Category == category))
        {
            line.DoValue += amount;
            if (line.GetProgressPercent() >= 1)
                ModelCenter.Guide.CheckQuest(notify: true);
        }
    }

    public void UpdateFirstRealBuyProduct() => AddQuestProgress(eQuestCategory.FirstBuyProduct, 1);

    public void SetMailList(IEnumerable<MailInfo> mailInfos)
    {
        // The mails may be a view of the held list.
        MailInfo[] mails = [.. mailInfos];
        MailInfos.Clear();
        MailInfos.AddRange(mails);
        ModelCenter.Guide.CheckMailList(notify: true);
    }

    /// <summary>Whether a mail still brings these goods.</summary>
    public bool HasInMail(eGoodsType type, int id) =>
        MailInfos.Exists(mail => mail.Goods.Any(goods => goods.Type == type && goods.Id == id));

    public bool HasDrone(int id) => DroneList?.Drones?.Exists(drone => drone.Id == id) == true;

    public void AddDrone(int id)
    {
        if (DroneList is null || HasDrone(id))
            return;

        (DroneList.Drones ??= []).Add(new DroneInfo { Id = id });
        ModelCenter.Guide.AddData(eGuideType.Drone, id);
        ModelCenter.Guide.CheckDrone(notify: true);
    }

    public void AddEmoticon(short id)
    {
        if (EmoticonIds.Contains(id))
            return;

        EmoticonIds.Add(id);
        ChangeEmoticon.Raise();
    }

    public void AddPlayerIcon(int id)
    {
        if (IconList is not null && IconList.PIcons?.Exists(icon => icon.Id == id) != true)
            (IconList.PIcons ??= []).Add(new PIconInfo { Id = id, GetDate = GameConfig.NowTime });
    }

    public void AddPlayerIconFrame(int id)
    {
        if (IconList is not null && IconList.PIconFrames?.Exists(frame => frame.Id == id) != true)
            (IconList.PIconFrames ??= []).Add(new PIconFrameInfo { Id = id, GetDate = GameConfig.NowTime });
    }

    public ADInfo? GetADInfo(eAdType type) => AdInfos.Find(views => (eAdType)views.AdType == type);

    /// <summary>The videos of that kind watched in the running period.</summary>
    public byte GetAdCount(eAdType type) =>
        GetADInfo(type) is { } views && views.LimitDate >= GameConfig.NowTime ? views.Cnt : default;

    public void SetAdInfo(ADInfo info)
    {
        if (GetADInfo((eAdType)info.AdType) is { } views)
            (views.Cnt, views.LimitDate) = (info.Cnt, info.LimitDate);
        else
            AdInfos.Add(info);

        ChangeAdInfos.Raise();
    }
}
