using Jitter2.Dynamics;

namespace Toybox;

/// <summary>Compound shape of a rigid body: its colliders, and the centre of mass that results from them.</summary>
sealed class BodyColliders(RigidBody rigidBody) : ISharedOnCopy
{
    // Squared distance below which a movement of the centre of mass is ignored as a rounding error.
    const float MinSquaredShift = 1e-10f;

    readonly List<ColliderShape> shapes = [];

    /// <summary>Centre of mass, in the local space of the body.</summary>
    public Vector3 CentreOfMass { get; private set; }

    /// <summary>Whether the centre of mass has moved since the last call of <see cref="AcceptCentreOfMass"/>.</summary>
    public bool HasCentreMoved { get; private set; }

    /// <summary>Whether the centre of mass and the inertia must be recalculated, because the mass or a collider has changed.</summary>
    public bool IsMassOutdated { get; private set; } = true;

    public void InvalidateMass() => IsMassOutdated = true;

    /// <summary>Attaches a collider to the body, or updates the local pose of a collider that is already attached.</summary>
    /// <param name="transform">Transform of the body.</param>
    public void Attach(ColliderShape shape, Transform transform)
    {
        var toLocal = Quaternion.Conjugate(transform.Rotation);
        bool isChanged = shape.UpdateLocalPose(Vector3.Transform(shape.Position - transform.Position, toLocal), toLocal * shape.Rotation);
        bool isNew = shape.RigidBody != rigidBody;
        if (isNew)
        {
            Simulation.Colliders.Remove(shape);
            rigidBody.AddShape(shape, MassInertiaUpdateMode.Preserve);
            shapes.Add(shape);
        }
        if (isNew || isChanged) IsMassOutdated = true;
    }

    public void Detach(ColliderShape shape)
    {
        shapes.Remove(shape);
        rigidBody.RemoveShape(shape, MassInertiaUpdateMode.Preserve);
        IsMassOutdated = true;
    }

    /// <summary>Queues all colliders for an update, which attaches them elsewhere. Called when the body is removed.</summary>
    public void ReleaseAll()
    {
        foreach (var shape in shapes) Simulation.Colliders.QueueUpdate(shape);
    }

    /// <summary>Resets <see cref="HasCentreMoved"/>. Called when the rigid body has been moved to the new centre of mass.</summary>
    public void AcceptCentreOfMass() => HasCentreMoved = false;

    /// <summary>Recalculates the centre of mass and the inertia tensor if they are outdated.</summary>
    public void UpdateMass(float mass)
    {
        if (!IsMassOutdated) return;
        IsMassOutdated = false;
        var centre = MassDistribution.FindCentre(shapes);
        if (Vector3.DistanceSquared(centre, CentreOfMass) > MinSquaredShift) HasCentreMoved = true;
        CentreOfMass = centre;
        foreach (var shape in shapes)
        {
            shape.SetCentreOfMass(centre);
            rigidBody.World.DynamicTree.Update(shape);
        }
        rigidBody.SetMassInertia(MassDistribution.GetInertia(shapes, centre, mass), mass);
    }
}
