namespace Toybox;

/// <summary>An upright rod with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = .5f;

    /// <summary>From end to end.</summary>
    public float Height { get; set; } = 2;

    internal override bool Meets(Vector3 from, Vector3 way, Vector3 scale, out float distance, out Vector3 normal)
    {
        var size = Vector3.Abs(scale);
        float radius = Radius * MathF.Max(size.X, size.Z);
        return Toybox.Cast.Capsule(radius, MathF.Max(Height * size.Y / 2 - radius, 0), from, way, out distance, out normal);
    }
}
