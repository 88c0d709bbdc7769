namespace Toybox.Toys.Food;

/// <summary>
/// Models of pizza, from the bare dough to single slices with toppings. A whole pizza is four units wide before <see cref="Toy"/> scales it
/// to the size of the other food.
/// </summary>
static class Pizzas
{
    const float Radius = 2;
    const float RimWidth = .26f;
    const float SauceRadius = Radius - .42f;
    const float CheeseRadius = Radius - .5f;

    static readonly Paint dough = Palette.Carrot.Mix(Palette.Straw, .5f).WithGloss(.3f);
    static readonly Paint sauce = Palette.Poppy.WithGloss(.5f);
    static readonly Paint cheese = Palette.Honey.Mix(Palette.Milk, .22f).WithGloss(.5f);

    /// <summary>Draws pizza dough, with or without sauce and cheese.</summary>
    public static void DrawBase(MeshBuilder mesh, bool withSauce, bool withCheese)
    {
        const float RimHeight = .95f * RimWidth;
        Vector2 rimCentre = new(Radius - RimWidth, RimHeight);
        var rim = mesh.GetArc(rimCentre, radii: new(RimWidth, RimHeight), from: -70, to: 110, steps: 8, min: 4);
        Vector2[] profile = [new(0, 0), new(Radius - .1f, 0), .. rim, new(CheeseRadius, .24f), new(0, .24f)];
        mesh.SetPaint(dough).AddRevolved(segments: 40, Outline.SmoothOpen(profile));
        if (withSauce)
            mesh.SetPaint(sauce)
                .AddRevolved(new(0, .2f, 0), segments: 36, edgeRadius: .02f, new(Radius - .3f, 0), new(Radius - .36f, .07f), new(0, .08f));
        if (withCheese)
            mesh.SetPaint(cheese)
                .AddFlatPlate(new(0, .3f, 0), CreateCheeseOutline(mesh, SauceRadius), thickness: .12f, edgeRadius: .05f);
    }

    // Returns the irregular outline of melted cheese.
    static Outline CreateCheeseOutline(MeshBuilder mesh, float radius)
    {
        int steps = mesh.GetStepCount(44, min: 20);
        return Outline.SmoothClosed([.. Angle.Directions(steps).Select((direction, i) =>
        {
            float shortWave = .09f * MathF.Sin(i * MathF.Tau * 7 / steps);
            float longWave = .04f * MathF.Sin(i * MathF.Tau * 3 / steps + 1);
            return direction * (radius + shortWave + longWave);
        })]);
    }

    /// <summary>Creates one sixth of a pizza, with its tip towards the camera.</summary>
    /// <param name="topping">Colour of the toppings, or null for none.</param>
    public static Model CreateSlice(Colour? topping, int bites)
    {
        const float TipZ = -1.1f;
        const float BiteLength = .42f;
        const float SalamiRadius = .2f;
        Shape rim = Sdf.Torus(Radius - RimWidth, RimWidth).At(0, RimWidth, 0);
        Shape wholeCrust = Sdf.Cylinder(Radius, halfHeight: .15f, cornerRadius: .06f).At(0, .15f, 0).UnionWith(.1f, rim);
        Shape wholeSauce = Sdf.Cylinder(SauceRadius, halfHeight: .06f, cornerRadius: .03f).At(0, .3f, 0);
        FoodPart crustPart = new(CutSlice(wholeCrust, inset: .02f, rounding: .08f), dough);
        FoodPart saucePart = new(CutSlice(wholeSauce, inset: .04f), sauce, CellSize: .06f);
        FoodPart cheesePart = new(CutSlice(CreateMeltedCheese(), inset: .02f), cheese, CellSize: .06f);
        var eaten = Bites.FromEnd(bites, direction: Vector3.UnitZ, start: TipZ, BiteLength, halfWidth: .7f);
        return FoodModel.Create([crustPart, saucePart, cheesePart], eaten, DrawToppings);

        static Shape CutSlice(Shape pizza, float inset, float rounding = .05f) =>
            pizza.CutWedge(halfAngle: 30, inset, rounding).At(0, 0, TipZ);

        void DrawToppings(MeshBuilder mesh)
        {
            if (topping is not { } colour) return;
            float bittenEnd = TipZ + bites * BiteLength;
            (float X, float Z)[] positions = [(-.32f, .15f), (.36f, .3f), (.02f, -.32f)];
            // Draw only the slices that the bites have not reached.
            foreach (var (x, z) in positions.Where(position => position.Z - SalamiRadius > bittenEnd))
                using (mesh.PushTransform(x, .42f, z)) DrawSalami(mesh, colour);
        }
    }

    /// <summary>Creates the shape of a pizza's cheese, with two drips that hang over the cut edges of a slice.</summary>
    static Shape CreateMeltedCheese()
    {
        Shape leftDrip = Sdf.Capsule(new(-.32f, .3f, .86f), new(-.32f, .12f, .6f), radius: .12f, endRadius: .1f);
        Shape rightDrip = Sdf.Capsule(new(.42f, .3f, 1.04f), new(.42f, .02f, .86f), radius: .12f, endRadius: .1f);
        return Sdf.Cylinder(CheeseRadius, halfHeight: .07f, cornerRadius: .05f).At(0, .36f, 0).UnionWith(.1f, leftDrip, rightDrip);
    }

