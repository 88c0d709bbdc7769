using static Mobbi.FireRescue.TowerColours;

namespace Mobbi.FireRescue;

/// <summary>3D models of the training tower's slide.</summary>
static class TowerSlideModels
{
    /// <summary>3D model of the soft landing mat at the end of the slide.</summary>
    public static readonly Model SlideMat = Model.Create(static mesh =>
    {
        const float Width = 3.3f;
        const float Depth = 1.1f;
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .3f).WithGloss(.3f)).AddStandingBox(new(Width, .05f, Depth), edgeRadius: .02f);
        using var _ = mesh.PushTransform(new Vector3(0, .055f, 0), pitch: 90);
        mesh.SetPaint(White);
        mesh.ForBothSides(Width / 2 - .3f, x =>
        {
            var stripe = Symbols.CreateRectangle(mesh, width: .12f, Depth - .2f, cornerRadius: .04f, -Depth / 2 + .1f);
            using (mesh.PushTransform(x, 0, 0)) mesh.AddExtruded(stripe, thickness: .02f, edgeRadius: .005f);
        });
        mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, radius: .46f), thickness: .02f, edgeRadius: .005f);
    });

    /// <summary>Creates the 3D model of a slide along a path, with raised edges on both sides.</summary>
    /// <param name="line">Points on the path, from top to bottom.</param>
    public static Model CreateSlide(IReadOnlyList<Vector3> line) => Model.Create(mesh =>
    {
        const float HalfWidth = .62f;
        const float WallThickness = .05f;
        const float RimHeight = .3f;
        mesh.SetPaint(Palette.Honey.WithGloss(.8f));
        AddTrough(mesh, line, HalfWidth, bottom: -.06f, isInside: true);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .4f).WithGloss(.6f));
        AddTrough(mesh, line, HalfWidth + WallThickness, bottom: -.12f, isInside: false);
        mesh.SetPaint(Palette.Poppy.WithGloss(.7f));
        foreach (float side in (float[])[-1, 1])
        {
            // The rim covers the upper edges of the inner and the outer surface.
            float distance = side * (HalfWidth + .02f);
            var rim = line.Select((position, i) => position.Add(y: RimHeight) + GetSideways(GetDirection(line, i)) * distance);
            mesh.AddTube(radius: .095f, segments: 8, [.. rim]);
        }
    });

    // Adds a surface of the slide's trough along a path, with half an ellipse of vertices at each point. The height of the bottom is
    // relative to the path.
    static void AddTrough(MeshBuilder mesh, IReadOnlyList<Vector3> line, float halfWidth, float bottom, bool isInside)
    {
        const float Depth = .34f;
        uint[] previousRow = [];
        for (int i = 0; i < line.Count; i++)
        {
            var centre = line[i];
            var forward = GetDirection(line, i);
            var side = GetSideways(forward);
            var up = Vector3.Cross(forward, side);
            uint[] row = [.. Angle.DirectionsBetween(180, 360, steps: 10).Select(AddVertex)];
            if (i > 0) AddQuads(mesh, previousRow, row);
            previousRow = row;

            uint AddVertex(Vector2 direction)
            {
                var position = centre + side * direction.X * halfWidth + up * ((direction.Y + 1) * Depth + bottom);
                var outward = side * direction.X + up * direction.Y * .9f;
                return mesh.AddVertex(position, isInside ? -outward : outward);
            }
        }
    }

    static void AddQuads(MeshBuilder mesh, uint[] previousRow, uint[] row)
    {
        for (int i = 1; i < row.Length; i++) mesh.AddQuad(previousRow[i - 1], previousRow[i], row[i], row[i - 1]);
    }

    static Vector3 GetDirection(IReadOnlyList<Vector3> line, int index) =>
        (line[Math.Min(index + 1, line.Count - 1)] - line[Math.Max(index - 1, 0)]).Normalized();

    static Vector3 GetSideways(Vector3 direction) => Vector3.Cross(Vector3.UnitY, direction).Normalized();
}
