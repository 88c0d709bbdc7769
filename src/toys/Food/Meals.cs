using static Toybox.Toys.Food.FoodBuilder;

namespace Toybox.Toys.Food;

/// <summary>Models of meals, about two units wide without their plates. The methods of <see cref="Toy"/> scale them down.</summary>
static class Meals
{
    // Factors for the distances to wavy shapes, which would otherwise be too large on the steep sides of a wave.
    const float WaveDistanceFactor = .8f;
    const float FrillDistanceFactor = .7f;

    /// <summary>Vertical distance between the undersides of two stacked pancakes.</summary>
    const float PancakeSpacing = .26f;

    /// <summary>Angle between two successive objects that are scattered evenly over a disc, in degrees.</summary>
    const float GoldenAngle = 137.5f;

    static readonly Colour leaf = Palette.Lime.Mix(Palette.Leaf, .2f);
    static readonly Colour meat = Palette.Cocoa.Mix(Palette.Carrot, .12f);
    static readonly Colour cheese = Palette.Honey.Mix(Palette.Carrot, .12f);

    static readonly (float X, float Y, float Z, float Radius)[] cheeseHoles =
    [
        (-.55f, .55f, -.93f, .25f),
        (.3f, .72f, -.93f, .17f),
        (.62f, .32f, -.93f, .2f),
        (-.05f, .24f, -.92f, .12f),
        (.05f, 1.08f, -.3f, .2f),
        (-.6f, 1.08f, .15f, .15f),
    ];

