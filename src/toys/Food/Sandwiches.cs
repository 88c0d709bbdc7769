namespace Toybox.Toys.Food;

/// <summary>
/// Models of sandwiches and other filled food, about two units wide. The factory methods of <see cref="Toy"/> scale them to their final
/// size.
/// </summary>
static class Sandwiches
{
    static readonly Paint crumb = Breads.Crumb.WithGloss(.1f);
    static readonly Colour lettuce = Palette.Lime.Mix(Palette.Leaf, .2f);

    /// <summary>Creates half a sandwich with its filling facing the camera. Bites start at the right end.</summary>
    public static Model CreateSandwich(int bites)
    {
        const float Front = -.7f;
        PaintRegion crust = new(GetDistanceFromCrust, Breads.Crust.WithGloss(.2f));
        FoodPart[] layers =
        [
            new(CreateLayer(bottom: 0, top: .36f), crumb, PaintRegions: [crust]),
            new(CreateWavyLayer(.36f, .48f, overhang: .1f), lettuce.WithGloss(.5f), CellSize: .07f),
            new(CreateLayer(.46f, .6f, overhang: .04f), Palette.Poppy, CellSize: .07f),
            new(CreateLayer(.58f, .7f, overhang: .1f), Meals.Cheese.WithGloss(.5f), CellSize: .07f),
            new(CreateLayer(.7f, 1.06f), crumb, PaintRegions: [crust]),
        ];
        return FoodModel.Create(layers, Bites.FromEnd(bites, direction: -Vector3.UnitX, start: -1.35f, length: .45f, halfWidth: 1));

        // Creates a layer of the sandwich: a square slice, cut in half along its diagonal.
        static Shape CreateLayer(float bottom, float top, float overhang = 0)
        {
            float halfHeight = (top - bottom) / 2;
            return Sdf.Box(1.05f + overhang, halfHeight, 1.05f + overhang, cornerRadius: MathF.Min(.09f, halfHeight)).Rotated(y: 45)
                .At(0, (bottom + top) / 2, Front)
                .IntersectedWith(.04f, Sdf.HalfSpace(-Vector3.UnitZ, overhang - Front));
        }

        static Shape CreateWavyLayer(float bottom, float top, float overhang)
        {
            // Scales down the distances of the wavy shape, which would be too large on its steep slopes.
            const float DistanceFactor = .8f;
            var layer = CreateLayer(bottom, top, overhang);
            return point => layer(point with { Y = point.Y + .05f * MathF.Sin(point.X * 7) }) * DistanceFactor;
        }

        static float GetDistanceFromCrust(Vector3 position)
        {
            const float SquareRootOfTwo = 1.414f;
            float distanceFromCentre = (MathF.Abs(position.X) + MathF.Abs(position.Z - Front)) / SquareRootOfTwo;
            return -(distanceFromCentre - .95f);
        }
    }

    public static Model CreateBurger(int bites)
    {
        const float DomeBottom = 1.08f, DomeHeight = .82f;
        Paint bun = Breads.Golden.WithGloss(.5f);
        var dome = Sdf.Ellipsoid(1, DomeHeight, 1).At(0, DomeBottom, 0)
            .IntersectedWith(.1f, Sdf.HalfSpace(-Vector3.UnitY, height: .04f - DomeBottom));
        var cheeseSlice = Sdf.Box(.86f, .05f, .86f, cornerRadius: .04f).Rotated(y: 20).At(0, .86f, 0);
        FoodPart[] layers =
        [
            new(Sdf.Cylinder(radius: .98f, halfHeight: .2f, cornerRadius: .16f).At(0, .2f, 0), bun, crumb),
            new(CreateLettuceLeaf(y: .46f), lettuce.WithGloss(.5f), CellSize: .07f, IsDetail: true),
            new(Sdf.Cylinder(radius: 1.02f, halfHeight: .15f, cornerRadius: .13f).At(0, .66f, 0), Meals.Meat.WithGloss(.3f),
                InnerPaint: Meals.Meat.Mix(Palette.Poppy, .15f).WithGloss(.2f)),
            new(cheeseSlice, Meals.Cheese.WithGloss(.6f), CellSize: .06f),
            new(Sdf.Cylinder(radius: .9f, halfHeight: .07f, cornerRadius: .05f).At(0, .95f, 0), Palette.Poppy, CellSize: .07f,
                IsDetail: true),
            new(dome, bun, crumb),
        ];
        return FoodModel.Create(layers, Bites.FromRim(bites, radius: 1.05f), DrawSesameSeeds);

        static Shape CreateLettuceLeaf(float y)
        {
            // Scales down the distances of the frilly shape, which would be too large on its steep slopes.
            const float DistanceFactor = .7f;
            var disc = Sdf.Cylinder(radius: 1.08f, halfHeight: .07f, cornerRadius: .06f);
            return point =>
            {
                float height = y + .07f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 9);
                return disc(point - new Vector3(0, height, 0)) * DistanceFactor;
            };
        }

