using Toybox.Toys.Vehicles;

namespace Mobbi.OnTheRoad;

/// <summary>Models of the camp: the caravan and its parts, the fireplace and the bed. The caravan is parallel to the x axis.</summary>
static class CampToys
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

    /// <summary>Model of a caravan with an open side towards the camera, and a drawbar at the right end.</summary>
    public static Toy Caravan { get; } = new()
    {
        Name = "Caravan",
        CollisionShapes = [CollisionShape.Box(new(FrontX - RearX, Height, .5f), new(CentreX, Height / 2, Depth / 2))],
        Model = Model.Create(static mesh =>
        {
            AddCaravanShell(mesh);
            AddCaravanInterior(mesh);
            AddBunting(mesh);
            AddDrawbar(mesh);
            foreach (float z in (float[])[-Depth / 2 + .25f, Depth / 2 - .25f]) AddCaravanWheel(mesh, z);
            AddAwning(mesh);
        }),
    };

    /// <summary>Model of the round shutter of the caravan's window. Its hinge is at the left edge.</summary>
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

    /// <summary>Model of an illuminated window behind the shutter.</summary>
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

    /// <summary>Model of a campfire with stones, logs, and a bar for a pot.</summary>
    public static Toy Fireplace { get; } = new()
    {
        Name = "Fireplace",
        // The collider ends below the flames, because the car behind them must receive touches.
        CollisionShapes = [CollisionShape.Box(new(2.6f, 1.3f, 2.2f), new(0, .65f, 0))],
        Model = Model.Create(static mesh =>
        {
            AddStoneCircle(mesh);
            AddLogs(mesh);
            AddPotStand(mesh);
        }),
    };

    /// <summary>Model of an airbed for two people, with the pillows on the left.</summary>
    public static Toy Bed { get; } = new()
    {
        Name = "Bed",
        CollisionShapes = [CollisionShape.Box(new(5.6f, 1, 4), new(0, .5f, 0))],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Sky.Mix(Palette.Ocean, .4f);
            mesh.AddStandingBox(new(5.6f, .55f, 4), edgeRadius: .26f, steps: 3);
            AddBedding(mesh, -.97f, Palette.Poppy, Palette.Honey);
            AddBedding(mesh, .97f, Palette.Leaf, Palette.Lime);
        }),
    };

    /// <summary>Texture of a sleeping moon with a halo.</summary>
    public static Texture FullMoon { get; } = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128" fill="none" stroke="#b98a5c" stroke-width="2.6" stroke-linecap="round">
        <radialGradient id="halo"><stop offset=".55" stop-color="#ffe9b0" stop-opacity=".55"/><stop offset="1" stop-color="#ffe9b0" stop-opacity="0"/></radialGradient>
        <circle cx="64" cy="64" r="63" fill="url(#halo)" stroke="none"/><circle cx="64" cy="64" r="38" fill="#fff0c4" stroke="none"/>
        <g fill="#f3dca4" stroke="none"><circle cx="44" cy="48" r="7"/><circle cx="83" cy="43" r="4.500"/><circle cx="86" cy="82" r="8"/><circle cx="55" cy="90" r="4"/></g>
        <g fill="#f7a99a" stroke="none"><circle cx="47" cy="71" r="4.500"/><circle cx="81" cy="71" r="4.500"/></g>
        <path d="M48 62q5 5 10 0M70 62q5 5 10 0M59 73q5 5 10 0"/></svg>
        """, width: 512, height: 512);

    /// <summary>Adds the caravan's back wall, the thick frame around the opening, and a stripe on each side.</summary>
    static void AddCaravanShell(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .35f).WithGlow(.45f, coloured: true);
        using (mesh.PushTransform(0, 0, Depth / 2))
            mesh.AddExtruded(CreateCaravanOutline(mesh, inset: .1f), thickness: .2f, edgeRadius: .05f);

        var opening = mesh.RoundedOutline(.6f, new(RearX + .7f, FloorHeight + .05f), new(FrontX - .7f, FloorHeight + .05f),
            new(FrontX - .95f, Height - .55f), new(RearX + 1, Height - .55f));
        mesh.Paint = cream;
        mesh.AddExtruded(CreateCaravanOutline(mesh, inset: 0), Depth, edgeRadius: .16f, opening);

        var stripe = mesh.RoundedOutline(.1f, new(RearX + .12f, .95f), new(FrontX - .12f, .95f), new(FrontX - .14f, 1.2f),
            new(RearX + .14f, 1.2f));
        mesh.Paint = mint;
        mesh.AddSidePanels(Depth + .1f, thickness: .12f, edgeRadius: .05f, stripe);
    }

    static Outline CreateCaravanOutline(MeshBuilder mesh, float inset) => mesh.RoundedOutline(1.1f - inset,
        new(RearX + inset, .85f + inset), new(FrontX - inset, .85f + inset),
        new(FrontX - .35f - inset, Height - inset), new(RearX + .5f + inset, Height - inset));

    /// <summary>Adds the caravan's floor, and a shelf on the back wall.</summary>
    static void AddCaravanInterior(MeshBuilder mesh)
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

    static void AddCaravanWheel(MeshBuilder mesh, float z)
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

    /// <summary>Adds a striped awning above the caravan's opening.</summary>
    static void AddAwning(MeshBuilder mesh)
    {
        const float StripeWidth = .64f;
        for (int i = 0; i < 9; i++)
        {
            Vector3 position = new(RearX + 1.15f + StripeWidth * i, Height - .42f, -Depth / 2 - .45f);
            mesh.Paint = i % 2 == 0 ? Palette.Poppy : Palette.Milk;
            using (mesh.PushTransform(position, pitch: 24)) mesh.AddStandingBox(new(StripeWidth, .12f, 1.3f), edgeRadius: .05f, steps: 1);
        }
    }

    static void AddStoneCircle(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x8C8498);
        foreach (var direction in Angle.Directions(10))
            mesh.AddSphere(new(direction.X * 1.3f, .2f, direction.Y * 1.05f), new Vector3(.42f, .34f, .36f), detail: 5);
    }

    static void AddLogs(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f);
        foreach (float angle in (float[])[15, 75, 135])
        {
            using (mesh.PushTransform(new Vector3(0, .3f, 0), yaw: angle))
                mesh.AddTube(radius: .2f, segments: 9, new(-.95f, 0, 0), new(.95f, .16f, 0));
        }
    }

    /// <summary>Adds two posts to the fireplace, and the bar from which the pot hangs.</summary>
    static void AddPotStand(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        foreach (float x in (float[])[-1.55f, 1.55f]) mesh.AddTube(radius: .1f, segments: 7, new(x, 0, 0), new(x, 2.75f, 0));
        mesh.AddTube(radius: .09f, segments: 7, new(-1.75f, 2.6f, 0), new(1.75f, 2.6f, 0));
    }

    /// <summary>Adds a pillow to the airbed, and a blanket with three patches.</summary>
    static void AddBedding(MeshBuilder mesh, float z, Colour blanketColour, Colour patchColour)
    {
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(-2, .62f, z), roll: -8)) mesh.AddBox(new(1.1f, .34f, 1.5f), edgeRadius: .16f, steps: 3);
        mesh.Paint = blanketColour;
        using (mesh.PushTransform(.9f, .42f, z)) mesh.AddStandingBox(new(3.5f, .42f, 1.86f), edgeRadius: .13f, steps: 2);
        mesh.Paint = patchColour;
        for (int i = 0; i < 3; i++)
        {
            using (mesh.PushTransform(i * 1.1f - .1f, .84f, z)) mesh.AddBox(new(.5f, .05f, .9f), edgeRadius: .02f, steps: 1);
        }
    }
}
