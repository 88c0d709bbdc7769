namespace Mobbi.FireRescue;

/// <summary>3D models of the pool in the meadow, in world units. The deep end is on the left.</summary>
static class PoolModels
{
    public const float Depth = .75f;
    public const float Left = -4.4f;
    public const float Right = -.7f;
    public const float Front = -3.7f;
    public const float Back = -.6f;

    static readonly Colour tiles = new(0x8FE0EC);
    static readonly Colour rimColour = new(0xFFF3DC);
    static readonly Colour puddleBlue = new(0x58ACD8);
    static readonly Colour puddleHighlight = new(0x9ED8F2);

    public static readonly Vector3 Middle = new((Left + Right) / 2, 0, (Front + Back) / 2);

    /// <summary>Mask that cuts a hole in the meadow for the pool.</summary>
    public static readonly Model Opening = BackdropParts.CreateModel(static mesh => AddPoolSurface(mesh, top: .012f, Palette.Milk));

    public static readonly Model Surface = BackdropParts.CreateModel(static mesh => AddPoolSurface(mesh, top: 0, Paint.Tinted));

    public static readonly Model Basin = BackdropParts.CreateModel(static mesh =>
    {
        const float ShallowFloor = -.1f;
        Vector3 farLeft = new(Left, -Depth, Back);
        Vector3 nearLeft = new(Left, -Depth, Front);
        Vector3 farRight = new(Right, ShallowFloor, Back);
        Vector3 nearRight = new(Right, ShallowFloor, Front);
        AddFace(mesh, tiles, new(-.2f, 1, 0), nearLeft, farLeft, farRight, nearRight);
        AddFace(mesh, tiles.Mix(Palette.Lagoon, .18f), -Vector3.UnitZ, farLeft, farLeft with { Y = 0 }, farRight with { Y = 0 }, farRight);
        AddFace(mesh, tiles.Mix(Palette.Lagoon, .3f), Vector3.UnitX, nearLeft, nearLeft with { Y = 0 }, farLeft with { Y = 0 }, farLeft);
        AddWaterMark(mesh);
    });

    public static readonly Model Rim = Model.Create(static mesh =>
    {
        mesh.Paint = rimColour.WithGloss(.5f);
        using var _ = mesh.PushTransform(new Vector3(0, .03f, 0), pitch: 90);
        mesh.AddExtruded(CreatePoolOutline(growth: .32f), thickness: .16f, edgeRadius: .07f, CreatePoolOutline(growth: 0));
    });

    public static readonly Model Puddle = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = puddleBlue.WithGloss(1);
        using var _ = mesh.PushTransform(new Vector3(0, .015f, 0), pitch: 90);
        Vector2[] shore =
            [.. Angle.Directions(18).Select(static (direction, i) => direction * new Vector2(.95f, .5f) * (1 + .1f * MathF.Sin(i * 1.1f)))];
        mesh.AddExtruded(Outline.SmoothClosed(shore), thickness: .02f, edgeRadius: .008f);
        mesh.Paint = puddleHighlight.WithGloss(1);
        var highlight = Outline.SmoothClosed([.. shore.Select(static point => point * .72f)]);
        using (mesh.PushTransform(-.12f, .06f, -.012f)) mesh.AddExtruded(highlight, thickness: .02f, edgeRadius: .008f);
    });

    public static readonly Model Reeds = Model.Create(static mesh =>
    {
        for (int i = -3; i <= 3; i++)
        {
            float height = 3.4f - .35f * Math.Abs(i);
            float x = .2f * i;
            bool hasCattail = i % 2 == 0;
            mesh.Paint = (hasCattail ? Palette.Leaf : Palette.Lime).WithGloss(.3f);
            mesh.AddTube(6, t => .1f - .05f * t, new(x, -.1f, 0), new(x * 1.4f, height / 2, .08f * i), new(x * 2.4f, height, 0));
            if (!hasCattail) continue;
            mesh.Paint = Palette.Cocoa.WithGloss(.3f);
            mesh.AddSphere(new(x * 2.2f, height - .2f, 0), new Vector3(.17f, .45f, .17f), detail: 5);
        }
    });

    // Adds the stripe on the back wall of the pool that marks the water level.
    static void AddWaterMark(MeshBuilder mesh)
    {
        const float Bottom = -.17f;
        const float Top = -.08f;
        const float Z = Back - .01f;
        AddFace(mesh, Palette.Poppy.Mix(Palette.Milk, .2f), -Vector3.UnitZ,
            new(Left, Bottom, Z), new(Left, Top, Z), new(Right, Top, Z), new(Right, Bottom, Z));
    }

    static void AddFace(MeshBuilder mesh, Paint paint, Vector3 normal, params ReadOnlySpan<Vector3> corners)
    {
        mesh.Paint = paint.WithGloss(.4f);
        mesh.AddQuad(mesh.AddVertex(corners[0], normal), mesh.AddVertex(corners[1], normal), mesh.AddVertex(corners[2], normal),
            mesh.AddVertex(corners[3], normal));
    }

    // Adds a thin plate with the outline of the pool.
    static void AddPoolSurface(MeshBuilder mesh, float top, Paint paint)
    {
        mesh.Paint = paint;
        using var _ = mesh.PushTransform(new Vector3(0, top - .01f, 0), pitch: 90);
        mesh.AddExtruded(CreatePoolOutline(growth: 0), thickness: .02f, edgeRadius: .005f);
    }

    // Returns the outline of the pool in the x-z plane, enlarged by a distance.
    static Outline CreatePoolOutline(float growth)
    {
        float left = Left - growth;
        float right = Right + growth;
        float front = Front - growth;
        float back = Back + growth;
        return Outline.RoundedClosed(.35f + growth, steps: 6, new(left, front), new(right, front), new(right, back), new(left, back));
    }
}
