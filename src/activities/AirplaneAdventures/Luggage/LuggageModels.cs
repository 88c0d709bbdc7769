using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the luggage scene: luggage, the truck with its carts, the conveyor belt and the hall.</summary>
static class LuggageModels
{
    /// <summary>Colours of luggage and carts, indexed by <see cref="LoadsOfLuggageController.ColorChoice"/>.</summary>
    public static readonly Colour[] Colours =
        [new(0xFF8410), new(0xD82420), new(0xFFDC20), new(0x28A8F4), new(0xFF8CA4), new(0xF4F4F0), new(0x38B440)];

    public const float SlatSpacing = .9f;
    public const float BallRadius = 1.02f;

    // Y coordinate of the hall's floor, relative to the top surface of the conveyor belt.
    const float FloorY = -3.7f;

    static readonly Colour dark = new(0x24386E);
    static readonly Colour steel = new(0x5A88D4);
    static readonly Colour pale = new(0xC4DCFA);
    static readonly Colour wood = Palette.Straw.Mix(Palette.Cocoa, .35f);

    public static readonly Model Suitcase = Model.Create(mesh =>
    {
        mesh.AddStandingBox(new(2, 1.5f, .9f), edgeRadius: .26f, steps: 3);
        AddSuitcaseStraps(mesh);
        AddHandle(mesh, 1.45f);
        AddSuitcaseBadges(mesh);
    });

    public static readonly Model Trunk = Model.Create(mesh =>
    {
        mesh.AddStandingBox(new(1.95f, 1, 1.15f), edgeRadius: .1f);
        mesh.AddStandingBox(0, .7f, 0, new(1.95f, .85f, 1.15f), edgeRadius: .4f, steps: 3);
        AddTrunkBand(mesh);
        AddTrunkLocks(mesh);
    });

    public static readonly Model HatBox = Model.Create(mesh =>
    {
        mesh.AddCylinder(radius: .85f, height: 1.2f, edgeRadius: .1f);
        AddHatBoxLid(mesh);
        AddHatBoxBand(mesh);
        AddHandle(mesh, 1.42f);
    });

    public static readonly Model Backpack = Model.Create(mesh =>
    {
        mesh.AddStandingBox(new(1.55f, 1.75f, 1), edgeRadius: .45f, steps: 3);
        AddFrontPockets(mesh);
        AddSidePockets(mesh);
        // Zip of the suitcase.
        mesh.SetPaint(dark).AddBox(0, 1.2f, 0, new(1.58f, .08f, 1.03f), edgeRadius: .03f, steps: 1);
        AddHandle(mesh, 1.68f);
    });

    /// <summary>
    /// Models of all bags, starting with the standard suitcase. They are stretched vertically, because wider bags would not fit on the
    /// belt.
    /// </summary>
    public static readonly Model[] Bags =
        [.. new[] { Suitcase, Trunk, HatBox, Backpack }.Select(static bag => bag.Scaled(1.03f, 1.25f, 1.2f))];

    /// <summary>Model of a ball with dots. The pivot is its centre.</summary>
    public static readonly Model DottedBall = Model.Create(mesh =>
    {
        mesh.AddSphere(default, BallRadius, detail: 8);
        mesh.Paint = dark;
        foreach (var direction in Sdf.PointsOnSphere(9)) mesh.AddDot(direction * (BallRadius - .03f), direction, radius: .18f);
    });

    /// <summary>Model of a ball with stripes. The pivot is its centre.</summary>
    public static readonly Model StripedBall = Model.Create(mesh =>
    {
        mesh.AddSphere(default, BallRadius, detail: 8);
        mesh.SetPaint(dark).AddFlatRing(BallRadius - .02f, thickness: .05f);
        using (mesh.PushTransform(0, 0, 0, yaw: 90)) mesh.AddUprightRing(BallRadius - .02f, thickness: .05f);
    });

