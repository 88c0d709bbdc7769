using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Sequence of mazes in a scene: two easy, two medium and two hard ones, followed by random ones.</summary>
public sealed class MazeSequence
{
    readonly MobbiMazeGenerator mazeGenerator;
    readonly List<MazeCell[,]> mazes = [];

    /// <summary>Creates a sequence and generates its first mazes.</summary>
    /// <param name="onboards">Whether to start with a straight corridor that teaches the player the controls.</param>
    public MazeSequence(MazeDimension size, bool onboards)
    {
        mazeGenerator = new(size.Width, size.Height);
        if (onboards) mazes.Add(mazeGenerator.DataToMaze(MobbiMazeGenerator.OnboardingMap));
        foreach (var type in new[] { MazeType.Easy, MazeType.Medium, MazeType.Hard }) mazes.AddRange(mazeGenerator.Take(2, type));
    }

    public MazeCell[,] GetMaze() => mazes.FirstOrAlternative(mazeGenerator.GetRandomMaze);
}
