using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>Counterpart of a <see cref="PhysicsBody"/> in the physics engine: a rigid body with the same colliders and settings.</summary>
sealed class SimulatedBody : ISharedOnCopy
{
    const float DegreesPerRadian = 180 / MathF.PI;
    const float RadiansPerDegree = MathF.PI / 180;

    readonly BodyColliders colliders;
    readonly PoseSync pose;
    SleepGuard sleepGuard;
    bool hasNewVelocity;

    public SimulatedBody(PhysicsBody body, Vector3 velocity, Vector3 angularVelocity)
    {
        Body = body;
        RigidBody.Tag = this;
        colliders = new(RigidBody);
        pose = new(body.Transform, RigidBody, colliders);
        Simulation.Add(this);
        UpdateMotionType(velocity, angularVelocity);
    }

    public PhysicsBody Body { get; }

    public RigidBody RigidBody { get; } = Simulation.CreateRigidBody();

    public bool IsDynamic { get; private set; }

    public bool IsAwake => RigidBody.IsActive;

    /// <summary>Bodies that are joined to this one and do not collide with it.</summary>
    public List<SimulatedBody> JointPartners { get; } = [];

    public bool IsJoinedTo(SimulatedBody other) => JointPartners.Contains(other) || other.JointPartners.Contains(this);

    /// <summary>Linear velocity in world space, in units per second.</summary>
    public Vector3 Velocity
    {
        get => RigidBody.Velocity;
        set
        {
            RigidBody.Velocity = value;
            hasNewVelocity = true;
        }
    }

    /// <summary>Angular velocity about the world axes, in degrees per second.</summary>
    public Vector3 AngularVelocity
    {
        get => (Vector3)RigidBody.AngularVelocity * DegreesPerRadian;
        set
        {
            RigidBody.AngularVelocity = value * RadiansPerDegree;
            hasNewVelocity = true;
        }
    }

    public void SetAwake(bool isAwake) => RigidBody.SetActivationState(isAwake);

    public void AddImpulse(Vector3 impulse, Vector3? point)
    {
        // Applies pending changes to the mass and colliders first. They do not stop the body.
        ColliderRegistry.Update();
        Simulation.Colliders.ApplyUpdates();
        if (colliders.IsMassOutdated)
        {
            colliders.UpdateMass(Body.Mass);
            pose.UpdateDynamicBody(keepsVelocity: true);
        }
        if (point is null) RigidBody.ApplyImpulse(impulse);
        else RigidBody.ApplyImpulse(impulse, point.Value);
        hasNewVelocity = true;
    }

    public void AddForce(Vector3 force, Vector3 torque)
    {
        if (!IsDynamic || force == default && torque == default) return;
        RigidBody.Force += (JVector)force;
        RigidBody.Torque += (JVector)torque;
        SetAwake(true);
    }

    /// <summary>Applies the body's constant force and torque, and limits its angular velocity. Called before each physics step.</summary>
    public void ApplyForces()
    {
        if (!IsDynamic) return;
        sleepGuard.Update(RigidBody);
        AddForce(Body.Force, Body.Torque);
        float angularSpeed = AngularVelocity.Length();
        if (angularSpeed > Body.MaxAngularVelocity) RigidBody.AngularVelocity *= Body.MaxAngularVelocity / angularSpeed;
    }

    /// <summary>
    /// Makes the rigid body dynamic or kinematic, according to <see cref="PhysicsBody.IsDynamic"/>. Only a dynamic body takes on the given
    /// velocities.
    /// </summary>
    public void UpdateMotionType(Vector3 velocity, Vector3 angularVelocity)
    {
        bool hasChanged = IsDynamic != Body.IsDynamic;
        IsDynamic = Body.IsDynamic;
        RigidBody.MotionType = IsDynamic ? MotionType.Dynamic : MotionType.Kinematic;
        ApplySettings();
        pose.EndMovement();
        if (hasChanged) OnMotionTypeChanged();
        Velocity = IsDynamic ? velocity : default;
        AngularVelocity = IsDynamic ? angularVelocity : default;
    }

    void OnMotionTypeChanged()
    {
        Simulation.OnMotionTypeChanged(this);
        if (IsDynamic) sleepGuard.OnReleased();
        else pose.StayAtDisplayedPose();
    }

    /// <summary>
    /// Applies the settings of the <see cref="PhysicsBody"/> for gravity, damping, frozen axes and continuous collision detection.
    /// </summary>
    public void ApplySettings()
    {
        // Frozen axes only restrict movement by physics.
        RigidBody.AllowedMotion = IsDynamic ? MotionAxes.All ^ (MotionAxes)Body.FrozenAxes : MotionAxes.All;
        RigidBody.AffectedByGravity = Body.UsesGravity;
        RigidBody.Damping = (DampingPerStep(Body.Drag), DampingPerStep(Body.AngularDrag));
        RigidBody.EnableCcd = Body.UsesContinuousCollision;

        static float DampingPerStep(float drag) => Math.Clamp(drag * Time.PhysicsStep, 0, 1);
    }

    /// <summary>Marks the centre of mass and the inertia as outdated, so that the next physics step recalculates them.</summary>
    public void InvalidateMass() => colliders.InvalidateMass();

    public void Attach(ColliderShape shape) => colliders.Attach(shape, Body.Transform);

    public void Detach(ColliderShape shape) => colliders.Detach(shape);

    public void Remove()
    {
        colliders.ReleaseAll();
        Simulation.Remove(this);
    }

    /// <summary>Moves the rigid body to the pose of its object. Called before each physics step.</summary>
    /// <param name="teleport">Whether a kinematic body teleports. Otherwise, it pushes other bodies in its path.</param>
    public void UpdateFromObject(bool teleport)
    {
        colliders.UpdateMass(Body.Mass);
        if (IsDynamic) pose.UpdateDynamicBody(keepsVelocity: hasNewVelocity);
        else if (teleport) pose.TeleportKinematicBody();
        else pose.MoveKinematicBody();
        hasNewVelocity = false;
    }

    /// <summary>Moves the object to the pose of its dynamic body. Called after each physics step.</summary>
    public void UpdateObject() => pose.CopyPoseToObject();

    /// <inheritdoc cref="PoseSync.Interpolate"/>
    public void Interpolate(float progress) => pose.Interpolate(progress);
}
