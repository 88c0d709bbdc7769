namespace Mobbi.FeelingGood;

/// <summary>Models of all torsos that the giant figure can have.</summary>
static class TorsoModels
{
    public const float Height = 1.12f;

    static readonly Colour berry = new(0xE2364A);
    static readonly Colour teddy = new(0xB77B47);
    static readonly Colour fur = new(0xEFC995);

    public static readonly Model[] All =
    [
        StackedPart.Create(Height, DrawStripedJumper),
        StackedPart.Create(Height, DrawRobot),
        StackedPart.Create(Height, DrawStrawberry),
        StackedPart.Create(Height, DrawPenguin),
        StackedPart.Create(Height, DrawBalletDancer),
        StackedPart.Create(Height, DrawBee),
        StackedPart.Create(Height, DrawTeddyBear),
        StackedPart.Create(Height, DrawAstronaut),
    ];

    static void DrawStripedJumper(MeshBuilder mesh)
    {
        AddChest(mesh, Palette.Poppy);
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .2f, .52f, .84f }) mesh.AddStandingBox(0, y, 0, new(1.44f, .14f, .86f), edgeRadius: .06f);
        AddArms(mesh, Palette.Poppy, Palette.Milk, new(1.02f, .5f, .05f), new(1.16f, .1f, .2f));
    }

    static void DrawRobot(MeshBuilder mesh)
    {
        mesh.SetPaint(StackedPart.RobotBlue.Mix(Palette.Milk, .2f).WithGloss(.5f))
            .AddStandingBox(new(1.5f, 1.08f, .9f), edgeRadius: .07f);
        AddHeartbeatScreen(mesh);
        AddRobotButtons(mesh);
        AddArms(mesh, StackedPart.Steel, Palette.Honey, new(1.12f, .78f, .05f), new(1.2f, 1.2f, .15f));
    }

    static void AddHeartbeatScreen(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddStandingBox(0, .46f, .3f, new(.94f, .46f, .36f), edgeRadius: .05f);
        Vector2[] heartbeat = [new(-.38f, .68f), new(-.16f, .68f), new(-.06f, .84f), new(.06f, .56f), new(.14f, .68f), new(.38f, .68f)];
        mesh.SetPaint(Palette.Lime)
            .AddTube(radius: .045f, segments: 7, Array.ConvertAll(heartbeat, static point => new Vector3(point, .5f)));
    }

    static void AddRobotButtons(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lime];
        for (int i = 0; i < colours.Length; i++)
            mesh.SetPaint(colours[i].WithGloss(.6f)).AddSphere(new(.32f * (i - 1), .24f, .45f), radius: .11f, detail: 6);
    }

    static void DrawStrawberry(MeshBuilder mesh)
    {
        mesh.SetPaint(berry.WithGloss(.5f)).AddRevolved(segments: 30, edgeRadius: .12f, new(0, 0), new(.42f, 0), new(.76f, .5f),
            new(.74f, .86f), new(.4f, 1.06f), new(0, 1.06f));
        AddStrawberrySeeds(mesh);
        AddStrawberryLeaves(mesh);
        AddArms(mesh, Palette.Leaf, Palette.Leaf, new(1.02f, .8f, .1f), new(1.3f, .62f, .2f));
    }

    static void AddStrawberrySeeds(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        Vector3[] seeds =
        [
            new(-.36f, .74f, .66f), new(.02f, .74f, .76f), new(.4f, .74f, .64f),
            new(-.2f, .46f, .69f), new(.22f, .46f, .69f),
            new(0, .2f, .56f),
        ];
        foreach (var seed in seeds) mesh.AddSphere(seed, new Vector3(.045f, .07f, .035f), detail: 4);
    }

    static void AddStrawberryLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.WithGloss(.2f));
        foreach (var direction in Angle.Directions(7))
        {
            Vector3 stem = new(direction.X * .2f, 1.08f, direction.Y * .2f);
            Vector3 middle = new(direction.X * .6f, 1.02f, direction.Y * .6f);
            Vector3 tip = new(direction.X * .82f, .84f, direction.Y * .82f);
            mesh.AddTube(7, static t => .13f * (1 - .75f * t), stem, middle, tip);
        }
    }

    static void DrawPenguin(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.3f)).AddSphere(new(0, .54f, 0), new Vector3(.76f, .58f, .52f), detail: 10);
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .44f, .07f), new Vector3(.66f, .49f, .52f), detail: 10);
        AddBowTie(mesh);
        AddFlippers(mesh);
    }

    static void AddBowTie(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f));
        mesh.ForBothSides(.19f, x => mesh.AddSphere(new(x, .93f, .47f), new Vector3(.19f, .14f, .09f), detail: 6));
        mesh.AddSphere(new(0, .93f, .5f), radius: .09f, detail: 5);
    }

    static void AddFlippers(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.3f));
        mesh.ForBothSides(1, side =>
            mesh.AddTube(9, static t => .2f - .1f * t,
                new(side * .62f, .86f, 0), new(side * .98f, .6f, .02f), new(side * 1.3f, .46f, .05f)));
    }

    static void DrawBalletDancer(MeshBuilder mesh)
    {
        AddChest(mesh, Palette.Blossom);
        AddTutu(mesh);
        AddTutuTrim(mesh);
        AddArms(mesh, Palette.Blossom, Palette.Milk, new(1.08f, .96f, .05f), new(1, 1.4f, .1f));
    }

    static void AddTutu(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Blossom, .35f));
        mesh.AddRevolved(new(0, .06f, 0), segments: 34, edgeRadius: .05f,
            new(0, .3f), new(.6f, .28f), new(1.22f, .04f), new(1.24f, .12f), new(.6f, .42f), new(0, .42f));
    }

    static void AddTutuTrim(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Berry, .25f));
        foreach (var direction in Angle.Directions(16))
            mesh.AddSphere(new(direction.X * 1.2f, .14f, direction.Y * 1.2f), radius: .1f, detail: 5);
    }

    static void DrawBee(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.4f)).AddSphere(new(0, .54f, 0), new Vector3(.78f, .57f, .6f), detail: 10);
        AddBeeStripes(mesh);
        AddBeeWings(mesh);
        AddArms(mesh, Palette.Night, Palette.Night, new(.98f, .42f, .12f), new(.86f, .2f, .42f));
    }

    static void AddBeeStripes(MeshBuilder mesh)
    {
        const float StripeHeight = .16f;
        const float StripeThickness = .025f;
        mesh.SetPaint(Palette.Night);
        foreach (float y in stackalloc[] { .32f, .72f })
        {
            float radius = GetBellyRadius(y) + StripeThickness;
            using (mesh.PushTransform(new Vector3(0, y - StripeHeight / 2, 0)))
            using (mesh.PushScale(.78f * radius, 1, .6f * radius))
                mesh.AddRevolved(segments: 30, edgeRadius: .03f, new(0, 0), new(1, 0), new(1, StripeHeight), new(0, StripeHeight));
        }
    }

    // Returns the radius of the bee's belly at a height, as a fraction of its widest radius.
    static float GetBellyRadius(float y)
    {
        const float BellyY = .54f;
        const float SquaredBellyHalfHeight = .325f;
        return MathF.Sqrt(1 - (y - BellyY) * (y - BellyY) / SquaredBellyHalfHeight);
    }

    static void AddBeeWings(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xDFF4FF).WithGloss(.7f));
        mesh.ForBothSides(1, side =>
        {
            using var _ = mesh.PushTransform(new Vector3(side * .95f, .92f, -.42f), roll: -28 * side);
            mesh.AddSphere(default, new Vector3(.52f, .3f, .06f), detail: 8);
        });
    }

    static void DrawTeddyBear(MeshBuilder mesh)
    {
        mesh.SetPaint(teddy.WithGloss(.1f)).AddSphere(new(0, .54f, 0), new Vector3(.8f, .6f, .6f), detail: 10);
        mesh.SetPaint(fur).AddSphere(new(0, .48f, .2f), new Vector3(.52f, .42f, .46f), detail: 9);
        AddHeart(mesh);
        AddTeddyArms(mesh);
    }

    static void AddHeart(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f));
        using (mesh.PushTransform(new Vector3(0, .5f, .64f), pitch: -6))
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 45)) mesh.AddBox(new(.26f, .26f, .12f), edgeRadius: .05f);
            mesh.ForBothSides(.092f, x => mesh.AddSphere(new(x, .092f, 0), new Vector3(.13f, .13f, .06f), detail: 7));
        }
    }

    static void AddTeddyArms(MeshBuilder mesh)
    {
        mesh.SetPaint(teddy.WithGloss(.1f));
        mesh.ForBothSides(1, side =>
            mesh.AddTube(radius: .22f, segments: 11, new(side * .6f, .84f, 0), new(side, .62f, .1f), new(side * 1.08f, .4f, .24f)));
        mesh.SetPaint(fur);
        mesh.ForBothSides(1.08f, x => mesh.AddSphere(new(x, .34f, .3f), radius: .2f, detail: 7));
    }

    static void DrawAstronaut(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddStandingBox(0, 0, 0, new(1.5f, 1.08f, .88f), edgeRadius: .26f);
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f)).AddStandingBox(0, .1f, 0, new(1.54f, .15f, .92f), edgeRadius: .07f);
        AddControlPanel(mesh);
        AddArms(mesh, Palette.Milk, Palette.Carrot, new(1.1f, .6f, .1f), new(1.34f, .9f, .3f), thickness: .21f);
    }

    static void AddControlPanel(MeshBuilder mesh)
    {
        mesh.SetPaint(StackedPart.Steel.WithGloss(.4f)).AddStandingBox(0, .42f, .3f, new(.78f, .42f, .34f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddSphere(new(-.2f, .63f, .47f), radius: .09f, detail: 5);
        mesh.SetPaint(Palette.Sky.WithGloss(.6f)).AddSphere(new(.04f, .63f, .47f), radius: .09f, detail: 5);
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(new(.26f, .63f, .47f), radius: .07f, detail: 5);
    }

    static void AddChest(MeshBuilder mesh, Colour colour) =>
        mesh.SetPaint(colour.WithGloss(.2f)).AddStandingBox(0, 0, 0, new(1.4f, 1.08f, .82f), edgeRadius: .2f);

    static void AddArms(MeshBuilder mesh, Colour sleeve, Colour hand, Vector3 elbow, Vector3 wrist, float thickness = .17f)
    {
        mesh.SetPaint(sleeve.WithGloss(.2f));
        mesh.ForBothSides(1,
            side => mesh.AddTube(thickness, segments: 11, new(.6f * side, .84f, 0), Mirror(elbow, side), Mirror(wrist, side)));
        mesh.SetPaint(hand.WithGloss(.3f));
        var palm = wrist + .3f * Vector3.Normalize(wrist - elbow) * thickness;
        mesh.ForBothSides(1, side => mesh.AddSphere(Mirror(palm, side), thickness * 1.3f, detail: 8));

        static Vector3 Mirror(Vector3 point, float side) => point with { X = point.X * side };
    }
}
