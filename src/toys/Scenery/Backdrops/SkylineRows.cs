using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>One repeat of each kind of far scenery. Row 0 is the nearest and lowest.</summary>
static class SkylineRows
{
    const float Width = Skyline.RepeatLength;
    const float BottomY = -4;

    public static void Hills(MeshBuilder mesh, int row, Skyline skyline) =>
        HillBand(mesh, skyline.ColourOf(row), row, 1.5f + 1.4f * row, .65f + .3f * row);

    public static void Trees(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        if (row < 2)
            ScatterAlong(row == 0 ? 9 : 12, row, (x, progress) =>
            {
                using var _ = mesh.At(new Vector3(x, row * 1.3f, -.6f), scale: .75f + .5f * progress);
                mesh.Paint = colour.Mix(Palette.Honey, progress * 5 % .25f).Shine(.15f);
                mesh.AddMetaballs([new(0, 3, 0, 1.25f), new(-.9f, 2.3f, 0, .9f), new(.9f, 2.35f, 0, .95f)], .3f, row == 0 ? 8 : 6);
                mesh.Paint = Palette.Cocoa.Mix(colour, .35f).Shine(.1f);
                mesh.Revolve(12, 0, new(.26f, -1), new(.18f, 2));
            });
        HillBand(mesh, colour, row, .8f + 1.7f * row, .3f + .35f * row);
    }

    public static void Firs(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        if (row < 2)
            ScatterAlong(14 + 6 * row, row, (x, progress) =>
            {
                using var _ = mesh.At(new Vector3(x, row * 1.2f, -.6f), scale: .65f + .6f * progress);
                mesh.Paint = colour.Mix(Palette.Milk, progress * 5 % .12f).Shine(.15f);
                mesh.Revolve(18, 0, new(0, .3f), new(1.3f, .4f), new(.55f, 1.7f), new(1, 1.7f), new(.35f, 2.9f), new(.68f, 2.9f),
                    new(0, 4.3f));
            });
        HillBand(mesh, colour, row, .6f + 1.9f * row, .3f + .4f * row);
    }

    public static void Mountains(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        if (row > 0)
            ScatterAlong(5, row, (x, progress) =>
            {
                float height = 2.6f + 2 * row + 3 * progress;
                float half = height * .95f;
                using var _ = mesh.At(x, 0, 0);
                using var flat = mesh.Scaled(z: .35f);
                mesh.Paint = WildPlants.Snow;
                mesh.Revolve(24,
                    Outline.SmoothOpen(new(half * .33f, height * .68f), new(half * .12f, height * .92f), new(0, height * .97f)));
                mesh.Paint = colour.Shine(.1f);
                mesh.Revolve(24, Outline.SmoothOpen(new(half * 1.3f, -2), new(half * .7f, height * .3f), new(half * .3f, height * .7f)));
            });
        HillBand(mesh, row == 0 ? colour.Mix(Palette.Milk, .5f) : colour, row, 1 + .5f * row, .5f);
    }

    public static void Mesas(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        if (row > 0)
            ScatterAlong(3 + row, row + 3, (x, progress) =>
            {
                float half = 1.4f + progress * 7 % 2.4f;
                float layer = .9f + .3f * row + .5f * progress;
                for (int i = 0; i < 4; i++)
                {
                    float low = half * (1.12f - .07f * i) + (i == 0 ? 2.4f : 0);
                    float top = half * (1.08f - .07f * i);
                    float from = i == 0 ? -1 : layer * (i + .4f);
                    mesh.Paint = colour.Mix(Palette.Straw, i % 2 * .2f).Shine(.1f);
                    mesh.Extrude(mesh.Closed(.25f, new(x - low, from - .2f), new(x + low, from - .2f),
                        new(x + top, layer * (i + 1.4f)),
                        new(x - top, layer * (i + 1.4f))), 2.4f - .2f * i, .25f);
                }
            });
        HillBand(mesh, colour.Mix(Palette.Straw, .35f), row, .9f + .5f * row, .4f);
    }

    public static void Town(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        const int Houses = 12;
        const float Each = Width / Houses;
        for (int i = 0; i < Houses; i++)
        {
            float progress = PatternShapes.Hash(i, row, Houses);
            float height = 1.8f + .9f * row + (1.6f + .8f * row) * progress;
            float half = Each / 2;
            using var _ = mesh.At((i + row * .4f) * Each - Width / 2, 0, i % 2 * .3f);
            for (int storey = 0; storey < (height - 1.4f) / 1.3f; storey++)
                for (int column = 0; column < 3; column++)
                {
                    var glass = colour.Mix(Palette.Milk, .35f).Shine(.1f);
                    mesh.Paint = PatternShapes.Hash(i, storey, Houses, row * 3 + column) < .35f
                        ? glass.Emissive(.8f - .2f * row) : glass;
                    using (mesh.At(new Vector3(0, 0, -.53f), pitch: -90))
                        mesh.FlatRectangle(column - 1.25f, height - 1.3f - storey * 1.3f, .5f, .7f);
                }
            mesh.Paint = colour.Mix(Palette.Blossom, progress * 7 % .2f).Shine(.1f);
            mesh.Extrude(mesh.Closed(.15f, new(-half, BottomY), new(half, BottomY), new(half, height),
                new(0, height + (i % 3 == 0 ? 1.3f : .01f)),
                new(-half, height)), 1, .12f);
        }
    }

