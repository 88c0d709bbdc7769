namespace Mobbi.AtTheVet;

/// <summary>Models of the yard: the dog with the slide, the clock tower, the practice, the tree, the rides and the box of treats.</summary>
static class YardToys
{
    /// <summary>Position of the step to the slide, relative to the dog.</summary>
    public static readonly Vector3 Step = new(-2.7f, 1.1f, -.5f);

    /// <summary>Position where figures wait before they slide down, relative to the dog.</summary>
    public static readonly Vector3 Top = new(0, 1.85f, -.3f);

    /// <summary>Control points of the chute, which is a Bézier curve, relative to the dog.</summary>
    public static readonly Vector3[] Chute = [new(0, 1.9f, -.9f), new(0, 1.75f, -1.9f), new(0, .3f, -1.7f), new(0, .3f, -2.9f)];

    /// <summary>Perches on the balcony of the clock tower, relative to its foot.</summary>
    public static readonly Vector3[] Ledges = [new(-.75f, 4.35f, -1.2f), new(.75f, 4.35f, -1.2f)];
    /// <summary>Perch on the tip of the clock tower, relative to its foot.</summary>
    public static readonly Vector3 TowerTip = new(0, 9.55f, 0);

    /// <summary>
    /// Perches on the tree, relative to its foot, in this order: for pets on two legs, for pets on four legs, and for birds.
    /// </summary>
    public static readonly Vector3[] Boughs = [new(-1, 4.6f, -.95f), new(1, 4.35f, -.95f), new(0, 5.35f, -.2f)];

    static readonly Colour coat = new(0xF0B060);
    static readonly Colour dark = new(0xB8743C);
    static readonly Colour mouth = new(0xA03048);
    static readonly Colour tongue = new(0xFF8CA0);
    static readonly Colour brick = new(0xE8A896);
    static readonly Colour sky = new(0x9CD2F0);

    public static Toy Dog { get; } = SvgPictures.CreateToy("Dog slide", DrawDog);
    public static Toy Tower { get; } = SvgPictures.CreateToy("Clock tower", DrawTower);
    public static Toy Practice { get; } = SvgPictures.CreateToy("Practice", DrawPractice);

    public static Toy Tree { get; } = SvgPictures.CreateToy("Tree in a tub", DrawTree);
    public static Toy TreatsBox { get; } = SvgPictures.CreateToy("Box of treats", DrawTreats);

    /// <summary>Configures the leaves that fall when the tree is shaken.</summary>
    public static void Falling(ParticleSystem system)
    {
        ParticleEffect.Confetti.Configure(system);
        system.Bursts.Clear();
        system.PlaysOnStart = false;
        system.Loops = true;
        system.Rate = 16;
        system.Shape = EmissionShape.Cone(70, radius: 1);
        system.Speed = (.4f, 1.4f);
        system.StartColours = [Palette.Leaf, Palette.Lime];
    }

    /// <summary>Returns the model of a ride on a spring, either a fish or a duck.</summary>
    public static Toy GetRide(bool isFish) => isFish ? fish : duck;

    static readonly Toy duck = SvgPictures.CreateToy("Duck to ride", static mesh => DrawRider(mesh, Palette.Honey, AddDuckHead));
    static readonly Toy fish = SvgPictures.CreateToy("Fish to ride", static mesh => DrawRider(mesh, Palette.Lagoon, AddFishHead));

