namespace Toybox.Toys.Food;

/// <summary>
/// Models of vegetables, about two units wide before <see cref="Toy"/> scales each to its size. Long vegetables lie along the x axis.
/// </summary>
static class Vegetables
{
    static readonly Colour green = Fruits.Green;

    public static Model CreateCarrot(int bites)
    {
        // The carrot lies on its side, and gets thicker and higher from its tip to its top.
        const float BiteLength = .42f, TipRadius = .2f, TopRadius = .5f;
        Vector3 tip = new(-1.45f, .3f, 0), top = new(.75f, .5f, 0);
        FoodPart carrot = new(Sdf.Capsule(tip, top, TipRadius, TopRadius),
            Palette.Carrot.WithGloss(.7f), Palette.Carrot.Mix(Palette.Honey, .5f).WithGloss(.3f));
        var eaten = Bites.FromEnd(bites, direction: Vector3.UnitX, start: -1.7f, BiteLength, halfWidth: .55f);
        return FoodModel.Create([carrot], eaten, mesh =>
        {
            if (mesh.Level != DetailLevel.Far) DrawGrooves(mesh);
            DrawCarrotLeaves(mesh);
        });

        void DrawGrooves(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .16f);
            float bittenEnd = -1.2f + bites * BiteLength;
            (float X, float Angle)[] grooves = [(.45f, 20), (.05f, 75), (-.45f, 10), (.3f, 110)];
            foreach (var (x, angle) in grooves.Where(groove => groove.X >= bittenEnd)) DrawGroove(mesh, x, angle);
        }

