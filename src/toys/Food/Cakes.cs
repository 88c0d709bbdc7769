namespace Toybox.Toys.Food;

/// <summary>
/// Models of cakes, pies and biscuits. Large cakes have their final size. Small ones are about two units wide, and the methods of <see
/// cref="Toy"/> scale them down.
/// </summary>
static class Cakes
{
    internal static readonly Colour Sponge = Palette.Straw.Mix(Palette.Carrot, .3f);
    internal static readonly Colour Chocolate = Palette.Cocoa.Mix(Palette.Night, .12f);

    static readonly Colour[] candleColours = [Palette.Sky, Palette.Honey, Palette.Lime, Palette.Blossom];

    public const float LayerHeight = .42f;
    public const float IcingHeight = .14f;

    /// <summary>Draws a single layer of sponge cake, on which other layers can be stacked.</summary>
    public static void DrawLayer(MeshBuilder mesh, float radius, Colour colour) => mesh.SetPaint(colour.WithGloss(.15f))
        .AddCylinder(radius, LayerHeight, edgeRadius: .06f, segments: 36);

    /// <summary>Draws icing on top of a cake layer, with drips down its side.</summary>
    public static void DrawIcing(MeshBuilder mesh, float radius, Colour colour)
    {
        float width = radius + .045f;
        mesh.SetPaint(colour.WithGloss(.8f)).AddRevolved(segments: 36, edgeRadius: .07f,
            new(0, -.05f), new(width, -.05f), new(width, IcingHeight), new(0, IcingHeight));
        int dripCount = (int)(radius * 13);
        foreach (var (i, direction) in Angle.Directions(dripCount).Index())
        {
            float length = .1f + .1f * MathF.Abs(MathF.Sin(i * 2.3f));
            var drip = direction * (radius - .02f);
            mesh.AddTube(.075f, mesh.Level == DetailLevel.Near ? 9 : 6, drip.AtHeight(.02f), drip.AtHeight(-length));
        }
    }

    /// <summary>Draws a birthday cake with tiers that get smaller towards the top.</summary>
    /// <param name="layers">Number of tiers.</param>
    /// <param name="candles">Number of candles on the top tier.</param>
    public static void DrawCake(MeshBuilder mesh, int layers, Colour sponge, Colour icing, Colour trim, int candles)
    {
        const float TierHeight = LayerHeight + IcingHeight;
        for (int i = 0; i < layers; i++)
            using (mesh.PushTransform(0, i * TierHeight, 0)) DrawTier(mesh, GetRadius(i), sponge, icing, trim);
        using (mesh.PushTransform(0, layers * TierHeight - .02f, 0))
            DrawCandles(mesh, candles, distanceFromMiddle: candles == 1 ? 0 : .56f * GetRadius(layers - 1));

        static float GetRadius(int tier) => .95f - tier * .24f;
    }

    static void DrawTier(MeshBuilder mesh, float radius, Colour sponge, Colour icing, Colour trim)
    {
        DrawLayer(mesh, radius, sponge);
        mesh.SetPaint(trim.WithGloss(.4f)).AddRevolved(new(0, LayerHeight * .42f, 0), segments: 36, edgeRadius: .03f,
            new(radius - .05f, 0), new(radius + .02f, 0), new(radius + .02f, .09f), new(radius - .05f, .09f));
        using (mesh.PushTransform(0, LayerHeight, 0)) DrawPearledIcing(mesh, radius, icing, trim);
    }

