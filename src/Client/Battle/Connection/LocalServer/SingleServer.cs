/*
 * Answers battle requests inside the process. Send picks an arm by the request's type and hands it
 * to Rules or to a handler of this partial class, while circle and rectangle requests are first
 * reduced by Plain and go through Send again. Answers travel the other way through Process, which
 * refuses types that IsDeliverable does not list and passes the others to a client made on first
 * use. LoadingEndQ opens a battle through Begin, BattleLeaveQ closes it through Leave, and Frame
 * drives Rules with the elapsed time in between.
 */
using Tolvan;
using TolvanBattle;
using Character = Brimzel.Character.Character;

/// <summary>
/// The battle server of practice, tutorial and missions. It answers inside <see cref="Send"/>, through the handlers that a
/// message from the network would reach.
/// </summary>
public sealed partial class SingleServer : SingletonBehaviour<SingleServer>
{
    /// <summary>
    /// Made by the first Process call that passes IsDeliverable and then kept; neither Init nor
    /// Clear drops it.
    /// </summary>
    TolvanBattle.Client? _tcpClient;

    /// <summary>
    /// BattleRules receives this server while Rules is still null, so its constructor must not
    /// reach back through Rules. The design tables are read here, once, and must be loaded before
    /// the server is created.
    /// </summary>
    public SingleServer() => Rules = new BattleRules(DesignDataManager.Tables, this);

    public BattleRules Rules { get; }

    /// <summary>
    /// Read afresh on each use, so Begin sees the mode of the battle that is starting.
    /// </summary>
    static eGameMode Mode => GameManager.Instance.GameMode;

    /// <returns>False for a request that only the network's server knows, and for the hit of an unknown projectile.</returns>
    public bool Send(Protocol protocol) => protocol switch
    {
        MatchEnterQ or HeroSyncQ or CreditGetQ or SupplyStartGetQ or SupplyCancelGetQ => true,
        LoadingEndQ => Begin(),
        BattleLeaveQ => Leave(),
        ForceMoveQ move =>
            Echo(new ForceMoveA { CharacterIndex = move.CharacterIndex, PosX = move.PosX, PosZ = move.PosZ, AngleY = move.AngleY }),
        EmoticonQ emoticon => Echo(new EmoticonA { DoHeroIndex = emoticon.DoHeroIndex, Emoticon = emoticon.Emoticon }),

        HeroBStateQ state => Answer(state, Rules.Attacks.Enter),
        AttackDamageQ attack => Answer(attack, Rules.Attacks.Settle),
        AttackDamageCircleQ circle => Send(AttackRules.Plain(circle)),
        AttackDamageRectQ rect => Send(AttackRules.Plain(rect)),
        ProjectileHitQ hit => Rules.Projectiles.Settle(hit),

        SpecialSkillUseQ use => Answer(use, Rules.Skills.Use),
        SpecialSkillFireQ fire => Answer(fire, Rules.Skills.Fire),
        SpecialSkillTargetQ aim => Answer(aim, Rules.Skills.Aim),
        SpecialSkillBuffQ buffs => Answer(buffs, Rules.Conditions.Grant),
        SpecialSkillBuffCircleQ circle => Send(ConditionRules.Plain(circle)),
        SpecialSkillBuffRectQ rect => Send(ConditionRules.Plain(rect)),

        PlayItemUseQ item => Answer(item, Rules.Items.Use),
        ObstacleHitQ hit => Answer(hit, Rules.Obstacles.Hit),
        ObstacleTrappedQ trapped => Answer(trapped, Rules.Obstacles.Spring),

        ObstructGateHitQ hit => Answer(hit, HitGate),
        ChestItemListQ chest => Answer(chest, ListChest),
        ChestItemTakeQ chest => Answer(chest, TakeFromChest),
        CreditShopItemListQ shop => Answer(shop, ListShop),
        CreditShopBuyQ purchase => Answer(purchase, Sell),
        OrbTakeQ orb => Answer(orb, TakeOrb),
        OrbDeviceTakeQ device => Answer(device, TakeFromOrbDevice),
        RelicGetQ relic => Answer(relic, TakeRelic),
        BreakableObjectTakeQ smashed => Answer(smashed, Smash),
        FinalStagePassBuyQ pass => Answer(pass, SellPass),
        FinalStageStateQ gate => Echo(new FinalStageStateA { GateIndex = gate.GateIndex, Open = gate.Open }),
        WarpMoveQ warp => Answer(warp, Warp),
        SummonAreaQ summons => Answer(summons, Summon),
        _ => false,
    };

    /// <summary>Has the message applied to the scene before it returns.</summary>
    public bool Process(Protocol protocol) => IsDeliverable(protocol) && (_tcpClient ??= new TolvanBattle.Client()).Process(protocol);

    /// <summary>
    /// Empties what the previous battle left behind: remembered hits, chests and orb devices. Begin
    /// calls it before the first answer goes out. Timed work is not touched here; Leave and Clear
    /// stop that.
    /// </summary>
    public void Init()
    {
        Rules.ForgetHits();
        _chests.Clear();
        orbDevices.Clear();
    }

    /// <summary>
    /// Unlike Leave, this sends no answer. The chest and orb device collections stay filled until
    /// Init runs again.
    /// </summary>
    public void Clear()
    {
        Rules.Timeline.StopAll();
        Node.Active = false;
    }

    /// <summary>One second of burning, if the character burns.</summary>
    public void Burn(Character character) => Rules.Health.Burn(SceneFighter.Of(character)!);

