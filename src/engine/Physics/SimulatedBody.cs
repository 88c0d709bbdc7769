using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>
/// A body as the simulation knows it. There its place is the middle of its weight; each step it first follows what code has done to its
/// object, and then the object follows it.
/// </summary>
sealed class SimulatedBody : IShared
{
    /// <summary>Further than this in one step, code has not moved a body but put it elsewhere.</summary>
    const float Leap = 1.5f;

    /// <summary>Units a second at which nothing sleeps.</summary>
    const float Restless = .5f;

    /// <summary>Steps in which one that is let go has no speed yet, and does not sleep either.</summary>
    const int Start = 5;

    readonly PhysicsBody body;
    readonly RigidBody rigid = Simulation.Make();
    readonly List<ColliderShape> parts = [];
    Vector3 centre, localPosition;
    Quaternion localRotation;
    int seen = -1, stepsToStart;

    // Its object's pose after the last step but one and after the last, and the one that is shown now.
    (Vector3 Place, Quaternion Turn) before, after, shown;
    bool isNew = true, isUnbalanced = true, isGiven, isGliding, isBetween;

    public SimulatedBody(PhysicsBody body, Vector3 velocity, Vector3 spin)
    {
        this.body = body;
        rigid.Tag = this;
        Simulation.Join(this);
        Switch(velocity, spin);
    }

    public PhysicsBody Body => body;

    public RigidBody Rigid => rigid;

    public bool IsFree { get; private set; }

    public bool IsAwake => rigid.IsActive;

    /// <summary>Those it passes through, because its own joints tie it to them.</summary>
    public List<SimulatedBody> Partners { get; } = [];

    public bool IsTiedTo(SimulatedBody other) => Partners.Contains(other) || other.Partners.Contains(this);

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
        // Its mass and colliders may have changed since the last step, or there has been none yet.
        Physics.CatchUp();
        isGiven = true;
        if (isUnbalanced) Follow(leap: true);
        if (at is { } point) rigid.ApplyImpulse(impulse, point);
        else rigid.ApplyImpulse(impulse);
        isGiven = true;
    }

    public void Add(Vector3 force, Vector3 torque)
    {
        if (!IsFree || force == default && torque == default) return;
        rigid.Force += (JVector)force;
        rigid.Torque += (JVector)torque;
        Wake(true);
    }

    /// <summary>Before a step: its steady force and torque act, and its spin is held within its limit.</summary>
    public void Drive()
    {
        if (!IsFree) return;
        // One that is let go beside sleepers may be put to sleep with them, and would hang in the air in the middle of its flight. So would
        // one that was held still until then, for just as long as it takes to fall asleep.
        if (!rigid.IsActive && (stepsToStart > 0 || Velocity.LengthSquared() > Restless * Restless)) Wake(true);
        if (stepsToStart > 0) stepsToStart--;
        Add(body.Force, body.Torque);
        float spin = Spin.Length();
        if (spin > body.MaxAngularVelocity) rigid.AngularVelocity *= body.MaxAngularVelocity / spin;
    }

    public void Wake(bool awake) => rigid.SetActivationState(awake);

    /// <summary>Lets it go, or takes hold of it.</summary>
    public void Switch(Vector3 velocity, Vector3 spin)
    {
        bool wasFree = IsFree;
        IsFree = body.IsDynamic;
        Simulation.CountFree((IsFree ? 1 : 0) - (wasFree ? 1 : 0));
        rigid.MotionType = IsFree ? MotionType.Dynamic : MotionType.Kinematic;
        Adjust();
        isGliding = isBetween = false;
        // It goes on from where it is seen.
        if (wasFree && !IsFree) (after, isNew) = (shown, true);
        (Velocity, Spin) = IsFree ? (velocity, spin) : default;
        if (IsFree && !wasFree) stepsToStart = Start;
    }

    /// <summary>Takes over what has been set on the body.</summary>
    public void Adjust()
    {
        // Only what physics does is frozen.
        rigid.AllowedMotion = IsFree ? MotionAxes.All ^ (MotionAxes)body.FrozenAxes : MotionAxes.All;
        rigid.AffectedByGravity = body.HasGravity;
        rigid.Damping = (Share(body.Drag), Share(body.AngularDrag));
        rigid.EnableCcd = body.UsesContinuousCollision;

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
            var now = (place.Position, place.Rotation);
            if (isNew || Vector3.DistanceSquared(now.Position, shown.Place) > 1e-10f || Gap(now.Rotation, shown.Turn) > 1e-11f)
            {
                isMoved = true;
                // What carries it along does not stop it, but a hand does.
                bool isCarried = place.LocalPosition == localPosition && place.LocalRotation == localRotation;
                if (IsFree && !isCarried && !isGiven && !isNew) Stop();
                after = now;
            }
            Remember();
        }
        isGiven = false;
        if (!IsFree && !leap && !isNew && isMoved && Glide()) return;
        if (isGliding) Stop();
        isGliding = isNew = false;
        if (!isMoved) return;
        before = after;
        rigid.Data.Position = Middle;
        rigid.Orientation = after.Turn;
    }

    /// <summary>After a step: its object follows.</summary>
    public void Lead()
    {
        if (!IsFree || !rigid.IsActive && before == after) return;
        before = after;
        Quaternion turn = rigid.Orientation;
        var place = rigid.Position - Vector3.Transform(centre, turn);
        // Rounding is no movement.
        if (Vector3.DistanceSquared(place, after.Place) > 1e-12f || Gap(turn, after.Turn) > 1e-13f) after = (place, turn);
        Put(after);
        isBetween = true;
    }

    /// <summary>Shows it on its way from the last step but one to the last.</summary>
    public void Show(float share)
    {
        // What code has moved since stays there.
        if (!isBetween || !IsFree || body.Transform.Version != seen) return;
        Put(before == after ? after : (Vector3.Lerp(before.Place, after.Place, share), Quaternion.Slerp(before.Turn, after.Turn, share)));
        isBetween = before != after;
    }

    Vector3 Middle => after.Place + Vector3.Transform(centre, after.Turn);

    void Put((Vector3 Place, Quaternion Turn) pose)
    {
        body.Transform.SetPose(pose.Place, pose.Turn);
        Remember();
    }

    // Reading the place makes sure that the next change counts.
    void Remember()
    {
        var place = body.Transform;
        _ = place.ToWorld;
        (seen, localPosition, localRotation) = (place.Version, place.LocalPosition, place.LocalRotation);
        shown = (place.Position, place.Rotation);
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
        if (way.LengthSquared() > Leap * Leap) return false;
        var turn = after.Turn * Quaternion.Conjugate(rigid.Orientation);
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
