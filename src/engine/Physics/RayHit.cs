namespace Toybox;

/// <summary>Result of a ray cast: where a ray hits a collider.</summary>
/// <param name="Normal">Surface normal at the hit point.</param>
/// <param name="Distance">Distance from the origin of the ray.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Object;

    /// <summary>Physics body that the hit collider is attached to, or null if the collider is static.</summary>
    public PhysicsBody? Body => Collider.Body;
}