    static void DrawDog(MeshBuilder mesh)
    {
        mesh.SetPaint(coat).AddSphere(new(0, 4.5f, 1.5f), new Vector3(2.9f, 2.45f, 1.9f), detail: 16);
        mesh.SetPaint(mouth).AddSphere(new(0, 3.1f, .35f), new Vector3(1.75f, 1.75f, .5f), detail: 12);
        // The lips hang down at both sides of the mouth, and the chin lies on the ground.
        foreach (float side in (float[])[-1, 1])
        {
            mesh.SetPaint(coat.Mix(Palette.Milk, .55f))
                .AddSphere(new(side * 1.05f, 4.85f, -.15f), new Vector3(1.25f, .8f, .8f), detail: 12);
            mesh.SetPaint(coat).AddSphere(new(side * 2.05f, 3.1f, .6f), new Vector3(.75f, 1.7f, .9f), detail: 11);
            mesh.SetPaint(dark).AddSphere(new(side * 2.95f, 4.3f, 1.3f), new Vector3(.62f, 1.9f, 1), detail: 12);
            mesh.SetPaint(Palette.Milk).AddSphere(new(side * 1.1f, 6, -.05f), new Vector3(.55f, .62f, .3f), detail: 9);
            mesh.SetPaint(Palette.Night).AddSphere(new(side * 1.02f, 5.95f, -.28f), new Vector3(.32f, .4f, .16f), detail: 8);
            mesh.SetPaint(Palette.Milk).AddSphere(new(side * 1.02f + .12f, 6.1f, -.42f), .11f, detail: 4);
            mesh.SetPaint(coat).AddSphere(new(side * 3, .5f, -1), new Vector3(.85f, .55f, 1.15f), detail: 9);
            for (int toe = -1; toe <= 1; toe++)
                mesh.SetPaint(coat.Mix(Palette.Milk, .55f)).AddSphere(new(side * 3 + toe * .45f, .42f, -1.95f + .08f * toe * toe),
                    new Vector3(.25f, .3f, .25f), detail: 6);
        }
        mesh.SetPaint(dark).AddSphere(new(0, 6.75f, .9f), new Vector3(1.2f, .5f, 1.1f), detail: 9);
        mesh.SetPaint(Palette.Night).AddSphere(new(0, 5.42f, -.75f), new Vector3(.72f, .48f, .42f), detail: 10);
        mesh.SetPaint(Palette.Milk).AddSphere(new(.2f, 5.6f, -1.08f), new Vector3(.18f, .1f, .08f), detail: 4);
        mesh.SetPaint(coat.Mix(Palette.Milk, .55f)).AddSphere(new(0, .95f, .2f), new Vector3(2.3f, .95f, 1.15f), detail: 12);
        // Step to the slide.
        mesh.SetPaint(Palette.Leaf).AddRevolved(Step with { Y = 0 }, 24, .12f, new(0, 0), new(.75f, 0), new(.75f, Step.Y), new(0, Step.Y));
        AddTongue(mesh);
    }

    static void AddTongue(MeshBuilder mesh)
    {
        const int Rails = 5;
        var path = Enumerable.Range(0, 15)
            .Select(static i => Paths.WayPath.Bezier.GetPoint(Chute[0], Chute[1], Chute[2], Chute[3], i / 14f)).ToArray();
        path = [new(0, 1.85f, .2f), .. path];
        for (int i = -Rails; i <= Rails; i++)
        {
            bool isRim = Math.Abs(i) == Rails;
            Vector3 offset = new(.19f * i, isRim ? .04f : -.2f, 0);
            mesh.SetPaint(i == 0 ? tongue.Mix(mouth, .25f) : tongue).AddTube(isRim ? .2f : .17f, 8,
                [.. path.Select(point => point + offset)]);
        }
    }

    static void DrawTree(MeshBuilder mesh)
    {
        mesh.SetPaint(sky).AddRevolved(default, 24, .1f, new(0, 0), new(.85f, 0), new(1.05f, 1.1f), new(0, 1.1f));
        mesh.SetPaint(new Colour(0x9A6A46)).AddTube(.2f, 8, new(0, 1, 0), new(.08f, 2.2f, 0), new(0, 3.4f, 0));
        mesh.SetPaint(new Colour(0x74C04E)).AddSphere(new(0, 3.9f, 0), new Vector3(1.5f, 1.35f, 1.2f), detail: 13);
        foreach (var (x, y, z, size) in ((float, float, float, float)[])
            [(-.95f, 3.9f, -.35f, .75f), (.95f, 3.7f, -.35f, .75f), (.1f, 4.75f, -.1f, .75f), (0, 3.4f, -.75f, .7f)])
            mesh.SetPaint(new Colour(0x86CE5C)).AddSphere(new(x, y, z), size, detail: 10);
        foreach (var (x, y) in ((float, float)[])[(-.6f, 4.35f), (.65f, 4.1f), (-.1f, 3.5f), (-1.2f, 3.6f), (1.15f, 3.4f)])
            mesh.SetPaint(Palette.Poppy).AddSphere(new(x, y, -1.15f), .17f, detail: 6);
    }

