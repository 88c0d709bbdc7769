using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>Synchronises a <see cref="PhysicsBody"/> with its rigid body in the physics engine, before and after each step.</summary>
sealed class SimulatedBody : ISharedOnCopy
{
    const float DegreesPerRadian = 180 / MathF.PI;
    const float RadiansPerDegree = MathF.PI / 180;

    // Maximum distance per step at which a kinematic body pushes others. At larger distances, the body is teleported.
    const float MaxPushDistance = 1.5f;

    // Maximum speed at which a body may fall asleep, in units per second.
    const float MaxSleepSpeed = .5f;

    // Number of steps for which a body stays awake after it has become dynamic, so that it can gain speed.
    const int StepsAwakeAfterRelease = 5;

    readonly PhysicsBody component;
    readonly RigidBody rigidBody = Simulation.CreateRigidBody();
    readonly List<ColliderShape> shapes = [];
    Vector3 centreOfMass;
    Vector3 localPosition;
    Quaternion localRotation;
    int lastVersion = -1;
    int awakeStepsLeft;

    // Poses of the object after the last two physics steps.
    BodyPose previousPose;
    BodyPose currentPose;

    // Pose of the object as last displayed, interpolated between the last two steps.
    BodyPose shownPose;

    bool hasNoPreviousPose = true;
    bool isMassOutdated = true;
    bool hasNewVelocity;
    bool isPushing;
    bool isInterpolating;

    public SimulatedBody(PhysicsBody component, Vector3 velocity, Vector3 angularVelocity)
    {
        this.component = component;
        rigidBody.Tag = this;
        Simulation.Add(this);
        UpdateMotionType(velocity, angularVelocity);
    }

    public PhysicsBody Body => component;

    public RigidBody RigidBody => rigidBody;

    public bool IsDynamic { get; private set; }

    public bool IsAwake => rigidBody.IsActive;

    /// <summary>Bodies that are connected to this one by joints and do not collide with it.</summary>
    public List<SimulatedBody> JointPartners { get; } = [];

    public bool IsJoinedTo(SimulatedBody other) => JointPartners.Contains(other) || other.JointPartners.Contains(this);

    /// <summary>Velocity in units per second.</summary>
    public Vector3 Velocity
    {
        get => rigidBody.Velocity;
        set
        {
            rigidBody.Velocity = value;
            hasNewVelocity = true;
        }
    }

    /// <summary>Angular velocity in degrees per second.</summary>
    public Vector3 AngularVelocity
    {
        get => (Vector3)rigidBody.AngularVelocity * DegreesPerRadian;
        set
        {
            rigidBody.AngularVelocity = value * RadiansPerDegree;
            hasNewVelocity = true;
        }
    }

    public void AddImpulse(Vector3 impulse, Vector3? point)
    {
        // Applies pending changes to the mass and colliders first. They do not stop the body, since its velocity counts as new.
        Physics.UpdateSimulation();
        hasNewVelocity = true;
        if (isMassOutdated) UpdateFromObject(teleport: true);
        if (point is null) rigidBody.ApplyImpulse(impulse);
        else rigidBody.ApplyImpulse(impulse, point.Value);
        // The update has reset the flag.
        hasNewVelocity = true;
    }

    public void AddForce(Vector3 force, Vector3 torque)
    {
        if (!IsDynamic || force == default && torque == default) return;
        rigidBody.Force += (JVector)force;
        rigidBody.Torque += (JVector)torque;
        SetAwake(true);
    }

    /// <summary>Applies the body's constant force and torque, and limits its angular velocity. Called before each step.</summary>
    public void ApplyForces()
    {
        if (!IsDynamic) return;
        KeepAwakeWhileMoving();
        AddForce(component.Force, component.Torque);
        float angularSpeed = AngularVelocity.Length();
        if (angularSpeed > component.MaxAngularVelocity) rigidBody.AngularVelocity *= component.MaxAngularVelocity / angularSpeed;
    }

    // The physics engine may put a newly released body to sleep together with its neighbours. It would then hang in mid-air.
    void KeepAwakeWhileMoving()
    {
        bool isMoving = awakeStepsLeft > 0 || Velocity.LengthSquared() > MaxSleepSpeed * MaxSleepSpeed;
        if (isMoving && !rigidBody.IsActive) SetAwake(true);
        if (awakeStepsLeft > 0) awakeStepsLeft--;
    }

    public void SetAwake(bool isAwake) => rigidBody.SetActivationState(isAwake);

