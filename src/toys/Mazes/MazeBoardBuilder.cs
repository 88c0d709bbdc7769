namespace Toybox.Toys.Mazes;

/// <summary>Builds the board of a maze game, with its walls, road and hint arrow.</summary>
sealed class MazeBoardBuilder(MazeScene scene, MazeStyle style)
{
    public MazeBoardView AddBoard(UiRoot canvas, UiRect container, Camera camera)
    {
        var board = scene.Add<MazeBoardView>();
        var size = new Vector2(board.mazeSize.Width, board.mazeSize.Height) * MazeScene.Cell;
        board.parentCanvas = canvas;
        board.mazeParent = container.AddChild("Board", size);
        board.mazeParent.Pivot = default;
        board.mazeThemeFilledPieces = [.. style.Themes.Select(static theme => theme.Pieces)];
        board.endTexture = style.Goal;
        MazePieceTemplates templates = new(scene, style);
        board.pathPiecePrefab = templates.AddPath();
        board.wallPiecePrefab = templates.AddWall();
        board.targetPiecePrefab = templates.AddGoal();
        board.draggablePiecePrefab = templates.AddVehicle(board, camera);
        return board;
    }

    public MazeObstacleLayout AddObstacleLayout(MazeBoardView board)
    {
        var road = board.mazeParent.AddChild("Roads").FillParent().Add<MazeRoad>();
        road.board = board;
        road.tileTextures = style.Road;
        PreloadTextures(road.Require<UiRect>());
        var layout = road.Add<MazeObstacleLayout>();
        layout.board = board;
        layout.road = road;
        layout.obstacles = style.Themes.SelectMany(static theme => theme.All);
        layout.maxLargeObstacles = style.MaxLargeObstacles;
        layout.lightPool = style.LightPool;
        return layout;
    }

    // Adds hidden images, so that their textures are loaded with the scene and not when the first maze appears.
    void PreloadTextures(UiRect parent)
    {
        Texture?[] textures = [.. style.Road, style.Shadow, style.LightPool, style.UnderVehicle.Up, style.UnderVehicle.Down];
        foreach (var texture in textures.OfType<Texture>())
            parent.AddImage("Supply", texture, new(MazeScene.Cell)).Object.IsActive = false;
    }

    public MazePointer AddPointer(UiRect board)
    {
        var arrow = board.AddImage("Pointer", style.Arrow, new(1.3f * MazeScene.Cell));
        arrow.ReceivesTouches = false;
        arrow.Rect.AnchorMax = default;
        arrow.Rect.AnchorMin = default;
        return arrow.Add<MazePointer>();
    }
}
