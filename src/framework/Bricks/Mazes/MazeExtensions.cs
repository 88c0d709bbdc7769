namespace Mobbi.Mazes;

public static class MazeExtensions
{
    /// <summary>All cells of the route, row by row.</summary>
    public static List<MazeCell> SolutionCells(this MazeCell[,] m) => [.. m.Cast<MazeCell>().Where(static cell => cell.IsSolution)];

    /// <param name="totalWeight">What all weights come to.</param>
    /// <exception cref="ArgumentOutOfRangeException">They come to less.</exception>
    public static Texture RandomWeightedSprite(this IEnumerable<WeightedObstacle> l, int totalWeight)
    {
        int rest = Chance.Range(0, totalWeight);
        foreach (var (weight, sprite) in l)
        {
            if (rest < weight) return sprite;
            rest -= weight;
        }
        throw new ArgumentOutOfRangeException(nameof(totalWeight), totalWeight, "The weights come to less.");
    }

    /// <summary>Takes the first element out of a list; an empty one gives something else.</summary>
    public static T FirstOrAlternative<T>(this IList<T> l, Func<T> alternative)
    {
        if (l.Count == 0) return alternative();
        var first = l[0];
        l.RemoveAt(0);
        return first;
    }

    /// <summary>Any order is as likely as any other.</summary>
    public static void Shuffle<T>(IList<T> list) => Chance.Shuffle(list);
}
