namespace Mobbi.RacingCars;

/// <summary>3D models of objects on the race track: obstacles, ramps and speed boosters.</summary>
static class ObstacleModels
{
    public static readonly Model BananaPeel = Model.Create(static mesh =>
    {
        const int StripCount = 4;
        for (int i = 0; i < StripCount; i++)
        {
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 360 / StripCount + 20)) AddPeelStrip(mesh);
        }
        // Stalk.
        mesh.SetPaint(Palette.Cocoa).AddTube(8, static t => .17f - .04f * t, new(0, .95f, 0), new(.1f, 1.55f, 0));
    });

    public static readonly Model Ramp = Model.Create(static mesh =>
    {
        const float HalfLength = 2.6f;
        const float Height = 1.7f;
        using var forward = mesh.PushTransform(Vector3.Zero, yaw: -90);
        var wedge = mesh.RoundedOutline(.12f, new(-HalfLength, 0), new(HalfLength, 0), new(HalfLength, Height));
        mesh.SetPaint(Palette.Ocean).AddExtruded(wedge, thickness: 4.6f, edgeRadius: .1f);
        AddRampChevrons(mesh);
    });

    public static readonly Model Puddle = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x6FC7EE).WithGloss(1));
        mesh.AddMetaballs([new(0, -.5f, 0, 1.35f), new(1.3f, -.5f, .6f, 1), new(-1.25f, -.5f, -.5f, 1.1f), new(.3f, -.5f, -1.1f, .95f)],
            blendDistance: .6f, detail: 10, floor: .02f);
    });

    public static readonly Model SpeedBooster = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Plum).AddStandingBox(0, 0, 0, new(5, .14f, 6.4f), edgeRadius: .07f);
        const int ArrowCount = 3;
        const float ArrowSpacing = 1.9f;
        const float FirstArrowZ = -2.1f;
        for (int i = 0; i < ArrowCount; i++)
        {
            var colour = i % 2 == 0 ? Palette.Honey : Palette.Sky;
            mesh.SetPaint(colour.Unlit());
            using (mesh.PushTransform(0, .18f, i * ArrowSpacing + FirstArrowZ)) AddBoosterArrow(mesh);
        }
    });

    /// <summary>Adds a strip of banana peel to the mesh, with its light inner side.</summary>
    static void AddPeelStrip(MeshBuilder mesh)
    {
        Vector3[] outside = [new(0, .95f, 0), new(.45f, .85f, 0), new(.95f, .3f, 0), new(1.55f, .14f, 0)];
        Vector3[] inside = [new(.1f, .74f, 0), new(.5f, .66f, 0), new(.95f, .16f, 0), new(1.45f, .08f, 0)];
        int stepCount = mesh.GetStepCount(4, min: 2);
        mesh.SetPaint(new Colour(0xFFD83A))
            .AddTube(segments: 10, static t => .3f * (1 - .75f * t), Splines.CreateCatmullRomCurve(outside, stepCount));
        mesh.SetPaint(new Colour(0xFFF3C9))
            .AddTube(segments: 8, static t => .2f * (1 - .8f * t), Splines.CreateCatmullRomCurve(inside, stepCount));
    }

    /// <summary>Adds three chevrons to the mesh, pointing up the slope of the ramp.</summary>
    static void AddRampChevrons(MeshBuilder mesh)
    {
        const float Slope = 18;
        const float Spacing = 1.4f;
        const float Rise = .46f;
        const float LowestY = .42f;
        for (int i = 0; i < 3; i++)
        {
            Vector3 position = new((i - 1) * Spacing, LowestY + i * Rise, 0);
            mesh.SetPaint(i == 1 ? Palette.Milk : Palette.Honey);
            using (mesh.PushTransform(position, roll: Slope)) AddRampChevron(mesh);
        }
    }

    static void AddRampChevron(MeshBuilder mesh)
    {
        using var flat = mesh.PushTransform(Vector3.Zero, pitch: 90);
        var chevron = mesh.RoundedOutline(.04f,
            new(-.35f, -1.5f), new(.1f, -1.5f), new(.65f, 0), new(.1f, 1.5f), new(-.35f, 1.5f), new(.2f, 0));
        mesh.AddExtruded(chevron, thickness: .12f, edgeRadius: .03f);
    }

    static void AddBoosterArrow(MeshBuilder mesh)
    {
        using var flat = mesh.PushTransform(Vector3.Zero, pitch: 90);
        var arrow = mesh.RoundedOutline(.05f,
            new(-1.9f, -.5f), new(0, .55f), new(1.9f, -.5f), new(1.9f, .25f), new(0, 1.3f), new(-1.9f, .25f));
        mesh.AddExtruded(arrow, thickness: .12f, edgeRadius: .04f);
    }
}
