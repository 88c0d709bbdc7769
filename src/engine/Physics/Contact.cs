namespace Toybox;

/// <summary>Where two solid things touch, as one of them feels it.</summary>
/// <param name="Other">Whom it touches.</param>
/// <param name="Normal">Away from the other, length one.</param>
/// <param name="Speed">How fast they came together, in units a second.</param>
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal, float Speed)
{
    /// <summary>The other one's body, if it has any.</summary>
    public PhysicsBody? Body => Other.Body;
}
