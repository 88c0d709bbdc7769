using Mobbi;
using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Places the obstacles on the wall tiles of a maze. Large obstacles replace the obstacles on some squares of four tiles.
/// </summary>
public sealed class MazeWallLayout : Component
{
    /// <summary>Duration of the fade-in of the lights, in seconds.</summary>
    const float LightFadeSeconds = 1.2f;

    public MazeBoardView board = null!;
    public MazeRoad road = null!;

    /// <summary>Maximum number of large obstacles.</summary>
    public int maxLarge;

    /// <summary>All obstacles that can stand on the walls.</summary>
    public IEnumerable<MazeObstacle> obstacles = [];

    /// <summary>Light on the ground around a large obstacle, or null for none.</summary>
    public Texture? lightPool;

    readonly Dictionary<Texture, MazeObstacle> obstaclesByTexture = [];
    readonly List<UiImage> lightPools = [];

    /// <summary>Places the obstacles for the current maze of the board, and builds its road.</summary>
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
        int count = 0;
        var countOf = new Dictionary<MazeObstacle, int>();
        // First place one large obstacle of each kind. If there is still room, place a second one of each kind.
        foreach (int maxOfKind in (int[])[1, 2])
            foreach (var (x, y) in cells)
            {
                if (count == maxLarge) return;
                if (!walls.TryGetValue((x, y), out var wall) || GetObstacle(wall) is not { Large: { } large } obstacle) continue;
                if (IsNearGoal(x, y)) continue;
                (int, int)[] others = [(x + 1, y), (x, y + 1), (x + 1, y + 1)];
                if (!Array.TrueForAll(others, walls.ContainsKey) || countOf.GetValueOrDefault(obstacle) == maxOfKind) continue;
                countOf[obstacle] = countOf.GetValueOrDefault(obstacle) + 1;
                wall.Sprite = large.Picture;
                GetView(wall).ShowLargeObstacle();
                foreach (var other in others) GetView(walls[other]).HideBehind(GetView(wall));
                foreach (var covered in others.Append((x, y))) walls.Remove(covered);
                if (lightPool is not null) ShowLight(count, new(x + 1, y + 1));
                count++;
            }
    }

    // Next to the goal, a large obstacle would cover the goal or be covered by it.
    bool IsNearGoal(int x, int y) => Math.Abs(x + .5f - board.Target.Cell.X) < 2 && Math.Abs(y + .5f - board.Target.Cell.Y) < 2;

    static MazeWallView GetView(MobbiMazePiece wall) => wall.ImageTransform.Transform.Parent!.Require<MazeWallView>();

    /// <summary>Shows the light around a large obstacle.</summary>
    /// <param name="position">Position in cells, from the lower left corner of the board.</param>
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
