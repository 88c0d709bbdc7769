using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Framework.Tests;

/// <summary>Test scene with a maze board of seven by three cells. A cell is 75 pixels wide on the screen.</summary>
sealed class MazeTestScene : Scene
{
    const float Cell = 150;
    const int Columns = 7;
    const int Rows = 3;

    // Size of a maze cell on the screen, in pixels. The user interface is designed for a screen that is twice as large.
    const float PixelsPerCell = Cell / 2;

    public UiRect Board { get; private set; } = null!;

    public MobbiMazeSettings Settings { get; private set; } = null!;

    public MazePiecePool Pool { get; private set; } = null!;

    public MobbiDraggableMazePiece Player { get; private set; } = null!;

    public Dictionary<(int, int), MobbiMazePiece> Tiles { get; } = [];

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 0, -10), name: "Camera");
        camera.OrthographicSize = 4.8f;
        var root = Add("Canvas").Add<UiRoot>(root =>
        {
            root.Camera = camera;
            root.ReferenceSize = new(2560, 1440);
            root.HeightMatchWeight = 1;
            root.PlaneDistance = 10;
        });
        Board = root.Rect.AddChild("Board", new(Columns * Cell, Rows * Cell));
        Board.Pivot = default;
        Board.AnchoredPosition = -Board.Size / 2;
        Settings = Add<MobbiMazeSettings>();
        Settings.mazeParent = Board;
        Settings.mazeSize = new(Columns, Rows);
        var player = AddTemplate<MobbiDraggableMazePiece>("Player", colliderSize: 120, piece => ConfigurePlayer(piece, camera));
        var target = AddTemplate<MobbiTargetMazePiece>("Target", colliderSize: 10, piece => piece.Get<BoxCollider>()!.IsTrigger = true);
        var path = AddTemplate<MobbiPathMazePiece>("Path", colliderSize: 0);
        var wall = AddTemplate<MobbiWallMazePiece>("Wall", colliderSize: Cell);
        Pool = new(player, target, path, wall, Board.Transform);
        Pool.Init(Columns * Rows);
    }

    /// <summary>Returns the position of a piece in a cell, relative to the lower left corner of the board.</summary>
    public static Vector3 GetPosition(int x, int y) => new(x * Cell, y * Cell, 0);

    /// <summary>Replaces the maze on the board.</summary>
    /// <param name="rows">Rows of cells from top to bottom: <c>#</c> is a wall, <c>P</c> the player, <c>T</c> the target, and any other
    /// character a path.</param>
    public void LayOut(params string[] rows)
    {
        foreach (var piece in Tiles.Values) Pool.ReturnPiece(piece);
        Tiles.Clear();
        for (int y = 0; y < rows.Length; y++)
        {
            for (int x = 0; x < rows[y].Length; x++)
            {
                var tile = TakePiece(rows[^(y + 1)][x]);
                tile.Cell = new() { X = x, Y = y };
                tile.Position = Settings.MazeCellToPosition(tile.Cell);
                Tiles[(x, y)] = tile;
            }
        }
        Player.Transform.MoveToFront();
        Player.Init();
    }

    void ConfigurePlayer(MobbiDraggableMazePiece piece, Camera camera)
    {
        piece.Add<SlidingBox>(box => box.Layers = 1u << MazeWalls.Layer);
        piece.Add<PhysicsBody>(body => body.IsDynamic = false);
        piece.ParentTransform = Board;
        piece.MazeCamera = camera;
        piece.Settings = Settings;
        piece.raycastPoint = piece.Object.AddChild("Eye", new(Cell / 2, Cell / 2, 0)).Transform;
    }

    MobbiMazePiece TakePiece(char symbol)
    {
        switch (symbol)
        {
            case '#': return Pool.GetWall();
            case 'T': return Pool.GetTarget();
            case 'P': return Player = Pool.GetPlayer();
            default: return Pool.GetPath();
        }
    }

    /// <summary>Returns the centre of a maze cell on the screen, in pixels.</summary>
    public Vector2 this[int x, int y] =>
        new(640 + PixelsPerCell * (x - Columns / 2), 360 + PixelsPerCell * (y - Rows / 2));

    SceneObject AddTemplate<T>(string name, float colliderSize, Action<T>? configure = null) where T : MobbiMazePiece, new()
    {
        var sceneObject = Add("Templates").AddChild(name);
        sceneObject.IsActive = false;
        var rect = sceneObject.Add<UiRect>(rect =>
        {
            rect.AnchorMin = default;
            rect.AnchorMax = default;
            rect.Pivot = default;
            rect.Size = new(Cell);
        });
        rect.AddChild("Holder", new(Cell)).AddChild("Image", new(Cell)).Add<UiImage>();
        var piece = sceneObject.Add<T>();
        if (colliderSize > 0)
            sceneObject.Add<BoxCollider>(box =>
            {
                box.Centre = new(Cell / 2, Cell / 2, 0);
                box.Size = new(colliderSize, colliderSize, Cell);
            });
        if (piece is MobbiWallMazePiece or MobbiTargetMazePiece) sceneObject.Layer = MazeWalls.Layer;
        configure?.Invoke(piece);
        return sceneObject;
    }
}
