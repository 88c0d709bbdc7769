using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>Draws one repeat of the rows of each kind of <see cref="Skyline"/>. Row 0 is the nearest and lowest.</summary>
static class SkylineRows
{
    const float Width = Skyline.RepeatLength;
    const float BottomY = -4;

    public static void DrawHills(MeshBuilder mesh, int row, Skyline skyline) =>
        DrawHillBand(mesh, skyline.GetRowColour(row), row, height: 1.5f + 1.4f * row, waveHeight: .65f + .3f * row);

    public static void DrawTrees(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.GetRowColour(row);
        if (row < 2) ScatterAlong(row == 0 ? 9 : 12, row, DrawTree);
        DrawHillBand(mesh, colour, row, height: .8f + 1.7f * row, waveHeight: .3f + .35f * row);

        void DrawTree(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row * 1.3f, -.6f), scale: .75f + .5f * variation);
            mesh.Paint = colour.Mix(Palette.Honey, DeriveVariation(variation, factor: 5, max: .25f)).WithGloss(.15f);
            mesh.AddMetaballs([new(0, 3, 0, 1.25f), new(-.9f, 2.3f, 0, .9f), new(.9f, 2.35f, 0, .95f)], blendDistance: .3f,
                detail: row == 0 ? 8 : 6);
            mesh.Paint = Palette.Cocoa.Mix(colour, .35f).WithGloss(.1f);
            mesh.AddRevolved(segments: 12, edgeRadius: 0, new(.26f, -1), new(.18f, 2));
        }
    }

    public static void DrawFirs(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.GetRowColour(row);
        if (row < 2) ScatterAlong(14 + 6 * row, row, DrawFir);
        DrawHillBand(mesh, colour, row, height: .6f + 1.9f * row, waveHeight: .3f + .4f * row);

        void DrawFir(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row * 1.2f, -.6f), scale: .65f + .6f * variation);
            mesh.Paint = colour.Mix(Palette.Milk, DeriveVariation(variation, factor: 5, max: .12f)).WithGloss(.15f);
            mesh.AddRevolved(segments: 18, edgeRadius: 0,
                new(0, .3f), new(1.3f, .4f), new(.55f, 1.7f), new(1, 1.7f), new(.35f, 2.9f), new(.68f, 2.9f), new(0, 4.3f));
        }
    }

    public static void DrawMountains(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.GetRowColour(row);
        if (row > 0) ScatterAlong(5, row, DrawMountain);
        Colour hillColour = row == 0 ? colour.Mix(Palette.Milk, .5f) : colour;
        DrawHillBand(mesh, hillColour, row, height: 1 + .5f * row, waveHeight: .5f);

        void DrawMountain(float x, float variation)
        {
            float height = 2.6f + 2 * row + 3 * variation;
            float halfWidth = height * .95f;
            var snowCap =
                Outline.SmoothOpen(new(halfWidth * .33f, height * .68f), new(halfWidth * .12f, height * .92f), new(0, height * .97f));
            var slope =
                Outline.SmoothOpen(new(halfWidth * 1.3f, -2), new(halfWidth * .7f, height * .3f), new(halfWidth * .3f, height * .7f));
            using var _ = mesh.PushTransform(x, 0, 0);
            using var flat = mesh.PushScale(z: .35f);
            mesh.Paint = WildPlants.SnowPaint;
            mesh.AddRevolved(segments: 24, snowCap);
            mesh.Paint = colour.WithGloss(.1f);
            mesh.AddRevolved(segments: 24, slope);
        }
    }

    public static void DrawMesas(MeshBuilder mesh, int row, Skyline skyline)
    {
        const int LayerCount = 4;
        var colour = skyline.GetRowColour(row);
        if (row > 0) ScatterAlong(3 + row, row + 3, DrawMesa);
        DrawHillBand(mesh, colour.Mix(Palette.Straw, .35f), row, height: .9f + .5f * row, waveHeight: .4f);

        void DrawMesa(float x, float variation)
        {
            float halfWidth = 1.4f + DeriveVariation(variation, factor: 7, max: 2.4f);
            float layerHeight = .9f + .3f * row + .5f * variation;
            for (int i = 0; i < LayerCount; i++)
            {
                bool isFoot = i == 0;
                float bottomWidth = halfWidth * (1.12f - .07f * i) + (isFoot ? 2.4f : 0);
                float topWidth = halfWidth * (1.08f - .07f * i);
                float bottom = (isFoot ? -1 : layerHeight * (i + .4f)) - .2f;
                float top = layerHeight * (i + 1.4f);
                var layer = mesh.RoundedOutline(.25f,
                    new(x - bottomWidth, bottom), new(x + bottomWidth, bottom), new(x + topWidth, top), new(x - topWidth, top));
                mesh.Paint = colour.Mix(Palette.Straw, i % 2 * .2f).WithGloss(.1f);
                mesh.AddExtruded(layer, thickness: 2.4f - .2f * i, edgeRadius: .25f);
            }
        }
    }

    public static void DrawTown(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.GetRowColour(row);
        const int Houses = 12;
        const float HouseWidth = Width / Houses;
        const float HalfHouseWidth = HouseWidth / 2;
        for (int i = 0; i < Houses; i++)
        {
            float variation = PatternShapes.GetRandomFraction(i, row, Houses);
            float height = 1.8f + .9f * row + (1.6f + .8f * row) * variation;
            using var _ = mesh.PushTransform((i + row * .4f) * HouseWidth - Width / 2, 0, i % 2 * .3f);
            DrawWindows(i, height);
            DrawHouseFront(i, height, variation);
        }

        void DrawHouseFront(int house, float height, float variation)
        {
            bool hasGable = house % 3 == 0;
            float roofHeight = hasGable ? 1.3f : .01f;
            var front = mesh.RoundedOutline(.15f, new(-HalfHouseWidth, BottomY), new(HalfHouseWidth, BottomY),
                new(HalfHouseWidth, height), new(0, height + roofHeight), new(-HalfHouseWidth, height));
            mesh.Paint = colour.Mix(Palette.Blossom, DeriveVariation(variation, factor: 7, max: .2f)).WithGloss(.1f);
            mesh.AddExtruded(front, thickness: 1, edgeRadius: .12f);
        }

        void DrawWindows(int house, float height)
        {
            const float StoreyHeight = 1.3f;
            var glass = colour.Mix(Palette.Milk, .35f).WithGloss(.1f);
            for (int storey = 0; storey < (height - 1.4f) / StoreyHeight; storey++)
                for (int column = 0; column < 3; column++)
                {
                    bool isLit = PatternShapes.GetRandomFraction(house, storey, Houses, row * 3 + column) < .35f;
                    mesh.Paint = isLit ? glass.WithGlow(.8f - .2f * row) : glass;
                    using (mesh.PushTransform(new Vector3(0, 0, -.53f), pitch: -90))
                        mesh.AddFlatRectangle(column - 1.25f, height - StoreyHeight - storey * StoreyHeight, width: .5f, depth: .7f);
                }
        }
    }

    public static void DrawReef(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.GetRowColour(row);
        ScatterAlong(6, row, DrawRockWithCoral);
        DrawHillBand(mesh, colour, row, height: .6f + .6f * row, waveHeight: .4f);

        void DrawRockWithCoral(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, 0, 0), scale: (.7f + .8f * variation) * (1 + .35f * row));
            mesh.Paint = colour.WithGloss(.1f);
            mesh.AddMetaballs([new(0, .7f, 0, 1.4f), new(1.5f, .2f, 0, 1), new(-.5f, 1.9f, 0, .9f), new(-1.6f, .2f, 0, .9f)],
                blendDistance: .3f, detail: 8);
            mesh.Paint = colour.Mix(variation > .5f ? Palette.Blossom : Palette.Lime, .45f - .2f * row).WithGloss(.1f);
            for (int twig = -1; twig <= 1; twig++)
            {
                float tipHeight = twig == 0 ? 2.7f : 2.2f;
                mesh.AddTube(radius: .16f, segments: 10,
                    new(1.3f, .9f, 0), new(1.3f + twig * .45f, 1.6f, 0), new(1.35f + twig * .6f, tipHeight, 0));
            }
        }
    }

    public static void DrawClouds(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.GetRowColour(row);
        ScatterAlong(6, row, DrawCloud);
        DrawHillBand(mesh, colour, row, height: row * .9f - .8f, waveHeight: .2f);

        void DrawCloud(float x, float variation)
        {
            using var _ = mesh.PushTransform(new Vector3(x, row * .9f - 1, 0), scale: 1 + .6f * variation);
            using var flat = mesh.PushScale(1.45f, 1, .45f);
            mesh.Paint = colour.WithGloss(0);
            mesh.AddMetaballs([new(0, .6f, 0, 1.6f), new(1.8f, 0, 0, 1.25f), new(-1.8f, -.1f, 0, 1.2f)], blendDistance: .35f, detail: 12);
        }
    }

    public static void DrawSea(MeshBuilder mesh, int row, Skyline skyline)
    {
        const int IslandRow = 2, BoardsPerRow = 3;
        const int HorizonBoard = IslandRow * BoardsPerRow - 1;
        const float BoardSpacing = .52f;
        if (row == IslandRow)
        {
            DrawIslands(mesh, row, skyline.FarColour);
            return;
        }
        // Draw the sea as rows of flat boards with waves on their upper edge. The nearest board is the foam.
        for (int i = 0; i < BoardsPerRow; i++)
        {
            int board = row * BoardsPerRow + i;
            float depth = board * .11f - .1f;
            Colour colour = board == 0 ? Palette.Milk : skyline.NearColour.Mix(Palette.Ocean, depth);
            using var _ = mesh.PushTransform(0, 0, i * 2);
            DrawWavyBoard(mesh, colour, steps: 144, angle => GetTop(board, angle), foot: board * BoardSpacing - 1.5f);
        }

        static float GetTop(int board, float angle)
        {
            float waveHeight = board == HorizonBoard ? 0 : .11f * Sin(angle * (12 + board) + board * 2);
            return .2f + board * BoardSpacing + waveHeight;
        }
    }

    static void DrawIslands(MeshBuilder mesh, int row, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.1f);
        ScatterAlong(2, row, (x, variation) =>
        {
            using var _ = mesh.PushTransform(x, 2, 0);
            mesh.AddIsland(8 + 6 * variation, 1.6f + variation);
        });
    }

    /// <summary>Draws objects at random positions along a row of the skyline.</summary>
    /// <param name="draw">Draws an object. The arguments are its x coordinate and a random number from 0 to 1.</param>
    static void ScatterAlong(int count, int row, Action<float, float> draw)
    {
        for (int i = 0; i < count; i++)
        {
            float x = (i + .8f * PatternShapes.GetRandomFraction(i, row, count, seed: 1)) * Width / count - Width / 2;
            draw(x, PatternShapes.GetRandomFraction(i, row, count, seed: 2));
        }
    }

    // Derives another random number, from 0 to max, from an object's random number. It varies faster, so that the two seem independent.
    static float DeriveVariation(float variation, int factor, float max) => variation * factor % max;

    static void DrawHillBand(MeshBuilder mesh, Colour colour, int row, float height, float waveHeight)
    {
        DrawWavyBoard(mesh, colour, steps: 64, GetTop, BottomY);

        float GetTop(float angle) => height + waveHeight * (Sin(angle * (3 - row % 2) + row * 2.3f) + .4f * Sin(angle * 5 + row));
    }

    // Draws a flat board with open ends, so that copies join seamlessly. Near the upper edge, the normals point up, which makes that edge
    // brighter.
    static void DrawWavyBoard(MeshBuilder mesh, Colour colour, int steps, Func<float, float> top, float foot)
    {
        mesh.Paint = colour.WithGloss(.1f);
        uint[]? previousColumn = null;
        for (int i = 0; i <= steps; i++)
        {
            float angle = Tau * i / steps;
            float x = Width * i / steps - Width / 2;
            float y = top(angle);
            float lean = (y - top(angle + .01f)) * 13;
            uint[] column =
            [
                mesh.AddVertex(new(x, Min(foot, y - 2), 0), new(0, .1f, -1)),
                mesh.AddVertex(new(x, y - 1.4f, 0), new(0, .2f, -1)),
                mesh.AddVertex(new(x, y, 0), new(lean, 1.1f, -1)),
            ];
            if (previousColumn is not null)
                for (int k = 0; k < 2; k++) mesh.AddQuad(previousColumn[k], column[k], column[k + 1], previousColumn[k + 1]);
            previousColumn = column;
        }
    }
}
