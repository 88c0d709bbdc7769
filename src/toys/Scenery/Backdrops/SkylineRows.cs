using static System.MathF;

namespace Toybox.Toys.Scenery;

/// <summary>One repeat of each kind of far scenery. Row 0 is the nearest and lowest.</summary>
static class SkylineRows
{
    const float Wide = Skyline.Repeat, Foot = -4;

    public static void Hills(MeshBuilder builder, int row, Skyline skyline) =>
        Bank(builder, skyline.ColourOf(row), row, 1.5f + 1.4f * row, .65f + .3f * row);

    public static void Trees(MeshBuilder builder, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        if (row < 2)
            Along(row == 0 ? 9 : 12, row, (x, share) =>
            {
                using var _ = builder.At(new Vector3(x, row * 1.3f, -.6f), scale: .75f + .5f * share);
                builder.Paint = colour.Mix(Palette.Honey, share * 5 % .25f).Shine(.15f);
                builder.Blob([new(0, 3, 0, 1.25f), new(-.9f, 2.3f, 0, .9f), new(.9f, 2.35f, 0, .95f)], .3f, row == 0 ? 8 : 6);
                builder.Paint = Palette.Cocoa.Mix(colour, .35f).Shine(.1f);
                builder.Revolve(12, 0, new(.26f, -1), new(.18f, 2));
            });
        Bank(builder, colour, row, .8f + 1.7f * row, .3f + .35f * row);
    }

    public static void Firs(MeshBuilder builder, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        if (row < 2)
            Along(14 + 6 * row, row, (x, share) =>
            {
                using var _ = builder.At(new Vector3(x, row * 1.2f, -.6f), scale: .65f + .6f * share);
                builder.Paint = colour.Mix(Palette.Milk, share * 5 % .12f).Shine(.15f);
                builder.Revolve(18, 0, new(0, .3f), new(1.3f, .4f), new(.55f, 1.7f), new(1, 1.7f), new(.35f, 2.9f), new(.68f, 2.9f),
                    new(0, 4.3f));
            });
        Bank(builder, colour, row, .6f + 1.9f * row, .3f + .4f * row);
    }

    public static void Mountains(MeshBuilder builder, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        if (row > 0)
            Along(5, row, (x, share) =>
            {
                float high = 2.6f + 2 * row + 3 * share, half = high * .95f;
                using var _ = builder.At(x, 0, 0);
                using var flat = builder.Stretched(z: .35f);
                builder.Paint = WildPlants.Snow;
                builder.Revolve(24, Outline.Soft(new(half * .33f, high * .68f), new(half * .12f, high * .92f), new(0, high * .97f)));
                builder.Paint = colour.Shine(.1f);
                builder.Revolve(24, Outline.Soft(new(half * 1.3f, -2), new(half * .7f, high * .3f), new(half * .3f, high * .7f)));
            });
        Bank(builder, row == 0 ? colour.Mix(Palette.Milk, .5f) : colour, row, 1 + .5f * row, .5f);
    }

    public static void Mesas(MeshBuilder builder, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        if (row > 0)
            Along(3 + row, row + 3, (x, share) =>
            {
                float half = 1.4f + share * 7 % 2.4f, layer = .9f + .3f * row + .5f * share;
                for (int i = 0; i < 4; i++)
                {
                    float low = half * (1.12f - .07f * i) + (i == 0 ? 2.4f : 0), top = half * (1.08f - .07f * i),
                        from = i == 0 ? -1 : layer * (i + .4f);
                    builder.Paint = colour.Mix(Palette.Straw, i % 2 * .2f).Shine(.1f);
                    builder.Extrude(builder.Closed(.25f, new(x - low, from - .2f), new(x + low, from - .2f),
                        new(x + top, layer * (i + 1.4f)),
                        new(x - top, layer * (i + 1.4f))), 2.4f - .2f * i, .25f);
                }
            });
        Bank(builder, colour.Mix(Palette.Straw, .35f), row, .9f + .5f * row, .4f);
    }

    public static void Town(MeshBuilder builder, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        const int Houses = 12;
        const float Each = Wide / Houses;
        for (int i = 0; i < Houses; i++)
        {
            float share = PatternShapes.Hash(i, row, Houses), high = 1.8f + .9f * row + (1.6f + .8f * row) * share, half = Each / 2;
            using var _ = builder.At((i + row * .4f) * Each - Wide / 2, 0, i % 2 * .3f);
            for (int storey = 0; storey < (high - 1.4f) / 1.3f; storey++)
                for (int column = 0; column < 3; column++)
                {
                    var glass = colour.Mix(Palette.Milk, .35f).Shine(.1f);
                    builder.Paint = PatternShapes.Hash(i, storey, Houses, row * 3 + column) < .35f
                        ? glass.Emissive(.8f - .2f * row) : glass;
                    using (builder.At(new Vector3(0, 0, -.53f), pitch: -90))
                        builder.Patch(column - 1.25f, high - 1.3f - storey * 1.3f, .5f, .7f);
                }
            builder.Paint = colour.Mix(Palette.Blossom, share * 7 % .2f).Shine(.1f);
            builder.Extrude(builder.Closed(.15f, new(-half, Foot), new(half, Foot), new(half, high),
                new(0, high + (i % 3 == 0 ? 1.3f : .01f)),
                new(-half, high)), 1, .12f);
        }
    }

