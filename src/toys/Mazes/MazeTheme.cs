using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>What stands on the walls of a maze.</summary>
/// <param name="Rest">Takes what the others leave of a hundred.</param>
public sealed record MazeTheme(string Name, MazeObstacle Rest, params (int Weight, MazeObstacle Thing)[] Obstacles)
{
    public IEnumerable<MazeObstacle> All => Obstacles.Select(static thing => thing.Thing).Append(Rest);

    public FilledPieceList Pieces => new()
    {
        Name = Name,
        FilledPieces =
        [
            new(100 - Obstacles.Sum(static thing => thing.Weight), Rest.Picture),
            .. Obstacles.Select(static thing => new WeightedObstacle(thing.Weight, thing.Thing.Picture)),
        ],
    };
}
