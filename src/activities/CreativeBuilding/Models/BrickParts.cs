namespace Mobbi.CreativeBuilding.Models;

/// <summary>Extension methods that add common brick parts to a mesh, such as bodies, eyes and windows.</summary>
static class BrickParts
{
    /// <summary>Depth of a brick along the z axis, in units.</summary>
    public const float Depth = 2 * Grid.PegSpacing - Grid.Gap;

    /// <summary>Z coordinate of a brick's front face, in units. Details such as eyes are added there.</summary>
    public const float FrontZ = -Depth / 2;

    /// <summary>Adds the body of a brick to a mesh, with optional rounded corners. Left and right are as seen from the front.</summary>
    public static void AddBody(this MeshBuilder mesh, Vector2 size,
        float bottomLeftRadius = 0, float bottomRightRadius = 0, float topRightRadius = 0, float topLeftRadius = 0, float depth = Depth)
    {
        if (bottomLeftRadius + bottomRightRadius + topRightRadius + topLeftRadius == 0)
        {
            mesh.AddStandingBox(new(size.X, size.Y, depth), Grid.EdgeRadius);
            return;
        }
        float halfWidth = size.X / 2;
        mesh.AddBoard(depth,
        [
            .. mesh.GetRoundedCorner(new(halfWidth, 0), bottomRightRadius, startAngle: -90),
            .. mesh.GetRoundedCorner(new(halfWidth, size.Y), topRightRadius, startAngle: 0),
            .. mesh.GetRoundedCorner(new(-halfWidth, size.Y), topLeftRadius, startAngle: 90),
            .. mesh.GetRoundedCorner(new(-halfWidth, 0), bottomLeftRadius, startAngle: 180),
        ]);
    }

    /// <summary>Adds a flat board to a mesh, extruded from a polygon.</summary>
    /// <param name="depth">Thickness of the board, in units.</param>
    /// <param name="corners">Corners of the polygon.</param>
    public static void AddBoard(this MeshBuilder mesh, float depth, params ReadOnlySpan<Vector2> corners) =>
        mesh.AddExtruded(mesh.RoundedOutline(.07f, corners), depth, Grid.EdgeRadius);

    /// <summary>Returns points along a rounded corner.</summary>
    /// <param name="startAngle">Start angle of the arc, in degrees.</param>
    /// <param name="corner">Position of the corner before rounding.</param>
    public static Vector2[] GetRoundedCorner(this MeshBuilder mesh, Vector2 corner, float radius, float startAngle)
    {
        if (radius == 0) return [corner];
        var inward = -(Angle.Direction(startAngle) + Angle.Direction(startAngle + 90));
        var centre = corner + inward * radius;
        return [.. GetArc(centre, new(radius), startAngle, startAngle + 90, mesh.GetStepCount(8, min: 3))];
    }

    /// <summary>Returns points along an elliptical arc.</summary>
    /// <param name="startAngle">Start angle of the arc, in degrees.</param>
    /// <param name="endAngle">End angle of the arc, in degrees.</param>
    public static IEnumerable<Vector2> GetArc(Vector2 centre, Vector2 radii, float startAngle, float endAngle, int steps) =>
        Angle.DirectionsBetween(startAngle, endAngle, steps).Select(direction => centre + direction * radii);

    /// <summary>Returns the profile of a dome, from its edge to its top, for a surface of revolution.</summary>
    /// <param name="wallHeight">Y coordinate of the dome's edge.</param>
    /// <param name="domeHeight">Height of the dome from its edge to its top.</param>
    public static IEnumerable<Vector2> GetDomeProfile(float radius, float wallHeight, float domeHeight, int steps) =>
        Angle.DirectionsBetween(0, 90, steps)
            .Select(direction => new Vector2(radius * MathF.Max(direction.X, 0), wallHeight + domeHeight * direction.Y));

