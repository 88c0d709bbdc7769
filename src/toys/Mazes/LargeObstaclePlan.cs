namespace Toybox.Toys.Mazes;

/// <summary>
/// Random placement of large obstacles in a maze. Each one replaces the small obstacles on 2 × 2 wall tiles, and none covers the goal.
/// </summary>
/// <param name="smallObstacles">Small obstacle on each wall tile. Tiles are removed from the dictionary as large obstacles cover
/// them.</param>
/// <param name="maxCount">Maximum number of large obstacles.</param>
sealed class LargeObstaclePlan(Dictionary<TilePosition, MazeObstacle> smallObstacles, TilePosition goal, int maxCount)
{
    readonly List<(TilePosition Position, MazeObstacle SmallObstacle)> chosen = [];

    /// <summary>Returns the 2 × 2 tiles that a large obstacle covers, starting with the lower left one.</summary>
    /// <param name="position">Position of the lower left tile.</param>
    public static TilePosition[] GetCoveredTiles(TilePosition position) =>
        [position, position.Move(1, 0), position.Move(0, 1), position.Move(1, 1)];

    /// <summary>
    /// Chooses the large obstacles and their lower left tiles. Each kind of obstacle is placed once, and a second time if there is room.
    /// </summary>
    public IEnumerable<(TilePosition Position, MazeObstacle Obstacle)> Choose()
    {
        List<TilePosition> positions = [.. smallObstacles.Keys];
        GameRandom.Shuffle(positions);
        ChooseFrom(positions, maxPerKind: 1);
        ChooseFrom(positions, maxPerKind: 2);
        return chosen.Select(static choice => (choice.Position, choice.SmallObstacle.Large!));
    }

    void ChooseFrom(List<TilePosition> positions, int maxPerKind)
    {
        foreach (var position in positions)
        {
            if (chosen.Count >= maxCount) return;
            if (!HasRoom(position)) continue;
            var obstacle = smallObstacles[position];
            int countOfKind = chosen.Count(choice => choice.SmallObstacle == obstacle);
            if (obstacle.Large is null || countOfKind >= maxPerKind) continue;
            chosen.Add((position, obstacle));
            foreach (var tile in GetCoveredTiles(position)) smallObstacles.Remove(tile);
        }
    }

    bool HasRoom(TilePosition position) =>
        !OverlapsGoal(position) && Array.TrueForAll(GetCoveredTiles(position), smallObstacles.ContainsKey);

    bool OverlapsGoal(TilePosition position)
    {
        const float MinDistance = 2;
        var offset = position.Centre - new Vector2(goal.Column, goal.Row);
        return MathF.Abs(offset.X) < MinDistance && MathF.Abs(offset.Y) < MinDistance;
    }
}
