using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Framework.Tests;

public sealed class MazeGeneratorTests
{
    const int Width = 11;
    const int Height = 9;

    readonly MobbiMazeGenerator generator = new(Width, Height);

    public MazeGeneratorTests() => World.Start();

    [Theory]
    [InlineData(MazeType.Easy)]
    [InlineData(MazeType.Medium)]
    [InlineData(MazeType.Hard)]
    public void Every_stored_maze_has_a_path_from_the_left_edge_to_the_right_edge(MazeType type)
    {
        var mazes = generator.Take(10, type);

        Assert.Equal(5, mazes.Count);
        Assert.All(mazes, static maze =>
        {
            Assert.Equal(0, FindPlayer(maze).X);
            Assert.Equal(Width - 1, FindTarget(maze).X);
            Assert.True(MobbiMazeGenerator.GetSolution(maze, FindPlayer(maze)));
        });
    }

    [Theory]
    [InlineData(MazeType.Easy)]
    [InlineData(MazeType.Medium)]
    [InlineData(MazeType.Hard)]
    public void Every_stored_maze_has_the_same_size_and_closed_edges(MazeType type)
    {
        string closedEdge = new('1', Width);

        Assert.All(generator.Take(5, type), maze =>
        {
            Assert.Equal((Height, Width), (maze.GetLength(0), maze.GetLength(1)));
            Assert.Equal(closedEdge, GetRowText(maze, 0));
            Assert.Equal(closedEdge, GetRowText(maze, Height - 1));
        });
    }

    [Fact]
    public void There_are_no_mazes_of_an_invalid_type() => Assert.Empty(generator.Take(3, MazeType.Invalid));

    [Fact]
    public void Stored_mazes_are_picked_in_random_order()
    {
        var picks = Enumerable.Range(0, 20).Select(_ => generator.Take(2, MazeType.Easy));
        int[][] startRows = [.. picks.Select(static mazes => mazes.Select(maze => FindPlayer(maze).Y).ToArray())];
        Assert.All(startRows, rows => Assert.Equal([1, 2], rows.Order()));
        Assert.Equal(2, startRows.Select(rows => rows[0]).Distinct().Count());
    }

    [Fact]
    public void Stored_mazes_can_be_replaced_and_restored()
    {
        generator.SetPredefinedMazes([new() { Type = MazeType.Easy, Data = MobbiMazeGenerator.OnboardingMap }]);
        Assert.Equal("20000000003", GetRowText(Assert.Single(generator.Take(5, MazeType.Easy)), 4));
        Assert.Throws<InvalidOperationException>(() => generator.GetMaze(MazeType.Hard));

        generator.SetPredefinedMazes(null);
        Assert.Equal(5, generator.Take(5, MazeType.Hard).Count);
    }

    [Theory]
    [InlineData(11, 9)]
    [InlineData(7, 7)]
    [InlineData(25, 15)]
    public void Random_mazes_have_a_path_and_closed_edges(int width, int height)
    {
        foreach (var maze in new MobbiMazeGenerator(width, height).Take(30, MazeType.Random))
        {
            var player = FindPlayer(maze);
            var target = FindTarget(maze);
            Assert.Equal(0, player.X);
            Assert.Equal(width - 1, target.X);
            Assert.All([player.Y, target.Y], y => Assert.InRange(y, 3, height - 4));
            Assert.True(MobbiMazeGenerator.GetSolution(maze, player));
            var edgeCells = maze.Cast<MazeCell>().Where(cell => cell.X == 0 || cell.Y == 0 || cell.X == width - 1 || cell.Y == height - 1);
            Assert.All(edgeCells, cell => Assert.True(cell.Value == CellType.Wall || cell == player || cell == target));
        }
    }

    [Theory]
    [InlineData(6, 9)]
    [InlineData(9, 3)]
    public void Size_without_room_for_a_maze_is_rejected(int width, int height) =>
        Assert.Throws<InvalidOperationException>(() => new MobbiMazeGenerator(width, height).GetRandomMaze());

    static MazeCell FindPlayer(MazeCell[,] maze) => maze.Cast<MazeCell>().Single(cell => cell.Value == CellType.Player);

    static MazeCell FindTarget(MazeCell[,] maze) => maze.Cast<MazeCell>().Single(cell => cell.Value == CellType.Target);

    static string GetRowText(MazeCell[,] maze, int row) =>
        string.Concat(Enumerable.Range(0, maze.GetLength(1)).Select(x => maze[row, x].Value));
}
