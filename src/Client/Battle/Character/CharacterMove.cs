namespace Brimzel.Character;

/// <summary>Moves a character: by the stick for the own hero, by force, or after the positions that its driver sends.</summary>
public partial class CharacterMove : Component
{
    /// <summary>Metres a second at which a bot or monster gets clear of somebody after a leap that ended on his place.</summary>
    const float PartingSpeed = 5;

    /// <summary>PERF: whoever has room looks round only so often.</summary>
    const float LookRoundSeconds = 0.1f;

    Character _owner = null!;
    Vector2 stick;
    double nextLookRound;
    bool isGettingClear;

    /// <summary>What it faces while it is steered, and circles when it evades.</summary>
    public Node? Target { get; set; }

    /// <summary>Metres a second; during an eased forced move, the way of the last frame.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>The way that the last fixed step moved it.</summary>
    public Vector3 LastStep { get; private set; }

    public Walker Capsule => field ??= Node.Ensure<Walker>();
    public Node MyTransform => Node;

    public virtual float GetSpeed() => 0;

    /// <summary>How fast it turns to the stick; at 0 it turns at once.</summary>
    public virtual float RotateSpeed() => 0;

    public void MoveJoyStick(float x, float y) => stick = new Vector2(x, y);

    public void StopJoyStick()
    {
        stick = Vector2.Zero;
        Velocity = Vector3.Zero;
    }

    /// <summary>Where on the ground the stick points; zero at rest.</summary>
    public Vector3 GetDirectionInput() => Utils.CameraRelativeInput(stick.X, stick.Y);

    public void LookRotation(Node target) => LookRotation(target.WorldPosition);

    public void LookRotation(Vector3 point) => Face(point - Node.WorldPosition);

    public void MoveForwardCharacter(float speed) => Capsule.Move(Node.Forward * speed * Time.Delta);

    /// <param name="isNetSyncClear">Also forgets the received positions, so that it stays where it stands.</param>
    public void Stop(bool isNetSyncClear)
    {
        StopForceMove();
        StopJoyStick();
        if (isNetSyncClear)
            ForgetNetPositions();
    }

    protected override void OnCreate() => _owner = Node.Get<Character>()!;

    protected override void FixedStep()
    {
        var before = Node.WorldPosition;
        if (_owner.IsLive)
            Advance();

        LastStep = Node.WorldPosition - before;
    }

    void Advance()
    {
        if (_owner.IsMe)
        {
            if (_owner.IsCanMove)
                Steer(GetDirectionInput());

            if (Node.WorldPosition.Y != 0)
                Node.WorldPosition = Node.WorldPosition.Flat();
        }
        else if (_owner.IsControlMe())
        {
            GetClear();
            SetForcePosition(Node.WorldPosition.X, Node.WorldPosition.Z, Node.Yaw);
        }
        else if (!_owner.IsOnMap)
        {
            Place(GameConfig.HideCharacterPosition, Node.Yaw);
        }
        else if (_owner.IsDontSyncMove(_owner.behaviourState))
        {
            SaveOwnPosition();
        }
        else
        {
            FollowNetPositions();
        }
    }

    /// <summary>Leaves the place of somebody else, on which a leap may have ended.</summary>
    void GetClear()
    {
        if (!isGettingClear && Time.Now < nextLookRound)
            return;

        isGettingClear = Capsule.MakeRoom(PartingSpeed * Time.Step, isGettingClear);
        nextLookRound = Time.Now + LookRoundSeconds;
    }

    void Steer(Vector3 input)
    {
        var turnsSlowly = RotateSpeed() > 0 && !input.IsZero();
        if (Target is not null && _owner.IsTargetingRotate)
            LookRotation(Target);
        else if (_owner.IsCanRotate && turnsSlowly)
            Node.WorldRotation = Maths.Slerp(Node.WorldRotation, Maths.LookRotation(input), RotateSpeed() * Time.Delta);
        else if (_owner.IsCanRotate)
            Face(input);

        Velocity = (turnsSlowly ? Node.Forward : input).Limited(1) * GetSpeed();
        if (!Velocity.IsZero())
            Capsule.Move(Velocity * Time.Step);
    }

    void Face(Vector3 direction)
    {
        if (!direction.Flat().IsZero())
            Node.Yaw = Maths.YawOf(direction);
    }
}
