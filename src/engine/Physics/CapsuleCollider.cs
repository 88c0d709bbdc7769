namespace Toybox;

/// <summary>An upright rod with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = .5f;

    /// <summary>From end to end.</summary>
    public float Height { get; set; } = 2;
}
