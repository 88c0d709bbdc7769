namespace Mobbi.Cars;

/// <summary>Models of the stations, in toy units unless stated otherwise.</summary>
static class DriveModels
{
    public const float CounterHeight = 1.2f;

    static readonly Colour steel = new(0xC6CCDC);
    static readonly Colour rubber = new(0x3A4166);
    static readonly Colour mint = new(0x5FD0A8);
    static readonly Colour cream = new(0xFFF3DA);

    /// <summary>Cart with striped sides and two wheels. Its front edge is at z -0.9.</summary>
    public static readonly Toy HotDogCart = CreateProp("Hot dog cart", static mesh =>
    {
        for (int i = 0; i < 8; i++)
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : cream).AddStandingBox((i - 3.5f) * .48f, .45f, 0,
                new(.5f, CounterHeight - .55f, 1.6f), .04f, steps: 1);
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, CounterHeight - .14f, 0, new(4.2f, .16f, 1.9f), .07f);
        mesh.SetPaint(steel).AddStandingBox(.9f, CounterHeight, .15f, new(1.7f, .14f, 1.1f), .05f);
        foreach (float x in stackalloc[] { -1.3f, 1.3f })
            using (mesh.PushTransform(new Vector3(x, .55f, -.9f), pitch: -90))
            {
                mesh.SetPaint(rubber).AddFlatDisc(.55f, .18f);
                mesh.SetPaint(Palette.Honey).AddFlatDisc(.3f, .24f);
            }
        AddBottle(mesh, new(-1.7f, CounterHeight, .2f), Palette.Poppy);
        AddBottle(mesh, new(-1.25f, CounterHeight, .35f), Palette.Honey);
    }, CollisionShape.Box(new(4.2f, CounterHeight, 1.9f), new(0, CounterHeight / 2, 0)));

    public static readonly Toy Parasol = CreateProp("Parasol", static mesh =>
    {
        mesh.SetPaint(cream).AddTube(.07f, 8, default, new(0, 1.25f, 0));
        mesh.AddRevolvedPanels(40, mesh.CreateSmoothProfile(new(0, .3f), new(2.35f, .1f), new(2.4f, .22f), new(1.4f, .85f), new(0, 1.1f)),
            Palette.Poppy, cream, Palette.Honey, cream, Palette.Poppy, cream, Palette.Honey, cream);
    });

    /// <summary>Charging post with a lightning bolt on its front and a solar panel as its roof.</summary>
    public static readonly Toy ChargingPost = CreateProp("Charging post", static mesh =>
    {
        mesh.SetPaint(cream).AddStandingBox(new(2.2f, .2f, 1.8f), .08f);
        mesh.SetPaint(mint).AddStandingBox(0, .15f, 0, new(1.5f, 3.6f, 1), .42f, steps: 3);
        mesh.SetPaint(cream).AddStandingBox(0, .15f, 0, new(1.56f, .7f, 1.06f), .3f);
        using (mesh.PushTransform(0, 2.75f, -.5f))
        {
            mesh.SetPaint(cream).AddUprightDisc(.56f, .14f, edge: .05f);
            mesh.SetPaint(Palette.Honey.WithGlow(.9f, coloured: true));
            using (mesh.PushTransform(0, 0, -.1f)) mesh.AddExtruded(Bolt(mesh, .8f), .1f, .03f);
        }
        for (int i = 0; i < 3; i++)
            mesh.SetPaint(new[] { Palette.Poppy, Palette.Honey, Palette.Lime }[i].Unlit())
                .AddSphere(new(-.36f + .36f * i, 1.75f, -.5f), new Vector3(.11f, .11f, .06f));
        mesh.SetPaint(steel).AddTube(.13f, 8, new(0, 3.6f, 0), new(0, 4.5f, .1f));
        using (mesh.PushTransform(new Vector3(0, 4.6f, .1f), pitch: -32))
        {
            mesh.SetPaint(cream).AddBox(new(3.5f, .14f, 2.1f), .06f);
            for (int x = -1; x <= 1; x++)
                foreach (float z in stackalloc[] { -.48f, .48f })
                    mesh.SetPaint(Palette.Ocean.WithGloss(.9f)).AddBox(x * 1.1f, .07f, z, new(1.02f, .06f, .88f), .03f, steps: 1);
        }
        mesh.SetPaint(rubber).AddStandingBox(.8f, 1.3f, 0, new(.24f, .5f, .5f), .08f);
    });

    /// <summary>Nozzle that points along the z axis. Its handle is at the origin.</summary>
    public static readonly Toy Nozzle = CreateProp("Nozzle", static mesh =>
    {
        mesh.SetPaint(mint).AddTube(.15f, 10, new(0, -.1f, -.3f), new(0, 0, .15f));
        mesh.SetPaint(rubber).AddTube(.2f, 12, new(0, 0, .1f), new(0, 0, .5f));
        mesh.SetPaint(steel).ForBothSides(.08f, x => mesh.AddTube(.045f, 6, new(x, 0, .5f), new(x, 0, .72f)));
    });

    /// <summary>Board for tools between two posts, with a sign above it. The front of the board is at z -0.2.</summary>
    public static readonly Toy ToolWall = CreateProp("Tool wall", static mesh =>
    {
        mesh.SetPaint(Palette.Milk).ForBothSides(1.9f, x => mesh.AddTube(.11f, 8, new(x, 0, 0), new(x, 4.1f, 0)));
        mesh.SetPaint(Palette.Lagoon).AddBox(0, 2.1f, 0, new(3.9f, 2.3f, .16f), .08f);
        mesh.SetPaint(Palette.Honey).AddBox(0, 4.1f, -.02f, new(4.4f, 1.1f, .2f), .1f);
    });

    public static readonly Toy Tyres = CreateProp("Tyres", static mesh =>
    {
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(.12f * (i % 2), .3f + .56f * i, .08f * (i % 2)))
            {
                mesh.SetPaint(rubber).AddFlatRing(.62f, .29f);
                mesh.SetPaint(new[] { Palette.Honey, Palette.Poppy, Palette.Sky }[i]).AddFlatDisc(.4f, .1f);
            }
    });

    /// <summary>Upright tyre without air, for the driver's thought bubble.</summary>
    public static readonly Toy FlatTyre = CreateProp("Flat tyre", static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
        {
            mesh.SetPaint(rubber).AddFlatRing(.75f, .34f);
            mesh.SetPaint(Palette.Honey).AddFlatDisc(.5f, .12f);
        }
        mesh.SetPaint(rubber).AddStandingBox(0, -1.15f, 0, new(1.9f, .4f, .6f), .18f);
    });

    /// <summary>Striped pole with its lower end at the origin.</summary>
    public static readonly Toy Pole = CreateProp("Pole", static mesh =>
    {
        for (int i = 0; i < 8; i++)
            mesh.SetPaint(i % 2 == 0 ? Palette.Milk : Palette.Poppy).AddTube(.075f, 8, new(0, i * .46f, 0), new(0, (i + 1) * .46f, 0));
    });

    /// <summary>Round board of the stop sign: a red face with a hand in front, and a green face with an arrow at the back.</summary>
    public static readonly Toy Lollipop = CreateProp("Lollipop", static mesh =>
    {
        using (mesh.PushTransform(0, 0, -.05f)) Face(mesh, Palette.Poppy, () => Hand(mesh));
        using (mesh.PushTransform(new Vector3(0, 0, .05f), yaw: 180))
            Face(mesh, Palette.Leaf, () => mesh.AddExtruded(Arrow(mesh), .08f, .03f));
    });

    /// <summary>Yellow warning sign with the print of a paw.</summary>
    public static readonly Toy PawSign = CreateProp("Paw sign", static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddTube(.09f, 8, default, new(0, 3, 0));
        using (mesh.PushTransform(new Vector3(0, 3.3f, -.1f), roll: 45))
        {
            mesh.SetPaint(Palette.Milk).AddBox(new(1.75f, 1.75f, .12f), .06f);
            mesh.SetPaint(Palette.Honey).AddBox(0, 0, -.06f, new(1.5f, 1.5f, .1f), .05f);
        }
        mesh.SetPaint(Palette.Night);
        using (mesh.PushTransform(0, 3.3f, -.22f)) AddPaw(mesh, .5f);
    });

    /// <summary>Model of the stripes of the crossing, in world units.</summary>
    public static readonly Model Stripes = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = Palette.Milk.WithGloss(.15f);
        for (int i = -2; i <= 2; i++)
            using (mesh.PushTransform(0, 0, i * .62f)) mesh.AddBox(new(1.5f, .02f, .34f), .01f, steps: 1);
    });

    static Toy CreateProp(string name, Action<MeshBuilder> draw, params CollisionShape[] solids) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = solids.Length > 0 ? solids : null };

    static void AddBottle(MeshBuilder mesh, Vector3 position, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(position, 14, .05f, new(0, 0), new(.18f, 0), new(.18f, .45f), new(.05f, .58f), new(.04f, .8f), new(0, .82f));
        mesh.SetPaint(cream).AddRevolved(position, 14, .01f, new(.17f, .12f), new(.195f, .12f), new(.195f, .34f), new(.17f, .34f));
    }

    static void Face(MeshBuilder mesh, Colour colour, Action sign)
    {
        mesh.SetPaint(Palette.Milk).AddUprightDisc(.95f, .08f, edge: .03f);
        using (mesh.PushTransform(0, 0, -.05f)) mesh.SetPaint(colour).AddUprightDisc(.82f, .06f, edge: .02f);
        using (mesh.PushTransform(0, 0, -.1f))
        {
            mesh.SetPaint(Palette.Milk);
            sign();
        }
    }

    static void Hand(MeshBuilder mesh)
    {
        mesh.AddExtruded(mesh.RoundedOutline(.12f, new(-.3f, -.5f), new(.26f, -.5f), new(.32f, .05f), new(-.32f, .05f)), .08f, .03f);
        for (int i = 0; i < 4; i++)
            mesh.AddTube(.075f, 8, new(-.245f + .165f * i, 0, 0), new(-.26f + .175f * i, .36f + (i is 1 or 2 ? .12f : 0), 0));
        mesh.AddTube(.08f, 8, new(.26f, -.25f, 0), new(.52f, .02f, 0));
    }

    static void AddPaw(MeshBuilder mesh, float size)
    {
        mesh.AddSphere(new Vector3(0, -.3f, 0) * size, new Vector3(.55f, .45f, .12f) * size);
        for (int i = 0; i < 4; i++)
        {
            float x = (i - 1.5f) * .42f;
            mesh.AddSphere(new Vector3(x, .42f - .35f * x * x, 0) * size, new Vector3(.19f, .26f, .12f) * size);
        }
    }

    static Outline Arrow(MeshBuilder mesh) =>
        mesh.RoundedOutline(.06f, new(-.16f, -.5f), new(.16f, -.5f), new(.16f, .02f), new(.45f, .02f), new(0, .55f), new(-.45f, .02f),
            new(-.16f, .02f));

    static Outline Bolt(MeshBuilder mesh, float height)
    {
        Vector2[] corners = [new(-.12f, -.5f), new(.3f, .1f), new(.06f, .1f), new(.16f, .5f), new(-.3f, -.06f), new(-.05f, -.06f)];
        return mesh.RoundedOutline(.04f, [.. corners.Select(corner => corner * height)]);
    }
}
