using Mobbi;
using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Toys.Mazes;

/// <summary>Board of a maze game. Takes its tiles from an object pool and rearranges them for each maze.</summary>
public sealed class MazeBoardView : MobbiMazeSettings
{
    /// <summary>Width reserved for the arrow buttons beside the maze on narrow screens, in canvas units.</summary>
    const float ArrowPanelWidth = 240;

    /// <summary>Sum of the weights of all wall images in a theme. An image with a higher weight is chosen more often.</summary>
    const int TotalWallWeight = 100;

    /// <summary>Initial opacity of the highlight on a tapped path tile, before it fades out.</summary>
    const float TapLightOpacity = .4f;

    const float TapLightSeconds = .5f;

    public UiRoot parentCanvas = null!;
    public SceneObject wallPiecePrefab = null!;
    public SceneObject draggablePiecePrefab = null!;
    public SceneObject pathPiecePrefab = null!;
    public SceneObject targetPiecePrefab = null!;

    /// <summary>Wall images for each theme. Each new maze uses the next theme.</summary>
    public FilledPieceList[] mazeThemeFilledPieces = [];

    /// <summary>Texture of the goal.</summary>
    public Texture? endTexture;

    readonly List<MobbiMazePiece> pieces = [];
    readonly List<MobbiMazePiece> pathPieces = [];
    readonly List<MobbiMazePiece> wallPieces = [];
    MazePiecePool piecePool = null!;
    int currentThemeIndex;

    public event Action<MobbiMazePiece>? OnTap;

    /// <summary>Maze piece of the player's vehicle. All mazes share the same piece.</summary>
    public MobbiDraggableMazePiece Player { get; private set; } = null!;

    public MobbiTargetMazePiece Target { get; private set; } = null!;

    /// <summary>Size of a maze cell, in board units.</summary>
    public Vector2 CellSize => new(cellPixelSize.Width, cellPixelSize.Height);

    public IReadOnlyList<MobbiMazePiece> PathPieces => pathPieces;

    /// <summary>Wall tiles of the current maze. Inactive at first, so that they can appear one by one.</summary>
    public IReadOnlyList<MobbiMazePiece> WallPieces => wallPieces;

    public bool IsPlayerBesideGoal => GetNextStep() is null;

    public void Init()
    {
        GameRandom.Shuffle(mazeThemeFilledPieces);
        piecePool = new(draggablePiecePrefab, targetPiecePrefab, pathPiecePrefab, wallPiecePrefab, mazeParent.Transform);
        piecePool.Init(mazeSize.Width * mazeSize.Height);
        Player = piecePool.GetPlayer();
        piecePool.ReturnPiece(Player);
    }

    public void PickRandomTheme() => currentThemeIndex = GameRandom.Range(0, mazeThemeFilledPieces.Length);

    /// <summary>Replaces the current maze with a new one in the next theme.</summary>
    /// <param name="vehicle">Texture of the selected vehicle.</param>
    public void DisplayMaze(MazeCell[,] cells, Texture vehicle)
    {
        ClearMaze();
        currentThemeIndex = (currentThemeIndex + 1) % mazeThemeFilledPieces.Length;
        foreach (var cell in cells)
        {
            if (TakePiece(cell, vehicle) is not { } piece) continue;
            piece.Cell = cell;
            piece.Position = MazeCellToPosition(cell);
            piece.OnTap += HandleTap;
            pieces.Add(piece);
        }
        Target.Transform.MoveToFront();
        Player.Transform.MoveToFront();
        Player.Require<SlidingBox>().Velocity = default;
        Player.Init();
    }

    /// <summary>
    /// Returns the next path tile on the shortest path from the player to the goal, or null if the player is next to the goal. Following
    /// these tiles always leads to the goal, even if several paths are equally short.
    /// </summary>
    public MobbiMazePiece? GetNextStep() => MazePathfinder.FindNextStep(Player, Target, pathPieces);

    public void RemoveTarget() => piecePool.ReturnPiece(Target);

    public void ClearMaze()
    {
        foreach (var piece in pieces)
        {
            piece.OnTap -= HandleTap;
            piecePool.ReturnPiece(piece);
        }
        pieces.Clear();
        pathPieces.Clear();
        wallPieces.Clear();
    }

    protected override void OnUpdate()
    {
        FitCanvasDistance();
        PositionLayout();
    }

    void FitCanvasDistance()
    {
        // Distance of the canvas at which a cell measures one world unit, because maze pieces detect walls in world units.
        float distance = parentCanvas.Rect.Height / cellPixelSize.Height / 2 * parentCanvas.Camera!.ProjectionScale;
        if (MathF.Abs(parentCanvas.PlaneDistance - distance) > .001f) parentCanvas.PlaneDistance = distance;
    }

    /// <summary>
    /// Centres the board on the screen. On narrow screens, it is further to the left, to make room for the arrow buttons.
    /// </summary>
    void PositionLayout()
    {
        float shift = Utils.IsWideScreenDevice() ? 0 : ArrowPanelWidth / 2;
        var corner = new Vector2(parentCanvas.SafeArea.Centre.X - shift, 0) - mazeParent.Size / 2;
        if (mazeParent.AnchoredPosition != corner) mazeParent.AnchoredPosition = corner;
    }

    /// <summary>Takes a maze piece for a cell from the pool. Returns null if the cell type is unknown.</summary>
    /// <param name="vehicle">Texture of the selected vehicle, for the player's cell.</param>
    MobbiMazePiece? TakePiece(MazeCell cell, Texture vehicle)
    {
        switch (cell.Value)
        {
            case CellType.Path: return TakePath();
            case CellType.Wall: return TakeWall();
            case CellType.Player: return TakePlayer(vehicle);
            case CellType.Target: return TakeTarget();
            default:
                Log.Warning($"[MazeController] Invalid Cell Type ({cell.Value}");
                return null;
        }
    }

    MobbiMazePiece TakePlayer(Texture vehicle)
    {
        Player = piecePool.GetPlayer();
        Player.Sprite = vehicle;
        return Player;
    }

    MobbiMazePiece TakeTarget()
    {
        Target = piecePool.GetTarget();
        Target.Sprite = endTexture;
        return Target;
    }

    MobbiMazePiece TakePath()
    {
        var path = piecePool.GetPath();
        // The tile is only visible while it is highlighted, as a hint or after a tap.
        path.Sprite = UiTextures.Panel;
        path.Color = RgbaColour.Clear;
        pathPieces.Add(path);
        return path;
    }

    MobbiMazePiece TakeWall()
    {
        var wall = piecePool.GetWall();
        wall.Sprite = mazeThemeFilledPieces[currentThemeIndex].FilledPieces.RandomWeightedSprite(TotalWallWeight);
        // Draw each row over the row behind it, because the board is seen from above at an angle.
        wall.Transform.SiblingIndex = 0;
        wall.Object.IsActive = false;
        wallPieces.Add(wall);
        return wall;
    }

    void HandleTap(MobbiMazePiece piece)
    {
        // Path tiles and the goal respond themselves, because the vehicle only drives to tiles in its row or column.
        if (piece == Target) Target.ImageTransform.Wobble();
        else if (piece is MobbiPathMazePiece) LightUp(piece);
        OnTap?.Invoke(piece);
    }

    void LightUp(MobbiMazePiece tile) =>
        Over(TapLightSeconds, progress => tile.Color = RgbaColour.White.WithAlpha(TapLightOpacity * (1 - progress)));
}
