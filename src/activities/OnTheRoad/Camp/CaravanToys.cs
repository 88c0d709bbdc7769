using Toybox.Toys.Vehicles;

namespace Mobbi.OnTheRoad;

/// <summary>3D models of the campers' caravan and the window in its back wall. The caravan is parallel to the x axis.</summary>
static class CaravanToys
{
    /// <summary>X coordinate of the caravan's rear end, in toy units.</summary>
    public const float RearX = -4;

    /// <summary>X coordinate of the caravan's front end, in toy units.</summary>
    public const float FrontX = 3.6f;

    /// <summary>Height of the caravan, in toy units.</summary>
    public const float Height = 4.9f;

    /// <summary>Depth of the caravan along the z axis, in toy units.</summary>
    public const float Depth = 3;

    /// <summary>Height of the caravan's floor, in toy units.</summary>
    public const float FloorHeight = 1.15f;

    const float CentreX = (FrontX + RearX) / 2;

    static readonly Colour cream = new(0xFFF1D2);
    static readonly Colour mint = new(0x5CC6B0);
    static readonly Colour dark = Palette.Night.Mix(Palette.Milk, .12f);

    /// <summary>3D model of a caravan that is open towards the camera, with a drawbar at the right end.</summary>
    public static Toy Caravan { get; } = new()
    {
        Name = "Caravan",
        CollisionShapes = [CollisionShape.Box(new(FrontX - RearX, Height, .5f), new(CentreX, Height / 2, Depth / 2))],
        Model = Model.Create(static mesh =>
        {
            AddShell(mesh);
            AddInterior(mesh);
            AddBunting(mesh);
            AddDrawbar(mesh);
            foreach (float z in (float[])[-Depth / 2 + .25f, Depth / 2 - .25f]) AddWheel(mesh, z);
            AddAwning(mesh);
        }),
    };

    /// <summary>3D model of the round shutter of the caravan's window, hinged at its left edge.</summary>
    public static Toy Shutter { get; } = new()
    {
        Name = "Shutter",
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = mint;
            mesh.AddExtruded(Outline.Circle(new(.62f, 0), radius: .62f, segments: 26), thickness: .14f, edgeRadius: .06f);
            var heart = mesh.RoundedOutline(.1f, new(.62f, -.3f), new(.92f, .05f), new(.78f, .25f), new(.62f, .14f), new(.46f, .25f),
                new(.32f, .05f));
            mesh.Paint = Palette.Poppy;
            mesh.AddExtruded(heart, thickness: .22f, edgeRadius: .05f);
        }),
    };

    /// <summary>3D model of the caravan's lit window, behind the shutter.</summary>
    public static Toy Window { get; } = new()
    {
        Name = "Window",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Honey.Mix(Palette.Milk, .3f).Unlit();
            mesh.AddExtruded(Outline.Circle(default, radius: .55f, segments: 24), thickness: .06f, edgeRadius: .02f);
        }),
    };

    /// <summary>Adds the caravan's back wall, the thick frame around its opening, and a stripe on each side to a mesh.</summary>
    static void AddShell(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .35f).WithGlow(.45f, coloured: true);
        using (mesh.PushTransform(0, 0, Depth / 2))
            mesh.AddExtruded(CreateOutline(mesh, inset: .1f), thickness: .2f, edgeRadius: .05f);

        var opening = mesh.RoundedOutline(.6f, new(RearX + .7f, FloorHeight + .05f), new(FrontX - .7f, FloorHeight + .05f),
            new(FrontX - .95f, Height - .55f), new(RearX + 1, Height - .55f));
        mesh.Paint = cream;
        mesh.AddExtruded(CreateOutline(mesh, inset: 0), Depth, edgeRadius: .16f, opening);

        const float StripeBottom = .95f;
        const float StripeTop = 1.2f;
        var stripe = mesh.RoundedOutline(.1f, new(RearX + .12f, StripeBottom), new(FrontX - .12f, StripeBottom),
            new(FrontX - .14f, StripeTop), new(RearX + .14f, StripeTop));
        mesh.Paint = mint;
        mesh.AddSidePanels(Depth + .1f, thickness: .12f, edgeRadius: .05f, stripe);
    }

    static Outline CreateOutline(MeshBuilder mesh, float inset) => mesh.RoundedOutline(1.1f - inset,
        new(RearX + inset, .85f + inset), new(FrontX - inset, .85f + inset),
        new(FrontX - .35f - inset, Height - inset), new(RearX + .5f + inset, Height - inset));

    /// <summary>Adds the caravan's floor, and a shelf on the back wall, to a mesh.</summary>
    static void AddInterior(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .35f);
        using (mesh.PushTransform(CentreX, FloorHeight - .02f, .1f))
            mesh.AddStandingBox(new(FrontX - RearX - 1.3f, .12f, Depth - .3f), edgeRadius: .04f);
        using (mesh.PushTransform(-1.35f, FloorHeight + 1.55f, .85f)) mesh.AddStandingBox(new(2.9f, .12f, .9f), edgeRadius: .04f);
    }

    static void AddBunting(MeshBuilder mesh)
    {
        const int FlagCount = 8;
        const float FlagSpacing = .68f;
        Colour[] colours = [Palette.Poppy, Palette.Ocean, Palette.Leaf, Palette.Plum];
        for (int i = 0; i < FlagCount; i++)
        {
            float sag = .22f * Curves.Arc(i / (FlagCount - 1f));
            mesh.Paint = colours[i % colours.Length].WithGlow(.3f, coloured: true);
            using (mesh.PushTransform(RearX + 1.35f + FlagSpacing * i, Height - .75f - sag, Depth / 2 - .25f))
                mesh.AddExtruded(mesh.RoundedOutline(.04f, new(0, -.5f), new(.26f, 0), new(-.26f, 0)), thickness: .05f, edgeRadius: .02f);
        }
    }

    static void AddDrawbar(MeshBuilder mesh)
    {
        mesh.Paint = dark;
        mesh.AddTube(radius: .1f, segments: 8, new(FrontX - .3f, .8f, 0), new(FrontX + .85f, .72f, 0));
    }

    static void AddWheel(MeshBuilder mesh, float z)
    {
        using var centre = mesh.PushTransform(-.4f, .6f, z);
        mesh.Paint = dark;
        AddUprightCylinder(radius: .6f, halfThickness: .24f, edge: .14f, segments: 26);
        mesh.Paint = Palette.Milk;
        AddUprightCylinder(radius: .34f, halfThickness: .28f, edge: .06f, segments: 22);

        void AddUprightCylinder(float radius, float halfThickness, float edge, int segments)
        {
            using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            {
                mesh.AddRevolved(segments, edge,
                    new(0, -halfThickness), new(radius, -halfThickness), new(radius, halfThickness), new(0, halfThickness));
            }
        }
    }

    /// <summary>Adds a striped awning above the caravan's opening to a mesh.</summary>
    static void AddAwning(MeshBuilder mesh)
    {
        const int StripeCount = 9;
        const float StripeWidth = .64f;
        for (int i = 0; i < StripeCount; i++)
        {
            Vector3 position = new(RearX + 1.15f + StripeWidth * i, Height - .42f, -Depth / 2 - .45f);
            mesh.Paint = i % 2 == 0 ? Palette.Poppy : Palette.Milk;
            using (mesh.PushTransform(position, pitch: 24)) mesh.AddStandingBox(new(StripeWidth, .12f, 1.3f), edgeRadius: .05f, steps: 1);
        }
    }
}
