using static Toybox.Toys.Food.Morsels;

namespace Toybox.Toys.Food;

/// <summary>Sweet things from the oven. Cakes are told in units of the world, small ones are about two wide.</summary>
static class Cakes
{
    internal static readonly Colour Sponge = Palette.Straw.Mix(Palette.Carrot, .3f), Chocolate = Palette.Cocoa.Mix(Palette.Night, .12f);

    public const float LayerHigh = .42f, IcingHigh = .14f;

    /// <summary>One layer of sponge, to be stacked.</summary>
    public static void Layer(MeshBuilder b, float radius, Colour colour) =>
        b.In(colour.Shine(.15f)).Revolve(36, .06f, new(0, 0), new(radius, 0), new(radius, LayerHigh), new(0, LayerHigh));

    /// <summary>Lies on a layer, and runs down its sides in drops.</summary>
    public static void Icing(MeshBuilder b, float radius, Colour colour)
    {
        float wide = radius + .045f;
        b.In(colour.Shine(.8f)).Revolve(36, .07f, new(0, -.05f), new(wide, -.05f), new(wide, IcingHigh), new(0, IcingHigh));
        int drops = (int)(radius * 13);
        for (int i = 0; i < drops; i++)
        {
            var way = Angle.Direction(i * 360f / drops);
            float length = .1f + .1f * MathF.Abs(MathF.Sin(i * 2.3f));
            b.Tube(.075f, b.Level == DetailLevel.Near ? 9 : 6, new(way.X * (radius - .02f), .02f, way.Y * (radius - .02f)),
                new(way.X * (radius - .02f), -length, way.Y * (radius - .02f)));
        }
    }

    /// <summary>A birthday in one piece.</summary>
    public static void Cake(MeshBuilder b, int layers, Colour sponge, Colour icing, Colour trim, int candles)
    {
        float y = 0, radius = .95f;
        for (int i = 0; i < layers; i++)
        {
            using (b.At(0, y, 0))
            {
                Layer(b, radius, sponge);
                b.In(trim.Shine(.4f)).Turn(new(0, LayerHigh * .42f, 0), 36, .03f, new(radius - .05f, 0), new(radius + .02f, 0),
                    new(radius + .02f, .09f), new(radius - .05f, .09f));
            }
            y += LayerHigh;
            using (b.At(0, y, 0))
            {
                Icing(b, radius, icing);
                b.Paint = trim;
                int pearls = (int)(radius * 15);
                if (b.Level != DetailLevel.Far && i < layers)
                    foreach (var way in Angle.Directions(pearls)) b.Ball(new(way.X * (radius - .08f), IcingHigh + .03f,
                        way.Y * (radius - .08f)), .075f, 2);
            }
            y += IcingHigh;
            radius -= .24f;
        }
        radius += .24f;
        for (int i = 0; i < candles; i++)
        {
            var way = candles == 1 ? default : Angle.Direction(i * 360f / candles - 90) * radius * .56f;
            using (b.At(way.X, y - .02f, way.Y)) Candle(b, new[] { Palette.Sky, Palette.Honey, Palette.Lime, Palette.Blossom }[i % 4]);
        }
    }

    /// <summary>Striped, with a flame.</summary>
    public static void Candle(MeshBuilder b, Colour colour)
    {
        b.In(Palette.Milk).Revolve(12, .02f, new(0, 0), new(.06f, 0), new(.06f, .42f), new(0, .42f));
        b.In(colour);
        if (b.Level != DetailLevel.Far)
            b.Tube(.02f, 4, [.. Enumerable.Range(0, 13).Select(i => new Vector3(.052f * MathF.Cos(i * 1.1f), .03f + i * .03f,
                .052f * MathF.Sin(i * 1.1f)))]);
        b.In(Palette.Carrot.Emissive(.6f, coloured: true)).Turn(new(0, .44f, 0), 12,
            Outline.Soft(new(0, 0), new(.05f, .03f), new(.068f, .09f), new(.04f, .17f), new(0, .25f)));
        b.In(Palette.Honey.Emissive(1)).Ball(new(0, .51f, -.045f), new Vector3(.03f, .05f, .03f), 2);
    }

    /// <summary>A wedge with its point to the viewer.</summary>
    public static Model Slice(Colour sponge, Colour icing, Colour filling, int bites)
    {
        static Shape Piece(float radius, float low, float high, float inset = 0) =>
            Sdf.Disc(radius, (high - low) / 2, .06f).At(0, (low + high) / 2, 0).Wedge(27, inset).At(0, 0, -1.25f);
        var eaten = Gnawed(bites, Vector3.UnitZ, -1.2f, .4f, .8f);
        return Made(eaten, b =>
        {
            b.In(Palette.Milk).Turn(new(0, 1.45f, .55f), 20, .05f, new(0, 0), new(.3f, 0), new(.27f, .16f), new(.1f, .32f), new(0, .36f));
            b.In(Palette.Poppy).Ball(new(0, 1.93f, .55f), .21f, 5);
        }, new FoodPart(Piece(2.2f, 0, 1.3f, .04f), sponge.Shine(.15f)), new FoodPart(Piece(2.23f, .5f, .74f), filling.Shine(.4f)),
            new FoodPart(Piece(2.28f, 1.2f, 1.48f), icing),
            new FoodPart(Piece(2.28f, 0, 1.4f).Without(.05f, Sdf.Disc(2.05f, 3, 0).At(0, 0, -1.25f)), icing));
    }

