namespace Toybox.Toys.Scenery;

/// <summary>3D model of a room with an open front. Neighbouring rooms share a wall. The origin is the middle of the floor.</summary>
/// <param name="Panels">Colour of the wall panelling and the door frame.</param>
/// <param name="Floor">Colour of the floorboards, or of every other tile in a tiled room.</param>
sealed record Interior(WallCovering Covering, Colour Walls, Colour Panels, Colour Floor)
{
    public const float Width = 20;
    public const float Height = 9;

    const float Front = -3.5f;
    const float Back = 5.2f;
    const float Depth = Back - Front + .8f;
    const float Middle = (Front + Back) / 2;
    const float WallThickness = .7f;

    public required bool HasWindow { get; init; }
    public required bool HasDoor { get; init; }

    public Toy CreateToy(string name)
    {
        List<ToyPiece> pieces = [CreateBackWall(), CreateSideWalls(), CreateBeams()];
        if (HasWindow) pieces.Add(CreateView());
        if (HasDoor) pieces.Add(CreateDoor());
        return new() { Name = name, Role = RenderRole.Backdrop, Pieces = pieces, Model = Model.Create(DrawFloor) };
    }

    ToyPiece CreateBackWall()
    {
        BackWall wall = new(Covering, Walls, Panels, HasWindow);
        return new(CreateWall("Wall", wall.Draw), new(0, 0, Back));
    }

    ToyPiece CreateSideWalls() => new(CreateWall("Side walls", DrawSideWalls));

    static Toy CreateWall(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Role = RenderRole.Wall, CollisionShapes = [], Model = Model.Create(draw) };

    static ToyPiece CreateBeams() =>
        new(new Toy { Name = "Ceiling", Role = RenderRole.Backdrop, Model = Model.Create(DrawBeams) });

    static ToyPiece CreateView()
    {
        Toy view = new() { Name = "View", Role = RenderRole.Backdrop, Model = Model.Create(WindowView.Draw) };
        return new(view, new(RoomWindow.Foot, Back));
    }

    ToyPiece CreateDoor()
    {
        RoomDoor door = new(LeafColour: Panels.Mix(Palette.Carrot, .5f), FrameColour: Panels);
        return new(door.CreateToy(), new(-6.6f, 0, Back - .75f));
    }

    void DrawSideWalls(MeshBuilder mesh)
    {
        mesh.Paint = Walls.Mix(Palette.Milk, .55f).WithGloss(.3f);
        mesh.ForBothSides((Width + WallThickness) / 2, x =>
            mesh.AddStandingBox(x, -.5f, Middle, size: new(WallThickness, Height + .5f, Depth), edgeRadius: .12f));
    }

    /// <summary>Draws the beams along the ceiling and below the floor, which separate the room from other storeys.</summary>
    static void DrawBeams(MeshBuilder mesh)
    {
        const float BeamWidth = Width + 2 * WallThickness;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f).WithGloss(.5f);
        mesh.AddStandingBox(0, Height, Middle, size: new(BeamWidth, .8f, Depth + .6f), edgeRadius: .25f);
        mesh.AddStandingBox(0, -1.1f, Middle, size: new(BeamWidth, .7f, Depth + .1f), edgeRadius: .15f);
    }

    void DrawFloor(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, Middle);
        if (Covering == WallCovering.Tiles) DrawFloorTiles(mesh);
        else mesh.AddBoards(Width, Depth, Floor);
    }

    /// <summary>Draws a chequered floor with white and coloured tiles.</summary>
    void DrawFloorTiles(MeshBuilder mesh)
    {
        const int Columns = 10, Rows = 5;
        const float TileWidth = Width / Columns, TileDepth = Depth / Rows, Joint = .03f;
        mesh.DrawInRow(Columns, TileWidth, column =>
        {
            for (int row = 0; row < Rows; row++)
            {
                mesh.Paint = ((column + row) % 2 == 0 ? Palette.Milk : Floor).WithGloss(.7f);
                mesh.AddStandingBox(0, -.5f, (row + .5f) * TileDepth - Depth / 2, size: new(TileWidth - Joint, .5f, TileDepth - Joint),
                    edgeRadius: .05f);
            }
        });
    }
}
