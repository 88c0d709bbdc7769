using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of waves with distant islands, or rows of rocks with corals, to a <see cref="Skyline"/>.</summary>
static class SkylineSea
{
    public static void DrawSea(SkylineRow row)
    {
        var mesh = row.Mesh;
        const int BoardsPerRow = 3;
        const int HorizonBoard = (Skyline.RowCount - 1) * BoardsPerRow - 1;
        const float BoardSpacing = .52f;
        if (row.IsFarthest)
        {
            DrawIslands(row);
            return;
        }
        // Draw the sea as rows of flat boards with waves on their upper edge. The nearest board is the foam.
        for (int i = 0; i < BoardsPerRow; i++)
        {
            int board = row.Number * BoardsPerRow + i;
            float depth = board * .11f - .1f;
            Colour colour = board == 0 ? Palette.Milk : row.Skyline.NearColour.Mix(Palette.Ocean, depth);
            using var _ = mesh.PushTransform(0, 0, i * 2);
            row.DrawWavyBoard(colour, steps: 144, angle => GetTop(board, angle), bottom: board * BoardSpacing - 1.5f);
        }

        static float GetTop(int board, float angle)
        {
            float waveHeight = board == HorizonBoard ? 0 : .11f * Sin(angle * (12 + board) + board * 2);
            return .2f + board * BoardSpacing + waveHeight;
        }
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