    /// <summary>A cake in a paper cup.</summary>
    public static Model Cupcake(Colour paper, Colour icing, int bites)
    {
        Shape swirl = Sdf.Join(.1f, [.. Enumerable.Range(0, 4).Select(i => Sdf.Torus(.66f - i * .2f, .34f - i * .03f).At(0,
            1.22f + i * .32f, 0)), Sdf.Ellipsoid(.8f, .55f, .8f).At(0, 1.35f, 0),
            Sdf.Capsule(new(0, 1.9f, 0), new(0, 2.5f, 0), .3f, .06f)]);
        return Made(Bites(bites, new(0, 1.6f, 0), new(.95f, .9f, .95f)), b =>
        {
            int folds = b.Steps(20, 10);
            b.In(paper.Shine(.2f)).Revolve(26, .04f, new(0, 0), new(.64f, 0), new(.94f, 1.04f), new(0, 1.04f));
            b.Paint = paper.Mix(Palette.Milk, .4f).Shine(.2f);
            if (b.Level != DetailLevel.Far) foreach (var way in Angle.Directions(folds))
                b.Tube(.05f, 5, new(way.X * .64f, .06f, way.Y * .64f), new(way.X * .92f, 1, way.Y * .92f));
            Colour[] sprinkles = [Palette.Sky, Palette.Honey, Palette.Poppy, Palette.Lime];
            if (bites == 0 && b.Level != DetailLevel.Far)
                foreach (var (i, way) in Sdf.Spread(26, .05f).Index())
                {
                    b.Paint = sprinkles[i % 4];
                    using (b.At(swirl.SurfacePoint(new(0, 1.4f, 0), way), yaw: i * 50, roll: i * 40)) b.Box(new(.14f, .05f, .05f), .02f, 1);
                }
            if (bites == 0) b.In(Palette.Poppy).Ball(new(0, 2.62f, 0), .22f, 5);
        }, new FoodPart(swirl, icing.Shine(.6f), Sponge.Shine(.15f), null, .08f));
    }

    public static Model Doughnut(Colour icing, int bites)
    {
        var ring = Sdf.Torus(.66f, .4f);
        var glaze = Sdf.Torus(.66f, .44f).Within(.06f, p => -(p.Y - .02f - .09f * MathF.Sin(MathF.Atan2(p.Z, p.X) * 7))).At(0, .4f, 0);
        Colour[] sprinkles = [Palette.Sky, Palette.Honey, Palette.Milk, Palette.Lime];
        return Made(Nibbles(bites, 1.02f), b =>
        {
            if (b.Level == DetailLevel.Far) return;
            for (int i = 0; i < 30; i++)
            {
                float turn = i * 137.5f, across = (i % 5 - 2) * 26;
                var way = Angle.Direction(turn);
                if (bites > 0 && way.Y < .35f) continue;
                float reach = .66f + .44f * MathF.Sin(float.DegreesToRadians(across));
                b.Paint = sprinkles[i % 4];
                using (b.At(new Vector3(way.X * reach, .41f + .44f * MathF.Cos(float.DegreesToRadians(across)), way.Y * reach),
                    yaw: i * 70)) b.Box(new(.14f, .045f, .05f), .02f, 1);
            }
        }, new FoodPart(ring.At(0, .4f, 0), Breads.Golden.Shine(.4f), Sponge.Shine(.15f)),
            new FoodPart(glaze, icing, Sponge.Shine(.15f), null, .07f));
    }

    /// <summary>A round biscuit with drops of chocolate.</summary>
    public static Model Biscuit(Colour drops, int bites) => Made(Nibbles(bites, 1), b =>
    {
        b.In(drops);
        foreach (var (x, z) in new[] { (-.4f, .45f), (.35f, .5f), (0, .05f), (-.62f, -.1f), (.6f, -.02f), (-.3f, -.5f), (.28f, -.48f) })
            if (bites == 0 || z > .2f || bites == 1 && x < 0) b.Ball(new(x, .31f, z), new Vector3(.14f, .11f, .14f), 3);
    }, new FoodPart(Sdf.Disc(1, .15f, .13f).At(0, .16f, 0), Breads.Golden.Shine(.2f), Sponge.Shine(.1f)));