    static void DrawSalami(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.5f))
            .AddCylinder(radius: .24f, height: .07f, edgeRadius: .03f, segments: 18);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(colour.Mix(Palette.Milk, .35f));
        foreach (var (x, z) in new[] { (.08f, .06f), (-.1f, .04f), (0, -.1f) })
            mesh.AddSphere(new(x, .07f, z), new Vector3(.035f, .015f, .035f), detail: 2);
    }

    /// <summary>Draws a whole pizza with toppings.</summary>
    /// <param name="topping">Topping of the whole pizza, or null for a mix of all toppings.</param>
    public static void DrawPizza(MeshBuilder mesh, Topping? topping)
    {
        DrawBase(mesh, withSauce: true, withCheese: true);
        var toppings = Enum.GetValues<Topping>();
        const int InnerCount = 4;
        int count = mesh.Level == DetailLevel.Far ? 6 : 12;
        for (int i = 0; i < count; i++)
        {
            bool isInInnerRing = i < InnerCount;
            var position = isInInnerRing ? Angle.Direction(i * 360f / InnerCount + 20) * .5f
                : Angle.Direction(i * 360f / (count - InnerCount) + 5) * 1.2f;
            using (mesh.PushTransform(position.AtHeight(.35f), yaw: i * 77, scale: 1.25f))
                DrawTopping(mesh, topping ?? toppings[i % toppings.Length]);
        }
    }

    /// <summary>Draws a single piece of a topping, about half a unit wide.</summary>
    public static void DrawTopping(MeshBuilder mesh, Topping topping)
    {
        switch (topping)
        {
            case Topping.Salami:
                DrawSalami(mesh, Palette.Poppy.Mix(Palette.Berry, .35f));
                break;
            case Topping.Tomato:
                DrawTomatoSlice(mesh);
                break;
            case Topping.Mushroom:
                DrawMushroomSlice(mesh);
                break;
            case Topping.Olive:
                DrawOliveRing(mesh);
                break;
            case Topping.Pepper:
                DrawPepperRing(mesh);
                break;
            case Topping.Pineapple:
                DrawPineapplePiece(mesh);
                break;
            case Topping.Cheese:
                DrawGratedCheese(mesh);
                break;
            default:
                DrawBasil(mesh);
                break;
        }
    }

    static void DrawOliveRing(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Plum, .25f));
        using (mesh.PushTransform(0, .07f, 0)) mesh.AddFlatRing(radius: .11f, thickness: .065f, segments: 12);
    }

    static void DrawTomatoSlice(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddCylinder(radius: .26f, height: .08f, edgeRadius: .03f, segments: 18);
        mesh.SetPaint(Palette.Poppy.Mix(Palette.Carrot, .5f));
        foreach (var direction in Angle.Directions(3, startAngle: 30))
            mesh.AddSphere((direction * .12f).AtHeight(.08f), new Vector3(.075f, .02f, .075f), detail: 2);
    }

    static void DrawMushroomSlice(MeshBuilder mesh)
    {
        var cap = mesh.GetArc(centre: default, radii: new(.26f), from: 0, to: 180, steps: 8, min: 4);
        var outline = mesh.RoundedOutline(.06f, [new(-.07f, -.26f), new(.07f, -.26f), new(.07f, -.02f), .. cap, new(-.07f, -.02f)]);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .55f).WithGloss(.3f))
            .AddFlatPlate(new(0, .05f, 0), outline, thickness: .1f, edgeRadius: .035f);
    }

    static void DrawPepperRing(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf);
        var ring = Angle.DirectionsBetween(0, 330, steps: 15)
            .Select((direction, i) => new Vector3(direction.X, 0, direction.Y) * (.2f + .045f * MathF.Cos(i * MathF.Tau * 22 / 120)));
        using (mesh.PushTransform(0, .06f, 0))
        using (mesh.PushScale(z: .8f)) mesh.AddTube(radius: .055f, segments: 7, [.. ring]);
    }

    static void DrawPineapplePiece(MeshBuilder mesh)
    {
        Vector2 centre = new(0, -.26f);
        var outerEdge = Angle.DirectionsBetween(55, 125, steps: 4).Select(direction => centre + direction * .42f);
        var innerEdge = Angle.DirectionsBetween(125, 55, steps: 3).Select(direction => centre + direction * .14f);
        mesh.SetPaint(Palette.Honey)
            .AddFlatPlate(new(0, .06f, 0), mesh.RoundedOutline(.03f, [.. outerEdge, .. innerEdge]), thickness: .12f, edgeRadius: .04f);
    }

    static void DrawGratedCheese(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f));
        foreach (var (x, z, yaw) in new[] { (-.08f, .1f, 12f), (.1f, .02f, -8f), (-.02f, -.1f, 20f), (.04f, .12f, 60f) })
            using (mesh.PushTransform(new Vector3(x, .05f, z), yaw: yaw))
                mesh.AddBox(new(.32f, .06f, .07f), edgeRadius: .025f, steps: 1);
    }

    static void DrawBasil(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.WithGloss(.5f)).AddSphere(new(.1f, .04f, 0), new Vector3(.17f, .035f, .1f), detail: 3);
        using (mesh.PushTransform(new Vector3(-.08f, .05f, .02f), yaw: 130))
            mesh.AddSphere(new(.05f, 0, 0), new Vector3(.17f, .035f, .1f), detail: 3);
    }
}
