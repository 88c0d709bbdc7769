namespace Mobbi.SpaceExplorers;

/// <summary>Models of the shuttle's launch pad, the tower beside it, and the cargo cart.</summary>
static class LaunchModels
{
    /// <summary>Height of the launch pad above the ground, in units.</summary>
    public const float PadHeight = .5f;

    /// <summary>Height of the cart's loading bed above the ground, in units.</summary>
    public const float BedHeight = 1.15f;

    const float TowerHeight = 15;

    static readonly Colour steel = new(0x8A93B8);
    static readonly Colour darkGrey = new(0x39405F);
    static readonly Colour concrete = new(0xD9C6B8);
    static readonly Colour paleConcrete = new(0xEDE0D2);
    static readonly Colour towerRed = new(0xC7505A);
    static readonly Colour towerPink = new(0xE9A08C);
    static readonly Colour cartGreen = new(0x2FB07A);

    public static readonly Toy Pad = new()
    {
        Name = "Launch pad", CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            DrawPlatform(mesh);
            DrawWarningStripes(mesh);
            DrawFinSupports(mesh);
        }),
    };

    /// <summary>Model of the metal tower beside the launch pad, with lamps and a crane arm.</summary>
    public static readonly Toy Tower = new()
    {
        Name = "Tower", CollisionShapes = [CollisionShape.Box(new(2.4f, 13, 2), new(0, 6.5f, 0))],
        Model = Model.Create(mesh =>
        {
            DrawTowerPosts(mesh);
            DrawTowerFloors(mesh);
            Vector3 craneArmSize = new(3.2f, .4f, .8f);
            mesh.SetPaint(towerRed).AddBox(1.4f, 11.8f, 0, craneArmSize, edgeRadius: .12f);
            DrawTowerLamps(mesh);
        }),
    };

    /// <summary>Model of a round carpet on which an astronaut waits.</summary>
    public static readonly Toy WaitingSpot = new()
    {
        Name = "Waiting spot", CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddCylinder(radius: 1.25f, height: .08f, edgeRadius: .04f, segments: 30);
            using (mesh.PushTransform(0, .05f, 0))
                mesh.SetPaint(ShuttleModels.Orange.WithGloss(.2f)).AddCylinder(radius: 1, height: .07f, edgeRadius: .03f, segments: 30);
        }),
    };

    /// <summary>Model of the cargo cart without its flag. Its front points along the negative x axis.</summary>
    public static readonly Model Cart = Model.Create(mesh =>
    {
        DrawCartBody(mesh);
        DrawBackrestAndBumper(mesh);
        DrawHeadlights(mesh);
        DrawSteeringWheel(mesh);
        DrawCargoSlots(mesh);
        foreach (float x in stackalloc[] { -2.7f, .2f, 3 }) mesh.ForBothSides(1.05f, z => DrawCartWheel(mesh, x, z));
    });

    public static readonly Model Flag = Model.Create(mesh =>
    {
        mesh.SetPaint(steel).AddTube(radius: .06f, segments: 7, default, new(0, 2.5f, 0));
        mesh.SetPaint(Palette.Honey.Unlit()).AddSphere(new(0, 2.55f, 0), radius: .15f, detail: 4);
        DrawFlagCloth(mesh);
        using (mesh.PushTransform(.55f, 1.98f, 0))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, radius: .3f), thickness: .16f, edgeRadius: .04f);
    });

    /// <summary>Returns the x coordinate of a cargo slot on the cart's loading bed. Slots are numbered from 0 on the left.</summary>
    public static float GetSlotX(int slot) => -.35f + 1.85f * slot;

    static void DrawPlatform(MeshBuilder mesh)
    {
        const float BaseHeight = .25f;
        mesh.SetPaint(concrete).AddCylinder(radius: 5.2f, height: .3f, edgeRadius: .1f, segments: 40);
        using (mesh.PushTransform(0, BaseHeight, 0))
            mesh.SetPaint(paleConcrete).AddCylinder(radius: 4.2f, PadHeight - BaseHeight, edgeRadius: .1f, segments: 40);
    }

    static void DrawWarningStripes(MeshBuilder mesh)
    {
        const int StripeCount = 20;
        const float Radius = 4.75f;
        Vector3 stripeSize = new(.7f, .1f, 1.1f);
        for (int i = 0; i < StripeCount; i++)
        {
            int angle = i * 360 / StripeCount;
            var direction = Angle.Direction(angle);
            mesh.SetPaint((i % 2 == 0 ? Palette.Honey : darkGrey).WithGloss(.3f));
            using (mesh.PushTransform(direction.X * Radius, .3f, direction.Y * Radius, yaw: -angle))
                mesh.AddBox(stripeSize, edgeRadius: .04f, steps: 1);
        }
    }

    static void DrawFinSupports(MeshBuilder mesh)
    {
        Vector3 supportSize = new(1.6f, .35f, 1.3f);
        mesh.SetPaint(ShuttleModels.Teal.WithGloss(.4f));
        mesh.ForBothSides(3.35f, x => mesh.AddStandingBox(x, PadHeight - .05f, 0, supportSize, edgeRadius: .12f));
    }

    static void DrawTowerPosts(MeshBuilder mesh)
    {
        mesh.SetPaint(towerRed);
        mesh.ForBothSides(1, x =>
        {
            mesh.ForBothSides(.8f, z => mesh.AddTube(radius: .13f, segments: 7, new(x, 0, z), new(x, TowerHeight, z)));
        });
    }

    static void DrawTowerFloors(MeshBuilder mesh)
    {
        const int FloorCount = 7;
        const float FloorDistance = 2.1f;
        Vector3 floorSize = new(2.3f, .14f, 1.9f);
        mesh.SetPaint(towerPink);
        for (int i = 0; i < FloorCount; i++)
        {
            float y = i * FloorDistance + .6f;
            mesh.ForBothSides(.8f, z => mesh.AddTube(radius: .08f, segments: 6, new(-1, y, z), new(1, y + 1.9f, z)));
            mesh.AddBox(0, y, 0, floorSize, edgeRadius: .05f, steps: 1);
        }
    }

    static void DrawTowerLamps(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.Unlit()).AddSphere(new(0, TowerHeight + .3f, 0), radius: .4f, detail: 5);
        mesh.SetPaint(Palette.Honey.Unlit()).ForBothSides(1, x => mesh.AddSphere(new(x, 8.7f, -.9f), radius: .2f, detail: 4));
    }

    static void DrawCartBody(MeshBuilder mesh)
    {
        Vector3 loadingBedSize = new(6, .6f, 2.3f);
        Vector3 cabinFloorSize = new(2, .75f, 2.3f);
        Vector3 bonnetSize = new(.8f, 1.1f, 2.1f);
        mesh.SetPaint(cartGreen.WithGloss(1));
        mesh.AddStandingBox(1.2f, .55f, 0, loadingBedSize, edgeRadius: .25f);
        mesh.AddStandingBox(-2.6f, .5f, 0, cabinFloorSize, edgeRadius: .3f);
        mesh.AddStandingBox(-3.45f, .7f, 0, bonnetSize, edgeRadius: .3f, steps: 3);
    }

    static void DrawBackrestAndBumper(MeshBuilder mesh)
    {
        Vector3 backrestSize = new(.4f, 1.9f, 2);
        Vector3 bumperSize = new(.3f, .36f, 2.4f);
        mesh.SetPaint(Palette.Milk.WithGloss(.6f));
        mesh.AddStandingBox(-1.55f, .9f, 0, backrestSize, edgeRadius: .18f);
        mesh.AddBox(-3.95f, .7f, 0, bumperSize, edgeRadius: .14f);
    }

    static void DrawHeadlights(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Honey.Unlit()).ForBothSides(.65f, z => mesh.AddSphere(new(-3.86f, 1.3f, z), radius: .24f, detail: 4));

    static void DrawSteeringWheel(MeshBuilder mesh)
    {
        mesh.SetPaint(darkGrey).AddTube(radius: .06f, segments: 6, new(-3.2f, 1.7f, 0), new(-2.9f, 2.1f, 0));
        using (mesh.PushTransform(new Vector3(-2.9f, 2.12f, 0), roll: -50)) mesh.AddFlatRing(radius: .4f, thickness: .07f);
    }

    static void DrawCargoSlots(MeshBuilder mesh)
    {
        const int SlotCount = 3;
        mesh.SetPaint(Palette.Honey.WithGloss(.7f));
        for (int slot = 0; slot < SlotCount; slot++)
        {
            using (mesh.PushTransform(GetSlotX(slot), BedHeight, 0))
                mesh.AddCylinder(radius: .8f, height: .12f, edgeRadius: .05f, segments: 26);
        }
    }

    static void DrawCartWheel(MeshBuilder mesh, float x, float z)
    {
        Vector2[] tyreProfile = [new(0, -.22f), new(.62f, -.22f), new(.62f, .22f), new(0, .22f)];
        Vector2[] hubcapProfile = [new(0, -.27f), new(.28f, -.27f), new(.28f, .27f), new(0, .27f)];
        using (mesh.PushTransform(new Vector3(x, .62f, z), pitch: 90))
        {
            mesh.SetPaint(darkGrey.WithGloss(.3f)).AddRevolved(segments: 24, edgeRadius: .14f, tyreProfile);
            mesh.SetPaint(Palette.Milk.WithGloss(1)).AddRevolved(segments: 16, edgeRadius: .06f, hubcapProfile);
        }
    }

    static void DrawFlagCloth(MeshBuilder mesh)
    {
        Vector2[] corners = [new(-.72f, -.5f), new(.7f, -.38f), new(.5f, .05f), new(.7f, .5f), new(-.72f, .5f)];
        mesh.SetPaint(ShuttleModels.Orange.WithGloss(.3f));
        using (mesh.PushTransform(.78f, 1.95f, 0)) mesh.AddExtruded(mesh.RoundedOutline(.1f, corners), thickness: .1f, edgeRadius: .04f);
    }
}
