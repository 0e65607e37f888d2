using Tolvan;
using static Brimzel.Character.CharacterMarking;

namespace Brimzel.Character;

/// <summary>A player's or a bot's hero in battle.</summary>
public sealed partial class Hero : Character
{
    public Node HUDTransform = null!;
    public HeroFOVMesh fovMesh = null!;
    public GuideUI guideUI = null!;
    public GroggyAwakeGage groggyAwakeGage = null!;

    /// <summary>
    /// The root of the model. The template names it itself, since a renderer and an attach point have the same name.
    /// </summary>
    public Node body { get; set; } = null!;

    public HeroInfo HeroInfo { get; private set; } = null!;
    public HeroAnimState animationController { get; private set; } = null!;
    public HeroRenderController RenderController { get; private set; } = null!;
    public FindTarget FindTarget { get; private set; } = null!;

    public UIHp? HpUI { get; set; }
    public Drone? MyDrone { get; private set; }

    /// <summary>Seconds until a bot may use a play item again.</summary>
    public float PlayItemAIUseDelayTime { get; set; }

    public ref HeroStats Stat => ref HeroInfo.HeroStat;
    public SyncInfoHero SyncInfo => HeroInfo.SyncInfo;
    public bool IsMyControlBot => IsAI && ControlHeroIndex == HeroManager.Instance.MyHeroIndex;

    public override short Index => HeroInfo.HeroIndex;
    public override bool IsAI => HeroInfo.IsBot;
    public override float ColliderRadius => _heroColliderInfo.Radius;
    public override CharacterInfo Info => HeroInfo;

    public override float HitPoint
    {
        get => SyncInfo.HitPoint;
        set => SyncInfo.HitPoint = value;
    }

    /// <summary>Which side it is on, as this client's player sees it.</summary>
    eMapObjectTag Side =>
        ModelCenter.Battle.IsObserverUser ? eMapObjectTag.OpponentHero
        : IsMe ? eMapObjectTag.MyHero
        : HeroManager.Instance.IsMyTeam(HeroInfo.Team) ? eMapObjectTag.MyTeamHero
        : eMapObjectTag.OpponentHero;

    /// <summary>Makes a freshly spawned template into the hero of that record.</summary>
    public Hero CreateHero(bool isMe, HeroInfo heroInfo)
    {
        HeroInfo = heroInfo;
        IsMe = isMe;
        TakeWeaponKind();

        RenderController = Node.Get<HeroRenderController>()!;
        animationController.Init(this);
        PlayItemMgr = Node.Ensure<PlayItemManager>();
        PlayItemMgr.SetOwner(this);
        FindTarget = Node.Ensure<FindTarget>();
        FindTarget.SetOwner(this);
        SetFindTargetView(false);
        SetVisibleLayer(false);
        if (IsAI)
            AI = Node.Add<HeroAI>();

        SetColliderInfo();
        SetSize(Body.Bodysize);
        UpdateEquipment();
        EffectPool.Init((eCharacterResourceType)Body.ResourceType);
        SetMyDrone();
        SetSpecialSkill();
        return this;
    }

    /// <summary>Takes back all that the hero has gained since it was made from that record; its buffs stay.</summary>
    public void ResetHeroInfo(Tolvan.HeroInfo record)
    {
        HeroInfo = new HeroInfo(record, HeroInfo.MapVisibilityModification, HeroInfo.MapRebirthDeleyTime) { BuffStat = BuffMgr.Stat };
        HeroInfo.UpdateStat();
    }

    public void SetMyDrone()
    {
        if (DroneData.Instance.GetData(HeroInfo.DroneId) is not { } row)
            return;

        MyDrone = Node.Spawn(Drone.Folder + row.ResourceName).Get<Drone>()!;
        MyDrone.SetDrone(row.Id, this);
    }

    public bool IsDroneHaveAblility(eDroneAbilityFlag flags) => MyDrone?.IsHaveAblility(flags) == true;

    public override bool IsControlMe() => IsMe || IsMyControlBot;

    public bool IsMyTeam(sbyte team) => team == HeroInfo.Team;

    public bool IsMyTeam(Character? character) => character is Hero hero && IsMyTeam(hero.HeroInfo.Team);

    public override Design.Skill? GetSkillData(eAttackNum attackNum) => HeroInfo.GetSkillData(attackNum);

    /// <summary>The battle is heard from where this hero stands.</summary>
    public void OpenEars() => SoundManager.Instance?.AudioListener = Node;

    /// <summary>While it is on, this hero's sight decides what the client shows of the others.</summary>
    public void SetFindTargetView(bool show)
    {
        FindTarget.SetVision(show);
        SetFovMesh(show);
    }

    public void SetFovMesh(bool show)
    {
        fovMesh.Node.Active = show;
        fovMesh.SetVision(show, Stat.Visibility);
    }

    public override void ShaderHitEffect() => RenderController.ShowHitEffect(this);

    public override void SetTint(Color color) => RenderController.SetTint(color);

    public override void ShowSlashArc(bool show, int index) => RenderController.ShowSlashArc(show, index);

    /// <summary>Without a network: a second's stamina and a second's burn.</summary>
    public void SingleServerTimer()
    {
        SyncInfo.Stamina = Vitals.StaminaAfterSecond(SyncInfo.Stamina, Stat, Stance, IsGuarding);
        SingleServer.Instance.Burn(this);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animationController = Node.Down<HeroAnimState>()!;
    }

    protected override void OnStart()
    {
        var side = Side;
        Node.Tag = (int)side;
        marking.VisibleMark(eMarkType.Shadow, true);
        marking.ShowSide(side);
        RenderController.SetSide(side);
        groggyAwakeGage.Set(this);

        if (side == eMapObjectTag.MyHero)
        {
            NotificationCenter.Instance.AddObserver(this, nameof(FireUseGuideCancel), FireUseGuideCancel);
            marking.VisibleMark(eMarkType.Direction, true);
        }
        else if (side == eMapObjectTag.OpponentHero
            && (ModelCenter.Battle.IsObserverUser || !BattleNetManager.Instance.IsSingleServer))
        {
            // The server tells where an opponent is only once it comes near.
            Hide();
        }

        ChangedStance();
        if (BattleNetManager.Instance.IsSingleServer)
            Every(first: 1, each: 1, SingleServerTimer);
    }

    protected override void Frame()
    {
        if (IsDead)
            return;

        var velocity = IsCanMove ? MoveController.Velocity : Vector3.Zero;
        animationController.SetMoveVelocity(Vector3.Dot(velocity, Node.Right), Vector3.Dot(velocity, Node.Forward));
    }

    protected override void LateFrame()
    {
        if (body.Position != Vector3.Zero || !body.Rotation.IsIdentity)
            (body.Position, body.Rotation) = (Vector3.Zero, Quaternion.Identity);

        if (IsAI)
            PlayItemAIUseDelayTime = MathF.Max(PlayItemAIUseDelayTime - Time.Delta, 0);

        base.LateFrame();
    }

    protected override void OnDestroy()
    {
        if (IsMe && NotificationCenter.IsLive())
            NotificationCenter.Instance.RemoveObserver(this, nameof(FireUseGuideCancel));
    }
}
