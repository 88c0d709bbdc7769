namespace Toybox;

/// <summary>An upright rod with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    float radius = .5f, height = 2;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            Reshape();
        }
    }

    /// <summary>From end to end.</summary>
    public float Height
    {
        get => height;
        set
        {
            height = value;
            Reshape();
        }
    }

    internal override ConvexShape BulkAt(Vector3 scale)
    {
        var size = Vector3.Abs(scale);
        float round = radius * MathF.Max(size.X, size.Z);
        return new(new(0, MathF.Max(height * size.Y / 2 - round, 0), 0), round);
    }
}
