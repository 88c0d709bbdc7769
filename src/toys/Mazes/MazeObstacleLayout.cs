using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Places obstacles on the wall tiles of a maze. Most obstacles cover one tile, and large ones cover 2 × 2 tiles.</summary>
public sealed class MazeObstacleLayout : Component
{
    /// <summary>Width and height of the pool of light around a large obstacle, in cells.</summary>
    const float LightSize = 6;

    const float LightFadeSeconds = 1.2f;

    public MazeBoardView board = null!;
    public MazeRoad road = null!;

    /// <summary>Maximum number of large obstacles in a maze.</summary>
    public int maxLargeObstacles;

    /// <summary>All obstacles that can appear on the wall tiles.</summary>
    public IEnumerable<MazeObstacle> obstacles = [];

    /// <summary>Texture of the pool of light on the ground around a large obstacle, or null for none.</summary>
    public Texture? lightPool;

    readonly Dictionary<Texture, MazeObstacle> obstaclesByTexture = [];
    BoardImages lights = null!;

    /// <summary>Places obstacles on the wall tiles of the current maze, and builds the road.</summary>
    public void PlaceObstacles()
    {
        foreach (var wall in board.WallPieces) GetView(wall).ShowSmall(GetObstacle(wall).IsFlat);
        lights.HideAll();
        PlaceLargeObstacles();
        // Draw the road below everything else.
        Transform.SiblingIndex = 0;
        road.Build();
    }

    public MazeObstacle GetObstacle(MobbiMazePiece wall) => obstaclesByTexture[wall.Sprite!];

    protected override void OnCreated()
    {
        lights = new(this.Require<UiRect>(), "Light", LightSize * board.CellSize);
        foreach (var obstacle in obstacles)
        {
            // If both variants share a texture, the texture must map to the small obstacle, which refers to the large one.
            if (obstacle.Large is { } large) obstaclesByTexture[large.Picture] = large;
            obstaclesByTexture[obstacle.Picture] = obstacle;
        }
    }

    /// <summary>Replaces the small obstacles on random groups of 2 × 2 wall tiles with large ones.</summary>
    void PlaceLargeObstacles()
    {
        var walls = board.WallPieces.ToDictionary(TilePosition.Of);
        var smallObstacles = board.WallPieces.ToDictionary(TilePosition.Of, GetObstacle);
        var plan = new LargeObstaclePlan(smallObstacles, TilePosition.Of(board.Target), maxLargeObstacles);
        foreach (var (position, obstacle) in plan.Choose())
        {
            var wall = walls[position];
            wall.Sprite = obstacle.Picture;
            var view = GetView(wall);
            view.ShowLarge();
            foreach (var tile in LargeObstaclePlan.GetCoveredTiles(position).Skip(1)) GetView(walls[tile]).HideBehind(view);
            if (lightPool is not null) ShowLight(lightPool, position);
        }
    }

    /// <summary>Fades in a pool of light on the ground around a large obstacle.</summary>
    /// <param name="position">Position of the obstacle's lower left tile.</param>
    void ShowLight(Texture texture, TilePosition position)
    {
        Vector2 centre = new(position.Column + 1, position.Row + 1);
        var light = lights.Show(centre * board.CellSize);
        light.Texture = texture;
        // Draw the light below the road.
        light.Transform.SiblingIndex = 0;
        Over(LightFadeSeconds, progress => light.Alpha = progress);
    }

    static MazeObstacleView GetView(MobbiMazePiece wall) => wall.ImageTransform.Transform.Parent!.Require<MazeObstacleView>();
}
