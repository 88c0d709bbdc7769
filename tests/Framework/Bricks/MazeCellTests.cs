using Mobbi.Mazes;
using CellType = Mobbi.Mazes.MobbiMazeGenerator.CellType;

namespace Toybox.Framework.Tests;

public sealed class MazeCellTests
{
    static readonly MazeCell path = new() { X = 3, Y = 4 };
    static readonly MazeCell wall = path with { Value = CellType.Wall };

    readonly MobbiMazeGenerator generator = new(width: 11, height: 9);

    public MazeCellTests() => World.Start();

    [Fact]
    public void Solution_is_marked_up_to_the_target()
    {
        var maze = generator.DataToMaze(MobbiMazeGenerator.OnboardingMap);

        Assert.True(MobbiMazeGenerator.GetSolution(maze, maze[4, 0]));

        Assert.Equal(Enumerable.Range(0, 10).Select(x => (x, 4)), maze.SolutionCells().Select(cell => (cell.X, cell.Y)));
    }

    [Fact]
    public void Blocked_maze_has_no_solution()
    {
        var maze = generator.DataToMaze(MobbiMazeGenerator.OnboardingMap);
        MobbiMazeGenerator.GetSolution(maze, maze[4, 0]);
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
    public void Cells_with_the_same_coordinates_are_equal()
    {
        Assert.True(path == wall);
        Assert.True(path.Equals(wall));
        Assert.Equal(path.GetHashCode(), wall.GetHashCode());
    }

    [Fact]
    public void Untyped_equality_also_compares_the_values()
    {
        Assert.False(path.Equals((object)wall));
        Assert.True(path.Equals((object)(path with { })));
    }

    [Fact]
    public void Text_shows_the_coordinates() => Assert.Equal("[MazeCell] (3, 4)", path.ToString());

    [Fact]
    public void Hash_code_is_calculated_from_the_coordinates() =>
        Assert.Equal(unchecked(3 * -1521134295 + 4 - 393098621), path.GetHashCode());

    [Fact]
    public void Distance_is_squared() => Assert.Equal(3 * 3 + 4 * 4, MazeCell.DistanceSquared(path, default));
}
