namespace Toybox.Toys.Scenery;

/// <summary>
/// Models of rooms without a front wall. Neighbouring rooms share a wall. The origin of a room is the middle of its floor.
/// </summary>
static class Interiors
{
    public const float Width = 20;
    public const float Height = 9;
    public const float Front = -3.5f;
    public const float Back = 5.2f;
    public const float WallThickness = .7f;

    const float Depth = Back - Front + .8f;
    const float Middle = (Front + Back) / 2;

    public static Toy CreateRoom(string name, WallCovering covering, Colour walls, Colour panels, Colour floor,
        bool hasWindow, bool hasDoor)
    {
        BackWall backWall = new(covering, walls, panels, hasWindow);
        List<ToyPiece> pieces =
        [
            new(CreatePart("Wall", RenderRole.Wall, backWall.Draw), new(0, 0, Back)),
            new(CreatePart("Side walls", RenderRole.Wall, mesh => DrawSideWalls(mesh, walls))),
            new(new Toy { Name = "Ceiling", Role = RenderRole.Backdrop, Model = Model.Create(DrawBeams) }),
        ];
        if (hasWindow)
        {
            Toy view = new() { Name = "View", Role = RenderRole.Backdrop, Model = Model.Create(WindowView.Draw) };
            pieces.Add(new(view, new(BackWall.WindowFoot, Back)));
        }
        if (hasDoor)
        {
            RoomDoor door = new(LeafColour: panels.Mix(Palette.Carrot, .5f), FrameColour: panels);
            pieces.Add(new(door.CreateToy(), new(-6.6f, 0, Back - .75f)));
        }
        return new() { Name = name, Role = RenderRole.Backdrop, Pieces = pieces, Model = Model.Create(DrawFloor) };

        void DrawFloor(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(0, 0, Middle);
            if (covering == WallCovering.Tiles) DrawFloorTiles(mesh, floor);
            else mesh.AddBoards(Width, Depth, floor);
        }
    }

    static Toy CreatePart(string name, RenderRole role, Action<MeshBuilder> draw) =>
        new() { Name = name, Role = role, CollisionShapes = [], Model = Model.Create(draw) };

    static void DrawSideWalls(MeshBuilder mesh, Colour walls)
    {
        mesh.Paint = walls.Mix(Palette.Milk, .55f).WithGloss(.3f);
        mesh.ForBothSides((Width + WallThickness) / 2, x =>
            mesh.AddStandingBox(x, -.5f, Middle, size: new(WallThickness, Height + .5f, Depth), edgeRadius: .12f));
    }

    /// <summary>Draws the beams at the ceiling and at the floor, which separate the room from other storeys.</summary>
    static void DrawBeams(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f).WithGloss(.5f);
        mesh.AddStandingBox(0, Height, Middle, size: new(Width + 2 * WallThickness, .8f, Depth + .6f), edgeRadius: .25f);
        mesh.AddStandingBox(0, -1.1f, Middle, size: new(Width + 2 * WallThickness, .7f, Depth + .1f), edgeRadius: .15f);
    }

    /// <summary>Adds a chequered floor with white and coloured tiles to the mesh.</summary>
    static void DrawFloorTiles(MeshBuilder mesh, Colour colour)
    {
        const int Columns = 10, Rows = 5;
        const float TileWidth = Width / Columns, TileDepth = Depth / Rows, Joint = .03f;
        mesh.DrawInRow(Columns, TileWidth, column =>
        {
            for (int row = 0; row < Rows; row++)
            {
                mesh.Paint = ((column + row) % 2 == 0 ? Palette.Milk : colour).WithGloss(.7f);
                mesh.AddStandingBox(0, -.5f, (row + .5f) * TileDepth - Depth / 2, size: new(TileWidth - Joint, .5f, TileDepth - Joint),
                    edgeRadius: .05f);
            }
        });
    }
}
