namespace Toybox.Toys.Food;

/// <summary>Models of fruit, about two units wide. The methods of <see cref="Toy"/> scale them down.</summary>
static class Fruits
{
    internal static readonly Colour Flesh = Palette.Milk.Mix(Palette.Honey, .22f);
    internal static readonly Colour Stalk = Palette.Cocoa;
    internal static readonly Colour Green = Palette.Leaf.Mix(Palette.Lime, .25f);

    public static Model CreateApple(Colour skin, int bites)
    {
        var shape = Sdf.Ellipsoid(1, .92f, 1).Tapered(-.9f, .84f, .6f, 1.02f).At(0, .9f, 0)
            .SubtractedBy(.3f, Sdf.Sphere(.24f).At(0, 1.86f, 0))
            .SubtractedBy(.2f, Sdf.Sphere(.2f).At(0, -.12f, 0));
        FoodPart apple = new(shape, skin, Flesh.WithGloss(.4f));
        return FoodModel.Create([apple], Bites.FromBall(bites, centre: new(0, .9f, 0), halfSize: new(1, .9f, 1)), DrawStemAndPip);

        void DrawStemAndPip(MeshBuilder mesh)
        {
            bool showsCore = bites > 1;
            mesh.DrawAt(new(0, 1.78f, 0), DrawStem);
            if (showsCore) mesh.SetPaint(Palette.Cocoa).AddSphere(new(-.04f, .95f, -.3f), new Vector3(.07f, .13f, .07f), detail: 3);
        }
    }

    public static Model CreatePear(Colour skin, int bites)
    {
        var shape = Sdf.SmoothUnion(.75f, Sdf.Sphere(.92f).At(0, .9f, 0), Sdf.Sphere(.46f).At(0, 1.84f, 0));
        FoodPart pear = new(shape, skin, Flesh.WithGloss(.4f));
        return FoodModel.Create([pear], Bites.FromBall(bites, centre: new(0, 1, 0), halfSize: new(.95f, 1, .95f)),
            mesh => mesh.DrawAt(new(0, 2.2f, 0), DrawStem));
    }

