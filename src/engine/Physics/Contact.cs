namespace Toybox;

/// <summary>Contact with another collider, as passed to collision listeners such as <see cref="ICollisionEnter"/>.</summary>
/// <param name="Other">The other collider.</param>
/// <param name="Normal">Contact normal, pointing away from the other collider.</param>
/// <param name="Speed">Impact speed along the normal, in units per second.</param>
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal, float Speed)
{
    /// <summary>Physics body that the other collider is attached to, or null if that collider is static.</summary>
    public PhysicsBody? Body => Other.Body;
}
