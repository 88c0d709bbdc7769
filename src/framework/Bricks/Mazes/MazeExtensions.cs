namespace Mobbi.Mazes;

/// <summary>Extension methods for mazes and lists.</summary>
public static class MazeExtensions
{
    /// <summary>Returns all maze cells on the path found by the pathfinding, row by row.</summary>
    public static List<MazeCell> SolutionCells(this MazeCell[,] maze) => [.. maze.Cast<MazeCell>().Where(static cell => cell.IsSolution)];

    /// <summary>Converts a direction to a unit vector, with the Y axis pointing up.</summary>
    internal static Vector2 ToVector(this MazeDirection direction) => direction switch
    {
        MazeDirection.Left => -Vector2.UnitX,
        MazeDirection.Right => Vector2.UnitX,
        MazeDirection.Up => Vector2.UnitY,
        MazeDirection.Down => -Vector2.UnitY,
        _ => default,
    };

    /// <summary>Picks a random wall texture, weighted by <see cref="WeightedObstacle.Weight"/>.</summary>
    /// <param name="totalWeight">Sum of all weights.</param>
    /// <exception cref="ArgumentOutOfRangeException">The sum of the weights is less than <paramref name="totalWeight"/>.</exception>
    public static Texture RandomWeightedSprite(this IEnumerable<WeightedObstacle> list, int totalWeight)
    {
        int remainder = GameRandom.Range(0, totalWeight);
        foreach (var (weight, sprite) in list)
        {
            if (remainder < weight) return sprite;
            remainder -= weight;
        }
        throw new ArgumentOutOfRangeException(nameof(totalWeight), totalWeight, "The weights come to less.");
    }

    /// <summary>
    /// Removes and returns the first element of a list. If the list is empty, returns the result of <paramref name="alternative"/>.
    /// </summary>
    public static T FirstOrAlternative<T>(this IList<T> list, Func<T> alternative)
    {
        if (list.Count == 0) return alternative();
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    /// <summary>Randomly shuffles a list in place.</summary>
    public static void Shuffle<T>(IList<T> list) => GameRandom.Shuffle(list);
}
