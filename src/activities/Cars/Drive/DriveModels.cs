namespace Mobbi.Cars;

/// <summary>Models of the roadside stations, in toy units unless stated otherwise.</summary>
static class DriveModels
{
    public const float CounterHeight = 1.2f;

    static readonly Colour steel = new(0xC6CCDC);
    static readonly Colour rubber = new(0x3A4166);
    static readonly Colour mint = new(0x5FD0A8);
    static readonly Colour cream = new(0xFFF3DA);

    /// <summary>Model of a hot-dog cart with striped sides and two wheels. Its front edge is at z -0.9.</summary>
    public static readonly Toy HotDogCart = CreateProp("Hot dog cart", static mesh =>
    {
        DrawStripedBody();
        DrawCounter();
        DrawWheels();
        DrawBottle(mesh, new(-1.7f, CounterHeight, .2f), Palette.Poppy);
        DrawBottle(mesh, new(-1.25f, CounterHeight, .35f), Palette.Honey);

        void DrawStripedBody()
        {
            for (int i = 0; i < 8; i++)
            {
                mesh.Paint = i % 2 == 0 ? Palette.Poppy : cream;
                mesh.AddStandingBox((i - 3.5f) * .48f, .45f, 0, new(.5f, CounterHeight - .55f, 1.6f), edgeRadius: .04f, steps: 1);
            }
        }

        void DrawCounter()
        {
            mesh.Paint = Palette.Honey;
            mesh.AddStandingBox(0, CounterHeight - .14f, 0, new(4.2f, .16f, 1.9f), edgeRadius: .07f);
            // Hotplate.
            mesh.Paint = steel;
            mesh.AddStandingBox(.9f, CounterHeight, .15f, new(1.7f, .14f, 1.1f), edgeRadius: .05f);
        }

        void DrawWheels()
        {
            foreach (float x in stackalloc[] { -1.3f, 1.3f })
                using (mesh.PushTransform(new Vector3(x, .55f, -.9f), pitch: -90))
                {
                    mesh.Paint = rubber;
                    mesh.AddCylinder(radius: .55f, height: .18f);
                    mesh.Paint = Palette.Honey;
                    mesh.AddCylinder(radius: .3f, height: .24f);
                }
        }
    }, CollisionShape.Box(new(4.2f, CounterHeight, 1.9f), new(0, CounterHeight / 2, 0)));

    public static readonly Toy Parasol = CreateProp("Parasol", static mesh =>
    {
        mesh.Paint = cream;
        mesh.AddTube(radius: .07f, segments: 8, default, new(0, 1.25f, 0));
        var profile = mesh.CreateSmoothProfile(new(0, .3f), new(2.35f, .1f), new(2.4f, .22f), new(1.4f, .85f), new(0, 1.1f));
        mesh.AddRevolvedPanels(40, profile, Palette.Poppy, cream, Palette.Honey, cream, Palette.Poppy, cream, Palette.Honey, cream);
    });

