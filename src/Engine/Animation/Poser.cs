namespace Engine;

/// <summary>Turns channel values into the pose of one skeleton. It works in the art's space and mirrors only the result.</summary>
sealed class Poser
{
    /// <summary>From the wrist to the middle of the fist, in metres.</summary>
    const float Fist = .07f;

    /// <summary>The share of an arm's length within which both fists of a two-handed grip are kept.</summary>
    const float EasyReach = .97f;

    const int GripPasses = 4;

    static readonly Quaternion HalfTurn = Maths.FromYaw(180);

    readonly Skeleton skeleton;
    readonly Model rig;
    readonly Node[] bones;
    readonly Joint[] joints;
    readonly (int Move, int Whole, int Lift, int Free) body;
    readonly (Limb? Left, Limb? Right) legs;
    readonly (Limb? Left, Limb? Right) arms;
    readonly Node? weaponBone;

    public Poser(Skeleton skeleton, Channels channels)
    {
        this.skeleton = skeleton;
        rig = skeleton.Rig!;
        bones = [.. skeleton.Bones];
        joints = [.. rig.Bones.Select(bone => new Joint(bone.Parent, ArtSpace.ToWorld(bone.Offset), channels.IndexOf(bone.Name)))];
        body = (channels.IndexOf("move"), channels.IndexOf("whole"), channels.IndexOf("lift"), channels.IndexOf("free"));
        legs = (Limb.Leg(rig, channels, 'L'), Limb.Leg(rig, channels, 'R'));
        arms = (Limb.Arm(rig, channels, 'L', Fist), Limb.Arm(rig, channels, 'R', Fist));
        weaponBone = skeleton.Find("weaponR");
    }

    public Node Node => skeleton.Node;

    /// <summary>The skeleton still has the bones that this was made for.</summary>
    public bool Fits => skeleton.IsAlive && skeleton.Rig == rig;

    /// <summary>The model in the right fist, if any.</summary>
    Model? Weapon => weaponBone is null ? null : FindWeapon(weaponBone);

    /// <summary>The point of the world that lies so far short of the weapon's tip.</summary>
    public Vector3 AlongWeapon(float shortOfTip) =>
        (weaponBone ?? Node).ToWorld(Vector3.UnitY * ((Weapon?.Armed?.To ?? shortOfTip) - shortOfTip));

    public void Pose(ReadOnlySpan<Vector3> values)
    {
        var move = ValueOf(values, body.Move);
        for (var i = 0; i < joints.Length; i++)
        {
            var turn = ValueOf(values, joints[i].Channel);
            joints[i].Local = turn == Vector3.Zero ? Quaternion.Identity : Maths.FromAngles(turn);
            Place(i, move);
        }

        Stand(legs.Left, values);
        Stand(legs.Right, values);
        if (arms is ({ } left, { } right))
            Hold(left, right, values, move);

        var whole = Maths.FromAngles(ValueOf(values, body.Whole));
        for (var i = 0; i < joints.Length; i++)
        {
            var isRoot = joints[i].Parent < 0;
            bones[i].Rotation = ArtSpace.ToWorld(isRoot ? whole * joints[i].Local : joints[i].Local);
            if (isRoot)
                bones[i].Position = ArtSpace.ToWorld(joints[i].Place.Turned(whole) + ValueOf(values, body.Lift));
        }
    }

    static Vector3 ValueOf(ReadOnlySpan<Vector3> values, int channel) => channel < 0 ? default : values[channel];

    static Model? FindWeapon(Node node)
    {
        foreach (var component in node.Components)
        {
            if (component is Renderer { IsShown: true, Mesh.Source: { Armed: not null } weapon })
                return weapon;
        }

        foreach (var child in node.Children)
        {
            if (FindWeapon(child) is { } weapon)
                return weapon;
        }

        return null;
    }

    static Vector3 GripPlace(Vector3 grip, Vector3 move) => move with { Y = grip.Y } + Maths.Heading(grip.X) * grip.Z;

    static Quaternion BladeTurn(Vector3 blade) => Maths.FromAngles(90 - blade.Y, blade.X, 0) * Maths.FromYaw(blade.Z);

    /// <summary>The turn of a bone that points its -y along a direction and has its x along the hinge.</summary>
    static Quaternion Along(Vector3 direction, Vector3 hinge)
    {
        var y = -direction.Normalized();
        var z = Vector3.Cross(hinge, y).Normalized();
        return Maths.FromAxes(Vector3.Cross(y, z), y, z);
    }

    void Place(int bone, Vector3 move = default)
    {
        ref var joint = ref joints[bone];
        if (joint.Parent < 0)
        {
            (joint.Place, joint.Turn) = (joint.Offset + move, joint.Local);
            return;
        }

        ref var parent = ref joints[joint.Parent];
        (joint.Place, joint.Turn) = (parent.Place + joint.Offset.Turned(parent.Turn), parent.Turn * joint.Local);
    }

