/*
 * Runs the teaching battle as one long coroutine. Process prepares the scene, plays the lessons in
 * their order and hands the count of finished ones to the window's progress strip. Teach and Card
 * present the cards, and GoNextStep leads the hero through a gate once a lesson is done. The
 * battle answers through OnEventMission and FinalStageFunction, which set flags that stay set.
 * OnCreate must run before all this: it moves the ground effects into the scene, finds the
 * positions and registers the module as IMainTutorial.Current, and OnDestroy undoes the
 * registration and removes the effects.
 */
using Brimzel.Map;
using Brimzel.String.Notification;
using Tolvan;
using static GameTextTag;
using Kind = DungeonComponentBase.eType;
using Mark = Brimzel.Character.CharacterMarking.eMarkType;

namespace Client;

/// <summary>The battle that teaches to play: eight lessons on one road, and a gate behind each of the first seven.</summary>
public sealed partial class MainTutorial : TutorialModule, IMainTutorial
{
    const int CREDITSHOP_SALEITEM = IMainTutorial.SaleItem;
    const float Speed = 3.6f;
    /// <summary>
    /// Offset of the first gate's destination in startPositions. GoNextStep adds the finished step
    /// less one, so a step value of 1 gives position 2, and 2 gives position 3.
    /// </summary>
    const int FirstDestination = 2;

    /// <summary>In the order of <see cref="eTutorialStep"/>.</summary>
    public TutorialStep[] tutorialStep = [];

    public Node fx_Guid_Area_01 = null!;
    public Node fx_Guid_Arrow_01 = null!;
    public Node fx_Guid_Area_01_Disappear = null!;
    public Node fx_Guid_Area_02 = null!;
    public Node fx_Guid_Area_02_Disappear = null!;

    /// <summary>The item that the player practises with.</summary>
    public int _playItemIndex = 403;

    public int monsterDataId = 999;
    public Vector3 monsterPos = new(-38.62f, 0, 17.96f);
    public Vector3 monsterPos_playItem = new(-24.53f, 0, 11.44f);

    /// <summary>Where the other hero waits for the duel.</summary>
    public Vector3 finalStageDestPos;

    public int _chestID = 100006;
    public int _creditShopID = 100008;

    TutorialPositionsManager positionManager = null!;
    /// <summary>
    /// Read from the shop data in OnCreate, and 0 if the sale item has no row there.
    /// </summary>
    int _saleItemPrice;

    /// <summary>What the urns have brought, which later lessons make sure of.</summary>
    int _itemPrice;
    /// <summary>
    /// Null until SetUp has created the duel's opponent, a frame after the scene was cleared.
    /// </summary>
    BattleHero? _enemy;
    /// <summary>
    /// These three flags are switched on by OnEventMission and stay on, so an event that comes
    /// before anybody looks for it is not lost.
    /// </summary>
    bool _isChestOpen;
    bool _isOpenCreditShop;
    bool _isOpenFinalStage;

    /// <summary>Cards, by what they teach.</summary>
    public enum eTutorialStep
    {
        /// <summary>
        /// Card casts these values to an index into tutorialStep, from Joystick at 0 to
        /// FinalStageOpen at 12. A value put in between shifts the cards after it, so the array
        /// must change with it.
        /// </summary>
        Joystick,
        Dash,
        Attack,
        Credit,
        GuardOn,
        GuardPress,
        GuardParring,
        ChestOpen,
        ChestOpenGetItem,
        PlayItem,
        ShopOpen,
        ShopOpenGetItem,
        FinalStageOpen,
    }

    public int brokenObjectCount { get; set; }

    public int successDefenseCount { get; set; }

    public bool _isFinalStageKey { get; private set; }

    /// <summary>
    /// False without a window too, so skipping is possible only while its button can be seen.
    /// </summary>
    public override bool IsSkippable => Window is { skipButton.Node.Active: true };

    static BattleHero Me => HeroManager.Instance.MyHero!;

    static GameSceneUIController Screen => GameSceneUIController.Instance;

    static GameSceneManager Scene => GameSceneManager.Instance;

    static DPad Pad => Screen.dPad;

    /// <summary>
    /// Null when the screen has no such page or one of another type, which is why callers use a
    /// null check on each call.
    /// </summary>
    static MainTutorialWindow? Window => Screen.mainTutorialWindow as MainTutorialWindow;

    static PlayerInfo _playerInfo => ModelCenter.Player.PlayerInfo;

    /// <summary>
    /// OnCreate and OnDestroy both walk this list. An effect left out of it would be neither hidden
    /// at the start nor removed at the end.
    /// </summary>
    Node[] GuideEffects =>
        [fx_Guid_Area_01, fx_Guid_Arrow_01, fx_Guid_Area_01_Disappear, fx_Guid_Area_02, fx_Guid_Area_02_Disappear];

