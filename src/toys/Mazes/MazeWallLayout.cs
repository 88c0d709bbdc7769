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

    // Walls of the current maze that no large obstacle covers, by their cells.
    readonly Dictionary<(int X, int Y), MobbiMazePiece> walls = [];

    // Small variants of the large obstacles in the current maze.
    readonly List<MazeObstacle> enlargedObstacles = [];

    /// <summary>Places the obstacles on the walls of the current maze, and builds its road.</summary>
    public void PlaceObstacles()
    {
        walls.Clear();
        enlargedObstacles.Clear();
        foreach (var wall in board.WallPieces) walls.Add((wall.Cell.X, wall.Cell.Y), wall);
        foreach (var wall in walls.Values) GetView(wall).ShowObstacle(GetObstacle(wall).IsFlat);
        foreach (var image in lightPools) image.Object.IsActive = false;
        PlaceLargeObstacles();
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

    void PlaceLargeObstacles()
    {
        const int MaxPerKind = 2;
        List<(int X, int Y)> cells = [.. walls.Keys];
        GameRandom.Shuffle(cells);
        // First place one large obstacle of each kind. If there is still room, place a second one of each kind.
        for (int countPerKind = 1; countPerKind <= MaxPerKind; countPerKind++)
        {
            foreach (var cell in cells)
                if (enlargedObstacles.Count < maxLarge) EnlargeObstacleIfPossible(cell, countPerKind);
        }
    }

    void EnlargeObstacleIfPossible((int X, int Y) cell, int maxPerKind)
    {
        if (!walls.TryGetValue(cell, out var wall)) return;
        var obstacle = GetObstacle(wall);
        bool hasMaxOfKind = enlargedObstacles.Count(placed => placed == obstacle) == maxPerKind;
        if (obstacle.Large is null || hasMaxOfKind || !HasRoomForLargeObstacle(cell)) return;
        ReplaceWithLargeObstacle(cell, obstacle.Large);
        if (lightPool is not null) ShowLight(index: enlargedObstacles.Count, new(cell.X + 1, cell.Y + 1));
        enlargedObstacles.Add(obstacle);
    }

    /// <summary>Returns the maze cells that a large obstacle covers in addition to its own cell.</summary>
    static (int X, int Y)[] GetCoveredNeighbours((int X, int Y) cell) =>
        [(cell.X + 1, cell.Y), (cell.X, cell.Y + 1), (cell.X + 1, cell.Y + 1)];

    bool HasRoomForLargeObstacle((int X, int Y) cell) =>
        !IsNearGoal(cell) && Array.TrueForAll(GetCoveredNeighbours(cell), walls.ContainsKey);

    /// <summary>Shows a large obstacle in the maze, and removes the walls that it covers from the dictionary.</summary>
    void ReplaceWithLargeObstacle((int X, int Y) cell, MazeObstacle large)
    {
        var wall = walls[cell];
        var view = GetView(wall);
        wall.Sprite = large.Picture;
        view.ShowLargeObstacle();
        walls.Remove(cell);
        foreach (var neighbour in GetCoveredNeighbours(cell))
        {
            GetView(walls[neighbour]).HideBehind(view);
            walls.Remove(neighbour);
        }
    }

    // Returns whether a large obstacle at this cell would cover the maze's goal or be covered by it.
    bool IsNearGoal((int X, int Y) cell) =>
        Math.Abs(cell.X + .5f - board.Target.Cell.X) < 2 && Math.Abs(cell.Y + .5f - board.Target.Cell.Y) < 2;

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
