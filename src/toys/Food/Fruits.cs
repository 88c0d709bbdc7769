using static Toybox.Toys.Food.FoodBuilder;

namespace Toybox.Toys.Food;

/// <summary>Models of fruit, about two units wide. The methods of <see cref="Toy"/> scale them down.</summary>
static class Fruits
{
    internal static readonly Colour Flesh = Palette.Milk.Mix(Palette.Honey, .22f);
    internal static readonly Colour Stalk = Palette.Cocoa;
    internal static readonly Colour Green = Palette.Leaf.Mix(Palette.Lime, .25f);

    static void DrawStem(MeshBuilder mesh, float y, bool leaf = true)
    {
        mesh.SetPaint(Stalk.WithGloss(.4f))
            .AddTube(segments: 8, t => .06f + .03f * t, new(0, y - .25f, 0), new(.03f, y, 0), new(.12f, y + .25f, 0));
        if (!leaf) return;
        using (mesh.PushTransform(new Vector3(.05f, y + .02f, 0), roll: 24, yaw: 20))
            mesh.SetPaint(Green.WithGloss(.6f)).AddSphere(new(.34f, 0, 0), new Vector3(.34f, .06f, .18f), detail: 5);
    }

    public static Model CreateApple(Colour skin, int bites)
    {
        var shape = Sdf.Ellipsoid(1, .92f, 1).Tapered(-.9f, .84f, .6f, 1.02f).At(0, .9f, 0)
            .SubtractedBy(.3f, Sdf.Sphere(.24f).At(0, 1.86f, 0))
            .SubtractedBy(.2f, Sdf.Sphere(.2f).At(0, -.12f, 0));
        return BuildFood(CreateBites(bites, new(0, .9f, 0), new(1, .9f, 1)), mesh => DrawAppleDetails(mesh, bites),
            new FoodPart(shape, skin, Flesh.WithGloss(.4f)));
    }

    static void DrawAppleDetails(MeshBuilder mesh, int bites)
    {
        DrawStem(mesh, 1.78f);
        if (bites > 1)
            mesh.SetPaint(Palette.Cocoa).AddSphere(new(-.04f, .95f, -.3f), new Vector3(.07f, .13f, .07f), detail: 3);
    }

    public static Model CreatePear(Colour skin, int bites) =>
        BuildFood(CreateBites(bites, new(0, 1, 0), new(.95f, 1, .95f)), mesh => DrawStem(mesh, 2.2f),
            new FoodPart(Sdf.SmoothUnion(.75f, Sdf.Sphere(.92f).At(0, .9f, 0), Sdf.Sphere(.46f).At(0, 1.84f, 0)), skin,
                Flesh.WithGloss(.4f)));

    /// <summary>Creates a banana that lies with both ends pointing up.</summary>
    public static Model CreateBanana(int bites)
    {
        const float Radius = 1.5f, Height = 1.9f;
        var leftEnd = GetPointOnRing(207);
        var rightEnd = GetPointOnRing(333);
        var leftStalk = Sdf.Capsule(leftEnd, leftEnd + new Vector3(-.2f, .34f, 0), radius: .13f, endRadius: .11f);
        var rightStalk = Sdf.Capsule(rightEnd, rightEnd + new Vector3(.24f, .42f, 0), radius: .13f, endRadius: .13f);
        Shape ring = GetRingDistance;
        var shape = ring.IntersectedWith(.3f, Sdf.HalfSpace(Vector3.UnitY, height: 1.25f)).UnionWith(.2f, leftStalk, rightStalk);
        PaintRegion[] stalkTips =
        [
            new(Sdf.Sphere(.2f).At(leftEnd + new Vector3(-.24f, .42f, 0)), Stalk),
            new(Sdf.Sphere(.22f).At(rightEnd + new Vector3(.28f, .52f, 0)), Stalk),
        ];
        FoodPart banana = new(shape, Palette.Honey, Flesh.WithGloss(.3f), stalkTips, CellSize: .07f);
        var eaten = CreateBites(bites, centre: new(0, .7f, 0), halfSize: new(1.2f, .6f, .45f));
        return BuildFood(eaten, trim: null, banana);

        static Vector3 GetPointOnRing(float angle)
        {
            var direction = Angle.Direction(angle);
            return new(direction.X * Radius, Height + direction.Y * Radius, 0);
        }

        // The banana is the lower section of an upright ring that gets thinner towards its ends.
        static float GetRingDistance(Vector3 point)
        {
            const float Thickness = .4f;
            var fromCentre = point - new Vector3(0, Height, 0);
            float distanceFromAxis = new Vector2(fromCentre.X, fromCentre.Y).Length();
            float ringDistance = new Vector2(distanceFromAxis - Radius, fromCentre.Z).Length();
            float taper = .1f * fromCentre.X * fromCentre.X / 2;
            return .9f * (ringDistance - Thickness + taper);
        }
    }