        void DrawGroove(MeshBuilder mesh, float x, float startAngle)
        {
            float progress = (x - tip.X) / (top.X - tip.X);
            float radius = Blend.LerpUnclamped(TipRadius, TopRadius, progress);
            float axisY = Blend.LerpUnclamped(tip.Y, top.Y, progress);
            var points = Angle.DirectionsBetween(startAngle, startAngle + 70, steps: 4)
                .Select(direction => new Vector3(x, axisY + direction.Y * radius, -direction.X * radius));
            mesh.AddTube(radius: .03f, segments: 5, [.. points]);
        }
    }

    static void DrawCarrotLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(green.WithGloss(.5f));
        (float Z, float Rise)[] leaves = [(0, .45f), (-.3f, .1f), (.32f, .15f)];
        foreach (var (z, rise) in leaves)
            mesh.AddTube(segments: 8, t => .07f + .1f * MathF.Sin(t * 3),
                new(1.1f, .5f, 0), new(1.5f, .5f + rise * .7f, z * .7f), new(2, .5f + rise, z * 1.3f));
    }

    public static void DrawTomato(MeshBuilder mesh)
    {
        var lobes = Angle.Directions(5).Select(direction => new Vector4((direction * .42f).AtHeight(.8f), .68f));
        mesh.SetPaint(Palette.Poppy).AddMetaballs([new(0, .82f, 0, .82f), .. lobes], blendDistance: .1f, detail: 10);
        mesh.SetPaint(green);
        foreach (var direction in Angle.Directions(5, startAngle: 20))
            mesh.AddTaperedTube(startRadius: .11f, endRadius: .05f, segments: 7,
                new(0, 1.56f, 0), (direction * .35f).AtHeight(1.62f), (direction * .72f).AtHeight(1.46f));
        mesh.AddTube(radius: .07f, segments: 6, new(0, 1.55f, 0), new(.05f, 1.92f, 0));
    }

    public static void DrawCucumber(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Pine, .3f)).AddTube(segments: 18, t => .46f + .05f * MathF.Sin(t * 3.1f),
            new(-1.4f, .62f, 0), new(-.5f, .5f, 0), new(.4f, .5f, 0), new(1.4f, .62f, 0));
        if (mesh.Level == DetailLevel.Far) return;
        DrawBumps(mesh.SetPaint(Palette.Lime));
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .09f, segments: 6, new(1.8f, .7f, 0), new(2.05f, .78f, 0));

        static void DrawBumps(MeshBuilder mesh)
        {
            for (int row = 0; row < 2; row++)
                for (int column = 0; column < 6; column++)
                    mesh.AddSphere(new(-1.3f + column * .52f, .66f + row * .22f, -.42f + row * .18f), radius: .055f, detail: 2);
        }
    }

    public static void DrawPotato(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .22f).WithGloss(.2f))
            .AddMetaballs([new(-.5f, .66f, 0, .68f), new(.45f, .72f, .05f, .74f), new(0, .62f, -.15f, .6f)],
                blendDistance: .4f, detail: 10);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.1f);
        Vector3[] eyes = [new(-.5f, .9f, -.62f), new(.45f, .6f, -.71f), new(.1f, 1.15f, -.45f), new(.85f, 1.1f, -.4f)];
        foreach (var eye in eyes) mesh.AddSphere(eye, new Vector3(.09f, .05f, .05f), detail: 2);
    }

    public static void DrawOnion(MeshBuilder mesh, Colour skin)
    {
        mesh.SetPaint(skin).AddRevolved(segments: 28, mesh.CreateSmoothProfile(
            new(0, .02f), new(.3f, 0), new(.75f, .22f), new(1, .75f), new(.88f, 1.2f), new(.45f, 1.56f), new(.17f, 1.85f),
            new(.15f, 2.2f), new(0, 2.25f)));
        mesh.SetPaint(Palette.Straw).AddTube(radius: .03f, segments: 4, new(0, .03f, 0), new(.3f, .02f, -.2f));
        if (mesh.Level != DetailLevel.Far) DrawStripes(mesh.SetPaint(skin.Mix(Palette.Cocoa, .3f)));

        static void DrawStripes(MeshBuilder mesh)
        {
            // Stripes just above the skin, from the bottom to the top.
            (float Radius, float Y)[] stripe = [(.76f, .22f), (1.005f, .75f), (.89f, 1.2f), (.46f, 1.57f), (.17f, 1.9f)];
            foreach (var direction in Angle.Directions(8))
                mesh.AddTube(radius: .025f, segments: 4, [.. stripe.Select(point => (direction * point.Radius).AtHeight(point.Y))]);
        }
    }

    public static void DrawPepper(MeshBuilder mesh, Colour skin)
    {
        var lobes = Angle.Directions(4, startAngle: 45).SelectMany(direction => new Vector4[]
        {
            new((direction * .48f).AtHeight(1.32f), .56f),
            new((direction * .36f).AtHeight(.6f), .5f),
        });
        mesh.SetPaint(skin).AddMetaballs([new(0, 1, 0, .7f), .. lobes], blendDistance: .1f, detail: 11);
        mesh.SetPaint(green).AddRevolved(new(0, 1.68f, 0), segments: 14, edgeRadius: .05f, new(.3f, 0), new(.24f, .14f), new(0, .16f));
        mesh.AddTaperedTube(startRadius: .12f, endRadius: .1f, segments: 8, new(0, 1.75f, 0), new(.04f, 2.1f, 0), new(.2f, 2.32f, 0));
    }

    public static void DrawBroccoli(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .25f).WithGloss(.4f))
            .AddTube(segments: 14, t => .42f - .08f * MathF.Sin(t * 3), new(0, .42f, 0), new(0, 1.05f, 0));
        mesh.ForBothSides(.5f, x => mesh.AddTube(radius: .22f, segments: 10, new(x * .2f, .7f, 0), new(x * 1.1f, 1.2f, 0)));
        Vector3[] heads = [new(0, 1.85f, 0), new(-.72f, 1.45f, 0), new(.74f, 1.45f, .05f), new(-.25f, 1.5f, -.62f),
            new(.38f, 1.48f, -.58f), new(0, 1.5f, .6f)];
        foreach (var (i, position) in heads.Index())
        {
            mesh.Paint = Palette.Leaf.Mix(i % 2 == 0 ? Palette.Pine : Palette.Lime, .12f).WithGloss(.25f);
            var florets = Sdf.PointsOnSphere(9, minHeight: -.3f).Select(direction => new Vector4(position + direction * .36f, .17f));
            mesh.AddMetaballs([new(position, .42f), .. florets], blendDistance: .05f, mesh.Level == DetailLevel.Near ? 8 : 5);
        }
    }

    /// <summary>Draws a corn cob with its husk half peeled off.</summary>
    public static void DrawCorn(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.7f)).AddRevolved(segments: 22, Outline.SmoothOpen(
            new(0, .3f), new(.52f, .34f), new(.6f, .8f), new(.52f, 1.8f), new(.3f, 2.4f), new(0, 2.55f)));
        if (mesh.Level != DetailLevel.Far) DrawKernels(mesh);
        DrawHusk(mesh);
        mesh.SetPaint(Palette.Lime).AddRevolved(segments: 14, edgeRadius: .08f, new(0, 0), new(.25f, 0), new(.35f, .35f), new(0, .35f));
    }

    static void DrawKernels(MeshBuilder mesh)
    {
        for (int row = 0; row < 10; row++)
        {
            float y = .75f + row * .18f;
            float heightInTaperedPart = MathF.Max(y - 1.2f, 0);
            float radius = .6f - heightInTaperedPart * .25f;
            bool isShifted = row % 2 == 1;
            mesh.Paint = Palette.Honey.Mix(Palette.Carrot, isShifted ? .12f : 0);
            foreach (var direction in Angle.Directions(11, startAngle: isShifted ? 16 : 0))
                mesh.AddSphere((direction * radius).AtHeight(y), new Vector3(.14f, .1f, .14f), detail: 2);
        }
    }

    static void DrawHusk(MeshBuilder mesh) => mesh.DrawAround(4, i =>
    {
        mesh.Paint = Palette.Leaf.Mix(Palette.Lime, i % 2 == 0 ? .2f : .45f).WithGloss(.4f);
        using (mesh.PushScale(z: 2.6f))
            mesh.AddTube(segments: 8, t => .08f + .14f * MathF.Sin(.4f + t * 2.5f),
                new(.1f, .1f, 0), new(.62f, .45f, 0), new(.82f, 1, 0), new(1.15f, 1.5f, 0));
    }, startAngle: 45);

    /// <summary>Draws an open pea pod with five peas.</summary>
    public static void DrawPeas(MeshBuilder mesh)
    {
        using (mesh.PushScale(z: .8f)) DrawPod(mesh);
        mesh.SetPaint(Palette.Lime);
        (float X, float Y, float Radius)[] peas =
            [(-1.12f, .72f, .26f), (-.56f, .69f, .28f), (0, .66f, .34f), (.56f, .69f, .28f), (1.12f, .72f, .26f)];
        foreach (var (x, y, radius) in peas) mesh.AddSphere(new(x, y, -.3f), radius, detail: 5);
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .05f, segments: 5, new(1.68f, .76f, .05f), new(2, .95f, .05f));
    }

    /// <summary>Draws the outside of a pea pod, and its paler inside in front of it.</summary>
    static void DrawPod(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.WithGloss(.6f)).AddTube(segments: 14, t => BulgeInMiddle(t, endRadius: .16f, bulge: .38f),
            new(-1.7f, .72f, .1f), new(-.7f, .48f, .1f), new(.7f, .48f, .1f), new(1.7f, .72f, .1f));
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .3f).WithGloss(.5f))
            .AddTube(segments: 10, t => BulgeInMiddle(t, endRadius: .08f, bulge: .28f),
                new(-1.45f, .74f, -.12f), new(-.7f, .6f, -.2f), new(.7f, .6f, -.2f), new(1.45f, .74f, -.12f));

        static float BulgeInMiddle(float t, float endRadius, float bulge) => endRadius + bulge * MathF.Sin(t * MathF.PI);
    }

    public static void DrawAubergine(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Plum.Mix(Palette.Night, .45f)).AddTube(segments: 20, t => .42f + .3f * MathF.Sin(1.9f * (1 - t)),
            new(-.85f, .74f, 0), new(0, .66f, 0), new(.95f, .72f, 0));
        mesh.SetPaint(green.WithGloss(.5f));
        foreach (var direction in Angle.Directions(5))
            mesh.AddTaperedTube(startRadius: .16f, endRadius: .06f, segments: 7,
                new(1.4f, .74f, 0), new(1.2f, .74f + direction.Y * .35f, direction.X * .35f),
                new(.85f, .72f + direction.Y * .5f, direction.X * .5f));
        mesh.AddTube(radius: .11f, segments: 8, new(1.35f, .74f, 0), new(1.75f, .86f, 0));
    }

    /// <summary>Draws a radish with its root pointing down.</summary>
    public static void DrawRadish(MeshBuilder mesh, Colour skin)
    {
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 18, Outline.SmoothOpen(new(0, 0), new(.04f, .02f), new(.14f, .3f), new(.45f, .55f)));
        var side = mesh.GetArc(centre: new(0, 1.15f), radii: new(.82f, .75f), from: -60, to: 78, steps: 10, min: 5);
        mesh.SetPaint(skin).AddRevolved(segments: 24, Outline.SmoothOpen([.. side, new(0, 1.9f)]));
        mesh.SetPaint(green.WithGloss(.5f));
        float[] outwardLeans = [6, 26, 26, 26, 26];
        foreach (var (i, lean) in outwardLeans.Index())
            using (mesh.PushTransform(new Vector3(0, 1.8f, 0), yaw: i * 72 + 20, roll: -lean))
            using (mesh.PushScale(z: 2))
                mesh.AddTube(segments: 8, t => .05f + .15f * MathF.Pow(MathF.Sin(t * 2.9f), 2), default, new(0, .6f, 0), new(.1f, 1.3f, 0));
    }

    public static void DrawLettuce(MeshBuilder mesh)
    {
        const int Rings = 3;
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .35f).WithGloss(.35f))
            .AddSphere(new(0, .95f, 0), new Vector3(.6f, .62f, .6f), detail: 6);
        for (int ring = 0; ring < Rings; ring++) DrawRingOfLeaves(mesh, ring);
        mesh.SetPaint(Palette.Milk.Mix(Palette.Lime, .2f))
            .AddRevolved(segments: 16, edgeRadius: .06f, new(0, 0), new(.26f, 0), new(.36f, .32f), new(0, .32f));
    }

    /// <summary>Draws one of the rings of leaves that form a lettuce.</summary>
    /// <param name="ring">Index of the ring, from the outside to the inside.</param>
    static void DrawRingOfLeaves(MeshBuilder mesh, int ring)
    {
        float size = 1 - ring * .13f;
        float outwardLean = -24 + ring * 10;
        Vector3 position = new(.74f - ring * .17f, .78f + ring * .12f, 0);
        var frill = Angle.DirectionsBetween(-10, 190, steps: 6).Select(edge => new Vector4(0, edge.Y * .5f + .06f, edge.X * .52f, .19f));
        mesh.Paint = Palette.Lime.Mix(Palette.Leaf, .42f - ring * .2f).WithGloss(.35f);
        mesh.DrawAround(6 - ring, DrawLeaf, startAngle: 90 + ring * 34);

        void DrawLeaf(int i)
        {
            using var lean = mesh.PushTransform(position, roll: outwardLean);
            using var scale = mesh.PushScale(.2f * size, size, size);
            mesh.AddMetaballs([new(0, 0, 0, .56f), .. frill], blendDistance: .07f, mesh.Level == DetailLevel.Near ? 7 : 4);
        }
    }

    public static void DrawLeek(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(segments: 14, t => .3f - .04f * MathF.Sin(t * 3), new(-1.5f, .32f, 0), new(-.2f, .3f, 0));
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .35f)).AddTube(radius: .29f, segments: 14, new(-.25f, .3f, 0), new(.45f, .32f, 0));
        DrawLeaf(tip: new(1.85f, .9f, 0), Palette.Leaf);
        DrawLeaf(tip: new(1.85f, .45f, -.5f), Palette.Leaf.Mix(Palette.Lime, .2f));
        DrawLeaf(tip: new(1.85f, .5f, .55f), Palette.Leaf.Mix(Palette.Lime, .35f));
        mesh.SetPaint(Palette.Straw);
        foreach (float z in stackalloc[] { -.14f, 0, .14f })
            mesh.AddTube(radius: .025f, segments: 4, new(-1.75f, .3f, z * .4f), new(-2.05f, .2f + MathF.Abs(z), z * 1.6f));

        void DrawLeaf(Vector3 tip, Colour colour) =>
            mesh.SetPaint(colour.WithGloss(.5f)).AddTaperedTube(startRadius: .27f, endRadius: .11f, segments: 9,
                new(.4f, .32f, 0), new(1.05f, .4f + (tip.Y - .4f) * .6f, tip.Z * .6f), tip);
    }

    public static void DrawChilli(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddTube(segments: 14, t => .32f * MathF.Pow(1 - t, .6f) + .03f,
            new(.8f, .42f, 0), new(0, .36f, -.1f), new(-.8f, .34f, 0), new(-1.5f, .62f, .1f));
        mesh.SetPaint(green).AddTaperedTube(startRadius: .3f, endRadius: .1f, segments: 10, new(.8f, .43f, 0), new(1.05f, .46f, 0));
        mesh.AddTube(radius: .08f, segments: 7, new(1.1f, .47f, 0), new(1.4f, .55f, 0), new(1.55f, .78f, 0));
    }
}
