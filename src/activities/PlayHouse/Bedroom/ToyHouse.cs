namespace Mobbi.PlayHouse;

/// <summary>3D models of the bedroom's toy house, which a kid can enter: the house with its open front, and the door.</summary>
static class ToyHouse
{
    public const float DoorWidth = 1.4f;
    public const float DoorHeight = 1.9f;

    const float HalfWidth = 1;
    const float Depth = 1.3f;
    const float WallHeight = 1.95f;
    const float RidgeHeight = 2.75f;
    const float DoorCornerRadius = .2f;

    /// <summary>3D model of the toy house, without its door. The origin is at the centre of the threshold.</summary>
    public static readonly Model House = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Blossom.Mix(Palette.Milk, .3f);
        DrawFront(mesh);
        mesh.ForBothSides(HalfWidth - .05f, x => mesh.AddStandingBox(x, 0, Depth / 2, new(.1f, WallHeight, Depth), edgeRadius: .04f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(.35f)).DrawAt(new(0, 0, Depth - .05f), DrawBackWall);
        mesh.Paint = Palette.Poppy;
        mesh.ForBothSides(.58f, x => DrawRoofPanel(mesh, x));
        mesh.SetPaint(Palette.Honey.WithGlow(.7f)).DrawAt(new(0, 2.27f, -.06f), DrawHeart);
    });

    /// <summary>3D model of the toy house's door, with a window. Hinged at its left edge.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        var outline = Symbols.CreateRectangle(mesh, DoorWidth, DoorHeight, DoorCornerRadius);
        var window = Symbols.CreateRectangle(mesh, width: 1.08f, height: 1.42f, cornerRadius: .3f, bottom: .34f);
        using var _ = mesh.PushTransform(DoorWidth / 2, .03f, 0);
        mesh.SetPaint(Palette.Lagoon).AddExtruded(outline, thickness: .08f, edgeRadius: .03f, window);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .26f, -.03f, new(1.1f, .07f, .14f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.62f, .8f, -.09f), radius: .08f, detail: 4);
    });

    static void DrawFront(MeshBuilder mesh)
    {
        const float Foot = -.1f;
        var gable = mesh.RoundedOutline(.05f, new(-HalfWidth, Foot), new(HalfWidth, Foot), new(HalfWidth, WallHeight),
            new(0, RidgeHeight), new(-HalfWidth, WallHeight));
        var doorway = Symbols.CreateRectangle(mesh, DoorWidth, DoorHeight + .08f, DoorCornerRadius, bottom: -.03f);
        mesh.AddExtruded(gable, thickness: .1f, edgeRadius: .04f, doorway);
    }

    static void DrawBackWall(MeshBuilder mesh) => mesh.AddStandingBox(new(2 * HalfWidth - .1f, 2, .08f), edgeRadius: .03f);

    /// <summary>Adds one side of the toy house's gable roof to a mesh.</summary>
    static void DrawRoofPanel(MeshBuilder mesh, float x)
    {
        const float Slope = 38.5f;
        using var _ = mesh.PushTransform(new Vector3(x, 2.36f, .58f), roll: -MathF.CopySign(Slope, x));
        mesh.AddBox(new(1.62f, .14f, Depth + .26f), edgeRadius: .06f);
    }

    static void DrawHeart(MeshBuilder mesh) =>
        mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .17f), thickness: .08f, edgeRadius: .03f);
}
