using System.Diagnostics.CodeAnalysis;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>Base class for joints, which connect the physics body of an object to another body or to a fixed point in the world.</summary>
/// <example section="Any scene" seen="ConstructionSite/Wreck">
/// Set `BreakForce` and `CollidesWithConnected`. For forces: `PhysicsBody.Force`, `Torque`
/// </example>
public abstract class PhysicsJoint : Component
{
    PhysicsBody? connectedBody;
    Vector3 anchor;
    bool collidesWithConnected;
    JointConnection? connection;

    /// <summary>Raised when the joint breaks, after it has been disabled.</summary>
    public event Action? Broke;

    /// <summary>The other body that the joint connects, or null if the joint is attached to a fixed point in the world.</summary>
    public PhysicsBody? ConnectedBody
    {
        get => connectedBody;
        set => Set(ref connectedBody, value);
    }

    /// <summary>Anchor point of the joint in local space.</summary>
    public Vector3 Anchor
    {
        get => anchor;
        set => Set(ref anchor, value);
    }

    /// <summary>Whether the connected bodies collide with each other. False by default.</summary>
    public bool CollidesWithConnected
    {
        get => collidesWithConnected;
        set => Set(ref collidesWithConnected, value);
    }

    /// <summary>Force at which the joint breaks. For comparison, the weight of a body under default gravity is 20 times its mass.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    /// <summary>Torque at which the joint breaks. Only <see cref="FixedJoint"/> supports it.</summary>
    public float BreakTorque { get; set; } = float.PositiveInfinity;

    internal override bool ReceivesUpdates => false;

    [MemberNotNullWhen(true, nameof(connection))]
    bool IsConnected => connection is { IsValid: true };

    // A copy that has never been enabled refers to the connection of the original.
    bool OwnsConnection => LifeStage is LifecycleStage.Enabled or LifecycleStage.Disabled;

    protected override void OnEnabled()
    {
        connection = null;
        Simulation.Joints.Add(this);
    }

    protected override void OnDisabled()
    {
        Simulation.Joints.Remove(this);
        Disconnect();
    }

    /// <summary>Creates the constraints of the joint, if both bodies are enabled and not connected yet.</summary>
    internal void Connect(Jitter2.World world)
    {
        if (IsConnected) return;
        Disconnect();
        if (Object.GetInParents<PhysicsBody>() is not { IsActiveAndEnabled: true, Simulated: { } own }) return;
        if (connectedBody is { IsActiveAndEnabled: false }) return;
        var other = connectedBody?.Simulated;
        var constraints = CreateConstraints(world, other?.RigidBody ?? world.NullBody, own.RigidBody, Transform.PointToWorld(anchor));
        connection = new(constraints, own, collidesWithConnected ? null : other);
    }

    internal void BreakIfOverloaded()
    {
        if (float.IsInfinity(BreakForce) && float.IsInfinity(BreakTorque)) return;
        if (connection is not { IsValid: true } || !connection.IsOverloaded(BreakForce, BreakTorque)) return;
        IsEnabled = false;
        try { Broke?.Invoke(); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    /// <summary>
    /// Returns the joint's constraint of the given type from the physics engine, or null while the joint is not connected.
    /// </summary>
    private protected T? FindConstraint<T>() where T : Constraint
    {
        if (!IsActiveAndEnabled || !IsConnected) return null;
        foreach (var constraint in connection.Constraints)
            if (constraint is T found) return found;
        return null;
    }

    /// <summary>Changes a setting of the joint. Its constraints are recreated in the next physics step.</summary>
    private protected void Set<T>(ref T setting, T value)
    {
        setting = value;
        Disconnect();
    }

    /// <summary>Removes the joint's constraints. If the joint is enabled, they are recreated in the next physics step.</summary>
    private protected void Disconnect()
    {
        if (OwnsConnection) connection?.Remove();
        connection = null;
    }

    /// <summary>Creates the joint's constraints in the physics engine.</summary>
    /// <param name="point">Anchor point in world space.</param>
    private protected abstract List<Constraint> CreateConstraints(Jitter2.World world, RigidBody other, RigidBody own, Vector3 point);
}
