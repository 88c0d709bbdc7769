using static System.MathF;
using static Toybox.Toys.Scenery.PatternShapes;

namespace Toybox.Toys.Scenery;

/// <summary>Draws patterns of natural ground, such as grass, sand and rock.</summary>
static class NaturalPatterns
{
    public static void DrawGrass(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.FirstColour.Mix(Palette.Pine, .2f).WithGloss(pattern.Gloss);
        Scatter(5, 0, (position, variation) =>
        {
            for (int i = -1; i <= 1; i++)
            {
                float bladeHeight = (.1f + .07f * variation) * (i == 0 ? 1.3f : 1);
                mesh.AddTriangle(AddCorner(-.035f, 0), AddCorner(.035f, 0), AddCorner(i * .05f, bladeHeight));

                uint AddCorner(float x, float y) => mesh.AddVertex(new(position.X + i * .05f + x, y, position.Y), new(0, 1, -.3f));
            }
        });
        Scatter(4, 5, (position, variation) =>
        {
            mesh.Paint = Palette.Honey.WithGloss(0);
            mesh.AddMotif(position, Angle.Directions(6).Select(direction => direction * .035f), 2 * MotifHeight);
            mesh.Paint = pattern.SecondColour.WithGloss(0);
            mesh.AddMotif(position, Angle.Directions(10, variation * 70).Select((direction, i) => direction * (i % 2 == 0 ? .12f : .07f)));
        });
        DrawGentleRelief(mesh, pattern, height: .11f);
    }

    public static void DrawSand(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondColour.WithGloss(pattern.Gloss);
        Scatter(5, 0, (position, variation) =>
            mesh.AddMotif(position, Angle.Directions(6).Select(direction => direction * (.03f + .04f * variation))));
        mesh.Paint = pattern.FirstColour.WithGloss(pattern.Gloss);
        mesh.AddRelief(columns: 12, rows: 28, (x, z) => .03f * Sin(7 * z + x + 1.3f * Sin(2 * x + z)) + .07f * Sin(x + 2 * z));
    }

    public static void DrawStrewn(MeshBuilder mesh, Pattern pattern)
    {
        Scatter(12, 0, (position, variation) =>
        {
            mesh.Paint = pattern.SecondColour.Mix(pattern.FirstColour, variation * 7 % .6f).WithGloss(pattern.Gloss);
            mesh.AddBlade(position, variation * 180, length: .5f, width: .09f);
        });
        DrawGentleRelief(mesh, pattern, height: .08f);
    }

    public static void DrawSnow(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondColour.WithGlow(.8f, coloured: true);
        Scatter(6, 0, (position, variation) => mesh.AddBlade(position, 0, .06f + .06f * variation, width: .1f));
        DrawGentleRelief(mesh, pattern, height: .13f);
    }

    public static void DrawWater(MeshBuilder mesh, Pattern pattern)
    {
        mesh.Paint = pattern.SecondColour.WithGloss(pattern.Gloss);
        Scatter(6, 0, (position, variation) => mesh.AddBlade(position, 0, .5f + .8f * variation, width: .1f));
        mesh.Paint = pattern.FirstColour.WithGloss(pattern.Gloss);
        mesh.AddRelief(columns: 8, rows: 16, (x, z) => .04f * Sin(4 * z + 1.5f * Sin(2 * x)));
    }

    public static void DrawRock(MeshBuilder mesh, Pattern pattern)
    {
        const int Layers = 7, Steps = 16;
        for (int layer = -1; layer <= Layers; layer++)
        {
            // Layers repeat, and neighbouring ones differ clearly in their shade.
            int repeatedLayer = (layer + Layers) % Layers;
            float shade = repeatedLayer * 3 % Layers / (Layers - 1f);
            mesh.Paint = pattern.FirstColour.Mix(pattern.SecondColour, shade).WithGloss(pattern.Gloss);
            for (int i = 0; i < Steps; i++)
                mesh.AddQuad(AddCorner(layer, i, 0), AddCorner(layer, i + 1, 0), AddCorner(layer, i + 1, 1), AddCorner(layer, i, 1));
        }

        // Adds a vertex at the front edge (0) or back edge (1) of a layer.
        uint AddCorner(int layer, int step, int edge)
        {
            float angle = step * Tau / Steps;
            float start = Tau * Hash(0, layer + edge, Layers);
            float z = layer + edge + .26f * Sin(angle + start) + .12f * Sin(3 * angle + 2 * start);
            var position = new Vector3((float)step / Steps, 0, z / Layers) * Pattern.RepeatLength;
            Vector3 normal = new(.5f * (Hash(step, (layer + Layers) % Layers, Steps) - .5f), 1, edge == 0 ? -.35f : .3f);
            return mesh.AddVertex(position, normal);
        }
    }

    public static void DrawCraters(MeshBuilder mesh, Pattern pattern)
    {
        Scatter(3, 3, (position, variation) =>
        {
            using var _ = mesh.PushTransform(new Vector3(position.X, 0, position.Y), scale: .2f + .4f * variation);
            mesh.Paint = pattern.FirstColour.WithGloss(pattern.Gloss);
            mesh.AddRevolved(segments: 32, Outline.SmoothOpen(new(1.4f, 0), new(1.05f, .14f), new(.9f, .14f), new(.72f, .05f)));
            mesh.Paint = pattern.SecondColour.WithGloss(pattern.Gloss);
            mesh.AddMotif(default, Angle.Directions(16).Select(direction => direction * .76f), .06f);
        });
        DrawGentleRelief(mesh, pattern, height: .12f);
    }

    /// <summary>Draws slightly uneven ground for a pattern.</summary>
    static void DrawGentleRelief(MeshBuilder mesh, Pattern pattern, float height)
    {
        mesh.Paint = pattern.FirstColour.WithGloss(pattern.Gloss);
        mesh.AddRelief(columns: 10, rows: 10, (x, z) => height * (Sin(x + 2 * z + Sin(x)) + .6f * Sin(2 * x - z + 1)));
    }
}
