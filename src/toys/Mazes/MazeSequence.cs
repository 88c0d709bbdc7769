using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Sequence of mazes that the player solves in a scene: two easy, two medium and two hard mazes, followed by random ones.
/// </summary>
public sealed class MazeSequence
{
    readonly MobbiMazeGenerator mazeGenerator;
    readonly List<MazeCell[,]> mazes = [];

    /// <summary>Prepares the first mazes of the sequence.</summary>
    /// <param name="onboards">Whether to start with a straight corridor, which teaches the player how the game works.</param>
    public MazeSequence(MazeDimension size, bool onboards)
    {
        mazeGenerator = new(size.Width, size.Height);
        if (onboards) mazes.Add(mazeGenerator.DataToMaze(MobbiMazeGenerator.OnboardingMap));
        foreach (var type in new[] { MazeType.Easy, MazeType.Medium, MazeType.Hard }) mazes.AddRange(mazeGenerator.Take(2, type));
    }

    public MazeCell[,] GetMaze() => mazes.FirstOrAlternative(mazeGenerator.GetRandomMaze);
}
