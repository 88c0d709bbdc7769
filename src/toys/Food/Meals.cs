namespace Toybox.Toys.Food;

/// <summary>
/// Models of simple dishes, about two units wide without their plates. The factory methods of <see cref="Toy"/> scale them to their final
/// size.
/// </summary>
static class Meals
{
    internal static readonly Colour Meat = Palette.Cocoa.Mix(Palette.Carrot, .12f);
    internal static readonly Colour Cheese = Palette.Honey.Mix(Palette.Carrot, .12f);

    public static void DrawEgg(MeshBuilder mesh, Colour shell)
    {
        var profile = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8)).Select(GetProfilePoint);
        mesh.SetPaint(shell.WithGloss(.5f)).AddRevolved(segments: 30, Outline.SmoothOpen([.. profile]));

        static Vector2 GetProfilePoint(Vector2 direction)
        {
            float narrowing = 1 - .13f * direction.Y;
            return new(MathF.Max(direction.X, 0) * .8f * narrowing, 1 + direction.Y);
        }
    }

    /// <summary>Draws a boiled egg in an egg cup. The top of the egg is cut off.</summary>
    public static void DrawBoiledEgg(MeshBuilder mesh, Colour cup)
    {
        const float ShellBottom = .75f;
        Vector2[] foot = [new(0, 0), new(.55f, 0), new(.5f, .12f), new(.2f, .24f), new(.2f, .45f)];
        Vector2[] bowl = [new(.72f, .85f), new(.78f, 1.15f), new(.68f, 1.15f), new(0, .8f)];
        mesh.SetPaint(cup).AddRevolved(segments: 26, edgeRadius: .06f, [.. foot, .. bowl]);

        var shell = mesh.GetArc(centre: new(0, .75f), radii: new(.68f, .85f), from: -70, to: 22, steps: 10, min: 5);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.5f))
            .AddRevolved(new(0, ShellBottom, 0), segments: 28, Outline.SmoothOpen([.. shell]));
        var eggWhite = Outline.SmoothOpen(new(.63f, 0), new(.55f, .08f), new(0, .1f));
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, 1.78f, 0), segments: 26, eggWhite);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 1.84f, 0), new Vector3(.34f, .13f, .34f), detail: 5);
    }

    public static void DrawFriedEgg(MeshBuilder mesh)
    {
        int steps = mesh.GetStepCount(40, min: 18);
        var edge = Angle.Directions(steps).Select((direction, i) =>
            direction * (1 + GetWave(i, count: 4, height: .1f) + GetWave(i, count: 3, height: .07f, phase: 1)));
        mesh.SetPaint(Palette.Milk.WithGloss(.7f))
            .AddFlatPlate(new(0, .12f, 0), Outline.SmoothClosed([.. edge]), thickness: .24f, edgeRadius: .11f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .2f)).AddSphere(new(.05f, .22f, .03f), new Vector3(.42f, .3f, .42f), detail: 7);

        float GetWave(int i, int count, float height, float phase = 0) => height * MathF.Sin(i * MathF.Tau * count / steps + phase);
    }

    /// <summary>Creates a wedge of cheese with holes.</summary>
    public static Model CreateCheese()
    {
        Shape[] holes =
        [
            Sdf.Sphere(.25f).At(-.55f, .55f, -.93f),
            Sdf.Sphere(.17f).At(.3f, .72f, -.93f),
            Sdf.Sphere(.2f).At(.62f, .32f, -.93f),
            Sdf.Sphere(.12f).At(-.05f, .24f, -.92f),
            Sdf.Sphere(.2f).At(.05f, 1.08f, -.3f),
            Sdf.Sphere(.15f).At(-.6f, 1.08f, .15f),
        ];
        var wedge = Sdf.Box(1.35f, .52f, .9f, cornerRadius: .1f).At(0, .52f, 0)
            .IntersectedWith(.1f, Sdf.HalfSpace(new(.62f, 0, .8f), height: .34f));
        var holeWalls = Sdf.SmoothUnion(0, [.. holes.Select(hole => hole.Inflated(.02f))]);
        FoodPart cheese = new(wedge.SubtractedBy(.05f, Sdf.SmoothUnion(0, holes)), Cheese.WithGloss(.5f),
            PaintRegions: [new(holeWalls, Cheese.Mix(Palette.Carrot, .3f).WithGloss(.4f))], CellSize: .085f);
        return FoodModel.Create([cheese]);
    }

    /// <summary>Draws a block of butter on a dish. One slice is cut off.</summary>
    public static void DrawButter(MeshBuilder mesh, Colour dish)
    {
        mesh.SetPaint(dish).AddStandingBox(new(2.3f, .14f, 1.5f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .5f).WithGloss(.6f))
            .AddStandingBox(.1f, .12f, 0, new(1.5f, .55f, .8f), edgeRadius: .1f, steps: 3);
        using (mesh.PushTransform(new Vector3(-.86f, .3f, 0), roll: 22)) mesh.AddBox(new(.12f, .52f, .76f), edgeRadius: .05f);
    }

    /// <summary>Draws chips (French fries) in a carton.</summary>
    public static void DrawChips(MeshBuilder mesh, Colour carton)
    {
        DrawLooseChips(mesh);
        DrawCarton(mesh, carton);
        using (mesh.PushTransform(new Vector3(0, .6f, -.52f), pitch: -6))
            mesh.SetPaint(Palette.Milk.WithGloss(.3f))
                .AddExtruded(Symbols.CreateStar(mesh, radius: .3f), thickness: .06f, edgeRadius: .02f);
    }

    static void DrawLooseChips(MeshBuilder mesh)
    {
        const int Count = 14, ChipsPerRow = 5;
        var random = new Random(4);
        for (int i = 0; i < Count; i++)
        {
            int fromMiddle = i % ChipsPerRow - ChipsPerRow / 2;
            int row = i / ChipsPerRow - 1;
            mesh.Paint = Palette.Honey.Mix(Palette.Carrot, random.NextSingle() * .3f).WithGloss(.35f);
            Vector3 position = new(fromMiddle * .27f, 1 + random.NextSingle() * .3f, row * .24f);
            int yaw = random.Next(90);
            int outwardLean = -fromMiddle * 6 + random.Next(-5, 6);
            int pitch = random.Next(-8, 9);
            using (mesh.PushTransform(position, yaw, pitch, outwardLean)) mesh.AddBox(new(.2f, 1.8f, .2f), edgeRadius: .06f, steps: 1);
        }
    }

    static void DrawCarton(MeshBuilder mesh, Colour colour)
    {
        const float BottomHalfWidth = .62f, TopHalfWidth = .82f;
        const float FrontHeight = 1.25f, BackHeight = 1.6f, DipDepth = .16f;
        Vector2 left = new(-BottomHalfWidth, 0), right = new(BottomHalfWidth, 0);
        var front = mesh.RoundedOutline(.1f, left, right, new(TopHalfWidth, FrontHeight), new(.3f, FrontHeight - DipDepth),
            new(-.3f, FrontHeight - DipDepth), new(-TopHalfWidth, FrontHeight));
        var back = mesh.RoundedOutline(.1f, left, right, new(TopHalfWidth, BackHeight), new(-TopHalfWidth, BackHeight));
        mesh.SetPaint(colour.WithGloss(.3f));
        using (mesh.PushTransform(new Vector3(0, 0, -.4f), pitch: -6)) mesh.AddExtruded(front, thickness: .1f, edgeRadius: .04f);
        using (mesh.PushTransform(new Vector3(0, 0, .4f), pitch: 6)) mesh.AddExtruded(back, thickness: .1f, edgeRadius: .04f);
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new Vector3(side * .68f, .62f, 0), roll: side * -9))
                mesh.AddBox(new(.1f, 1.2f, .84f), edgeRadius: .04f);
        });
        mesh.AddStandingBox(0, 0, 0, new(2 * BottomHalfWidth, .1f, .8f), edgeRadius: .04f);
    }

    public static void DrawChickenLeg(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(.62f, .74f, 0), roll: 90))
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .4f).WithGloss(.5f)).AddRevolved(segments: 28, mesh.CreateSmoothProfile(
                new(0, 0), new(.2f, .03f), new(.3f, .2f), new(.5f, .55f), new(.7f, .95f), new(.72f, 1.3f), new(.55f, 1.65f),
                new(.28f, 1.82f), new(0, 1.86f)));
        DrawEndOfBone(mesh.SetPaint(Palette.Milk));

        static void DrawEndOfBone(MeshBuilder mesh)
        {
            mesh.AddTube(radius: .13f, segments: 10, new(.6f, .66f, 0), new(1.35f, .62f, 0));
            foreach (float z in stackalloc[] { -.13f, .13f }) mesh.AddSphere(new(1.42f, .62f, z), radius: .19f, detail: 4);
        }
    }

    /// <summary>Draws a sausage with three grill marks.</summary>
    public static void DrawSausage(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.Mix(Palette.Cocoa, .42f).WithGloss(.6f))
            .AddTube(radius: .38f, segments: 18, new(-1, .55f, 0), new(-.4f, .4f, 0), new(.4f, .4f, 0), new(1, .55f, 0));
        mesh.ForBothSides(1.36f, x => mesh.AddSphere(new(x, .66f, 0), new Vector3(.12f, .07f, .09f), detail: 3));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Night, .2f).WithGloss(.4f));
        foreach (var (x, y) in new[] { (-.48f, .81f), (0, .76f), (.48f, .81f) })
            using (mesh.PushTransform(new Vector3(x, y, -.08f), yaw: 35)) mesh.AddBox(new(.07f, .05f, .5f), edgeRadius: .02f, steps: 1);
    }

    /// <summary>Draws a plate of fish with lemon and peas.</summary>
    public static void DrawFishDish(MeshBuilder mesh)
    {
        Crockery.DrawPlate(mesh, Palette.Sky.Mix(Palette.Milk, .3f), Palette.Ocean, radius: 1.4f);
        using var _ = mesh.PushTransform(0, .12f, 0);
        DrawFish(mesh);
        using (mesh.PushTransform(new Vector3(.55f, .05f, -.62f), pitch: 65, scale: .26f)) Fruits.DrawSlice(mesh, Palette.Honey);
        DrawPeas(mesh);
    }

    static void DrawFish(MeshBuilder mesh)
    {
        var body = mesh.GetArc(centre: new(-.1f, 0), radii: new(.78f, .42f), from: -155, to: 155, steps: 18, min: 9);
        Vector2[] tail = [new(-1.15f, .42f), new(-1, 0), new(-1.15f, -.42f)];
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Straw, .35f).WithGloss(.4f))
            .AddFlatPlate(new(-.05f, .14f, .1f), mesh.RoundedOutline(.2f, [.. body, .. tail]), thickness: .26f, edgeRadius: .12f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.38f, .28f, .2f), radius: .05f, detail: 3);
        mesh.SetPaint(Breads.Crust);
        foreach (float x in stackalloc[] { -.35f, -.1f, .15f })
            using (mesh.PushTransform(new Vector3(x, .27f, .1f), yaw: 25)) mesh.AddBox(new(.06f, .04f, .5f), edgeRadius: .02f, steps: 1);
    }

    static void DrawPeas(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime);
        foreach (var (i, direction) in Angle.Directions(8).Index())
            mesh.AddSphere(new(-.45f + direction.X * .22f, .08f + i % 2 * .1f, -.7f + direction.Y * .14f), radius: .1f, detail: 3);
    }
}