    public static void DrawEgg(MeshBuilder mesh, Colour shell) =>
        mesh.SetPaint(shell.WithGloss(.5f)).AddRevolved(segments: 30, Outline.SmoothOpen(
            [.. Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8))
                .Select(direction => new Vector2(MathF.Max(direction.X, 0) * .8f * (1 - .13f * direction.Y), 1 + direction.Y))]));

    public static void DrawBoiledEgg(MeshBuilder mesh, Colour cup)
    {
        DrawEggCup(mesh, cup);
        DrawOpenedEgg(mesh);
    }

    static void DrawEggCup(MeshBuilder mesh, Colour colour)
    {
        Vector2[] foot = [new(0, 0), new(.55f, 0), new(.5f, .12f), new(.2f, .24f), new(.2f, .45f)];
        Vector2[] bowl = [new(.72f, .85f), new(.78f, 1.15f), new(.68f, 1.15f), new(0, .8f)];
        mesh.SetPaint(colour).AddRevolved(segments: 26, edgeRadius: .06f, [.. foot, .. bowl]);
    }

    static void DrawOpenedEgg(MeshBuilder mesh)
    {
        var shell = Outline.SmoothOpen([.. Angle.DirectionsBetween(-70, 22, mesh.GetStepCount(10, min: 5))
            .Select(direction => new Vector2(direction.X * .68f, .75f + direction.Y * .85f))]);
        var eggWhite = Outline.SmoothOpen(new(.63f, 0), new(.55f, .08f), new(0, .1f));
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.5f)).AddRevolved(new(0, .75f, 0), segments: 28, shell);
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, 1.78f, 0), segments: 26, eggWhite);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 1.84f, 0), new Vector3(.34f, .13f, .34f), detail: 5);
    }

    public static void DrawFriedEgg(MeshBuilder mesh)
    {
        int steps = mesh.GetStepCount(40, min: 18);
        Vector2[] edge = [.. Angle.Directions(steps).Select((direction, i) => direction * GetEdgeRadius(i))];
        using (mesh.PushTransform(new Vector3(0, .12f, 0), pitch: 90))
            mesh.SetPaint(Palette.Milk.WithGloss(.7f)).AddExtruded(Outline.SmoothClosed(edge), thickness: .24f, edgeRadius: .11f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .2f)).AddSphere(new(.05f, .22f, .03f), new Vector3(.42f, .3f, .42f), detail: 7);

        float GetEdgeRadius(int i)
        {
            float shortWave = .1f * MathF.Sin(i * MathF.Tau * 4 / steps);
            float longWave = .07f * MathF.Sin(i * MathF.Tau * 3 / steps + 1);
            return 1 + shortWave + longWave;
        }
    }

    public static Model CreateCheese()
    {
        Shape[] holeShapes = [.. cheeseHoles.Select(static hole => Sdf.Sphere(hole.Radius).At(hole.X, hole.Y, hole.Z))];
        var wedge = Sdf.Box(1.35f, .52f, .9f, cornerRadius: .1f).At(0, .52f, 0)
            .IntersectedWith(.1f, Sdf.HalfSpace(new(.62f, 0, .8f), height: .34f));
        var inflatedHoles = Sdf.SmoothUnion(0, [.. holeShapes.Select(hole => hole.Inflated(.02f))]);
        PaintRegion holeWalls = new(inflatedHoles, cheese.Mix(Palette.Carrot, .3f).WithGloss(.4f));
        return BuildFood(bites: null, trim: null,
            new FoodPart(wedge.SubtractedBy(.05f, Sdf.SmoothUnion(0, holeShapes)), cheese.WithGloss(.5f), PaintRegions: [holeWalls],
                CellSize: .085f));
    }

    public static void DrawButter(MeshBuilder mesh, Colour dish)
    {
        mesh.SetPaint(dish).AddStandingBox(new(2.3f, .14f, 1.5f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .5f).WithGloss(.6f))
            .AddStandingBox(.1f, .12f, 0, new(1.5f, .55f, .8f), edgeRadius: .1f, steps: 3);
        using (mesh.PushTransform(new Vector3(-.86f, .3f, 0), roll: 22)) mesh.AddBox(new(.12f, .52f, .76f), edgeRadius: .05f);
    }

    public static void DrawPancakes(MeshBuilder mesh, int count, Colour syrup)
    {
        DrawPancakeStack(mesh, count);
        float top = count * PancakeSpacing;
        DrawSyrup(mesh, top, syrup);
        DrawButter(mesh, top);
    }

    static void DrawPancakeStack(MeshBuilder mesh, int count)
    {
        for (int i = 0; i < count; i++)
        {
            float x = .05f * MathF.Sin(i * 2.4f);
            float z = .05f * MathF.Cos(i * 1.9f);
            float bottom = i * PancakeSpacing;
            mesh.SetPaint(Breads.Golden.WithGloss(.2f)).AddRevolved(new(x, bottom, z), segments: 34, edgeRadius: .1f,
                new(0, 0), new(.98f, 0), new(1, .24f), new(0, .24f));
            DrawPaleRim(mesh, new(x, bottom + .08f, z));
        }
    }

    static void DrawPaleRim(MeshBuilder mesh, Vector3 position) => mesh.SetPaint(Breads.Crumb.Mix(Breads.Golden, .4f).WithGloss(.2f))
        .AddRevolved(position, segments: 34, edgeRadius: .03f, new(.9f, 0), new(1.02f, 0), new(1.02f, .08f), new(.9f, .08f));

    static void DrawButter(MeshBuilder mesh, float top)
    {
        using (mesh.PushTransform(new Vector3(.02f, top + .13f, 0), yaw: 25))
            mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .45f).WithGloss(.6f)).AddBox(new(.46f, .2f, .46f), edgeRadius: .06f);
    }

    static void DrawSyrup(MeshBuilder mesh, float top, Colour syrup)
    {
        mesh.SetPaint(syrup)
            .AddRevolved(new(0, top - .03f, 0), segments: 28, edgeRadius: .04f, new(0, 0), new(.7f, 0), new(.66f, .06f), new(0, .07f));
        foreach (float angle in stackalloc[] { -100f, -55, 160, 20 })
        {
            var direction = Angle.Direction(angle);
            mesh.AddTube(radius: .1f, segments: 8,
                new(direction.X * .6f, top, direction.Y * .6f), new(direction.X * .98f, top - .02f, direction.Y * .98f),
                new(direction.X * 1.03f, top - .4f - .1f * direction.X, direction.Y * 1.03f));
        }
    }

    public static void DrawWaffle(MeshBuilder mesh, Colour syrup)
    {
        const int Cells = 4;
        const float CellSize = .47f;
        mesh.SetPaint(Breads.Golden.Mix(Breads.Crust, .25f).WithGloss(.3f)).AddStandingBox(new(2, .18f, 2), edgeRadius: .08f);
        mesh.SetPaint(Breads.Golden.WithGloss(.3f));
        for (int i = 0; i <= Cells; i++)
        {
            float offset = (i - Cells / 2f) * CellSize;
            mesh.AddBox(offset, .2f, 0, new(.14f, .24f, 2), edgeRadius: .06f);
            mesh.AddBox(0, .2f, offset, new(2, .24f, .14f), edgeRadius: .06f);
        }
        mesh.SetPaint(syrup);
        (int Column, int Row)[] cellsWithSyrup = [(1, 1), (2, 1), (1, 2), (2, 3), (0, 2), (3, 2)];
        foreach (var (column, row) in cellsWithSyrup)
            mesh.AddBox((column - 1.5f) * CellSize, .2f, (row - 1.5f) * CellSize, new(.36f, .14f, .36f), edgeRadius: .05f, steps: 1);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddMetaballs(
            [new(.05f, .45f, .1f, .24f), new(.2f, .42f, -.05f, .2f), new(-.12f, .42f, -.02f, .2f), new(.05f, .62f, .05f, .14f)],
            blendDistance: .08f, detail: 6);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(.05f, .82f, .05f), radius: .13f, detail: 4);
    }

    /// <summary>Draws a bowl of soup or cereal.</summary>
    /// <param name="floats">Draws the pieces that float on the surface.</param>
    public static void DrawBowlful(MeshBuilder mesh, Colour bowl, Colour soup, Action<MeshBuilder> floats)
    {
        Crockery.DrawBowl(mesh, bowl, Palette.Milk, radius: 1);
        mesh.SetPaint(soup.WithGloss(.7f)).AddRevolved(new(0, .58f, 0), segments: 30, edgeRadius: .01f, new(.9f, 0), new(0, .03f));
        using (mesh.PushTransform(0, .62f, 0)) floats(mesh);
    }

    public static void DrawCereal(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Honey, Palette.Poppy, Palette.Carrot, Palette.Lime];
        for (int i = 0; i < 15; i++)
        {
            var position = Angle.Direction(i * GoldenAngle) * .2f * MathF.Sqrt(i + .3f);
            mesh.Paint = colours[i % 4].Mix(Palette.Straw, .25f).WithGloss(.3f);
            using (mesh.PushTransform(new Vector3(position.X, .04f + i % 3 * .03f, position.Y), yaw: i * 40, pitch: i % 3 * 14))
                mesh.AddFlatRing(radius: .09f, thickness: .05f, segments: 10);
        }
    }

    /// <summary>Draws the carrots, peas and herbs that float in a soup.</summary>
    public static void DrawSoupVegetables(MeshBuilder mesh)
    {
        for (int i = 0; i < 11; i++)
        {
            var position = Angle.Direction(i * GoldenAngle) * .23f * MathF.Sqrt(i + .5f);
            switch (i % 3)
            {
                case 0: DrawCarrotSlice(mesh, position); break;
                case 1: DrawPea(mesh, position); break;
                default: DrawHerb(mesh, position); break;
            }
        }
    }

    static void DrawCarrotSlice(MeshBuilder mesh, Vector2 position) => mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .3f))
        .AddRevolved(new(position.X, -.02f, position.Y), segments: 14, edgeRadius: .02f,
            new(0, 0), new(.14f, 0), new(.14f, .07f), new(0, .07f));

    static void DrawPea(MeshBuilder mesh, Vector2 position) =>
        mesh.SetPaint(Palette.Lime).AddSphere(new(position.X, .02f, position.Y), new Vector3(.08f), detail: 3);

    static void DrawHerb(MeshBuilder mesh, Vector2 position) =>
        mesh.SetPaint(Palette.Leaf).AddSphere(new(position.X, .02f, position.Y), new Vector3(.11f, .03f, .07f), detail: 3);

    public static void DrawNoodles(MeshBuilder mesh)
    {
        DrawCurls(mesh, radius: .78f, height: .1f, Palette.Honey.Mix(Palette.Milk, .45f));
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(.35f, .16f, .12f), segments: 18, edgeRadius: .05f, new(0, 0), new(.26f, 0), new(.24f, .12f), new(0, .12f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f)).AddSphere(new(.35f, .27f, .12f), new Vector3(.14f, .07f, .14f), detail: 4);
        mesh.SetPaint(Palette.Lime);
        foreach (var (x, z) in new[] { (-.3f, -.35f), (-.45f, .05f), (-.1f, -.1f), (.15f, -.45f) })
            using (mesh.PushTransform(x, .2f, z)) mesh.AddFlatRing(radius: .075f, thickness: .03f, segments: 8);
        mesh.ForBothSides(.07f, x => mesh.SetPaint(Palette.Poppy)
            .AddTube(radius: .035f, segments: 6, new(-.15f + x, .15f, .3f), new(-1.15f + x * 1.6f, .75f, .75f)));
    }

    // Draws a nest of pasta from curled strands.
    static void DrawCurls(MeshBuilder mesh, float radius, float height, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.6f);
        mesh.AddRevolved(segments: 20,
            Outline.SmoothOpen(new(radius * .95f, -.02f), new(radius * .7f, height * 1.1f), new(0, height * 1.7f)));
        int loops = mesh.Level switch { DetailLevel.Near => 13, DetailLevel.Middle => 6, _ => 0 };
        for (int i = 0; i < loops; i++)
        {
            float size = radius * (.42f + .12f * MathF.Sin(i * 1.7f));
            var centre = Angle.Direction(i * GoldenAngle) * MathF.Max(radius * (.46f - .03f * i), 0);
            mesh.Paint = colour.Mix(Palette.Carrot, i % 3 * .05f).WithGloss(.6f);
            mesh.AddTube(radius: .05f, segments: 6, [.. GetCurlPoints(i, centre, size, height)]);
        }
    }

    static IEnumerable<Vector3> GetCurlPoints(int i, Vector2 centre, float size, float height) =>
        Angle.DirectionsBetween(i * 50, i * 50 + 300, steps: 9).Select((direction, k) =>
        {
            float y = height + .012f * i + .05f * MathF.Sin(k * 2 + i);
            return new Vector3(centre.X + direction.X * size, y, centre.Y + direction.Y * size);
        });

    public static void DrawSpaghetti(MeshBuilder mesh)
    {
        Crockery.DrawPlate(mesh, Palette.Milk, Palette.Poppy, radius: 1.3f);
        using var _ = mesh.PushTransform(0, .12f, 0);
        DrawCurls(mesh, radius: .95f, height: .24f, Palette.Honey.Mix(Palette.Milk, .3f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddMetaballs(
            [new(0, .38f, 0, .36f), new(.3f, .32f, .1f, .28f), new(-.28f, .32f, -.05f, .28f), new(.02f, .3f, -.3f, .24f)],
            blendDistance: .12f, detail: 7);
        mesh.SetPaint(meat.WithGloss(.3f)).AddSphere(new(-.18f, .72f, .05f), radius: .22f, detail: 5);
        mesh.AddSphere(new(.26f, .66f, -.08f), radius: .21f, detail: 5);
        mesh.SetPaint(Palette.Leaf).AddSphere(new(.05f, .9f, 0), new Vector3(.14f, .04f, .09f), detail: 3);
    }

    public static void DrawSalad(MeshBuilder mesh)
    {
        DrawLettuceLeaves(mesh);
        (float X, float Z)[] tomatoes = [(-.35f, -.3f), (.4f, .1f), (-.05f, .4f)];
        foreach (var (x, z) in tomatoes) mesh.SetPaint(Palette.Poppy).AddSphere(new(x, .28f, z), radius: .17f, detail: 4);
        (float X, float Z, float Lean)[] cucumberSlices = [(.15f, -.42f, 30), (-.45f, .2f, -25), (.05f, 0, 10)];
        foreach (var (x, z, lean) in cucumberSlices)
            using (mesh.PushTransform(new Vector3(x, .27f, z), roll: lean, pitch: -20)) DrawCucumberSlice(mesh);
    }

    static void DrawLettuceLeaves(MeshBuilder mesh)
    {
        for (int i = 0; i < 9; i++)
        {
            var direction = Angle.Direction(i * 40 + 10);
            mesh.Paint = Palette.Lime.Mix(Palette.Leaf, i % 3 * .3f).WithGloss(.4f);
            using (mesh.PushTransform(new Vector3(direction.X * .68f, .2f, direction.Y * .68f), yaw: -i * 40 - 10, roll: 42))
                mesh.AddSphere(default, new Vector3(.36f, .06f, .32f), detail: 4);
        }
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .2f).WithGloss(.4f)).AddSphere(new(0, .06f, 0), new Vector3(.6f, .2f, .6f), detail: 5);
    }

    static void DrawCucumberSlice(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf).AddRevolved(segments: 16, edgeRadius: .02f, new(0, 0), new(.19f, 0), new(.19f, .07f), new(0, .07f));
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .5f))
            .AddRevolved(new(0, .05f, 0), segments: 14, edgeRadius: .01f, new(0, 0), new(.15f, 0), new(.15f, .04f), new(0, .04f));
    }

    /// <summary>Creates half a sandwich with its filling facing the camera. Bites start at the right end.</summary>
    public static Model CreateSandwich(int bites)
    {
        const float Front = -.7f;
        Paint crumb = Breads.Crumb.WithGloss(.1f);
        PaintRegion crust = new(GetCrustDistance, Breads.Crust.WithGloss(.2f));
        FoodPart lowerSlice = new(CreateLayer(bottom: 0, top: .36f), crumb, PaintRegions: [crust]);
        FoodPart lettuce = new(CreateLayer(.36f, .48f, growth: .1f, waveHeight: .05f), leaf.WithGloss(.5f), CellSize: .07f);
        FoodPart tomato = new(CreateLayer(.46f, .6f, growth: .04f), Palette.Poppy, CellSize: .07f);
        FoodPart cheeseSlice = new(CreateLayer(.58f, .7f, growth: .1f), cheese.WithGloss(.5f), CellSize: .07f);
        FoodPart upperSlice = new(CreateLayer(.7f, 1.06f), crumb, PaintRegions: [crust]);
        var eaten = CreateRowBites(bites, direction: -Vector3.UnitX, start: -1.35f, biteLength: .45f, halfWidth: 1);
        return BuildFood(eaten, trim: null, lowerSlice, lettuce, tomato, cheeseSlice, upperSlice);

        static Shape CreateLayer(float bottom, float top, float growth = 0, float waveHeight = 0)
        {
            float halfHeight = (top - bottom) / 2;
            var slab = Sdf.Box(1.05f + growth, halfHeight, 1.05f + growth, MathF.Min(.09f, halfHeight)).Rotated(y: 45)
                .At(0, (bottom + top) / 2, Front)
                .IntersectedWith(.04f, Sdf.HalfSpace(-Vector3.UnitZ, growth - Front));
            return waveHeight == 0 ? slab : p => slab(p with { Y = p.Y + waveHeight * MathF.Sin(p.X * 7) }) * WaveDistanceFactor;
        }

        // The slices are square and stand on a corner, as seen from above.
        static float GetCrustDistance(Vector3 position)
        {
            const float SquareRootOfTwo = 1.414f;
            float distanceFromCentre = (MathF.Abs(position.X) + MathF.Abs(position.Z - Front)) / SquareRootOfTwo;
            return -(distanceFromCentre - .95f);
        }
    }

    public static Model CreateBurger(int bites)
    {
        Paint bun = Breads.Golden.WithGloss(.5f);
        Paint crumb = Breads.Crumb.WithGloss(.1f);
        Shape disc = Sdf.Cylinder(radius: 1.08f, halfHeight: .07f, cornerRadius: .06f);
        Shape frilledDisc = point =>
        {
            float height = .46f + .07f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 9);
            return disc(point - new Vector3(0, height, 0)) * FrillDistanceFactor;
        };
        var dome = Sdf.Ellipsoid(1, .82f, 1).At(0, 1.08f, 0).IntersectedWith(.1f, Sdf.HalfSpace(-Vector3.UnitY, height: -1.04f));

        FoodPart lowerBun = new(Sdf.Cylinder(radius: .98f, halfHeight: .2f, cornerRadius: .16f).At(0, .2f, 0), bun, crumb);
        FoodPart lettuce = new(frilledDisc, leaf.WithGloss(.5f), CellSize: .07f, IsDetail: true);
        FoodPart patty = new(Sdf.Cylinder(radius: 1.02f, halfHeight: .15f, cornerRadius: .13f).At(0, .66f, 0), meat.WithGloss(.3f),
            meat.Mix(Palette.Poppy, .15f).WithGloss(.2f));
        FoodPart cheeseSlice =
            new(Sdf.Box(.86f, .05f, .86f, cornerRadius: .04f).Rotated(y: 20).At(0, .86f, 0), cheese.WithGloss(.6f), CellSize: .06f);
        FoodPart tomato = new(Sdf.Cylinder(radius: .9f, halfHeight: .07f, cornerRadius: .05f).At(0, .95f, 0), Palette.Poppy, CellSize: .07f,
            IsDetail: true);
        FoodPart upperBun = new(dome, bun, crumb);
        return BuildFood(CreateRimBites(bites, radius: 1.05f), DrawSesameSeeds, lowerBun, lettuce, patty, cheeseSlice, tomato, upperBun);

        void DrawSesameSeeds(MeshBuilder mesh)
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .3f));
            foreach (var direction in Sdf.PointsOnSphere(24, minHeight: .25f))
            {
                bool isEaten = bites > 0 && direction.Z <= .1f;
                if (isEaten) continue;
                var position = new Vector3(direction.X, 1.08f + direction.Y * .82f, direction.Z) * 1.01f;
                mesh.AddDot(position, direction, radius: .06f, detail: 2);
            }
        }
    }

    /// <summary>Creates a hot dog that lies along the x axis.</summary>
    public static Model CreateHotDog(int bites)
    {
        const float BiteLength = .42f;
        Paint bun = Breads.Golden.WithGloss(.4f);
        Paint crumb = Breads.Crumb.WithGloss(.1f);
        FoodPart frontBun = new(Sdf.Capsule(new(-1, .42f, -.3f), new(1, .42f, -.3f), radius: .4f, endRadius: .4f), bun, crumb);
        FoodPart backBun = new(Sdf.Capsule(new(-1, .42f, .34f), new(1, .42f, .34f), radius: .42f, endRadius: .42f), bun, crumb);
        FoodPart sausage = new(Sdf.Capsule(new(-1.4f, .72f, 0), new(1.4f, .72f, 0), radius: .27f, endRadius: .27f),
            Palette.Poppy.Mix(Palette.Cocoa, .25f), Palette.Blossom.Mix(Palette.Cocoa, .2f));
        return BuildFood(CreateRowBites(bites, -Vector3.UnitX, -1.75f, BiteLength, halfWidth: .7f), DrawMustard, frontBun,
            backBun, sausage);

        void DrawMustard(MeshBuilder mesh)
        {
            var line = Enumerable.Range(0, 15)
                .Select(i => new Vector3(-1.35f + i * .19f, 1.03f, .14f * MathF.Sin(i * 1.6f)))
                .Where(point => point.X < 1.5f - bites * BiteLength);
            mesh.SetPaint(Palette.Honey).AddTube(radius: .065f, segments: 7, [.. line]);
        }
    }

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
        var random = new Random(4);
        for (int i = 0; i < 14; i++)
        {
            mesh.Paint = Palette.Honey.Mix(Palette.Carrot, random.NextSingle() * .3f).WithGloss(.35f);
            var position = new Vector3((i % 5 - 2) * .27f, 1 + random.NextSingle() * .3f, (i / 5 - 1) * .24f);
            int yaw = random.Next(90);
            int roll = (2 - i % 5) * 6 + random.Next(-5, 6);
            int pitch = random.Next(-8, 9);
            using (mesh.PushTransform(position, yaw, pitch, roll)) mesh.AddBox(new(.2f, 1.8f, .2f), edgeRadius: .06f, steps: 1);
        }
    }

    static void DrawCarton(MeshBuilder mesh, Colour colour)
    {
        var front = mesh.RoundedOutline(.1f,
            new(-.62f, 0), new(.62f, 0), new(.82f, 1.25f), new(.3f, 1.25f - .16f), new(-.3f, 1.25f - .16f), new(-.82f, 1.25f));
        mesh.SetPaint(colour.WithGloss(.3f));
        using (mesh.PushTransform(new Vector3(0, 0, -.4f), pitch: -6)) mesh.AddExtruded(front, thickness: .1f, edgeRadius: .04f);
        using (mesh.PushTransform(new Vector3(0, 0, .4f), pitch: 6))
            mesh.AddExtruded(mesh.RoundedOutline(.1f, new(-.62f, 0), new(.62f, 0), new(.82f, 1.6f), new(-.82f, 1.6f)), thickness: .1f,
                edgeRadius: .04f);
        mesh.ForBothSides(.68f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .62f, 0), roll: x < 0 ? 9 : -9))
                mesh.AddBox(new(.1f, 1.2f, .84f), edgeRadius: .04f);
        });
        mesh.AddStandingBox(0, 0, 0, new(1.24f, .1f, .8f), edgeRadius: .04f);
    }

    public static void DrawChickenLeg(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(.62f, .74f, 0), roll: 90))
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .4f).WithGloss(.5f)).AddRevolved(segments: 28, mesh.CreateSmoothProfile(
                new(0, 0), new(.2f, .03f), new(.3f, .2f), new(.5f, .55f), new(.7f, .95f), new(.72f, 1.3f), new(.55f, 1.65f),
                new(.28f, 1.82f), new(0, 1.86f)));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .13f, segments: 10, new(.6f, .66f, 0), new(1.35f, .62f, 0));
        foreach (float z in stackalloc[] { -.13f, .13f }) mesh.AddSphere(new(1.42f, .62f, z), radius: .19f, detail: 4);
    }

    public static void DrawSausage(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.Mix(Palette.Cocoa, .42f).WithGloss(.6f))
            .AddTube(radius: .38f, segments: 18, new(-1, .55f, 0), new(-.4f, .4f, 0), new(.4f, .4f, 0), new(1, .55f, 0));
        mesh.ForBothSides(1.36f, x => mesh.AddSphere(new(x, .66f, 0), new Vector3(.12f, .07f, .09f), detail: 3));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Night, .2f).WithGloss(.4f));
        for (int i = -1; i < 2; i++)
            using (mesh.PushTransform(new Vector3(i * .48f, .76f + MathF.Abs(i) * .05f, -.08f), yaw: 35))
                mesh.AddBox(new(.07f, .05f, .5f), edgeRadius: .02f, steps: 1);
    }

    public static void DrawTaco(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .35f).WithGloss(.3f));
        var shell = mesh.RoundedOutline(.05f,
            [.. Angle.DirectionsBetween(0, 180, mesh.GetStepCount(16, min: 8)).Select(direction => direction * 1.15f)]);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(0, .08f, side * .16f), pitch: side * 17))
                mesh.AddExtruded(shell, thickness: .12f, edgeRadius: .05f);
        mesh.SetPaint(meat.WithGloss(.3f)).AddBox(0, .6f, 0, new(1.5f, .7f, .4f), edgeRadius: .15f);
        Colour[] toppings = [Palette.Poppy, leaf, cheese];
        for (int i = 0; i < 9; i++)
        {
            var direction = Angle.Direction(20 + i * 17.5f);
            mesh.SetPaint(toppings[i % 3]).AddSphere(new(direction.X * .98f, .12f + direction.Y * .98f, i % 2 * .16f - .08f),
                new Vector3(.2f, .17f, .22f), detail: 3);
        }
    }

    /// <summary>Draws three pieces of sushi on a board: a roll, a prawn on rice and an omelette on rice.</summary>
    public static void DrawSushi(MeshBuilder mesh)
    {
        mesh.SetPaint(Spoonwood).AddStandingBox(0, .1f, 0, new(2.9f, .13f, 1.5f), edgeRadius: .05f);
        mesh.ForBothSides(.95f, x => mesh.AddStandingBox(x, 0, 0, new(.2f, .14f, 1.4f), edgeRadius: .05f));
        DrawSushiRoll(mesh);
        DrawPrawnSushi(mesh, x: .05f);
        DrawOmeletteSushi(mesh, x: .95f);
    }

    static void DrawPrawnSushi(MeshBuilder mesh, float x)
    {
        DrawRiceWithTopping(mesh, x, Palette.Carrot.Mix(Palette.Blossom, .4f));
        DrawPrawnStripes(mesh, x);
    }

    static void DrawOmeletteSushi(MeshBuilder mesh, float x)
    {
        DrawRiceWithTopping(mesh, x, Palette.Honey);
        // Draw the seaweed that holds the omelette on the rice.
        mesh.SetPaint(Palette.Night).AddBox(x, .5f, 0, new(.66f, .56f, .2f), edgeRadius: .05f);
    }

    static void DrawRiceWithTopping(MeshBuilder mesh, float x, Colour topping)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddBox(x, .44f, 0, new(.56f, .42f, 1.05f), edgeRadius: .2f, steps: 3);
        mesh.SetPaint(topping).AddBox(x, .68f, 0, new(.62f, .2f, 1.25f), edgeRadius: .09f, steps: 3);
    }

    static void DrawSushiRoll(MeshBuilder mesh)
    {
        using (mesh.PushTransform(-.95f, .23f, 0))
        {
            mesh.SetPaint(Palette.Night.Mix(Palette.Pine, .4f))
                .AddRevolved(segments: 24, edgeRadius: .04f, new(0, 0), new(.4f, 0), new(.4f, .5f), new(0, .5f));
            mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddRevolved(new(0, .45f, 0), segments: 20, edgeRadius: .03f,
                new(0, 0), new(.33f, 0), new(.31f, .08f), new(0, .09f));
            mesh.SetPaint(Palette.Carrot).AddSphere(new(.03f, .52f, 0), new Vector3(.14f, .06f, .14f), detail: 3);
            mesh.SetPaint(Palette.Lime).AddSphere(new(-.12f, .52f, .08f), new Vector3(.08f, .05f, .08f), detail: 2);
        }
    }

    static void DrawPrawnStripes(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = -1; i < 2; i++)
            using (mesh.PushTransform(new Vector3(x, .775f, i * .3f), yaw: 25))
                mesh.AddBox(new(.5f, .03f, .06f), edgeRadius: .012f, steps: 1);
    }

    static Paint Spoonwood => Crockery.WoodColour.WithGloss(.35f);

    /// <summary>Draws a plate of fish with lemon and peas.</summary>
    public static void DrawFishDish(MeshBuilder mesh)
    {
        Crockery.DrawPlate(mesh, Palette.Sky.Mix(Palette.Milk, .3f), Palette.Ocean, radius: 1.4f);
        using var _ = mesh.PushTransform(0, .12f, 0);
        DrawFish(mesh);
        DrawLemonAndPeas(mesh);
    }

    static void DrawFish(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Straw, .35f).WithGloss(.4f));
        using (mesh.PushTransform(new Vector3(-.05f, .14f, .1f), pitch: 90))
            mesh.AddExtruded(
                mesh.RoundedOutline(.2f, [
                    .. Angle.DirectionsBetween(-155, 155, mesh.GetStepCount(18, min: 9))
                        .Select(direction => new Vector2(direction.X * .78f - .1f, direction.Y * .42f)),
                    new(-1.15f, .42f), new(-1, 0), new(-1.15f, -.42f)]), thickness: .26f, edgeRadius: .12f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.38f, .28f, .2f), radius: .05f, detail: 3);
        foreach (float x in stackalloc[] { -.35f, -.1f, .15f })
            using (mesh.PushTransform(new Vector3(x, .27f, .1f), yaw: 25))
                mesh.SetPaint(Breads.Crust).AddBox(new(.06f, .04f, .5f), edgeRadius: .02f, steps: 1);
    }

    static void DrawLemonAndPeas(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(.55f, .05f, -.62f), pitch: 65, scale: .26f))
            Fruits.DrawSlice(mesh, Palette.Honey);
        mesh.SetPaint(Palette.Lime);
        foreach (var (i, direction) in Angle.Directions(8).Index())
            mesh.AddSphere(new(-.45f + direction.X * .22f, .08f + i % 2 * .1f, -.7f + direction.Y * .14f), radius: .1f, detail: 3);
    }
}
