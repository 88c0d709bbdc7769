using static Mobbi.FireRescue.TowerColours;

namespace Mobbi.FireRescue;

/// <summary>3D model of a platform of the training tower.</summary>
static class TowerPlatformModel
{
    // Z position of the back edge of each platform of the training tower, in units.
    const float PlatformBack = 1.2f;
    const float RailingZ = PlatformBack - .1f;

    const float DeckThickness = .14f;

    /// <summary>Creates the 3D model of a platform on the training tower, with a wooden floor, a railing and support poles.</summary>
    /// <param name="frontZ">Z position of the front edge.</param>
    /// <param name="height">Height of the platform above the ground.</param>
    public static Model CreatePlatform(float width, float frontZ, float height) => Model.Create(mesh =>
    {
        DrawDeck(mesh, width, frontZ);
        int columns = Math.Max(2, (int)MathF.Round(width / 2.3f) + 1);
        for (int column = 0; column < columns; column++)
        {
            float x = GetColumnX(column);
            DrawPole(mesh, x, frontZ + .1f, height);
            DrawPole(mesh, x, RailingZ, height);
            if (column == 0) continue;
            float previousX = GetColumnX(column - 1);
            // The diagonal braces alternate in direction.
            if (column % 2 == 0) DrawBrace(mesh, upperX: x, lowerX: previousX, height);
            else DrawBrace(mesh, upperX: previousX, lowerX: x, height);
        }
        DrawRailing(mesh, width);

        float GetColumnX(int column) => (width - .1f) * (column / (columns - 1f) - .5f);
    });

    static void DrawDeck(MeshBuilder mesh, float width, float frontZ)
    {
        const float PlankWidth = .36f;
        float depth = PlatformBack - frontZ;
        int plankCount = (int)MathF.Round(depth / PlankWidth);
        for (int i = 0; i < plankCount; i++)
        {
            Vector3 size = new(width, DeckThickness, depth / plankCount - .02f);
            mesh.SetPaint(White.Mix(Palette.Straw, .12f + i % 2 * .16f).WithGloss(.25f));
            mesh.AddBox(0, -DeckThickness / 2, frontZ + (i + .5f) * depth / plankCount, size, edgeRadius: .03f);
        }
        mesh.SetPaint(OrangeLacquer).AddBox(0, -DeckThickness - .05f, frontZ + .05f, new(width + .1f, .22f, .14f), edgeRadius: .05f);
    }

    // Adds a pole below a platform of the training tower, with a steel foot.
    static void DrawPole(MeshBuilder mesh, float x, float z, float height)
    {
        Vector3 foot = new(x, -height, z);
        mesh.SetPaint(OrangeLacquer).AddTube(radius: .1f, segments: 10, new(x, -DeckThickness, z), foot);
        mesh.SetPaint(Steel.WithGloss(.9f))
            .AddRevolved(foot, segments: 14, edgeRadius: .02f, new(0, 0), new(.16f, 0), new(.16f, .05f), new(0, .05f));
    }

    static void DrawBrace(MeshBuilder mesh, float upperX, float lowerX, float height)
    {
        mesh.SetPaint(White)
            .AddTube(radius: .04f, segments: 8, new(upperX, -DeckThickness - .1f, RailingZ), new(lowerX, -height + .1f, RailingZ));
    }

    static void DrawRailing(MeshBuilder mesh, float width)
    {
        float endX = width / 2 - .05f;
        mesh.SetPaint(White);
        foreach (float y in (float[])[.55f, 1.05f])
            mesh.AddTube(radius: .05f, segments: 8, new(-endX, y, RailingZ), new(endX, y, RailingZ));
        mesh.SetPaint(OrangeLacquer);
        mesh.ForBothSides(endX, x => mesh.AddTube(radius: .065f, segments: 8, new(x, 0, RailingZ), new(x, 1.12f, RailingZ)));
    }
}