    /// <summary>The lessons, in the order of <see cref="eMainTutorialStep"/>.</summary>
    Func<IEnumerator<Wait>>[] Lessons =>
        [MoveToPosition, AttackKey, MonsterBattle, ChestOpen, UsePlayItem, BuyCreditShopItem, OpenFinalStage, AIBattle];

    public override IEnumerator<Wait> Process(uint id, Action<bool> onFinished)
    {
        // With the record at 0 the loop below plays each lesson, unless something raises the
        // record in the meantime.
        _playerInfo.TutorialStep = 0;
        yield return Wait.For(base.Process(id, onFinished));

        yield return Wait.For(SetUp());
        // SetUp has already replaced the nickname with the default name, so that is the name
        // spoken here and in the closing words.
        yield return Say(isPause: false, [GameTextManager.GetText(t_control_text_2, Me.HeroInfo.Nickname)]);
        // Ends the landing pose that SetUp began, after the greeting has been spoken.
        Me.SetBehaviourState(eBehaviourState.Idle, isClient: true);

        foreach (var (place, lesson) in Lessons.Index())
        {
            // Places count from 0: with a record of 3, places 0 to 2 are passed over and the
            // lesson at place 3 is the first to run.
            if (_playerInfo.TutorialStep > place)
                continue;

            yield return Wait.For(Run(lesson()));
            // A count, not a place: after the lesson at place 0 it is 1. It must be set before
            // UpdateProgress, which draws the strip from it.
            Window?.StepsDone = place + 1;
            Window?.UpdateProgress(isEffect: true);
        }

        yield return Say(
            isPause: true, [GameTextManager.GetText(t_finish_1), GameTextManager.GetText(t_finish_2, Me.HeroInfo.Nickname)]);
        onFinished(true);
    }

    public override void End()
    {
        base.End();
        SingleServer.Instance?.Clear();
        HeroManager.Instance.Stop();
        Scene.ExitToLobby();
    }

    public void ShowUI()
    {
        Screen.heroInfoUI.ShowUI();
        Screen.creditBar.ShowUI();
        Pad.ShowUI();
        Window?.UpdateProgress(isEffect: false);
    }

    /// <summary>
    /// A mission other than these three changes nothing, and a repeated one does no harm.
    /// </summary>
    public void OnEventMission(eMainTutorialStep mission)
    {
        _isChestOpen |= mission == eMainTutorialStep.ChestOpen;
        _isOpenCreditShop |= mission == eMainTutorialStep.BuyCreditShopItem;
        _isOpenFinalStage |= mission == eMainTutorialStep.OpenFinalStage;
    }

    public void FinalStageFunction() => _isFinalStageKey = true;

    // For trying out the blows on buttons of the layout's own.
    public void OnClickTestButton1() => Me.SetBehaviourState(eBehaviourState.Attack1, isClient: true);

    public void OnClickTestButton2() => _monster?.SetBehaviourState(eBehaviourState.Attack1, isClient: true);

    public void OnClickTestButton3() => Me.SetBehaviourState(eBehaviourState.GuardOn, isClient: true);

    public void SetCredit(int credit) => Scene.SetCredit(credit);

    public void AddCredit(int credit) => Scene.AddCredit(credit);

    protected override void OnCreate()
    {
        // They lie on the ground, not on the screen.
        foreach (var effect in GuideEffects)
        {
            effect.Active = false;
            effect.Attach(Scene.Node);
        }

        foreach (var card in tutorialStep)
            card.Node.Active = false;

        positionManager = Scenes.Find("TutorialPositions")!.Get<TutorialPositionsManager>()!;
        // A missing row counts as a price of 0 instead of stopping the tutorial.
        _saleItemPrice = CreditShopDataData.Instance.GetData(CREDITSHOP_SALEITEM)?.Price ?? 0;
        // What all the urns bring together: 4 urns of 50 credits would give 200. An unknown urn
        // credit makes it 0.
        _itemPrice = IMainTutorial.UrnsToBreak * (IMainTutorial.UrnCredit ?? 0);
        IMainTutorial.Current = this;
    }

    protected override void OnDestroy()
    {
        // Clears the registration only if it is still this module's own, so that a successor which
        // has registered meanwhile keeps its place.
        if (IMainTutorial.Current == this)
            IMainTutorial.Current = null;

        // OnCreate attached the effects to the scene's node, so they do not go away with this
        // module's node.
        foreach (var effect in GuideEffects)
            effect.Destroy();
    }

    static void ShowAll(Kind kind, bool isShown)
    {
        foreach (var thing in DungeonComponentManager.Instance.GetZoneObjects(kind))
            thing.Node.Active = isShown;
    }

    static void HidePad()
    {
        Pad.joystick.ResetControl();
        Pad.HideUI();
    }

    static void StandStill()
    {
        Me.StopMove(isNetSyncClear: false);
        Me.UsePlayItemNSpecialSkillCancel();
        Me.SetBehaviourState(eBehaviourState.Idle, isClient: true);
        Me.SetAnimationState(eHeroAnimationState.ImmediatelyNormal);
    }

