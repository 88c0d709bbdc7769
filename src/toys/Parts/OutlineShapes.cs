namespace Toybox.Toys.Parts;

/// <summary>Creates common outlines for toys, with fewer points at lower levels of detail.</summary>
public static class OutlineShapes
{
    /// <summary>Returns the outline of a rectangle with rounded corners.</summary>
    public static Outline CreateRoundedRectangle(this MeshBuilder mesh, float radius, float left, float bottom, float right, float top) =>
        mesh.RoundedOutline(radius, new(left, bottom), new(right, bottom), new(right, top), new(left, top));

    /// <summary>Returns an outline with rounded corners that is symmetrical about the y axis.</summary>
    /// <param name="rightHalf">Corners of the right half, from bottom to top. The last one can be on the axis.</param>
    public static Outline CreateSymmetricOutline(this MeshBuilder mesh, float radius, params Vector2[] rightHalf)
    {
        Vector2[] leftHalf = [.. rightHalf.Where(static corner => corner.X > 0).Select(static corner => corner with { X = -corner.X })];
        return mesh.RoundedOutline(radius, [leftHalf[0], .. rightHalf, .. leftHalf.Skip(1).Reverse()]);
    }

    /// <summary>Returns the outline of an ellipse centred on the origin.</summary>
    /// <param name="steps">Number of line segments at the highest level of detail.</param>
    /// <param name="min">Minimum number of line segments at lower levels of detail.</param>
    public static Outline CreateOval(this MeshBuilder mesh, float halfWidth, float halfHeight, int steps, int min) => Outline.SmoothClosed(
        [.. Angle.Directions(mesh.GetStepCount(steps, min)).Select(direction => direction * new Vector2(halfWidth, halfHeight))]);

    /// <summary>Returns the points of an elliptical arc. Angles are in degrees, anticlockwise from 0 (right) to 90 (up).</summary>
    /// <param name="steps">Number of line segments at the highest level of detail.</param>
    /// <param name="min">Minimum number of line segments at lower levels of detail.</param>
    public static IEnumerable<Vector2> GetArc(this MeshBuilder mesh, Vector2 centre, Vector2 radii, float from, float to,
        int steps, int min) =>
        Angle.DirectionsBetween(from, to, mesh.GetStepCount(steps, min)).Select(direction => centre + direction * radii);

    /// <summary>Returns the outline of an arched door or window, centred on the y axis.</summary>
    /// <param name="archStart">Height at which the arch starts to curve, in units.</param>
    /// <param name="archSteps">Number of line segments in the arch.</param>
    public static Outline CreateArchway(this MeshBuilder mesh, float halfWidth, float archStart, int archSteps, float bottom = 0,
        float cornerRadius = .05f)
    {
        var arch = Angle.DirectionsBetween(0, 180, archSteps).Select(direction => direction * halfWidth + new Vector2(0, archStart));
        return mesh.RoundedOutline(cornerRadius, [new(-halfWidth, bottom), new(halfWidth, bottom), .. arch]);
    }

    /// <summary>Returns a smooth curve through the given points, for use as the profile of a surface of revolution.</summary>
    public static Outline CreateSmoothProfile(this MeshBuilder mesh, params ReadOnlySpan<Vector2> points)
    {
        Vector3[] corners = [.. points.ToArray().Select(point => new Vector3(point, 0))];
        var curve = Splines.CreateCatmullRomCurve(corners, mesh.GetStepCount(4, min: 1))
            .Select(point => new Vector2(MathF.Max(point.X, 0), point.Y));
        return Outline.SmoothOpen([.. curve]);
    }
}
