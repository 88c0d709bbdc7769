using static Toybox.Toys.Scenery.PatternShapes;

namespace Toybox.Toys.Scenery;

/// <summary>Ground pattern of a meadow, with tufts of grass and flowers.</summary>
static class GrassPattern
{
    public static void DrawGrass(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.FirstColour.Mix(Palette.Pine, .2f).WithGloss(pattern.Gloss);
        new PatternGrid(5).Scatter(seed: 0, (position, variation) => DrawTuft(mesh, position, bladeHeight: .1f + .07f * variation));
        new PatternGrid(4).Scatter(seed: 5, (position, variation) => DrawFlower(mesh, pattern, position, startAngle: variation * 70));
        GroundPatterns.DrawGentleRelief(mesh, pattern, height: .11f);
    }

    // Draws three upright blades of grass. The blade in the middle is the longest.
    static void DrawTuft(MeshBuilder mesh, Vector2 position, float bladeHeight)
    {
        const float HalfBladeWidth = .035f, BladeSpacing = .05f;
        for (int i = -1; i <= 1; i++)
        {
            float height = bladeHeight * (i == 0 ? 1.3f : 1);
            mesh.AddTriangle(AddCorner(-HalfBladeWidth, 0), AddCorner(HalfBladeWidth, 0), AddCorner(i * BladeSpacing, height));

            uint AddCorner(float x, float y) =>
                mesh.AddVertex(new(position.X + i * BladeSpacing + x, y, position.Y), normal: new(0, 1, -.3f));
        }
    }

    static void DrawFlower(MeshBuilder mesh, Pattern pattern, Vector2 position, float startAngle)
    {
        const float CentreRadius = .035f, PetalRadius = .12f, NotchRadius = .07f;
        var centre = Angle.Directions(6).Select(direction => direction * CentreRadius);
        var petals = Angle.Directions(10, startAngle).Select((direction, i) => direction * (i % 2 == 0 ? PetalRadius : NotchRadius));
        mesh.Paint = Palette.Honey.WithGloss(0);
        mesh.AddMotif(position, centre, 2 * MotifHeight);
        mesh.Paint = pattern.SecondColour.WithGloss(0);
        mesh.AddMotif(position, petals);
    }
}