    /// <summary>Model of a charging post with a lightning bolt on its front and a solar panel as its roof.</summary>
    public static readonly Toy ChargingPost = CreateProp("Charging post", static mesh =>
    {
        DrawHousing();
        DrawBoltSign();
        DrawLamps();
        DrawSolarPanel();
        DrawSocket();

        void DrawHousing()
        {
            mesh.Paint = cream;
            mesh.AddStandingBox(new(2.2f, .2f, 1.8f), edgeRadius: .08f);
            mesh.Paint = mint;
            mesh.AddStandingBox(0, .15f, 0, new(1.5f, 3.6f, 1), edgeRadius: .42f, steps: 3);
            mesh.Paint = cream;
            mesh.AddStandingBox(0, .15f, 0, new(1.56f, .7f, 1.06f), edgeRadius: .3f);
        }

        void DrawBoltSign()
        {
            using var _ = mesh.PushTransform(0, 2.75f, -.5f);
            mesh.Paint = cream;
            mesh.AddUprightDisc(radius: .56f, thickness: .14f, edgeRadius: .05f);
            mesh.Paint = Palette.Honey.WithGlow(.9f, coloured: true);
            using (mesh.PushTransform(0, 0, -.1f)) mesh.AddExtruded(CreateBolt(mesh, height: .8f), thickness: .1f, edgeRadius: .03f);
        }

        void DrawLamps()
        {
            Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lime];
            for (int i = 0; i < colours.Length; i++)
            {
                mesh.Paint = colours[i].Unlit();
                mesh.AddSphere(new(-.36f + .36f * i, 1.75f, -.5f), new Vector3(.11f, .11f, .06f));
            }
        }

        void DrawSolarPanel()
        {
            mesh.Paint = steel;
            mesh.AddTube(radius: .13f, segments: 8, new(0, 3.6f, 0), new(0, 4.5f, .1f));
            using var _ = mesh.PushTransform(new Vector3(0, 4.6f, .1f), pitch: -32);
            mesh.Paint = cream;
            mesh.AddBox(new(3.5f, .14f, 2.1f), edgeRadius: .06f);
            mesh.Paint = Palette.Ocean.WithGloss(.9f);
            for (int column = -1; column <= 1; column++)
                foreach (float z in stackalloc[] { -.48f, .48f })
                    mesh.AddBox(column * 1.1f, .07f, z, new(1.02f, .06f, .88f), edgeRadius: .03f, steps: 1);
        }

        void DrawSocket()
        {
            mesh.Paint = rubber;
            mesh.AddStandingBox(.8f, 1.3f, 0, new(.24f, .5f, .5f), edgeRadius: .08f);
        }
    });

    /// <summary>Model of a charging plug that points along the z axis. Its handle is at the origin.</summary>
    public static readonly Toy Nozzle = CreateProp("Nozzle", static mesh =>
    {
        mesh.Paint = mint;
        mesh.AddTube(radius: .15f, segments: 10, new(0, -.1f, -.3f), new(0, 0, .15f));
        mesh.Paint = rubber;
        mesh.AddTube(radius: .2f, segments: 12, new(0, 0, .1f), new(0, 0, .5f));
        // Contacts of the plug.
        mesh.Paint = steel;
        mesh.ForBothSides(.08f, x => mesh.AddTube(radius: .045f, segments: 6, new(x, 0, .5f), new(x, 0, .72f)));
    });

    /// <summary>Model of a board for tools between two posts, with a sign above it. The front of the board is at z -0.2.</summary>
    public static readonly Toy ToolWall = CreateProp("Tool wall", static mesh =>
    {
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(1.9f, x => mesh.AddTube(radius: .11f, segments: 8, new(x, 0, 0), new(x, 4.1f, 0)));
        mesh.Paint = Palette.Lagoon;
        mesh.AddBox(0, 2.1f, 0, new(3.9f, 2.3f, .16f), edgeRadius: .08f);
        mesh.Paint = Palette.Honey;
        mesh.AddBox(0, 4.1f, -.02f, new(4.4f, 1.1f, .2f), edgeRadius: .1f);
    });

    public static readonly Toy Tyres = CreateProp("Tyres", static mesh =>
    {
        Colour[] rims = [Palette.Honey, Palette.Poppy, Palette.Sky];
        for (int i = 0; i < rims.Length; i++)
            using (mesh.PushTransform(.12f * (i % 2), .3f + .56f * i, .08f * (i % 2)))
            {
                mesh.Paint = rubber;
                mesh.AddFlatRing(radius: .62f, thickness: .29f);
                mesh.Paint = rims[i];
                mesh.AddCylinder(radius: .4f, height: .1f);
            }
    });

    /// <summary>Model of an upright flat tyre, for the driver's thought bubble.</summary>
    public static readonly Toy FlatTyre = CreateProp("Flat tyre", static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
        {
            mesh.Paint = rubber;
            mesh.AddFlatRing(radius: .75f, thickness: .34f);
            mesh.Paint = Palette.Honey;
            mesh.AddCylinder(radius: .5f, height: .12f);
        }
        mesh.Paint = rubber;
        mesh.AddStandingBox(0, -1.15f, 0, new(1.9f, .4f, .6f), edgeRadius: .18f);
    });

    /// <summary>Model of the stop sign's striped pole. Its lower end is at the origin.</summary>
    public static readonly Toy StopSignPole = CreateProp("Pole", static mesh =>
    {
        const float StripeHeight = .46f;
        for (int i = 0; i < 8; i++)
        {
            mesh.Paint = i % 2 == 0 ? Palette.Milk : Palette.Poppy;
            mesh.AddTube(radius: .075f, segments: 8, new(0, i * StripeHeight, 0), new(0, (i + 1) * StripeHeight, 0));
        }
    });

    /// <summary>
    /// Model of the stop sign's round board: a red face with a hand in front, and a green face with an arrow at the back.
    /// </summary>
    public static readonly Toy StopSignBoard = CreateProp("Lollipop", static mesh =>
    {
        using (mesh.PushTransform(0, 0, -.05f)) DrawSignFace(mesh, Palette.Poppy, DrawHand);
        using (mesh.PushTransform(new Vector3(0, 0, .05f), yaw: 180)) DrawSignFace(mesh, Palette.Leaf, DrawArrow);
    });

    /// <summary>Model of a yellow warning sign with a paw print.</summary>
    public static readonly Toy PawSign = CreateProp("Paw sign", static mesh =>
    {
        const float BoardHeight = 3.3f;
        mesh.Paint = Palette.Milk;
        mesh.AddTube(radius: .09f, segments: 8, default, new(0, 3, 0));
        using (mesh.PushTransform(new Vector3(0, BoardHeight, -.1f), roll: 45))
        {
            mesh.AddBox(new(1.75f, 1.75f, .12f), edgeRadius: .06f);
            mesh.Paint = Palette.Honey;
            mesh.AddBox(0, 0, -.06f, new(1.5f, 1.5f, .1f), edgeRadius: .05f);
        }
        mesh.Paint = Palette.Night;
        using (mesh.PushTransform(0, BoardHeight, -.22f)) DrawPaw(mesh, size: .5f);
    });

    /// <summary>Model of the stripes of the zebra crossing that the dogs use, in world units.</summary>
    public static readonly Model CrossingStripes = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = Palette.Milk.WithGloss(.15f);
        for (int i = -2; i <= 2; i++)
            using (mesh.PushTransform(0, 0, i * .62f)) mesh.AddBox(new(1.5f, .02f, .34f), edgeRadius: .01f, steps: 1);
    });

    static Toy CreateProp(string name, Action<MeshBuilder> draw, params CollisionShape[] solids) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = solids.Length > 0 ? solids : null };

    static void DrawBottle(MeshBuilder mesh, Vector3 position, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(position, segments: 14, edgeRadius: .05f, new(0, 0), new(.18f, 0), new(.18f, .45f), new(.05f, .58f),
            new(.04f, .8f), new(0, .82f));
        // Label.
        mesh.Paint = cream;
        mesh.AddRevolved(position, segments: 14, edgeRadius: .01f, new(.17f, .12f), new(.195f, .12f), new(.195f, .34f), new(.17f, .34f));
    }

    /// <summary>Adds a round face of the stop sign with a white symbol to the mesh.</summary>
    static void DrawSignFace(MeshBuilder mesh, Colour colour, Action<MeshBuilder> drawSymbol)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddUprightDisc(radius: .95f, thickness: .08f, edgeRadius: .03f);
        mesh.Paint = colour;
        using (mesh.PushTransform(0, 0, -.05f)) mesh.AddUprightDisc(radius: .82f, thickness: .06f, edgeRadius: .02f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, 0, -.1f)) drawSymbol(mesh);
    }

    static void DrawHand(MeshBuilder mesh)
    {
        var palm = mesh.RoundedOutline(.12f, new(-.3f, -.5f), new(.26f, -.5f), new(.32f, .05f), new(-.32f, .05f));
        mesh.AddExtruded(palm, thickness: .08f, edgeRadius: .03f);
        for (int finger = 0; finger < 4; finger++)
        {
            bool isMiddleFinger = finger is 1 or 2;
            var tip = new Vector3(-.26f + .175f * finger, .36f + (isMiddleFinger ? .12f : 0), 0);
            mesh.AddTube(radius: .075f, segments: 8, new(-.245f + .165f * finger, 0, 0), tip);
        }
        // Thumb.
        mesh.AddTube(radius: .08f, segments: 8, new(.26f, -.25f, 0), new(.52f, .02f, 0));
    }

    static void DrawArrow(MeshBuilder mesh)
    {
        var arrow = mesh.RoundedOutline(.06f, new(-.16f, -.5f), new(.16f, -.5f), new(.16f, .02f), new(.45f, .02f), new(0, .55f),
            new(-.45f, .02f), new(-.16f, .02f));
        mesh.AddExtruded(arrow, thickness: .08f, edgeRadius: .03f);
    }

    static void DrawPaw(MeshBuilder mesh, float size)
    {
        mesh.AddSphere(new Vector3(0, -.3f, 0) * size, new Vector3(.55f, .45f, .12f) * size);
        for (int toe = 0; toe < 4; toe++)
        {
            float x = (toe - 1.5f) * .42f;
            mesh.AddSphere(new Vector3(x, .42f - .35f * x * x, 0) * size, new Vector3(.19f, .26f, .12f) * size);
        }
    }

    /// <summary>Creates the outline of a lightning bolt.</summary>
    static Outline CreateBolt(MeshBuilder mesh, float height)
    {
        Vector2[] corners = [new(-.12f, -.5f), new(.3f, .1f), new(.06f, .1f), new(.16f, .5f), new(-.3f, -.06f), new(-.05f, -.06f)];
        return mesh.RoundedOutline(.04f, [.. corners.Select(corner => corner * height)]);
    }
}