    /// <summary>
    /// Makes the rigid body dynamic or kinematic, according to <see cref="PhysicsBody.IsDynamic"/>. The velocities apply only to a dynamic
    /// body.
    /// </summary>
    public void UpdateMotionType(Vector3 velocity, Vector3 angularVelocity)
    {
        bool wasDynamic = IsDynamic;
        IsDynamic = component.IsDynamic;
        if (IsDynamic != wasDynamic) Simulation.ChangeDynamicBodyCount(IsDynamic ? 1 : -1);
        rigidBody.MotionType = IsDynamic ? MotionType.Dynamic : MotionType.Kinematic;
        ApplySettings();
        isPushing = false;
        isInterpolating = false;
        if (IsDynamic) BecomeDynamic(velocity, angularVelocity, wasDynamic);
        else BecomeKinematic(wasDynamic);
    }

    void BecomeDynamic(Vector3 velocity, Vector3 angularVelocity, bool wasDynamic)
    {
        Velocity = velocity;
        AngularVelocity = angularVelocity;
        if (!wasDynamic) awakeStepsLeft = StepsAwakeAfterRelease;
    }

    void BecomeKinematic(bool wasDynamic)
    {
        if (wasDynamic)
        {
            currentPose = shownPose;
            hasNoPreviousPose = true;
        }
        Velocity = default;
        AngularVelocity = default;
    }

    /// <summary>
    /// Applies the settings of the <see cref="PhysicsBody"/> for gravity, damping, frozen axes and continuous collision detection.
    /// </summary>
    public void ApplySettings()
    {
        // Frozen axes only restrict movement by physics.
        rigidBody.AllowedMotion = IsDynamic ? MotionAxes.All ^ (MotionAxes)component.FrozenAxes : MotionAxes.All;
        rigidBody.AffectedByGravity = component.UsesGravity;
        rigidBody.Damping = (DampingPerStep(component.Drag), DampingPerStep(component.AngularDrag));
        rigidBody.EnableCcd = component.UsesContinuousCollision;

        static float DampingPerStep(float drag) => Math.Clamp(drag * Time.PhysicsStep, 0, 1);
    }

    /// <summary>Marks the centre of mass and the inertia as outdated. The next physics step recalculates them.</summary>
    public void InvalidateMass() => isMassOutdated = true;

    public void Remove()
    {
        if (IsDynamic) Simulation.ChangeDynamicBodyCount(-1);
        foreach (var shape in shapes) Simulation.QueueUpdate(shape);
        Simulation.Remove(this);
    }

    public void Attach(ColliderShape shape)
    {
        var transform = component.Transform;
        var toLocal = Quaternion.Conjugate(transform.Rotation);
        bool isChanged = shape.SetLocalPose(Vector3.Transform(shape.Position - transform.Position, toLocal), toLocal * shape.Rotation);
        if (shape.RigidBody != rigidBody)
        {
            Simulation.Remove(shape);
            rigidBody.AddShape(shape, MassInertiaUpdateMode.Preserve);
            shapes.Add(shape);
        }
        else if (!isChanged) return;
        isMassOutdated = true;
    }

    public void Detach(ColliderShape shape)
    {
        shapes.Remove(shape);
        rigidBody.RemoveShape(shape, MassInertiaUpdateMode.Preserve);
        isMassOutdated = true;
    }

    /// <summary>Copies the pose of the object to the physics engine. Called before each step.</summary>
    /// <param name="teleport">Whether to teleport the body. Otherwise, a kinematic body pushes others in its path.</param>
    public void UpdateFromObject(bool teleport)
    {
        bool isMoved = hasNoPreviousPose;
        if (isMassOutdated)
        {
            isMassOutdated = false;
            isMoved |= UpdateMassDistribution();
        }
        if (component.Transform.Version != lastVersion) isMoved |= ReadObjectPose();
        hasNewVelocity = false;
        if (!IsDynamic && !teleport && !hasNoPreviousPose && isMoved && TryPush()) return;
        if (isPushing) Stop();
        isPushing = false;
        hasNoPreviousPose = false;
        if (!isMoved) return;
        previousPose = currentPose;
        rigidBody.Data.Position = WorldCentreOfMass;
        rigidBody.Orientation = currentPose.Rotation;
    }

