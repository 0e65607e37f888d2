using Brimzel.Design;

/// <summary>Something on the battle's map that the server knows by its kind and index. Hiding it gives it back to its pool.</summary>
public abstract class DungeonComponentBase : ChangeLayerObject
{
    public delegate void OnHideEvent(DungeonComponentBase hidden);

    public enum eType
    {
        Chest,
        Relic,
        CreditShop,
        BreakableObject,
        FieldCredit,
        SummonArea,
        SummonAreaTrigger,
        Supply,
        FinalStageGate,
        BuffArea,
        ObstacleObject,
        Projectile,
        ObstructGate,
        OrbDevice_Heal,
        WarpStartZone,
        WarpSelectStartZone,
        JarOfSouls,
        CreditDevice,
        Max,
    }

    OnHideEvent? onHide;

    public short Index { get; set; }

    /// <summary>The match is decided: countdowns above it stay hidden from now on.</summary>
    public bool isForceHideTextMesh { get; private set; }

    public SoundController SoundController { get => field ??= Node.Ensure<SoundController>(); set; }

    public abstract eType GetObjType();

    public virtual void Show(DungeonComponent data, OnHideEvent? onHideEvent = null) =>
        ShowAt((short)data.Index, data.PositionX, data.PositionZ, data.AngleY, onHideEvent);

    public virtual void Show(short index, float posX, float posZ, float angleY, OnHideEvent? onHideEvent = null) =>
        ShowAt(index, posX, posZ, angleY, onHideEvent);

    /// <param name="onHideEvent">Runs once, when it is next hidden.</param>
    public virtual void Show(short index, OnHideEvent? onHideEvent = null)
    {
        Index = index;
        Node.Active = true;
        onHide = onHideEvent;
    }

    public virtual void Hide()
    {
        Node.Active = false;
        var call = onHide;
        onHide = null;
        call?.Invoke(this);
    }

    public void ForceHideTextMesh() => isForceHideTextMesh = true;

    // Placed first, so that no trail is drawn from where it last stood.
    void ShowAt(short index, float x, float z, float yaw, OnHideEvent? onHideEvent)
    {
        Node.WorldPosition = new Vector3(x, 0, z);
        Node.WorldRotation = Maths.FromYaw(yaw);
        Show(index, onHideEvent);
    }
}