    /// <summary>Model of a teapot with its spout pointing to the right.</summary>
    public static readonly Model Teapot = Model.Create(mesh =>
    {
        mesh.AddSphere(new(0, .66f, 0), new Vector3(.8f, .68f, .72f), detail: 8);
        AddSpout(mesh);
        AddTeapotHandle(mesh);
        AddTeapotLid(mesh);
    });

    public static readonly Model Cart = Model.Create(mesh =>
    {
        mesh.AddStandingBox(0, .5f, 0, new(3.4f, .5f, 2.1f), edgeRadius: .16f);
        AddChassis(mesh);
    });

    public static readonly Model Crate = Model.Create(mesh =>
    {
        AddPlanks(mesh);
        AddCornerPosts(mesh);
    });

    public static readonly Model Truck = Model.Create(mesh =>
    {
        AddTruckBody(mesh);
        AddBackrest(mesh);
        AddSteeringWheel(mesh);
        AddBeaconPole(mesh);
        AddBumper(mesh);
        AddGrille(mesh);
        AddBeacon(mesh);
        AddHeadlights(mesh);
        AddChassis(mesh);
    });

    public static readonly Model CrateLight =
        Model.Create(mesh => mesh.SetPaint(Palette.Milk.Unlit()).AddStandingBox(new(2.7f, 1.9f, 1.7f), edgeRadius: .3f));

    public static readonly Model CrateRim = Model.Create(mesh =>
    {
        const float HalfLength = 1.62f;
        const float HalfWidth = 1.1f;
        const float RimHeight = 1.25f;
        mesh.Paint = Palette.Milk.Mix(Palette.Honey, .3f).Unlit();
        mesh.ForBothSides(HalfWidth,
            z => mesh.AddTube(radius: .11f, segments: 7, new(-HalfLength, RimHeight, z), new(HalfLength, RimHeight, z)));
        mesh.ForBothSides(HalfLength,
            x => mesh.AddTube(radius: .11f, segments: 7, new(x, RimHeight, -HalfWidth), new(x, RimHeight, HalfWidth)));
    });

    /// <summary>
    /// Conveyor belt for luggage, with an entry hatch and a slide on the left, and an exit hatch on the right. The pivot is on the top
    /// surface of the belt.
    /// </summary>
    public static readonly Toy Belt = CreateProp("Belt", mesh =>
    {
        AddBeltFrame(mesh);
        AddBeltLegs(mesh);
        AddSlideRamp(mesh);
        AddSlideRails(mesh);
        AddHatch(mesh, -13.3f, top: 6.1f, curtainSide: 1);
        AddHatch(mesh, 12.2f, top: 3, curtainSide: -1);
        AddLedge(mesh);
    }, collisionShapes: []);

    public static readonly Model Slats = Model.Create(mesh =>
    {
        mesh.Paint = steel.WithGloss(.2f);
        for (float x = -6.9f; x < 11; x += SlatSpacing) mesh.AddStandingBox(x, -.06f, 0, new(.22f, .07f, 2.1f), edgeRadius: .03f, steps: 1);
    });

    public static readonly Toy Lamp = CreateProp("Hall lamp", mesh =>
    {
        // Cord, shade and bulb of the lamp.
        mesh.SetPaint(dark).AddTube(radius: .05f, segments: 6, new(0, .6f, 0), new(0, 6, 0));
        mesh.SetPaint(Palette.Straw).AddRevolved(20, Outline.SmoothOpen(new(0, 0), new(1.1f, 0), new(.75f, .55f), new(0, .85f)));
        mesh.SetPaint(new Colour(0xFFEDB8).Unlit()).AddSphere(default, radius: .42f, detail: 5);
    }, [CollisionShape.Sphere(radius: 1.1f, default)]);