    /// <summary>Gives a bone its turn in the model's space.</summary>
    void Turn(int bone, Quaternion turn)
    {
        joints[bone].Local = Quaternion.Normalize(Quaternion.Conjugate(joints[joints[bone].Parent].Turn) * turn);
        Place(bone);
    }

    void Stand(Limb? leg, ReadOnlySpan<Vector3> values)
    {
        if (leg is null)
            return;

        var foot = Maths.FromAngles(ValueOf(values, leg.TurnChannel));
        var hips = joints[joints[leg.Upper].Parent].Turn;
        var ankle = values[leg.GoalChannel] + Vector3.UnitY * rig.Bones[leg.End].Rest.Y;
        Reach(leg, ankle, Vector3.UnitZ.Turned(foot) + Vector3.UnitZ.Turned(hips));
        Turn(leg.End, foot);
    }

    void Hold(Limb left, Limb right, ReadOnlySpan<Vector3> values, Vector3 move)
    {
        var rightGoal = GripPlace(values[right.GoalChannel], move);
        var leftGoal = GripPlace(values[left.GoalChannel], move);
        var rightBlade = BladeTurn(ValueOf(values, right.TurnChannel));
        var leftBlade = BladeTurn(ValueOf(values, left.TurnChannel)) * HalfTurn;

        if (Weapon?.Second is { } second)
        {
            var onHaft = 1 - Maths.Clamp01(ValueOf(values, body.Free).X);
            var toLeftFist = Vector3.UnitY.Turned(rightBlade) * second;
            for (var pass = 0; pass < GripPasses; pass++)
            {
                rightGoal += IntoReach(left, rightGoal + toLeftFist) * onHaft;
                rightGoal += IntoReach(right, rightGoal);
            }

            leftGoal = Vector3.Lerp(leftGoal, rightGoal + toLeftFist, onHaft);
            leftBlade = Maths.Slerp(leftBlade, rightBlade, onHaft);
        }

        Grasp(left, leftGoal, leftBlade);
        Grasp(right, rightGoal, rightBlade);
    }

    /// <summary>The shift that brings a point within easy reach of an arm.</summary>
    Vector3 IntoReach(Limb arm, Vector3 point)
    {
        var fromShoulder = point - joints[arm.Upper].Place;
        return fromShoulder.Limited(arm.Length * EasyReach) - fromShoulder;
    }

    void Grasp(Limb arm, Vector3 goal, Quaternion blade)
    {
        // The elbow's resting side is carried along as the arm swings away from the chest's front, so that it never flips.
        var chest = joints[joints[arm.Upper].Parent].Turn;
        var (front, outward) = (Vector3.UnitZ.Turned(chest), new Vector3(.6f * arm.Side, -.8f, 0).Turned(chest));
        var toGoal = (goal - joints[arm.Upper].Place).Normalized();
        var elbow = outward - (toGoal + front) * Vector3.Dot(toGoal, outward) / MathF.Max(1 + Vector3.Dot(toGoal, front), .01f);
        Reach(arm, goal, elbow);

        var forearm = joints[arm.Lower].Turn;
        var towardsBlade = Vector3.UnitY.Turned(Quaternion.Conjugate(forearm) * blade);
        Turn(arm.End, forearm * Maths.FromYaw(Maths.YawOf(towardsBlade)));
        if (arm.Held >= 0)
            Turn(arm.Held, blade);
    }

    /// <summary>Turns the two long bones of a limb so that it ends at the goal, its middle joint bent towards a direction.</summary>
    void Reach(Limb limb, Vector3 goal, Vector3 bend)
    {
        var toGoal = goal - joints[limb.Upper].Place;
        var along = toGoal.IsZero() ? -Vector3.UnitY : toGoal.Normalized();
        var aside = (bend - along * Vector3.Dot(bend, along)).Normalized();
        if (aside == Vector3.Zero)
            return;

        var (upper, lower) = (limb.UpperLength, limb.LowerLength);
        var distance = Math.Clamp(toGoal.Length(), limb.Shortest, limb.Longest);
        var ahead = (upper * upper - lower * lower + distance * distance) / (2 * distance);
        var middle = along * ahead + aside * MathF.Sqrt(MathF.Max(upper * upper - ahead * ahead, 0));
        var hinge = Vector3.Cross(aside, along) * limb.Bend;

        Turn(limb.Upper, Along(middle, hinge));
        Turn(limb.Lower, Along(along * distance - middle, hinge));
    }

    /// <summary>A bone while it is being posed; place and turn are in the model's space.</summary>
    record struct Joint(int Parent, Vector3 Offset, int Channel)
    {
        public Quaternion Local;
        public Quaternion Turn;
        public Vector3 Place;
    }
}
