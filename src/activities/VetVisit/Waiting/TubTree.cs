namespace Mobbi.AtTheVet;

/// <summary>
/// 3D model of a potted fruit tree in the vet's yard, and its perches for pets. Positions are relative to the foot of the tree.
/// </summary>
static class TubTree
{
    /// <summary>Position of the perch for two-legged pets.</summary>
    public static readonly Vector3 TwoLeggedPerch = new(-1, 4.6f, -.95f);

    /// <summary>Position of the perch for four-legged pets.</summary>
    public static readonly Vector3 FourLeggedPerch = new(1, 4.35f, -.95f);

    public static readonly Vector3 BirdPerch = new(0, 5.35f, -.2f);

    public static Toy Toy { get; } = SvgPictures.CreateToy("Tree in a tub", static mesh =>
    {
        DrawTubAndTrunk(mesh);
        DrawTreetop(mesh);
        DrawFruit(mesh);
    });

    /// <summary>Configures the particle system for the leaves that fall when the tree is shaken.</summary>
    public static void ConfigureFallingLeaves(ParticleSystem system)
    {
        ParticleEffect.Confetti.Configure(system);
        system.Bursts.Clear();
        system.PlaysOnStart = false;
        system.Loops = true;
        system.Rate = 16;
        system.Shape = EmissionShape.Cone(angle: 70, radius: 1);
        system.Speed = (.4f, 1.4f);
        system.StartColourChoices = [Palette.Leaf, Palette.Lime];
    }

    static void DrawTubAndTrunk(MeshBuilder mesh)
    {
        mesh.SetPaint(YardColours.LightBlue)
            .AddRevolved(segments: 24, edgeRadius: .1f, new(0, 0), new(.85f, 0), new(1.05f, 1.1f), new(0, 1.1f));
        mesh.SetPaint(new Colour(0x9A6A46)).AddTube(radius: .2f, segments: 8, new(0, 1, 0), new(.08f, 2.2f, 0), new(0, 3.4f, 0));
    }

    static void DrawTreetop(MeshBuilder mesh)
    {
        (Vector3 Position, float Radius)[] tufts =
        [
            (new(-.95f, 3.9f, -.35f), .75f),
            (new(.95f, 3.7f, -.35f), .75f),
            (new(.1f, 4.75f, -.1f), .75f),
            (new(0, 3.4f, -.75f), .7f),
        ];
        mesh.SetPaint(new Colour(0x74C04E)).AddSphere(new(0, 3.9f, 0), new Vector3(1.5f, 1.35f, 1.2f), detail: 13);
        mesh.SetPaint(new Colour(0x86CE5C));
        foreach (var (position, radius) in tufts) mesh.AddSphere(position, radius, detail: 10);
    }

    static void DrawFruit(MeshBuilder mesh)
    {
        Vector2[] positions = [new(-.6f, 4.35f), new(.65f, 4.1f), new(-.1f, 3.5f), new(-1.2f, 3.6f), new(1.15f, 3.4f)];
        mesh.SetPaint(Palette.Poppy);
        foreach (var position in positions) mesh.AddSphere(new(position, -1.15f), radius: .17f, detail: 6);
    }
}