    public static void DrawOrange(MeshBuilder mesh, Colour skin)
    {
        mesh.SetPaint(skin.WithGloss(.7f)).AddSphere(new(0, 1, 0), new Vector3(1.04f, .98f, 1.04f), detail: 9);
        mesh.SetPaint(Green).AddRevolved(new(0, 1.93f, 0), segments: 10, edgeRadius: .02f, new(.17f, 0), new(.12f, .06f), new(0, .08f));
        using (mesh.PushTransform(new Vector3(.04f, 1.98f, 0), roll: 14, yaw: -25))
            mesh.SetPaint(Green.WithGloss(.6f)).AddSphere(new(.42f, 0, 0), new Vector3(.42f, .06f, .2f), detail: 5);
    }

    public static void DrawLemon(MeshBuilder mesh, Colour skin)
    {
        using (mesh.PushTransform(new Vector3(-1.25f, .78f, 0), roll: -90))
            mesh.SetPaint(skin.WithGloss(.75f)).AddRevolved(segments: 28, Outline.SmoothOpen([
                new(0, 0), new(.1f, .02f), new(.17f, .12f), new(.26f, .24f),
                .. Angle.DirectionsBetween(-62, 62, mesh.GetStepCount(12, min: 6))
                    .Select(direction => new Vector2(direction.X * .78f, 1.25f + direction.Y * 1.08f)),
                new(.24f, 2.28f), new(.15f, 2.42f), new(0, 2.46f)]));
    }

    /// <summary>Draws a slice of citrus fruit that stands upright, with its segments facing the camera.</summary>
    public static void DrawSlice(MeshBuilder mesh, Colour skin, float radius = 1)
    {
        using var _ = mesh.PushTransform(0, radius, 0);
        mesh.SetPaint(skin).AddUprightDisc(radius, thickness: .22f, edgeRadius: .08f, segments: 32);
        using (mesh.PushTransform(0, 0, -.17f))
            mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddUprightDisc(radius * .86f, thickness: .07f, edgeRadius: .02f, segments: 30);
        mesh.Paint = skin.Mix(Palette.Milk, .2f).WithGloss(.8f);
        for (int i = 0; i < 8; i++)
        {
            var tip = Angle.Direction(i * 45 + 22) * radius * .14f;
            var rim = Angle.DirectionsBetween(i * 45 + 5, i * 45 + 40, mesh.GetStepCount(4, min: 2))
                .Select(direction => direction * radius * .78f);
            using (mesh.PushTransform(0, 0, -.24f))
                mesh.AddExtruded(mesh.RoundedOutline(.07f, [tip, .. rim]), thickness: .08f, edgeRadius: .03f);
        }
    }

    public static Model CreateStrawberry(int bites)
    {
        var shape = Sdf.Ellipsoid(1, 1.04f, 1).Tapered(-1, .5f, .6f, 1.04f).At(0, 1.02f, 0);
        return BuildFood(CreateBites(bites, new(0, 1.1f, 0), new(.85f, .9f, .85f)), DrawDetails,
            new FoodPart(shape, Palette.Poppy, Palette.Blossom.Mix(Palette.Milk, .4f).WithGloss(.4f)));

        void DrawDetails(MeshBuilder mesh)
        {
            DrawSeeds(mesh, shape, isBitten: bites > 0);
            DrawLeaves(mesh);
        }
    }

