using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>
/// A body as the simulation knows it. There its place is the middle of its weight; each step it first follows what code has done to its
/// object, and then the object follows it.
/// </summary>
sealed class BodyTwin : IShared
{
    /// <summary>Further than this in one step, code has not moved a body but put it elsewhere.</summary>
    const float Leap = 1.5f;

    readonly Body body;
    readonly RigidBody rigid = Simulation.Make();
    readonly List<ColliderShape> parts = [];
    Vector3 centre, position, localPosition;
    Quaternion rotation = Quaternion.Identity, localRotation;
    int seen = -1;
    bool isNew = true, isUnbalanced = true, isGiven, isGliding;

    public BodyTwin(Body body, Vector3 velocity, Vector3 spin)
    {
        this.body = body;
        rigid.Tag = this;
        Simulation.Join(this);
        Switch(velocity, spin);
    }

    public Body Body => body;

    public RigidBody Rigid => rigid;

    public bool IsFree { get; private set; }

    public bool IsAwake => rigid.IsActive;

    /// <summary>Those it is tied to by its own joints.</summary>
    public List<BodyTwin> Partners { get; } = [];

    public bool IsTiedTo(BodyTwin other) => Partners.Contains(other) || other.Partners.Contains(this);

    public Vector3 Velocity
    {
        get => rigid.Velocity;
        set => (rigid.Velocity, isGiven) = (value, true);
    }

    public Vector3 Spin
    {
        get => (Vector3)rigid.AngularVelocity * (180 / MathF.PI);
        set => (rigid.AngularVelocity, isGiven) = (value * (MathF.PI / 180), true);
    }

    public void Push(Vector3 impulse, Vector3? at)
    {
        if (at is { } point) rigid.ApplyImpulse(impulse, point);
        else rigid.ApplyImpulse(impulse);
        isGiven = true;
    }

    public void Wake(bool awake) => rigid.SetActivationState(awake);

    /// <summary>Lets it go, or takes hold of it.</summary>
    public void Switch(Vector3 velocity, Vector3 spin)
    {
        bool wasFree = IsFree;
        IsFree = body.IsFree;
        Simulation.CountFree((IsFree ? 1 : 0) - (wasFree ? 1 : 0));
        rigid.MotionType = IsFree ? MotionType.Dynamic : MotionType.Kinematic;
        Adjust();
        isGliding = false;
        (Velocity, Spin) = IsFree ? (velocity, spin) : default;
    }

    /// <summary>Takes over what has been set on the body.</summary>
    public void Adjust()
    {
        // Only what physics does is frozen.
        rigid.AllowedMotion = IsFree ? MotionAxes.All ^ (MotionAxes)body.Frozen : MotionAxes.All;
        rigid.AffectedByGravity = body.HasGravity;
        rigid.Damping = (Share(body.Drag), Share(body.TurnDrag));
        rigid.EnableCcd = body.IsFast;

        static float Share(float drag) => Math.Clamp(drag * Time.PhysicsStep, 0, 1);
    }

    public void Rebalance() => isUnbalanced = true;

    public void Remove()
    {
        if (IsFree) Simulation.CountFree(-1);
        foreach (var part in parts) Simulation.Unsettle(part);
        Simulation.Leave(this);
    }

    public void Seat(ColliderShape part)
    {
        var place = body.Transform;
        var back = Quaternion.Conjugate(place.Rotation);
        bool isChanged = part.Sit(Vector3.Transform(part.Place - place.Position, back), back * part.Turn);
        if (part.RigidBody != rigid)
        {
            Simulation.Leave(part);
            rigid.AddShape(part, MassInertiaUpdateMode.Preserve);
            parts.Add(part);
        }
        else if (!isChanged) return;
        isUnbalanced = true;
    }

    public void Unseat(ColliderShape part)
    {
        parts.Remove(part);
        rigid.RemoveShape(part, MassInertiaUpdateMode.Preserve);
        isUnbalanced = true;
    }

