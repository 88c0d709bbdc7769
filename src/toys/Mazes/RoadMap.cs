namespace Toybox.Toys.Mazes;

/// <summary>Road tile of a maze.</summary>
/// <param name="Distance">Distance from the left edge of the maze, in tiles along the road. 0 for tiles outside the maze.</param>
readonly record struct RoadTile(TilePosition Position, RoadSides OpenSides, int Distance);

/// <summary>Map of the road in a maze: all paths, and a street from the left edge of the screen to the entrance.</summary>
sealed class RoadMap
{
    /// <summary>Length of the street to the left of the maze, in tiles. Enough for the widest screen.</summary>
    const int StreetLength = 12;

    readonly HashSet<TilePosition> road;
    readonly TilePosition start;

    public RoadMap(MazeBoardView board)
    {
        var entrance = TilePosition.Of(board.Player);
        start = entrance with { Column = -StreetLength };
        road = [.. board.PathPieces.Select(TilePosition.Of), entrance, TilePosition.Of(board.Target)];
        for (int column = -StreetLength; column < 0; column++) road.Add(entrance with { Column = column });
    }

    /// <summary>Returns all road tiles in breadth-first order, sorted by distance from the start of the street.</summary>
    public IEnumerable<RoadTile> GetTiles()
    {
        var frontier = new Queue<(TilePosition Position, int Distance)>([(start, -StreetLength)]);
        HashSet<TilePosition> visited = [start];
        while (frontier.TryDequeue(out var current))
        {
            yield return new(current.Position, GetOpenSides(current.Position), Math.Max(current.Distance, 0));
            foreach (var (_, neighbour) in GetNeighbours(current.Position))
                if (road.Contains(neighbour) && visited.Add(neighbour)) frontier.Enqueue((neighbour, current.Distance + 1));
        }
    }

    RoadSides GetOpenSides(TilePosition position)
    {
        // The first tile is off the screen, and its street continues to the left.
        if (position == start) return RoadSides.Left | RoadSides.Right;
        var openSides = RoadSides.None;
        foreach (var (side, neighbour) in GetNeighbours(position))
            if (road.Contains(neighbour)) openSides |= side;
        return openSides;
    }

    static (RoadSides Side, TilePosition Position)[] GetNeighbours(TilePosition position) =>
    [
        (RoadSides.Right, position.Move(1, 0)),
        (RoadSides.Up, position.Move(0, 1)),
        (RoadSides.Left, position.Move(-1, 0)),
        (RoadSides.Down, position.Move(0, -1)),
    ];
}