    public static Model CreatePeach(Colour skin, int bites)
    {
        var groove = Sdf.Torus(radius: 1.03f, tubeRadius: .09f).Rotated(z: 90).At(0, .95f, 0)
            .IntersectedWith(0, Sdf.HalfSpace(Vector3.UnitZ, height: 0));
        var shape = Sdf.Ellipsoid(1, .95f, 1).At(0, .95f, 0).SubtractedBy(.3f, Sdf.Sphere(.2f).At(0, 1.95f, 0)).SubtractedBy(.14f, groove);
        FoodPart peach = new(shape, skin.WithGloss(.35f), Palette.Honey.Mix(Palette.Milk, .3f).WithGloss(.5f));
        return FoodModel.Create([peach], Bites.FromBall(bites, centre: new(0, .95f, 0), halfSize: new(1, .95f, 1)), DrawStemAndStone);

        void DrawStemAndStone(MeshBuilder mesh)
        {
            mesh.DrawAt(new(0, 1.8f, 0), DrawStem);
            if (bites > 0)
                mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.2f))
                    .AddSphere(new(.1f, .95f, -.25f), new Vector3(.34f, .4f, .34f), detail: 5);
        }
    }

    /// <summary>Draws the stem of a fruit with a leaf.</summary>
    static void DrawStem(MeshBuilder mesh)
    {
        mesh.SetPaint(Stalk.WithGloss(.4f))
            .AddTaperedTube(startRadius: .06f, endRadius: .09f, segments: 8, new(0, -.25f, 0), new(.03f, 0, 0), new(.12f, .25f, 0));
        using (mesh.PushTransform(new Vector3(.05f, .02f, 0), roll: 24, yaw: 20)) DrawLeaf(mesh, length: .34f, width: .18f);
    }

    /// <summary>Draws a leaf that extends from the origin along the x axis.</summary>
    /// <param name="length">Half the length of the leaf, in units.</param>
    /// <param name="width">Half the width of the leaf, in units.</param>
    static void DrawLeaf(MeshBuilder mesh, float length, float width, float thickness = .06f) =>
        mesh.SetPaint(Green.WithGloss(.6f)).AddSphere(new(length, 0, 0), new Vector3(length, thickness, width), detail: 5);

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
        return FoodModel.Create([banana], Bites.FromBall(bites, centre: new(0, .7f, 0), halfSize: new(1.2f, .6f, .45f)));

        static Vector3 GetPointOnRing(float angle) => new(new Vector2(0, Height) + Angle.Direction(angle) * Radius, 0);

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
        using (mesh.PushTransform(new Vector3(.04f, 1.98f, 0), roll: 14, yaw: -25)) DrawLeaf(mesh, length: .42f, width: .2f);
    }

    /// <summary>Draws a lemon that is aligned with the x axis.</summary>
    public static void DrawLemon(MeshBuilder mesh, Colour skin)
    {
        Vector2[] tip = [new(0, 0), new(.1f, .02f), new(.17f, .12f), new(.26f, .24f)];
        var middle = mesh.GetArc(centre: new(0, 1.25f), radii: new(.78f, 1.08f), from: -62, to: 62, steps: 12, min: 6);
        Vector2[] otherTip = [new(.24f, 2.28f), new(.15f, 2.42f), new(0, 2.46f)];
        using (mesh.PushTransform(new Vector3(-1.25f, .78f, 0), roll: -90))
            mesh.SetPaint(skin.WithGloss(.75f)).AddRevolved(segments: 28, Outline.SmoothOpen([.. tip, .. middle, .. otherTip]));
    }

    /// <summary>Draws a slice of citrus fruit that stands upright, with its segments facing the camera.</summary>
    public static void DrawSlice(MeshBuilder mesh, Colour skin, float radius = 1)
    {
        const int Segments = 8;
        const float SegmentAngle = 360f / Segments, Gap = 5;
        using var centre = mesh.PushTransform(0, radius, 0);
        mesh.SetPaint(skin).AddUprightDisc(radius, thickness: .22f, edgeRadius: .08f, segments: 32);
        using (mesh.PushTransform(0, 0, -.17f))
            mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddUprightDisc(radius * .86f, thickness: .07f, edgeRadius: .02f, segments: 30);
        using var front = mesh.PushTransform(0, 0, -.24f);
        mesh.Paint = skin.Mix(Palette.Milk, .2f).WithGloss(.8f);
        for (int i = 0; i < Segments; i++)
        {
            float start = i * SegmentAngle;
            var tip = Angle.Direction(start + 22) * radius * .14f;
            var rim = mesh.GetArc(centre: default, new(radius * .78f), from: start + Gap, to: start + SegmentAngle - Gap, steps: 4, min: 2);
            mesh.AddExtruded(mesh.RoundedOutline(.07f, [tip, .. rim]), thickness: .08f, edgeRadius: .03f);
        }
    }

    public static Model CreateStrawberry(int bites)
    {
        var shape = Sdf.Ellipsoid(1, 1.04f, 1).Tapered(-1, .5f, .6f, 1.04f).At(0, 1.02f, 0);
        FoodPart strawberry = new(shape, Palette.Poppy, Palette.Blossom.Mix(Palette.Milk, .4f).WithGloss(.4f));
        var eaten = Bites.FromBall(bites, centre: new(0, 1.1f, 0), halfSize: new(.85f, .9f, .85f));
        return FoodModel.Create([strawberry], eaten, mesh =>
        {
            if (mesh.Level != DetailLevel.Far) DrawSeeds(mesh);
            DrawStrawberryLeaves(mesh);
        });

        void DrawSeeds(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .3f));
            foreach (var direction in Sdf.PointsOnSphere(42, minHeight: -.8f))
            {
                bool isBelowLeaves = direction.Y >= .62f;
                // The bites are at the front.
                bool isEaten = bites > 0 && direction.Z <= 0;
                if (isBelowLeaves || isEaten) continue;
                var position = shape.FindSurfacePoint(new(0, 1, 0), direction);
                mesh.AddSphere(position, new Vector3(.045f, .075f, .045f), detail: 2);
            }
        }
    }

    static void DrawStrawberryLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Green.WithGloss(.5f));
        for (int yaw = 0; yaw < 360; yaw += 60)
            using (mesh.PushTransform(new Vector3(0, 2.07f, 0), yaw, roll: -14))
                mesh.AddSphere(new(.46f, 0, 0), new Vector3(.46f, .08f, .22f), detail: 4);
        mesh.AddTube(radius: .07f, segments: 7, new(0, 1.95f, 0), new(.06f, 2.4f, 0));
    }

    /// <summary>Draws a pair of cherries, joined at their stalks.</summary>
    public static void DrawCherries(MeshBuilder mesh)
    {
        const float Radius = .6f;
        Vector3 stalkEnd = new(.1f, 2.45f, 0);
        Vector3[] cherries = [new(-.62f, .62f, -.1f), new(.66f, .56f, .1f)];
        foreach (var centre in cherries)
        {
            mesh.SetPaint(Palette.Poppy.Mix(Palette.Berry, .35f)).AddSphere(centre, Radius, detail: 7);
            mesh.SetPaint(Green).AddTube(radius: .045f, segments: 6,
                centre + new Vector3(0, .52f, 0), new(centre.X * .8f, 1.6f, centre.Z * .5f), stalkEnd);
        }
        mesh.AddSphere(stalkEnd, radius: .1f, detail: 3);
        using (mesh.PushTransform(new Vector3(.12f, 2.45f, 0), roll: 10)) DrawLeaf(mesh, length: .5f, width: .25f, thickness: .07f);
    }

    /// <summary>Draws a bunch of grapes that is pointed at the bottom.</summary>
    public static void DrawGrapes(MeshBuilder mesh, Colour colour)
    {
        (int Count, float Radius, float Y)[] rows = [(1, 0, .34f), (3, .4f, .82f), (6, .68f, 1.3f), (5, .5f, 1.74f)];
        foreach (var (row, (count, radius, y)) in rows.Index())
            foreach (var (i, direction) in Angle.Directions(count, startAngle: row * 31 + 15).Index())
            {
                mesh.Paint = colour.Mix(Palette.Milk, (i + row) % 3 * .08f);
                mesh.AddSphere((direction * radius).AtHeight(y), radius: .39f, mesh.Level == DetailLevel.Near ? 5 : 4);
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
        FoodPart watermelon = new(Sdf.Ellipsoid(1.16f, .95f, 1).At(0, .93f, 0), Palette.Leaf, PaintRegions: [stripes]);
        return FoodModel.Create([watermelon], drawDetails: DrawStalk);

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

    /// <summary>Creates a slice of watermelon that stands on its rind.</summary>
    public static Model CreateWatermelonSlice(int bites)
    {
        const float Radius = 1.5f;
        const int ToothMarksPerBite = 2;
        // Positions of the tooth marks, relative to the middle of the upper edge.
        Vector2[] toothMarks = [new(.55f, .02f), new(.15f, -.08f), new(-.75f, .02f), new(-1.1f, .1f), new(-.3f, -.1f)];

        var shape = CreateUprightDisc(Radius, halfThickness: .32f, cornerRadius: .07f)
            .IntersectedWith(.08f, Sdf.HalfSpace(Vector3.UnitY, height: 0)).At(0, Radius, 0);
        PaintRegion innerRind = new(CreateUprightDisc(Radius * .9f).At(0, Radius, 0), Palette.Milk.Mix(Palette.Lime, .25f));
        PaintRegion flesh = new(CreateUprightDisc(Radius * .82f).At(0, Radius, 0), Palette.Poppy.WithGloss(.6f));
        FoodPart slice = new(shape, Palette.Leaf, Palette.Poppy.WithGloss(.5f), [innerRind, flesh]);
        var eaten = Bites.Combine(toothMarks.Take(bites * ToothMarksPerBite).Select(CreateToothMark));
        return FoodModel.Create([slice], eaten, DrawSeeds);

        static Shape CreateUprightDisc(float radius, float halfThickness = 1, float cornerRadius = 0) =>
            Sdf.Cylinder(radius, halfThickness, cornerRadius).Rotated(x: 90);

        static Shape CreateToothMark(Vector2 position) =>
            CreateUprightDisc(radius: .36f, halfThickness: 3, cornerRadius: .01f).At(position.X, Radius + position.Y, 0);

        static void DrawSeeds(MeshBuilder mesh)
        {
            if (mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Night);
            foreach (var direction in Angle.DirectionsBetween(205, 335, steps: 5))
                foreach (float z in stackalloc[] { -.33f, .33f })
                    mesh.AddSphere(new(direction.X * Radius * .58f, Radius + direction.Y * Radius * .58f, z),
                        new Vector3(.06f, .1f, .03f), detail: 3);
        }
    }

    public static void DrawPineapple(MeshBuilder mesh)
    {
        const float Radius = .92f, HalfHeight = 1.18f, CentreY = 1.14f;
        var side = mesh.GetArc(centre: new(0, CentreY), radii: new(Radius, HalfHeight), from: -72, to: 80, steps: 14, min: 6);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f).WithGloss(.5f))
            .AddRevolved(segments: 26, Outline.SmoothOpen([new(0, 0), .. side, new(0, 2.3f)]));
        if (mesh.Level != DetailLevel.Far) DrawScales();
        mesh.DrawAt(new(0, 2.15f, 0), DrawPineappleLeaves);

        void DrawScales()
        {
            mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .18f).WithGloss(.5f);
            for (int row = 0; row < 6; row++)
            {
                float y = .3f + row * .36f;
                Vector3 position = new(GetRadiusAt(y), y, 0);
                mesh.DrawAround(9, _ =>
                {
                    using (mesh.PushTransform(position, roll: 45)) mesh.AddBox(new(.12f, .2f, .2f), edgeRadius: .05f, steps: 1);
                }, startAngle: row % 2 * 20);
            }
        }

        static float GetRadiusAt(float y)
        {
            float relativeHeight = (y - CentreY) / HalfHeight;
            return Radius * MathF.Sqrt(MathF.Max(1 - relativeHeight * relativeHeight, 0));
        }
    }

    static void DrawPineappleLeaves(MeshBuilder mesh)
    {
        for (int i = 0; i < 11; i++)
        {
            float outwardLean = i switch { < 5 => 42, < 9 => 22, _ => 6 };
            mesh.Paint = (i % 2 == 0 ? Palette.Leaf : Green).WithGloss(.5f);
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 80, roll: -outwardLean))
            using (mesh.PushScale(z: 1.9f))
                mesh.AddTaperedTube(startRadius: .16f, endRadius: .024f, segments: 7, default, new(.04f, .7f, 0), new(.28f, 1.35f, 0));
        }
    }

    /// <summary>Draws half a kiwi with its cut surface towards the camera.</summary>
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

    /// <summary>Draws half a coconut with coconut milk.</summary>
    public static void DrawCoconut(MeshBuilder mesh)
    {
        Vector2 centre = new(0, 1);
        var shell = mesh.GetArc(centre, radii: Vector2.One, from: -80, to: 0, steps: 10, min: 5);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .12f).WithGloss(.1f))
            .AddRevolved(segments: 30, Outline.SmoothOpen([new(0, 0), .. shell]));
        Vector2[] rim = [new(1, 1), new(.94f, 1.06f), new(.78f, 1.02f)];
        var inside = mesh.GetArc(centre, radii: new(.74f), from: 0, to: -88, steps: 8, min: 4);
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 30, Outline.SmoothOpen([.. rim, .. inside]));
        mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .2f))
            .AddRevolved(new(0, .62f, 0), segments: 24, edgeRadius: .01f, new(.66f, 0), new(0, .02f));
    }

    public static void DrawRaspberry(MeshBuilder mesh, Colour colour)
    {
        (int Count, float Radius)[] rows = [(3, .24f), (5, .52f), (6, .68f), (7, .7f), (7, .5f)];
        foreach (var (row, (count, radius)) in rows.Index())
        {
            mesh.Paint = colour.Mix(Palette.Milk, row * .035f);
            foreach (var direction in Angle.Directions(count, startAngle: row * 25))
                mesh.AddSphere((direction * radius).AtHeight(.28f + row * .36f), radius: .27f, detail: 3);
        }
        mesh.AddSphere(new(0, 1.1f, 0), radius: .72f, detail: 4);
        mesh.SetPaint(Green.WithGloss(.5f));
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere((direction * .3f).AtHeight(1.98f), new Vector3(.22f, .06f, .22f), detail: 3);
        mesh.AddTube(radius: .06f, segments: 6, new(0, 1.95f, 0), new(.05f, 2.3f, 0));
    }

    public static void DrawBlueberry(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Night, .35f).WithGloss(.5f)).AddSphere(new(0, .95f, 0), new Vector3(1, .95f, 1), detail: 8);
        mesh.SetPaint(Palette.Night)
            .AddRevolved(new(0, 1.84f, 0), segments: 16, edgeRadius: .03f, new(.36f, 0), new(.3f, .12f), new(.2f, .06f), new(0, .05f));
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere((direction * .32f).AtHeight(1.93f), new Vector3(.11f, .09f, .11f), detail: 3);
    }
}