    /// <summary>
    /// An index for which Find has no fighter is passed over silently.
    /// </summary>
    public void SendBuffHp(short index, float changeHp, eHpChangeType type, short useCharacterIndex)
    {
        if (Find(index) is { } target)
            Rules.Health.SendBuffHp(target, changeHp, type, useCharacterIndex);
    }

    /// <summary>
    /// A null list does nothing, and characters without a fighter are dropped by OfType. The
    /// sequence is lazy: the list is read while Rules.Health walks it, so it must not change during
    /// that walk.
    /// </summary>
    public void SendBuffHp(List<Character>? list, float changeHp, eHpChangeType type, short useCharacterIndex)
    {
        if (list is not null)
            Rules.Health.SendBuffHp(list.Select(SceneFighter.Of).OfType<IFighter>(), changeHp, type, useCharacterIndex);
    }

    /// <summary>
    /// An unknown hero index ends the call before anything is changed or announced.
    /// </summary>
    public void SendGearLvChange(short heroIndex, short gearLv)
    {
        if (HeroManager.Instance.FindHero(heroIndex) is not { } hero)
            return;

        // The statistics that go with the message must be those of the new level.
        hero.HeroInfo.ChangeGearLevel(gearLv, isChangeGear: false);
        Rules.Goods.SendGearLvChange(SceneFighter.Of(hero)!, gearLv);
    }

    /// <summary>Announces a death where the character stands, as the player's kill.</summary>
    public void SendCharacterDead(Character target, eHpChangeType changeType) => Process(new DeadCharacter
    {
        DeadCharacterIndex = target.Index,
        KillCharacterIndex = HeroManager.Instance.MyHeroIndex,
        HpChangeType = changeType,
        PosX = target.Node.WorldPosition.X,
        PosZ = target.Node.WorldPosition.Z,
        AngleY = target.Node.Yaw,
    });

    /// <summary>A kill earns nothing where there is nothing to win.</summary>
    public void SendKillReward(short attackerId, short targetId) { }

    /// <summary>Nobody drops credits in a battle without a network.</summary>
    public void SendCreditDrop(short targetId) { }

    protected override void Frame() => Rules.Step(Time.Delta);

    /// <summary>
    /// Turns a handler without a result into an arm of Send. True means that a handler was found
    /// for the request, not that the request had an effect.
    /// </summary>
    static bool Answer<TRequest>(TRequest request, Action<TRequest> answer)
    {
        answer(request);
        return true;
    }

    /// <summary>
    /// The result of Process is dropped, so the request counts as handled even if IsDeliverable
    /// refuses the answer.
    /// </summary>
    bool Echo(Protocol answer)
    {
        Process(answer);
        return true;
    }

    /// <summary>
    /// The order matters: old state is emptied, loading is closed, the zone is sent, and then the
    /// battle starts. As Process applies a message before it returns, the steps after it already
    /// work on the updated scene.
    /// </summary>
    bool Begin()
    {
        Init();
        Process(new LoadingEndA
        {
            HeroIndex = HeroManager.Instance.MyHeroIndex,
            GameState = eLoadingGameState.Common,
            ObserveHeroIndex = BattleRules.Nobody,
        });
        SendZoneChange();
        Process(new BattleStart { ServerTime = GameConfig.NowTime });

        if (Mode == eGameMode.Practice)
            PracticeManager.Instance.StartGame();

        // The main tutorial gets none of these passives, nor does a player without a fighter.
        // Practice gets all four; any other mode gets charging, automatic healing and time orbs,
        // but no hiding.
        if (Mode != eGameMode.MainTutorial && SceneFighter.Of(HeroManager.Instance.MyHero) is { } hero)
        {
            Rules.Passives.StartCharging(hero);
            Rules.Passives.StartAutoHeal(hero);
            if (Mode == eGameMode.Practice)
                Rules.Passives.StartHiding(hero);

            Rules.Passives.StartTimeOrbs(hero);
        }

        return true;
    }

    /// <summary>
    /// The timeline stops before the answer, so that no scheduled step acts on a battle that the
    /// client has just been told to leave.
    /// </summary>
    bool Leave()
    {
        Rules.Timeline.StopAll();
        return Echo(new BattleLeaveA { Result = Result.OK });
    }

    /// <summary>
    /// The list of messages that Process lets through. A new kind of answer must be added here, or
    /// Process returns false without reaching the client, and a sender that ignores the result,
    /// such as Echo, will not notice.
    /// </summary>
    static bool IsDeliverable(Protocol message) => message
        is BattleMatch or LoadingEndA or BattleStart or BattleLeaveA or BattleEnd or BattleReward or ZoneChange or AiControlCapture
        or ForceMoveA or WarpMoveA or EmoticonA or WantedInfo or LimitZoneChange or LimitZoneDamage
        or AttackDamageA or ProjectileHitA or BuffHp or CharacterBuffAdd or DamageStackBuff or AreaBuffAdd
        or FeverItemGet or FeverHitReference or FeverCommon or DeadCharacter or KillReward or Rebirth
        or SpecialSkillUseA or SpecialSkillFireA or SpecialSkillTargetA or SpecialSkillBuffA
        or ObstacleAdd or ObstacleHitA or ObstacleTrappedA or ObstructGateHitA or BreakableObjectTakeA or SummonAreaA
        or ChestItemListA or ChestItemTakeA or OrbTakeA or OrbDeviceTakeA or RelicGetA or PlayItemTakeA or GearLvChange
        or CreditDrop or CreditGetA or CreditShopItemListA or CreditShopBuyA or FinalStagePassBuyA or FinalStageStateA
        or SupplyAlarm or SupplyActive or SupplyStartGetA or SupplyCancelGetA or SupplyGet;
}