    /// <summary>Model of the cone of light below a ceiling lamp.</summary>
    public static readonly Model LightCone = Model.Create(mesh =>
    {
        mesh.SetPaint(new Colour(0xFFA838).Unlit());
        mesh.AddRevolved(segments: 20, edgeRadius: .01f, new(0, -9.4f), new(3.1f, -9.4f), new(.9f, 0), new(0, 0));
    }).Scaled(1, 1, .4f);

    /// <summary>Apron on which planes are parked, with a row of lamps along its far side.</summary>
    public static readonly Toy Apron = CreateProp("Apron", mesh =>
    {
        mesh.SetPaint(new Colour(0x5C7CCC)).AddStandingBox(0, -1, 2, new(60, 1, 12), edgeRadius: .05f, steps: 1);
        for (int i = -6; i <= 6; i++)
            mesh.SetPaint((i % 2 == 0 ? Palette.Honey : Palette.Milk).Unlit()).AddSphere(new(i * 2.4f, .15f, 7), radius: .2f, detail: 3);
    }, collisionShapes: []);

    /// <summary>Floor markings on both sides of the lane on which the luggage train drives.</summary>
    public static readonly Toy Lane = CreateProp("Lane", mesh =>
    {
        mesh.Paint = Palette.Straw.WithGloss(.1f);
        for (int i = -7; i <= 7; i++)
            mesh.ForBothSides(2.1f, z => mesh.AddStandingBox(i * 2.6f, 0, z, new(1.6f, .04f, .34f), edgeRadius: .02f, steps: 1));
    }, collisionShapes: []);

    public static readonly Toy Flag = CreateProp("Flag", mesh =>
    {
        AddFlagpole(mesh);
        AddChequeredCloth(mesh);
    }, [CollisionShape.Sphere(1.5f, new(0, 1.6f, 0))]);

    static void AddHandle(MeshBuilder mesh, float y)
    {
        float top = y + .32f;
        mesh.SetPaint(dark).AddTube(radius: .09f, segments: 7, new(-.34f, y, 0), new(-.25f, top, 0), new(.25f, top, 0), new(.34f, y, 0));
    }

