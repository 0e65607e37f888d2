/*
 * Lends bars, texts, marks and balloons to characters as the battle calls for them, and finds them
 * places once a frame. OnCreate fills the lists and pools, so it must run before the calls that
 * take from them; balloons need LoadEmoticonPool as well. A bar belongs to whoever its TargetObj
 * names, and without one it is free for FindBar to lend again, while marks and balloons end by
 * their own timers. LateFrame tells one CrowdSpacing first of heroes and panels, then of the bars,
 * then of the short-lived pieces, and each step builds on the one before.
 */
using Brimzel.Character;
using Brimzel.String.Notification;

/// <summary>Owns all that is drawn over the characters: health bars, floating texts, hit marks, balloons and pickups.</summary>
public sealed class FollowHUDUIPool : SingletonBehaviour<FollowHUDUIPool>
{
    /// <summary>
    /// Bars made in advance, not a limit: FindBar adds more when none is free.
    /// </summary>
    const int HeroBars = 11;
    const int MonsterBars = 10;
    const int Texts = 10;
    const int MarksOfAKind = 2;

    public UIMyHp myHeroHp = null!;
    public UIEnemyHp enemyHpTemplate = null!;
    public UIMonsterHp monsterHpTemplate = null!;
    public UITargetText textTemplate = null!;
    public CriticalEffect[] markTemplates = [];
    public UIGetItem uiGetItem = null!;

    readonly List<UIEnemyHp> _enemyHps = [];
    readonly List<UIMonsterHp> _monsterHps = [];
    readonly Dictionary<eTextEffectType, TemplateObjectPool<CriticalEffect>> markPools = [];
    /// <summary>
    /// By the id of the emoticon set, so heroes with the same set share a pool.
    /// </summary>
    readonly Dictionary<int, TemplateObjectPool<EmoticonAnimHUD>> _emoticonPoolDic = [];
    readonly CrowdSpacing spacing = new();
    TemplateObjectPool<UITargetText> _textEffectPool = null!;

    /// <summary>After all that it owns has been placed.</summary>
    public override int StepOrder => 11;

    static HeroManager Heroes => HeroManager.Instance;

    public void EnableMyHeroHUD()
    {
        if (Heroes.MyHero is not { } hero)
            return;

        // Drops the old target and shift first, so the bar starts afresh even when it is attached
        // again in a new round.
        myHeroHp.Clear();
        Attach(myHeroHp, hero);
    }

    public void DisableMyHeroHUD() => myHeroHp.Clear();

    public void EnableHUD(BattleHero hero) => Attach(FindEnemyHpHUD(hero.Node), hero);

    /// <summary>
    /// Only passes the change on. Unlike HitMonsterHUD it binds no bar to its target; for heroes,
    /// Attach does that.
    /// </summary>
    public void HitHeroHUD(BattleHero hero, float hp, float preHP) =>
        (hero.IsMe ? myHeroHp : FindEnemyHpHUD(hero.Node)).ChangeHpEffect(hp, preHP);

    /// <summary>
    /// Monsters get their bar here, with the hit, and keep the same one for later hits until it is
    /// cleared.
    /// </summary>
    public void HitMonsterHUD(Character monster, float hp, float preHP)
    {
        var bar = FindBar(_monsterHps, monsterHpTemplate, monster.Node);
        bar.Node.Active = true;
        bar.SetTarget(monster);
        bar.ChangeHpEffect(hp, preHP);
    }

    /// <returns>Whether the text shows now: not over one who is dead or unseen, and not yet when it is delayed.</returns>
    public bool TextEffect(Character? character, eTextEffectType type, string text, bool isLeft, float delay = 0)
    {
        if (character is not { IsAlive: true, IsDead: false })
            return false;

        if (delay > 0)
        {
            // When the time is up the text goes through this method again with no delay, so a
            // character who has died or gone out of sight meanwhile gets none.
            ShowLater(character, type, text, isLeft, delay);
            return false;
        }

        // Without a current camera the answer is null, which differs from false and so counts as
        // unseen.
        if (HeroCameraController.Current?.IsHideTargetToCameraOwner(character) != false)
            return false;

        TextEffect(character.Node, type, text, isLeft);
        return true;
    }