    public static void Reef(MeshBuilder builder, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        Along(6, row, (x, share) =>
        {
            using var _ = builder.At(new Vector3(x, 0, 0), scale: (.7f + .8f * share) * (1 + .35f * row));
            builder.Paint = colour.Shine(.1f);
            builder.Blob([new(0, .7f, 0, 1.4f), new(1.5f, .2f, 0, 1), new(-.5f, 1.9f, 0, .9f), new(-1.6f, .2f, 0, .9f)], .3f, 8);
            builder.Paint = colour.Mix(share > .5f ? Palette.Blossom : Palette.Lime, .45f - .2f * row).Shine(.1f);
            for (int twig = -1; twig <= 1; twig++)
                builder.Tube(.16f, 10, new(1.3f, .9f, 0), new(1.3f + twig * .45f, 1.6f, 0),
                    new(1.35f + twig * .6f, twig == 0 ? 2.7f : 2.2f, 0));
        });
        Bank(builder, colour, row, .6f + .6f * row, .4f);
    }

    public static void Clouds(MeshBuilder builder, int row, Skyline skyline)
    {
        var colour = skyline.ColourOf(row);
        Along(6, row, (x, share) =>
        {
            using var _ = builder.At(new Vector3(x, row * .9f - 1, 0), scale: 1 + .6f * share);
            using var flat = builder.Stretched(1.45f, 1, .45f);
            builder.Paint = colour.Shine(0);
            builder.Blob([new(0, .6f, 0, 1.6f), new(1.8f, 0, 0, 1.25f), new(-1.8f, -.1f, 0, 1.2f)], .35f, 12);
        });
        Bank(builder, colour, row, row * .9f - .8f, .2f);
    }

    public static void Sea(MeshBuilder builder, int row, Skyline skyline)
    {
        var colour = row == 2 ? skyline.FarColour : skyline.NearColour;
        if (row == 2)
        {
            builder.Paint = colour.Shine(.1f);
            Along(2, row, (x, share) => { using (builder.At(x, 2, 0)) builder.Island(8 + 6 * share, 1.6f + share); });
            return;
        }
        // Rows of waves as in a toy theatre, the nearest with foam.
        for (int i = 0; i < 3; i++)
        {
            int wave = row * 3 + i;
            using var _ = builder.At(0, 0, i * 2);
            Board(builder, wave == 0 ? Palette.Milk : colour.Mix(Palette.Ocean, wave * .11f - .1f), 144,
                turn => .2f + wave * .52f + (wave == 5 ? 0 : .11f * Sin(turn * (12 + wave) + wave * 2)), wave * .52f - 1.5f);
        }
    }

    static void Along(int count, int salt, Action<float, float> draw)
    {
        for (int i = 0; i < count; i++)
            draw((i + .8f * PatternShapes.Hash(i, salt, count, 1)) * Wide / count - Wide / 2, PatternShapes.Hash(i, salt, count, 2));
    }

    static void Bank(MeshBuilder builder, Colour colour, int row, float high, float wave) =>
        Board(builder, colour, 64, turn => high + wave * (Sin(turn * (3 - row % 2) + row * 2.3f) + .4f * Sin(turn * 5 + row)), Foot);

    // A board without ends, so that copies join. It leans back towards its top, where it takes more light.
    static void Board(MeshBuilder builder, Colour colour, int steps, Func<float, float> top, float foot)
    {
        builder.Paint = colour.Shine(.1f);
        uint[]? last = null;
        for (int i = 0; i <= steps; i++)
        {
            float turn = Tau * i / steps, x = Wide * i / steps - Wide / 2, y = top(turn), lean = (y - top(turn + .01f)) * 13;
            uint[] next =
            [
                builder.Add(new(x, Min(foot, y - 2), 0), new(0, .1f, -1)), builder.Add(new(x, y - 1.4f, 0), new(0, .2f, -1)),
                builder.Add(new(x, y, 0), new(lean, 1.1f, -1)),
            ];
            for (int k = 0; last is not null && k < 2; k++) builder.Quad(last[k], next[k], next[k + 1], last[k + 1]);
            last = next;
        }
    }
}
