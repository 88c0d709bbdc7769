namespace Mobbi.TrainSetGo;

/// <summary>What only this land needs.</summary>
static class Landmarks
{
    static readonly Clip turning = Clip.Loop("Turning", 5, static (pose, t) => pose.Turn(Joint.Rotor, z: -t * 72));

    public static Toy Turbine { get; } = new() { Name = "Wind turbine", Puppet = BuildTurbine(), Plays = turning };

    /// <summary>A tile's width of it.</summary>
    public static Toy Wheat { get; } = new()
    {
        Name = "Wheat", Model = Model.Later(static b =>
        {
            for (int i = 0; i < 9; i++)
                using (b.At(new Vector3((i - 4) * .44f, 0, i % 2 * .5f), roll: i * 5 % 7 * 2.5f - 10, scale: 1 + i * 2 % 3 * .12f))
                {
                    b.Paint = Palette.Honey.Mix(Palette.Carrot, .35f).Shine(.3f);
                    b.Turn(6, Outline.Soft(new(.05f, 0), new(.04f, 1)));
                    b.Paint = Palette.Honey.Mix(Palette.Straw, i % 3 * .2f).Shine(.5f);
                    b.Turn(8, Outline.Soft(new(0, .8f), new(.17f, 1), new(.15f, 1.35f), new(0, 1.65f)));
                }
        }),
    };

    public static Toy Puddle { get; } = new()
    {
        Name = "Mud puddle", Model = Model.Later(static b =>
        {
            b.Paint = Palette.Cocoa.Shine(1);
            Vector2[] shore = [.. Angle.Around(b.Steps(48, 24)).Select(way =>
                way * new Vector2(2.4f, 1.5f) * (1 + .12f * MathF.Sin(5 * MathF.Atan2(way.Y, way.X) + 1)))];
            using (b.At(Vector3.Zero, pitch: 90)) b.Cutout(Outline.Curve(shore), .16f, .07f);
            b.Paint = Palette.Cocoa.Mix(Palette.Straw, .2f).Shine(1);
            foreach (var (x, z, size) in new[] { (-1.3f, -.4f, .2f), (1.4f, -.2f, .16f), (1, -.7f, .11f) }) b.Ball(new(x, .08f, z), size,
                4);
        }),
    };

    /// <summary>Over four tiles of water. Its bow stands behind the train; before it there is only a low beam.</summary>
    public static Toy RailBridge { get; } = new()
    {
        Name = "Rail bridge", Solids = [Solid.Box(new(18, 5, .4f), new(0, 2.5f, 2.2f))], Model = Model.Later(static b =>
        {
            const float Half = 9, Side = 2.2f;
            static float Bow(float x) => .2f + 5 * (1 - x * x / (Half * Half));
            b.Paint = Palette.Milk.Mix(Palette.Night, .25f).Shine(.3f);
            using (b.At(0, -.08f, 0)) b.Box(new(2 * Half, .2f, 2 * Side), .05f);
            foreach (var (x, z) in new[] { (-Half, -Side), (Half, -Side), (-Half, Side), (Half, Side) })
                using (b.At(x, -.4f, z)) b.Block(new(1.3f, z < 0 ? 1 : 1.6f, .9f), .12f);
            b.Paint = Palette.Poppy;
            foreach (float z in new[] { -Side, Side })
                using (b.At(0, .08f, z)) b.Box(new(2 * Half, .42f, .36f), .1f);
            b.Tube(.27f, 10, [.. Enumerable.Range(-6, 13).Select(i => new Vector3(i * 1.5f, Bow(i * 1.5f), Side))]);
            b.Paint = Palette.Milk;
            for (float x = -7; x <= 7; x += 2)
            {
                b.Tube(.09f, 6, new(x, .2f, Side), new(x, Bow(x), Side));
                b.Ball(new(x, .1f, -Side - .16f), .1f, 3);
            }
        }),
    };

    /// <summary>A low, wide bush with blossoms.</summary>
    public static Toy Blooming(Colour leaves, Colour petals, Colour hearts) => new()
    {
        Name = "Blooming bush", Model = Model.Later(b =>
        {
            Vector4[] lumps = [new(0, .2f, 0, .85f), new(-1.05f, .1f, -.1f, .62f), new(1.05f, .1f, -.1f, .68f)];
            b.Paint = leaves.Shine(.4f);
            foreach (var lump in lumps) b.Ball(lump.AsVector3(), lump.W, 7);
            foreach (var (lump, pitch, yaw) in new[] { (0, 25, -30), (0, 55, 35), (0, 72, -70), (1, 45, 25), (2, 50, 10), (2, 25, -45) })
            {
                using var blossom = b.At(lumps[lump].AsVector3(), pitch: pitch, yaw: yaw);
                b.Paint = petals;
                foreach (var way in Angle.Around(5)) b.Ball(new(way * .13f, -lumps[lump].W), new Vector3(.095f, .095f, .05f), 3);
                b.Paint = hearts;
                b.Ball(new(0, 0, -lumps[lump].W - .03f), .08f, 3);
            }
        }),
    };

    /// <summary>A piece of ground or backdrop. It is so large that it looks the same from wherever it is seen.</summary>
    public static Toy Flat(string name, Action<MeshBuilder> draw, Level level = Level.Near)
    {
        var builder = new MeshBuilder(level);
        draw(builder);
        var mesh = builder.Build();
        return new() { Name = name, Role = Role.Backdrop, Model = Model.Of(_ => mesh) };
    }

    static Puppet BuildTurbine()
    {
        const float High = 6.5f;
        // White would be lost in the glow over the hills.
        var steel = Palette.Sky.Mix(Palette.Ocean, .15f);
        var toy = new Puppet { Measure = 1 };
        toy.Bone(Joint.Body, Joint.Root, default);
        toy.Bone(Joint.Rotor, Joint.Body, new(0, High, -.75f));
        toy.Add(Joint.Body, Model.Later(b =>
        {
            b.Paint = Palette.Lagoon;
            b.Turn(16, .1f, new(.62f, 0), new(.56f, .8f), new(0, .8f));
            b.Paint = steel;
            b.Turn(16, .05f, new(.42f, 0), new(.22f, High), new(0, High));
            b.Ball(new(0, High, 0), new Vector3(.42f, .42f, .75f), 5);
        }));
        toy.Add(Joint.Rotor, Model.Later(b =>
        {
            for (int i = 0; i < 3; i++)
                using (b.At(Vector3.Zero, roll: i * 120))
                {
                    b.Paint = steel;
                    b.Cutout(b.Closed(.12f, new(-.12f, .2f), new(.15f, .2f), new(.48f, .9f), new(.22f, 2.5f), new(-.14f, 2.5f)), .14f,
                        .06f);
                    b.Paint = Palette.Poppy;
                    b.Cutout(b.Closed(.1f, new(-.15f, 2.35f), new(.26f, 2.35f), new(.12f, 3.1f), new(-.14f, 3.1f)), .17f, .06f);
                }
            b.Paint = Palette.Honey;
            b.Ball(new(0, 0, -.1f), .36f, 5);
        }));
        return toy;
    }
}
