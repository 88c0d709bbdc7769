using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>Ground patterns of layered rock and of craters.</summary>
static class RockPatterns
{
    const int Layers = 7;

    /// <summary>Number of segments along a layer of rock.</summary>
    const int Steps = 16;

    /// <summary>Draws layers of rock in different shades, with wavy boundaries between them.</summary>
    public static void DrawRock(MeshBuilder mesh, Pattern pattern)
    {
        PatternGrid layerGrid = new(Layers), stepGrid = new(Steps);
        for (int layer = -1; layer <= Layers; layer++)
        {
            mesh.Paint = pattern.MixPaints(GetShade(layer));
            for (int i = 0; i < Steps; i++)
                mesh.AddQuad(AddFrontCorner(layer, i), AddFrontCorner(layer, i + 1), AddBackCorner(layer, i + 1), AddBackCorner(layer, i));
        }

        // The edges of each layer are tilted towards its neighbours, so that the layers look rounded.
        uint AddFrontCorner(int layer, int step) => mesh.AddVertex(GetBoundaryPoint(layer, step), GetNormal(layer, step, tilt: -.35f));
        uint AddBackCorner(int layer, int step) => mesh.AddVertex(GetBoundaryPoint(layer + 1, step), GetNormal(layer, step, tilt: .3f));

        // Returns a point on the wavy boundary in front of a layer.
        Vector3 GetBoundaryPoint(int layer, int step)
        {
            float angle = step * Tau / Steps;
            float phase = Tau * layerGrid.GetRandomFraction(0, layer);
            float z = layer + .26f * Sin(angle + phase) + .12f * Sin(3 * angle + 2 * phase);
            return new Vector3((float)step / Steps, 0, z / Layers) * Pattern.RepeatLength;
        }

        Vector3 GetNormal(int layer, int step, float tilt) =>
            new(.5f * (stepGrid.GetRandomFraction(step, GetRepeatedLayer(layer)) - .5f), 1, tilt);
    }

    /// <summary>Returns the shade of a rock layer, from 0 for the first colour of the pattern to 1 for the second.</summary>
    static float GetShade(int layer)
    {
        // Steps of three through the seven shades make neighbouring layers clearly different.
        int shadeIndex = GetRepeatedLayer(layer) * 3 % Layers;
        return shadeIndex / (Layers - 1f);
    }

    /// <summary>Wraps the index of a rock layer, so that the pattern repeats seamlessly.</summary>
    static int GetRepeatedLayer(int layer) => (layer + Layers) % Layers;

    public static void DrawCraters(MeshBuilder mesh, Pattern pattern)
    {
        new PatternGrid(3).Scatter(seed: 3, (position, variation) =>
        {
            using var _ = mesh.PushTransform(new Vector3(position.X, 0, position.Y), scale: .2f + .4f * variation);
            DrawCrater(mesh, pattern);
        });
        GroundPatterns.DrawGentleRelief(mesh, pattern, height: .12f);
    }

    static void DrawCrater(MeshBuilder mesh, Pattern pattern)
    {
        var rim = Outline.SmoothOpen(new(1.4f, 0), new(1.05f, .14f), new(.9f, .14f), new(.72f, .05f));
        mesh.SetPaint(pattern.FirstPaint).AddRevolved(segments: 32, rim);
        mesh.SetPaint(pattern.SecondPaint).AddMotif(default, Angle.Directions(16).Select(direction => direction * .76f), y: .06f);
    }
}
