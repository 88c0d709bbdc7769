namespace Toybox;

/// <summary>
/// Error quadric: mean squared distance to a set of weighted planes, as a quadratic form. Adding two quadrics combines their planes.
/// </summary>
readonly record struct Quadric(float XX, float XY, float XZ, float YY, float YZ, float ZZ, Vector3 Linear, float Constant, float Weight)
{
    public static Quadric FromPlane(Vector3 normal, Vector3 point, float weight)
    {
        float d = -Vector3.Dot(normal, point);
        return new(
            normal.X * normal.X * weight, normal.X * normal.Y * weight, normal.X * normal.Z * weight,
            normal.Y * normal.Y * weight, normal.Y * normal.Z * weight, normal.Z * normal.Z * weight,
            normal * d * weight, d * d * weight, weight);
    }

    public static Quadric operator +(Quadric a, Quadric b) => new(
        a.XX + b.XX, a.XY + b.XY, a.XZ + b.XZ, a.YY + b.YY, a.YZ + b.YZ, a.ZZ + b.ZZ,
        a.Linear + b.Linear, a.Constant + b.Constant, a.Weight + b.Weight);

    public float Evaluate(Vector3 p)
    {
        if (Weight <= 0) return 0;
        float sum = XX * p.X * p.X + YY * p.Y * p.Y + ZZ * p.Z * p.Z
            + 2 * (XY * p.X * p.Y + XZ * p.X * p.Z + YZ * p.Y * p.Z) + 2 * Vector3.Dot(Linear, p) + Constant;
        return MathF.Max(0, sum / Weight);
    }
}
