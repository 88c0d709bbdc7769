namespace Mobbi.Mazes;

/// <summary>Extension methods for mazes and lists.</summary>
public static class MazeExtensions
{
    /// <summary>Returns all maze cells on the path that the path search has found, row by row.</summary>
    public static List<MazeCell> SolutionCells(this MazeCell[,] maze) => [.. maze.Cast<MazeCell>().Where(static cell => cell.IsSolution)];

    /// <summary>Returns the unit vector of a direction. The y axis points up.</summary>
    internal static Vector2 ToVector(this MazeDirection direction) => direction switch
    {
        MazeDirection.Left => -Vector2.UnitX,
        MazeDirection.Right => Vector2.UnitX,
        MazeDirection.Up => Vector2.UnitY,
        MazeDirection.Down => -Vector2.UnitY,
        _ => default,
    };

    /// <summary>Returns a random wall texture, weighted by <see cref="WeightedObstacle.Weight"/>.</summary>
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
    /// Removes the first element of a list and returns it. If the list is empty, returns the result of <paramref name="alternative"/>.
    /// </summary>
    public static T FirstOrAlternative<T>(this IList<T> list, Func<T> alternative)
    {
        if (list.Count == 0) return alternative();
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    /// <summary>Shuffles a list randomly.</summary>
    public static void Shuffle<T>(IList<T> list) => GameRandom.Shuffle(list);
}