    static void DrawTreats(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddStandingBox(0, 0, 0, new(2.2f, 1.5f, 1.7f), .16f);
        mesh.SetPaint(Palette.Milk).AddBox(0, .78f, -.86f, new(1.5f, .9f, .08f), .2f);
        mesh.SetPaint(Palette.Honey).AddTube(.13f, 8, new(-.32f, .78f, -.95f), new(.32f, .78f, -.95f));
        foreach (float side in (float[])[-1, 1])
            foreach (float up in (float[])[-1, 1]) mesh.AddSphere(new(side * .4f, .78f + up * .12f, -.95f), .17f, detail: 6);
        // Treats that stick out of the box.
        foreach (var (x, z, angle) in ((float, float, float)[])
            [(-.6f, .2f, 20), (0, -.2f, -40), (.6f, .1f, 65), (.2f, .45f, 10), (-.4f, -.45f, 80)])
            using (mesh.PushTransform(new Vector3(x, 1.55f, z), yaw: angle, roll: 12))
            {
                mesh.SetPaint(new Colour(0xE8B070)).AddTube(.12f, 6, new(-.3f, 0, 0), new(.3f, 0, 0));
                foreach (float side in (float[])[-1, 1]) mesh.AddSphere(new(side * .36f, .03f, 0), .18f, detail: 5);
            }
    }

