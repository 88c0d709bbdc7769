namespace Toybox.Toys.Vehicles;

/// <summary>
/// Surface of a boat's hull. A point on it is given by its station along the hull (from -1 at the stern to 1 at the bow), its angle around
/// the hull (from 0 to 1, rim to rim), and its inset (distance inwards from the outer surface).
/// </summary>
/// <param name="RelativeSternWidth">Width of the stern, relative to the middle of the hull. 0 for a stern that is as pointed as the
/// bow.</param>
/// <param name="Sheer">Height by which the bow and stern rise above the middle.</param>
public readonly record struct HullShape(float Length, float Width, float Height, float RelativeSternWidth, float Sheer)
{
    /// <summary>Step size for the numerical calculation of surface tangents, in stations or angles.</summary>
    const float TangentStep = .01f;

    internal bool HasFlatStern => RelativeSternWidth > 0;

    internal Vector3 GetPoint(float station, float angle, float inset)
    {
        // Exponents below 1 make the section through the hull more angular than an ellipse.
        const float BottomExponent = .62f, SideExponent = .75f;
        var direction = Angle.Direction(180 + angle * 180);
        float halfWidth = MathF.Max(GetHalfWidth(station) - inset, 0);
        float bottom = inset + GetKeelHeight(station);
        float top = Height + Sheer * station * station;
        float y = top - (top - bottom) * MathF.Pow(MathF.Abs(direction.Y), BottomExponent);
        float z = halfWidth * MathF.Sign(direction.X) * MathF.Pow(MathF.Abs(direction.X), SideExponent);
        return new(station * (Length / 2 - inset) * GetRelativeLength(station, y / top), y, z);
    }

    // Returns the height of the keel, which is almost level and rises only near the ends of the hull.
    float GetKeelHeight(float station)
    {
        const float Rise = .16f;
        return Rise * Height * station * station * station * station;
    }

    // Returns the length of the hull at a height, relative to its length at the rim. The bow and the stern lean outward. A flat stern leans
    // less.
    float GetRelativeLength(float station, float relativeHeight)
    {
        const float EndLean = .14f, SternLeanFactor = .4f;
        bool isFlatStern = station < 0 && HasFlatStern;
        return 1 - EndLean * station * station * (1 - relativeHeight) * (isFlatStern ? SternLeanFactor : 1);
    }

    float GetHalfWidth(float station)
    {
        // An exponent below 1 makes the hull fuller towards its pointed ends than a cosine.
        const float Fullness = .62f;
        const float SternTaper = .12f;
        float pointedWidth = MathF.Pow(MathF.Max(MathF.Cos(station * MathF.PI / 2), 0), Fullness);
        float relativeWidth = station < 0 ? MathF.Max(pointedWidth, RelativeSternWidth * (1 + SternTaper * station)) : pointedWidth;
        return Width / 2 * relativeWidth;
    }

    internal Vector3 GetNormal(float station, float angle, float inset, bool isInside)
    {
        const float MinLengthSquared = 1e-12f;
        var normal = Vector3.Cross(GetTangentAround(station, angle, inset), GetTangentAlong(station, angle, inset));
        bool isUndefined = normal.LengthSquared() < MinLengthSquared;
        if (isUndefined) normal = new(station, -.5f, 0);
        bool pointsInward = Vector3.Dot(normal, GetOutwardDirection(station, angle, inset)) < 0;
        return pointsInward == isInside ? normal : -normal;
    }

    // Returns the tangent of the surface along the hull, from the stern to the bow.
    Vector3 GetTangentAlong(float station, float angle, float inset) =>
        GetPoint(MathF.Min(station + TangentStep, 1), angle, inset) - GetPoint(MathF.Max(station - TangentStep, -1), angle, inset);

    // Returns the tangent of the surface around the hull, from rim to rim. At the pointed ends of the hull, it is measured slightly beside
    // them.
    Vector3 GetTangentAround(float station, float angle, float inset)
    {
        float besideEnd = station * .995f;
        return GetPoint(besideEnd, MathF.Min(angle + TangentStep, 1), inset)
            - GetPoint(besideEnd, MathF.Max(angle - TangentStep, 0), inset);
    }

    // Returns the approximate direction from the middle of the hull's opening to a point on the surface.
    Vector3 GetOutwardDirection(float station, float angle, float inset)
    {
        var position = GetPoint(station, angle, inset);
        return position - new Vector3(position.X * .8f, Height, 0);
    }
}