    /// <summary>A shape cut from dough with icing on it: a star, a heart or a flower.</summary>
    public static void ShapedBiscuit(MeshBuilder b, Colour icing, int shape)
    {
        Outline Line(float size) => shape switch { 0 => Symbols.Star(b, size), 1 => Symbols.Heart(b, size * .9f), _ =>
            Garden.Petals(b, 6, size * .5f, size) };
        using (b.At(new Vector3(0, .12f, 0), pitch: 90)) b.In(Breads.Golden.Shine(.2f)).Extrude(Line(1), .24f, .1f);
        using (b.At(new Vector3(0, .25f, 0), pitch: 90)) b.In(icing).Extrude(Line(.8f), .12f, .055f);
        b.In(Palette.Milk);
        if (b.Level != DetailLevel.Far) foreach (var way in Angle.Directions(5, from: 90))
            b.Ball(new(way.X * .4f, .31f, way.Y * .4f), .06f, 2);
    }

    /// <summary>A little man of dough who stands up.</summary>
    public static void Gingerbread(MeshBuilder b)
    {
        Outline Man(float grow) => b.Closed(.2f, new(-.62f - grow, -grow), new(-.12f, -grow), new(0, .35f - grow), new(.12f, -grow),
            new(.62f + grow, -grow), new(.5f + grow, .85f), new(1 + grow, 1), new(1 + grow, 1.42f + grow),
            new(.42f, 1.42f + grow), new(.62f + grow, 1.9f), new(.36f, 2.4f + grow), new(-.36f, 2.4f + grow), new(-.62f - grow, 1.9f),
                new(-.42f, 1.42f + grow), new(-1 - grow, 1.42f + grow), new(-1 - grow, 1), new(-.5f - grow, .85f));
        b.In(Breads.Crust.Mix(Palette.Cocoa, .15f).Shine(.2f)).Extrude(Man(0), .36f, .14f);
        using var _ = b.At(0, 0, -.2f);
        b.In(Palette.Milk);
        b.Both(.2f, x => b.Ball(new(x, 2, 0), new Vector3(.07f, .09f, .05f), 3));
        b.Smile(new(0, 1.86f, 0), .2f, .035f);
        b.Both(.78f, x => b.Tube(.035f, 5, new(x, 1.03f, 0), new(x, 1.4f, 0)));
        b.Both(.4f, x => b.Tube(.035f, 5, new(x - .15f, .14f, 0), new(x + .15f, .14f, 0)));
        foreach (var (y, colour) in new[] { (1.4f, Palette.Poppy), (1.08f, Palette.Honey), (.76f, Palette.Lime) }) b.In(colour).Ball(new(0,
            y, 0), new Vector3(.1f, .1f, .07f), 3);
    }

    /// <summary>With a lattice, and fruit under it.</summary>
    public static void Pie(MeshBuilder b, Colour fruit)
    {
        b.In(Kitchens.Steel).Revolve(32, .04f, new(0, 0), new(.72f, 0), new(1, .34f), new(0, .34f));
        b.In(fruit).Turn(new(0, .3f, 0), 30, .02f, new(.92f, 0), new(.5f, .14f), new(0, .16f));
        b.In(Breads.Golden.Shine(.35f));
        for (int i = -2; i < 3; i++)
        {
            float half = MathF.Sqrt(1 - i * i * .13f) * .98f;
            b.Tube(.075f, 6, new(i * .36f, .36f, -half), new(i * .36f, .5f - MathF.Abs(i) * .03f, 0), new(i * .36f, .36f, half));
            b.Tube(.075f, 6, new(-half, .36f, i * .36f), new(0, .52f - MathF.Abs(i) * .03f, i * .36f), new(half, .36f, i * .36f));
        }
        b.Paint = Breads.Golden.Mix(Breads.Crust, .25f).Shine(.35f);
        int crimps = b.Level == DetailLevel.Far ? 0 : 22;
        using (b.At(0, .37f, 0)) b.Ring(.98f, .1f);
        foreach (var way in Angle.Directions(Math.Max(crimps, 1))) if (crimps > 0) b.Ball(new(way.X, .4f, way.Y),
            new Vector3(.13f, .12f, .13f), 2);
    }

    public static Model Muffin(Colour berries, int bites) => Made(Bites(bites, new(0, 1.2f, 0), new(1, .7f, 1)), b =>
    {
        b.In(Palette.Milk.Shine(.2f)).Revolve(24, .04f, new(0, 0), new(.62f, 0), new(.86f, .95f), new(0, .95f));
        b.In(berries);
        if (bites == 0) foreach (var (x, y, z) in new[] { (-.4f, 1.55f, -.62f), (.38f, 1.68f, -.5f), (.05f, 1.4f, -.9f), (0, 1.88f, 0),
            (.78f, 1.4f, -.35f), (-.8f, 1.42f, -.2f) }) b.Ball(new(x, y, z), .13f, 3);
    }, new FoodPart(Sdf.Ellipsoid(1.02f, .75f, 1.02f).At(0, 1.15f, 0).Within(.1f, Sdf.HalfSpace(-Vector3.UnitY, -.85f)),
        Breads.Golden.Shine(.25f), Sponge.Shine(.1f)));
}
