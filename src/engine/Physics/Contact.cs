namespace Toybox;

/// <summary>Contact with another collider. Collision listeners such as <see cref="ICollisionEnter"/> receive it.</summary>
/// <param name="Other">The collider that was touched.</param>
/// <param name="Normal">Contact normal, pointing away from the other collider.</param>
/// <param name="Speed">Impact speed along the normal, in units per second.</param>
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal, float Speed)
{
    /// <summary>The body to which the other collider is attached, or null if that collider is static.</summary>
    public PhysicsBody? Body => Other.Body;
}
