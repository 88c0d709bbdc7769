namespace Toybox;

public sealed class BallCollider : Collider
{
    public float Radius { get; set; } = .5f;

    internal override bool Meets(Vector3 from, Vector3 way, Vector3 scale, out float distance, out Vector3 normal)
    {
        var size = Vector3.Abs(scale);
        return Toybox.Cast.Ball(Radius * MathF.Max(size.X, MathF.Max(size.Y, size.Z)), from, way, out distance, out normal);
    }
}
