using static Toybox.Toys.Food.Morsels;

namespace Toybox.Toys.Food;

/// <summary>Pizza from the dough up: four wide, in six slices, with all that may lie on it.</summary>
static class Pizzas
{
    const float Radius = 2, Rim = .26f, Top = .3f;

    static readonly Paint dough = Palette.Carrot.Mix(Palette.Straw, .5f).Shine(.3f), sauce = Palette.Poppy.Shine(.5f),
        cheese = Palette.Honey.Mix(Palette.Milk, .22f).Shine(.5f);

    /// <summary>Dough, with sauce and cheese if it is so far.</summary>
    public static void Base(MeshBuilder b, bool withSauce, bool withCheese)
    {
        b.In(dough).Revolve(40, Outline.Soft([new(0, 0), new(Radius - .1f, 0), .. Angle.Fan(-70, 110, b.Steps(8, 4)).Select(way =>
            new Vector2(Radius - Rim + way.X * Rim, Rim * .95f + way.Y * Rim * .95f)),
            new(Radius - .5f, .24f), new(0, .24f)]));
        if (withSauce) b.In(sauce).Turn(new(0, .2f, 0), 36, .02f, new(Radius - .3f, 0), new(Radius - .36f, .07f), new(0, .08f));
        if (withCheese) b.In(cheese).Cutout(Melted(b, Radius - .42f), .12f, .05f, new Vector3(0, .3f, 0));
    }

    // Cheese never runs in a circle.
    static Outline Melted(MeshBuilder b, float radius)
    {
        int parts = b.Steps(44, 20);
        return Outline.Curve([.. Angle.Directions(parts).Select((way, i) => way *
            (radius + .09f * MathF.Sin(i * MathF.Tau * 7 / parts) + .04f * MathF.Sin(i * MathF.Tau * 3 / parts + 1)))]);
    }

    static void Cutout(this MeshBuilder b, Outline outline, float thick, float edge, Vector3 at)
    {
        using (b.At(at, pitch: 90)) b.Extrude(outline, thick, edge);
    }

    /// <summary>A sixth of it, its tip to the viewer.</summary>
    public static Model Slice(Colour? topping, int bites)
    {
        const float Half = 30, Tip = -1.1f;
        Shape whole = Sdf.Disc(Radius, .15f, .06f).At(0, .15f, 0).With(.1f, Sdf.Torus(Radius - Rim, Rim).At(0, Rim, 0)).Wedge(Half, .02f,
            .08f).At(0, 0, Tip);
        Shape red = Sdf.Disc(Radius - .42f, .06f, .03f).At(0, .3f, 0).Wedge(Half, .04f).At(0, 0, Tip);
        // Some of the cheese runs over the edge.
        Shape yellow = Sdf.Disc(Radius - .5f, .07f, .05f).At(0, .36f, 0).With(.1f,
            Sdf.Capsule(new(-.32f, .3f, .86f), new(-.32f, .12f, .6f), .12f, .1f),
            Sdf.Capsule(new(.42f, .3f, 1.04f), new(.42f, .02f, .86f), .12f, .1f)).Wedge(Half, .02f).At(0, 0, Tip);
        // The tip goes first.
        var eaten = Gnawed(bites, Vector3.UnitZ, Tip, .42f, .7f);
        return Made(eaten, b =>
        {
            if (topping is not { } colour) return;
            foreach (var (x, z) in new[] { (-.32f, .15f), (.36f, .3f), (.02f, -.32f) })
                if (z - .2f > Tip + bites * .42f)
                    using (b.At(x, .42f, z)) Round(b, colour);
        }, new FoodPart(whole, dough), new FoodPart(red, sauce, null, null, .06f), new FoodPart(yellow, cheese, null, null, .06f));
    }

    static void Round(MeshBuilder b, Colour colour)
    {
        b.In(colour.Shine(.5f)).Revolve(18, .03f, new(0, 0), new(.24f, 0), new(.24f, .07f), new(0, .07f));
        if (b.Level == DetailLevel.Far) return;
        b.In(colour.Mix(Palette.Milk, .35f));
        foreach (var (x, z) in new[] { (.08f, .06f), (-.1f, .04f), (0, -.1f) }) b.Ball(new(x, .07f, z), new Vector3(.035f, .015f, .035f),
            2);
    }

