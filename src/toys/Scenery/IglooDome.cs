namespace Toybox.Toys.Scenery;

/// <summary>Model of the dome of an <see cref="Igloo"/>, built from rows of snow bricks.</summary>
static class IglooDome
{
    public const float Radius = 2.6f;

    public static void Draw(MeshBuilder mesh)
    {
        DrawBricks(mesh);
        DrawInside(mesh);
    }

    static void DrawBricks(MeshBuilder mesh)
    {
        int rows = mesh.Level == DetailLevel.Far ? 3 : 5;
        for (int row = 0; row < rows; row++) DrawRow(mesh, row, GetWallPoint(row), GetWallPoint(row + 1));

        Vector2 GetWallPoint(int edge) => Angle.Direction(90f * edge / rows) * Radius * new Vector2(1, .95f);
    }

    // Draws a ring of bricks between two points on the side view of the wall. The bricks vary slightly, and each row is shifted by half a
    // brick.
    static void DrawRow(MeshBuilder mesh, int row, Vector2 lower, Vector2 upper)
    {
        int brickCount = Math.Max(4, (int)(lower.X * 4.2f));
        float jointAngle = 3 / (lower.X + .5f);
        for (int i = 0; i < brickCount; i++)
        {
            float startAngle = 360f * (i + row % 2 * .5f) / brickCount;
            float endAngle = startAngle + 360f / brickCount;
            int gloss = 90 + (i * 7 + row * 3) % 4 * 10;
            float protrusion = (i * 5 + row) % 3 * .02f;
            mesh.Paint = SnowAndIce.SnowPaint with { Gloss = (byte)gloss };
            DrawBrick(mesh, lower, upper, startAngle + jointAngle, endAngle, protrusion);
        }
    }

    static void DrawInside(MeshBuilder mesh)
    {
        var dome = Outline.Arc(new(Radius * .985f, Radius * .935f), mesh.GetStepCount(10, min: 5), fromDegrees: 90);
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .35f).WithGloss(.3f);
        mesh.AddRevolved(segments: 24, dome);
    }

    // Draws a snow brick of an igloo, between two heights and two angles.
    static void DrawBrick(MeshBuilder mesh, Vector2 lower, Vector2 upper, float from, float to, float protrusion)
    {
        int parts = mesh.GetStepCount(3);
        uint[]? previousRow = null;
        for (int i = 0; i <= parts; i++)
        {
            var direction = Angle.Direction(from + (to - from) * i / parts);
            uint[] row =
            [
                AddCorner(direction, .02f, lift: -.06f, lean: -1.5f),
                AddCorner(direction, .1f, lift: .03f, lean: -.3f),
                AddCorner(direction, .9f, lift: .03f, lean: .3f),
                AddCorner(direction, .98f, lift: -.06f, lean: 1.5f),
            ];
            if (previousRow is not null)
                for (int k = 0; k < 3; k++) mesh.AddQuad(previousRow[k], previousRow[k + 1], row[k + 1], row[k]);
            previousRow = row;
        }

        uint AddCorner(Vector2 direction, float progress, float lift, float lean)
        {
            var position = Vector2.Lerp(lower, upper, progress);
            var normal = Vector2.Normalize(position + new Vector2(0, lean));
            position = Vector2.Normalize(position) * (lower.Length() + .03f + protrusion + lift);
            return mesh.AddVertex(new(position.X * direction.X, position.Y, position.X * direction.Y),
                new(normal.X * direction.X, normal.Y, normal.X * direction.Y));
        }
    }
}
