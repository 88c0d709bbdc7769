using Mobbi.Paths;

namespace Mobbi.FireRescue;

/// <summary>
/// Creates the path and 3D model of the fire station's spiral slide, which winds around a pole from the upper floor down to the garage.
/// </summary>
static class SpiralSlide
{
    /// <summary>
    /// Returns the Bézier control points for the slide's path. The path starts behind the pole, spirals around it, and ends with a straight
    /// section to the left.
    /// </summary>
    /// <param name="endHeight">Height of the bottom end of the slide.</param>
    /// <param name="quarters">Number of quarter turns around the pole.</param>
    public static Vector3[] CreatePath(Vector3 centre, float radius, float height, float endHeight, int quarters)
    {
        // Length of the Bézier handles for a quarter circle with a radius of 1.
        const float HandleLength = .5523f;
        float drop = (height - endHeight) / quarters;
        var points = new List<Vector3> { PointAt(new(0, 1), 0) };
        for (int i = 0; i < quarters; i++)
        {
            Vector2 from = Angle.Direction(90 - 90 * i);
            Vector2 to = Angle.Direction(-90 * i);
            points.Add(PointAt(from + to * HandleLength, i + 1 / 3f));
            points.Add(PointAt(to + from * HandleLength, i + 2 / 3f));
            points.Add(PointAt(to, i + 1));
        }
        var end = points[^1];
        return [.. points, end.Add(x: -.35f), end.Add(x: -.7f), end.Add(x: -1)];

        Vector3 PointAt(Vector2 direction, float quarter) =>
            centre + new Vector3(direction.X * radius, height - drop * quarter, direction.Y * radius);
    }

    /// <summary>Creates the 3D model of the spiral slide and its pole.</summary>
    /// <param name="foot">Position of the foot of the pole, which becomes the origin of the model.</param>
    public static Model CreateModel(WayPath path, Vector3 foot)
    {
        const int Steps = 70;
        Vector3[] points = [.. Enumerable.Range(0, Steps + 1).Select(i => path.GetPoint(i / (float)Steps) - foot)];
        return Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Honey);
            DrawChute(mesh, points);
            DrawPole(mesh);
        });
    }

    static void DrawPole(MeshBuilder mesh)
    {
        const float PoleTop = StationModels.UpperFloorY + .9f;
        mesh.SetPaint(StationModels.Red);
        mesh.AddRevolved(segments: 18, edgeRadius: .06f, new(0, 0), new(.42f, 0), new(.42f, .14f), new(.17f, .2f), new(.17f, PoleTop),
            new(0, PoleTop));
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, StationModels.UpperFloorY + 1, 0), radius: .26f);
    }

    static void DrawChute(MeshBuilder mesh, Vector3[] path)
    {
        const float HalfWidth = .44f;
        const float RailWidth = .13f;
        const float OuterX = HalfWidth + RailWidth;
        const float RailX = HalfWidth - RailWidth / 2;
        const float BottomX = HalfWidth - .16f;
        var section = mesh.RoundedOutline(.1f, new(-OuterX, -.14f), new(OuterX, -.14f), new(OuterX, .42f), new(RailX, .42f),
            new(BottomX, .02f), new(-BottomX, .02f), new(-RailX, .42f), new(-OuterX, .42f)).Points;
        uint[]? previousRing = null;
        for (int i = 0; i < path.Length; i++)
        {
            var centre = path[i];
            var forward = (path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]).With(y: 0).Normalized();
            uint[] ring = AddRing(mesh, section, centre, forward);
            if (previousRing is not null) ConnectRings(mesh, previousRing, ring);
            previousRing = ring;
        }
        using (mesh.PushTransform(path[^1])) DrawChuteEnd(mesh, HalfWidth, OuterX);
    }

    // Adds the vertices of the slide's cross section at a point of its path.
    static uint[] AddRing(MeshBuilder mesh, IReadOnlyList<Outline.Point> section, Vector3 centre, Vector3 forward)
    {
        var side = Vector3.Cross(Vector3.UnitY, forward);
        return [.. section.Select(point => mesh.AddVertex(
            centre + side * point.Position.X + Vector3.UnitY * point.Position.Y,
            side * point.Normal.X + Vector3.UnitY * point.Normal.Y))];
    }

    static void ConnectRings(MeshBuilder mesh, uint[] previousRing, uint[] ring)
    {
        for (int i = 0; i < ring.Length; i++)
        {
            int next = (i + 1) % ring.Length;
            mesh.AddQuad(previousRing[i], previousRing[next], ring[next], ring[i]);
        }
    }

    // Adds the rounded lower end of the spiral slide.
    static void DrawChuteEnd(MeshBuilder mesh, float halfWidth, float outerX)
    {
        mesh.AddBox(0, -.06f, 0, new(.16f, .17f, 2 * outerX), edgeRadius: .07f);
        mesh.ForBothSides(halfWidth + .03f, z => mesh.AddBox(0, .14f, z, new(.16f, .57f, .2f), edgeRadius: .07f));
    }
}
