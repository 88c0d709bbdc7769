using Mobbi;
using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Arranges what stands on the walls of a maze: here and there one large thing where four of them lie together.</summary>
public sealed class MazeWallLayout : Component
{
    /// <summary>Seconds in which the light around a large thing comes up.</summary>
    const float LightFadeSeconds = 1.2f;

    public MazeBoardView board = null!;
    public MazeRoad road = null!;

    public int maxLarge;

    /// <summary>All that may stand on its walls.</summary>
    public IEnumerable<MazeObstacle> things = [];

    /// <summary>The light around a large thing.</summary>
    public Texture? pool;

    readonly Dictionary<Texture, MazeObstacle> obstacleOf = [];
    readonly List<UiImage> pools = [];

    /// <summary>Arranges the maze that lies on the board.</summary>
    public void Arrange()
    {
        var walls = board.WallPieces.ToDictionary(static wall => (wall.Cell.X, wall.Cell.Y));
        foreach (var wall in walls.Values) ViewOf(wall).Stand(ObstacleOn(wall).IsFlat);
        foreach (var image in pools) image.Object.IsActive = false;

        List<(int X, int Y)> cells = [.. walls.Keys];
        Chance.Shuffle(cells);
        // One of each comes first, and then perhaps a second.
        int count = 0;
        var ones = new Dictionary<MazeObstacle, int>();
        foreach (var (x, y, max) in cells.Select(static cell => (cell.X, cell.Y, 1))
            .Concat(cells.Select(static cell => (cell.X, cell.Y, 2))))
        {
            if (count == maxLarge) break;
            if (!walls.TryGetValue((x, y), out var wall) || ObstacleOn(wall) is not { Large: { } large } obstacle) continue;
            // Nothing large stands before or behind the goal.
            if (Math.Abs(x + .5f - board.Target.Cell.X) < 2 && Math.Abs(y + .5f - board.Target.Cell.Y) < 2) continue;
            (int, int)[] others = [(x + 1, y), (x, y + 1), (x + 1, y + 1)];
            if (!Array.TrueForAll(others, walls.ContainsKey) || ones.GetValueOrDefault(obstacle) == max) continue;
            ones[obstacle] = ones.GetValueOrDefault(obstacle) + 1;
            wall.Sprite = large.Picture;
            ViewOf(wall).StandLarge();
            foreach (var other in others) ViewOf(walls[other]).YieldTo(ViewOf(wall));
            foreach (var taken in others.Append((x, y))) walls.Remove(taken);
            if (pool is not null) Light(count, new(x + 1, y + 1));
            count++;
        }
        // Everything else stands on the road.
        Transform.SiblingIndex = 0;
        road.Build();
    }

    public MazeObstacle ObstacleOn(MobbiMazePiece wall) => obstacleOf[wall.Sprite!];

    protected override void OnCreated()
    {
        foreach (var obstacle in things)
        {
            // They may look the same, and then the small one knows that it can be large.
            if (obstacle.Large is { } large) obstacleOf[large.Picture] = large;
            obstacleOf[obstacle.Picture] = obstacle;
        }
    }

    static MazeWallView ViewOf(MobbiMazePiece wall) => wall.ImageTransform.Transform.Parent!.Require<MazeWallView>();

    /// <param name="position">In cells, from the lower left corner.</param>
    void Light(int index, Vector2 position)
    {
        var cell = new Vector2(board.cellPixelSize.Width, board.cellPixelSize.Height);
        if (index == pools.Count)
        {
            var image = this.Require<UiRect>().Add("Light", 6 * cell, anchor: Vector2.Zero).Add<UiImage>();
            image.Rect.Pivot = new(.5f);
            image.Texture = pool;
            image.Transform.SiblingIndex = 0;
            image.ReceivesTouches = false;
            pools.Add(image);
        }
        var light = pools[index];
        light.Rect.AnchoredPosition = position * cell;
        light.Object.IsActive = true;
        Over(LightFadeSeconds, progress => light.Alpha = progress);
    }
}
