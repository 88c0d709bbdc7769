using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of waves with distant islands, or rows of rocks with corals, to a <see cref="Skyline"/>.</summary>
static class SkylineSea
{
    const int LayersPerRow = 3;

    /// <summary>Index of the layer of water behind which the islands rise. It has no waves.</summary>
    const int HorizonLayer = (Skyline.RowCount - 1) * LayersPerRow - 1;

    /// <summary>Difference in height between two layers of water, in units.</summary>
    const float LayerSpacing = .52f;

    /// <summary>Draws a row of the sea: islands in the farthest row, otherwise water.</summary>
    public static void DrawSea(SkylineRow row)
    {
        if (row.IsFarthest) DrawIslands(row);
        else DrawWater(row);
    }

    /// <summary>Draws water as flat layers with waves on their upper edges. The nearest layer is the foam.</summary>
    static void DrawWater(SkylineRow row)
    {
        for (int i = 0; i < LayersPerRow; i++)
        {
            int layer = row.Number * LayersPerRow + i;
            float blueness = layer * .11f - .1f;
            Colour colour = layer == 0 ? Palette.Milk : row.Skyline.NearColour.Mix(Palette.Ocean, blueness);
            using var _ = row.Mesh.PushTransform(0, 0, i * 2);
            row.DrawWavyBoard(colour, steps: 144, angle => GetSurfaceHeight(layer, angle), bottom: layer * LayerSpacing - 1.5f);
        }
    }

    static float GetSurfaceHeight(int layer, float angle)
    {
        float waveHeight = layer == HorizonLayer ? 0 : .11f * Sin(angle * (12 + layer) + layer * 2);
        return .2f + layer * LayerSpacing + waveHeight;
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
        row.Scatter(6, (x, variation) =>
        {
            using var _ = row.Mesh.PushTransform(new Vector3(x, 0, 0), scale: (.7f + .8f * variation) * (1 + .35f * row.Number));
            DrawRock(row);
            var coralColour = variation > .5f ? Palette.Blossom : Palette.Lime;
            DrawCoral(row.Mesh, row.Colour.Mix(coralColour, .45f - .2f * row.Number));
        });
        row.DrawHills(height: .6f + .6f * row.Number, waveHeight: .4f);
    }

    static void DrawRock(SkylineRow row)
    {
        row.Mesh.Paint = row.Colour.WithGloss(.1f);
        row.Mesh.AddMetaballs([new(0, .7f, 0, 1.4f), new(1.5f, .2f, 0, 1), new(-.5f, 1.9f, 0, .9f), new(-1.6f, .2f, 0, .9f)],
            blendDistance: .3f, detail: 8);
    }

    /// <summary>Draws a coral with three branches on the right side of a rock.</summary>
    static void DrawCoral(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.1f);
        for (int branch = -1; branch <= 1; branch++)
        {
            float tipHeight = branch == 0 ? 2.7f : 2.2f;
            mesh.AddTube(radius: .16f, segments: 10,
                new(1.3f, .9f, 0), new(1.3f + branch * .45f, 1.6f, 0), new(1.35f + branch * .6f, tipHeight, 0));
        }
    }
}