    /// <summary>Before a step: follows its object.</summary>
    /// <param name="leap">After a pause of the simulation nothing glides to its new place.</param>
    public void Follow(bool leap)
    {
        bool isMoved = isNew;
        if (isUnbalanced)
        {
            isUnbalanced = false;
            isMoved |= Balance();
        }
        var place = body.Transform;
        if (place.Version != seen)
        {
            Vector3 now = place.Position;
            var turn = place.Rotation;
            if (Vector3.DistanceSquared(now, position) > 1e-10f || Gap(turn, rotation) > 1e-11f)
            {
                isMoved = true;
                // What carries it along does not stop it, but a hand does.
                bool isCarried = place.LocalPosition == localPosition && place.LocalRotation == localRotation;
                if (IsFree && !isCarried && !isGiven && !isNew) Stop();
                (position, rotation) = (now, turn);
            }
            Remember();
        }
        isGiven = false;
        if (!IsFree && !leap && !isNew && isMoved && Glide()) return;
        if (isGliding) Stop();
        isGliding = false;
        if (isMoved) Leap();
        isNew = false;

        void Leap()
        {
            rigid.Data.Position = Middle;
            rigid.Orientation = rotation;
        }
    }

    /// <summary>After a step: its object follows.</summary>
    public void Lead()
    {
        if (!IsFree || !rigid.IsActive) return;
        rotation = rigid.Orientation;
        position = rigid.Position - Vector3.Transform(centre, rotation);
        body.Transform.SetPose(position, rotation);
        Remember();
    }

    Vector3 Middle => position + Vector3.Transform(centre, rotation);

    // Reading the place makes sure that the next change counts.
    void Remember()
    {
        var place = body.Transform;
        _ = place.ToWorld;
        (seen, localPosition, localRotation) = (place.Version, place.LocalPosition, place.LocalRotation);
    }

    void Stop()
    {
        (rigid.Velocity, rigid.AngularVelocity) = (JVector.Zero, JVector.Zero);
        // Gravity has already made up its mind about the next step.
        (rigid.Data.DeltaVelocity, rigid.Data.DeltaAngularVelocity) = (JVector.Zero, JVector.Zero);
    }

    // Moves there within the step, so that others feel how fast it comes.
    bool Glide()
    {
        var way = Middle - rigid.Position;
        if (way.LengthSquared() > BodyTwin.Leap * BodyTwin.Leap) return false;
        var turn = rotation * Quaternion.Conjugate(rigid.Orientation);
        if (turn.W < 0) turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        float sin = axis.Length();
        rigid.Velocity = way / Time.PhysicsStep;
        rigid.AngularVelocity = sin < 1e-7f ? default : axis * (2 * MathF.Atan2(sin, turn.W) / (sin * Time.PhysicsStep));
        return isGliding = true;
    }

    // Spreads the mass over its colliders by their size. True if that has moved its middle.
    bool Balance()
    {
        float whole = 0;
        var middle = Vector3.Zero;
        foreach (var part in parts)
        {
            float share = part.Bulk.Volume;
            whole += share;
            middle += part.Seat * share;
        }
        if (whole > 0) middle /= whole;
        bool isMoved = Vector3.DistanceSquared(middle, centre) > 1e-10f;
        centre = middle;

        Vector3 square = default, mixed = default;
        foreach (var part in parts)
        {
            float share = part.Bulk.Volume / whole * body.Mass;
            var axes = Matrix4x4.CreateFromQuaternion(part.SeatTurn);
            var (x, y, z) = part.Bulk.Inertia;
            Add(axes.X.AsVector3(), x * share);
            Add(axes.Y.AsVector3(), y * share);
            Add(axes.Z.AsVector3(), z * share);
            var away = part.Seat - centre;
            square += new Vector3(away.LengthSquared() * share);
            Add(away, -share);
            part.Balance(centre);
            rigid.World.DynamicTree.Update(part);
        }
        if (parts.Count == 0) square = new(body.Mass);
        rigid.SetMassInertia(new JSymmetricMatrix(square.X, mixed.X, mixed.Y, square.Y, mixed.Z, square.Z), body.Mass);
        return isMoved;

        void Add(Vector3 axis, float share)
        {
            square += axis * axis * share;
            mixed += new Vector3(axis.X * axis.Y, axis.X * axis.Z, axis.Y * axis.Z) * share;
        }
    }

    static float Gap(Quaternion one, Quaternion other) =>
        MathF.Min((one - other).LengthSquared(), (one + other).LengthSquared());
}