    public void TextEffect(Node? target, eTextEffectType type, string text, bool isLeft)
    {
        if (target == null)
            return;

        // These three kinds are told by their mark alone. Others get a floating text, and a mark
        // besides if there is a template for their kind.
        if (type is not (eTextEffectType.HeavyHitDamage or eTextEffectType.Parried or eTextEffectType.GuardGreak))
            _textEffectPool.Get().SetTarget(target, type, text, isLeft);

        CriticalEffect(target, type);
    }

    public void CriticalEffect(Node? target, eTextEffectType type)
    {
        if (target != null && markPools.TryGetValue(type, out var marks))
            marks.Get().SetTarget(target);
    }

    /// <summary>
    /// Can be called repeatedly: sets that have a pool are skipped. An id without data gets no
    /// pool, and ShowEmoticon then does nothing for it.
    /// </summary>
    public void LoadEmoticonPool(IEnumerable<Tolvan.HeroInfo> heroes)
    {
        foreach (var id in heroes.Select(hero => hero.SelEmoticonId))
        {
            if (_emoticonPoolDic.ContainsKey(id) || EmoticonData.Instance.GetData(id) == null)
                continue;

            if (GameResourcePool.Instance.Get(ePrefabResourceType.Emoticon, "EmoticonHUD") is { } template)
                _emoticonPoolDic[id] = new TemplateObjectPool<EmoticonAnimHUD>(template, Node, 1);
        }
    }

    /// <summary>
    /// A balloon already over the hero is played anew, so that he never has two; else one comes
    /// from the pool of his set.
    /// </summary>
    public void ShowEmoticon(BattleHero hero, eEmoticonType type) => (BalloonOver(hero) ?? BalloonsOf(hero)?.Get())?.Set(hero, type);

    public bool IsShowingEmoticon(BattleHero hero) => BalloonOver(hero) != null;

    public void GetItem(eGetItemType type, int count)
    {
        if (Heroes.MyHero is { IsDead: false } hero)
            uiGetItem.Play(hero.Node, type, count);
    }

    public void ClearHUD()
    {
        myHeroHp.Clear();
        _enemyHps.ForEach(bar => bar.Clear());
        _monsterHps.ForEach(bar => bar.Clear());
    }

    protected override void OnCreate()
    {
        // Practice makes no hero bars in advance; FindBar still creates one if it is asked.
        var heroBars = GameManager.Instance is { GameMode: eGameMode.Practice } ? 0 : HeroBars;
        for (var i = 0; i < MonsterBars; i++)
            _monsterHps.Add(monsterHpTemplate.Node.CopyAtOrigin<UIMonsterHp>(Node));
        for (var i = 0; i < heroBars; i++)
            _enemyHps.Add(enemyHpTemplate.Node.CopyAtOrigin<UIEnemyHp>(Node));

        // In a crowd the own bar lies over the others.
        myHeroHp.Node.Index = Node.Children.Count - 1;

        foreach (var mark in markTemplates)
            markPools[mark.kind] = new TemplateObjectPool<CriticalEffect>(mark.Node, Node, MarksOfAKind);
        _textEffectPool = new TemplateObjectPool<UITargetText>(textTemplate.Node, Node, Texts);
    }

    protected override void OnStart()
    {
        // Both messages may arrive for the same heroes, since FindBar returns the bar that a hero
        // already has.
        NotificationCenter.Instance.AddObserver(this, GameMessage.BattleStart, AttachBars);
        NotificationCenter.Instance.AddObserver(this, GameMessage.RoundStart, AttachBars);
    }

    protected override void LateFrame()
    {
        // Heroes and panels must be known before SpreadPlates, which decides by them what a bar
        // leaves out and whether it fades.
        spacing.ForgetView();
        FindHeroes();
        FindPanels();
        spacing.Add(myHeroHp);
        foreach (var bar in _enemyHps)
            spacing.Add(bar);
        foreach (var bar in _monsterHps)
            spacing.Add(bar);
        spacing.SpreadPlates();

        // Over and beside whoever was struck is where the own hero may stand.
        spacing.KeepFree(Heroes.MyHero?.Node);
        // Whatever is placed first takes its room from the rest: marks stay nearest to the blow,
        // texts give way to them, and balloons come last. Whole pools can be passed, as Place
        // skips inactive pieces.
        foreach (var marks in markPools.Values)
        {
            foreach (var mark in marks.Pool)
                spacing.Place(mark);
        }

        foreach (var text in _textEffectPool.Pool)
            spacing.Place(text);
        foreach (var balloons in _emoticonPoolDic.Values)
        {
            foreach (var balloon in balloons.Pool)
                spacing.Place(balloon);
        }
    }

