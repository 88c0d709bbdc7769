using static Toybox.Curves;

namespace Mobbi.RacingCars;

/// <summary>Models, animations and effects of the pit garage.</summary>
static class PitModels
{
    public const float TurntableHeight = .34f;
    public const float TurntableRadius = 3.55f;

    static readonly Colour red = new(0xD8443A);
    static readonly Colour cream = new(0xFFF0D2);

    /// <summary>Model of the turntable, with a chequered edge and a star in the middle.</summary>
    public static readonly Model Table = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x9AA3BC).WithGloss(.8f))
            .AddCylinder(TurntableRadius, TurntableHeight - .06f, edgeRadius: .08f, segments: 56);
        AddTableEdge(mesh);
        mesh.SetPaint(new Colour(0xC9D0E0).WithGloss(.8f));
        using (mesh.PushTransform(0, .02f, 0))
            mesh.AddCylinder(TurntableRadius - .62f, TurntableHeight - .02f, edgeRadius: .06f, segments: 48);
        mesh.SetPaint(cream);
        using (mesh.PushTransform(new Vector3(0, TurntableHeight, 0), pitch: 90))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1.9f), thickness: .04f, edgeRadius: .02f);
    });

    public static readonly Vector3 RedLightPosition = new(0, 3.88f, -.5f);
    public static readonly Vector3 GreenLightPosition = new(0, 2.72f, -.5f);

    /// <summary>Model of a traffic light without its two bulbs.</summary>
    public static readonly Model LightPost = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .25f)).AddCylinder(radius: .75f, height: .24f, edgeRadius: .1f, segments: 24);
        mesh.AddTube(radius: .14f, segments: 10, new(0, .1f, 0), new(0, 2.1f, 0));
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, 2, 0, new(1.3f, 2.6f, .85f), edgeRadius: .24f);
        mesh.SetPaint(Palette.Night);
        foreach (float y in stackalloc[] { GreenLightPosition.Y, RedLightPosition.Y }) AddLampHousing(mesh, y);
    });

    public static Model CreateBulb(Colour colour) =>
        Model.Create(mesh => mesh.SetPaint(colour.Unlit()).AddSphere(default, new Vector3(.4f, .4f, .2f)));

    /// <summary>Creates the model of a stack of tyres.</summary>
    public static Toy CreateTyres(int count, Colour rimColour) => new()
    {
        Name = "Tyres",
        Model = Model.Create(mesh =>
        {
            for (int i = 0; i < count; i++)
            {
                // The tyres are not exactly above each other.
                float angle = i * 2.4f;
                Vector3 position = new(.07f * MathF.Sin(angle), .38f + i * .72f, .07f * MathF.Cos(angle));
                using (mesh.PushTransform(position, roll: 90))
                    mesh.AddWheel(radius: .92f, thickness: .74f, i % 2 == 0 ? rimColour : Palette.Milk);
            }
        }),
    };

    /// <summary>Creates the model of the back door's frame with a chequered pattern and a rolled-up shutter.</summary>
    public static Toy CreateDoorFrame(float width, float height) => new()
    {
        Name = "Door frame",
        CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Milk);
            mesh.ForBothSides(width / 2 + .3f, x => mesh.AddStandingBox(x, 0, 0, new(.6f, height, .6f), edgeRadius: .12f));
            AddLintel(mesh, width, height + .35f);
            float shutterHeight = height - .3f;
            mesh.SetPaint(red.Mix(Palette.Milk, .25f))
                .AddTube(radius: .42f, segments: 14, new(-width / 2, shutterHeight, .5f), new(width / 2, shutterHeight, .5f));
        }),
    };

    /// <summary>Model of a board on the garage wall with three tools.</summary>
    public static readonly Toy ToolWall = new()
    {
        Name = "Tool wall",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .3f)).AddBox(0, 0, 0, new(3.4f, 2.5f, .16f), edgeRadius: .08f);
            AddTool(mesh, Toy.Spanner(Palette.Poppy), x: -1);
            AddTool(mesh, Toy.Hammer(Palette.Honey), x: 0);
            AddTool(mesh, Toy.Screwdriver(Palette.Ocean), x: 1);
        }),
    };

    /// <summary>Animation clip of the spanner during a repair: three turns of a nut, and a final shake.</summary>
    static readonly Clip fixing = Clip.Once("Fixing", seconds: 1.7f, static (pose, t) =>
    {
        float turns = Arc(t, .05f, .5f) + Arc(t, .5f, .95f) + Arc(t, .95f, 1.4f);
        pose.Rotate(Joint.Body, z: -70 * turns);
        float shakeStrength = InterpolateKeys(t, (0, 0), (.1f, 1), (1.35f, 1), (1.5f, 0));
        pose.Squash(Joint.Body, .1f * SineWave(t, 5) * shakeStrength);
        pose.Move(Joint.Body, y: .25f * Arc(t, 1.35f, 1.7f));
    }) with { Events = [(1.68f, Wrench_BYRC.FixedEvent)] };

    public static readonly AnimatorController WrenchController =
        ObjectControllers.Default.With("Wrench", AnimatorState.WhenTriggered(Wrench_BYRC.FixTrigger, fixing));

    public static readonly ParticleEffect FlyingToolsEffect = new("Nuts and bolts", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Toy.Nut().Model;
        system.StartColourChoices = [Palette.Honey, Palette.Sky, Palette.Poppy];
        system.Size = (.5f, .8f);
        system.Speed = (4, 6.5f);
        system.Gravity = 8;
    });

    /// <summary>Adds black and yellow plates around the edge of the turntable.</summary>
    static void AddTableEdge(MeshBuilder mesh)
    {
        for (int i = 0; i < 16; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Honey : Palette.Night);
            using (mesh.PushTransform(new Vector3(0, TurntableHeight - .1f, 0), yaw: i * 22.5f))
                mesh.AddBox(TurntableRadius - .32f, 0, 0, new(.42f, .12f, 1.22f), edgeRadius: .04f, steps: 1);
        }
    }

    /// <summary>Adds the dark disc behind a bulb of the traffic light, and the visor above it.</summary>
    static void AddLampHousing(MeshBuilder mesh, float y)
    {
        using (mesh.PushTransform(0, y, -.42f)) mesh.AddUprightDisc(radius: .48f, thickness: .08f);
        using (mesh.PushTransform(new Vector3(0, y + .38f, -.62f), pitch: 16))
            mesh.AddBox(new(.95f, .08f, .5f), edgeRadius: .04f, steps: 1);
    }

    /// <summary>Adds the beam above a door, with a row of black and white squares.</summary>
    static void AddLintel(MeshBuilder mesh, float doorWidth, float y)
    {
        const int SquareCount = 22;
        mesh.SetPaint(Palette.Milk).AddBox(0, y, 0, new(doorWidth + 1.2f, .7f, .7f), edgeRadius: .14f);
        for (int i = 0; i < SquareCount; i++)
        {
            float x = (i - 10.5f) * (doorWidth + .6f) / SquareCount;
            mesh.SetPaint(i % 2 == 0 ? Palette.Night : cream)
                .AddBox(x, y, -.32f, new((doorWidth + .6f) / SquareCount, .46f, .12f), edgeRadius: .02f, steps: 1);
        }
    }

    static void AddTool(MeshBuilder mesh, Toy tool, float x)
    {
        using (mesh.PushTransform(new Vector3(x, -.85f, -.16f), scale: .82f)) mesh.AddModel(tool.Model!);
    }
}
