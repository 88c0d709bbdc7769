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

    // Draws a ring of bricks between two points on the side view of the wall. Each row is shifted by half a brick.
    static void DrawRow(MeshBuilder mesh, int row, Vector2 lower, Vector2 upper)
    {
        int brickCount = Math.Max(4, (int)(lower.X * 4.2f));
        float jointAngle = 3 / (lower.X + .5f);
        for (int i = 0; i < brickCount; i++)
        {
            float startAngle = 360f * (i + row % 2 * .5f) / brickCount;
            float endAngle = startAngle + 360f / brickCount;
            mesh.Paint = SnowAndIce.SnowPaint with { Gloss = GetGloss(row, i) };
            new SnowBrick(lower, upper, startAngle + jointAngle, endAngle, GetProtrusion(row, i)).Draw(mesh);
        }
    }

    // Return the gloss and the protrusion of a brick, which differ slightly between neighbouring bricks.
    static byte GetGloss(int row, int brick) => (byte)(90 + (brick * 7 + row * 3) % 4 * 10);
    static float GetProtrusion(int row, int brick) => (brick * 5 + row) % 3 * .02f;

    static void DrawInside(MeshBuilder mesh)
    {
        var dome = Outline.Arc(new(Radius * .985f, Radius * .935f), mesh.GetStepCount(10, min: 5), fromDegrees: 90);
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .35f).WithGloss(.3f);
        mesh.AddRevolved(segments: 24, dome);
    }
}
