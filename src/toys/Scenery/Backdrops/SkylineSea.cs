using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of waves with distant islands, or rows of rocks with corals, to a <see cref="Skyline"/>.</summary>
static class SkylineSea
{
    /// <summary>Number of flat layers of waves in each row of the skyline.</summary>
    const int LayersPerRow = 3;

    /// <summary>Index of the farthest layer of waves, whose upper edge is the horizon.</summary>
    const int HorizonLayer = (Skyline.RowCount - 1) * LayersPerRow - 1;

    public static void DrawSea(SkylineRow row)
    {
        if (row.IsFarthest)
        {
            DrawIslands(row);
            return;
        }
        for (int i = 0; i < LayersPerRow; i++)
        {
            const float LayerDistance = 2;
            using var _ = row.Mesh.PushTransform(0, 0, i * LayerDistance);
            DrawWaves(row, row.Number * LayersPerRow + i);
        }
    }

    /// <summary>Draws a layer of waves. Each layer is higher than the layer in front of it.</summary>
    /// <param name="layer">Index of the layer. The nearest layer, 0, is the foam.</param>
    static void DrawWaves(SkylineRow row, int layer)
    {
        const float HeightDifference = .52f;
        float amplitude = layer == HorizonLayer ? 0 : .11f;
        int waveCount = 12 + layer;
        float phase = layer * 2;
        Colour colour = layer == 0 ? Palette.Milk : row.Skyline.NearColour.Mix(Palette.Ocean, layer * .11f - .1f);
        row.DrawSilhouette(colour, steps: 144, GetTop, bottom: layer * HeightDifference - 1.5f);

        float GetTop(float angle) => .2f + layer * HeightDifference + amplitude * Sin(angle * waveCount + phase);
    }

    static void DrawIslands(SkylineRow row)
    {
        row.Mesh.Paint = row.Skyline.FarColour.WithGloss(.1f);
        row.Scatter(2, (x, variation) =>
        {
            using var _ = row.Mesh.PushTransform(x, 2, 0);
            row.Mesh.AddIsland(8 + 6 * variation, 1.6f + variation);
        });
    }

    public static void DrawReef(SkylineRow row)
    {
        var mesh = row.Mesh;
        row.Scatter(6, DrawRockWithCoral);
        row.DrawHills(height: .6f + .6f * row.Number, waveHeight: .4f);

        void DrawRockWithCoral(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, 0, 0), scale: (.7f + .8f * variation) * (1 + .35f * row.Number));
            mesh.Paint = row.Colour.WithGloss(.1f);
            mesh.AddMetaballs([new(0, .7f, 0, 1.4f), new(1.5f, .2f, 0, 1), new(-.5f, 1.9f, 0, .9f), new(-1.6f, .2f, 0, .9f)],
                blendDistance: .3f, detail: 8);
            mesh.Paint = row.Colour.Mix(variation > .5f ? Palette.Blossom : Palette.Lime, .45f - .2f * row.Number).WithGloss(.1f);
            for (int twig = -1; twig <= 1; twig++)
            {
                float tipHeight = twig == 0 ? 2.7f : 2.2f;
                mesh.AddTube(radius: .16f, segments: 10,
                    new(1.3f, .9f, 0), new(1.3f + twig * .45f, 1.6f, 0), new(1.35f + twig * .6f, tipHeight, 0));
            }
        }
    }
}
