using static Toybox.Toys.Food.FoodBuilder;

namespace Toybox.Toys.Food;

/// <summary>
/// Models of vegetables, about two units wide before <see cref="Toy"/> scales each to its size. Long vegetables lie along the x axis.
/// </summary>
static class Vegetables
{
    static readonly Colour green = Fruits.Green;

    // The carrot lies on its side, and gets thicker and higher from its tip to its top.
    const float CarrotTipX = -1.45f;
    const float CarrotTopX = .75f;
    const float CarrotTipY = .3f;
    const float CarrotTopY = .5f;
    const float CarrotTipRadius = .2f;
    const float CarrotTopRadius = .5f;
    const float CarrotBiteLength = .42f;

    public static Model CreateCarrot(int bites)
    {
        var shape = Sdf.Capsule(new(CarrotTipX, CarrotTipY, 0), new(CarrotTopX, CarrotTopY, 0), CarrotTipRadius, CarrotTopRadius);
        var eaten = CreateRowBites(bites, direction: Vector3.UnitX, start: -1.7f, CarrotBiteLength, halfWidth: .55f);
        return BuildFood(eaten, mesh => DrawCarrotDetails(mesh, bites),
            new FoodPart(shape, Palette.Carrot.WithGloss(.7f), Palette.Carrot.Mix(Palette.Honey, .5f).WithGloss(.3f)));
    }