    static void DrawTower(MeshBuilder mesh)
    {
        var trim = new Colour(0xFFF2DC);
        mesh.SetPaint(trim).AddStandingBox(0, 0, -.2f, new(5, .55f, 3.4f), .12f);
        mesh.AddStandingBox(0, .55f, -.2f, new(4.6f, .6f, 2.6f), .12f);
        mesh.SetPaint(brick).AddStandingBox(0, 1.1f, 0, new(2.5f, 6.2f, 2.2f), .14f);
        for (int row = 0; row < 9; row++)
            for (int i = -1; i <= 1; i++)
                if ((row + i) % 2 == 0 && row is not (4 or 5))
                    mesh.SetPaint(brick.Mix(Palette.Milk, .2f)).AddBox(i * .72f, 1.7f + row * .36f, -1.09f, new(.56f, .2f, .06f), .03f);
        mesh.SetPaint(trim).AddStandingBox(0, 4.05f, -.55f, new(3.5f, .3f, 2.6f), .08f);
        for (int i = -3; i <= 3; i++) mesh.SetPaint(sky).AddStandingBox(i * .54f, 4.35f, -1.75f, new(.14f, .5f, .1f), .04f);
        mesh.SetPaint(trim).AddBox(0, 4.9f, -1.75f, new(3.5f, .14f, .16f), .05f);
        mesh.AddStandingBox(0, 7.2f, 0, new(3, .35f, 2.7f), .1f);
        using (mesh.PushTransform(new Vector3(0, 6.05f, -1.1f), scale: 1.12f)) mesh.AddClock(sky);
        mesh.SetPaint(sky).AddRevolved(new(0, 7.5f, 0), 4, .1f, new(0, 0), new(2, 0), new(0, 2));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 9.45f, 0), .2f, detail: 6);
    }

    static void DrawPractice(MeshBuilder mesh)
    {
        var trim = new Colour(0xFFF2DC);
        // The doorway is open, so the wall consists of blocks around it.
        mesh.SetPaint(brick).AddStandingBox(-2.6f, 0, .4f, new(2.6f, 7.6f, .8f), .1f);
        mesh.AddStandingBox(3.9f, 0, .4f, new(5.2f, 7.6f, .8f), .1f);
        mesh.AddStandingBox(0, 4.3f, .4f, new(2.8f, 3.3f, .8f), .1f);
        mesh.SetPaint(new Colour(0x5E3A44)).AddStandingBox(0, 0, 1.2f, new(3.2f, 4.6f, .2f), .05f);
        mesh.SetPaint(trim).AddStandingBox(-1.35f, 0, -.05f, new(.28f, 4.4f, .3f), .08f);
        mesh.AddStandingBox(1.35f, 0, -.05f, new(.28f, 4.4f, .3f), .08f);
        mesh.AddStandingBox(0, 4.3f, -.05f, new(3, .3f, .34f), .08f);
        mesh.AddStandingBox(1.3f, 7.5f, .3f, new(10.8f, .4f, 1.3f), .1f);
        // Lit room behind the window.
        mesh.SetPaint(new Colour(0xFFE9A8)).AddBox(-2.9f, 5.9f, -.03f, new(2.4f, 1.9f, .06f), .04f);
        // Awning, and a sign with a paw print.
        for (int i = 0; i < 7; i++)
            using (mesh.PushTransform(new Vector3(-1.5f + .5f * i, 5.15f, -.5f), pitch: 24))
                mesh.SetPaint(i % 2 == 0 ? sky : Palette.Milk).AddBox(0, 0, 0, new(.5f, .14f, 1.5f), .05f);
        mesh.SetPaint(trim).AddExtruded(Outline.Circle(new(0, 6.45f), .85f, 28), .3f, .08f);
        mesh.SetPaint(sky).AddSphere(new(0, 6.25f, -.2f), new Vector3(.36f, .3f, .12f), detail: 7);
        for (int i = 0; i < 4; i++)
            mesh.AddSphere(new(-.42f + .28f * i, i is 1 or 2 ? 6.82f : 6.62f, -.2f), new Vector3(.13f, .18f, .1f), detail: 6);
    }

    static void DrawRider(MeshBuilder mesh, Colour colour, Action<MeshBuilder, Colour> head)
    {
        mesh.SetPaint(new Colour(0x9AA6B8)).AddRevolved(default, 20, .05f, new(0, -.9f), new(.75f, -.9f), new(.75f, -.78f), new(0, -.78f));
        mesh.AddTube(.07f, 6, [.. Enumerable.Range(0, 33)
            .Select(static i => new Vector3(.32f * MathF.Cos(i * .785f), -.78f + i * .022f, .32f * MathF.Sin(i * .785f)))]);
        mesh.SetPaint(colour).AddSphere(new(0, .45f, 0), new Vector3(1.05f, .62f, .6f), detail: 12);
        mesh.SetPaint(colour.Mix(Palette.Night, .2f)).AddSphere(new(-.1f, .98f, 0), new Vector3(.55f, .14f, .42f), detail: 8);
        mesh.SetPaint(Palette.Milk).AddTube(.08f, 6, new(.5f, 1.25f, -.55f), new(.5f, 1.25f, .55f));
        head(mesh, colour);
    }

    static void AddDuckHead(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(.95f, 1.25f, 0), .52f, detail: 10);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(1.5f, 1.15f, 0), new Vector3(.32f, .12f, .26f), detail: 7);
        foreach (float side in (float[])[-1, 1])
        {
            mesh.SetPaint(Palette.Night).AddSphere(new(1.2f, 1.4f, side * .36f), .1f, detail: 5);
            mesh.SetPaint(colour.Mix(Palette.Carrot, .35f)).AddSphere(new(-.1f, .5f, side * .56f), new Vector3(.5f, .3f, .12f), detail: 7);
        }
        mesh.SetPaint(colour).AddSphere(new(-1.05f, .75f, 0), new Vector3(.32f, .3f, .3f), detail: 7);
    }

    static void AddFishHead(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(.7f, .7f, 0), new Vector3(.7f, .62f, .56f), detail: 10);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(1.36f, .55f, 0), new Vector3(.14f, .2f, .22f), detail: 6);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(-1.25f, .85f, 0), new Vector3(.3f, .55f, .12f), detail: 8);
        mesh.AddSphere(new(.1f, 1.1f, 0), new Vector3(.5f, .3f, .08f), detail: 7);
        foreach (float side in (float[])[-1, 1])
        {
            mesh.SetPaint(Palette.Milk).AddSphere(new(.95f, .95f, side * .42f), .19f, detail: 6);
            mesh.SetPaint(Palette.Night).AddSphere(new(1.02f, .96f, side * .56f), .1f, detail: 5);
        }
    }
}
