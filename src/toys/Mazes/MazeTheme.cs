using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Obstacles that stand on the walls of a maze, with their probabilities.</summary>
/// <param name="Rest">Obstacle that gets the rest of 100 percent.</param>
/// <param name="Obstacles">Other obstacles, with their probabilities in percent.</param>
public sealed record MazeTheme(string Name, MazeObstacle Rest, params (int Weight, MazeObstacle Thing)[] Obstacles)
{
    public IEnumerable<MazeObstacle> All => Obstacles.Select(static obstacle => obstacle.Thing).Append(Rest);

    public FilledPieceList Pieces => new()
    {
        Name = Name,
        FilledPieces =
        [
            new(100 - Obstacles.Sum(static obstacle => obstacle.Weight), Rest.Picture),
            .. Obstacles.Select(static obstacle => new WeightedObstacle(obstacle.Weight, obstacle.Thing.Picture)),
        ],
    };
}
