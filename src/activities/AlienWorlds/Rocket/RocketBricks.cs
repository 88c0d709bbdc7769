namespace Mobbi.SpaceShuttle;

/// <summary>Shapes of the rocket bricks, and the design of the first rocket.</summary>
static class RocketBricks
{
    /// <summary>Depth of a rocket brick, in units. Each brick is two pegs deep.</summary>
    const float Depth = 2 * Grid.PegSpacing - Grid.Gap;

    static readonly Colour white = new(0xFBF8F0);
    static readonly Colour orange = new(0xFF6A2B);
    static readonly Colour teal = new(0x1FA9A6);
    static readonly Colour steel = new(0x8C98B4);
    static readonly Colour night = new(0x2B3350);

    /// <summary>Shape of the engine brick: a block with a nozzle at the bottom.</summary>
    public static readonly BrickShape Engine = new("Engine", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        Vector2[] nozzleProfile = [new(0, .02f), new(.34f, .02f), new(.66f, .02f), new(.5f, .3f), new(.36f, .5f), new(0, .5f)];
        mesh.SetPaint(steel.WithGloss(.8f)).AddRevolved(segments: 26, edgeRadius: .05f, nozzleProfile);
        mesh.SetPaint(Palette.Honey.Unlit())
            .AddRevolved(segments: 20, edgeRadius: .03f, new(0, 0), new(.42f, 0), new(.42f, .04f), new(0, .05f));
        mesh.SetPaint(Paint.Tinted.WithGloss(1)).AddStandingBox(0, size.Y * .46f, 0, new(size.X, size.Y * .54f, Depth), edgeRadius: .06f);
    });

    /// <summary>Shape of a hull brick, with a stripe and a star.</summary>
    public static readonly BrickShape Hull = new("Hull", pegs: "ooo", layers: 2, static (mesh, size) =>
    {
        AddBlock(mesh, size, edgeRadius: .08f);
        mesh.SetPaint(teal.WithGloss(1))
            .AddStandingBox(0, size.Y * .1f, 0, new(size.X + .02f, size.Y * .2f, Depth + .03f), edgeRadius: .05f);
        mesh.SetPaint(orange.WithGloss(1));
        using (mesh.PushTransform(0, size.Y * .62f, -Depth / 2 - .02f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .25f), thickness: .08f, edgeRadius: .03f);
    });

    /// <summary>Shape of a seat brick with a backrest, for one astronaut.</summary>
    public static readonly BrickShape Seat = new("Seat", pegs: "..", layers: 1, static (mesh, size) =>
    {
        AddBlock(mesh, size, edgeRadius: .07f);
        mesh.AddStandingBox(0, .2f, Depth / 2 - .14f, new(size.X, 1.05f, .24f), edgeRadius: .1f);
        mesh.SetPaint(night).AddStandingBox(0, size.Y - .02f, -.06f, new(size.X - .3f, .05f, Depth - .45f), edgeRadius: .02f);
    });

    /// <summary>Shape of a window brick: a block with a round window.</summary>
    public static readonly BrickShape Window = new("Window", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        AddBlock(mesh, size, edgeRadius: .08f);
        using (mesh.PushTransform(new Vector3(0, size.Y / 2, -Depth / 2), pitch: -90)) DrawPorthole(mesh);
    });

    /// <summary>
    /// Bricks of the first rocket, which the player can rebuild. X is measured in pegs from the centre, and layers are counted upwards from
    /// the ground. The lowest bricks stand on the plinth.
    /// </summary>
    public static readonly (BrickShape Shape, Colour Colour, float X, int Layer)[] FirstRocket =
    [
        (Engine, orange, X: -2, Layer: 1),
        (Engine, teal, X: 0, Layer: 1),
        (Engine, orange, X: 2, Layer: 1),
        (Hull, white, X: -1.5f, Layer: 3),
        (Hull, white, X: 1.5f, Layer: 3),
        (Seat, teal, X: -2, Layer: 5),
        (Window, white, X: 0, Layer: 5),
        (Seat, teal, X: 2, Layer: 5),
        (BrickShape.Brick(width: 2, layers: 1), orange, X: 0, Layer: 7),
        (BrickShape.Cone(width: 2, layers: 3), orange, X: 0, Layer: 8),
    ];

    /// <summary>Picture of the first rocket, which the player can rebuild.</summary>
    public static Texture Picture { get; } = new Portrait
    {
        Width = 340,
        Yaw = 12,
        Pitch = 6,
        Margin = .05f,
        Customise = static sceneObject =>
        {
            foreach (var (shape, colour, x, layer) in FirstRocket)
                sceneObject.AddChild(shape.Name, Grid.GetPosition(x, layer, 0)).WithModel(shape.Model, colour);
        },
    }.CreateTexture();

    // Adds a box as large as the brick, in the colour of the brick.
    static void AddBlock(MeshBuilder mesh, Vector2 size, float edgeRadius) =>
        mesh.SetPaint(Paint.Tinted.WithGloss(1)).AddStandingBox(new(size.X, size.Y, Depth), edgeRadius);

    static void DrawPorthole(MeshBuilder mesh)
    {
        var glass = Palette.Sky.Mix(Palette.Ocean, .25f).WithGloss(1);
        mesh.SetPaint(Palette.Honey.WithGloss(1));
        mesh.AddRevolved(segments: 30, edgeRadius: .04f, new(.26f, -.02f), new(.4f, -.02f), new(.4f, .08f), new(.26f, .08f));
        mesh.SetPaint(glass).AddRevolved(segments: 28, edgeRadius: .03f, new(0, 0), new(.3f, 0), new(.3f, .03f), new(0, .07f));
    }
}
