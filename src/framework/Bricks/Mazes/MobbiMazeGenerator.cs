namespace Mobbi.Mazes;

/// <summary>
/// Gives out mazes, stored ones or new ones, and finds the way through them. A maze is an array of cells by row and column; its player
/// stands on the left edge and its target on the right one.
/// </summary>
/// <param name="width">Of mazes that are made anew. Widths and heights should be odd.</param>
public class MobbiMazeGenerator(int width, int height)
{
    readonly RandomMazeGenerator randomGenerator = new(width, height);
    Maze[]? userSetMazes;

    IEnumerable<Maze> StoredMazes => userSetMazes ?? (IEnumerable<Maze>)EmbeddedMazes.All;

    /// <summary>One straight way, to learn how it is played.</summary>
    public static int[,] OnboardingMap { get; } = CreateOnboardingMap();

    /// <summary>Mazes of a play set's own; none brings back those of the app.</summary>
    public void SetPredefinedMazes(Maze[]? mazes) => userSetMazes = mazes;

    /// <summary>The first stored ones of a kind, in any order; there may be fewer than asked for.</summary>
    public List<MazeCell[,]> Take(int amount, MazeType type)
    {
        if (type == MazeType.Random) return [.. Enumerable.Range(0, Math.Max(amount, 0)).Select(_ => GetRandomMaze())];
        List<MazeCell[,]> mazes = [.. StoredMazes.Where(maze => maze.Type == type).Take(amount).Select(maze => DataToMaze(maze.Data))];
        MazeExtensions.Shuffle(mazes);
        return mazes;
    }

    /// <exception cref="InvalidOperationException">The size is too small.</exception>
    public MazeCell[,] GetRandomMaze() => randomGenerator.Generate();

    /// <exception cref="InvalidOperationException">None of that kind is stored.</exception>
    internal MazeCell[,] GetMaze(MazeType type) => type is MazeType.Easy or MazeType.Medium or MazeType.Hard
        ? Take(int.MaxValue, type).First() : GetRandomMaze();

    public MazeCell[,] DataToMaze(int[,] data) => CreateCells(data.GetLength(1), data.GetLength(0), (x, y) => data[y, x]);

    /// <summary>Marks a route from a cell to the target, not always the shortest one.</summary>
    /// <returns>False if there is none.</returns>
    public static bool GetSolution(MazeCell[,] maze, MazeCell startPoint)
    {
        for (int y = 0; y < maze.GetLength(0); y++)
            for (int x = 0; x < maze.GetLength(1); x++) maze[y, x].Visited = maze[y, x].IsSolution = false;
        return FindPath(maze, startPoint.X, startPoint.Y);
    }

    /// <summary>Sideways goes before up and down.</summary>
    public static MoveDirection GetDirection(MazeCell fromCell, MazeCell toCell) =>
        toCell.X > fromCell.X ? MoveDirection.Right : toCell.X < fromCell.X ? MoveDirection.Left
        : toCell.Y > fromCell.Y ? MoveDirection.Up : toCell.Y < fromCell.Y ? MoveDirection.Down : MoveDirection.None;

    static bool FindPath(MazeCell[,] maze, int x, int y)
    {
        ref var cell = ref maze[y, x];
        if (cell.Value == CellType.Wall) return false;
        if (cell.Value == CellType.Target) return true;
        if (cell.Visited) return false;
        cell.Visited = true;
        return cell.IsSolution = x > 0 && FindPath(maze, x - 1, y) || x + 1 < maze.GetLength(1) && FindPath(maze, x + 1, y)
            || y > 0 && FindPath(maze, x, y - 1) || y + 1 < maze.GetLength(0) && FindPath(maze, x, y + 1);
    }

    internal static MazeCell[,] CreateCells(int width, int height, Func<int, int, int> valueAt)
    {
        var maze = new MazeCell[height, width];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) maze[y, x] = new() { X = x, Y = y, Value = valueAt(x, y) };
        return maze;
    }

    static int[,] CreateOnboardingMap()
    {
        var map = new int[9, 11];
        for (int y = 0; y < 9; y++)
            for (int x = 0; x < 11; x++)
                map[y, x] = y != 4 ? CellType.Wall : x == 0 ? CellType.Player : x == 10 ? CellType.Target : CellType.Path;
        return map;
    }

    /// <summary>What a cell is.</summary>
    public static class CellType
    {
        public const int Path = 0;
        public const int Wall = 1;
        public const int Player = 2;
        public const int Target = 3;

        static readonly string[] names = ["PathPiece", "WallPiece", "PlayerPiece", "TargetPiece"];

        /// <summary>The objects on a board have these names, and pieces know each other by them.</summary>
        public static string Name(int code) => names[code];
    }
}
