using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Toybox;

/// <summary>
/// Ties the body of its object to another one, or to its place in the world. It holds from the next physics step on, in the pose that both
/// have then; switched off, it lets go.
/// </summary>
/// <example when="For every scene" seen="ConstructionSite/Wreck">`Body.Force`, `Torque`; `BodyJoint.BreakForce`, `Collides`</example>
public abstract class PhysicsJoint : Component
{
    PhysicsBody? other;
    Vector3 at;
    bool collides;
    Bond? bond;

    /// <summary>It has given way, and has switched itself off.</summary>
    public event Action? Broke;

    /// <summary>None ties it to the world.</summary>
    public PhysicsBody? ConnectedBody
    {
        get => other;
        set
        {
            other = value;
            Renew();
        }
    }

    /// <summary>Where it is tied, from the object's own middle.</summary>
    public Vector3 Anchor
    {
        get => at;
        set
        {
            at = value;
            Renew();
        }
    }

    /// <summary>Whether the two still bump into each other. As a rule they do not, or a door could not stand in its frame.</summary>
    public bool Collides
    {
        get => collides;
        set
        {
            collides = value;
            Renew();
        }
    }

    /// <summary>It breaks when it has to hold against more. A mass of 1 that hangs on it pulls with 20.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    /// <summary>It breaks when it is bent or twisted harder. Only a <see cref="FixedJoint"/> feels that.</summary>
    public float BreakTorque { get; set; } = float.PositiveInfinity;

    internal override bool Ticks => false;

    private protected IReadOnlyList<Constraint> Ties => IsActiveAndEnabled && bond is { Holds: true } ? bond.Ties : [];

    protected override void OnEnabled()
    {
        bond = null;
        Simulation.Joints.Add(this);
    }

    protected override void OnDisabled()
    {
        Simulation.Joints.Remove(this);
        Renew();
    }

    /// <summary>Ties both together, if they are there and not tied yet.</summary>
    internal void Hold(Jitter2.World world)
    {
        if (bond is { Holds: true }) return;
        Renew();
        if (Object.GetAbove<PhysicsBody>() is not { IsActiveAndEnabled: true, Twin: { } own } || other is { IsActiveAndEnabled: false }) return;
        var partner = other?.Twin;
        var ties = new List<Constraint>();
        Tie(world, partner?.Rigid ?? world.NullBody, own.Rigid, Transform.PointToWorld(at), ties);
        bond = new(ties, own, collides ? null : partner);
    }

    internal void BreakIfStrained()
    {
        if (float.IsInfinity(BreakForce) && float.IsInfinity(BreakTorque) || bond is not { Holds: true } || !IsStrained(bond.Ties)) return;
        IsEnabled = false;
        try { Broke?.Invoke(); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    /// <summary>Lets go; the next step ties it anew.</summary>
    private protected void Renew()
    {
        if (Reached is Age.Enabled or Age.Disabled) bond?.Cut();
        bond = null;
    }

    /// <param name="point">Where it is tied, in the world.</param>
    private protected abstract void Tie(Jitter2.World world, RigidBody other, RigidBody own, Vector3 point, List<Constraint> ties);

    bool IsStrained(List<Constraint> ties)
    {
        foreach (var tie in ties)
        {
            var (impulse, limit) = tie switch
            {
                BallSocket pin => (pin.Impulse.Length(), BreakForce),
                DistanceLimit span => (MathF.Abs(span.Impulse), BreakForce),
                FixedAngle turn => (turn.Impulse.Length(), BreakTorque),
                _ => (0, float.PositiveInfinity),
            };
            if (impulse > limit * Time.PhysicsStep) return true;
        }
        return false;
    }

    /// <summary>What ties two bodies, and keeps them from bumping into each other.</summary>
    sealed class Bond : IShared
    {
        readonly SimulatedBody own;
        readonly SimulatedBody? other;

        public Bond(List<Constraint> ties, SimulatedBody own, SimulatedBody? other)
        {
            (Ties, this.own, this.other) = (ties, own, other);
            if (other is not null) own.Partners.Add(other);
        }

        public List<Constraint> Ties { get; }

        /// <summary>It ends with either body.</summary>
        public bool Holds => Ties[0].IsValid;

        public void Cut()
        {
            if (other is not null) own.Partners.Remove(other);
            foreach (var tie in Ties)
                if (tie.IsValid) tie.Body1.World.Remove(tie);
        }
    }
}
