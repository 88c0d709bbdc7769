using Mobbi;
using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Places the obstacles on the wall tiles of a maze. Large obstacles replace the obstacles on some squares of four tiles.
/// </summary>
public sealed class MazeWallLayout : Component
{
    /// <summary>Duration of the fade-in of the lights around large obstacles, in seconds.</summary>
    const float LightFadeSeconds = 1.2f;

    public MazeBoardView board = null!;
    public MazeRoad road = null!;

    /// <summary>Maximum number of large obstacles in a maze.</summary>
    public int maxLarge;

    /// <summary>All obstacles that can stand on the walls of the maze.</summary>
    public IEnumerable<MazeObstacle> obstacles = [];

    /// <summary>Texture of the light on the ground around a large obstacle, or null for none.</summary>
    public Texture? lightPool;

    readonly Dictionary<Texture, MazeObstacle> obstaclesByTexture = [];
    readonly List<UiImage> lightPools = [];

    /// <summary>Places the obstacles on the walls of the current maze, and builds its road.</summary>
    public void PlaceObstacles()
    {
        var walls = board.WallPieces.ToDictionary(static wall => (wall.Cell.X, wall.Cell.Y));
        foreach (var wall in walls.Values) GetView(wall).ShowObstacle(GetObstacle(wall).IsFlat);
        foreach (var image in lightPools) image.Object.IsActive = false;
        PlaceLargeObstacles(walls);
        // Draw the road below everything else.
        Transform.SiblingIndex = 0;
        road.Build();
    }

    public MazeObstacle GetObstacle(MobbiMazePiece wall) => obstaclesByTexture[wall.Sprite!];

    protected override void OnCreated()
    {
        foreach (var obstacle in obstacles)
        {
            // If both variants share a texture, the texture must map to the small obstacle, which refers to the large one.
            if (obstacle.Large is { } large) obstaclesByTexture[large.Picture] = large;
            obstaclesByTexture[obstacle.Picture] = obstacle;
        }
    }

    void PlaceLargeObstacles(Dictionary<(int X, int Y), MobbiMazePiece> walls)
    {
        List<(int X, int Y)> cells = [.. walls.Keys];
        GameRandom.Shuffle(cells);
        var placedObstacles = new List<MazeObstacle>();
        // First place one large obstacle of each kind. If there is still room, place a second one of each kind.
        for (int maxPerKind = 1; maxPerKind <= 2; maxPerKind++)
            foreach (var (x, y) in cells)
                if (placedObstacles.Count < maxLarge) TryPlaceLargeObstacle(walls, x, y, placedObstacles, maxPerKind);
    }

    void TryPlaceLargeObstacle(Dictionary<(int X, int Y), MobbiMazePiece> walls, int x, int y, List<MazeObstacle> placedObstacles,
        int maxPerKind)
    {
        if (!walls.TryGetValue((x, y), out var wall)) return;
        var obstacle = GetObstacle(wall);
        bool hasMaxOfKind = placedObstacles.Count(placed => placed == obstacle) == maxPerKind;
        if (obstacle.Large is null || hasMaxOfKind || !HasRoomForLargeObstacle(walls, x, y)) return;
        ReplaceWithLargeObstacle(walls, x, y, obstacle.Large);
        if (lightPool is not null) ShowLight(index: placedObstacles.Count, new(x + 1, y + 1));
        placedObstacles.Add(obstacle);
    }

    /// <summary>Returns the maze cells that a large obstacle covers in addition to its own cell.</summary>
    static (int X, int Y)[] GetCoveredNeighbours(int x, int y) => [(x + 1, y), (x, y + 1), (x + 1, y + 1)];

    bool HasRoomForLargeObstacle(Dictionary<(int X, int Y), MobbiMazePiece> walls, int x, int y) =>
        !IsNearGoal(x, y) && Array.TrueForAll(GetCoveredNeighbours(x, y), walls.ContainsKey);

    /// <summary>Shows a large obstacle in the maze, and removes the walls that it covers from the dictionary.</summary>
    static void ReplaceWithLargeObstacle(Dictionary<(int X, int Y), MobbiMazePiece> walls, int x, int y, MazeObstacle large)
    {
        var wall = walls[(x, y)];
        var view = GetView(wall);
        wall.Sprite = large.Picture;
        view.ShowLargeObstacle();
        walls.Remove((x, y));
        foreach (var cell in GetCoveredNeighbours(x, y))
        {
            GetView(walls[cell]).HideBehind(view);
            walls.Remove(cell);
        }
    }

    // Returns whether a large obstacle at this cell would cover the maze's goal or be covered by it.
    bool IsNearGoal(int x, int y) => Math.Abs(x + .5f - board.Target.Cell.X) < 2 && Math.Abs(y + .5f - board.Target.Cell.Y) < 2;

    static MazeWallView GetView(MobbiMazePiece wall) => wall.ImageTransform.Transform.Parent!.Require<MazeWallView>();

    /// <summary>Shows the light on the ground around a large obstacle.</summary>
    /// <param name="position">Position in cells, from the lower left corner of the maze.</param>
    void ShowLight(int index, Vector2 position)
    {
        var cell = new Vector2(board.cellPixelSize.Width, board.cellPixelSize.Height);
        if (index == lightPools.Count)
        {
            var image = this.Require<UiRect>().AddChild("Light", 6 * cell, anchor: Vector2.Zero).Add<UiImage>();
            image.Rect.Pivot = new(.5f);
            image.Texture = lightPool;
            image.Transform.SiblingIndex = 0;
            image.ReceivesTouches = false;
            lightPools.Add(image);
        }
        var light = lightPools[index];
        light.Rect.AnchoredPosition = position * cell;
        light.Object.IsActive = true;
        Over(LightFadeSeconds, progress => light.Alpha = progress);
    }
}
