namespace Mobbi.Mazes;

/// <summary>
/// Predefined mazes that are included in the app, as text: five for each difficulty, side by side. The first row is the lowest one on the
/// board.
/// </summary>
static class EmbeddedMazes
{
    /// <summary>Characters that represent the cell types in the text of a maze, by index: path, wall, player (start) and target.</summary>
    const string CellCharacters = ".#PT";

    /// <summary>Maze with a single straight path.</summary>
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
        for (int maze = 0; maze < mazeCount; maze++)
        {
            int width = lines[0][maze].Length;
            var data = new int[lines.Length, width];
            for (int row = 0; row < lines.Length; row++)
                for (int column = 0; column < width; column++) data[row, column] = CellCharacters.IndexOf(lines[row][maze][column]);
            yield return new() { Type = type, Data = data };
        }
    }
}
