using static System.MathF;
using static Toybox.Toys.Scenery.PatternShapes;

namespace Toybox.Toys.Scenery;

/// <summary>Draws patterns of natural ground, such as grass, sand and rock.</summary>
static class NaturalPatterns
{
    public static void DrawGrass(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.FirstColour.Mix(Palette.Pine, .2f).WithGloss(pattern.Gloss);
        new PatternGrid(5).Scatter(seed: 0, (position, variation) => DrawTuft(mesh, position, bladeHeight: .1f + .07f * variation));
        new PatternGrid(4).Scatter(seed: 5, (position, variation) => DrawFlower(mesh, pattern, position, startAngle: variation * 70));
        DrawGentleRelief(mesh, pattern, height: .11f);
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

    public static void DrawSand(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondPaint;
        new PatternGrid(5).Scatter(seed: 0, (position, variation) =>
        {
            float pebbleRadius = .03f + .04f * variation;
            mesh.AddMotif(position, Angle.Directions(6).Select(direction => direction * pebbleRadius));
        });
        mesh.Paint = pattern.FirstPaint;
        mesh.AddRelief(columns: 12, rows: 28, GetDuneHeight);

        static float GetDuneHeight(float x, float z)
        {
            float ripple = .03f * Sin(7 * z + x + 1.3f * Sin(2 * x + z));
            float dune = .07f * Sin(x + 2 * z);
            return ripple + dune;
        }
    }

    public static void DrawScatteredBlades(MeshBuilder mesh, Pattern pattern)
    {
        new PatternGrid(12).Scatter(seed: 0, (position, variation) =>
        {
            // The random number determines the angle, and its multiple the colour, so that blades at similar angles differ in colour.
            float fading = variation * 7 % .6f;
            mesh.Paint = pattern.SecondColour.Mix(pattern.FirstColour, fading).WithGloss(pattern.Gloss);
            mesh.AddBlade(position, degrees: variation * 180, length: .5f, width: .09f);
        });
        DrawGentleRelief(mesh, pattern, height: .08f);
    }

    public static void DrawSnow(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondColour.WithGlow(.8f, coloured: true);
        new PatternGrid(6).Scatter(seed: 0,
            (position, variation) => mesh.AddBlade(position, degrees: 0, length: .06f + .06f * variation, width: .1f));
        DrawGentleRelief(mesh, pattern, height: .13f);
    }

    public static void DrawWater(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondPaint;
        new PatternGrid(6).Scatter(seed: 0,
            (position, variation) => mesh.AddBlade(position, degrees: 0, length: .5f + .8f * variation, width: .1f));
        mesh.Paint = pattern.FirstPaint;
        mesh.AddRelief(columns: 8, rows: 16, (x, z) => .04f * Sin(4 * z + 1.5f * Sin(2 * x)));
    }

    public static void DrawRock(MeshBuilder mesh, Pattern pattern)
    {
        const int Layers = 7, Steps = 16;
        PatternGrid layerGrid = new(Layers), stepGrid = new(Steps);
        for (int layer = -1; layer <= Layers; layer++)
        {
            mesh.Paint = pattern.MixPaints(GetShade(layer));
            for (int i = 0; i < Steps; i++)
                mesh.AddQuad(AddCorner(layer, i, 0), AddCorner(layer, i + 1, 0), AddCorner(layer, i + 1, 1), AddCorner(layer, i, 1));
        }

        // Returns the shade of a layer, from 0 to 1. Steps of three through the seven shades make neighbouring layers clearly different.
        static float GetShade(int layer)
        {
            int repeatedLayer = (layer + Layers) % Layers;
            int shadeIndex = repeatedLayer * 3 % Layers;
            return shadeIndex / (Layers - 1f);
        }

        // Adds a vertex at the front edge (0) or back edge (1) of a layer.
        uint AddCorner(int layer, int step, int edge)
        {
            float angle = step * Tau / Steps;
            float start = Tau * layerGrid.GetRandomFraction(0, layer + edge);
            float z = layer + edge + .26f * Sin(angle + start) + .12f * Sin(3 * angle + 2 * start);
            var position = new Vector3((float)step / Steps, 0, z / Layers) * Pattern.RepeatLength;
            Vector3 normal = new(.5f * (stepGrid.GetRandomFraction(step, (layer + Layers) % Layers) - .5f), 1, edge == 0 ? -.35f : .3f);
            return mesh.AddVertex(position, normal);
        }
    }

    public static void DrawCraters(MeshBuilder mesh, Pattern pattern)
    {
        new PatternGrid(3).Scatter(seed: 3, (position, variation) =>
        {
            using var _ = mesh.PushTransform(new Vector3(position.X, 0, position.Y), scale: .2f + .4f * variation);
            var rim = Outline.SmoothOpen(new(1.4f, 0), new(1.05f, .14f), new(.9f, .14f), new(.72f, .05f));
            mesh.Paint = pattern.FirstPaint;
            mesh.AddRevolved(segments: 32, rim);
            mesh.Paint = pattern.SecondPaint;
            mesh.AddMotif(default, Angle.Directions(16).Select(direction => direction * .76f), y: .06f);
        });
        DrawGentleRelief(mesh, pattern, height: .12f);
    }

    /// <summary>Draws slightly uneven ground for a pattern.</summary>
    static void DrawGentleRelief(MeshBuilder mesh, Pattern pattern, float height)
    {
        mesh.Paint = pattern.FirstPaint;
        mesh.AddRelief(columns: 10, rows: 10, (x, z) => height * (Sin(x + 2 * z + Sin(x)) + .6f * Sin(2 * x - z + 1)));
    }
}