    /// <summary>Adds a round eye to the front of a brick.</summary>
    public static void AddEye(this MeshBuilder mesh, float x, float y, float radius = .26f, Colour? iris = null)
    {
        using var _ = mesh.PushTransform(x, y, FrontZ + .03f);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius, thickness: .09f, edgeRadius: .04f);
        using (mesh.PushTransform(0, -.02f, -.06f))
            mesh.SetPaint(iris ?? Palette.Night).AddUprightDisc(radius * .66f, thickness: .07f, edgeRadius: .03f, segments: 20);
        mesh.SetPaint(Palette.Milk).AddSphere(new(radius * .24f, radius * .3f, -.14f), radius * .2f, detail: 3);
    }

    /// <summary>Adds a round detail to the front of a brick, such as a cheek or a lamp.</summary>
    public static void AddSpot(this MeshBuilder mesh, float x, float y, float radius, Paint paint, float thickness = .06f)
    {
        using var _ = mesh.PushTransform(x, y, FrontZ + .02f);
        mesh.SetPaint(paint).AddUprightDisc(radius, thickness + .02f, edgeRadius: .03f, segments: 24);
    }

    /// <summary>Adds a smile to the front of a brick.</summary>
    /// <param name="depth">Height of the corners of the mouth above its centre.</param>
    public static void AddSmile(this MeshBuilder mesh, float x, float y, float width, float depth, Paint? paint = null)
    {
        int pointCount = mesh.GetStepCount(9, min: 5);
        mesh.SetPaint(paint ?? Palette.Night).AddTube(radius: .045f, segments: 8, [.. Enumerable.Range(0, pointCount).Select(GetPoint)]);

        Vector3 GetPoint(int i)
        {
            float t = i / (pointCount - 1f) * 2 - 1;
            return new(x + t * width / 2, y - depth * (1 - t * t), FrontZ - .02f);
        }
    }

    /// <summary>Adds a round, framed window to the front of a brick.</summary>
    public static void AddPorthole(this MeshBuilder mesh, float x, float y, float radius, Paint frame)
    {
        mesh.AddSpot(x, y, radius, frame, thickness: .11f);
        mesh.AddSpot(x, y, radius * .72f, WindowsAndDoors.PanePaint, thickness: .13f);
    }

    /// <summary>Adds a rectangular, framed window to the front of a brick.</summary>
    public static void AddPane(this MeshBuilder mesh, float x, float y, float width, float height, Paint frame, float cornerRadius = .12f)
    {
        using var _ = mesh.PushTransform(x, y - height / 2, FrontZ);
        mesh.SetPaint(frame);
        AddPanel(width, height, cornerRadius);
        mesh.SetPaint(WindowsAndDoors.PanePaint);
        using (mesh.PushTransform(0, .1f, -.03f)) AddPanel(width - .2f, height - .2f, cornerRadius * .7f);

        void AddPanel(float panelWidth, float panelHeight, float radius) =>
            mesh.AddBody(new(panelWidth, panelHeight), radius, radius, radius, radius, depth: .16f);
    }

    /// <summary>Adds a flat rectangular strip to the front of a brick.</summary>
    public static void AddStrip(this MeshBuilder mesh, float x, float y, float width, float height, Paint paint, float thickness = .08f)
    {
        using var _ = mesh.PushTransform(x, y, FrontZ);
        mesh.SetPaint(paint).AddBox(new(width, height, thickness), edgeRadius: .04f);
    }

    /// <summary>Adds the body of a brick on wheels, raised above the ground.</summary>
    /// <param name="size">Size of the brick, including the ground clearance.</param>
    /// <param name="groundClearance">Height of the gap below the body, in units.</param>
    public static void AddChassis(this MeshBuilder mesh, Vector2 size, float groundClearance)
    {
        using var _ = mesh.PushTransform(0, groundClearance, 0);
        mesh.AddBody(size - new Vector2(0, groundClearance));
    }

    /// <summary>Adds a pair of wheels on the ground, one at the front of a brick and one at the back.</summary>
    public static void AddWheels(this MeshBuilder mesh, float x, float radius, Colour rim)
    {
        const float Offset = .1f, Thickness = .3f;
        foreach (float z in stackalloc[] { FrontZ - Offset, -FrontZ + Offset + Thickness })
        {
            using var _ = mesh.PushTransform(x, radius, z + Offset);
            // The tyre, the rim and the hub.
            mesh.SetPaint(((Paint)Palette.Night).WithGloss(.35f)).AddUprightDisc(radius, Thickness, edgeRadius: .1f, segments: 30);
            mesh.SetPaint(rim);
            using (mesh.PushTransform(0, 0, -.26f)) mesh.AddUprightDisc(radius * .56f, thickness: .09f, edgeRadius: .04f, segments: 24);
            mesh.SetPaint(Palette.Milk);
            using (mesh.PushTransform(0, 0, -.33f)) mesh.AddUprightDisc(radius * .2f, thickness: .06f, edgeRadius: .03f, segments: 14);
        }
    }
}