    /// <summary>All six slices with the same topping, or a party of all of them.</summary>
    public static void Whole(MeshBuilder b, Topping? only)
    {
        Base(b, withSauce: true, withCheese: true);
        b.In(Palette.Carrot.Mix(Palette.Cocoa, .15f).Shine(.2f));
        var kinds = Enum.GetValues<Topping>();
        int count = b.Level == DetailLevel.Far ? 6 : 12;
        for (int i = 0; i < count; i++)
        {
            float reach = i < 4 ? .5f : 1.2f, turn = i < 4 ? i * 90 + 20 : i * 360f / (count - 4) + 5;
            var at = Angle.Direction(turn) * reach;
            using (b.At(new Vector3(at.X, .35f, at.Y), yaw: i * 77, scale: 1.25f)) Lay(b, only ?? kinds[i % kinds.Length]);
        }
    }

    /// <summary>One piece of what may lie on top, about a half wide.</summary>
    public static void Lay(MeshBuilder b, Topping topping)
    {
        switch (topping)
        {
            case Topping.Salami: Round(b, Palette.Poppy.Mix(Palette.Berry, .35f)); break;
            case Topping.Tomato:
                b.In(Palette.Poppy).Revolve(18, .03f, new(0, 0), new(.26f, 0), new(.26f, .08f), new(0, .08f));
                b.In(Palette.Poppy.Mix(Palette.Carrot, .5f));
                foreach (var way in Angle.Directions(3, from: 30)) b.Ball(new(way.X * .12f, .08f, way.Y * .12f),
                    new Vector3(.075f, .02f, .075f), 2);
                break;
            case Topping.Mushroom:
                using (b.At(new Vector3(0, .05f, 0), pitch: 90))
                {
                    b.In(Palette.Straw.Mix(Palette.Milk, .55f).Shine(.3f)).Extrude(b.Closed(.06f,
                        [new(-.07f, -.26f), new(.07f, -.26f), new(.07f, -.02f),
                        .. Angle.Fan(0, 180, b.Steps(8, 4)).Select(way => way * .26f),
                        new(-.07f, -.02f)]), .1f, .035f);
                }
                break;
            case Topping.Olive: b.In(Palette.Night.Mix(Palette.Plum, .25f)); using (b.At(0, .07f, 0)) b.Ring(.11f, .065f, 12); break;
            case Topping.Pepper:
                b.In(Palette.Leaf); using (b.At(0, .06f, 0)) using (b.Stretched(z: .8f)) b.Tube(.055f, 7,
                    [.. Angle.Fan(0, 330, 15).Select((way, i) => new Vector3(way.X, 0,
                    way.Y) * (.2f + .045f * MathF.Cos(i * MathF.Tau * 22 / 120)))]);
                break;
            case Topping.Pineapple:
                b.In(Palette.Honey).Cutout(b.Closed(.03f, [.. Angle.Fan(55, 125, 4).Select(way => way * .42f - new Vector2(0, .26f)),
                    .. Angle.Fan(125, 55, 3).Select(way => way * .14f - new Vector2(0, .26f))]), .12f, .04f, new Vector3(0, .06f, 0));
                break;
            case Topping.Cheese:
                b.In(Palette.Honey.Mix(Palette.Milk, .4f));
                foreach (var (x, z, yaw) in new[] { (-.08f, .1f, 12f), (.1f, .02f, -8f), (-.02f, -.1f, 20f), (.04f, .12f, 60f) })
                    using (b.At(new Vector3(x, .05f, z), yaw: yaw)) b.Box(new(.32f, .06f, .07f), .025f, 1);
                break;
            default:
                b.In(Palette.Leaf.Shine(.5f)).Ball(new(.1f, .04f, 0), new Vector3(.17f, .035f, .1f), 3);
                using (b.At(new Vector3(-.08f, .05f, .02f), yaw: 130)) b.Ball(new(.05f, 0, 0), new Vector3(.17f, .035f, .1f), 3);
                break;
        }
    }
}
