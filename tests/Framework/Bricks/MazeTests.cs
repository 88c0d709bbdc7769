using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Framework.Tests;

public sealed class MazeTests
{
    readonly MobbiMazeGenerator generator = new(width: 11, height: 9);

    public MazeTests() => World.Start();

    static MazeCell FindPlayer(MazeCell[,] maze) => maze.Cast<MazeCell>().Single(cell => cell.Value == CellType.Player);

    static string GetRowText(MazeCell[,] maze, int row) =>
        string.Concat(Enumerable.Range(0, maze.GetLength(1)).Select(x => maze[row, x].Value));

    [Fact]
    public void Every_stored_maze_has_a_path_from_the_left_edge_to_the_right_edge()
    {
        foreach (var type in new[] { MazeType.Easy, MazeType.Medium, MazeType.Hard })
        {
            var mazes = generator.Take(10, type);
            Assert.Equal(5, mazes.Count);
            Assert.All(mazes, maze =>
            {
                Assert.Equal(9, maze.GetLength(0));
                Assert.Equal(11, maze.GetLength(1));
                Assert.Equal(0, FindPlayer(maze).X);
                Assert.Equal(10, maze.Cast<MazeCell>().Single(cell => cell.Value == CellType.Target).X);
                Assert.True(MobbiMazeGenerator.GetSolution(maze, FindPlayer(maze)));
                Assert.Equal("11111111111", GetRowText(maze, 0));
                Assert.Equal("11111111111", GetRowText(maze, 8));
            });
        }

        Assert.Empty(generator.Take(3, MazeType.Invalid));
    }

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
            var target = maze.Cast<MazeCell>().Single(cell => cell.Value == CellType.Target);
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

    [Fact]
    public void Solution_is_marked_up_to_the_target()
    {
        var maze = generator.DataToMaze(MobbiMazeGenerator.OnboardingMap);
        Assert.True(MobbiMazeGenerator.GetSolution(maze, maze[4, 0]));
        Assert.Equal(Enumerable.Range(0, 10).Select(x => (x, 4)), maze.SolutionCells().Select(cell => (cell.X, cell.Y)));
        maze[4, 5].Value = CellType.Wall;
        Assert.False(MobbiMazeGenerator.GetSolution(maze, maze[4, 0]));
        Assert.Empty(maze.SolutionCells());
    }

    [Theory]
    [InlineData(3, 5, MoveDirection.Right)]
    [InlineData(1, 5, MoveDirection.Left)]
    [InlineData(2, 5, MoveDirection.Up)]
    [InlineData(2, 1, MoveDirection.Down)]
    [InlineData(2, 2, MoveDirection.None)]
    public void Horizontal_direction_takes_precedence_over_the_vertical_one(int x, int y, MoveDirection expected) =>
        Assert.Equal(expected, MobbiMazeGenerator.GetDirection(new() { X = 2, Y = 2 }, new() { X = x, Y = y }));

    [Fact]
    public void Typed_equality_of_cells_compares_only_their_coordinates()
    {
        MazeCell path = new() { X = 3, Y = 4 };
        MazeCell wall = path with { Value = CellType.Wall };
        Assert.True(path == wall);
        Assert.True(path.Equals(wall));
        Assert.True(path.GetHashCode() == wall.GetHashCode());
        Assert.False(path.Equals((object)wall));
        Assert.True(path.Equals((object)(path with { })));
        Assert.Equal("[MazeCell] (3, 4)", path.ToString());
        Assert.Equal(unchecked(3 * -1521134295 + 4 - 393098621), path.GetHashCode());
        Assert.Equal(25, MazeCell.DistanceSquared(path, default));
    }

    [Fact]
    public void Wall_pictures_are_picked_by_their_weights()
    {
        Texture[] pictures = [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];
        List<WeightedObstacle> theme = [new(10, pictures[0]), new(0, pictures[1]), new(90, pictures[2])];
        var picked = Enumerable.Range(0, 1000).Select(_ => theme.RandomWeightedSprite(100)).ToArray();
        Assert.InRange(picked.Count(picture => picture == pictures[0]), 60, 140);
        Assert.DoesNotContain(pictures[1], picked);
        Assert.Throws<ArgumentOutOfRangeException>(() => theme.GetRange(0, 2).RandomWeightedSprite(1_000_000_000));
    }

    [Fact]
    public void List_returns_and_removes_its_first_element_or_returns_the_alternative()
    {
        List<string> list = ["a", "b"];
        Assert.Equal("a", list.FirstOrAlternative(() => "c"));
        Assert.Equal("b", list.FirstOrAlternative(() => "c"));
        Assert.Equal("c", list.FirstOrAlternative(() => "c"));
        Assert.Empty(list);
    }
}
