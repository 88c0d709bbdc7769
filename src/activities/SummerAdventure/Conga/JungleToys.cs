namespace Mobbi.SummerAdventure;

/// <summary>Models of the plants in the gorge of the conga line, in world units.</summary>
static class JungleToys
{
    static readonly Colour bark = new(0x6B3F5E);
    static readonly Colour leaf = new(0x2E6E62);

    /// <summary>Position at which a figure starts to slide, relative to the origin of <see cref="Slide"/>.</summary>
    public static readonly Vector3 SlideTop = new(1.75f, 1.62f, 0);

    /// <summary>Position of the lower end of the slide, relative to the origin of <see cref="Slide"/>.</summary>
    public static readonly Vector3 SlideEnd = new(0, .2f, 0);

    /// <summary>Model of a tall tree with a dark crown. The vine hangs between two such trees.</summary>
    public static readonly Model Tree = Model.Create(static mesh =>
    {
        mesh.SetPaint(bark.WithGloss(.25f));
        mesh.AddTube(14, static t => .62f - .25f * t, new(0, -.2f, 0), new(.15f, 2, 0), new(-.05f, 4.4f, 0), new(.1f, 7, 0));
        foreach (var direction in Angle.Directions(5, startAngle: 10)) DrawRoot(mesh, direction);
        DrawCrown(mesh);
        DrawBlossoms(mesh);
    });

    /// <summary>Model of a huge leaf that bends down from a stump and serves as a slide.</summary>
    public static readonly Model Slide = Model.Create(static mesh =>
    {
        DrawSlideStump(mesh);
        DrawSlideLeaf(mesh);
        DrawSlideMidrib(mesh);
    });

    /// <summary>Height of the upper side of <see cref="Perch"/>, in units.</summary>
    public const float PerchHeight = .78f;

    /// <summary>Model of a stump on which a dancer can stand.</summary>
    public static readonly Model Perch = Model.Create(static mesh =>
    {
        mesh.SetPaint(bark.Mix(Palette.Straw, .2f).WithGloss(.25f)).AddRevolved(segments: 22, edgeRadius: .08f, new(0, 0), new(.82f, 0),
            new(.62f, .25f), new(.58f, PerchHeight), new(0, PerchHeight));
        mesh.SetPaint(new Colour(0xF7C98A).WithGloss(.3f)).AddRevolved(new(0, PerchHeight - .01f, 0), segments: 22, edgeRadius: .01f,
            new(0, 0), new(.46f, 0), new(.46f, .02f), new(0, .02f));
        // Small plants around the foot of the stump.
        mesh.SetPaint(leaf.Mix(Palette.Lime, .35f).WithGloss(.3f));
        foreach (var direction in Angle.Directions(5, startAngle: 200))
            mesh.AddSphere(new(direction.X * .7f, .08f, direction.Y * .7f), new Vector3(.25f, .13f, .2f), detail: 4);
    });

    /// <summary>Model of a leaf of the vine.</summary>
    public static readonly Model Leaf = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xB9EE5A).WithGloss(.5f)).AddSphere(new(0, -.19f, 0), new Vector3(.11f, .2f, .03f), detail: 5);
        mesh.AddSphere(new(.14f, -.02f, 0), new Vector3(.15f, .07f, .03f), detail: 4);
    });

    /// <summary>Model of nine fish that swim in the same direction, seen from above.</summary>
    public static readonly Model Shoal = Model.Create(static mesh =>
    {
        const float Spacing = .5f, RowSpacing = .34f, RowShift = .17f;
        mesh.SetPaint(new Colour(0xFFD27A).WithGloss(.2f));
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                DrawFish(mesh, column * Spacing - Spacing + RowShift * row, row * RowSpacing - RowSpacing);
    });

    /// <summary>Adds a tree root that leaves the trunk horizontally and disappears into the ground.</summary>
    static void DrawRoot(MeshBuilder mesh, Vector2 direction)
    {
        mesh.AddTube(8, static t => .24f - .16f * t, PointAt(distance: .3f, height: .7f), PointAt(distance: .85f, height: .15f),
            PointAt(distance: 1.3f, height: -.05f));

        Vector3 PointAt(float distance, float height) => new(direction.X * distance, height, direction.Y * distance);
    }

    static void DrawCrown(MeshBuilder mesh)
    {
        var rim = Angle.Directions(7).Select(static direction => new Vector4(direction.X * 1.7f, 6.5f, direction.Y * 1.3f, 1));
        mesh.SetPaint(leaf.WithGloss(.3f)).AddMetaballs([new(0, 6.9f, 0, 1.5f), .. rim], blendDistance: .25f, detail: 10, floor: 5.4f);
    }

    static void DrawBlossoms(MeshBuilder mesh)
    {
        (float X, float Y)[] positions = [(-1.5f, 5.95f), (-.3f, 5.7f), (1.2f, 5.85f), (2.2f, 6.3f)];
        mesh.SetPaint(new Colour(0xFF6F9E).WithGloss(.5f));
        foreach (var (x, y) in positions) mesh.AddSphere(new Vector3(x, y, -1.45f), radius: .17f);
    }

    static void DrawSlideStump(MeshBuilder mesh)
    {
        const float Height = 1.52f;
        mesh.SetPaint(bark.Mix(Palette.Straw, .2f).WithGloss(.25f));
        mesh.AddRevolved(new(SlideTop.X + .1f, 0, 0), segments: 20, edgeRadius: .08f, new(0, 0), new(.55f, 0), new(.42f, .5f),
            new(.4f, Height), new(0, Height));
    }

    /// <summary>Adds the leaf that serves as a slide. It is a tube that is thickest in the middle and stretched sideways.</summary>
    static void DrawSlideLeaf(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x8FD34A).WithGloss(.6f));
        using var _ = mesh.PushScale(z: 3);
        mesh.AddTube(10, static t => .06f + .15f * MathF.Sin(.5f + 2.35f * t), new(SlideTop.X + .55f, SlideTop.Y - .12f, 0),
            new(SlideTop.X - .1f, SlideTop.Y - .16f, 0), new(.95f, .78f, 0), new(.3f, .12f, 0), new(-.3f, .04f, 0));
    }

    static void DrawSlideMidrib(MeshBuilder mesh)
    {
        const float Z = -.02f;
        mesh.SetPaint(new Colour(0xDDF08A).WithGloss(.5f));
        mesh.AddTube(radius: .05f, segments: 8, new(SlideTop.X + .5f, SlideTop.Y + .02f, Z), new(.98f, .95f, Z), new(.32f, .3f, Z),
            new(-.2f, .2f, Z));
    }

    static void DrawFish(MeshBuilder mesh, float x, float z)
    {
        mesh.AddSphere(new(x, 0, z), new Vector3(.19f, .04f, .08f), detail: 4);
        mesh.AddSphere(new(x - .22f, 0, z), new Vector3(.05f, .03f, .09f), detail: 3);
    }
}
