namespace Toybox;

/// <summary>The shape by which fingers, rays and bodies find an object. Without a body above it, it stands still.</summary>
public abstract class Collider : Component
{
    /// <summary>Tells who is inside, but stops nobody.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>Its middle, from the object's own.</summary>
    public Vector3 Centre { get; set; }

    internal override bool Ticks => false;
}