    static void DrawSeeds(MeshBuilder mesh, Shape shape, bool isBitten)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .3f));
        foreach (var direction in Sdf.PointsOnSphere(42, minHeight: -.8f))
        {
            // The bites are at the front.
            bool isVisible = !isBitten || direction.Z > 0;
            if (direction.Y >= .62f || !isVisible) continue;
            var position = shape.FindSurfacePoint(new(0, 1, 0), direction);
            mesh.AddSphere(position, new Vector3(.045f, .075f, .045f), detail: 2);
        }
    }

    static void DrawLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Green.WithGloss(.5f));
        foreach (var direction in Angle.Directions(6))
            using (mesh.PushTransform(new Vector3(0, 2.07f, 0),
                yaw: float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X)), roll: -14))
                mesh.AddSphere(new(.46f, 0, 0), new Vector3(.46f, .08f, .22f), detail: 4);
        mesh.AddTube(radius: .07f, segments: 7, new(0, 1.95f, 0), new(.06f, 2.4f, 0));
    }

    public static void DrawCherries(MeshBuilder mesh)
    {
        foreach (var (x, y, z) in new[] { (-.62f, .62f, -.1f), (.66f, .56f, .1f) })
        {
            mesh.SetPaint(Palette.Poppy.Mix(Palette.Berry, .35f)).AddSphere(new(x, y, z), radius: .6f, detail: 7);
            mesh.SetPaint(Green).AddTube(radius: .045f, segments: 6, new(x, y + .52f, z), new(x * .8f, 1.6f, z * .5f), new(.1f, 2.45f, 0));
        }
        mesh.AddSphere(new(.1f, 2.45f, 0), radius: .1f, detail: 3);
        using (mesh.PushTransform(new Vector3(.12f, 2.45f, 0), roll: 10))
            mesh.SetPaint(Green.WithGloss(.6f)).AddSphere(new(.5f, 0, 0), new Vector3(.5f, .07f, .25f), detail: 5);
    }

    public static void DrawGrapes(MeshBuilder mesh, Colour colour)
    {
        var rows = new[] { (0, .34f, 1), (1, .82f, 3), (2, 1.3f, 6), (3, 1.74f, 5) };
        foreach (var (i, y, count) in rows)
            foreach (var (k, direction) in Angle.Directions(count, startAngle: i * 31 + 15).Index())
            {
                mesh.Paint = colour.Mix(Palette.Milk, (k + i) % 3 * .08f);
                float radius = count == 1 ? 0 : i switch { 1 => .4f, 2 => .68f, _ => .5f };
                mesh.AddSphere(new(direction.X * radius, y, direction.Y * radius), radius: .39f, mesh.Level == DetailLevel.Near ? 5 : 4);
            }
        mesh.SetPaint(Stalk).AddTube(radius: .08f, segments: 7, new(0, 1.8f, 0), new(.05f, 2.35f, 0), new(-.22f, 2.5f, 0));
        using (mesh.PushTransform(new Vector3(.06f, 2.2f, -.1f), roll: -14, yaw: 10))
            mesh.SetPaint(Green.WithGloss(.5f))
                .AddExtruded(Garden.CreatePetals(mesh, 3, inner: .24f, outer: .62f).At(.55f, 0), thickness: .12f, edgeRadius: .05f);
    }

    /// <summary>Creates a whole watermelon with dark stripes.</summary>
    public static Model CreateWatermelon()
    {
        PaintRegion stripes = new(GetStripeDistance, Palette.Pine);
        return BuildFood(bites: null, DrawStalk,
            new FoodPart(Sdf.Ellipsoid(1.16f, .95f, 1).At(0, .93f, 0), Palette.Leaf, PaintRegions: [stripes]));

        static void DrawStalk(MeshBuilder mesh) => mesh.SetPaint(Stalk.Mix(Palette.Leaf, .5f))
            .AddTube(radius: .07f, segments: 7, new(0, 1.75f, 0), new(.02f, 2, 0), new(.25f, 2.06f, 0));

        // Returns the signed distance from the nearest of the watermelon's nine wavy stripes.
        static float GetStripeDistance(Vector3 position)
        {
            float angle = MathF.Atan2(position.Z, position.X) + .12f * MathF.Sin(position.Y * 9);
            float radius = MathF.Max(new Vector2(position.X, position.Z).Length(), .3f);
            return MathF.Abs(MathF.IEEERemainder(angle, MathF.Tau / 9)) * radius - .11f;
        }
    }

    // Positions of the bites in a slice of watermelon, relative to the middle of its upper edge.
    static readonly Vector2[] biteOffsets = [new(.55f, .02f), new(.15f, -.08f), new(-.75f, .02f), new(-1.1f, .1f), new(-.3f, -.1f)];

    /// <summary>Creates a slice of watermelon that stands on its rind.</summary>
    public static Model CreateWatermelonSlice(int bites)
    {
        const float Radius = 1.5f;
        var slice = Sdf.Cylinder(Radius, halfHeight: .32f, cornerRadius: .07f).Rotated(x: 90)
            .IntersectedWith(.08f, Sdf.HalfSpace(Vector3.UnitY, height: 0)).At(0, Radius, 0);
        Shape flesh = Sdf.Cylinder(Radius * .82f, halfHeight: 1, cornerRadius: 0).Rotated(x: 90).At(0, Radius, 0);
        Shape rind = Sdf.Cylinder(Radius * .9f, halfHeight: 1, cornerRadius: 0).Rotated(x: 90).At(0, Radius, 0);
        return BuildFood(bites == 0 ? null : CreateBites(bites), DrawSeeds,
            new FoodPart(slice, Palette.Leaf, Palette.Poppy.WithGloss(.5f),
                [new(rind, Palette.Milk.Mix(Palette.Lime, .25f)), new(flesh, Palette.Poppy.WithGloss(.6f))]));

        static Shape CreateBites(int count) => Sdf.SmoothUnion(0, [.. biteOffsets.Take(count * 2).Select(CreateBite)]);

        static Shape CreateBite(Vector2 offset) =>
            Sdf.Cylinder(radius: .36f, halfHeight: 3, cornerRadius: .01f).Rotated(x: 90).At(offset.X, Radius + offset.Y, 0);

        void DrawSeeds(MeshBuilder mesh)
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Night);
            foreach (var direction in Angle.DirectionsBetween(205, 335, steps: 5))
                foreach (float z in stackalloc[] { -.33f, .33f })
                    mesh.AddSphere(new(direction.X * Radius * .58f, Radius + direction.Y * Radius * .58f, z),
                        new Vector3(.06f, .1f, .03f), detail: 3);
        }
    }

    // Size of the pineapple without its leaves.
    const float PineappleRadius = .92f;
    const float PineappleCentreHeight = 1.14f;
    const float PineappleHalfHeight = 1.18f;

    public static void DrawPineapple(MeshBuilder mesh)
    {
        var side = Angle.DirectionsBetween(-72, 80, mesh.GetStepCount(14, min: 6))
            .Select(direction => new Vector2(PineappleRadius * direction.X, PineappleCentreHeight + direction.Y * PineappleHalfHeight));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f).WithGloss(.5f))
            .AddRevolved(segments: 26, Outline.SmoothOpen([new(0, 0), .. side, new(0, 2.3f)]));
        if (mesh.Level != DetailLevel.Far) DrawPineappleScales(mesh);
        DrawPineappleLeaves(mesh);
    }

    static void DrawPineappleScales(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .18f).WithGloss(.5f);
        for (int row = 0; row < 6; row++)
        {
            float y = .3f + row * .36f;
            float radius = GetPineappleRadiusAt(y);
            foreach (var direction in Angle.Directions(9, startAngle: row % 2 * 20))
                using (mesh.PushTransform(new Vector3(direction.X * radius, y, direction.Y * radius),
                    yaw: -float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X)), roll: 45))
                    mesh.AddBox(new(.12f, .2f, .2f), edgeRadius: .05f, steps: 1);
        }
    }

    static float GetPineappleRadiusAt(float y)
    {
        float relativeHeight = (y - PineappleCentreHeight) / PineappleHalfHeight;
        return PineappleRadius * MathF.Sqrt(MathF.Max(1 - MathF.Pow(relativeHeight, 2), 0));
    }

    static void DrawPineappleLeaves(MeshBuilder mesh)
    {
        for (int i = 0; i < 11; i++)
        {
            float lean = i switch { < 5 => 42, < 9 => 22, _ => 6 };
            mesh.Paint = (i % 2 == 0 ? Palette.Leaf : Green).WithGloss(.5f);
            using (mesh.PushTransform(new Vector3(0, 2.15f, 0), yaw: i * 80, roll: -lean))
            using (mesh.PushScale(z: 1.9f))
                mesh.AddTube(segments: 7, t => .16f * (1 - t * .85f), default, new(.04f, .7f, 0), new(.28f, 1.35f, 0));
        }
    }

    public static void DrawKiwi(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, .8f, .25f);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .25f).WithGloss(.1f))
            .AddSphere(new(0, 0, .36f), new Vector3(.82f, .8f, .48f), detail: 8);
        using (mesh.PushTransform(0, 0, .1f))
            mesh.SetPaint(Palette.Lime).AddUprightDisc(radius: .76f, thickness: .24f, edgeRadius: .06f, segments: 30);
        using (mesh.PushTransform(0, 0, -.12f))
            mesh.SetPaint(Palette.Milk.Mix(Palette.Lime, .2f))
                .AddUprightDisc(radius: .27f, thickness: .05f, edgeRadius: .02f, segments: 20);
        if (mesh.Level != DetailLevel.Far) DrawKiwiSeeds(mesh);
    }

    /// <summary>Draws a ring of seeds, which are longer towards the rim of the kiwi.</summary>
    static void DrawKiwiSeeds(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night;
        foreach (var direction in Angle.Directions(12))
        {
            var outwardLength = new Vector3(MathF.Abs(direction.X), MathF.Abs(direction.Y), 0) * .04f;
            mesh.AddSphere(new(direction * .4f, -.15f), new Vector3(.035f, .035f, .02f) + outwardLength, detail: 2);
        }
    }

    public static void DrawCoconut(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .12f).WithGloss(.1f)).AddRevolved(segments: 30, Outline.SmoothOpen([
            new(0, 0),
            .. Angle.DirectionsBetween(-80, 0, mesh.GetStepCount(10, min: 5))
                .Select(direction => new Vector2(direction.X, direction.Y + 1))]));
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 30, Outline.SmoothOpen([
            new(1, 1), new(.94f, 1.06f), new(.78f, 1.02f),
            .. Angle.DirectionsBetween(0, -88, mesh.GetStepCount(8, min: 4)).Select(direction => direction * .74f + new Vector2(0, 1))]));
        mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .2f))
            .AddRevolved(new(0, .62f, 0), segments: 24, edgeRadius: .01f, new(.66f, 0), new(0, .02f));
    }

    public static Model CreatePeach(Colour skin, int bites)
    {
        var groove = Sdf.Torus(radius: 1.03f, tubeRadius: .09f).Rotated(z: 90).At(0, .95f, 0)
            .IntersectedWith(0, Sdf.HalfSpace(Vector3.UnitZ, height: 0));
        var shape = Sdf.Ellipsoid(1, .95f, 1).At(0, .95f, 0).SubtractedBy(.3f, Sdf.Sphere(.2f).At(0, 1.95f, 0)).SubtractedBy(.14f, groove);
        var flesh = new FoodPart(shape, skin.WithGloss(.35f), Palette.Honey.Mix(Palette.Milk, .3f).WithGloss(.5f));
        return BuildFood(CreateBites(bites, new(0, .95f, 0), new(1, .95f, 1)), DrawStemAndStone, flesh);

        void DrawStemAndStone(MeshBuilder mesh)
        {
            DrawStem(mesh, 1.8f);
            if (bites == 0) return;
            mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.2f))
                .AddSphere(new(.1f, .95f, -.25f), new Vector3(.34f, .4f, .34f), detail: 5);
        }
    }

    public static void DrawRaspberry(MeshBuilder mesh, Colour colour)
    {
        for (int row = 0; row < 5; row++)
        {
            float y = .28f + row * .36f;
            var (radius, count) = row switch { 0 => (.24f, 3), 1 => (.52f, 5), 2 => (.68f, 6), 3 => (.7f, 7), _ => (.5f, 7) };
            mesh.Paint = colour.Mix(Palette.Milk, row * .035f);
            foreach (var direction in Angle.Directions(count, startAngle: row * 25))
                mesh.AddSphere(new(direction.X * radius, y, direction.Y * radius), radius: .27f, detail: 3);
        }
        mesh.AddSphere(new(0, 1.1f, 0), radius: .72f, detail: 4);
        mesh.SetPaint(Green.WithGloss(.5f));
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(new(direction.X * .3f, 1.98f, direction.Y * .3f), new Vector3(.22f, .06f, .22f), detail: 3);
        mesh.AddTube(radius: .06f, segments: 6, new(0, 1.95f, 0), new(.05f, 2.3f, 0));
    }

    public static void DrawBlueberry(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Night, .35f).WithGloss(.5f)).AddSphere(new(0, .95f, 0), new Vector3(1, .95f, 1), detail: 8);
        mesh.SetPaint(Palette.Night)
            .AddRevolved(new(0, 1.84f, 0), segments: 16, edgeRadius: .03f, new(.36f, 0), new(.3f, .12f), new(.2f, .06f), new(0, .05f));
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(new(direction.X * .32f, 1.93f, direction.Y * .32f), new Vector3(.11f, .09f, .11f), detail: 3);
    }
}