    public static void Reef(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        ScatterAlong(6, row, (x, progress) =>
        {
            using var _ = mesh.At(new Vector3(x, 0, 0), scale: (.7f + .8f * progress) * (1 + .35f * row));
            mesh.Paint = colour.Shine(.1f);
            mesh.AddMetaballs([new(0, .7f, 0, 1.4f), new(1.5f, .2f, 0, 1), new(-.5f, 1.9f, 0, .9f), new(-1.6f, .2f, 0, .9f)], .3f, 8);
            mesh.Paint = colour.Mix(progress > .5f ? Palette.Blossom : Palette.Lime, .45f - .2f * row).Shine(.1f);
            for (int twig = -1; twig <= 1; twig++)
                mesh.AddTube(.16f, 10, new(1.3f, .9f, 0), new(1.3f + twig * .45f, 1.6f, 0),
                    new(1.35f + twig * .6f, twig == 0 ? 2.7f : 2.2f, 0));
        });
        HillBand(mesh, colour, row, .6f + .6f * row, .4f);
    }

    public static void Clouds(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        ScatterAlong(6, row, (x, progress) =>
        {
            using var _ = mesh.At(new Vector3(x, row * .9f - 1, 0), scale: 1 + .6f * progress);
            using var flat = mesh.Scaled(1.45f, 1, .45f);
            mesh.Paint = colour.Shine(0);
            mesh.AddMetaballs([new(0, .6f, 0, 1.6f), new(1.8f, 0, 0, 1.25f), new(-1.8f, -.1f, 0, 1.2f)], .35f, 12);
        });
        HillBand(mesh, colour, row, row * .9f - .8f, .2f);
    }

    public static void Sea(MeshBuilder mesh, int row, Skyline skyline)
    {
        var colour = row == 2 ? skyline.FarColour : skyline.NearColour;
        if (row == 2)
        {
            mesh.Paint = colour.Shine(.1f);
            ScatterAlong(2, row, (x, progress) => { using (mesh.At(x, 2, 0)) mesh.Island(8 + 6 * progress, 1.6f + progress); });
            return;
        }
        // Rows of waves as in a toy theatre, the nearest with foam.
        for (int i = 0; i < 3; i++)
        {
            int wave = row * 3 + i;
            using var _ = mesh.At(0, 0, i * 2);
            WavyBoard(mesh, wave == 0 ? Palette.Milk : colour.Mix(Palette.Ocean, wave * .11f - .1f), 144,
                angle => .2f + wave * .52f + (wave == 5 ? 0 : .11f * Sin(angle * (12 + wave) + wave * 2)), wave * .52f - 1.5f);
        }
    }

    static void ScatterAlong(int count, int salt, Action<float, float> draw)
    {
        for (int i = 0; i < count; i++)
            draw((i + .8f * PatternShapes.Hash(i, salt, count, 1)) * Width / count - Width / 2, PatternShapes.Hash(i, salt, count, 2));
    }

    static void HillBand(MeshBuilder mesh, Colour colour, int row, float height, float wave) =>
        WavyBoard(mesh, colour, 64,
        angle => height + wave * (Sin(angle * (3 - row % 2) + row * 2.3f) + .4f * Sin(angle * 5 + row)), BottomY);

    // A board without ends, so that copies join. It leans back towards its top, where it takes more light.
    static void WavyBoard(MeshBuilder mesh, Colour colour, int steps, Func<float, float> top, float foot)
    {
        mesh.Paint = colour.Shine(.1f);
        uint[]? last = null;
        for (int i = 0; i <= steps; i++)
        {
            float angle = Tau * i / steps;
            float x = Width * i / steps - Width / 2;
            float y = top(angle);
            float lean = (y - top(angle + .01f)) * 13;
            uint[] next =
            [
                mesh.Add(new(x, Min(foot, y - 2), 0), new(0, .1f, -1)), mesh.Add(new(x, y - 1.4f, 0), new(0, .2f, -1)),
                mesh.Add(new(x, y, 0), new(lean, 1.1f, -1)),
            ];
            for (int k = 0; last is not null && k < 2; k++) mesh.AddQuad(last[k], next[k], next[k + 1], last[k + 1]);
            last = next;
        }
    }
}
