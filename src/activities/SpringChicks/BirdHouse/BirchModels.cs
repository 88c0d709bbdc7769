namespace Mobbi.SpringToLife;

/// <summary>3D models of the birches and the tree stump at the bird house.</summary>
static class BirchModels
{
    static readonly Colour bark = new(0xFBF8F2);

    /// <summary>3D model of the wide tree stump that the bird house stands on.</summary>
    public static readonly Model Stump = Model.Create(DrawStump);

    public static readonly Toy Birch = new()
    {
        Name = "Birch",
        Model = Model.Create(DrawBirch),
        CollisionShapes = [CollisionShape.Box(new(2, 9, 1), new(0, 4.5f, 0))],
    };

    static void DrawStump(MeshBuilder mesh)
    {
        using var oval = mesh.PushScale(z: .42f);
        Vector2[] trunk = [new(0, -.1f), new(5.15f, -.1f), new(4.7f, .3f), new(4.5f, 1.05f), new(4.35f, 1.2f), new(0, 1.2f)];
        mesh.Paint = bark.WithGloss(.15f);
        mesh.AddRevolved(segments: 40, edgeRadius: .12f, trunk);

        Vector2[] cutSurface = [new(0, 0), new(4.25f, 0), new(4.2f, .07f), new(0, .07f)];
        mesh.Paint = Palette.Straw.WithGloss(.15f);
        mesh.AddRevolved(new(0, 1.15f, 0), segments: 40, edgeRadius: .03f, cutSurface);
        DrawMarksOnStump(mesh);
    }

    // Draws the dark marks in the bark at the front.
    static void DrawMarksOnStump(MeshBuilder mesh)
    {
        const float BarkRadius = 4.58f;
        mesh.Paint = Palette.Night.Mix(Palette.Milk, .25f);
        foreach (var (i, direction) in Angle.DirectionsBetween(200, 340, steps: 9).Index())
        {
            Vector3 mark = new(direction.X * BarkRadius, .35f + i % 3 * .22f, direction.Y * BarkRadius);
            mesh.AddSphere(mark, new Vector3(.3f, .05f, .12f), detail: 4);
        }
    }

    static void DrawBirch(MeshBuilder mesh)
    {
        mesh.Paint = bark.WithGloss(.2f);
        mesh.AddTube(12, static t => .42f - .2f * t, new(0, -.1f, 0), new(.12f, 4, 0), new(-.05f, 8.5f, 0));
        DrawMarksOnTrunk(mesh);
        DrawCrown(mesh);
    }

    static void DrawMarksOnTrunk(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Milk, .2f);
        for (int i = 0; i < 8; i++)
        {
            Vector3 mark = new(.1f * MathF.Sin(i * 2.3f), .6f + i * .72f, -.34f + i * .012f);
            mesh.AddSphere(mark, new Vector3(.2f, .05f, .07f), detail: 4);
        }
    }

    static void DrawCrown(MeshBuilder mesh)
    {
        Vector4[] crown =
        [
            new(0, 7.4f, 0, 1.5f),
            new(-1.15f, 6.5f, .1f, 1.05f),
            new(1.2f, 6.7f, .1f, 1.1f),
            new(.1f, 9, 0, 1.1f),
            new(-.7f, 8.4f, .2f, .95f),
            new(.85f, 8.2f, .2f, .95f),
        ];
        mesh.Paint = new Colour(0xBFE38B).WithGloss(.3f);
        mesh.AddMetaballs(crown, blendDistance: .2f, detail: 10);
    }
}