    static Wait CompleteMission() => Wait.For(Manager.CompleteMissionBubble(TutorialManager.eMissionBubbleType.typeA));

    static MissionBubble ShowMission(GameTextTag title, GameTextTag message, string progress = "") => Manager.ShowMissionBubble(
        TutorialManager.eMissionBubbleType.typeA, GameTextManager.GetText(title), progress, TextsOf([message]))!;

    /// <summary>A costly step a frame.</summary>
    IEnumerator<Wait> SetUp()
    {
        var heroes = HeroManager.Instance;
        heroes.ClearEnemy();
        Me.SpecialSkill?.MaxCount = 0;
        Me.Stat.SpeedNormal = Speed;

        // Breakable objects, chests and shops start out hidden. ShowAll with true brings back one
        // kind at a time.
        foreach (var kind in (ReadOnlySpan<Kind>)[Kind.BreakableObject, Kind.Chest, Kind.CreditShop])
            ShowAll(kind, false);

        yield return Wait.Frame;
        // The yaw is taken from the vector that leads from the duel's place to the hero, so the
        // opponent faces the player. Only X and Z of the place are passed on.
        _enemy = PracticeManager.Instance.CreateEnemyHero(new SyncInfoHero
        {
            PosX = finalStageDestPos.X,
            PosZ = finalStageDestPos.Z,
            AngleY = Maths.YawOf(Me.Node.WorldPosition - finalStageDestPos),
        });
        yield return Wait.Frame;
        ShowUI();
        Me.HeroInfo.Nickname = GameTextManager.GetText(player_defaultName);
        Me.SetBehaviourState(eBehaviourState.Landing, isClient: true);
        FollowHUDUIPool.Instance.EnableMyHeroHUD();
    }

    /// <summary>Shows a card and waits for its answer.</summary>
    /// <param name="target">What it points at; nothing for a card that draws that itself, or that speaks of no button.</param>
    Wait Teach(eTutorialStep lesson, Component? target = null, Action? onClick = null, bool isDimmed = false) =>
        Wait.For(Card(lesson, target).Show(onClick, isEnableBlockTouch: isDimmed));

    TutorialStep Card(eTutorialStep lesson, Component? target = null)
    {
        var card = tutorialStep[(int)lesson];
        // A card that is given a target must carry a PointerCard. A target that is itself a widget
        // is used directly, and any other component stands for the widget on its node. Without a
        // target the card keeps the one it had.
        if (target != null)
            card.Node.Get<PointerCard>()!.Target = target as Widget ?? target.Node.Get<Widget>();

        return card;
    }

    void RaiseCreditTo(int credit)
    {
        // Never lowers the credit: asked for 80, a hero with 50 gets 80 and one with 100 keeps
        // 100.
        if (Scene.Credit < credit)
            SetCredit(credit);
    }

    void GrantPlayItem()
    {
        // A filled first slot is left alone, whatever item it holds, so this may be called again
        // without harm.
        if (Me.PlayItemMgr.IsExistItem(ePlayItemPos.PlayItem1))
            return;

        Me.PlayItemMgr.AddPlayItem(ePlayItemPos.PlayItem1, _playItemIndex);
        // Posted after the item is in its slot, so that whoever listens finds it there.
        NotificationCenter.Instance.PostNotification(DPadControl.FireChangePlayItem, (sbyte)ePlayItemPos.PlayItem1);
    }

    void NaviObjectMark(bool active, Vector3 dest = default)
    {
        // The arrow is moved before it is shown, so it does not flash up at its last place. Hiding
        // it without a destination moves it to the origin.
        fx_Guid_Arrow_01.WorldPosition = dest;
        fx_Guid_Arrow_01.Active = active;
    }

    /// <summary>Opens the gate behind a lesson and leads the hero through it. The next lesson begins when it has shut again.</summary>
    IEnumerator<Wait> GoNextStep(eMainTutorialStep done)
    {
        // Gates count from 0, so the step with value 1 opens gate 0.
        var gate = TutorialObstructGateMananger.Instance.OpenGate((int)done - 1);
        var dest = positionManager.startPositions[FirstDestination + (int)done - 1].WorldPosition;
        fx_Guid_Area_02.WorldPosition = fx_Guid_Area_02_Disappear.WorldPosition = dest;
        // Switched off here because the last gate left it on; otherwise switching it on below
        // would change nothing.
        fx_Guid_Area_02_Disappear.Active = false;
        Me.marking.VisibleMark(Mark.DestinationNaviMark, true, dest);
        NaviObjectMark(true, dest);
        fx_Guid_Area_02.Active = true;
        // The gate's state is the only thing waited for. The hero's position is not checked here,
        // so the gate must shut by itself once he is through.
        yield return Wait.Until(() => gate.State == TutorialObstructGate.eState.Close);

        fx_Guid_Arrow_01.Active = fx_Guid_Area_02.Active = false;
        fx_Guid_Area_02_Disappear.Active = true;
        Me.marking.VisibleMark(Mark.DestinationNaviMark, false);
    }
}
