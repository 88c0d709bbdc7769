namespace Mobbi.UnderTheSea;

/// <summary>3D model of the underwater flower shop in a large seashell. The origin is in the doorway, 1 unit above the sea floor.</summary>
static class ShellShop
{
    static readonly Colour shell = new(0xFF9DB0);
    static readonly Colour pearl = new(0xFFE6DC);

    // Whorls of the shell's spire, from the lowest to the highest.
    static readonly Whorl[] whorls =
    [
        new(Height: .75f, Radius: 1.45f, HalfThickness: .55f, PearlCount: 9, PearlRadius: .2f),
        new(Height: 1.33f, Radius: 1.12f, HalfThickness: .5f, PearlCount: 8, PearlRadius: .165f),
        new(Height: 1.83f, Radius: .79f, HalfThickness: .45f, PearlCount: 7, PearlRadius: .13f),
        new(Height: 2.25f, Radius: .46f, HalfThickness: .4f, PearlCount: 6, PearlRadius: .095f),
    ];

    public static Model Model => field ??= Model.Create(static mesh =>
    {
        mesh.SetPaint(shell.WithGloss(.6f)).AddSphere(new(0, -.1f, 1.55f), new Vector3(1.95f, 1.5f, 1.6f), detail: 10);
        using (mesh.PushTransform(new Vector3(-.5f, .3f, 1.7f), roll: 52)) DrawSpire(mesh);
        DrawDoorway(mesh);
        DrawAwning(mesh);
    });

    static void DrawSpire(MeshBuilder mesh)
    {
        foreach (var (i, whorl) in whorls.Index())
        {
            Vector3 size = new(whorl.Radius, whorl.HalfThickness, whorl.Radius);
            mesh.SetPaint(shell.Mix(pearl, i % 2 == 0 ? .55f : 0).WithGloss(.6f)).AddSphere(new(0, whorl.Height, 0), size, detail: 7);
            mesh.SetPaint(pearl.WithGloss(.8f));
            float pearlHeight = whorl.Height + .12f;
            foreach (var position in GroundPlan.PointsOnCircle(whorl.PearlCount, .95f * whorl.Radius, pearlHeight, startAngle: 20 * i))
                mesh.AddSphere(position, whorl.PearlRadius, detail: 3);
        }
        mesh.AddSphere(new(0, 2.75f, 0), new Vector3(.2f, .4f, .2f), detail: 4);
    }

    static void DrawDoorway(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x5A1C48)).AddSphere(new(0, -.2f, .08f), new Vector3(.85f, .95f, .24f), detail: 8);
        var frame = Angle.DirectionsBetween(-60, 240, steps: 14)
            .Select(static direction => new Vector3(direction.X * .92f, direction.Y * 1.02f - .2f, .02f));
        mesh.SetPaint(pearl.WithGloss(.9f)).AddTube(radius: .15f, segments: 8, [.. frame]);
    }

    // Adds a striped awning to the mesh. It curves down towards its sides.
    static void DrawAwning(MeshBuilder mesh)
    {
        for (int i = -3; i <= 3; i++)
        {
            using var _ = mesh.PushTransform(new Vector3(i * .34f, 1.12f - .02f * i * i, .12f), pitch: -32);
            mesh.SetPaint((i % 2 == 0 ? Palette.Lagoon : Palette.Milk).WithGloss(.3f))
                .AddSphere(default, new Vector3(.2f, .09f, .58f), detail: 4);
        }
    }

    /// <summary>Whorl of the shell's spire, with a ring of pearls around it.</summary>
    readonly record struct Whorl(float Height, float Radius, float HalfThickness, int PearlCount, float PearlRadius);
}
