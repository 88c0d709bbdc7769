namespace Mobbi.AtTheVet;

/// <summary>3D models of the pet hotel: boxes with doors, the roof, and the decoys that some boxes contain instead of a pet.</summary>
static class HotelToys
{
    /// <summary>Width of a box in the pet hotel, in units.</summary>
    public const float BoxWidth = 2.8f;

    /// <summary>Height of a normal box in the pet hotel, in units. Tall boxes are twice as high.</summary>
    public const float BoxHeight = 2.75f;

    /// <summary>Depth of a box in the pet hotel, in units.</summary>
    public const float BoxDepth = 2.7f;

    static readonly Colour cushion = new(0xFFF3DC);

    public static float GetBoxHeight(bool isTall) => isTall ? 2 * BoxHeight : BoxHeight;

    public static Toy CreateBox(Colour colour, bool isTall) => CreateProp("Box", mesh =>
    {
        const float WallThickness = .2f;
        float height = GetBoxHeight(isTall);
        var backWallPaint = colour.Mix(Palette.Milk, .35f).WithGlow(.35f);
        mesh.SetPaint(backWallPaint)
            .AddStandingBox(0, 0, BoxDepth / 2 - WallThickness / 2, new(BoxWidth, height, WallThickness), edgeRadius: .05f);
        mesh.SetPaint(colour);
        mesh.ForBothSides(BoxWidth / 2 - WallThickness / 2, x =>
            mesh.AddStandingBox(x, 0, 0, new(WallThickness, height, BoxDepth), edgeRadius: .07f));
        mesh.AddStandingBox(0, 0, 0, new(BoxWidth, .22f, BoxDepth), edgeRadius: .07f);
        mesh.AddStandingBox(0, height - WallThickness, 0, new(BoxWidth, WallThickness, BoxDepth), edgeRadius: .07f);
        mesh.SetPaint(cushion).AddStandingBox(0, .2f, 0, new(BoxWidth - .5f, .14f, BoxDepth - .5f), edgeRadius: .07f);
    });

    /// <summary>Creates the model of the door of a box in the pet hotel. The origin is at the hinge, on the left edge.</summary>
    public static Toy CreateDoor(Colour colour, bool isTall) => CreateProp("Door", mesh =>
    {
        float height = GetBoxHeight(isTall) - .3f;
        float width = BoxWidth - .3f;
        mesh.SetPaint(colour.Mix(Palette.Milk, .3f)).AddBox(width / 2, height / 2, 0, new(width, height, .16f), edgeRadius: .08f);
        DrawDoorPawPrint(mesh, width / 2, height / 2);
        DrawDoorKnob(mesh, width, height);
    });

    public static Toy Roof { get; } = CreateProp("Roof", static mesh =>
    {
        const float HalfWidth = 1.5f * BoxWidth + .55f;
        mesh.SetPaint(new Colour(0xFFF3DC)).AddStandingBox(0, 0, 0, new(2 * HalfWidth - .5f, .3f, BoxDepth + .5f), edgeRadius: .1f);
        DrawGable(mesh, HalfWidth);
        DrawGablePawPrint(mesh);
    });

    /// <summary>
    /// 3D model of a clock without hands, which is a decoy in a box of the pet hotel. It faces along the positive z axis, like the pets.
    /// </summary>
    public static Toy Clock { get; } = CreateProp("Clock", static mesh =>
    {
        mesh.SetPaint(Palette.Lagoon)
            .AddRevolved(default, segments: 20, edgeRadius: .06f, new(0, 0), new(.6f, 0), new(.6f, .25f), new(0, .25f));
        using (mesh.PushTransform(0, 1.1f, 0, yaw: 180)) mesh.AddClockFace(Palette.Lagoon);
        mesh.SetPaint(Palette.Honey);
        mesh.ForBothSides(.6f, x => mesh.AddSphere(new(x, 1.95f, 0), radius: .25f, detail: 6));
    });

    public static Toy Pot { get; } = CreateProp("Pot", static mesh =>
    {
        mesh.SetPaint(Palette.Carrot)
            .AddRevolved(default, segments: 20, edgeRadius: .06f, new(0, 0), new(.45f, 0), new(.6f, .6f), new(0, .6f));
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .07f, segments: 6, new(0, .6f, 0), new(0, 1.5f, 0));
    });

    public static Toy CreatePetals(Colour colour) => CreateProp("Petals", mesh =>
    {
        foreach (var direction in Angle.Directions(7))
            mesh.SetPaint(colour).AddSphere(new(direction.X * .5f, 0, direction.Y * .5f), new Vector3(.26f, .13f, .26f), detail: 6);
        mesh.SetPaint(Palette.Honey).AddSphere(default, new Vector3(.28f, .2f, .28f), detail: 6);
    });

    public static Toy CreateProp(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };

    static void DrawDoorPawPrint(MeshBuilder mesh, float x, float y)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(x, y - .12f, -.08f), new Vector3(.42f, .34f, .08f), detail: 8);
        for (int toe = 0; toe < 4; toe++)
        {
            float toeHeight = toe is 1 or 2 ? .5f : .3f;
            mesh.AddSphere(new(x - .45f + .3f * toe, y + toeHeight, -.08f), new Vector3(.14f, .19f, .07f), detail: 6);
        }
    }

    static void DrawDoorKnob(MeshBuilder mesh, float doorWidth, float doorHeight) =>
        mesh.SetPaint(Palette.Honey).AddSphere(new(doorWidth - .3f, doorHeight / 2 - .3f, -.16f), radius: .15f, detail: 6);

    static void DrawGable(MeshBuilder mesh, float halfWidth)
    {
        const float GableHeight = 1.35f;
        using var _ = mesh.PushTransform(new Vector3(0, .3f, 0));
        var outline = mesh.RoundedOutline(.15f,
            new(-halfWidth, 0), new(halfWidth, 0), new(halfWidth - 1.3f, GableHeight), new(1.3f - halfWidth, GableHeight));
        mesh.SetPaint(new Colour(0xE0554A)).AddExtruded(outline, BoxDepth + .9f, edgeRadius: .12f);
    }

    static void DrawGablePawPrint(MeshBuilder mesh)
    {
        const float Z = -BoxDepth / 2 - .47f;
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .72f, Z), new Vector3(.36f, .28f, .08f), detail: 8);
        for (int toe = 0; toe < 4; toe++)
        {
            float y = toe is 1 or 2 ? 1.18f : 1.02f;
            mesh.AddSphere(new(-.42f + .28f * toe, y, Z), new Vector3(.12f, .15f, .07f), detail: 6);
        }
    }
}