    // Reads the pose of the object. Returns whether it differs from the pose that was last displayed.
    bool ReadObjectPose()
    {
        var transform = component.Transform;
        var pose = new BodyPose(transform.Position, transform.Rotation);
        bool isMoved = hasNoPreviousPose || pose.DiffersFrom(shownPose, squaredDistance: 1e-10f, rotationDifference: 1e-11f);
        if (isMoved)
        {
            // If code moves a dynamic body, its velocity is reset. This does not apply if only its parent has moved.
            bool isCarried = transform.LocalPosition == localPosition && transform.LocalRotation == localRotation;
            if (IsDynamic && !isCarried && !hasNewVelocity && !hasNoPreviousPose) Stop();
            currentPose = pose;
        }
        RememberPose();
        return isMoved;
    }

    /// <summary>Copies the simulated pose to the object. Called after each step.</summary>
    public void UpdateObject()
    {
        if (!IsDynamic || !rigidBody.IsActive && previousPose == currentPose) return;
        previousPose = currentPose;
        Quaternion rotation = rigidBody.Orientation;
        var pose = new BodyPose(rigidBody.Position - Vector3.Transform(centreOfMass, rotation), rotation);
        if (pose.DiffersFrom(currentPose, squaredDistance: 1e-12f, rotationDifference: 1e-13f)) currentPose = pose;
        SetObjectPose(currentPose);
        isInterpolating = true;
    }

    /// <summary>Interpolates the displayed pose of the object between the last two physics steps.</summary>
    /// <param name="progress">From 0 (previous step) to 1 (latest step).</param>
    public void Interpolate(float progress)
    {
        // Ignores objects that code has moved since the last step.
        if (!isInterpolating || !IsDynamic || component.Transform.Version != lastVersion) return;
        isInterpolating = previousPose != currentPose;
        SetObjectPose(isInterpolating ? BodyPose.Interpolate(previousPose, currentPose, progress) : currentPose);
    }

    Vector3 WorldCentreOfMass => currentPose.Position + Vector3.Transform(centreOfMass, currentPose.Rotation);

    void SetObjectPose(BodyPose pose)
    {
        component.Transform.SetPose(pose.Position, pose.Rotation);
        RememberPose();
    }

    void RememberPose()
    {
        var transform = component.Transform;
        // The version only changes with the next movement if the matrix is up to date.
        transform.UpdateMatrix();
        lastVersion = transform.Version;
        localPosition = transform.LocalPosition;
        localRotation = transform.LocalRotation;
        shownPose = new(transform.Position, transform.Rotation);
    }

    void Stop()
    {
        rigidBody.Velocity = JVector.Zero;
        rigidBody.AngularVelocity = JVector.Zero;
        // The physics engine has already calculated the effect of gravity on the next step.
        rigidBody.Data.DeltaVelocity = JVector.Zero;
        rigidBody.Data.DeltaAngularVelocity = JVector.Zero;
    }

    // Sets the velocity that takes a kinematic body to its new pose within one step, so that it pushes others. Returns false if the
    // distance is too large.
    bool TryPush()
    {
        var movement = WorldCentreOfMass - rigidBody.Position;
        if (movement.LengthSquared() > MaxPushDistance * MaxPushDistance) return false;
        rigidBody.Velocity = movement / Time.PhysicsStep;
        rigidBody.AngularVelocity = GetAngularVelocityTo(currentPose.Rotation);
        isPushing = true;
        return true;
    }

    // Returns the angular velocity that rotates the body to a new orientation within one step, in radians per second.
    Vector3 GetAngularVelocityTo(Quaternion orientation)
    {
        const float MinSine = 1e-7f;
        var rotation = orientation * Quaternion.Conjugate(rigidBody.Orientation);
        if (rotation.W < 0) rotation = -rotation;
        var axis = new Vector3(rotation.X, rotation.Y, rotation.Z);
        float sine = axis.Length();
        return sine < MinSine ? default : axis * (2 * MathF.Atan2(sine, rotation.W) / (sine * Time.PhysicsStep));
    }

    // Recalculates the centre of mass and the inertia from all colliders. Returns whether the centre of mass has moved.
    bool UpdateMassDistribution()
    {
        const float MinSquaredShift = 1e-10f;
        var centre = MassDistribution.FindCentre(shapes);
        bool hasMoved = Vector3.DistanceSquared(centre, centreOfMass) > MinSquaredShift;
        centreOfMass = centre;
        foreach (var shape in shapes)
        {
            shape.SetCentreOfMass(centre);
            rigidBody.World.DynamicTree.Update(shape);
        }
        rigidBody.SetMassInertia(MassDistribution.GetInertia(shapes, centre, component.Mass), component.Mass);
        return hasMoved;
    }
}
