using static System.MathF;
using static Toybox.Toys.Scenery.PatternShapes;

namespace Toybox.Toys.Scenery;

/// <summary>Grounds that nobody has laid.</summary>
static class GrownPatterns
{
    public static void Grass(MeshBuilder builder, Pattern pattern)
    {
        builder.Paint = pattern.FirstColour.Mix(Palette.Pine, .2f).Shine(pattern.Gloss);
        Scatter(5, 0, (at, share) =>
        {
            for (int i = -1; i <= 1; i++)
            {
                uint Corner(float x, float y) => builder.Add(new(at.X + i * .05f + x, y, at.Y), new(0, 1, -.3f));
                builder.Triangle(Corner(-.035f, 0), Corner(.035f, 0), Corner(i * .05f, (.1f + .07f * share) * (i == 0 ? 1.3f : 1)));
            }
        });
        Scatter(4, 5, (at, share) =>
        {
            builder.Paint = Palette.Honey.Shine(0);
            builder.Motif(at, Angle.Directions(6).Select(way => way * .035f), 2 * Raised);
            builder.Paint = pattern.SecondColour.Shine(0);
            builder.Motif(at, Angle.Directions(10, share * 70).Select((way, i) => way * (i % 2 == 0 ? .12f : .07f)));
        });
        Rolling(builder, pattern, .11f);
    }

    public static void Sand(MeshBuilder builder, Pattern pattern)
    {
        builder.Paint = pattern.SecondColour.Shine(pattern.Gloss);
        Scatter(5, 0, (at, share) => builder.Motif(at, Angle.Directions(6).Select(way => way * (.03f + .04f * share))));
        builder.Paint = pattern.FirstColour.Shine(pattern.Gloss);
        builder.Relief(12, 28, (x, z) => .03f * Sin(7 * z + x + 1.3f * Sin(2 * x + z)) + .07f * Sin(x + 2 * z));
    }

    public static void Strewn(MeshBuilder builder, Pattern pattern)
    {
        Scatter(12, 0, (at, share) =>
        {
            builder.Paint = pattern.SecondColour.Mix(pattern.FirstColour, share * 7 % .6f).Shine(pattern.Gloss);
            builder.Blade(at, share * 180, .5f, .09f);
        });
        Rolling(builder, pattern, .08f);
    }

    public static void Snow(MeshBuilder builder, Pattern pattern)
    {
        builder.Paint = pattern.SecondColour.Emissive(.8f, coloured: true);
        Scatter(6, 0, (at, share) => builder.Blade(at, 0, .06f + .06f * share, .1f));
        Rolling(builder, pattern, .13f);
    }

    public static void Water(MeshBuilder builder, Pattern pattern)
    {
        builder.Paint = pattern.SecondColour.Shine(pattern.Gloss);
        Scatter(6, 0, (at, share) => builder.Blade(at, 0, .5f + .8f * share, .1f));
        builder.Paint = pattern.FirstColour.Shine(pattern.Gloss);
        builder.Relief(8, 16, (x, z) => .04f * Sin(4 * z + 1.5f * Sin(2 * x)));
    }

    public static void Rock(MeshBuilder builder, Pattern pattern)
    {
        const int Layers = 7, Steps = 16;
        for (int layer = -1; layer <= Layers; layer++)
        {
            builder.Paint = pattern.FirstColour.Mix(pattern.SecondColour, (layer + Layers) % Layers * 3 % Layers / (Layers - 1f))
                .Shine(pattern.Gloss);
            uint Corner(int step, int edge)
            {
                float turn = step * Tau / Steps, start = Tau * Hash(0, layer + edge, Layers);
                float z = layer + edge + .26f * Sin(turn + start) + .12f * Sin(3 * turn + 2 * start);
                return builder.Add(new Vector3((float)step / Steps, 0, z / Layers) * Pattern.Repeat,
                    new(.5f * (Hash(step, (layer + Layers) % Layers, Steps) - .5f), 1, edge == 0 ? -.35f : .3f));
            }
            for (int i = 0; i < Steps; i++) builder.Quad(Corner(i, 0), Corner(i + 1, 0), Corner(i + 1, 1), Corner(i, 1));
        }
    }

    public static void Craters(MeshBuilder builder, Pattern pattern)
    {
        Scatter(3, 3, (at, share) =>
        {
            using var _ = builder.At(new Vector3(at.X, 0, at.Y), scale: .2f + .4f * share);
            builder.Paint = pattern.FirstColour.Shine(pattern.Gloss);
            builder.Revolve(32, Outline.Soft(new(1.4f, 0), new(1.05f, .14f), new(.9f, .14f), new(.72f, .05f)));
            builder.Paint = pattern.SecondColour.Shine(pattern.Gloss);
            builder.Motif(default, Angle.Directions(16).Select(way => way * .76f), .06f);
        });
        Rolling(builder, pattern, .12f);
    }

    static void Rolling(MeshBuilder builder, Pattern pattern, float high)
    {
        builder.Paint = pattern.FirstColour.Shine(pattern.Gloss);
        builder.Relief(10, 10, (x, z) => high * (Sin(x + 2 * z + Sin(x)) + .6f * Sin(2 * x - z + 1)));
    }
}
