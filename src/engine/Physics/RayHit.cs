namespace Toybox;

/// <summary>Where a ray meets a collider.</summary>
/// <param name="Normal">Points out of the collider, length one.</param>
/// <param name="Distance">From the start of the ray.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Object;

    /// <summary>The body that the collider belongs to, if any.</summary>
    public PhysicsBody? Body => Collider.Body;
}
