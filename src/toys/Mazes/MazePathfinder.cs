using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Finds the shortest path through a maze with a breadth-first search from the goal.</summary>
static class MazePathfinder
{
    /// <summary>
    /// Returns the next path tile on the shortest path from the player to the goal, or null if the player is next to the goal.
    /// </summary>
    public static MobbiMazePiece? FindNextStep(MobbiMazePiece player, MobbiMazePiece goal, IEnumerable<MobbiMazePiece> path)
    {
        var playerPosition = TilePosition.Of(player);
        var unvisited = path.ToDictionary(TilePosition.Of);
        var frontier = new Queue<MobbiMazePiece>([goal]);
        while (frontier.TryDequeue(out var tile))
            foreach (var neighbour in GetNeighbours(TilePosition.Of(tile)))
            {
                if (neighbour == playerPosition) return tile == goal ? null : tile;
                if (unvisited.Remove(neighbour, out var next)) frontier.Enqueue(next);
            }
        return null;
    }

    static TilePosition[] GetNeighbours(TilePosition position) =>
        [position.Move(-1, 0), position.Move(1, 0), position.Move(0, -1), position.Move(0, 1)];
}
