/*
 * Drives the touch-blocking veil, the speech and mission bubbles, and the spawning of monsters for
 * tutorial scripts. The ShowSpeechBubble without a strength queues behind _isSpeaking, then hands
 * over to the one with it, which raises the veil, waits for the bubble and lowers the veil. The
 * veil is shared, so each SetBlockTouch call replaces the one before, along with its delayed
 * switch-off. Mission bubbles raise no veil; their end routines wait for an animation, then hide
 * the bubble.
 */
using Tolvan;
using static GameTextManager;
using Monster = Brimzel.Character.Monster;

// What scripts borrow: the veil, the two bubbles, and monsters.
public sealed partial class TutorialManager
{
    const float UnveilSeconds = 0.25f;

    static readonly GameTextTag[] RevivalLines = [GameTextTag.t_revive_1, GameTextTag.t_revive_2, GameTextTag.t_revive_3];

    /// <summary>Takes every touch that does not land on the tutorial's own layers.</summary>
    public FadeTween blockTouch = null!;

    public SpeechBubbleTypeA speechBubbleTypeA = null!;
    public MissionBubbleTypeA missionBubbleTypeA = null!;

    /// <summary>
    /// Set only by the queued ShowSpeechBubble, so lines said directly with a strength neither wait
    /// nor hold others up.
    /// </summary>
    bool _isSpeaking;

    public enum eSpeechBubbleType
    {
        typeA,
        typeB,
        typeC,
    }

    public enum eMissionBubbleType
    {
        typeA,
        typeB,
    }

    public bool IsBlocking => blockTouch.Node.Shown;

    /// <summary>Says the lines one by one, after whatever is being said already.</summary>
    public IEnumerator<Wait> ShowSpeechBubble(eSpeechBubbleType type, string speaker, bool isPause, List<string>? message)
    {
        yield return Wait.Until(() => !_isSpeaking);
        _isSpeaking = true;
        try
        {
            yield return Wait.For(ShowSpeechBubble(type, speaker, isPause, VeilAlpha, message));
        }
        finally
        {
            // Runs also when the iterator is disposed halfway; a flag left set would keep later
            // queued lines waiting forever.
            _isSpeaking = false;
        }
    }

    /// <summary>Says the lines at once, over a veil of that strength.</summary>
    public IEnumerator<Wait> ShowSpeechBubble(
        eSpeechBubbleType type, string speaker, bool isPause, float alpha, List<string>? message)
    {
        tutorialCamera.Node.Active = tutorialNPCCamera.Node.Active = true;
        SetBlockTouch(true, alpha);
        if (type == eSpeechBubbleType.typeA)
            yield return Wait.For(speechBubbleTypeA.Speak(speaker, isPause, message));

        SetBlockTouch(false, VeilAlpha);
    }

    /// <returns>The bubble, for a type that has one.</returns>
    public MissionBubble? ShowMissionBubble(eMissionBubbleType type, string title, string progressCount, List<string> message)
    {
        tutorialNPCCamera.Node.Active = true;
        if (type != eMissionBubbleType.typeA)
            return null;

        missionBubbleTypeA.SetMessage(title, progressCount, message);
        missionBubbleTypeA.Node.Active = true;
        return missionBubbleTypeA;
    }

    public IEnumerator<Wait> CompleteMissionBubble(eMissionBubbleType type) => EndMission(type, missionBubbleTypeA.Complete());

    public IEnumerator<Wait> FailedMissionBubble(eMissionBubbleType type) => EndMission(type, missionBubbleTypeA.Failed());

    public void HideMissionBubble(eMissionBubbleType type)
    {
        if (type == eMissionBubbleType.typeA)
            missionBubbleTypeA.Node.Active = false;
    }

    /// <summary>
    /// The strength counts only when raising; lowering plays the same tween backwards and ignores
    /// it.
    /// </summary>
    public void SetBlockTouch(bool isActive, float alpha)
    {
        // Drops a switch-off still pending from an earlier lowering. Lowered at 0 s and raised
        // again at 0.1 s, the veil would otherwise vanish at 0.25 s.
        Cancel(DisableBlockTouch);
        if (isActive)
        {
            blockTouch.To = alpha;
            blockTouch.ToStart();
            blockTouch.Node.Restart();
            blockTouch.PlayForward();
        }
        else if (blockTouch.Node.Active)
        {
            blockTouch.PlayBackward();
            // The node stays active while the fade plays back. Real time is used because a script
            // may have set the game's pace to 0.
            After(UnveilSeconds, DisableBlockTouch, realTime: true);
        }
    }

    public void DisableBlockTouch() => blockTouch.Node.Active = false;

    /// <summary>A monster that looks at the player's hero and acts at once.</summary>
    public Monster? CreateMonster(int npdId, Vector3 position)
    {
        // Gives null without a data row for the id or without the player's hero, whom the monster
        // must face.
        if (CharacterData.Instance.GetData(npdId) is not { } row || HeroManager.Instance.MyHero is not { } hero)
            return null;

        var sync = PracticeManager.Facing<SyncInfoMonster>(hero, position);
        sync.HitPoint = row.HitPoint;
        var record = new MonsterInfo { Index = monsterIdex, Id = npdId, SyncInfo = sync };
        var monster = HeroManager.Instance.CreateMonster(record, isNewCreate: true);
        monster?.ControlHeroIndex = myHeroIndex;
        monster?.StartAI();
        return monster;
    }

    public void ReviveHero()
    {
        if (CurrentTutorial != null && tutorialType == eTutorialType.MainTutorial)
            Run(Revive(), nameof(Revive));
    }

    IEnumerator<Wait> Revive()
    {
        // Waits before touching the veil, since raising it would restart the fade under a line
        // still being said.
        yield return Wait.Until(() => !_isSpeaking);
        SetBlockTouch(true, VeilAlpha);
        var line = GetText(RevivalLines[Rand.Range(0, RevivalLines.Length)]);
        yield return Wait.For(ShowSpeechBubble(eSpeechBubbleType.typeA, GetText(GameTextTag.t_drone_name), isPause: true, [line]));
        yield return Wait.Seconds(1);
        SetBlockTouch(false, VeilAlpha);
    }

    /// <summary>
    /// For typeB the animation is not waited for and nothing is hidden.
    /// </summary>
    IEnumerator<Wait> EndMission(eMissionBubbleType type, IEnumerator<Wait> animation)
    {
        if (type == eMissionBubbleType.typeA)
            yield return Wait.For(animation);

        HideMissionBubble(type);
    }
}