        void DrawSesameSeeds(MeshBuilder mesh)
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .3f));
            foreach (var direction in Sdf.PointsOnSphere(24, minHeight: .25f))
            {
                bool isEaten = bites > 0 && direction.Z <= .1f;
                if (isEaten) continue;
                var position = new Vector3(direction.X, DomeBottom + direction.Y * DomeHeight, direction.Z) * 1.01f;
                mesh.AddDot(position, direction, radius: .06f, detail: 2);
            }
        }
    }

    /// <summary>Creates a hot dog that lies along the x axis.</summary>
    public static Model CreateHotDog(int bites)
    {
        const float BiteLength = .42f;
        Paint bun = Breads.Golden.WithGloss(.4f);
        FoodPart[] parts =
        [
            new(CreateRoll(halfLength: 1, y: .42f, z: -.3f, radius: .4f), bun, crumb),
            new(CreateRoll(halfLength: 1, y: .42f, z: .34f, radius: .42f), bun, crumb),
            new(CreateRoll(halfLength: 1.4f, y: .72f, z: 0, radius: .27f), Palette.Poppy.Mix(Palette.Cocoa, .25f),
                InnerPaint: Palette.Blossom.Mix(Palette.Cocoa, .2f)),
        ];
        var eaten = Bites.FromEnd(bites, direction: -Vector3.UnitX, start: -1.75f, BiteLength, halfWidth: .7f);
        return FoodModel.Create(parts, eaten, DrawMustard);

        static Shape CreateRoll(float halfLength, float y, float z, float radius) =>
            Sdf.Capsule(new(-halfLength, y, z), new(halfLength, y, z), radius, radius);

        void DrawMustard(MeshBuilder mesh)
        {
            float bittenEnd = 1.5f - bites * BiteLength;
            var line = Enumerable.Range(0, 15)
                .Select(i => new Vector3(-1.35f + i * .19f, 1.03f, .14f * MathF.Sin(i * 1.6f)))
                .Where(point => point.X < bittenEnd);
            mesh.SetPaint(Palette.Honey).AddTube(radius: .065f, segments: 7, [.. line]);
        }
    }

    public static void DrawTaco(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .35f).WithGloss(.3f));
        var halfDisc = mesh.GetArc(centre: default, radii: new(1.15f), from: 0, to: 180, steps: 16, min: 8);
        var shell = mesh.RoundedOutline(.05f, [.. halfDisc]);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(0, .08f, side * .16f), pitch: side * 17))
                mesh.AddExtruded(shell, thickness: .12f, edgeRadius: .05f);
        mesh.SetPaint(Meals.Meat.WithGloss(.3f)).AddBox(0, .6f, 0, new(1.5f, .7f, .4f), edgeRadius: .15f);
        DrawTacoToppings(mesh);
    }

    /// <summary>Draws pieces of tomato, lettuce and cheese along the open edge of a taco.</summary>
    static void DrawTacoToppings(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Poppy, lettuce, Meals.Cheese];
        foreach (var (i, direction) in Angle.DirectionsBetween(20, 160, steps: 8).Index())
        {
            float z = i % 2 == 0 ? -.08f : .08f;
            mesh.SetPaint(colours[i % colours.Length])
                .AddSphere(new(direction.X * .98f, .12f + direction.Y * .98f, z), new Vector3(.2f, .17f, .22f), detail: 3);
        }
    }
}
