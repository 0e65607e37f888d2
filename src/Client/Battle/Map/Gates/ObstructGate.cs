/*
 * Keeps an obstruct gate's life and state and shows them. SetState alone switches the nodes, the
 * animation and the sensor: SetHp calls it when life reaches 0, and Open and Close call it through
 * Swing for the auto sensor.
 */
using Tolvan;

namespace Brimzel.Map;

/// <summary>A portcullis across a passage: weapons break it, and some drones lower it for their hero.</summary>
public sealed class ObstructGate : MapObject
{
    public ObstructGateHitArea hitArea = null!;
    public Node gateStay = null!;
    public ObstructGateAutoSensor gateAutoSensor = null!;
    public List<Node> gateWalls = [];

    /// <summary>A drone holds it down, on this client only.</summary>
    bool isOpen;

    public eMapObstructGateState State { get; private set; } = eMapObstructGateState.Active;

    public float HP { get; private set; }

    public float MaxHp { get; private set; }

    public override eType GetObjType() => eType.ObstructGate;

    public override void Show(Design.DungeonComponent data, OnHideEvent? onHideEvent = null)
    {
        base.Show(data, onHideEvent);
        HP = MaxHp = data.Amount;
        hitArea.SetGage(1);
        // One wall fits the row: a ReferenceIndex of 1 shows the second and hides the rest.
        foreach (var (variant, wall) in gateWalls.Index())
            wall.Active = variant == data.ReferenceIndex;
    }

    public void SetState(eMapObstructGateState state)
    {
        State = state;
        // An unknown state is stored, but the look stays as it was.
        if (!Enum.IsDefined(state))
            return;

        PlayEffect(state switch
        {
            eMapObstructGateState.Active => eGame_MapObjectEffect.Fx_Gate_Appear,
            eMapObstructGateState.NoActive => eGame_MapObjectEffect.Fx_Gate_Open,
            _ => eGame_MapObjectEffect.Fx_Gate_Disappear,
        });

        var stands = state == eMapObstructGateState.Active;
        gateStay.Active = hitArea.Node.Active = stands;
        Node.Ensure<Animator>().Set("IsDown", !stands);
        // The sensor forgets its heroes before its node is switched off below. A lowered gate
        // keeps its sensor, which must notice when to close it.
        if (state == eMapObstructGateState.Destroy)
            gateAutoSensor.OnBreak();

        gateAutoSensor.Node.Active = state != eMapObstructGateState.Destroy;
    }

    public void SetHp(float hp)
    {
        HP = hp;
        // 150 of 200 fills 0.75 of the gauge; a gate without a maximum shows 0 and avoids the
        // division.
        hitArea.SetGage(MaxHp > 0 ? hp / MaxHp : 0);
        if (hp != 0)
            return;

        PlaySound(eSound.Object6, GameConfig.OPPONENTFXVOLUME);
        SetState(eMapObstructGateState.Destroy);
    }

    public void Hit()
    {
        PlaySound(eSound.Object5, GameConfig.OPPONENTFXVOLUME);
        PlayEffect(eGame_MapObjectEffect.Fx_Gate_Hit);
    }

    public void Open() => Swing(opens: true);

    public void Close() => Swing(opens: false);

    void Swing(bool opens)
    {
        // A second able hero changes nothing, and a destroyed gate cannot be raised again this
        // way.
        if (isOpen == opens || State == eMapObstructGateState.Destroy)
            return;

        isOpen = opens;
        SetState(opens ? eMapObstructGateState.NoActive : eMapObstructGateState.Active);
        PlaySound(eSound.Gate_open, GameConfig.OPPONENTFXVOLUME);
    }
}