    static void DrawPearledIcing(MeshBuilder mesh, float radius, Colour icing, Colour trim)
    {
        DrawIcing(mesh, radius, icing);
        mesh.Paint = trim;
        int pearls = (int)(radius * 15);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(pearls))
                mesh.AddSphere((direction * (radius - .08f)).AtHeight(IcingHeight + .03f), radius: .075f, detail: 2);
    }

    static void DrawCandles(MeshBuilder mesh, int count, float distanceFromMiddle)
    {
        foreach (var (i, direction) in Angle.Directions(count, startAngle: -90).Index())
            using (mesh.PushTransform((direction * distanceFromMiddle).AtHeight(0)))
                DrawCandle(mesh, candleColours[i % candleColours.Length]);
    }

    /// <summary>Draws a striped candle with a flame.</summary>
    public static void DrawCandle(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .06f, height: .42f, edgeRadius: .02f, segments: 12);
        mesh.SetPaint(colour);
        if (mesh.Level != DetailLevel.Far)
            mesh.AddTube(radius: .02f, segments: 4,
                [.. Enumerable.Range(0, 13)
                    .Select(i => new Vector3(.052f * MathF.Cos(i * 1.1f), .03f + i * .03f, .052f * MathF.Sin(i * 1.1f)))]);
        mesh.SetPaint(Palette.Carrot.WithGlow(.6f, coloured: true)).AddRevolved(new(0, .44f, 0), segments: 12, Outline.SmoothOpen(
            new(0, 0), new(.05f, .03f), new(.068f, .09f), new(.04f, .17f), new(0, .25f)));
        mesh.SetPaint(Palette.Honey.WithGlow(1)).AddSphere(new(0, .51f, -.045f), new Vector3(.03f, .05f, .03f), detail: 2);
    }

    /// <summary>Creates a slice of cake with its tip towards the camera.</summary>
    public static Model CreateSlice(Colour sponge, Colour icing, Colour filling, int bites)
    {
        const float TipZ = -1.25f;
        var cakeInsideIcing = Sdf.Cylinder(radius: 2.05f, halfHeight: 3, cornerRadius: 0).At(0, 0, TipZ);
        FoodPart[] parts =
        [
            new(CreateWedge(radius: 2.2f, bottom: 0, top: 1.3f, inset: .04f), sponge.WithGloss(.15f)),
            new(CreateWedge(radius: 2.23f, bottom: .5f, top: .74f), filling.WithGloss(.4f)),
            new(CreateWedge(radius: 2.28f, bottom: 1.2f, top: 1.48f), icing),
            new(CreateWedge(radius: 2.28f, bottom: 0, top: 1.4f).SubtractedBy(.05f, cakeInsideIcing), icing),
        ];
        var eaten = Bites.FromEnd(bites, direction: Vector3.UnitZ, start: -1.2f, length: .4f, halfWidth: .8f);
        return FoodModel.Create(parts, eaten, DrawCreamAndCherry);

        static Shape CreateWedge(float radius, float bottom, float top, float inset = 0) =>
            Sdf.Cylinder(radius, halfHeight: (top - bottom) / 2, cornerRadius: .06f).At(0, (bottom + top) / 2, 0).CutWedge(27, inset)
            .At(0, 0, TipZ);

        static void DrawCreamAndCherry(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk).AddRevolved(new(0, 1.45f, .55f), segments: 20, edgeRadius: .05f,
                new(0, 0), new(.3f, 0), new(.27f, .16f), new(.1f, .32f), new(0, .36f));
            mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.93f, .55f), radius: .21f, detail: 5);
        }
    }

    /// <summary>
    /// Returns a wedge of a round shape, such as a slice of cake. The tip of the wedge is at the centre of the shape, and its rim at the
    /// back.
    /// </summary>
    /// <param name="halfAngle">Half the angle at the tip of the wedge, in degrees.</param>
    /// <param name="inset">Distance by which the cut faces are moved inward.</param>
    /// <param name="rounding">Radius of the edges along the cut.</param>
    public static Shape CutWedge(this Shape cake, float halfAngle, float inset = 0, float rounding = .05f)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(halfAngle));
        return cake.IntersectedWith(rounding, Sdf.HalfSpace(new(cos, 0, -sin), -inset))
            .IntersectedWith(rounding, Sdf.HalfSpace(new(-cos, 0, -sin), -inset));
    }

    /// <summary>Creates a cupcake in a paper case.</summary>
    public static Model CreateCupcake(Colour paper, Colour icing, int bites)
    {
        var rings = Enumerable.Range(0, 4).Select(i => Sdf.Torus(.66f - i * .2f, .34f - i * .03f).At(0, 1.22f + i * .32f, 0));
        var core = Sdf.Ellipsoid(.8f, .55f, .8f).At(0, 1.35f, 0);
        var tip = Sdf.Capsule(new(0, 1.9f, 0), new(0, 2.5f, 0), radius: .3f, endRadius: .06f);
        var swirl = Sdf.SmoothUnion(.1f, [.. rings, core, tip]);
        FoodPart cream = new(swirl, icing.WithGloss(.6f), Sponge.WithGloss(.15f), CellSize: .08f);
        var eaten = Bites.FromBall(bites, centre: new(0, 1.6f, 0), halfSize: new(.95f, .9f, .95f));
        return FoodModel.Create([cream], eaten, DrawCaseAndDecoration);

        void DrawCaseAndDecoration(MeshBuilder mesh)
        {
            DrawPaperCase(mesh, paper);
            if (bites > 0) return;
            DrawSprinkles(mesh, swirl);
            mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 2.62f, 0), radius: .22f, detail: 5);
        }
    }

    static void DrawPaperCase(MeshBuilder mesh, Colour paper)
    {
        mesh.SetPaint(paper.WithGloss(.2f))
            .AddRevolved(segments: 26, edgeRadius: .04f, new(0, 0), new(.64f, 0), new(.94f, 1.04f), new(0, 1.04f));
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(paper.Mix(Palette.Milk, .4f).WithGloss(.2f));
        int folds = mesh.GetStepCount(20, min: 10);
        foreach (var direction in Angle.Directions(folds))
            mesh.AddTube(radius: .05f, segments: 5, (direction * .64f).AtHeight(.06f), (direction * .92f).AtHeight(1));
    }

    static void DrawSprinkles(MeshBuilder mesh, Shape surface)
    {
        if (mesh.Level == DetailLevel.Far) return;
        Colour[] colours = [Palette.Sky, Palette.Honey, Palette.Poppy, Palette.Lime];
        foreach (var (i, direction) in Sdf.PointsOnSphere(26, minHeight: .05f).Index())
        {
            mesh.Paint = colours[i % colours.Length];
            var position = surface.FindSurfacePoint(new(0, 1.4f, 0), direction);
            using (mesh.PushTransform(position, yaw: i * 50, roll: i * 40))
                mesh.AddBox(new(.14f, .05f, .05f), edgeRadius: .02f, steps: 1);
        }
    }

    public static Model CreateDoughnut(Colour icing, int bites)
    {
        const float Radius = .66f, DoughRadius = .4f, GlazeRadius = .44f;
        Paint inside = Sponge.WithGloss(.15f);
        var ring = Sdf.Torus(Radius, DoughRadius).At(0, DoughRadius, 0);
        var glaze = Sdf.Torus(Radius, GlazeRadius).IntersectedWith(.06f, GetDistanceBelowGlaze).At(0, DoughRadius, 0);
        FoodPart[] parts = [new(ring, Breads.Golden.WithGloss(.4f), inside), new(glaze, icing, inside, CellSize: .07f)];
        return FoodModel.Create(parts, Bites.FromRim(bites, radius: 1.02f), DrawSprinkles);

        // The lower edge of the doughnut's glaze has seven waves.
        static float GetDistanceBelowGlaze(Vector3 point) => -(point.Y - .02f - .09f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 7));

        void DrawSprinkles(MeshBuilder mesh)
        {
            if (mesh.Level == DetailLevel.Far) return;
            Colour[] colours = [Palette.Sky, Palette.Honey, Palette.Milk, Palette.Lime];
            int[] tilts = [-52, -26, 0, 26, 52];
            for (int i = 0; i < 30; i++)
            {
                var direction = Angle.Direction(i * GroundPlan.GoldenAngle);
                bool isEaten = bites > 0 && direction.Y < .35f;
                if (isEaten) continue;
                var offset = Angle.Direction(90 - tilts[i % tilts.Length]) * GlazeRadius;
                var position = (direction * (Radius + offset.X)).AtHeight(DoughRadius + .01f + offset.Y);
                mesh.Paint = colours[i % colours.Length];
                using (mesh.PushTransform(position, yaw: i * 70)) mesh.AddBox(new(.14f, .045f, .05f), edgeRadius: .02f, steps: 1);
            }
        }
    }

    /// <summary>Creates a round biscuit with chocolate drops.</summary>
    public static Model CreateBiscuit(Colour drops, int bites)
    {
        var dough = new FoodPart(Sdf.Cylinder(radius: 1, halfHeight: .15f, cornerRadius: .13f).At(0, .16f, 0), Breads.Golden.WithGloss(.2f),
            Sponge.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromRim(bites, radius: 1), DrawDrops);

        void DrawDrops(MeshBuilder mesh)
        {
            mesh.SetPaint(drops);
            (float X, float Z)[] positions =
                [(-.4f, .45f), (.35f, .5f), (0, .05f), (-.62f, -.1f), (.6f, -.02f), (-.3f, -.5f), (.28f, -.48f)];
            foreach (var (x, z) in positions)
                if (!IsEaten(x, z)) mesh.AddSphere(new(x, .31f, z), new Vector3(.14f, .11f, .14f), detail: 3);
        }

        // The first bite takes the front on the right, the second one the rest of the front.
        bool IsEaten(float x, float z)
        {
            bool isInFront = z <= .2f;
            return bites > 0 && isInFront && (bites > 1 || x >= 0);
        }
    }

    /// <summary>Draws an iced biscuit in the shape of a star, a heart or a flower.</summary>
    /// <param name="shape">Outline of the biscuit.</param>
    public static void DrawShapedBiscuit(MeshBuilder mesh, Colour icing, BiscuitShape shape)
    {
        Outline CreateOutline(float size) => shape switch
        {
            BiscuitShape.Star => Symbols.CreateStar(mesh, size),
            BiscuitShape.Heart => Symbols.CreateHeart(mesh, size * .9f),
            _ => Garden.CreatePetals(mesh, 6, size * .5f, size),
        };
        mesh.SetPaint(Breads.Golden.WithGloss(.2f)).AddFlatPlate(new(0, .12f, 0), CreateOutline(1), thickness: .24f, edgeRadius: .1f);
        mesh.SetPaint(icing).AddFlatPlate(new(0, .25f, 0), CreateOutline(.8f), thickness: .12f, edgeRadius: .055f);
        mesh.SetPaint(Palette.Milk);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(5, startAngle: 90))
                mesh.AddSphere((direction * .4f).AtHeight(.31f), radius: .06f, detail: 2);
    }

    /// <summary>Draws a standing gingerbread man.</summary>
    public static void DrawGingerbread(MeshBuilder mesh)
    {
        Outline CreateOutline(float grow) => mesh.RoundedOutline(.2f,
            new(-.62f - grow, -grow), new(-.12f, -grow), new(0, .35f - grow), new(.12f, -grow), new(.62f + grow, -grow),
            new(.5f + grow, .85f), new(1 + grow, 1), new(1 + grow, 1.42f + grow), new(.42f, 1.42f + grow), new(.62f + grow, 1.9f),
            new(.36f, 2.4f + grow), new(-.36f, 2.4f + grow), new(-.62f - grow, 1.9f), new(-.42f, 1.42f + grow),
            new(-1 - grow, 1.42f + grow), new(-1 - grow, 1), new(-.5f - grow, .85f));
        mesh.SetPaint(Breads.Crust.Mix(Palette.Cocoa, .15f).WithGloss(.2f))
            .AddExtruded(CreateOutline(0), thickness: .36f, edgeRadius: .14f);
        using var _ = mesh.PushTransform(0, 0, -.2f);
        DrawIcingDetails(mesh);
    }

    static void DrawIcingDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(.2f, x => mesh.AddSphere(new(x, 2, 0), new Vector3(.07f, .09f, .05f), detail: 3));
        mesh.AddSmile(new(0, 1.86f, 0), halfWidth: .2f, thickness: .035f);
        mesh.ForBothSides(.78f, x => mesh.AddTube(radius: .035f, segments: 5, new(x, 1.03f, 0), new(x, 1.4f, 0)));
        mesh.ForBothSides(.4f, x => mesh.AddTube(radius: .035f, segments: 5, new(x - .15f, .14f, 0), new(x + .15f, .14f, 0)));
        foreach (var (y, colour) in new[] { (1.4f, Palette.Poppy), (1.08f, Palette.Honey), (.76f, Palette.Lime) })
            mesh.SetPaint(colour).AddSphere(new(0, y, 0), new Vector3(.1f, .1f, .07f), detail: 3);
    }

    /// <summary>Draws a fruit pie with a lattice top.</summary>
    public static void DrawPie(MeshBuilder mesh, Colour fruit)
    {
        mesh.SetPaint(Kitchens.Steel).AddRevolved(segments: 32, edgeRadius: .04f, new(0, 0), new(.72f, 0), new(1, .34f), new(0, .34f));
        mesh.SetPaint(fruit).AddRevolved(new(0, .3f, 0), segments: 30, edgeRadius: .02f, new(.92f, 0), new(.5f, .14f), new(0, .16f));
        DrawLattice(mesh.SetPaint(Breads.Golden.WithGloss(.35f)));
        mesh.Paint = Breads.Golden.Mix(Breads.Crust, .25f).WithGloss(.35f);
        using (mesh.PushTransform(0, .37f, 0)) mesh.AddFlatRing(radius: .98f, thickness: .1f);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(22))
                mesh.AddSphere(direction.AtHeight(.4f), new Vector3(.13f, .12f, .13f), detail: 2);
    }

    /// <summary>Draws a lattice of dough strips on top of a pie.</summary>
    static void DrawLattice(MeshBuilder mesh)
    {
        const float EndHeight = .36f;
        for (int i = -2; i < 3; i++)
        {
            float offset = i * .36f;
            float rise = .14f - MathF.Abs(i) * .03f;
            float halfLength = MathF.Sqrt(1 - i * i * .13f) * .98f;
            mesh.AddTube(radius: .075f, segments: 6,
                new(offset, EndHeight, -halfLength), new(offset, EndHeight + rise, 0), new(offset, EndHeight, halfLength));
            mesh.AddTube(radius: .075f, segments: 6,
                new(-halfLength, EndHeight, offset), new(0, EndHeight + rise + .02f, offset), new(halfLength, EndHeight, offset));
        }
    }

    public static Model CreateMuffin(Colour berries, int bites)
    {
        var top = Sdf.Ellipsoid(1.02f, .75f, 1.02f).At(0, 1.15f, 0).IntersectedWith(.1f, Sdf.HalfSpace(-Vector3.UnitY, height: -.85f));
        var dough = new FoodPart(top, Breads.Golden.WithGloss(.25f), Sponge.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromBall(bites, centre: new(0, 1.2f, 0), halfSize: new(1, .7f, 1)), DrawPaperAndBerries);

        void DrawPaperAndBerries(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.2f))
                .AddRevolved(segments: 24, edgeRadius: .04f, new(0, 0), new(.62f, 0), new(.86f, .95f), new(0, .95f));
            if (bites > 0) return;
            mesh.SetPaint(berries);
            foreach (var (x, y, z) in new[]
                { (-.4f, 1.55f, -.62f), (.38f, 1.68f, -.5f), (.05f, 1.4f, -.9f), (0, 1.88f, 0), (.78f, 1.4f, -.35f), (-.8f, 1.42f, -.2f) })
                mesh.AddSphere(new(x, y, z), radius: .13f, detail: 3);
        }
    }
}
