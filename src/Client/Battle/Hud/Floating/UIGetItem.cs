/*
 * Queues pickups by kind and shows them one after another above a target. Play adds to the queue
 * and starts the StartAnimation coroutine, which draws the first entry, waits for the length of
 * its clip, removes it and goes on until the queue is empty, then calls Clear. The entry on show
 * stays at index 0 while its clip runs, and Play relies on this to tell it from those that wait.
 */
using Tolvan;

/// <summary>Announces quest items and event coins over the own hero, one kind after another.</summary>
public sealed class UIGetItem : FollowTargetHUD
{
    const float Height = 200;
    const float SoundVolume = 0.3f;

    /// <summary>Pickups closer together than this count as one.</summary>
    static readonly TimeSpan MergeTime = TimeSpan.FromSeconds(0.1);

    public string questItemAnim = "GetQuestItem";
    public Sprite _sprite = null!;
    public Label _label = null!;
    public ClipPlayer _animation = null!;
    public Node _fx_UI_QuestItem_Get = null!;

    /// <summary>The first is the one on show.</summary>
    readonly List<GetItem> _getItemQueue = [];
    DateTime _lastGetTime;
    Node? _target;

    /// <summary>What the running season quest has the player collect, if anything.</summary>
    public static eGetItemType? SeasonQuestItem => (eSeasonQuestCategory?)ModelCenter.SeasonQuest.QuestData?.Category switch
    {
        eSeasonQuestCategory.FindMonsterPiece => eGetItemType.MonsterPiece,
        eSeasonQuestCategory.FindBreakObjectFrog => eGetItemType.Frog,
        _ => null,
    };

    public static string QuestIconOf(eGetItemType type) => type == eGetItemType.Frog ? "Icon_Frog" : "Icon_Screw";

    public void Play(Node target, eGetItemType type, int count)
    {
        // True when the entry on show is of this kind and the last call to Play, of whatever kind,
        // was less than 0.1 s ago.
        var joinsShown = _getItemQueue is [var shown, ..] && shown.type == type && GameConfig.NowTime - _lastGetTime < MergeTime;
        // Unless the pickup joins it, the entry on show is skipped, as its label is already drawn.
        // With one frog on show, another 0.05 s later makes it x2, but one 0.5 s later waits as a
        // new entry.
        if (_getItemQueue.Skip(joinsShown ? 0 : 1).FirstOrDefault(item => item.type == type) is { } same)
            same.count += count;
        else
            _getItemQueue.Add(new GetItem { type = type, count = count });

        (_target, _lastGetTime) = (target, GameConfig.NowTime);
        // The running coroutine reaches waiting entries by itself. A joined pickup goes on to
        // start StartAnimation again, which draws the first entry with its new count.
        if (IsPlaying && !joinsShown)
            return;

        IsPlaying = Node.Active = true;
        Run(StartAnimation(), nameof(StartAnimation));
    }

    protected override void OnCreate() => (positionType, height) = (ePositionType.WolrdPosition, Height);

    static string? EventCoinIcon()
    {
        var events = EventContentsChangeData.Instance;
        var running = events.GetCurrentDataByType(eEventContentChangeType.EventPage)
            ?? events.GetCurrentDataByType(eEventContentChangeType.GachaBoardEvent)
            ?? events.GetCurrentDataByType(eEventContentChangeType.MarbleEventDate);
        return running == null ? null : EventCoinData.Instance.GetData(running.ReferenceValue2)?.IconResourceKey;
    }

    IEnumerator<Wait> StartAnimation()
    {
        while (_getItemQueue is [var item, ..])
        {
            TargetObj = _target;
            SetPosition();

            var isCoin = item.type == eGetItemType.EventCoin;
            // When no event icon is found, the sprite keeps the name it had.
            _sprite.SpriteName = isCoin ? EventCoinIcon() ?? _sprite.SpriteName : QuestIconOf(item.type);
            _label.Text = isCoin || item.count > 1 ? $"x{item.count}" : "";
            _animation.Play(questItemAnim);
            _fx_UI_QuestItem_Get.Restart();
            UiSound.Play(eSound.item_get, SoundVolume);

            yield return Wait.Seconds(_animation.Length(questItemAnim));
            _getItemQueue.RemoveAt(0);
        }

        Clear();
    }

    sealed class GetItem
    {
        public eGetItemType type;
        public int count;
    }
}
