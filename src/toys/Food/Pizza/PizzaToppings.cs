namespace Toybox.Toys.Food;

/// <summary>3D models of individual pieces of pizza topping.</summary>
static class PizzaToppings
{
    /// <summary>Adds a single piece of a pizza topping to the mesh, about half a unit wide.</summary>
    public static void Draw(MeshBuilder mesh, Topping topping)
    {
        Action<MeshBuilder> draw = topping switch
        {
            Topping.Salami => DrawSalami,
            Topping.Tomato => DrawTomatoSlice,
            Topping.Mushroom => DrawMushroomSlice,
            Topping.Olive => DrawOliveRing,
            Topping.Pepper => DrawPepperRing,
            Topping.Pineapple => DrawPineapplePiece,
            Topping.Cheese => DrawGratedCheese,
            _ => DrawBasil,
        };
        draw(mesh);
    }

    static void DrawSalami(MeshBuilder mesh) => DrawSalami(mesh, Palette.Poppy.Mix(Palette.Berry, .35f));

    /// <summary>Adds a slice of salami to the mesh.</summary>
    public static void DrawSalami(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.5f))
            .AddCylinder(radius: .24f, height: .07f, edgeRadius: .03f, segments: 18);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(colour.Mix(Palette.Milk, .35f));
        foreach (var (x, z) in new[] { (.08f, .06f), (-.1f, .04f), (0, -.1f) })
            mesh.AddSphere(new(x, .07f, z), radii: new(.035f, .015f, .035f), detail: 2);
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
            mesh.AddSphere(direction.AtRadius(.12f, .08f), radii: new(.075f, .02f, .075f), detail: 2);
    }

    static void DrawMushroomSlice(MeshBuilder mesh)
    {
        var cap = mesh.GetArc(centre: default, radii: new(.26f), from: 0, to: 180, steps: 8, min: 4);
        var outline = mesh.RoundedOutline(radius: .06f, [new(-.07f, -.26f), new(.07f, -.26f), new(.07f, -.02f), .. cap, new(-.07f, -.02f)]);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .55f).WithGloss(.3f))
            .AddFlatPlate(new(0, .05f, 0), outline, thickness: .1f, edgeRadius: .035f);
    }

    static void DrawPepperRing(MeshBuilder mesh)
    {
        const int Steps = 15, StepAngle = 22, LobeAngle = 120;
        mesh.SetPaint(Palette.Leaf);
        var ring = Angle.DirectionsBetween(0, Steps * StepAngle, Steps).Select((direction, i) =>
        {
            float radius = .2f + .045f * MathF.Cos(i * MathF.Tau * StepAngle / LobeAngle);
            return new Vector3(direction.X, 0, direction.Y) * radius;
        });
        using (mesh.PushTransform(0, .06f, 0))
        using (mesh.PushScale(z: .8f)) mesh.AddTube(radius: .055f, segments: 7, [.. ring]);
    }

    static void DrawPineapplePiece(MeshBuilder mesh)
    {
        Vector2 centre = new(0, -.26f);
        var outerEdge = Angle.DirectionsBetween(55, 125, steps: 4).Select(direction => centre + direction * .42f);
        var innerEdge = Angle.DirectionsBetween(125, 55, steps: 3).Select(direction => centre + direction * .14f);
        mesh.SetPaint(Palette.Honey)
            .AddFlatPlate(new(0, .06f, 0), mesh.RoundedOutline(radius: .03f, [.. outerEdge, .. innerEdge]), thickness: .12f,
                edgeRadius: .04f);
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
        mesh.SetPaint(Palette.Leaf.WithGloss(.5f)).AddSphere(new(.1f, .04f, 0), radii: new(.17f, .035f, .1f), detail: 3);
        using (mesh.PushTransform(new Vector3(-.08f, .05f, .02f), yaw: 130))
            mesh.AddSphere(new(.05f, 0, 0), radii: new(.17f, .035f, .1f), detail: 3);
    }
}
