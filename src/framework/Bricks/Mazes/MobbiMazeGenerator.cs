namespace Mobbi.Mazes;

/// <summary>
/// Provides built-in and randomly generated mazes, and finds paths through them. Mazes are cell arrays indexed by row and column. The
/// player starts at the left edge, and the target is at the right edge.
/// </summary>
/// <param name="width">Width of random mazes in cells. Should be odd.</param>
/// <param name="height">Height of random mazes in cells. Should be odd.</param>
public class MobbiMazeGenerator(int width, int height)
{
    readonly RandomMazeGenerator randomGenerator = new(width, height);
    Maze[]? userSetMazes;

    IReadOnlyList<Maze> StoredMazes => userSetMazes ?? EmbeddedMazes.All;

    /// <summary>Tutorial maze with a single straight path, as cell types indexed by row and column.</summary>
    public static int[,] OnboardingMap => EmbeddedMazes.Onboarding.Data;

    /// <summary>Replaces the built-in mazes.</summary>
    /// <param name="mazes">Custom mazes, or null to restore the built-in ones.</param>
    public void SetPredefinedMazes(Maze[]? mazes) => userSetMazes = mazes;

    /// <summary>Returns mazes of one type in random order.</summary>
    /// <param name="amount">Maximum number of mazes. There may be fewer, unless the type is random.</param>
    public List<MazeCell[,]> Take(int amount, MazeType type)
    {
        if (type == MazeType.Random) return [.. Enumerable.Range(0, Math.Max(amount, 0)).Select(_ => GetRandomMaze())];
        List<MazeCell[,]> mazes = [.. StoredMazes.Where(maze => maze.Type == type).Take(amount).Select(maze => DataToMaze(maze.Data))];
        MazeExtensions.Shuffle(mazes);
        return mazes;
    }

    /// <summary>Generates a random maze.</summary>
    /// <exception cref="InvalidOperationException">The width or height is too small.</exception>
    public MazeCell[,] GetRandomMaze() => randomGenerator.Generate();

    /// <summary>Returns a random built-in maze for the types easy, medium and hard, or generates a new maze for any other type.</summary>
    /// <exception cref="InvalidOperationException">The built-in mazes have been replaced, and there is no custom maze of the given
    /// difficulty.</exception>
    internal MazeCell[,] GetMaze(MazeType type)
    {
        bool isStored = type is MazeType.Easy or MazeType.Medium or MazeType.Hard;
        if (isStored) return Take(int.MaxValue, type).First();
        return GetRandomMaze();
    }

    /// <summary>Converts an array of cell types to maze cells. Both are indexed by row and column.</summary>
    public MazeCell[,] DataToMaze(int[,] data) => MazeCells.Create(data.GetLength(1), data.GetLength(0), (x, y) => data[y, x]);

    /// <summary>
    /// Finds a path from a cell to the target by depth-first search, and marks its cells. Not necessarily the shortest path.
    /// </summary>
    /// <returns>False if there is no path.</returns>
    public static bool GetSolution(MazeCell[,] maze, MazeCell startPoint) => MazePathSearch.TryMarkPath(maze, startPoint);

    /// <summary>Returns the direction from one maze cell to another. For a diagonal offset, returns the horizontal direction.</summary>
    public static MoveDirection GetDirection(MazeCell fromCell, MazeCell toCell)
    {
        if (toCell.X > fromCell.X) return MoveDirection.Right;
        if (toCell.X < fromCell.X) return MoveDirection.Left;
        if (toCell.Y > fromCell.Y) return MoveDirection.Up;
        return toCell.Y < fromCell.Y ? MoveDirection.Down : MoveDirection.None;
    }

    /// <summary>Types of maze cells.</summary>
    public static class CellType
    {
        public const int Path = 0;
        public const int Wall = 1;
        public const int Player = 2;
        public const int Target = 3;

        static readonly string[] names = ["PathPiece", "WallPiece", "PlayerPiece", "TargetPiece"];

        /// <summary>Returns the object name for maze pieces of a cell type. Pieces are identified by this name.</summary>
        public static string Name(int code) => names[code];

        /// <summary>Whether an object is a maze piece of a given cell type, judging by its name.</summary>
        internal static bool IsPiece(SceneObject sceneObject, int code) => sceneObject.Name == Name(code);
    }
}