    static void AddHatBoxLid(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 1.1f, 0)) mesh.AddCylinder(radius: .95f, height: .36f, edgeRadius: .12f);
    }

    static void AddHatBoxBand(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, .5f, 0)) mesh.SetPaint(dark).AddCylinder(radius: .87f, height: .14f, edgeRadius: .03f);
    }

    static void AddChassis(MeshBuilder mesh)
    {
        mesh.SetPaint(dark).AddBox(0, .62f, 0, new(4, .16f, .3f), edgeRadius: .06f, steps: 1);
        mesh.ForBothSides(1.05f, x => mesh.ForBothSides(1, z => mesh.AddSideWheel(new(x, .45f, z), radius: .45f, pale)));
    }

    // Adds a hatch of the conveyor belt, with a rubber strip curtain on one side.
    static void AddHatch(MeshBuilder mesh, float x, float top, float curtainSide)
    {
        mesh.SetPaint(steel).AddStandingBox(x, FloorY, 0, new(4.2f, top - FloorY, 3), edgeRadius: .35f);
        mesh.SetPaint(pale).AddStandingBox(x, top - .2f, 0, new(4.5f, .4f, 3.3f), edgeRadius: .18f);
        AddStripCurtain(mesh, x + curtainSide * 2.1f, top - 2.95f);
        AddVents(mesh, x, top);
    }

    static void AddSuitcaseStraps(MeshBuilder mesh) =>
        mesh.SetPaint(dark).ForBothSides(.58f, x => mesh.AddStandingBox(x, -.01f, 0, new(.12f, 1.53f, .95f), edgeRadius: .05f));

    static void AddSuitcaseBadges(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk).ForBothSides(.45f, z => mesh.AddDot(new(0, .8f, z), new(0, 0, z), radius: .22f));

    static void AddTrunkBand(MeshBuilder mesh) => mesh.SetPaint(dark).AddBox(0, .95f, 0, new(2, .1f, 1.2f), edgeRadius: .04f, steps: 1);

    static void AddTrunkLocks(MeshBuilder mesh) =>
        mesh.SetPaint(pale).ForBothSides(.6f, z => mesh.AddBox(0, .9f, z, new(.36f, .42f, .12f), edgeRadius: .05f));

    static void AddFrontPockets(MeshBuilder mesh) =>
        mesh.ForBothSides(.5f, z => mesh.AddStandingBox(0, .2f, z, new(1, .7f, .4f), edgeRadius: .17f));

    static void AddSidePockets(MeshBuilder mesh) =>
        mesh.ForBothSides(.8f, x => mesh.AddStandingBox(x, .2f, 0, new(.36f, .75f, .6f), edgeRadius: .16f));

    static void AddSpout(MeshBuilder mesh) =>
        mesh.AddTube(9, static t => .22f - .1f * t, new(.6f, .5f, 0), new(.98f, .75f, 0), new(1.2f, 1.25f, 0));

    static void AddTeapotHandle(MeshBuilder mesh) =>
        mesh.AddTube(radius: .1f, segments: 8, new(-.6f, 1, 0), new(-1.1f, 1, 0), new(-1.1f, .55f, 0), new(-.65f, .35f, 0));

    static void AddTeapotLid(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 1.24f, 0)) mesh.SetPaint(dark).AddFlatRing(radius: .38f, thickness: .05f);
        mesh.AddSphere(new(0, 1.45f, 0), radius: .17f, detail: 4);
    }

    static void AddPlanks(MeshBuilder mesh)
    {
        for (int row = 0; row < 2; row++)
        {
            float y = row * .56f;
            mesh.ForBothSides(.95f, z => mesh.AddStandingBox(0, y, z, new(3.1f, .52f, .18f), edgeRadius: .08f));
            mesh.ForBothSides(1.48f, x => mesh.AddStandingBox(x, y, 0, new(.18f, .52f, 2), edgeRadius: .08f));
        }
    }

    static void AddCornerPosts(MeshBuilder mesh)
    {
        mesh.SetPaint(wood)
            .ForBothSides(1.48f, x => mesh.ForBothSides(.95f, z => mesh.AddStandingBox(x, 0, z, new(.28f, 1.2f, .28f), edgeRadius: .08f)));
    }

    static void AddTruckBody(MeshBuilder mesh)
    {
        // Dark enough to be distinguished from a white cart.
        mesh.SetPaint(steel.Mix(pale, .4f)).AddStandingBox(0, .5f, 0, new(3.5f, .7f, 2.1f), edgeRadius: .25f);
        mesh.AddStandingBox(-1.2f, .9f, 0, new(1.2f, 1, 2), edgeRadius: .4f, steps: 3);
    }

    static void AddBackrest(MeshBuilder mesh) => mesh.SetPaint(dark).AddStandingBox(1.35f, 1, 0, new(.4f, 1.6f, 1.8f), edgeRadius: .18f);

    static void AddSteeringWheel(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .06f, segments: 6, new(-.9f, 1.8f, 0), new(-.55f, 2.15f, 0));
        using (mesh.PushTransform(new Vector3(-.55f, 2.15f, 0), roll: -50)) mesh.AddFlatRing(radius: .4f, thickness: .07f);
    }

    static void AddBeaconPole(MeshBuilder mesh) =>
        mesh.SetPaint(dark).AddTube(radius: .06f, segments: 6, new(1.5f, 2.4f, .6f), new(1.5f, 3.6f, .6f));

    static void AddBumper(MeshBuilder mesh) => mesh.SetPaint(dark).AddBox(-1.78f, .7f, 0, new(.3f, .36f, 2.3f), edgeRadius: .14f);

    static void AddGrille(MeshBuilder mesh)
    {
        mesh.Paint = dark;
        for (int i = 0; i < 4; i++) mesh.AddBox(-.2f + i * .32f - .35f, .95f, -1.05f, new(.16f, .22f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void AddBeacon(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Honey.Unlit()).AddSphere(new(1.5f, 3.75f, .6f), radius: .26f, detail: 4);

    static void AddHeadlights(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk.Unlit()).ForBothSides(.7f, z => mesh.AddSphere(new(-1.72f, 1.4f, z), radius: .24f, detail: 4));

    static void AddBeltFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(dark.WithGloss(.2f)).AddStandingBox(3, -.5f, 0, new(19, .48f, 2.3f), edgeRadius: .2f);
        mesh.SetPaint(pale).ForBothSides(1.25f, z => mesh.AddStandingBox(3, -.75f, z, new(19.4f, .72f, .24f), edgeRadius: .11f));
    }

    static void AddBeltLegs(MeshBuilder mesh)
    {
        for (float x = -5.5f; x < 11; x += 3.2f)
        {
            mesh.SetPaint(steel).ForBothSides(1, z => mesh.AddStandingBox(x, FloorY, z, new(.4f, 3.1f, .4f), edgeRadius: .1f, steps: 1));
            mesh.SetPaint(dark).AddDot(new(x, -.4f, -1.37f), -Vector3.UnitZ, radius: .18f);
        }
    }

    static void AddSlideRamp(MeshBuilder mesh)
    {
        var ramp = mesh.RoundedOutline(.3f,
            new(-11.5f, FloorY), new(-6.2f, FloorY), new(-6.2f, -.02f), new(-9.2f, 3.06f), new(-11.5f, 3.06f));
        mesh.SetPaint(pale).AddExtruded(ramp, thickness: 2.3f, edgeRadius: .1f);
    }

    static void AddSlideRails(MeshBuilder mesh)
    {
        mesh.SetPaint(steel);
        mesh.ForBothSides(1.2f, z => mesh.AddTube(radius: .16f, segments: 8,
            new(-11.3f, 3.2f, z), new(-9.4f, 3.2f, z), new(-8.6f, 2.6f, z), new(-6.6f, .45f, z), new(-5.8f, .1f, z)));
    }

    // Adds the ledge onto which animals jump when they leave the conveyor belt.
    static void AddLedge(MeshBuilder mesh) =>
        mesh.SetPaint(steel.Mix(dark, .4f)).AddStandingBox(1.5f, FloorY, -5.4f, new(64, 1.08f, 1.7f), edgeRadius: .16f);

    static void AddFlagpole(MeshBuilder mesh)
    {
        mesh.SetPaint(pale).AddTube(radius: .08f, segments: 7, default, new(0, 2.7f, 0));
        mesh.AddSphere(new(0, 2.75f, 0), radius: .17f, detail: 4);
    }

    static void AddChequeredCloth(MeshBuilder mesh)
    {
        const int Rows = 3, Columns = 4;
        const float SquareSize = .42f;
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                mesh.Paint = (row + column) % 2 == 0 ? Palette.Milk : Palette.Night;
                mesh.AddBox(-.3f - column * SquareSize, 2.35f - row * SquareSize, 0, new(.43f, .43f, .08f), edgeRadius: .02f, steps: 1);
            }
    }

    static void AddStripCurtain(MeshBuilder mesh, float x, float y)
    {
        mesh.Paint = dark.WithGloss(.2f);
        for (int i = 0; i < 4; i++) mesh.AddStandingBox(x, y, (i - 1.5f) * .6f, new(.12f, 2.6f, .54f), edgeRadius: .05f, steps: 1);
    }

    static void AddVents(MeshBuilder mesh, float x, float top)
    {
        for (int i = 0; i < 4; i++) mesh.AddBox(x, top - 1 - i * .4f, -1.5f, new(2.6f, .14f, .1f), edgeRadius: .04f, steps: 1);
    }
}
