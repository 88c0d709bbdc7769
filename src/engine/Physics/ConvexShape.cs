using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>The form and size of a collider around its own middle: a box, a point or a line, all rounded by a radius, or a hull.</summary>
readonly record struct ConvexShape(Vector3 Half, float Round, ConvexHull? Hull = null) : ISupportMappable
{
    public static ConvexShape Ball(float radius) => new(default, radius);

    /// <summary>The box around it, along the axes of the world.</summary>
    public Bounds At(Vector3 place, Quaternion turn)
    {
        var (matrix, half) = (Matrix4x4.CreateFromQuaternion(turn), Vector3.Abs(Half));
        var reach = Vector3.Abs(matrix.X.AsVector3()) * half.X + Vector3.Abs(matrix.Y.AsVector3()) * half.Y
            + Vector3.Abs(matrix.Z.AsVector3()) * half.Z + new Vector3(Round);
        return new(place - reach, place + reach);
    }

    /// <summary>How much of it there is, for sharing out weight.</summary>
    public float Volume
    {
        get
        {
            var size = 2 * (Vector3.Abs(Half) + new Vector3(Round));
            return MathF.Max(size.X * size.Y * size.Z, 1e-6f);
        }
    }

    /// <summary>How hard it is to turn about each of its axes, for a mass of one.</summary>
    public (float X, float Y, float Z) Inertia
    {
        get
        {
            var size = Vector3.Max(Vector3.Abs(Half) + new Vector3(Round), new(.01f));
            size *= size;
            // A ball is lighter outside than the box around it.
            float share = Round == 0 ? 1 / 3f : 1 / 5f;
            return ((size.Y + size.Z) * share, (size.X + size.Z) * share, (size.X + size.Y) * share);
        }
    }

    /// <summary>A ray in its own space. It meets nothing from inside.</summary>
    public bool Meets(Vector3 from, Vector3 way, out float distance, out Vector3 normal)
    {
        if (Hull is null)
            return Round == 0 ? RayIntersection.Box(Half, from, way, out distance, out normal)
                : Half.Y == 0 ? RayIntersection.Ball(Round, from, way, out distance, out normal)
                : RayIntersection.Capsule(Round, Half.Y, from, way, out distance, out normal);
        bool met = NarrowPhase.RayCast(this, from, way, out distance, out var out3);
        normal = out3;
        return met && distance > 0;
    }

    public bool Touches(in ConvexShape other, Vector3 place, Quaternion turn, Vector3 otherPlace, Quaternion otherTurn) =>
        NarrowPhase.Overlap(this, other, turn, otherTurn, place, otherPlace);

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 way = direction;
        var furthest = Hull?.Furthest(way, Half) ?? Vector3.CopySign(Half, way);
        result = Round == 0 ? furthest : furthest + way * (Round / way.Length());
    }

    public void GetCenter(out JVector point) => point = default;
}
