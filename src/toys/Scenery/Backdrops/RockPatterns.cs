using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>Ground patterns of layered rock and of craters.</summary>
static class RockPatterns
{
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
        GroundPatterns.DrawGentleRelief(mesh, pattern, height: .12f);
    }
}
