namespace Toybox.Toys.Parts;

/// <summary>Extension methods that bundle `MeshBuilder` calls which toys frequently need.</summary>
public static class Drawing
{
    /// <summary>Sets the paint of all shapes that are drawn next, and returns the mesh builder.</summary>
    public static MeshBuilder SetPaint(this MeshBuilder mesh, Paint paint)
    {
        mesh.Paint = paint;
        return mesh;
    }

    /// <summary>Adds a finished model at the origin of the builder.</summary>
    /// <param name="tint">Colour for the parts that are painted with <see cref="Paint.Tinted"/>. Null keeps their paint.</param>
    public static void AddModel(this MeshBuilder mesh, Model model, Colour? tint = null) => mesh.AddMesh(model[mesh.Level], tint);

    /// <summary>Adds an existing mesh at the builder's origin.</summary>
    /// <param name="tint">Colour for the parts that are painted with <see cref="Paint.Tinted"/>. Null keeps their paint.</param>
    public static void AddMesh(this MeshBuilder builder, Mesh mesh, Colour? tint = null)
    {
        var indices = new uint[mesh.Vertices.Length];
        for (int i = 0; i < indices.Length; i++)
        {
            var vertex = mesh.Vertices[i];
            builder.Paint = tint is { } colour && vertex.Paint.Tint > 0
                ? (Paint)colour with { Gloss = vertex.Paint.Gloss }
                : vertex.Paint;
            indices[i] = builder.AddVertex(vertex.Position, vertex.Normal);
        }
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            builder.AddsSmallDetails = i >= mesh.BodyIndexCount;
            builder.AddTriangle(indices[mesh.Indices[i]], indices[mesh.Indices[i + 1]], indices[mesh.Indices[i + 2]]);
        }
        builder.AddsSmallDetails = false;
    }

    /// <summary>Adds a box with rounded edges, centred on the given position.</summary>
    public static void AddBox(this MeshBuilder mesh, float x, float y, float z, Vector3 size, float edgeRadius, int steps = 2)
    {
        using (mesh.PushTransform(x, y, z)) mesh.AddBox(size, edgeRadius, steps);
    }

    /// <summary>Adds a box with rounded edges that stands on the given position.</summary>
    public static void AddStandingBox(this MeshBuilder mesh, float x, float y, float z, Vector3 size, float edgeRadius, int steps = 2)
    {
        using (mesh.PushTransform(x, y, z)) mesh.AddStandingBox(size, edgeRadius, steps);
    }

    /// <summary>Adds a surface of revolution that stands on the given position.</summary>
    /// <param name="edgeRadius">Radius of the rounded corners of the profile.</param>
    public static void AddRevolved(this MeshBuilder mesh, Vector3 position, int segments, float edgeRadius,
        params ReadOnlySpan<Vector2> profile)
    {
        using (mesh.PushTransform(position)) mesh.AddRevolved(segments, edgeRadius, profile);
    }

    /// <summary>Adds a surface of revolution that stands on the given position.</summary>
    public static void AddRevolved(this MeshBuilder mesh, Vector3 position, int segments, Outline profile)
    {
        using (mesh.PushTransform(position)) mesh.AddRevolved(segments, profile);
    }

    /// <summary>Adds an upright plate that is extruded from an outline.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    /// <param name="position">Position of the outline's origin.</param>
    public static void AddExtruded(this MeshBuilder mesh, Vector3 position, Outline outline, float thickness, float edgeRadius,
        params ReadOnlySpan<Outline> holes)
    {
        using (mesh.PushTransform(position)) mesh.AddExtruded(outline, thickness, edgeRadius, holes);
    }

    /// <summary>Adds a horizontal plate in the shape of an outline. The outline's y axis points away from the camera.</summary>
    /// <param name="position">Position of the outline's origin, at half the thickness of the plate.</param>
    public static void AddFlatPlate(this MeshBuilder mesh, Vector3 position, Outline outline, float thickness, float edgeRadius)
    {
        using (mesh.PushTransform(position, pitch: 90)) mesh.AddExtruded(outline, thickness, edgeRadius);
    }

    /// <summary>Draws a part at the given position, which becomes the origin for the drawing method.</summary>
    public static void DrawAt(this MeshBuilder mesh, Vector3 position, Action<MeshBuilder> draw)
    {
        using (mesh.PushTransform(position)) draw(mesh);
    }

    /// <summary>Calls a drawing method for the left and for the right side.</summary>
    /// <param name="sideOffset">Distance of each side from the centre.</param>
    /// <param name="draw">Called with the x offset of each side, which is negative for the left side.</param>
    public static void ForBothSides(this MeshBuilder _, float sideOffset, Action<float> draw)
    {
        draw(-sideOffset);
        draw(sideOffset);
    }

    /// <summary>Draws a row of parts along the x axis, centred on the origin.</summary>
    /// <param name="spacing">Distance between neighbouring parts, in units.</param>
    /// <param name="draw">Draws a part. Its origin is the position in the row, and the argument is the index from the left.</param>
    public static void DrawInRow(this MeshBuilder mesh, int count, float spacing, Action<int> draw)
    {
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform((i - (count - 1) / 2f) * spacing, 0, 0)) draw(i);
    }

    /// <summary>Returns the outline of a rectangle with rounded corners.</summary>
    public static Outline CreateRoundedRectangle(this MeshBuilder mesh, float radius, float left, float bottom, float right, float top) =>
        mesh.RoundedOutline(radius, new(left, bottom), new(right, bottom), new(right, top), new(left, top));

    /// <summary>Returns the outline of an ellipse that is centred on the origin.</summary>
    /// <param name="steps">Number of line segments at the highest level of detail.</param>
    /// <param name="min">Minimum number of line segments at lower levels of detail.</param>
    public static Outline CreateOval(this MeshBuilder mesh, float halfWidth, float halfHeight, int steps, int min) => Outline.SmoothClosed(
        [.. Angle.Directions(mesh.GetStepCount(steps, min)).Select(direction => direction * new Vector2(halfWidth, halfHeight))]);

    /// <summary>Returns the points of an elliptical arc. The angles are in degrees, from 0 (right) anticlockwise to 90 (up).</summary>
    /// <param name="steps">Number of line segments at the highest level of detail.</param>
    /// <param name="min">Minimum number of line segments at lower levels of detail.</param>
    public static IEnumerable<Vector2> GetArc(this MeshBuilder mesh, Vector2 centre, Vector2 radii, float from, float to,
        int steps, int min) =>
        Angle.DirectionsBetween(from, to, mesh.GetStepCount(steps, min)).Select(direction => centre + direction * radii);

    /// <summary>Returns the outline of an arched door or window. The middle of its lower edge is at x = 0.</summary>
    /// <param name="archStart">Height at which the arch begins, in units.</param>
    /// <param name="archSteps">Number of line segments of the arch.</param>
    public static Outline CreateArchway(this MeshBuilder mesh, float halfWidth, float archStart, int archSteps, float bottom = 0,
        float cornerRadius = .05f)
    {
        var arch = Angle.DirectionsBetween(0, 180, archSteps).Select(direction => direction * halfWidth + new Vector2(0, archStart));
        return mesh.RoundedOutline(cornerRadius, [new(-halfWidth, bottom), new(halfWidth, bottom), .. arch]);
    }

    /// <summary>Creates a smooth curve through the given points, as the profile of a surface of revolution.</summary>
    public static Outline CreateSmoothProfile(this MeshBuilder mesh, params ReadOnlySpan<Vector2> points)
    {
        Vector3[] corners = [.. points.ToArray().Select(point => new Vector3(point, 0))];
        var curve = CreateCatmullRomCurve(corners, mesh.GetStepCount(4, min: 1))
            .Select(point => new Vector2(MathF.Max(point.X, 0), point.Y));
        return Outline.SmoothOpen([.. curve]);
    }

    /// <summary>
    /// Returns points on a Catmull-Rom spline through the given points. If the last point equals the first, the curve is closed smoothly.
    /// </summary>
    /// <param name="parts">Number of segments between two given points.</param>
    public static Vector3[] CreateCatmullRomCurve(Vector3[] points, int parts)
    {
        int last = points.Length - 1;
        bool isClosed = last > 2 && points[0] == points[last];
        int beforeFirst = isClosed ? last - 1 : 0;
        int afterLast = isClosed ? 1 : last;
        var curve = new List<Vector3>();
        for (int i = 0; i < last; i++)
        {
            Vector3 p0 = points[i > 0 ? i - 1 : beforeFirst];
            Vector3 p1 = points[i];
            Vector3 p2 = points[i + 1];
            Vector3 p3 = points[i + 2 <= last ? i + 2 : afterLast];
            for (int step = 0; step < parts; step++)
            {
                float t = step / (float)parts;
                Vector3 quadratic = 2 * p0 - 5 * p1 + 4 * p2 - p3;
                Vector3 cubic = 3 * p1 - p0 - 3 * p2 + p3;
                curve.Add(.5f * (2 * p1 + (p2 - p0) * t + quadratic * t * t + cubic * t * t * t));
            }
        }
        return [.. curve, points[last]];
    }

    /// <summary>Adds a flat dot on a surface.</summary>
    /// <param name="outward">Normal of the surface.</param>
    public static void AddDot(this MeshBuilder mesh, Vector3 position, Vector3 outward, float radius, int detail = 3)
    {
        using (mesh.PushTransform(Matrix4x4.CreateFromQuaternion(Angle.LookRotation(outward)) * Matrix4x4.CreateTranslation(position)))
            mesh.AddSphere(default, new Vector3(radius, radius, radius * .35f), detail);
    }

    /// <summary>Adds an upright cylinder or disc whose underside is at the origin.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddCylinder(this MeshBuilder mesh, float radius, float height, float edgeRadius = .06f, int segments = 28) =>
        mesh.AddRevolved(segments, edgeRadius, new(0, 0), new(radius, 0), new(radius, height), new(0, height));

    /// <summary>Adds an upright cylinder or disc whose underside is at a position.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddCylinder(this MeshBuilder mesh, Vector3 position, float radius, float height, float edgeRadius, int segments)
    {
        using (mesh.PushTransform(position)) mesh.AddCylinder(radius, height, edgeRadius, segments);
    }

    /// <summary>Adds a disc that faces the camera. The centre of its back is at the origin.</summary>
    public static void AddUprightDisc(this MeshBuilder mesh, float radius, float thickness, float edgeRadius = .05f, int segments = 28)
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: -90)) mesh.AddCylinder(radius, thickness, edgeRadius, segments);
    }

    /// <summary>Adds a ring that faces the camera.</summary>
    public static void AddUprightRing(this MeshBuilder mesh, float radius, float thickness, int segments = 24) =>
        mesh.AddTube(thickness, segments: 10, [.. Angle.DirectionsBetween(0, 360, mesh.GetStepCount(segments, min: 10))
            .Select(direction => new Vector3(direction * radius, 0))]);

    /// <summary>Adds an arc-shaped tube that faces the camera.</summary>
    /// <param name="startAngle">Angle at which the arc starts, in degrees, from 0 (right) anticlockwise to 90 (up).</param>
    public static void AddUprightArc(this MeshBuilder mesh, float radius, float thickness, float startAngle, float endAngle) =>
        mesh.AddTube(thickness, segments: 7,
            [.. Angle.DirectionsBetween(startAngle, endAngle, steps: 4).Select(direction => new Vector3(direction * radius, 0))]);

    /// <summary>Returns evenly spaced points on a horizontal circle around the y axis.</summary>
    /// <param name="startAngle">Angle of the first point, in degrees. 0 is right, and 90 is away from the camera.</param>
    public static IEnumerable<Vector3> PointsOnCircle(int count, float radius, float y = 0, float startAngle = 0) =>
        Angle.Directions(count, startAngle).Select(direction => direction.AtRadius(radius, y));

    /// <summary>Converts polar coordinates around the y axis to a 3D position.</summary>
    /// <param name="direction">Horizontal unit vector. Its y coordinate becomes the z coordinate.</param>
    public static Vector3 AtRadius(this Vector2 direction, float radius, float y = 0) => new(direction.X * radius, y, direction.Y * radius);

    /// <summary>Adds a flat, horizontal ring.</summary>
    public static void AddFlatRing(this MeshBuilder mesh, float radius, float thickness, int segments = 24)
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.AddUprightRing(radius, thickness, segments);
    }
}
