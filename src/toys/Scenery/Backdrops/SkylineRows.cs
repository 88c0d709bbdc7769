using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>
/// Drawing methods for the different types of <see cref="Skyline"/>, such as hills, trees and mountains. Each method draws one row.
/// </summary>
static class SkylineRows
{
    const float Width = Skyline.RepeatLength;

    public static void DrawHills(SkylineRow row) =>
        row.DrawHills(height: 1.5f + 1.4f * row.Number, waveHeight: .65f + .3f * row.Number);

    public static void DrawTrees(SkylineRow row)
    {
        var mesh = row.Mesh;
        if (!row.IsFarthest) row.Scatter(row.IsNearest ? 9 : 12, DrawTree);
        row.DrawHills(height: .8f + 1.7f * row.Number, waveHeight: .3f + .35f * row.Number);

        void DrawTree(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row.Number * 1.3f, -.6f), scale: .75f + .5f * variation);
            mesh.Paint = row.Colour.Mix(Palette.Honey, DeriveVariation(variation, factor: 5, max: .25f)).WithGloss(.15f);
            mesh.AddMetaballs([new(0, 3, 0, 1.25f), new(-.9f, 2.3f, 0, .9f), new(.9f, 2.35f, 0, .95f)], blendDistance: .3f,
                detail: row.IsNearest ? 8 : 6);
            mesh.Paint = Palette.Cocoa.Mix(row.Colour, .35f).WithGloss(.1f);
            mesh.AddRevolved(segments: 12, edgeRadius: 0, new(.26f, -1), new(.18f, 2));
        }
    }

    public static void DrawFirs(SkylineRow row)
    {
        var mesh = row.Mesh;
        if (!row.IsFarthest) row.Scatter(14 + 6 * row.Number, DrawFir);
        row.DrawHills(height: .6f + 1.9f * row.Number, waveHeight: .3f + .4f * row.Number);

        void DrawFir(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row.Number * 1.2f, -.6f), scale: .65f + .6f * variation);
            mesh.Paint = row.Colour.Mix(Palette.Milk, DeriveVariation(variation, factor: 5, max: .12f)).WithGloss(.15f);
            mesh.AddRevolved(segments: 18, edgeRadius: 0,
                new(0, .3f), new(1.3f, .4f), new(.55f, 1.7f), new(1, 1.7f), new(.35f, 2.9f), new(.68f, 2.9f), new(0, 4.3f));
        }
    }

    public static void DrawMountains(SkylineRow row)
    {
        var mesh = row.Mesh;
        if (!row.IsNearest) row.Scatter(5, DrawMountain);
        row.DrawHills(height: 1 + .5f * row.Number, waveHeight: .5f, row.IsNearest ? row.Colour.Mix(Palette.Milk, .5f) : row.Colour);

        void DrawMountain(float x, float variation)
        {
            float height = 2.6f + 2 * row.Number + 3 * variation;
            float halfWidth = height * .95f;
            var snowCap =
                Outline.SmoothOpen(new(halfWidth * .33f, height * .68f), new(halfWidth * .12f, height * .92f), new(0, height * .97f));
            var slope =
                Outline.SmoothOpen(new(halfWidth * 1.3f, -2), new(halfWidth * .7f, height * .3f), new(halfWidth * .3f, height * .7f));
            using var _ = mesh.PushTransform(x, 0, 0);
            using var flat = mesh.PushScale(z: .35f);
            mesh.Paint = WildPlants.SnowPaint;
            mesh.AddRevolved(segments: 24, snowCap);
            mesh.Paint = row.Colour.WithGloss(.1f);
            mesh.AddRevolved(segments: 24, slope);
        }
    }

    public static void DrawMesas(SkylineRow row)
    {
        const int LayerCount = 4;
        var mesh = row.Mesh;
        if (!row.IsNearest) row.Scatter(3 + row.Number, DrawMesa, seed: 3);
        row.DrawHills(height: .9f + .5f * row.Number, waveHeight: .4f, row.Colour.Mix(Palette.Straw, .35f));

        void DrawMesa(float x, float variation)
        {
            float halfWidth = 1.4f + DeriveVariation(variation, factor: 7, max: 2.4f);
            float layerHeight = .9f + .3f * row.Number + .5f * variation;
            for (int i = 0; i < LayerCount; i++)
            {
                bool isFoot = i == 0;
                float bottomWidth = halfWidth * (1.12f - .07f * i) + (isFoot ? 2.4f : 0);
                float topWidth = halfWidth * (1.08f - .07f * i);
                float bottom = (isFoot ? -1 : layerHeight * (i + .4f)) - .2f;
                float top = layerHeight * (i + 1.4f);
                var layer = mesh.RoundedOutline(.25f,
                    new(x - bottomWidth, bottom), new(x + bottomWidth, bottom), new(x + topWidth, top), new(x - topWidth, top));
                mesh.Paint = row.Colour.Mix(Palette.Straw, i % 2 * .2f).WithGloss(.1f);
                mesh.AddExtruded(layer, thickness: 2.4f - .2f * i, edgeRadius: .25f);
            }
        }
    }

    public static void DrawTown(SkylineRow row)
    {
        var mesh = row.Mesh;
        const int Houses = 12;
        const float HouseWidth = Width / Houses;
        const float HalfHouseWidth = HouseWidth / 2;
        PatternGrid grid = new(Houses);
        for (int i = 0; i < Houses; i++)
        {
            float variation = grid.GetRandomFraction(i, row.Number);
            float height = 1.8f + .9f * row.Number + (1.6f + .8f * row.Number) * variation;
            using var _ = mesh.PushTransform((i + row.Number * .4f) * HouseWidth - Width / 2, 0, i % 2 * .3f);
            DrawWindows(i, height);
            DrawHouseFront(i, height, variation);
        }

        void DrawHouseFront(int house, float height, float variation)
        {
            bool hasGable = house % 3 == 0;
            float roofHeight = hasGable ? 1.3f : .01f;
            var front = mesh.RoundedOutline(.15f, new(-HalfHouseWidth, SkylineRow.BottomY), new(HalfHouseWidth, SkylineRow.BottomY),
                new(HalfHouseWidth, height), new(0, height + roofHeight), new(-HalfHouseWidth, height));
            mesh.Paint = row.Colour.Mix(Palette.Blossom, DeriveVariation(variation, factor: 7, max: .2f)).WithGloss(.1f);
            mesh.AddExtruded(front, thickness: 1, edgeRadius: .12f);
        }

        void DrawWindows(int house, float height)
        {
            const float StoreyHeight = 1.3f;
            var glass = row.Colour.Mix(Palette.Milk, .35f).WithGloss(.1f);
            for (int storey = 0; storey < (height - 1.4f) / StoreyHeight; storey++)
                for (int column = 0; column < 3; column++)
                {
                    bool isLit = grid.GetRandomFraction(house, storey, seed: row.Number * 3 + column) < .35f;
                    mesh.Paint = isLit ? glass.WithGlow(.8f - .2f * row.Number) : glass;
                    using (mesh.PushTransform(new Vector3(0, 0, -.53f), pitch: -90))
                        mesh.AddFlatRectangle(column - 1.25f, height - StoreyHeight - storey * StoreyHeight, width: .5f, depth: .7f);
                }
        }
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

    public static void DrawClouds(SkylineRow row)
    {
        var mesh = row.Mesh;
        row.Scatter(6, DrawCloud);
        row.DrawHills(height: row.Number * .9f - .8f, waveHeight: .2f);

        void DrawCloud(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row.Number * .9f - 1, 0), scale: 1 + .6f * variation);
            using var flat = mesh.PushScale(1.45f, 1, .45f);
            mesh.Paint = row.Colour.WithGloss(0);
            mesh.AddMetaballs([new(0, .6f, 0, 1.6f), new(1.8f, 0, 0, 1.25f), new(-1.8f, -.1f, 0, 1.2f)], blendDistance: .35f, detail: 12);
        }
    }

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

    // Derives another random number, from 0 to max, from an object's random number. It varies faster, so that the two seem independent.
    static float DeriveVariation(float variation, int factor, float max) => variation * factor % max;
}
