namespace Mobbi.Farm;

/// <summary>
/// 3D model of the barn, with a loft in the middle and a lower stall on each side. Measured in toy units, with the front at z = 0.
/// </summary>
static class BarnModel
{
    const float Width = 17.8f;
    const float Depth = 5.5f;
    const float LoftWidth = 7.4f;

    /// <summary>Height of the stall walls, in toy units.</summary>
    const float LowWallHeight = 4.2f;

    public static readonly Doorway MainDoorway = new("Main door", 0, 0, Width: 6, Height: 4.4f, Joint.DoorLeft, Joint.DoorRight);
    public static readonly Doorway LeftStallDoorway = new("Left stall", -6.5f, 0, Width: 3, Height: 3.4f, Joint.DoorLeft);
    public static readonly Doorway RightStallDoorway = new("Right stall", 6.5f, 0, Width: 3, Height: 3.4f, Joint.DoorRight);
    public static readonly Doorway LoftDoorway = new("Loft door", 0, 5.2f, Width: 6, Height: 2.7f, Joint.DoorLeft, Joint.DoorRight);

    static readonly Doorway[] doorwaysFromBottom = [MainDoorway, LeftStallDoorway, RightStallDoorway, LoftDoorway];

    /// <summary>Roof panels of the barn's right half: two above the loft, and a flatter one above the stall.</summary>
    static readonly RoofPanel[] roof =
    [
        new(Top: new(0, 11), Bottom: new(2.9f, 9.8f)),
        new(Top: new(2.9f, 9.8f), Bottom: new(4.3f, 7.2f)),
        new(Top: new(4, 5.5f), Bottom: new(9.4f, 4.2f)),
    ];

    public static readonly Toy Toy = new() { Name = "Barn", CollisionShapes = [], Model = Model.Create(Draw) };

    static void Draw(MeshBuilder mesh)
    {
        for (float x = -8.5f; x < 9; x++) DrawBoard(mesh, x);
        DrawBackWalls(mesh);
        DrawFloors(mesh);
        DrawSideWalls(mesh);
        mesh.ForBothSides(1, side =>
        {
            foreach (var panel in roof) panel.Draw(mesh, side);
        });
        DrawWindow(mesh);
    }

    /// <summary>Adds a vertical board to the barn's front wall, from the ground to the roof, with gaps for the doorways.</summary>
    static void DrawBoard(MeshBuilder mesh, float x)
    {
        const float HalfWidth = .499f;
        bool isLight = MathF.Abs(x) % 2 > 1;
        mesh.Paint = Palette.Poppy.Mix(Palette.Carrot, isLight ? .1f : 0).WithGloss(.45f);
        float bottom = 0;
        foreach (var doorway in doorwaysFromBottom.Where(doorway => doorway.ContainsX(x)))
        {
            float height = doorway.SillHeight - bottom;
            if (height > 0) mesh.AddStandingBox(x, bottom, 0, new(1, height, .3f), edgeRadius: .07f, steps: 1);
            bottom = doorway.SillHeight + doorway.Height;
        }
        var (left, right) = (x - HalfWidth, x + HalfWidth);
        var outline = mesh.RoundedOutline(.02f,
            new(left, bottom), new(right, bottom), new(right, GetRoofHeight(right)), new(left, GetRoofHeight(left)));
        mesh.AddExtruded(outline, thickness: .3f, edgeRadius: .07f);
    }

    static float GetRoofHeight(float x)
    {
        float distance = MathF.Abs(x);
        return Array.FindLast(roof, panel => distance > panel.Top.X)!.GetHeight(distance);
    }

    // The colours of the inside are bright, because little light reaches it.
    static void DrawBackWalls(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .45f).WithGloss(0);
        mesh.AddStandingBox(0, 0, Depth, new(Width, LowWallHeight, .2f), edgeRadius: .05f);
        mesh.AddStandingBox(0, 4, 2.8f, new(LoftWidth, 4.4f, .2f), edgeRadius: .05f);
    }

    static void DrawFloors(MeshBuilder mesh)
    {
        const float LoftThickness = .4f;
        mesh.Paint = Palette.Honey.Mix(Palette.Straw, .5f).WithGloss(0);
        mesh.AddStandingBox(0, 0, Depth / 2, new(Width - .2f, .1f, Depth), edgeRadius: .04f);
        mesh.AddStandingBox(0, LoftDoorway.SillHeight - LoftThickness, Depth / 2 - .2f, new(LoftWidth, LoftThickness, Depth + .4f),
            edgeRadius: .1f);
    }

    static void DrawSideWalls(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        mesh.ForBothSides(LoftWidth / 2 + .15f, x => DrawWall(mesh, x, height: 7.6f));
        mesh.ForBothSides(Width / 2 - .05f, x => DrawWall(mesh, x, LowWallHeight));

        static void DrawWall(MeshBuilder mesh, float x, float height) =>
            mesh.AddStandingBox(x, 0, Depth / 2 + .2f, new(.3f, height, Depth), edgeRadius: .05f);
    }

    /// <summary>Adds the round window below the ridge of the roof.</summary>
    static void DrawWindow(MeshBuilder mesh)
    {
        using var window = mesh.PushTransform(0, 9.25f, -.2f);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .72f, thickness: .2f);
        using var pane = mesh.PushTransform(0, 0, -.1f);
        mesh.SetPaint(Palette.Honey.WithGlow(1)).AddUprightDisc(radius: .5f, thickness: .14f);
    }

    /// <summary>Flat roof panel that slopes down from its inner to its outer edge.</summary>
    /// <param name="Top">Position of the inner edge on the right half of the barn.</param>
    /// <param name="Bottom">Position of the outer edge on the right half of the barn.</param>
    sealed record RoofPanel(Vector2 Top, Vector2 Bottom)
    {
        public float GetHeight(float x) => Utils.RemapValue(x, Top.X, Bottom.X, Top.Y, Bottom.Y);

        public void Draw(MeshBuilder mesh, float side)
        {
            var centre = (Top + Bottom) / 2;
            var offset = Bottom - Top;
            float length = offset.Length();
            float slope = float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X));
            using var _ = mesh.PushTransform(new Vector3(side * centre.X, centre.Y, 0), roll: side * slope);
            mesh.Paint = Palette.Night.Mix(Palette.Ocean, .4f);
            mesh.AddBox(0, .25f, Depth / 2 - .3f, new(length + .4f, .34f, Depth + 1), edgeRadius: .14f);
            // Trim along the front edge.
            mesh.SetPaint(Palette.Milk).AddBox(0, -.1f, -.35f, new(length + .2f, .45f, .4f), edgeRadius: .12f);
        }
    }
}
