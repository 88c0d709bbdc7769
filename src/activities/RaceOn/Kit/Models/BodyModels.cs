using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Models of the ten car bodies.</summary>
static class BodyModels
{
    // Adds details to a body, in a coordinate system whose x axis points forward.
    delegate void Trim(MeshBuilder mesh);

    static readonly Shape cockpit = Sdf.Box(.8f, 1, .82f, .42f).At(0, 1.42f, -SeatOffset);

    /// <summary>Models of all car bodies, in the order of <see cref="CarSelector.BodyType"/>.</summary>
    public static IReadOnlyList<Model> All { get; } = [Comet, Shark, Banana, Bathtub, Shoe, HotDog, Bee, Rocket, Crocodile, Cat];

    /// <summary>
    /// Heights of the attach points on the bonnets, in the same order. They are so high that no part of the car hides the mouth of a
    /// character who rides there.
    /// </summary>
    public static IReadOnlyList<float> BonnetHeights { get; } = [1, 1.3f, 1.15f, 1.2f, 1.45f, 1.5f, 1.5f, 1.45f, .85f, 1.6f];

    static Model Comet =>
        BuildShell(Sdf.Capsule(new(0, .55f, -1.9f), new(0, .4f, 2.3f), .98f, .5f), Palette.Poppy, Palette.Cocoa, static mesh =>
    {
        mesh.AddWindscreen(.72f, .78f, Palette.Milk);
        mesh.SetPaint(Palette.Milk).AddStandingBox(2.75f, -.02f, 0, new(.62f, .16f, 2.5f), .08f);
        AddWing(mesh, -2.55f, 1.15f, Palette.Milk);
        mesh.SetPaint(Steel);
        mesh.ForBothSides(.98f, z =>
        {
            for (int i = 0; i < 3; i++)
                mesh.AddTube(.09f, 8, new(1 - i * .32f, .6f, z * .8f), new(.85f - i * .32f, .56f, z * 1.02f),
                    new(.3f - i * .32f, .54f, z * 1.04f));
        });
        mesh.AddSigns(-1.62f, .6f, 1.98f, static s =>
        {
            s.SetPaint(Palette.Milk).AddUprightDisc(.42f, .06f);
            using (s.PushTransform(0, 0, -.08f)) s.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateStar(s, .32f), .08f, .03f);
        });
    }, new PaintRegion(Sdf.Box(.28f, 9, 9, .05f), Palette.Milk.WithGloss(1)));

    static Model Shark => BuildShell(Sdf.Ellipsoid(1, .82f, 2.85f).At(0, .6f, .1f)
        .UnionWith(.35f, Sdf.Capsule(new(0, .7f, -2), new(0, 1, -3), .5f, .2f)), new(0x5C8FC4), Palette.Night, static mesh =>
    {
        mesh.SetPaint(new Colour(0x5C8FC4));
        AddFin(mesh, new(-1.45f, 1.05f), new(-2.5f, 1.05f), new(-2.55f, 2.3f));
        AddFin(mesh, new(-2.6f, .9f), new(-3.15f, .85f), new(-3.75f, 2), new(-3.4f, 1.95f));
        mesh.ForBothSides(.92f, z =>
        {
            using (mesh.PushTransform(new Vector3(.35f, .42f, z), pitch: z > 0 ? 68 : -68))
                AddFin(mesh, new(.45f, 0), new(-.5f, 0), new(-.75f, .95f));
        });
        mesh.Eyes(1.75f, 1.12f, .66f, .27f, Palette.Milk);
        AddTeeth(mesh, 2.1f, .36f, .74f, 5);
    }, new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, .38f), Palette.Milk.WithGloss(1)));

    static Model Banana =>
        BuildShell(Sdf.CapsuleChain(.96f, .56f, new(0, .45f, -.6f), new(0, .5f, .8f), new(0, .72f, 1.8f), new(0, 1.2f, 2.75f))
            .UnionWith(.2f, Sdf.CapsuleChain(.96f, .4f, new(0, .45f, -.5f), new(0, .55f, -1.5f), new(0, .95f, -2.5f), new(0, 1.6f, -3.2f))),
        Palette.Honey, new(0xFFF3C4), static mesh =>
    {
        mesh.SetPaint(Palette.Cocoa).AddTube(8, static t => .26f - .06f * t, new(2.95f, 1.25f, 0), new(3.35f, 1.75f, 0),
            new(3.4f, 2.15f, 0));
        mesh.SetPaint(Palette.Poppy).AddStandingBox(.9f, 1.12f, .62f, new(.42f, .06f, .3f), .03f, steps: 1);
        mesh.Eyes(2.15f, 1.42f, .42f, .24f, Palette.Milk);
        mesh.SetPaint(Palette.Cocoa).AddTube(.05f, 6, new(2.62f, .86f, -.42f), new(2.78f, .74f, 0), new(2.62f, .86f, .42f));
    }, new PaintRegion(Sdf.Sphere(.62f).At(0, 1.85f, -3.5f), Palette.Cocoa.WithGloss(.6f)));

    static Model Bathtub
    {
        get
        {
            var tub = Sdf.Box(1.12f, .62f, 2.45f, .6f).At(0, .55f, 0).Tapered(0, .86f, 1.2f, 1.06f);
            return BuildShell(tub.UnionWith(.12f, Sdf.Box(1.25f, .1f, 2.62f, .1f).At(0, 1.12f, 0)), Palette.Milk, Palette.Sky,
                static mesh =>
            {
                mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .35f).WithGloss(1)).AddStandingBox(1.42f, 1.08f, 0,
                    new(1.75f, .12f, 1.75f), .06f);
                // Foam on the water.
                mesh.SetPaint(Palette.Milk);
                foreach (var (x, y, z, r) in foam) mesh.AddSphere(new(x, y, z), r, detail: 5);
                using (mesh.PushTransform(new Vector3(1.15f, 1.32f, -.12f), yaw: 90, scale: .5f)) mesh.AddModel(Toy.RubberDuck().Model!);
                mesh.SetPaint(Gold).AddTube(.13f, 10, new(-2.35f, 1.1f, 0), new(-2.35f, 2, 0), new(-2.05f, 2.25f, 0),
                    new(-1.72f, 2.05f, 0));
                mesh.ForBothSides(.55f, z =>
                {
                    mesh.SetPaint(Gold).AddTube(.1f, 8, new(-2.35f, 1.1f, z), new(-2.35f, 1.48f, z));
                    mesh.SetPaint(z < 0 ? Palette.Poppy : Palette.Ocean).AddSphere(new(-2.35f, 1.55f, z), .19f, detail: 5);
                });
            }, new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, .62f), Palette.Blossom.WithGloss(1)));
        }
    }

    static Model Shoe => BuildShell(Sdf.Box(1, .55f, 2.7f, .5f).At(0, .5f, 0)
            .UnionWith(.45f, Sdf.Ellipsoid(1, .8f, 1.2f).At(0, .65f, 1.55f), Sdf.Box(1, .95f, 1.25f, .5f).At(0, .9f, -1.4f)),
        Palette.Ocean, Palette.Carrot, static mesh =>
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 3; i++)
        {
            float x = .72f + i * .42f;
            float y = 1.42f - i * .04f;
            mesh.AddTube(.09f, 8, new(x, y - .32f, -.72f), new(x + .08f, y, -.3f), new(x + .08f, y, .3f), new(x, y - .32f, .72f));
        }
        // The bow of the shoelaces.
        mesh.AddTube(.08f, 8, new(.6f, 1.52f, 0), new(.55f, 1.95f, -.5f), new(.62f, 1.62f, -.72f), new(.6f, 1.5f, 0));
        mesh.AddTube(.08f, 8, new(.6f, 1.52f, 0), new(.55f, 1.95f, .5f), new(.62f, 1.62f, .72f), new(.6f, 1.5f, 0));
        mesh.SetPaint(Palette.Honey);
        mesh.AddSigns(-1.55f, .85f, 2.06f, static s => s.AddExtruded(Symbols.CreateStar(s, .44f), .1f, .04f));
    }, new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, .26f), Palette.Milk.WithGloss(1)), new PaintRegion(Sdf.Sphere(1.25f).At(0, .2f, 2.85f),
        Palette.Milk.WithGloss(1)));

    static Model HotDog => BuildShell(Sdf.Box(1.06f, .55f, 2.35f, .55f).At(0, .5f, 0), new(0xE8AC5C), Palette.Cocoa, static mesh =>
    {
        mesh.SetPaint(new Colour(0xC8553A).WithGloss(1));
        mesh.AddTube(18, GetSausageRadius, new(.55f, 1.05f, 0), new(1.6f, 1.05f, 0), new(2.95f, 1.18f, 0));
        mesh.AddTube(18, GetSausageRadius, new(-1.35f, 1.05f, 0), new(-2, 1.05f, 0), new(-2.95f, 1.18f, 0));
        mesh.SetPaint(Palette.Honey.WithGloss(1));
        Vector3[] mustard =
            [.. Enumerable.Range(0, 9).Select(static i => new Vector3(.85f + i * .24f, 1.56f + .002f * i * i, i % 2 * .44f - .22f))];
        mesh.AddTube(.09f, 8, Drawing.CatmullRom(mustard, mesh.GetStepCount(4, min: 2)));
        mesh.SetPaint(Palette.Lime);
        mesh.ForBothSides(.62f,
            z => mesh.AddMetaballs([new(1, .98f, z, .2f), new(1.45f, 1.02f, z, .22f), new(1.9f, .98f, z, .2f)], .2f, detail: 5));

        static float GetSausageRadius(float t) => .5f * MathF.Sqrt(MathF.Max(1 - MathF.Pow(2 * t - 1, 8), .05f));
    }, new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, .3f), new Colour(0xD08A40).WithGloss(.6f)));

    static Model Bee =>
        BuildShell(Sdf.Ellipsoid(1.08f, .92f, 2.3f).At(0, .66f, -.35f).UnionWith(.3f, Sdf.Sphere(.86f).At(0, .78f, 2)), Palette.Honey,
        Palette.Carrot, static mesh =>
    {
        mesh.Eyes(2.55f, 1.12f, .44f, .28f, Palette.Milk);
        mesh.SetPaint(Dark);
        mesh.ForBothSides(.34f, z =>
        {
            mesh.AddTube(.06f, 6, new(2.1f, 1.5f, z), new(2.35f, 2.05f, z * 1.3f), new(2.7f, 2.2f, z * 1.5f));
            mesh.AddSphere(new(2.74f, 2.2f, z * 1.5f), .15f, detail: 4);
        });
        mesh.AddTube(.05f, 6, new(2.74f, .7f, -.3f), new(2.86f, .58f, 0), new(2.74f, .7f, .3f));
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .55f).WithGloss(1));
        mesh.ForBothSides(1.15f, z =>
        {
            using (mesh.PushTransform(new Vector3(-1.5f, 1.35f, z), yaw: z > 0 ? 28 : -28, pitch: z > 0 ? -24 : 24))
                mesh.AddSphere(default, new Vector3(.62f, .1f, 1));
        });
        mesh.SetPaint(Dark).AddTube(10, static t => .2f * (1 - t) + .02f, new(-2.5f, .66f, 0), new(-3.05f, .62f, 0));
    }, new PaintRegion(Sdf.SmoothUnion(0, Sdf.Box(9, 9, .24f, .02f).At(0, 0, .95f), Sdf.Box(9, 9, .24f, .02f).At(0, 0, -.3f),
        Sdf.Box(9, 9, .24f, .02f).At(0, 0, -1.5f)), Dark));

    static Model Rocket => BuildShell(Sdf.Capsule(new(0, .58f, -2.1f), new(0, .58f, 1.5f), .94f, .9f)
        .UnionWith(.4f, Sdf.Capsule(new(0, .58f, 1.5f), new(0, .58f, 3.1f), .85f, .12f)), Palette.Milk, Palette.Plum, static mesh =>
    {
        mesh.AddWindscreen(.66f, 1.24f, Palette.Poppy);
        mesh.SetPaint(Palette.Poppy);
        AddFin(mesh, new(-1.5f, 1.3f), new(-2.7f, 1.2f), new(-3.2f, 2.5f), new(-2.75f, 2.5f));
        mesh.ForBothSides(.85f, z =>
        {
            using (mesh.PushTransform(new Vector3(0, .5f, z), pitch: z > 0 ? 90 : -90))
                AddFin(mesh, new(-2.3f, 0), new(-3, 0), new(-3.5f, .85f), new(-3.1f, .85f));
        });
        mesh.SetPaint(Steel).AddTube(18, static t => .55f + .2f * t, new(-2.85f, .58f, 0), new(-3.3f, .58f, 0));
        mesh.SetPaint(Palette.Carrot.WithGlow(.7f, coloured: true)).AddSphere(new(-3.45f, .58f, 0), new Vector3(.75f, .5f, .5f));
        mesh.SetPaint(Palette.Honey.WithGlow(.8f, coloured: true)).AddSphere(new(-3.95f, .58f, 0), new Vector3(.5f, .26f, .26f));
        mesh.AddSigns(1.2f, .72f, 1.86f, static s =>
        {
            s.SetPaint(Palette.Poppy).AddUprightDisc(.36f, .08f);
            using (s.PushTransform(0, 0, -.07f)) s.SetPaint(Palette.Sky.WithGlow(.5f)).AddUprightDisc(.25f, .06f);
        });
    }, new PaintRegion(Sdf.HalfSpace(-Vector3.UnitZ, -2.15f), Palette.Poppy.WithGloss(1)),
        new PaintRegion(Sdf.Box(9, 9, .16f, .02f).At(0, 0, -2.35f), Palette.Plum.WithGloss(1)));

    static Model Crocodile => BuildShell(Sdf.Ellipsoid(1.04f, .72f, 2).At(0, .55f, -.8f)
            .UnionWith(.35f, Sdf.Box(.72f, .34f, 1.25f, .32f).At(0, .46f, 1.75f),
                Sdf.Capsule(new(0, .5f, -2.2f), new(0, .62f, -3.5f), .5f, .14f)),
        Palette.Leaf.Mix(Palette.Lime, .3f), Palette.Pine, static mesh =>
    {
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Lime, .3f));
        mesh.ForBothSides(.46f, z => mesh.AddSphere(new(.95f, 1.12f, z), .36f));
        mesh.Eyes(1.12f, 1.26f, .46f, .24f, Palette.Milk);
        mesh.SetPaint(Palette.Honey);
        for (int i = 0; i < 5; i++)
            using (mesh.PushTransform(-i * .42f, -i * .1f, 0))
                AddFin(mesh, new(-1.5f, 1.02f), new(-1.9f, .95f), new(-1.75f, 1.55f - i * .04f));
        mesh.SetPaint(Dark);
        mesh.ForBothSides(.28f, z => mesh.AddSphere(new(2.82f, .78f, z), .08f, detail: 3));
        AddTeeth(mesh, 2.3f, .3f, .74f, 6);
    }, new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, .3f), new Colour(0xE4F0A8).WithGloss(1)));

    static Model Cat =>
        BuildShell(Sdf.Ellipsoid(1.05f, .85f, 2.2f).At(0, .6f, -.5f).UnionWith(.3f, Sdf.Ellipsoid(.98f, .82f, .85f).At(0, .82f, 1.95f)),
            Palette.Carrot.Mix(Palette.Honey, .25f), Palette.Blossom, static mesh =>
    {
        var fur = Palette.Carrot.Mix(Palette.Honey, .25f);
        mesh.ForBothSides(.55f, z =>
        {
            mesh.SetPaint(fur);
            using (mesh.PushTransform(new Vector3(1.8f, 1.4f, z), yaw: 90))
                mesh.AddExtruded(mesh.RoundedOutline(.14f, new(-.36f, 0), new(.36f, 0), new(z * .3f, .78f)), .3f, .1f);
        });
        mesh.Eyes(2.58f, 1.08f, .4f, .26f, Palette.Milk);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(2.82f, .82f, 0), new Vector3(.12f, .1f, .15f), detail: 4);
        mesh.SetPaint(Dark);
        mesh.ForBothSides(1, z =>
        {
            mesh.AddTube(.04f, 6, new(2.78f, .7f, 0), new(2.76f, .58f, z * .16f), new(2.7f, .64f, z * .3f));
            for (int i = 0; i < 2; i++) mesh.AddTube(.03f, 5, new(2.62f, .74f - i * .14f, z * .42f), new(2.5f, .82f - i * .26f, z * 1.15f));
        });
        var tail = Drawing.CatmullRom([new(-2.45f, .7f, 0), new(-3.1f, 1, 0), new(-3.2f, 1.8f, 0), new(-2.75f, 2.3f, 0)],
            mesh.GetStepCount(6, min: 2));
        mesh.SetPaint(fur).AddTube(14, static t => .24f - .04f * t, tail);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-2.72f, 2.34f, 0), .25f, detail: 5);
    }, new PaintRegion(Sdf.HalfSpace(Vector3.UnitY, .28f), Palette.Milk.WithGloss(1)),
        new PaintRegion(Sdf.SmoothUnion(0, Sdf.Box(9, 9, .13f, .02f).At(0, 0, .75f), Sdf.Box(9, 9, .13f, .02f).At(0, 0, -1.65f),
            Sdf.Box(9, 9, .13f, .02f).At(0, 0, -2.15f)), new Colour(0xC85A12).WithGloss(1)));

    static readonly Colour Gold = Palette.Honey.Mix(Palette.Carrot, .25f);

    static readonly (float X, float Y, float Z, float Radius)[] foam =
    [
        (2.2f, 1.2f, 0, .36f), (2.15f, 1.16f, -.6f, .32f), (2.1f, 1.18f, .62f, .34f), (1.75f, 1.18f, .8f, .25f), (1.7f, 1.16f, -.82f, .27f),
        (1.85f, 1.42f, .35f, .24f), (1.9f, 1.4f, -.3f, .26f), (.72f, 1.16f, -.75f, .24f), (.75f, 1.15f, .75f, .26f),
            (2.42f, .95f, .3f, .24f),
    ];

    /// <summary>Builds the model of a car body with a cockpit for the driver.</summary>
    /// <param name="trim">Adds the details.</param>
    /// <param name="coats">Regions in other colours.</param>
    static Model BuildShell(Shape shape, Colour colour, Colour inside, Trim trim, params PaintRegion[] coats)
    {
        var shell = ShapeMesher.Build(shape.Intersect(.06f, Sdf.HalfSpace(-Vector3.UnitY, .03f)).Subtract(.16f, cockpit),
            colour.WithGloss(1),
            [.. coats, new(cockpit.Inflated(.15f), inside.WithGloss(.6f))]);
        return Model.Create(mesh =>
        {
            mesh.AddModel(shell);
            using (mesh.PushTransform(Vector3.Zero, yaw: -90)) trim(mesh);
        });
    }

    /// <summary>Adds a flat shape with the given corners, in any direction of rotation.</summary>
    static void AddFin(MeshBuilder mesh, params ReadOnlySpan<Vector2> corners)
    {
        Span<Vector2> anticlockwise = stackalloc Vector2[corners.Length];
        corners.CopyTo(anticlockwise);
        float area = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            var next = corners[(i + 1) % corners.Length];
            area += corner.X * next.Y - next.X * corner.Y;
        }
        if (area < 0) anticlockwise.Reverse();
        mesh.AddExtruded(mesh.RoundedOutline(.1f, anticlockwise), .26f, .1f);
    }

    static void AddWing(MeshBuilder mesh, float x, float y, Colour colour)
    {
        mesh.SetPaint(colour).AddBox(x, y + .55f, 0, new(.75f, .15f, 2.7f), .07f);
        mesh.ForBothSides(1.32f, z => mesh.SetPaint(Palette.Honey).AddBox(x, y + .5f, z, new(.95f, .6f, .14f), .06f));
        mesh.ForBothSides(.42f, z => mesh.SetPaint(Steel).AddBox(x + .05f, y + .2f, z, new(.3f, .75f, .12f), .05f, steps: 1));
    }

    // Adds a row of teeth on each side of the lower jaw, pointing up.
    static void AddTeeth(MeshBuilder mesh, float x, float y, float sideOffset, int count)
    {
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(sideOffset, z =>
        {
            for (int i = 0; i < count; i++)
            {
                float back = i * .26f;
                float width = 1 - .1f * MathF.Max(1 - i, 0);
                mesh.AddRevolved(new(x + .35f - back, y, z * width), 8, .02f, new(0, 0), new(.1f, 0), new(0, .24f));
            }
        });
    }

    static void AddWindscreen(this MeshBuilder mesh, float x, float y, Colour frame)
    {
        using (mesh.PushTransform(new Vector3(x, y, 0), yaw: 90))
        using (mesh.PushTransform(Vector3.Zero, pitch: -28))
        {
            var rim = mesh.RoundedOutline(.24f, new(-.62f, -.1f), new(.62f, -.1f), new(.5f, .48f), new(-.5f, .48f));
            var pane = mesh.RoundedOutline(.18f, new(-.48f, .03f), new(.48f, .03f), new(.37f, .35f), new(-.37f, .35f));
            mesh.SetPaint(frame).AddExtruded(rim, .14f, .05f, pane);
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(.4f)).AddExtruded(pane, .04f, 0);
        }
    }

    /// <summary>Adds a pair of round eyes that look forward and slightly outward.</summary>
    static void Eyes(this MeshBuilder mesh, float x, float y, float sideOffset, float radius, Colour white) =>
        mesh.ForBothSides(sideOffset, z =>
    {
        Vector3 position = new(x, y, z);
        mesh.SetPaint(white).AddSphere(position, radius);
        using (mesh.PushTransform(position, yaw: z > 0 ? 68 : 112))
        {
            mesh.SetPaint(Dark).AddSphere(new(0, radius * .12f, radius * .62f),
                new Vector3(radius * .55f, radius * .62f, radius * .45f), detail: 5);
            mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(radius * .16f, radius * .36f, radius * .98f), radius * .17f, detail: 3);
        }
    });
}