    void FindHeroes()
    {
        if (Camera.Main is not { } camera)
            return;

        Add(Heroes.MyHero);
        foreach (var hero in Heroes.OtherHeros.Values)
            Add(hero);

        void Add(BattleHero? hero)
        {
            // Who is dead or hidden has no body to keep clear of, so the bars of others do not
            // betray him by giving way. The own hero is left out likewise, and KeepFree then finds
            // nothing to keep free.
            if (hero is { IsDead: false, Layer: not eLayer.HiddenObject, Node.Shown: true })
                spacing.AddHero(hero.Node, myHeroHp.OnScreen(camera, hero.Node.WorldPosition));
        }
    }

    /// <summary>The panels, windows and buttons of the screen, which lie over all that follows the characters.</summary>
    void FindPanels()
    {
        foreach (ref readonly var drawn in Ui.Arrange())
        {
            // Sprites at half opacity or less do not count, so a panel that fades out gives its
            // room back before it is gone.
            if (drawn is { Alpha: > 0.5f, Widget: Sprite { Width: > 0 } sprite } && IsOfAPanel(sprite.SpriteName))
                spacing.AddPanel(sprite.Bounds);
        }
    }

    /// <summary>
    /// Panels are known by the names of their sprites; one that is not listed here is ignored, and
    /// bars stay visible where it lies.
    /// </summary>
    static bool IsOfAPanel(string sprite) => sprite is "Hud_Panel" or "Panel_Background" or "HUD_Button" or "HUD_Button_Main"
        or "ItemSlot_Battle" or "Map_Btn_Plus" or "Map_Btn_Minus" or "Key_Cap";

    static void Attach(UIEnemyHp bar, BattleHero hero)
    {
        bar.Node.Active = true;
        bar.SetTarget(hero);
        hero.HpUI = bar;
    }

    /// <summary>The others' health is for observers, and for a hero whose drone reads it.</summary>
    void AttachBars()
    {
        EnableMyHeroHUD();
        // The own bar is attached by now, whatever follows. Without an own hero the drone's answer
        // is null, and only an observer gets past this line.
        if (!ModelCenter.Battle.IsObserverUser && Heroes.MyHero?.IsDroneHaveAblility(eDroneAbilityFlag.ViewHpInfo) != true)
            return;

        foreach (var hero in Heroes.OtherHeros.Values)
            EnableHUD(hero);
    }

    // Apart, so that a text that shows at once makes no closure.
    void ShowLater(Character character, eTextEffectType type, string text, bool isLeft, float delay) =>
        After(delay, () => TextEffect(character, type, text, isLeft));

    UIEnemyHp FindEnemyHpHUD(Node target) => FindBar(_enemyHps, enemyHpTemplate, target);

    /// <summary>The bar that the target has, else a free one, else a new one.</summary>
    T FindBar<T>(List<T> bars, T template, Node target) where T : UIHp
    {
        T? free = null;
        // A free bar is only remembered, because the target's own may come later: with a free bar
        // first and the target's second, the second is returned. Stopping at the first would give
        // one target two bars.
        foreach (var bar in bars)
        {
            if (bar.TargetObj == target)
                return bar;

            if (bar.TargetObj == null)
                free ??= bar;
        }

        if (free == null)
            bars.Add(free = template.Node.CopyAtOrigin<T>(Node));

        // Nothing is reserved yet: until the caller sets a target, the next search can return the
        // same bar.
        return free;
    }

    TemplateObjectPool<EmoticonAnimHUD>? BalloonsOf(BattleHero hero) => _emoticonPoolDic.GetValueOrDefault(hero.HeroInfo.EmoticonId);

    /// <summary>
    /// Free balloons have no TargetHero, and their null index equals no hero's.
    /// </summary>
    EmoticonAnimHUD? BalloonOver(BattleHero hero) => BalloonsOf(hero)?.Pool.Find(balloon => balloon.TargetHero?.Index == hero.Index);
}
