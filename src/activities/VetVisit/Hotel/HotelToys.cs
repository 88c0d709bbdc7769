namespace Mobbi.AtTheVet;

/// <summary>3D models for the pet hotel: the boxes, their doors and the roof.</summary>
static class HotelToys
{
    /// <summary>Width of a pet hotel box, in units.</summary>
    public const float BoxWidth = 2.8f;

    /// <summary>Height of a normal pet hotel box, in units. Tall boxes are twice as high.</summary>
    public const float BoxHeight = 2.75f;

    /// <summary>Depth of a pet hotel box, in units.</summary>
    public const float BoxDepth = 2.7f;

    static readonly Colour cream = new(0xFFF3DC);

    static readonly PawPrint gablePrint = new()
    {
        Pad = new(0, .72f, -BoxDepth / 2 - .47f),
        PadSize = new(.36f, .28f, .08f),
        ToeSize = new(.12f, .15f, .07f),
        FirstToeX = -.42f,
        ToeSpacing = .28f,
        OuterToeY = 1.02f,
        InnerToeY = 1.18f,
    };

    /// <summary>Shape of a paw print, with four toes in an arc above the pad.</summary>
    readonly record struct PawPrint
    {
        /// <summary>Centre of the pad. The toes are at the same depth.</summary>
        public Vector3 Pad { get; init; }

        public Vector3 PadSize { get; init; }
        public Vector3 ToeSize { get; init; }
        public float FirstToeX { get; init; }
        public float ToeSpacing { get; init; }
        public float OuterToeY { get; init; }
        public float InnerToeY { get; init; }
    }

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
        mesh.SetPaint(cream).AddStandingBox(0, .2f, 0, new(BoxWidth - .5f, .14f, BoxDepth - .5f), edgeRadius: .07f);
    });

    /// <summary>Creates a 3D model of a pet hotel box's door. The origin is at the hinge, on the left.</summary>
    public static Toy CreateDoor(Colour colour, bool isTall) => CreateProp("Door", mesh =>
    {
        float height = GetBoxHeight(isTall) - .3f;
        float width = BoxWidth - .3f;
        mesh.SetPaint(colour.Mix(Palette.Milk, .3f)).AddBox(width / 2, height / 2, 0, new(width, height, .16f), edgeRadius: .08f);
        DrawPawPrint(mesh, CreateDoorPrint(width / 2, height / 2));
        DrawDoorKnob(mesh, width, height);
    });

    public static Toy Roof { get; } = CreateProp("Roof", static mesh =>
    {
        const float HalfWidth = 1.5f * BoxWidth + .55f;
        mesh.SetPaint(cream).AddStandingBox(0, 0, 0, new(2 * HalfWidth - .5f, .3f, BoxDepth + .5f), edgeRadius: .1f);
        DrawGable(mesh, HalfWidth);
        DrawPawPrint(mesh, gablePrint);
    });

    public static Toy CreateProp(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = [] };

    /// <summary>Creates the paw print for a door, slightly above a point.</summary>
    static PawPrint CreateDoorPrint(float x, float y) => new()
    {
        Pad = new(x, y - .12f, -.08f),
        PadSize = new(.42f, .34f, .08f),
        ToeSize = new(.14f, .19f, .07f),
        FirstToeX = x - .45f,
        ToeSpacing = .3f,
        OuterToeY = y + .3f,
        InnerToeY = y + .5f,
    };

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

    static void DrawPawPrint(MeshBuilder mesh, PawPrint print)
    {
        const int ToeCount = 4;
        mesh.SetPaint(Palette.Milk).AddSphere(print.Pad, print.PadSize, detail: 8);
        for (int toe = 0; toe < ToeCount; toe++)
        {
            bool isOuterToe = toe is 0 or ToeCount - 1;
            float x = print.FirstToeX + print.ToeSpacing * toe;
            float y = isOuterToe ? print.OuterToeY : print.InnerToeY;
            mesh.AddSphere(new(x, y, print.Pad.Z), print.ToeSize, detail: 6);
        }
    }
}
