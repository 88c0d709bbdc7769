using Toybox.Toys.Vehicles;

namespace Mobbi.OnTheRoad;

/// <summary>Models of the camp. The caravan is parallel to the x axis.</summary>
static class CampToys
{
    /// <summary>X coordinate of the caravan's rear end, in toy units.</summary>
    public const float RearX = -4;

    /// <summary>X coordinate of the caravan's front end, in toy units.</summary>
    public const float FrontX = 3.6f;

    /// <summary>Height of the caravan, in toy units.</summary>
    public const float Height = 4.9f;

    /// <summary>Size of the caravan along the z axis, in toy units.</summary>
    public const float Depth = 3;

    /// <summary>Height of the caravan's floor, in toy units.</summary>
    public const float FloorHeight = 1.15f;

    static readonly Colour cream = new(0xFFF1D2);
    static readonly Colour mint = new(0x5CC6B0);

    /// <summary>Model of a caravan with an open side towards the camera, and a drawbar at the right end.</summary>
    public static Toy Caravan { get; } = new()
    {
        Name = "Caravan",
        CollisionShapes = [CollisionShape.Box(new(FrontX - RearX, Height, .5f), new((FrontX + RearX) / 2, Height / 2, Depth / 2))],
        Model = Model.Create(static mesh =>
        {
            Outline GetShell(float inset) =>
                mesh.RoundedOutline(1.1f - inset, new(RearX + inset, .85f + inset), new(FrontX - inset, .85f + inset),
                new(FrontX - .35f - inset, Height - inset), new(RearX + .5f + inset, Height - inset));
            // Back wall with a thick frame around the opening.
            mesh.Paint = Palette.Honey.Mix(Palette.Milk, .35f).WithGlow(.45f, coloured: true);
            using (mesh.PushTransform(0, 0, Depth / 2)) mesh.AddExtruded(GetShell(.1f), .2f, .05f);
            mesh.Paint = cream;
            mesh.AddExtruded(GetShell(0), Depth, .16f, mesh.RoundedOutline(.6f,
                new(RearX + .7f, FloorHeight + .05f), new(FrontX - .7f, FloorHeight + .05f),
                new(FrontX - .95f, Height - .55f), new(RearX + 1, Height - .55f)));
            mesh.Paint = mint;
            mesh.AddSides(Depth + .1f, .12f, .05f,
                mesh.RoundedOutline(.1f, new(RearX + .12f, .95f), new(FrontX - .12f, .95f), new(FrontX - .14f, 1.2f),
                new(RearX + .14f, 1.2f)));
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .35f);
            using (mesh.PushTransform((FrontX + RearX) / 2, FloorHeight - .02f, .1f))
                mesh.AddStandingBox(new(FrontX - RearX - 1.3f, .12f, Depth - .3f), .04f);
            // Shelf at the back wall.
            using (mesh.PushTransform(-1.35f, FloorHeight + 1.55f, .85f)) mesh.AddStandingBox(new(2.9f, .12f, .9f), .04f);
            AddBunting(mesh);
            mesh.Paint = Dark;
            mesh.AddTube(.1f, 8, new(FrontX - .3f, .8f, 0), new(FrontX + .85f, .72f, 0));
            foreach (float z in (float[])[-Depth / 2 + .25f, Depth / 2 - .25f])
                using (mesh.PushTransform(-.4f, .6f, z))
                {
                    mesh.Paint = Dark;
                    using (mesh.PushTransform(Vector3.Zero, pitch: 90))
                        mesh.AddRevolved(26, .14f, new(0, -.24f), new(.6f, -.24f), new(.6f, .24f), new(0, .24f));
                    mesh.Paint = Palette.Milk;
                    using (mesh.PushTransform(Vector3.Zero, pitch: 90))
                        mesh.AddRevolved(22, .06f, new(0, -.28f), new(.34f, -.28f), new(.34f, .28f), new(0, .28f));
                }
            // Striped awning above the opening.
            for (int i = 0; i < 9; i++)
            {
                mesh.Paint = i % 2 == 0 ? Palette.Poppy : Palette.Milk;
                using (mesh.PushTransform(new Vector3(RearX + 1.15f + .64f * i, Height - .42f, -Depth / 2 - .45f), pitch: 24))
                    mesh.AddStandingBox(new(.64f, .12f, 1.3f), .05f, steps: 1);
            }
        }),
    };

    static Colour Dark => Palette.Night.Mix(Palette.Milk, .12f);

    /// <summary>Model of the round shutter of the caravan's window. Its hinge is at the left edge.</summary>
    public static Toy Shutter { get; } = new()
    {
        Name = "Shutter",
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = mint;
            mesh.AddExtruded(Outline.Circle(new(.62f, 0), .62f, 26), .14f, .06f);
            mesh.Paint = Palette.Poppy;
            mesh.AddExtruded(mesh.RoundedOutline(.1f, new(.62f, -.3f), new(.92f, .05f), new(.78f, .25f), new(.62f, .14f), new(.46f, .25f),
                new(.32f, .05f)), .22f, .05f);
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
            mesh.AddExtruded(Outline.Circle(default, .55f, 24), .06f, .02f);
        }),
    };

    /// <summary>Model of a fireplace with stones, logs, and a bar for a pot.</summary>
    public static Toy Hearth { get; } = new()
    {
        Name = "Fireplace",
        // The collider ends below the flames, because the car behind them must receive touches.
        CollisionShapes = [CollisionShape.Box(new(2.6f, 1.3f, 2.2f), new(0, .65f, 0))],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = new Colour(0x8C8498);
            foreach (var direction in Angle.Directions(10))
                mesh.AddSphere(new(direction.X * 1.3f, .2f, direction.Y * 1.05f), new Vector3(.42f, .34f, .36f), detail: 5);
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f);
            foreach (float angle in (float[])[15, 75, 135])
                using (mesh.PushTransform(new Vector3(0, .3f, 0), yaw: angle)) mesh.AddTube(.2f, 9, new(-.95f, 0, 0), new(.95f, .16f, 0));
            // Two posts and a bar for the pot.
            mesh.Paint = Palette.Cocoa;
            foreach (float x in (float[])[-1.55f, 1.55f]) mesh.AddTube(.1f, 7, new(x, 0, 0), new(x, 2.75f, 0));
            mesh.AddTube(.09f, 7, new(-1.75f, 2.6f, 0), new(1.75f, 2.6f, 0));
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
            mesh.AddStandingBox(new(5.6f, .55f, 4), .26f, steps: 3);
            foreach (var (z, blanket, patch) in ((float, Colour, Colour)[])[(-.97f, Palette.Poppy, Palette.Honey),
                (.97f, Palette.Leaf, Palette.Lime)])
            {
                mesh.Paint = Palette.Milk;
                using (mesh.PushTransform(new Vector3(-2, .62f, z), roll: -8)) mesh.AddBox(new(1.1f, .34f, 1.5f), .16f, steps: 3);
                mesh.Paint = blanket;
                using (mesh.PushTransform(.9f, .42f, z)) mesh.AddStandingBox(new(3.5f, .42f, 1.86f), .13f, steps: 2);
                mesh.Paint = patch;
                for (int i = 0; i < 3; i++) using (mesh.PushTransform(i * 1.1f - .1f, .84f, z))
                    mesh.AddBox(new(.5f, .05f, .9f), .02f, steps: 1);
            }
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
        """, 512, 512);

    static void AddBunting(MeshBuilder mesh)
    {
        Colour[] flags = [Palette.Poppy, Palette.Ocean, Palette.Leaf, Palette.Plum];
        for (int i = 0; i < 8; i++)
        {
            mesh.Paint = flags[i % flags.Length].WithGlow(.3f, coloured: true);
            using (mesh.PushTransform(RearX + 1.35f + .68f * i, Height - .75f - .22f * Curves.Arc(i / 7f), Depth / 2 - .25f))
                mesh.AddExtruded(mesh.RoundedOutline(.04f, new(0, -.5f), new(.26f, 0), new(-.26f, 0)), .05f, .02f);
        }
    }
}
