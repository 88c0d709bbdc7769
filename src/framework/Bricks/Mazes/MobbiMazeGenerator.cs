namespace Mobbi.Mazes;

/// <summary>
/// Provides predefined and random mazes, and finds paths through them. A maze is an array of cells by row and column. The player starts at
/// the left edge, and the target is at the right edge.
/// </summary>
/// <param name="width">Width of random mazes in cells. Should be odd.</param>
/// <param name="height">Height of random mazes in cells. Should be odd.</param>
public class MobbiMazeGenerator(int width, int height)
{
    readonly RandomMazeGenerator randomGenerator = new(width, height);
    Maze[]? userSetMazes;

    IReadOnlyList<Maze> StoredMazes => userSetMazes ?? EmbeddedMazes.All;

    /// <summary>Maze with a single straight path, which is used for the tutorial.</summary>
    public static int[,] OnboardingMap => EmbeddedMazes.Onboarding.Data;

    /// <summary>Replaces the predefined mazes.</summary>
    /// <param name="mazes">Null to restore the mazes that are included in the app.</param>
    public void SetPredefinedMazes(Maze[]? mazes) => userSetMazes = mazes;

    /// <summary>Returns up to the given number of mazes of one type, in random order.</summary>
    public List<MazeCell[,]> Take(int amount, MazeType type)
    {
        if (type == MazeType.Random) return [.. Enumerable.Range(0, Math.Max(amount, 0)).Select(_ => GetRandomMaze())];
        List<MazeCell[,]> mazes = [.. StoredMazes.Where(maze => maze.Type == type).Take(amount).Select(maze => DataToMaze(maze.Data))];
        MazeExtensions.Shuffle(mazes);
        return mazes;
    }

    /// <summary>Generates a random maze.</summary>
    /// <exception cref="InvalidOperationException">The size is too small.</exception>
    public MazeCell[,] GetRandomMaze() => randomGenerator.Generate();

    /// <summary>
    /// Returns a random maze: one of the stored mazes for the types easy, medium and hard, and a newly generated one for other types.
    /// </summary>
    /// <exception cref="InvalidOperationException">The type is easy, medium or hard, and no maze of it is stored.</exception>
    internal MazeCell[,] GetMaze(MazeType type)
    {
        bool isStored = type is MazeType.Easy or MazeType.Medium or MazeType.Hard;
        if (isStored) return Take(int.MaxValue, type).First();
        return GetRandomMaze();
    }

    /// <summary>Converts a stored maze, which consists of cell types by row and column, to maze cells.</summary>
    public MazeCell[,] DataToMaze(int[,] data) => MazeCells.Create(data.GetLength(1), data.GetLength(0), (x, y) => data[y, x]);

    /// <summary>
    /// Finds a path from a cell to the target with a depth-first search, and marks the path in the cells. It is not necessarily the
    /// shortest path.
    /// </summary>
    /// <returns>False if there is no path.</returns>
    public static bool GetSolution(MazeCell[,] maze, MazeCell startPoint) => MazePathSearch.TryMarkPath(maze, startPoint);

    /// <summary>
    /// Returns the direction from one cell to another. If the cells differ in both coordinates, returns the horizontal direction.
    /// </summary>
    public static MoveDirection GetDirection(MazeCell fromCell, MazeCell toCell)
    {
        if (toCell.X > fromCell.X) return MoveDirection.Right;
        if (toCell.X < fromCell.X) return MoveDirection.Left;
        if (toCell.Y > fromCell.Y) return MoveDirection.Up;
        return toCell.Y < fromCell.Y ? MoveDirection.Down : MoveDirection.None;
    }

    /// <summary>Cell types of a maze.</summary>
    public static class CellType
    {
        public const int Path = 0;
        public const int Wall = 1;
        public const int Player = 2;
        public const int Target = 3;

        static readonly string[] names = ["PathPiece", "WallPiece", "PlayerPiece", "TargetPiece"];

        /// <summary>Returns the name of the scene objects for a type of maze cell. Pieces identify each other by these names.</summary>
        public static string Name(int code) => names[code];

        /// <summary>Whether an object is a maze piece of the given type. Pieces are recognised by their names.</summary>
        internal static bool IsPiece(SceneObject sceneObject, int code) => sceneObject.Name == Name(code);
    }
}
