namespace Mobbi.Mazes;

/// <summary>
/// Built-in mazes in text form: five per difficulty, side by side. The first line of text is the bottom row of the board.
/// </summary>
static class EmbeddedMazes
{
    /// <summary>Characters for the cell types in the text of a maze, in index order: path, wall, player's start and target.</summary>
    const string CellCharacters = ".#PT";

    /// <summary>Tutorial maze with a single straight path.</summary>
    public static Maze Onboarding { get; } = Read(MazeType.Easy, """
        ###########
        ###########
        ###########
        ###########
        P.........T
        ###########
        ###########
        ###########
        ###########
        """).Single();

    public static IReadOnlyList<Maze> All { get; } =
    [
        .. Read(MazeType.Easy, """
            ###########   ###########   ###########   ###########   ###########
            ###########   P...#######   #######.###   #####.....T   P.......###
            P.....#####   ###...#####   P....##.###   #####.##.##   ###.###.###
            ##.##.#####   ###.###.###   ####.##.###   ##....##.##   ###.###.###
            ##.##.....T   ###.###.###   ####.##.###   #####.##.##   ###.###...#
            ##.###.####   ###.###.###   ##...##.###   #####.#####   ###.###.###
            ##.###.####   ###.......T   ####......T   #####.#####   #######.###
            ###########   ###########   ###########   P.....#####   #######...T
            ###########   ###########   ###########   ###########   ###########
            """),
        .. Read(MazeType.Medium, """
            ###########   ###########   ###########   ###########   ###########
            ####....###   ###.......T   ###...#####   #....######   ##.....##.T
            ####.##.###   #...###.###   P...#.#####   ####.#....T   ##.###.##.#
            ####.##.###   ###.###.###   ##.##....##   ####.#.####   ##.#...##.#
            P....##...T   ###...#...#   ##.###.#.##   ####...####   ##.#.#....#
            ##.#####.##   #####.###.#   ######.#.##   P.##.######   ##.#.###.##
            ##.#####.##   P.....###.#   ###....#.##   #.##.....##   ##.#####.##
            ##....#####   #######...#   ###.####..T   #....###.##   P..###...##
            ###########   ###########   ###########   ###########   ###########
            """),
        .. Read(MazeType.Hard, """
            ###########   ###########   ###########   ###########   ###########
            #.##....#.#   ###.......T   ###...#...#   P...##.##.#   #......##.T
            #....##...#   #...###.#.#   P.#.#.#.###   ###.#.....T   #.####.##.#
            ####.##.###   #.#.###.#.#   #.#.#....##   ###.#.#####   #..#...##.#
            P.##.##...T   #.#...###.#   #.#.##.#.##   #...#.#...#   ##.#.#.#..#
            #.##.######   #####.#.#.#   #.#.##.#.##   #.###.###.#   ##.###.##.#
            #.##......#   P...#.#...#   #...#..#.##   #.#.#.#.#.#   ##.###....#
            #....####.#   ###...##.##   ##.#####..T   #.........#   P....###.##
            ###########   ###########   ###########   ###########   ###########
            """),
    ];

    static IEnumerable<Maze> Read(MazeType type, string text)
    {
        // Each line contains one row of every maze.
        string[][] lines = [.. text.Split('\n').Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        int mazeCount = lines[0].Length;
        for (int i = 0; i < mazeCount; i++)
        {
            string[] rows = [.. lines.Select(line => line[i])];
            yield return new() { Type = type, Data = ReadCells(rows) };
        }
    }

    static int[,] ReadCells(string[] rows)
    {
        var cells = new int[rows.Length, rows[0].Length];
        for (int y = 0; y < cells.GetLength(0); y++)
            for (int x = 0; x < cells.GetLength(1); x++) cells[y, x] = CellCharacters.IndexOf(rows[y][x]);
        return cells;
    }
}
