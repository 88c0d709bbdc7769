using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>Slide from the hut in the oak down to the ground: a smooth surface between two rims. Dimensions are in toy units.</summary>
static class OakSlide
{
    const int SectionsPerCurve = 12;
    const int SectionCount = 2 * SectionsPerCurve;
    const float DeckHeight = OakTree.DeckHeight;
    const float DeckZ = OakTree.DeckZ;

    /// <summary>Z coordinate of the bottom end of the slide, in toy units.</summary>
    const float LandingZ = 1.1f;

    /// <summary>Control points of the slide's two Bézier curves, from the door at the top to the ground, in toy units.</summary>
    public static readonly Vector3[] Points =
    [
        new(-1.2f, DeckHeight + .35f, DeckZ),
        new(-.2f, DeckHeight + .35f, DeckZ),
        new(.3f, DeckHeight + .25f, DeckZ - .1f),
        new(1, DeckHeight - .8f, DeckZ - .9f),
        new(2, 1.7f, LandingZ + .8f),
        new(2.5f, .75f, LandingZ),
        new(3.9f, .7f, LandingZ),
    ];

    /// <summary>Top end of the slide, where figures start sliding.</summary>
    public static Vector3 Top => Points[0];

    /// <summary>Spot near the top where food starts to roll down.</summary>
    public static Vector3 FoodPoint => Points[2];

    /// <summary>Spot on the slope where the player can drop a figure.</summary>
    public static Vector3 FigurePoint => Points[3];

    public static readonly Model Model = Model.Create(static mesh =>
    {
        Vector3[] line = [.. Enumerable.Range(0, SectionCount + 1).Select(GetPoint)];
        mesh.SetPaint(new Colour(0xF7C948).WithGloss(.6f));
        DrawRim(mesh, line, sideOffset: -.85f);
        DrawRim(mesh, line, sideOffset: .85f);
        for (int i = 0; i < SectionCount; i++) DrawSurface(mesh, line[i], line[i + 1]);
        DrawPost(mesh, top: line[2 * SectionCount / 3]);
    });

    /// <summary>Returns a point on the slide's centre line, which consists of two Bézier curves.</summary>
    /// <param name="index">Index of the point, counted from the top.</param>
    static Vector3 GetPoint(int index)
    {
        int curve = index < SectionsPerCurve ? 0 : 1;
        float t = (float)index / SectionsPerCurve - curve;
        var points = Points.AsSpan(3 * curve);
        return WayPath.Bezier.GetPoint(points[0], points[1], points[2], points[3], t);
    }

    static void DrawRim(MeshBuilder mesh, Vector3[] line, float sideOffset) => mesh.AddTube(radius: .3f, segments: 10,
        [.. line.Select((point, i) => point.Add(y: .1f) + sideOffset * GetSideDirection(line, i))]);

    /// <summary>Returns the horizontal direction from the slide's centre line to its left rim.</summary>
    /// <param name="i">Index of the point on the centre line.</param>
    static Vector3 GetSideDirection(Vector3[] line, int i)
    {
        var offset = line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)];
        return Vector3.Normalize(new(-offset.Z, 0, offset.X));
    }

    static void DrawSurface(MeshBuilder mesh, Vector3 start, Vector3 end)
    {
        var offset = end - start;
        float yaw = MathF.Atan2(-offset.Z, offset.X);
        float roll = MathF.Atan2(offset.Y, offset.With(y: 0).Length());
        var centre = (end + start) / 2 - new Vector3(0, .1f, 0);
        using (mesh.PushTransform(centre, float.RadiansToDegrees(yaw), roll: float.RadiansToDegrees(roll)))
            mesh.AddBox(new(offset.Length() + .12f, .14f, 1.7f), edgeRadius: .04f, steps: 1);
    }

    static void DrawPost(MeshBuilder mesh, Vector3 top) =>
        mesh.SetPaint(CampsiteModels.Bark).AddTube(radius: .16f, segments: 8, top with { Y = 0 }, top.Add(y: -.2f));

    /// <summary>Returns the control point modes for a path down the slide: one for the start, and one for the end of each curve.</summary>
    public static WayPath.PathControlPointMode[] CreatePathModes()
    {
        const int PointsPerCurve = 3;
        return new WayPath.PathControlPointMode[Points.Length / PointsPerCurve + 1];
    }
}
