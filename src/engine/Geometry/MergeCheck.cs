namespace Toybox;

/// <summary>
/// Checks whether a point of a <see cref="SurfaceNet"/> can be merged into a neighbour without a visible change of the shape.
/// </summary>
sealed class MergeCheck(SurfaceNet net, TriangleFans trianglesAround, SimplificationLimits limits)
{
    // Squared length, in square units, above which the longest side of a triangle counts as long.
    const float LongSideSquared = .012f;

    /// <summary>
    /// Whether the triangles around a point would remain well shaped and face outwards after merging it into a neighbour.
    /// </summary>
    public bool KeepsShape(int point, int target)
    {
        foreach (int i in trianglesAround[point])
            if (!net.Triangles[i].Has(target) && !IsWellShaped(net.Triangles[i].ReplacePoint(point, target))) return false;
        return true;
    }

    /// <summary>
    /// Whether the triangles around a point would remain close to the surface of the shape after merging it into a neighbour.
    /// </summary>
    public bool StaysNearSurface(int point, int target)
    {
        foreach (int i in trianglesAround[point])
        {
            if (net.Triangles[i].Has(target)) continue;
            var triangle = net.Triangles[i].ReplacePoint(point, target);
            Vector3 centre = (net.Points[triangle.A] + net.Points[triangle.B] + net.Points[triangle.C]) / 3;
            Vector3 newSideCentre = (net.Points[target] + net.Points[triangle.PointAfter(target)]) / 2;
            if (!IsNearSurface(centre) || !IsNearSurface(newSideCentre)) return false;
        }
        return true;
    }

    bool IsWellShaped(SurfaceNet.Triangle triangle)
    {
        Vector3 a = net.Points[triangle.A];
        Vector3 b = net.Points[triangle.B];
        Vector3 c = net.Points[triangle.C];
        Vector3 normalA = net.Normals[triangle.A];
        Vector3 normalB = net.Normals[triangle.B];
        Vector3 normalC = net.Normals[triangle.C];
        Vector3 crossProduct = Vector3.Cross(b - a, c - a);
        float doubleArea = crossProduct.Length();
        float longestSquared = MathF.Max((a - b).LengthSquared(), MathF.Max((b - c).LengthSquared(), (c - a).LengthSquared()));
        bool isSliver = doubleArea < longestSquared * limits.MinAreaRatio;
        // The cross product points into the shape, because triangles are wound for a view along the z axis.
        bool facesInwards = Vector3.Dot(crossProduct, normalA + normalB + normalC) > -limits.MinFacing * doubleArea;
        if (isSliver || facesInwards) return false;
        // A long triangle across a strong curvature would smear the shading.
        float bendCosine = MathF.Min(Vector3.Dot(normalA, normalB),
            MathF.Min(Vector3.Dot(normalB, normalC), Vector3.Dot(normalC, normalA)));
        return bendCosine >= limits.MinBendCosine || longestSquared <= LongSideSquared;
    }

    bool IsNearSurface(Vector3 position) => MathF.Abs(net.Shape(position)) <= limits.MaxDeviation;
}
