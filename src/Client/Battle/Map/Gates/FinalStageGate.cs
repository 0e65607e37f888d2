/*
 * Handles the pass and the door of the final stage's gate as heroes touch it. Enter, Stay and Exit
 * react to the player's hero: with a pass they ask the server to open or shut the gate, and
 * without one Stay offers the purchase while credits suffice. Use sends the purchase, and its
 * result comes back as the FinalStatePassUpdate notification. The door itself moves only in
 * OpenGate, not when a request is sent.
 */
using Brimzel.String.Notification;

namespace Brimzel.Map;

/// <summary>A gate to the final stage. It sells the pass, and has the server open it for those who hold one.</summary>
public sealed class FinalStageGate : FunctionObject
{
    const float DeniedFlow = 2;

    public Node openEffectParent = null!;
    public Node door = null!;
    public Node _block = null!;
    public Node _blockEffect = null!;
    public Node _passMarkEffect = null!;
    public Label _textMesh = null!;
    public Renderer _renderer = null!;

    public Color _idleColor;
    public Color _passColor;
    public Color _deniedColor;

    /// <summary>
    /// Set when the pass is offered, so that its arrival can ask for the gate to open without the
    /// hero having to enter again.
    /// </summary>
    bool isPassBuyWait;

    /// <summary>
    /// Read from the door's node, so there is no second flag to keep in step with it.
    /// </summary>
    public bool IsOpen => !door.Active;

    public override string ButtonSprite => "Btn_FinalStage";

    public override string ButtonText => $"-{Factors.FinalStagePassCost}";

    public override (MapObjDescription.eOpendFlags Kind, GameTextTag Text) Hint =>
        (MapObjDescription.eOpendFlags.BuyFinalStagePass, GameTextTag.beginer_passBuy_desc);

    protected override eFunctionState Offered => eFunctionState.BuyFinalStagePass;

    protected override eFunctionState InUse => Offered;

    protected override bool IsAffordable => Scene.Credit >= Factors.FinalStagePassCost;

    static bool HasPass => Scene.IsPassFinalStage;

    Animator Anim => field ??= Node.Ensure<Animator>();

    public override eType GetObjType() => eType.FinalStageGate;

    public override void Use(BattleHero hero)
    {
        // Only a request: no credits are taken here, and HasPass changes elsewhere.
        Net.SendFinalStagePassBuyQ();
        Scene.ClearFunction();
    }

    public void OpenGate(bool isOpen)
    {
        // A repeated state is dropped, so the animation, effect and sound do not start again.
        if (isOpen == IsOpen)
            return;

        door.Active = !isOpen;
        // The opposite trigger is withdrawn first, so that one still pending cannot play after
        // this one.
        Anim.Unfire(isOpen ? "Close" : "Open");
        Anim.Fire(isOpen ? "Open" : "Close");
        if (!isOpen)
            return;

        PlayEffect(eGame_MapObjectEffect.Fx_FinalStageOpen, openEffectParent);
        PlaySound(eSound.Object4, GameConfig.OPPONENTFXVOLUME);
    }

    /// <summary>Shuts it for good.</summary>
    public void NoEntry()
    {
        // The node must carry a Collider. With it off, contacts can no longer lead to an offer or
        // a request.
        Node.Get<Collider>()!.Enabled = false;
        OpenGate(false);
    }

    public void FinalStatePassUpdate()
    {
        if (!HasPass)
            return;

        // The player's hero may be missing when the notice arrives; the wait is ended below either
        // way.
        if (isPassBuyWait && MyHero is { } hero)
            Net.SendFinalStageStateQ(hero.Index, Index, isOpen: true);

        isPassBuyWait = false;
        ShowPassHint(false);
        CanPassEffect();
    }

    public override void Enter(Collider mine, Collider other)
    {
        // Bots come first, because the check below returns for anyone but the player's hero.
        ReportBot(other, isOpen: true);
        if (other.AsMyHero() is not { IsOnFeet: true } hero)
            return;

        if (HasPass)
        {
            Net.SendFinalStageStateQ(hero.Index, Index, isOpen: true);
            CanPassEffect();
        }
        else
        {
            // At a cost of 100, a hero with 60 credits gets the hint; one with 100 does not, as
            // Stay will make the offer.
            ShowPassHint(!IsAffordable);
            DeniedEffect();
        }

        IMainTutorial.Current?.FinalStageFunction();
    }

    public override void Stay(Collider mine, Collider other)
    {
        if (other.AsMyHero() is not { } hero)
            return;

        if (hero.IsOnFeet && !HasPass && IsAffordable)
        {
            Offer();
            return;
        }

        if (Scene.FunctionState != Offered)
            return;

        // Three things lead here: the hero is off its feet, holds the pass, or lacks credits. Only
        // the last ends the wait, so a pass just bought can still open the gate in
        // FinalStatePassUpdate.
        var ranShort = hero.IsOnFeet && !HasPass;
        isPassBuyWait &= !ranShort;
        Withdraw();
        ShowPassHint(ranShort);
    }

    public override void Exit(Collider mine, Collider other)
    {
        ReportBot(other, isOpen: false);
        if (other.AsMyHero() is not { } hero)
            return;

        if (HasPass)
            Net.SendFinalStageStateQ(hero.Index, Index, isOpen: false);

        Withdraw();
        ShowPassHint(false);
        WaitEffect();
    }

    protected override void OnOffered() => isPassBuyWait = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        _textMesh.Text = Utils.GetCreditPriceString(Factors.FinalStagePassCost);
        NotificationCenter.Instance.AddObserver(this, GameMessage.FinalStatePassUpdate, FinalStatePassUpdate);
        WaitEffect();
    }

    protected override void OnDestroy()
    {
        // The centre may be gone before this gate at teardown, so it is checked before Instance is
        // touched.
        if (NotificationCenter.IsLive())
            NotificationCenter.Instance.RemoveObserver(this, GameMessage.FinalStatePassUpdate);
    }

    static void ShowPassHint(bool isShown)
    {
        if (GameSceneUIController.Instance.battleWindow.mapObjDescription is { Node.Shown: true } hints)
            hints.FinalStageDeniedPass(isShown);
    }

    /// <summary>Whether a bot may pass is for the server to say.</summary>
    void ReportBot(Collider visitor, bool isOpen)
    {
        if (visitor.AsHero() is { IsMyControlBot: true, IsLive: true } bot)
            Net.SendFinalStageStateQ(bot.Index, Index, isOpen);
    }

    void WaitEffect() => ShowLook(HasPass ? _passColor : _idleColor, isDenied: false);

    void CanPassEffect() => ShowLook(_passColor, isDenied: false);

    void DeniedEffect() => ShowLook(_deniedColor, isDenied: true);

    void ShowLook(Color glow, bool isDenied)
    {
        // The mark and the block follow the pass alone, whatever look is asked for.
        _passMarkEffect.Active = HasPass;
        _block.Active = _textMesh.Node.Active = !HasPass;
        _blockEffect.Active = isDenied;
        _renderer.Set(Shader.Glow_Main_Color, glow);

        var flow = _renderer.Node.Ensure<EffectFlowCtr>();
        // A denied look holds the flow at a fixed value; the others set it to 0 and let it update
        // again.
        flow.isUpdateValue = !isDenied;
        flow.mValue = isDenied ? DeniedFlow : 0;
    }
}
