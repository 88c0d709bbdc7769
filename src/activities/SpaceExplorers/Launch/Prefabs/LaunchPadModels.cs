namespace Mobbi.SpaceExplorers;

/// <summary>3D models of the shuttle's launch pad and the tower beside it.</summary>
static class LaunchPadModels
{
    /// <summary>Height of the launch pad above the ground, in units.</summary>
    const float PadHeight = .5f;

    const float TowerHeight = 15;

    static readonly Colour darkGrey = new(0x39405F);
    static readonly Colour concrete = new(0xD9C6B8);
    static readonly Colour paleConcrete = new(0xEDE0D2);
    static readonly Colour towerRed = new(0xC7505A);
    static readonly Colour towerPink = new(0xE9A08C);

    /// <summary>Round launch pad with warning stripes and supports for the shuttle's fins.</summary>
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

    /// <summary>Metal tower beside the launch pad, with lamps and a crane arm.</summary>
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
        mesh.SetPaint(towerRed).AddTube(radius: .1f, segments: 7, new(0, TowerHeight - 1.8f, 0), new(0, TowerHeight, 0));
        mesh.SetPaint(Palette.Poppy.Unlit()).AddSphere(new(0, TowerHeight + .3f, 0), radius: .4f, detail: 5);
        mesh.SetPaint(Palette.Honey.Unlit()).ForBothSides(1, x => mesh.AddSphere(new(x, 8.7f, -.9f), radius: .2f, detail: 4));
    }

    /// <summary>Round mat that marks an astronaut's waiting spot.</summary>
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
}
