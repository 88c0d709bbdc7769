using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Toybox.Toys.Tests;

public sealed class MazeSequenceTests
{
    const int Width = 11;
    const int Height = 9;

    readonly MobbiMazeGenerator generator = new(Width, Height);

    [Fact]
    public void Every_second_maze_is_harder_and_the_sequence_never_ends() =>
        AssertBecomesHarder(new MazeSequence(new(Width, Height), onboards: false));

    [Fact]
    public void Sequence_can_begin_with_the_onboarding_maze()
    {
        var sequence = new MazeSequence(new(Width, Height), onboards: true);

        Assert.Equal(Layout(generator.DataToMaze(MobbiMazeGenerator.OnboardingMap)), Layout(sequence.GetMaze()));

        AssertBecomesHarder(sequence);
    }

    void AssertBecomesHarder(MazeSequence sequence)
    {
        foreach (var type in new[] { MazeType.Easy, MazeType.Medium, MazeType.Hard })
        {
            string[] mazes = [Layout(sequence.GetMaze()), Layout(sequence.GetMaze())];
            Assert.Equal(generator.Take(2, type).Select(Layout).Order(), mazes.Order());
        }
        Assert.NotEqual(Layout(sequence.GetMaze()), Layout(sequence.GetMaze()));
    }

    static string Layout(MazeCell[,] maze) => string.Concat(maze.Cast<MazeCell>().Select(static cell => cell.Value));
}