    static void DrawCarrotDetails(MeshBuilder mesh, int bites)
    {
        mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .16f);
        if (mesh.Level != DetailLevel.Far)
        {
            (float X, float Angle)[] grooves = [(.45f, 20), (.05f, 75), (-.45f, 10), (.3f, 110)];
            float bittenEnd = -1.2f + bites * CarrotBiteLength;
            foreach (var (x, angle) in grooves)
                if (x >= bittenEnd) DrawCarrotGroove(mesh, x, angle);
        }
        mesh.SetPaint(green.WithGloss(.5f));
        (float Z, float Rise)[] leaves = [(0, .45f), (-.3f, .1f), (.32f, .15f)];
        foreach (var (z, rise) in leaves)
            mesh.AddTube(segments: 8, t => .07f + .1f * MathF.Sin(t * 3),
                new(1.1f, CarrotTopY, 0), new(1.5f, CarrotTopY + rise * .7f, z * .7f), new(2, CarrotTopY + rise, z * 1.3f));
    }

    static void DrawCarrotGroove(MeshBuilder mesh, float x, float startAngle)
    {
        float radius = CarrotTipRadius + (x - CarrotTipX) / (CarrotTopX - CarrotTipX) * (CarrotTopRadius - CarrotTipRadius);
        float axisY = CarrotTipY + (x - CarrotTipX) / 11;
        var directions = Angle.DirectionsBetween(startAngle, startAngle + 70, steps: 4);
        var points = directions.Select(direction => new Vector3(x, axisY + direction.Y * radius, -direction.X * radius));
        mesh.AddTube(radius: .03f, segments: 5, [.. points]);
    }

    public static void DrawTomato(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddMetaballs(
            [new(0, .82f, 0, .82f),
                .. Angle.Directions(5).Select(direction => new Vector4(direction.X * .42f, .8f, direction.Y * .42f, .68f))],
            blendDistance: .1f, detail: 10);
        mesh.SetPaint(green);
        foreach (var direction in Angle.Directions(5, startAngle: 20))
            mesh.AddTube(segments: 7, t => .11f - .06f * t,
                new(0, 1.56f, 0), new(direction.X * .35f, 1.62f, direction.Y * .35f),
                new(direction.X * .72f, 1.46f, direction.Y * .72f));
        mesh.AddTube(radius: .07f, segments: 6, new(0, 1.55f, 0), new(.05f, 1.92f, 0));
    }

    public static void DrawCucumber(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Pine, .3f)).AddTube(segments: 18, t => .46f + .05f * MathF.Sin(t * 3.1f),
            new(-1.4f, .62f, 0), new(-.5f, .5f, 0), new(.4f, .5f, 0), new(1.4f, .62f, 0));
        if (mesh.Level == DetailLevel.Far) return;
        DrawBumps(mesh);
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .09f, segments: 6, new(1.8f, .7f, 0), new(2.05f, .78f, 0));
    }

    static void DrawBumps(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime);
        for (int row = 0; row < 2; row++)
            for (int column = 0; column < 6; column++)
                mesh.AddSphere(new(-1.3f + column * .52f, .66f + row * .22f, -.42f + row * .18f), radius: .055f, detail: 2);
    }

    public static void DrawPotato(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .22f).WithGloss(.2f))
            .AddMetaballs([new(-.5f, .66f, 0, .68f), new(.45f, .72f, .05f, .74f), new(0, .62f, -.15f, .6f)],
                blendDistance: .4f, detail: 10);
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.1f);
        if (mesh.Level != DetailLevel.Far)
            foreach (var (x, y, z) in new[] { (-.5f, .9f, -.62f), (.45f, .6f, -.71f), (.1f, 1.15f, -.45f), (.85f, 1.1f, -.4f) })
                mesh.AddSphere(new(x, y, z), new Vector3(.09f, .05f, .05f), detail: 2);
    }

    public static void DrawOnion(MeshBuilder mesh, Colour skin)
    {
        mesh.SetPaint(skin).AddRevolved(segments: 28, mesh.CreateSmoothProfile(
            new(0, .02f), new(.3f, 0), new(.75f, .22f), new(1, .75f), new(.88f, 1.2f), new(.45f, 1.56f), new(.17f, 1.85f),
            new(.15f, 2.2f), new(0, 2.25f)));
        mesh.SetPaint(Palette.Straw).AddTube(radius: .03f, segments: 4, new(0, .03f, 0), new(.3f, .02f, -.2f));
        DrawStripes(mesh, skin);
    }

    static void DrawStripes(MeshBuilder mesh, Colour skin)
    {
        if (mesh.Level == DetailLevel.Far) return;
        // Stripes just above the skin, from the bottom to the top.
        (float Radius, float Y)[] stripe = [(.76f, .22f), (1.005f, .75f), (.89f, 1.2f), (.46f, 1.57f), (.17f, 1.9f)];
        mesh.SetPaint(skin.Mix(Palette.Cocoa, .3f));
        foreach (var direction in Angle.Directions(8))
            mesh.AddTube(radius: .025f, segments: 4, [.. stripe.Select(point => GetPoint(direction, point.Radius, point.Y))]);

        static Vector3 GetPoint(Vector2 direction, float radius, float y) => new(direction.X * radius, y, direction.Y * radius);
    }

    public static void DrawPepper(MeshBuilder mesh, Colour skin)
    {
        List<Vector4> lobes = [new(0, 1, 0, .7f)];
        foreach (var direction in Angle.Directions(4, startAngle: 45))
        {
            lobes.Add(new(direction.X * .48f, 1.32f, direction.Y * .48f, .56f));
            lobes.Add(new(direction.X * .36f, .6f, direction.Y * .36f, .5f));
        }
        mesh.SetPaint(skin).AddMetaballs([.. lobes], blendDistance: .1f, detail: 11);
        mesh.SetPaint(green).AddRevolved(new(0, 1.68f, 0), segments: 14, edgeRadius: .05f, new(.3f, 0), new(.24f, .14f), new(0, .16f));
        mesh.AddTube(segments: 8, t => .12f - .02f * t, new(0, 1.75f, 0), new(.04f, 2.1f, 0), new(.2f, 2.32f, 0));
    }

    public static void DrawBroccoli(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .25f).WithGloss(.4f)).AddTube(segments: 14, t => .42f - .08f * MathF.Sin(t * 3),
            new(0, .42f, 0), new(0, 1.05f, 0));
        mesh.ForBothSides(.5f, x => mesh.AddTube(radius: .22f, segments: 10, new(x * .2f, .7f, 0), new(x * 1.1f, 1.2f, 0)));
        Vector3[] heads = [new(0, 1.85f, 0), new(-.72f, 1.45f, 0), new(.74f, 1.45f, .05f), new(-.25f, 1.5f, -.62f),
            new(.38f, 1.48f, -.58f), new(0, 1.5f, .6f)];
        foreach (var (i, position) in heads.Index())
        {
            mesh.Paint = Palette.Leaf.Mix(i % 2 == 0 ? Palette.Pine : Palette.Lime, .12f).WithGloss(.25f);
            mesh.AddMetaballs(
                [new(position, .42f),
                    .. Sdf.PointsOnSphere(9, minHeight: -.3f).Select(direction => new Vector4(position + direction * .36f, .17f))],
                blendDistance: .05f,
                mesh.Level == DetailLevel.Near ? 8 : 5);
        }
    }

    /// <summary>Draws a corn cob with its husk half peeled off.</summary>
    public static void DrawCorn(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.7f)).AddRevolved(segments: 22, Outline.SmoothOpen(
            new(0, .3f), new(.52f, .34f), new(.6f, .8f), new(.52f, 1.8f), new(.3f, 2.4f), new(0, 2.55f)));
        DrawKernels(mesh);
        DrawHusk(mesh);
        mesh.SetPaint(Palette.Lime).AddRevolved(segments: 14, edgeRadius: .08f, new(0, 0), new(.25f, 0), new(.35f, .35f), new(0, .35f));
    }

    static void DrawKernels(MeshBuilder mesh)
    {
        if (mesh.Level != DetailLevel.Far)
            for (int row = 0; row < 10; row++)
            {
                float y = .75f + row * .18f;
                float radius = y < 1.2f ? .6f : .6f - (y - 1.2f) * .25f;
                mesh.Paint = Palette.Honey.Mix(Palette.Carrot, row % 2 * .12f);
                foreach (var direction in Angle.Directions(11, startAngle: row % 2 * 16))
                    mesh.AddSphere(new(direction.X * radius, y, direction.Y * radius), new Vector3(.14f, .1f, .14f), detail: 2);
            }
    }

    static void DrawHusk(MeshBuilder mesh)
    {
        foreach (var (i, direction) in Angle.Directions(4, startAngle: 45).Index())
        {
            mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .2f + i % 2 * .25f).WithGloss(.4f);
            using (mesh.PushTransform(Vector3.Zero, yaw: -float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X))))
            using (mesh.PushScale(z: 2.6f))
                mesh.AddTube(segments: 8, t => .08f + .14f * MathF.Sin(.4f + t * 2.5f),
                    new(.1f, .1f, 0), new(.62f, .45f, 0), new(.82f, 1, 0), new(1.15f, 1.5f, 0));
        }
    }

    /// <summary>Draws an open pea pod.</summary>
    public static void DrawPeas(MeshBuilder mesh)
    {
        using (mesh.PushScale(z: .8f)) DrawPod(mesh);
        for (int i = -2; i <= 2; i++) DrawPea(mesh, i);
        DrawPodStalk(mesh);
    }

    /// <summary>Draws the outside of a pea pod and the paler inside, which is in front of it.</summary>
    static void DrawPod(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.WithGloss(.6f)).AddTube(segments: 14, t => BulgeInMiddle(t, endRadius: .16f, bulge: .38f),
            new(-1.7f, .72f, .1f), new(-.7f, .48f, .1f), new(.7f, .48f, .1f), new(1.7f, .72f, .1f));
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .3f).WithGloss(.5f))
            .AddTube(segments: 10, t => BulgeInMiddle(t, endRadius: .08f, bulge: .28f),
                new(-1.45f, .74f, -.12f), new(-.7f, .6f, -.2f), new(.7f, .6f, -.2f), new(1.45f, .74f, -.12f));

        static float BulgeInMiddle(float t, float endRadius, float bulge) => endRadius + bulge * MathF.Sin(t * MathF.PI);
    }

    /// <summary>Draws a pea in its pod. The one in the middle is the largest.</summary>
    static void DrawPea(MeshBuilder mesh, int placeFromMiddle)
    {
        float distanceFromMiddle = MathF.Abs(placeFromMiddle);
        float radius = placeFromMiddle == 0 ? .34f : .3f - distanceFromMiddle * .02f;
        mesh.SetPaint(Palette.Lime).AddSphere(new(placeFromMiddle * .56f, .66f + distanceFromMiddle * .03f, -.3f), radius, detail: 5);
    }

    static void DrawPodStalk(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .05f, segments: 5, new(1.68f, .76f, .05f), new(2, .95f, .05f));

    public static void DrawAubergine(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Plum.Mix(Palette.Night, .45f)).AddTube(segments: 20, t => .42f + .3f * MathF.Sin(1.9f * (1 - t)),
            new(-.85f, .74f, 0), new(0, .66f, 0), new(.95f, .72f, 0));
        mesh.SetPaint(green.WithGloss(.5f));
        foreach (var direction in Angle.Directions(5))
            mesh.AddTube(segments: 7, t => .16f - .1f * t,
                new(1.4f, .74f, 0), new(1.2f, .74f + direction.Y * .35f, direction.X * .35f),
                new(.85f, .72f + direction.Y * .5f, direction.X * .5f));
        mesh.AddTube(radius: .11f, segments: 8, new(1.35f, .74f, 0), new(1.75f, .86f, 0));
    }

    public static void DrawRadish(MeshBuilder mesh, Colour skin)
    {
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 18, Outline.SmoothOpen(new(0, 0), new(.04f, .02f), new(.14f, .3f), new(.45f, .55f)));
        mesh.SetPaint(skin).AddRevolved(segments: 24, Outline.SmoothOpen([
            .. Angle.DirectionsBetween(-60, 78, mesh.GetStepCount(10, min: 5))
                .Select(direction => new Vector2(direction.X * .82f, 1.15f + direction.Y * .75f)),
            new(0, 1.9f)]));
        mesh.SetPaint(green.WithGloss(.5f));
        for (int i = 0; i < 5; i++)
            using (mesh.PushTransform(new Vector3(0, 1.8f, 0), yaw: i * 72 + 20, roll: i == 0 ? -6 : -26))
            using (mesh.PushScale(z: 2))
                mesh.AddTube(segments: 8, t => .05f + .15f * MathF.Pow(MathF.Sin(t * 2.9f), 2), default, new(0, .6f, 0), new(.1f, 1.3f, 0));
    }

    public static void DrawLettuce(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .35f).WithGloss(.35f))
            .AddSphere(new(0, .95f, 0), new Vector3(.6f, .62f, .6f), detail: 6);
        for (int ring = 0; ring < 3; ring++)
            foreach (var direction in Angle.Directions(6 - ring, startAngle: ring * 34 + 90)) DrawLettuceLeaf(mesh, ring, direction);
        mesh.SetPaint(Palette.Milk.Mix(Palette.Lime, .2f))
            .AddRevolved(segments: 16, edgeRadius: .06f, new(0, 0), new(.26f, 0), new(.36f, .32f), new(0, .32f));
    }

    /// <summary>Draws a thick lettuce leaf with a frill of knobs around its edge.</summary>
    /// <param name="ring">Ring of leaves, from 0 for the outermost one.</param>
    static void DrawLettuceLeaf(MeshBuilder mesh, int ring, Vector2 direction)
    {
        float distance = .74f - ring * .17f;
        float height = .78f + ring * .12f;
        float size = 1 - ring * .13f;
        float yaw = -float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
        float outwardLean = -24 + ring * 10;
        var frill = Angle.DirectionsBetween(-10, 190, steps: 6).Select(edge => new Vector4(0, edge.Y * .5f + .06f, edge.X * .52f, .19f));

        mesh.Paint = Palette.Lime.Mix(Palette.Leaf, .42f - ring * .2f).WithGloss(.35f);
        using var position = mesh.PushTransform(new Vector3(direction.X * distance, height, direction.Y * distance), yaw: yaw);
        using var lean = mesh.PushTransform(Vector3.Zero, roll: outwardLean);
        using var scale = mesh.PushScale(.2f * size, size, size);
        mesh.AddMetaballs([new(0, 0, 0, .56f), .. frill], blendDistance: .07f, mesh.Level == DetailLevel.Near ? 7 : 4);
    }

    public static void DrawLeek(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(segments: 14, t => .3f - .04f * MathF.Sin(t * 3), new(-1.5f, .32f, 0), new(-.2f, .3f, 0));
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .35f)).AddTube(radius: .29f, segments: 14, new(-.25f, .3f, 0), new(.45f, .32f, 0));
        foreach (var (y, z, shade) in new[] { (.9f, 0f, 0f), (.45f, -.5f, .2f), (.5f, .55f, .35f) })
        {
            mesh.Paint = Palette.Leaf.Mix(Palette.Lime, shade).WithGloss(.5f);
            mesh.AddTube(segments: 9, t => .27f - .16f * t, new(.4f, .32f, 0), new(1.05f, .4f + (y - .4f) * .6f, z * .6f),
                new(1.85f, y, z));
        }
        mesh.SetPaint(Palette.Straw);
        foreach (float z in stackalloc[] { -.14f, 0, .14f })
            mesh.AddTube(radius: .025f, segments: 4, new(-1.75f, .3f, z * .4f), new(-2.05f, .2f + MathF.Abs(z), z * 1.6f));
    }

    public static void DrawChilli(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddTube(segments: 14, t => .32f * MathF.Pow(1 - t, .6f) + .03f,
            new(.8f, .42f, 0), new(0, .36f, -.1f), new(-.8f, .34f, 0), new(-1.5f, .62f, .1f));
        mesh.SetPaint(green).AddTube(segments: 10, t => .3f - .2f * t, new(.8f, .43f, 0), new(1.05f, .46f, 0));
        mesh.AddTube(radius: .08f, segments: 7, new(1.1f, .47f, 0), new(1.4f, .55f, 0), new(1.55f, .78f, 0));
    }
}
